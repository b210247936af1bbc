/*
 * Supplies the Spanish wording for the business line: choosing, changing and verifying its number,
 * call forwarding, greetings, automatic replies, snooze and number search. It is plain nested data
 * without logic, and the satisfies clause checks it against Translation at compile time while the
 * object keeps its own inferred type. The helpers in lookup.ts work on tables of this shape:
 * overlay merges group by group, so a name absent here keeps its English text, findText resolves a
 * dotted path and fillPlaceholders then inserts the values. Names must match exactly, including
 * the capital that starts OrvaBusinessLineScreen.
 */
import type { Translation } from '../textKeys';

/**
 * Some sentences are split, so edge spaces matter: explanation1 has none at its end because
 * explanation2 starts and ends with one, and "mañana a las " leaves room for a time. Placeholder
 * names must stay as they are: quantity 3 turns fewLeft into "¡Solo hay 3 en este código de
 * área!", 0 prints as "0", and a missing value leaves a gap. The descriptions under
 * callAutoReply.screen for snooze and businessHours repeat the openings of defaultBody.snooze and
 * nightlySnooze, so edit them together. Paths differ by group: "settingsBusinessLine.siri.title"
 * finds a text, but "settingsBusinessLine.spoken.siri" is already one, and adding ".title" gives
 * undefined.
 */
