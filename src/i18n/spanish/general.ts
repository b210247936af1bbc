/*
 * Holds Spanish wording for banners, error messages, the tab bar, dialogs and the notices about
 * data kept on the device, as one nested object. The names along a path make up the dotted key of
 * a text, so errors.media.title leads to 'No se puede enviar'. The object is checked against the
 * shape of the English table at compile time, and spanishTexts then spreads it into the full
 * Spanish table. Translation is a type-only import and leaves nothing at run time, while settings
 * is really loaded because one banner text is built from it.
 */
import { settings } from '../../config/settings';
import type { Translation } from '../textKeys';

/**
 * Read once, when this module loads, because banners.serviceError puts the number into its text
 * with a template literal. The finished string is then fixed: changing settings.supportPhone later
 * would not alter it. This differs from the double-brace names in other texts, which stay in the
 * string as written. The config module therefore has to be loaded with its value in place before
 * this one runs.
 */
const { supportPhone } = settings;

/**
 * Names must match the English table: satisfies rejects an unknown one, but a left-out text still
 * compiles because each name is optional. Plural groups are stricter. In chips.remainder, any of
 * zero, one and other that English has must be present; with 3 put in for {{count}}, other reads
 * '3 más'. A list such as loadingScreen.provisioning is given whole, yet its length and order are
 * not checked, and its texts are addressed by position, so provisioning.1 is the one with
 * {{email}}. Placeholder names are unchecked too, so translate around {{givenName}}, never inside
 * the braces.
 */
export const spanishGeneral = {
  address: { addressLookup: 'Búsqueda de direcciones', startTyping: 'Empieza a escribir una dirección' },
  localDatabase: {
    unsent: {
      header: 'Cambios sin enviar',
      text: 'Hay cambios hechos en la otra cuenta que aún no han llegado a Orva. Si abres esta, se eliminarán de tu teléfono. Para conservarlos, inicia sesión primero en la otra cuenta.',
      keep: 'Conservarlos',
      replace: 'Eliminarlos',
    },
    failed: {
      header: 'No se pueden abrir los datos',
      text: 'No se puede leer la copia de este dispositivo. Inténtalo de nuevo o empieza con una copia nueva: todo se descargará otra vez de Orva.',
      replace: 'Empezar con una copia nueva',
      warning: 'Se perderán los cambios hechos en este dispositivo que aún no han llegado a Orva.',
    },
    waiting: {
      header: 'Abierto en otra pestaña',
      text: 'Orva funciona en una sola pestaña a la vez. Cierra la otra para continuar aquí.',
    },
  },
  banners: {
    addContact: 'Agregar contacto',
    addContactTitle: '¿Quieres guardar este número?',
    addEmail: 'Agregar un correo',
    addNumber: 'Agregar un número',
    askAQuestion: 'Haznos una pregunta',
    blockedNumberTitle: 'Bloqueaste a {{blockedNumber}}: no puede llamarte ni escribirte.',
    contactUs: 'Contáctanos',
    dismiss: 'Descartar',
    mostRecentError: { rateLimit: 'Alcanzaste el límite diario de mensajes gratis.' },
    noEmail: 'No tienes un correo de {{givenName}}. Agrega uno ahora para escribirle.',
    noNumber: 'No tienes un número de {{givenName}}. Agrega uno ahora para llamar o enviar mensajes.',
    offline: 'Parece que no tienes conexión. Seguiremos\nintentando conectarnos.',
    serviceError: `Tenemos un problema con la red de mensajes. Toca Intentar de nuevo para actualizar tus conversaciones. Si el problema continúa, llama a soporte al ${supportPhone}.`,
    share: 'Compartir',
    shareContact: '¿Contacto nuevo? Envíale tus datos.',
    suspendedAccount: 'Tu línea de Orva está suspendida.',
    supportConversation:
      'Hola, solo soy un contacto de ejemplo. No se pueden enviar mensajes en esta conversación.',
    tryAgain: 'Intentar de nuevo',
    unblock: 'Desbloquear',
    unverifiedLink: 'Verificar número',
    unverifiedTopic: 'Verifica el número de tu teléfono personal para llamar y enviar mensajes.',
  },
  bottomSheet: { dismiss: 'Descartar' },
  chips: { remainder: { zero: 'Ninguno más', one: '1 más', other: '{{count}} más' } },
  completed: { hide: 'Ocultar completadas', show: 'Mostrar completadas' },
  confirmationDialog: { options: { no: 'No', yes: 'Sí' } },
  errors: {
    areaCode: {
      availableNearby: 'Códigos de área cercanos disponibles',
      description:
        'Todos los números del código de área {{areaCode}} están ocupados. Elige otro código de área.',
      unavailable: 'No quedan números en este código de área. Inténtalo de nuevo.',
    },
    checkConnection: 'Revisa tu conexión a la red',
    clearFilters: 'No hay resultados...\nQuita los filtros o cambia la búsqueda.',
    formInvalid: 'Hay un problema con algunos campos.',
    generic: '¡Ay, no! Eso no salió como esperábamos.\n Intentémoslo de nuevo.',
    itemDeleted: { contact: 'Parece que este contacto se eliminó. Ya no puedes verlo ni hacer nada con él.' },
    loadCampaignsError: 'Parece que no pudimos agregar tus campañas.\n\nRegresa e inténtalo de nuevo.',
    loadContactError: 'Parece que no pudimos cargar tus contactos. {{error}}',
    media: {
      duration: 'Este archivo supera la duración máxima permitida (60 s)',
      fileSize: 'Este archivo supera el tamaño máximo permitido (50 MB)',
      title: 'No se puede enviar',
    },
    noEmail: 'Sin correo electrónico',
    noPermissions: 'Sin permiso',
    noPhone: 'Sin número',
    noResults: 'No hay resultados...\nPrueba con otra búsqueda',
    restart: 'Prueba reiniciar la aplicación.',
    trustedNumber: {
      alreadyRegistered: 'Este número ya está registrado',
      sameAsPhoneNumber: 'No ingreses aquí el número de tu Orva Business Line.',
      sameAsOBL: 'No ingreses aquí el número de tu Orva Business Line.',
    },
  },
  globalFab: {
    placeCall: 'Hacer una llamada',
    startChat: 'Enviar un mensaje de texto',
    bookAppointment: 'Reservar una cita',
    createTask: 'Agregar una tarea',
    import: 'Importar del dispositivo',
  },
  imageViewer: { subtitle: '({{index}} de {{count}})', title: 'Foto' },
  linkUtil: { errorDescription: 'Inténtalo de nuevo', errorTitle: 'No se puede abrir el enlace' },
  loadingScreen: {
    provisioning: [
      'Creando tu cuenta...',
      'Cuenta creada para {{email}}...',
      'Ahora configura un nuevo número para tu negocio...',
    ],
  },
  mediaSelection: {
    chooseFromLibrary: 'Elegir de la galería',
    takePhoto: 'Tomar una foto',
    title: 'Seleccionar imagen',
  },
  tabBar: {
    appointments: 'Citas',
    communications: 'Mensajes',
    contacts: 'Contactos',
    dialer: 'Teclado',
    settings: 'Ajustes',
    tasks: 'Tareas',
    newNavMore: 'Más',
    gettingStarted: 'Primeros pasos',
  },
  tooltip: { buttonText: 'Entendido' },
} satisfies Translation;
