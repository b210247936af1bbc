/*
 * Supplies the French wording used across the app rather than in one feature: banners, errors, the
 * tab bar, day and month names, media selection, Siri hints and the messages about the local copy
 * of the data. It is static data in one nested object, read by key path, for example
 * errors.media.fileSize. Besides plain strings it holds a few arrays, where the position of an
 * item matters as much as a key does elsewhere. Limits and counts appear either as fixed words in
 * a sentence or as markers in double braces that leave room for a value.
 */
import type { Translation } from '../textKeys';

/**
 * Days and months are keyed by their English names, so October gives "Octobre"; translating a key
 * would break that lookup. Array items must keep their number and order: the three
 * siri.ftu.subtitles read together as « Dis Siri, envoie un message avec Orva », with the spaces
 * held by the outer two. In chips.remainder, zero and one have their own wording, and other takes
 * the number, so 5 reads "5 autres". The 60 s and 50 Mo in errors.media are plain text and do not
 * follow a change of the limits themselves. The final satisfies checks the object against
 * Translation yet keeps its own, more exact type.
 */
export const frenchGeneral = {
  address: { addressLookup: 'Recherche d’adresse', startTyping: 'Commencez à saisir une adresse' },
  androidFeedback: {
    maybeLater: 'Plus tard',
    title: 'Notez notre appli',
    text1: 'Aidez d’autres petites entreprises à découvrir notre appli en ',
    text2: 'laissant un avis cinq étoiles ',
    text3: 'sur le Play Store.',
  },
  banners: {
    addContact: 'Ajouter le contact',
    addContactTitle: 'Enregistrer ce numéro?',
    addEmail: 'Ajouter un courriel',
    addNumber: 'Ajouter un numéro',
    askAQuestion: 'Posez-nous une question',
    blockedNumberTitle: 'Vous avez bloqué les appels et les textos de {{blockedNumber}}.',
    contactUs: 'Nous joindre',
    dismiss: 'Ignorer',
    mostRecentError: { rateLimit: 'Vous avez atteint votre limite quotidienne de messages gratuits.' },
    noEmail: 'Vous n’avez pas d’adresse courriel pour {{givenName}}. Ajoutez-en une pour lui écrire.',
    noNumber: 'Vous n’avez pas de numéro pour {{givenName}}. Ajoutez-en un pour appeler ou texter.',
    offline: 'Vous semblez hors ligne. Nous continuons\nd’essayer de nous connecter.',
    serviceError:
      'Le réseau de messagerie éprouve un problème. Touchez Réessayer pour actualiser vos conversations. Si le problème persiste, appelez le soutien au +1 (503) 555-0100.',
    share: 'Partager',
    shareContact: 'Nouveau contact? Envoyez-lui vos coordonnées.',
    suspendedAccount: 'Votre ligne Orva est suspendue.',
    supportConversation:
      'Bonjour, je suis un contact fictif. Il n’est pas possible de texter dans cette conversation.',
    tryAgain: 'Réessayer',
    unblock: 'Débloquer',
    unverifiedLink: 'Vérifier le numéro',
    unverifiedTopic: 'Veuillez vérifier le numéro de votre appareil personnel pour appeler et texter.',
    businessInformation: {
      description: [
        'En raison des règles de la ',
        'FCC',
        ', les utilisateurs de la ligne professionnelle doivent remplir une demande de vérification d’entreprise.',
      ],
      viewForm: 'Touchez ici pour voir le formulaire',
    },
  },
  beacons: {
    contactRecord: {
      activityFeed:
        'Voici votre fil d’activité. Plus vous échangez avec un contact, plus vous y verrez de contexte.',
      avatar:
        'Touchez l’avatar pour voir et modifier numéros, adresses, anniversaire, fonction, etc. Vous pouvez aussi ajouter des champs propres à votre entreprise.',
      more: 'Ajoutez des notes et des tâches ici pour organiser votre travail et vos idées.',
    },
    conversation: { vcf: 'Partagez vos coordonnées en touchant l’icône de la fiche contact.' },
  },
  bottomSheet: { dismiss: 'Ignorer' },
  chips: { remainder: { zero: 'Aucun autre', one: '1 autre', other: '{{count}} autres' } },
  completed: { hide: 'Masquer les tâches terminées', show: 'Afficher les tâches terminées' },
  confirmationDialog: {
    descriptions: {
      cancelTrustedNumberSetup:
        'Voulez-vous vraiment annuler la configuration du numéro de votre appareil ? Vous ne pourrez pas passer d’appels.',
    },
    titles: { cancelTrustedNumberSetup: 'Annuler la configuration du numéro ?' },
    options: { no: 'Non', yes: 'Oui' },
  },
  days: {
    Monday: 'Lundi',
    Tuesday: 'Mardi',
    Wednesday: 'Mercredi',
    Thursday: 'Jeudi',
    Friday: 'Vendredi',
    Saturday: 'Samedi',
    Sunday: 'Dimanche',
  },
  errors: {
    areaCode: {
      availableNearby: 'Indicatifs régionaux disponibles à proximité',
      description:
        'Tous les numéros de l’indicatif {{areaCode}} sont pris. Veuillez choisir un autre indicatif régional.',
      unavailable: 'Désolé, il ne reste aucun numéro pour cet indicatif. Réessayez.',
    },
    checkConnection: 'Vérifiez votre connexion réseau',
    clearFilters: 'Aucun résultat...\nRetirez des filtres ou modifiez votre recherche.',
    formInvalid: 'Certains champs posent problème.',
    generic: 'Oh non! Ça ne s’est pas passé comme prévu.\n Réessayons.',
    itemDeleted: {
      contact: 'Ce contact semble avoir été supprimé. Vous ne pouvez plus y accéder ni agir sur cet élément.',
    },
    loadCampaignsError: 'Nous n’avons pas pu ajouter vos campagnes.\n\nRevenez en arrière et réessayez.',
    loadContactError: 'Nous n’avons pas pu charger vos contacts. {{error}}',
    media: {
      duration: 'Cette pièce jointe dépasse la durée maximale permise (60 s)',
      fileSize: 'Cette pièce jointe dépasse la taille maximale permise (50 Mo)',
      title: 'Envoi impossible',
    },
    noEmail: 'Aucune adresse courriel',
    noPermissions: 'Aucune autorisation',
    noPhone: 'Aucun numéro',
    noResults: 'Aucun résultat...\nEssayez de modifier votre recherche',
    restart: 'Essayez de redémarrer l’application.',
    trustedNumber: {
      alreadyRegistered: 'Ce numéro est déjà enregistré',
      sameAsPhoneNumber: 'N’entrez pas ici le numéro de votre Orva Business Line.',
      sameAsOBL: 'N’entrez pas ici le numéro de votre Orva Business Line.',
    },
  },
  globalFab: {
    placeCall: 'Passer un appel',
    startChat: 'Envoyer un texto',
    bookAppointment: 'Fixer un rendez-vous',
    createTask: 'Ajouter une tâche',
    import: 'Importer de l’appareil',
  },
  homeScreen: { addTo: 'Ajouter à' },
  imageViewer: { subtitle: '({{index}} sur {{count}})', title: 'Photo' },
  linkUtil: { errorDescription: 'Veuillez réessayer', errorTitle: 'Impossible d’ouvrir le lien' },
  loadingScreen: {
    provisioning: [
      'Création de votre compte...',
      'Compte créé pour {{email}}...',
      'Prochaine étape : choisir un nouveau numéro professionnel...',
    ],
  },
  localDatabase: {
    unsent: {
      header: 'Modifications non envoyées',
      text: 'Des modifications faites dans l’autre compte ne sont pas encore arrivées chez Orva. Ouvrir celui-ci les supprime de votre téléphone. Pour les garder, connectez-vous d’abord à l’autre compte.',
      keep: 'Les garder',
      replace: 'Les supprimer',
    },
    failed: {
      header: 'Impossible d’ouvrir les données',
      text: 'La copie sur cet appareil est illisible. Réessayez ou repartez d’une nouvelle copie : tout sera de nouveau récupéré d’Orva.',
      replace: 'Repartir d’une nouvelle copie',
      warning: 'Les changements faits sur cet appareil qui ne sont pas encore parvenus à Orva seront perdus.',
    },
    waiting: {
      header: 'Ouvert dans un autre onglet',
      text: 'Orva fonctionne dans un seul onglet à la fois. Fermez l’autre pour continuer ici.',
    },
  },
  mediaSelection: {
    chooseFromLibrary: 'Choisir dans la photothèque',
    takePhoto: 'Prendre une photo',
    title: 'Sélectionner une image',
  },
  months: {
    January: 'Janvier',
    February: 'Février',
    March: 'Mars',
    April: 'Avril',
    May: 'Mai',
    June: 'Juin',
    July: 'Juillet',
    August: 'Août',
    September: 'Septembre',
    October: 'Octobre',
    November: 'Novembre',
    December: 'Décembre',
  },
  quickActions: { message: 'Envoyer un message' },
  siri: {
    ftu: {
      enable: 'Activer Siri pour Orva',
      subtitles: ['« Dis Siri, envoie un message ', 'avec', ' Orva »'],
      title: 'Envoyez des messages\navec votre voix',
    },
    heySiri: 'Dis Siri',
    screen: {
      description: 'Utilisez Siri pour écrire à vos contacts Orva en mains libres.',
      tryItOut: 'Essayez, dites...',
    },
  },
  pager: { page: 'Page {{index}} sur {{count}}' },
  support: { name: 'Équipe Orva Mobile' },
  tabBar: {
    pipeline: 'Pipeline',
    appointments: 'Rendez-vous',
    communications: 'Messages',
    contacts: 'Contacts',
    dialer: 'Clavier',
    settings: 'Réglages',
    tasks: 'Tâches',
    newNavMore: 'Plus',
    gettingStarted: 'Premiers pas',
  },
  tipContent: { testMessage: 'Bonjour {{username}}, ceci est un message de test. Envoyez-le !' },
  tooltip: { buttonText: 'D’accord, compris' },
} satisfies Translation;