export const spanishBusinessLine = {
  autoRepliesScreen: {
    availabilitySchedule: 'Si pierdo una llamada fuera de mi horario de disponibilidad',
    blurb: 'Se enviará una respuesta automática por contacto al día.',
    description: 'Enviar esta respuesta automática',
    doNotDisturb: 'Si pierdo una llamada en modo No molestar',
    missedCallShort: 'Si pierdo una llamada',
    title: 'Respuestas automáticas',
  },
  autoReply: {
    defaultBody: {
      fromCall:
        'Hola, gracias por contactarme. Ahora no puedo contestar, pero te responderé lo antes posible. Gracias.',
      fromSms:
        'Hola, gracias por contactarme. Ahora no estoy disponible, pero te responderé lo antes posible. Gracias.',
      snooze: 'Hola. Siento no haberte atendido. No tengo el teléfono a mano, pero te responderé pronto.',
      nightlySnooze:
        'Lo siento, estoy fuera del horario de atención. Dime cómo puedo ayudarte y te responderé mañana por la mañana.',
    },
    edit: 'Editar mensaje',
    include: 'Incluir una respuesta automática',
    name: 'Respuesta automática',
    notifications: { error: 'No se pudieron actualizar las respuestas automáticas.' },
    sendTextMessage: 'Responder con un mensaje',
    title: 'Respuestas automáticas',
  },
  autoReplyMessageEditScreen: { placeholder: 'Escribe tu mensaje aquí', title: 'Personalizar respuesta' },
  callForwardingScreen: {
    editHeaderTitle: 'Número de entrada',
    labels: {
      cancel: 'Cancelar',
      delete: 'Eliminar número de desvío',
      message: '¿Seguro que quieres eliminar este número de tu lista de desvío?',
      name: 'Nombre del dispositivo de salida',
      phone: 'Número de teléfono',
      yes: 'Sí, eliminar',
    },
    inputNote: {
      title: 'Ten en cuenta:',
      body: 'Los usuarios que autorices a llamar con tu línea de negocio de Orva tendrán acceso a toda tu pestaña Comunicación.',
    },
    proposedName: 'Mi teléfono {{number}}',
    required: 'Aquí te enviaremos el código de verificación.',
    title: 'Agregar números',
  },
  changeNumberScreen: {
    areYouSure: '¿Lo confirmas?',
    blurb: 'Solo puedes cambiar una vez el número de tu línea de negocio de Orva.',
    buttonConfirm: 'Entiendo, quiero cambiar mi número',
    confirmChange: 'Escribe CHANGE para confirmar',
    description:
      'Tras el cambio ya no podrás hacer ni recibir llamadas o mensajes con el número anterior, y se borrarán todos los mensajes y registros de llamadas por tu seguridad.',
    fraudulentNumbers: 'Lo hacemos para evitar que se creen números fraudulentos.',
  },
  messagingAndPhoneScreen: {
    blockedNumbers: 'Números bloqueados',
    callerId: 'ID de llamada entrante',
    callerIdOutbound: 'ID de llamada saliente',
    changeNumber: 'Cambiar número',
    customGreeting: 'Saludo personalizado',
    inout: 'Número de salida',
    orvaBusinessLine: 'Línea de negocio de Orva',
    oblDescription: 'Administra todos los números de tu línea de negocio de Orva.',
    numberSettingsDescription: 'Línea de Orva, enrutamiento',
    phoneNumberSettings: 'Ajustes del número',
    snoozeDescription:
      'La pausa silencia un tiempo tus llamadas y mensajes de Orva. También puedes enviar respuestas automáticas.',
    snoozeTip:
      'Con la pausa de Orva no necesitas el modo No molestar del dispositivo. Tu familia y amigos podrán contactarte.',
    title: 'Teléfono',
    voicemailGreeting: 'Saludos del buzón de voz',
  },
  messagingConfirmation: {
    description: 'No olvides agregar tu número en:',
    heading: 'Configuración terminada',
    title: '¡Tu línea de negocio está lista para usar!',
    titleIphone8: '¡Tu línea de negocio está lista!',
    socialMedia: 'Redes sociales',
    website: 'Sitio web',
    businessCards: 'Tarjetas de presentación',
    emailSignature: 'Firma de correo',
    googleThumbtack: 'Google, Thumbtack',
  },
  messagingSetup: {
    findNumber: 'Busca un número de teléfono',
    invalidAreaCode: 'El código de área no existe',
    noMore: 'No hay más disponibles',
    orUse: 'o usa la ',
    searchAgain: 'Buscar de nuevo',
    searchLocal: 'Buscar códigos de área locales',
    tryAnother: 'Prueba otro código de área',
    uniqueNumber: 'Búsqueda de número único',
  },
  messagingSetupScreen: {
    confirmNumber: {
      title: '¡Ese número\nsuena bien!',
      confirmButton: 'Confirmar mi número',
      findNewNumber: 'Buscar otro número',
      errorConfirmingNumber: 'Hubo un error con ese número. Busca otro.',
    },
    fewLeft: '¡Solo hay {{quantity}} en este código de área!',
    learnMore: 'Saber más',
    selectNumber: 'Elige un número',
    selectNumberBelow: 'Elige un número abajo',
  },
  OrvaBusinessLineScreen: {
    blurb: '¡Este es el número de tu línea de Orva para llamar,\nenviar mensajes y más!',
    callForwarding: {
      description:
        'Hasta 5 dispositivos (incluso fijos) pueden recibir las llamadas de Orva. Todos suenan a la vez y atiende el primero que contesta.',
      theseNumbers: 'Estos números...',
      receive: 'Reciben llamadas de Orva',
    },
    headsUp: 'Atención:',
    headsUpDescription: 'Solo puedes cambiar una vez el número de tu línea de negocio de Orva.',
    numberAlreadyChanged: 'El número ya se cambió.',
    resetNumber: {
      confirm: {
        title: '¿Seguro que quieres cambiar tu número?',
        description: 'Solo puedes cambiar el número de tu línea de negocio de Orva una vez por cuenta.',
        yes: 'Sí, cambiar',
      },
    },
    trustedNumber: {
      thisNumber: 'Estos números...',
      makesAndReceives: 'Hacen llamadas de Orva',
      makesAndReceivesDescription:
        'Permite que otras líneas (usuarios con licencia de tu cuenta de Orva) llamen con este número. Solo tú verás estos números; tus contactos verán tu línea de negocio de Orva.\n\nNOTA: los demás usuarios deben tener instalada la app de Orva.\n',
    },
  },
  settingsBusinessLine: {
    failures: {
      blockedNumbers: 'No se pudieron actualizar los números bloqueados.',
      businessHours: 'No se pudo actualizar el horario de atención.',
      callForwarding: 'No se pudo actualizar el desvío de llamadas.',
      greetingDelete: 'No se pudo eliminar el saludo.',
      greetingList: 'No se pudieron cargar los saludos.',
      greetingPlayback: 'No se pudo reproducir el saludo.',
      greetingRecording: 'No se pudo grabar el saludo.',
      greetingUpdate: 'No se pudo actualizar el saludo.',
      greetingUpload: 'Hubo un error al crear el nuevo saludo.',
      snooze: 'No se pudo actualizar No molestar.',
    },
    controls: { choose: 'Usar {{name}}', play: 'Reproducir', stop: 'Detener', options: 'Más opciones' },
    spoken: {
      blockedNumbers: 'Números bloqueados',
      businessHours: 'Horario de atención',
      callAutoReply: 'Respuestas automáticas a llamadas',
      callerId: 'Identificador de llamadas',
      callRingtone: 'Tono de llamada',
      callRouting: 'Enrutamiento de llamadas',
      number: 'Número de la línea de negocio',
      siri: 'Siri',
      voiceGreeting: 'Saludos del buzón de voz',
    },
    voiceGreeting: { title: 'Saludos del buzón de voz' },
    businessHours: {
      title: 'Horario de atención',
      description: {
        a: 'Al activarlo, solo recibirás llamadas y mensajes de Orva ',
        b: 'en el horario que elijas. ',
        c: 'Fuera de ese horario se silenciarán las llamadas y los mensajes.',
      },
    },
    callAutoReply: {
      title: 'Respuestas automáticas',
      screen: {
        blurb: 'Se enviará una respuesta automática por contacto al día.',
        missed: {
          title: 'Tras una llamada perdida',
          description: 'Lo siento, estoy fuera del...',
          enable: 'Activar para llamadas perdidas',
        },
        snooze: { title: 'En modo No molestar', description: 'Hola. Siento no haberte...' },
        businessHours: {
          title: 'Fuera de horario',
          description: 'Lo siento, estoy fuera del...',
        },
        relatedShortcuts: {
          title: 'Accesos relacionados',
          manageBusinessHours: 'Administrar horario de atención',
          supportArticle: 'Artículo de ayuda: respuestas automáticas',
        },
      },
    },
    callRouting: { title: 'Enrutamiento de llamadas' },
    callerId: { title: 'Identificador de llamadas' },
    siri: { title: 'Siri' },
    blockedNumbers: { title: 'Números bloqueados' },
    callRingtone: { title: 'Tono de llamada' },
    number: {
      changeNumber: 'Cambiar número',
      changeNumberDialog: {
        description:
          'Solo puedes cambiar una vez el número de tu línea de negocio de Orva. Tras el cambio ya no podrás hacer ni recibir llamadas o mensajes con el número anterior, y se borrarán todos sus datos por tu seguridad.\n\nPuedes buscar y verificar un número nuevo antes de confirmar el cambio.\n\nRecuerda: reemplaza tu número anterior por el nuevo dondequiera que esté publicado.',
        findNewNumber: 'Buscar otro número',
        title: '¿Quieres cambiar tu número?',
      },
      oblDescription:
        'Este es tu número de negocio para llamar, enviar mensajes y más. Compártelo con tus contactos y dondequiera que promociones tu negocio',
      relatedShortcuts: 'Accesos relacionados',
      supportArticle: 'Artículo de ayuda: línea de negocio de Orva',
      title: 'Número de negocio',
      unableToChangeNumberDialog: { alreadyChanged: 'El número ya se cambió el máximo de veces permitido.' },
    },
    questions: {
      title: '¿Preguntas?',
      description: 'Consulta nuestras guías para empezar.',
      viewButton: 'Ver',
    },
  },
  numberGivenUpScreen: {
    title: 'Tu cuenta no tiene número de teléfono.',
    description: 'Elige otro para llamar y enviar mensajes\ndesde tu línea de negocio.',
    button: 'Buscar otro número',
  },
  setupNotAvailableScreen: {
    title: 'La configuración no está disponible\nen la app móvil.',
    description: 'Inicia sesión en Orva desde tu\nnavegador para empezar.',
    button: 'Ir al navegador',
  },
  snooze: {
    callsAndTextsSilenced: 'Las llamadas y los mensajes están silenciados',
    doNotDisturb: 'No molestar',
    ftu: {
      autoRepliesSection: {
        blurb: 'Envía siempre el mensaje adecuado con...',
        description: 'Sigue accesible aunque no estés. Envía respuestas específicas para cada situación.',
        title: 'Respuestas automáticas',
      },
      button: 'Personaliza tus respuestas',
      introduction: 'Presentamos la pausa con respuestas automáticas',
      nightlySnoozeSection: {
        description: 'Deja descansar las comunicaciones de tu negocio con una pausa nocturna.',
        title: 'Pausa nocturna',
      },
      snoozeSection: {
        description:
          'Silencia temporalmente las llamadas y los mensajes de Orva durante el tiempo que elijas.',
        title: 'Pausa',
      },
      title: 'Consejos sobre la pausa',
    },
    notifications: {
      adjust: 'Ajustar el tiempo',
      local: 'Las llamadas y los mensajes de Orva se silenciarán hasta',
      localTitle: 'Llamadas y mensajes silenciados',
      paused: 'Silenciado hasta',
      resume: 'Reanudar las notificaciones ahora',
      title: 'Notificaciones',
      untilNextWeek: 'el próximo lunes a las ',
      untilTomorrow: 'mañana a las ',
    },
    scheduledSnoozeLink: 'Definir un horario de disponibilidad',
    silenceCallsAndTexts: 'Silenciar llamadas y mensajes',
    windows: {
      first: '30 minutos',
      second: '1 hora',
      third: '2 horas',
      fourth: 'Hasta mañana por la mañana',
      fifth: 'Hasta el próximo lunes',
    },
    relatedShortcuts: {
      title: 'Accesos relacionados',
      businessHours: {
        title: 'Horario de atención',
        description: 'Elige cuándo recibir llamadas y mensajes de Orva',
      },
    },
  },
  trustedNumberCodeVerification: {
    codeError: 'El código no coincide o venció. Inténtalo de nuevo o reenvíalo.',
    codeErrorTitle: 'Código no válido',
    heading: 'Completar la verificación',
    resendCode: 'Reenviar código',
    submit: 'Vamos',
    title: 'Ingresa el código que recibiste',
  },
  trustedNumberManagement: {
    confirm: {
      message: '¿Seguro que quieres quitar a este número el permiso para hacer llamadas de Orva?',
      title: 'Eliminar número de salida',
    },
    description:
      'Registra un número móvil (no fijo) para llamar desde esta línea de negocio de Orva. El registro termina cuando ingresas el código de verificación.',
    empty:
      'Esta cuenta no tiene ningún número móvil registrado. Agrega el de tu dispositivo principal para completar la verificación.',
    nameRequired: 'Ingresa un nombre para el dispositivo',
    renameError: 'No se pudo actualizar el nombre del dispositivo',
  },
  trustedNumberSetup: {
    code: 'Ingresa el código',
    description: 'Como parte de la configuración, debemos verificar el número de tu dispositivo principal.',
    descriptionNoSetup: 'Debemos verificar el número de tu dispositivo principal.',
    faq: {
      buttonText: 'Por qué lo pedimos',
      explanation1: 'Verificamos el',
      explanation2: ' número de tu dispositivo personal ',
      explanation3:
        'para conectar tus llamadas con Orva. Lo más probable es que sea el dispositivo que estás usando.\n\nNo funcionan:\n\n • Teléfonos fijos\n • Números de terceros (Google Voice)\n\n\nAl hacer y recibir llamadas, tus contactos solo verán el número de tu línea de negocio de Orva.',
      title: '¿Por qué pedimos tu número móvil?',
    },
    heading: 'Una última cosa',
    headingModal: 'Verifica tu número',
    moreDescription: 'Aquí te enviaremos el código de verificación.',
    placeholder: 'Número móvil',
    resend: 'Reenviar código',
    submit: 'Enviar código',
    title: 'Ingresa tu número móvil',
  },
  userVerification: {
    dialog: {
      title: 'Verificación del negocio pendiente',
      message: 'Cuando tu negocio esté verificado, podrás terminar de configurar tu número. Vuelve pronto.',
    },
    reconsider: {
      product: 'Productos o servicios que ofreces',
      subtitle: 'Verificar los datos de tu negocio nos ayuda a que tus SMS cumplan las normas',
      title: 'Agrega los datos de tu negocio',
    },
  },
  vanitySearch: {
    alternateOptions:
      'No hay resultados para ({{areaCode}})\nEstas son otras opciones con otros códigos de área:',
    barPlaceholder: 'Números, palabras o ambos',
    description: 'Haz una búsqueda sencilla',
    invalidQuery: 'Usa solo letras o números',
    noResults: {
      example1: 'GYM, ME',
      example2: '888',
      searchTips: 'CONSEJOS DE BÚSQUEDA',
      tip1: 'Que sea corta: ',
      tip2: 'Prueba a repetir: ',
    },
    tips: {
      description: 'Por ejemplo, busca ‘GYM’ para obtener resultados como:',
      example1: 'ME, FIT, PEST',
      example2: '00, 888',
      tip1: 'Busca una palabra corta: ',
      tip2: 'Busca números repetidos: ',
      tip3: 'Las búsquedas largas pueden dar menos resultados',
    },
  },
} satisfies Translation;
