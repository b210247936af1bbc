/*
 * Supplies the Spanish wording that teaches people the product: the feature previews, the
 * tutorial, the support screen with its how-to guides, the tip cards and the news panel. It is
 * plain data with no run-time imports, so each text is fixed as written and only double-brace
 * names are left open. Related texts sit under parallel names: learnCards, learnCardsV2 and
 * learnModals each have entries for call, scanCard, shareNumber, newTask, text and voicemail, so a
 * change to one topic may need matching wording in all three. The object joins the full table when
 * spanishTexts spreads it.
 */
import type { Translation } from '../textKeys';

/**
 * Some sentences are split over neighbouring names, and their edge spaces matter. In
 * learnModals.shareNumber.section3, body1 ends with a space and body3 begins with one, so the
 * three parts join as 'Recuerda actualizar tus directorios en línea y redes sociales para que te
 * encuentren nuevos clientes.' Trimming them would run words together. Bullets and \n breaks are
 * likewise part of the text. The sectionN names are keys, not step numbers: in learnModals.call,
 * 'Paso 3:' belongs to section5, so renumbering them would break the match with English. The name
 * 1to1 needs quotes because an identifier cannot start with a digit.
 */
export const spanishLearning = {
  explore: {
    preview: {
      automation: {
        title: 'Automatización',
        followUp: { text: 'Seguimiento asistido' },
        snoozeAutoReply: {
          button: 'Siguiente: llamadas',
          text: 'Respuestas automáticas en No molestar',
          cardText: 'Respuestas en No molestar',
        },
        taskReminders: { text: 'Recordatorios de tareas' },
        templates: { text: 'Plantillas de mensajes y correos', cardText: 'Plantillas de mensajes' },
      },
      calling: {
        title: 'Llamadas',
        businessLine: { text: '2.ª línea de negocio' },
        callActivity: { button: 'Siguiente: mensajes', text: 'Actividad de llamadas' },
        callId: { text: 'Identificador de llamadas' },
        callNotesTasks: { text: 'Notas y tareas tras la llamada', cardText: 'Notas tras la llamada' },
        missedCalls: {
          text: 'Respuestas a llamadas perdidas',
          cardText: 'Respuestas automáticas a llamadas',
        },
        voicemailGreetings: { text: 'Saludos personalizados', cardText: 'Saludos del buzón de voz' },
        voicemailTranscription: { text: 'Transcripción de mensajes de voz', cardText: 'Transcripción' },
      },
      contacts: {
        title: 'CRM',
        activity: { text: 'Actividad del contacto' },
        addContacts: { button: 'Siguiente: automatización', text: 'Agregar contactos' },
        details: { text: 'Datos del contacto' },
        email: { text: 'Correo' },
        notes: { text: 'Notas' },
        tasks: { text: 'Tareas' },
      },
      messaging: {
        title: 'Mensajes de texto',
        '1to1': { text: 'Mensajes individuales', cardText: 'Mensajes individuales' },
        autoReply: { text: 'Respuestas automáticas' },
        quickActions: { text: 'Acciones rápidas en los mensajes', cardText: 'Acciones rápidas' },
        share: {
          button: 'Siguiente: gestión de contactos',
          text: 'Comparte tus datos de contacto',
          cardText: 'Compartir datos de contacto',
        },
      },
    },
    screen: {
      bottom: {
        section1: {
          header: '¿Cómo me ayuda?',
          body: 'Cuando llaman a tu línea de negocio, te avisamos que es una llamada de trabajo antes de que contestes. Así siempre respondes como un profesional.',
        },
        section2: {
          header: '¿Por qué necesito un número nuevo?',
          body: 'Las respuestas automáticas, el buzón de voz y muchas otras funciones de Orva necesitan un número exclusivo. Por eso ofrecemos la línea de negocio de Orva.',
        },
        section3: {
          header: '¿Tengo que usar una línea de Orva o puedo usar mi número de negocio actual?',
          body: 'Si ya tienes un número de negocio, puedes traerlo.',
          link: 'Más información',
          end: 'sobre la portabilidad.',
        },
      },
      options: {
        calling: {
          title: 'Llamadas',
          subtext:
            '2.ª línea de negocio, identificador de llamadas, notas y tareas tras la llamada, respuesta a llamadas perdidas',
        },
        messaging: {
          title: 'Mensajes',
          subtext: 'Mensajes individuales, respuestas automáticas, acciones rápidas',
        },
        contactManagement: {
          title: 'Gestión de contactos',
          subtext: 'Actividad y datos del contacto, notas, tareas, correo, agregar contactos',
        },
        automation: {
          title: 'Automatización',
          subtext: 'Recordatorios de tareas, plantillas de mensajes y correos',
        },
      },
      subtext: 'Hecha para los pequeños negocios',
      title: 'Funciones que te encantarán',
      top: {
        header: 'Una breve guía de la\nlínea de negocio de Orva',
        section1: {
          header: '¿Qué es?',
          body: 'La línea de negocio de Orva te da un número exclusivo para tu negocio en el teléfono que ya tienes.',
          point1: '• Sin un segundo teléfono',
          point2: '• Sin pagar otra línea a tu operador',
        },
        section2: {
          header: 'En resumen:',
          body: 'Es una forma más económica de separar tu negocio de tu vida personal.',
        },
      },
    },
  },
  learnMore: {
    closeTutorial: 'Cerrar el tutorial',
    conversationSwipe: { body: 'Gestiona tus mensajes rápidamente.', header: 'Acciones al deslizar' },
    learnBasicsOverhaul: '¿Qué quieres aprender hoy?',
    siriVoice: { body: 'Prueba a enviar un mensaje de Orva con Siri.', header: 'Acciones de voz' },
    title: 'Actúa desde cualquier mensaje',
    textTap: { body: 'Descubre qué más puedes hacer con tus mensajes.', header: 'Acciones al tocar' },
  },
  onboardingVideo: {
    dismiss: 'Descartar',
    gamification: {
      finished: '¡Completaste las {{number}} tareas, {{name}}!',
      fullSpeed: 'A toda marcha',
      gettingStarted: 'Empezar es lo más difícil.',
      greatStart: '¡Vas muy bien, {{name}}!',
      greatWork: 'Sigue así.',
      learningAndSupport: 'Aprendizaje y soporte',
      learningAndSupportpath: 'Ajustes > Aprendizaje y soporte',
      refresherDetails: '¿Necesitas repasar? Encuentra estos consejos en ',
    },
    header: { contactsList: 'Primeros pasos', watch: '¡Mira y aprende!' },
  },
  supportScreen: {
    callSupport: 'Llamar a soporte',
    gettingStarted: 'Primeros pasos',
    learnCards: {
      call: { action: 'Hacer una llamada de prueba' },
      howTo: 'Cómo:',
      scanCard: { action: 'Escanear una tarjeta de presentación' },
      shareNumber: { action: 'Compartir tu número' },
      newTask: { action: 'Agregar una tarea' },
      text: { action: 'Enviar un mensaje de prueba' },
      voicemail: { action: 'Configurar tu buzón de voz' },
    },
    learnCardsV2: {
      call: { title: 'Aprende a hacer tu primera llamada' },
      scanCard: { title: 'Escanea tu pila de tarjetas de presentación' },
      shareNumber: { title: 'Ideas para compartir tu nuevo número' },
      newTask: { title: 'Crea tareas para tus pendientes' },
      text: { title: 'Practica enviar mensajes con tu nuevo número' },
      voicemail: { title: 'Personaliza tu saludo del buzón de voz' },
    },
    learnModals: {
      call: {
        section1: { body1: 'Toca el botón de agregar y elige “Hacer una llamada”.', title: 'Paso 1:' },
        section2: { body1: 'Elige a quién llamar.', title: 'Paso 2:' },
        section3: {
          body1: '¿Llamas a un contacto?',
          body2: 'Busca su nombre y toca el número al que quieres llamar.',
        },
        section4: { body1: '¿Llamas a alguien nuevo?', body2: 'Escribe su número.' },
        section5: {
          body1:
            'Tu teléfono llamará a un número de enlace que te conecta con tu contacto. Tu contacto no lo verá.',
          title: 'Paso 3:',
        },
        section6: {
          body1: 'Al colgar, agrega una nota o una tarea mientras lo tienes fresco.',
          title: 'Paso 4:',
        },
        subtitle: 'Tus clientes ven tu número de negocio, aunque llames desde tu propio teléfono.',
        title: 'Llama con tu línea de negocio de Orva',
      },
      newTask: {
        section1: {
          body1: 'Mantén presionado el mensaje y elige “Crear tarea a partir del mensaje”.',
          title: 'Desde un mensaje:',
        },
        section2: {
          body1: 'Al colgar, Orva te pregunta cómo fue la llamada. Agrega ahí tu tarea de seguimiento.',
          title: 'Justo después de una llamada:',
        },
        subtitle: 'Cumple cada promesa que haces a un cliente.',
        title: 'Convierte una conversación en una tarea',
      },
      scanCard: {
        section1: {
          body1: 'Elige “Escanear tarjeta de presentación” en cualquiera de estos lugares:',
          body2: '• El botón de agregar',
          body3: '• Tu lista de contactos',
          body4: '• El botón al final de esta página',
          title: 'Paso 1:',
        },
        section2: {
          title: 'Paso 2:',
          body1: 'Toma una foto de la tarjeta.',
          body2: 'Pon la tarjeta en una superficie plana y con buena luz.',
          body3: 'Un fondo oscuro funciona mejor.',
          body4: 'Encuadra toda la tarjeta y no te muevas.',
          body5: '¿Salió borrosa? Tómala de nuevo.',
        },
        section3: { body1: 'Revisa los datos, guarda ¡y listo!' },
        subtitle: 'Convierte tus tarjetas en contactos sin teclear.',
        title: 'Agrega a Orva los contactos de tus tarjetas',
      },
      shareNumber: {
        section1: {
          body1: 'Envíalo a tus clientes. ',
          body2: 'Toca el icono de la tarjeta en cualquier conversación para enviar tus datos.',
          title: 'Consejo 1:',
        },
        section2: {
          body1: 'Ponlo en todas partes. ',
          body2: 'Agrega tu número a tu sitio web, tus tarjetas y tu firma de correo.',
          title: 'Consejo 2:',
        },
        section3: {
          body1: 'Recuerda actualizar tus ',
          body2: 'directorios en línea y redes sociales',
          body3: ' para que te encuentren nuevos clientes.',
        },
        section4: {
          body1: 'Deja que lo escaneen. ',
          body2: 'Abre tu tarjeta de presentación en Orva y muestra tu código QR.',
          title: 'Consejo 3:',
        },
        subtitle: 'Cuanta más gente tenga tu número, más clientes llegarán.',
        title: 'Comparte y promociona tu nuevo número',
      },
      text: {
        section1: {
          body1: 'Agrega fotos, plantillas, enlaces de reserva y más sin salir de la conversación.',
          title: 'Tu barra de herramientas de mensajes',
        },
        section2: { body1: 'Toca el icono de la tarjeta para compartir tus datos de contacto.' },
        section3: {
          body1: 'Mantén presionado un mensaje para copiarlo, destacarlo o convertirlo en tarea.',
          title: 'Acciones al tocar y deslizar',
        },
        section4: { body1: 'Desliza una conversación para gestionar tus mensajes.' },
        section5: {
          body1: 'Di “Oye Siri, envía un mensaje con Orva” para escribir sin usar las manos.',
          title: 'Y también acciones de Siri',
        },
        subtitle: 'Ahorra tiempo en cada mensaje.',
        title: 'Saca el máximo partido a los mensajes con Orva',
      },
      voicemail: {
        section1: { body1: 'Abre tus saludos del buzón de voz y elige uno.', title: 'Paso 1:' },
        section2: {
          body1: 'Saludo predeterminado',
          body2: 'Un saludo estándar listo para usar.',
          body3: 'Saludo personalizado',
          body4: 'Graba el tuyo y dilo a tu manera.',
          body5: 'Más de un saludo',
          body6: 'Guarda varios y cambia cuando quieras.',
        },
        section3: { title: 'Paso 2:', body1: 'Toca para grabar tu saludo. Mejor en un lugar tranquilo.' },
        section4: { title: 'Paso 3:', body1: 'Escúchalo, ponle un nombre y guárdalo.' },
        section5: {
          title: 'Importante:',
          body1: 'Deja sonar las llamadas que no quieras atender.',
          body2: 'Si rechazas una llamada, irá a tu buzón personal y no aparecerá en Orva.',
        },
        subtitle: 'Un saludo amable confirma a quien llama que llegó al lugar correcto.',
        title: 'Configura el buzón de voz de tu negocio en Orva',
      },
    },
    learnSupport: {
      callSupportTitle: '¿Necesitas ayuda?',
      callSupportSubtitle: 'Contactar a soporte',
      incomingCallId: {
        title: 'Identificador de llamadas entrantes',
        description: 'Activa el identificador para ver quién te llama.',
      },
      portPhone: {
        title: 'Portar o transferir un número a Orva',
        description: 'Usa un número que ya tienes como tu línea de negocio de Orva.',
      },
      ringtone: {
        title: 'Personaliza tu tono de llamada',
        description: 'Personaliza tu tono para reconocer las llamadas a tu línea de negocio de Orva.',
      },
      setupOBL: {
        title: 'Configurar tu línea de negocio de Orva',
        description: 'Separa las llamadas personales y de trabajo con un segundo número.',
      },
      viewSupport: 'Ver todos los artículos de ayuda',
      voicemail: {
        title: 'Mensaje de voz',
        description: 'Administra tu buzón de Orva para mantener aparte los mensajes del negocio. ',
      },
    },
    supportArticles: 'Consulta nuestros artículos de ayuda',
    supportNumber: '+1 (503) 555-0100',
  },
  tutorial: {
    businessLine: {
      header: 'Un teléfono, dos números',
      blurb: 'Mantén privado tu número personal con una línea aparte para tu negocio.',
    },
    messages: {
      header: 'Escribe a tus clientes',
      blurb: 'Responde preguntas, comparte datos y da seguimiento desde tu número de negocio.',
    },
    voicemail: {
      header: 'Suena profesional',
      blurb: 'Saluda a tu manera y luego escucha o lee los mensajes que te dejen.',
    },
    callerId: {
      header: 'Sabe quién llama',
      blurb: 'Mira si una llamada es para tu negocio antes de contestar.',
    },
  },
  tipCards: {
    appointments: 'Reserva y gestiona citas',
    contacts: 'Mantén tus contactos organizados',
    leads: 'Añade tu primer cliente potencial',
    learn: 'Haz más con tus mensajes de texto',
    message: 'Envíate un mensaje',
    obl: 'Empieza a usar tu línea de negocio',
    share: 'Comparte tu nuevo número',
    snap: 'Escanear una tarjeta de presentación',
  },
  whatsNewModal: {
    title: 'Novedades\nde Orva Mobile',
    cardTitle: 'Comparte tu tarjeta de presentación',
    cardText:
      'Comparte tu tarjeta o tu código QR para que tus clientes tengan a mano tus datos y tu número de teléfono.',
    cardButton: 'Ver ahora',
    suggestionsTitle: 'Próximos pasos sugeridos',
    suggestionsText:
      'Recibirás sugerencias basadas en tus comunicaciones más recientes para que no se te escape nada.',
  },
} satisfies Translation;
