/*
 * Supplies the French wording for the Orva phone line: automatic replies, call forwarding,
 * choosing or changing a number, snooze, voicemail greetings and phone verification. It is one
 * nested object with no logic, and a text is reached by its path of keys, such as
 * snooze.windows.first. The keys are therefore the contract shared with the other languages, while
 * the values can be reworded freely. Some entries are whole sentences, others are pieces meant to
 * be read one after another, and markers in double braces leave room for a value. The imported
 * type serves the compile-time check at the end and leaves nothing at run time.
 */
import type { Translation } from '../textKeys';

/**
 * Spaces at the edges of pieces are part of the text. In
 * settingsBusinessLine.businessHours.description, a and b end with a space so that a, b and c read
 * as one passage; in trustedNumberSetup.faq the middle piece carries both spaces. Trimming them
 * would glue words together. Keep marker names unchanged: with 3 for {{quantity}}, fewLeft reads
 * "Plus que 3 avec cet indicatif !". CHANGE in confirmChange is the word the user is told to type,
 * so translating it alters the instruction. The rule that a number changes only once is worded in
 * several entries, which have to be edited together.
 */
export const frenchBusinessLine = {
  autoRepliesScreen: {
    availabilitySchedule: 'Si je manque un appel hors de mes heures de disponibilité',
    blurb: 'Une réponse automatique par contact et par jour.',
    description: 'Envoyer cette réponse automatique',
    doNotDisturb: 'Si je manque un appel en mode Ne pas déranger',
    missedCallShort: 'Si je manque un appel',
    title: 'Réponses automatiques',
  },
  autoReply: {
    defaultBody: {
      fromCall:
        'Bonjour, merci de votre appel. Je ne peux pas répondre pour le moment, mais je reviens vers vous dès que possible. Merci.',
      fromSms:
        'Bonjour, merci de votre message. Je ne suis pas disponible, mais je reviens vers vous dès que possible. Merci.',
      snooze:
        'Bonjour, j’ai manqué votre appel. Je n’ai pas mon téléphone sous la main, mais je reviens vite vers vous.',
      nightlySnooze:
        'Vous me contactez hors des heures d’ouverture. Dites-moi comment vous aider et je vous répondrai demain matin.',
    },
    edit: 'Modifier le message',
    include: 'Inclure une réponse automatique',
    name: 'Réponse automatique',
    notifications: { error: 'Impossible de modifier les réponses automatiques.' },
    sendTextMessage: 'Répondre par SMS',
    title: 'Réponses automatiques',
  },
  autoReplyMessageEditScreen: { placeholder: 'Ajoutez votre message ici', title: 'Personnaliser la réponse' },
  callForwardingScreen: {
    editHeaderTitle: 'Numéro entrant',
    labels: {
      cancel: 'Annuler',
      delete: 'Supprimer le numéro de transfert',
      message: 'Voulez-vous vraiment retirer ce numéro de votre liste de transfert ?',
      name: 'Nom de l’appareil sortant',
      phone: 'Numéro de téléphone',
      yes: 'Oui, supprimer',
    },
    inputNote: {
      title: 'À noter :',
      body: 'Les utilisateurs autorisés à appeler avec votre ligne professionnelle Orva auront accès à tout votre onglet Communication.',
    },
    proposedName: 'Mon téléphone {{number}}',
    required: 'Nous y enverrons votre code de vérification.',
    title: 'Ajouter des numéros',
  },
  changeNumberScreen: {
    areYouSure: 'Vous confirmez ?',
    blurb: 'Le numéro de votre ligne Orva ne peut être changé qu’une fois.',
    buttonConfirm: 'Je comprends, je veux changer de numéro',
    confirmChange: 'Saisissez CHANGE pour confirmer',
    description:
      'Après le changement, vous ne pourrez plus passer ni recevoir d’appels ou de SMS avec l’ancien numéro, et tous les messages et journaux d’appels seront supprimés pour votre sécurité.',
    fraudulentNumbers: 'Cela évite la création de numéros frauduleux.',
  },
  messagingAndPhoneScreen: {
    blockedNumbers: 'Numéros bloqués',
    callerId: 'Identité de l’appelant',
    callerIdOutbound: 'Identité affichée',
    changeNumber: 'Changer de numéro',
    customGreeting: 'Annonce personnalisée',
    inout: 'Numéro sortant',
    orvaBusinessLine: 'Ligne professionnelle Orva',
    oblDescription: 'Gérez tous les numéros de votre ligne professionnelle Orva.',
    numberSettingsDescription: 'Ligne Orva, routage des appels',
    phoneNumberSettings: 'Réglages du numéro',
    snoozeDescription:
      'La pause coupe un moment vos appels et SMS Orva. Vous pouvez aussi envoyer des réponses automatiques.',
    snoozeTip:
      'Avec la pause d’Orva, inutile d’activer Ne pas déranger sur l’appareil. Vos proches peuvent toujours vous joindre.',
    title: 'Téléphone',
    voicemailGreeting: 'Annonces de messagerie',
  },
  messagingConfirmation: {
    description: 'Pensez à ajouter votre numéro ici :',
    heading: 'Configuration terminée',
    title: 'Votre ligne professionnelle est prête à l’emploi !',
    titleIphone8: 'Votre ligne professionnelle est prête !',
    socialMedia: 'Réseaux sociaux',
    website: 'Site web',
    businessCards: 'Cartes de visite',
    emailSignature: 'Signature d’e-mail',
    googleThumbtack: 'Google, Thumbtack',
  },
  messagingSetup: {
    findNumber: 'Trouver un numéro',
    invalidAreaCode: 'Cet indicatif n’existe pas',
    noMore: 'Aucun autre disponible',
    orUse: 'ou utilisez la ',
    searchAgain: 'Relancer la recherche',
    searchLocal: 'Chercher des indicatifs locaux',
    tryAnother: 'Essayez un autre indicatif',
    uniqueNumber: 'Recherche de numéro personnalisé',
  },
  messagingSetupScreen: {
    confirmNumber: {
      title: 'Ce numéro\nsonne bien !',
      confirmButton: 'Confirmer mon numéro',
      findNewNumber: 'Trouver un autre numéro',
      errorConfirmingNumber: 'Une erreur est survenue avec ce numéro. Cherchez-en un autre.',
    },
    fewLeft: 'Plus que {{quantity}} avec cet indicatif !',
    learnMore: 'En savoir plus',
    selectNumber: 'Choisir un numéro',
    selectNumberBelow: 'Choisissez un numéro ci-dessous',
  },
  OrvaBusinessLineScreen: {
    blurb: 'Voici le numéro de votre ligne Orva pour les appels,\nles SMS et plus encore !',
    callForwarding: {
      description:
        'Jusqu’à 5 appareils (fixes compris) peuvent recevoir les appels Orva. Tous sonnent en même temps et le premier qui décroche prend l’appel.',
      theseNumbers: 'Ces numéros...',
      receive: 'Reçoivent les appels Orva',
    },
    headsUp: 'Attention :',
    headsUpDescription: 'Le numéro de votre ligne professionnelle Orva ne peut être changé qu’une fois.',
    numberAlreadyChanged: 'Le numéro a déjà été changé.',
    resetNumber: {
      confirm: {
        title: 'Voulez-vous vraiment changer de numéro ?',
        description:
          'Le numéro de votre ligne professionnelle Orva ne peut être changé qu’une fois par compte.',
        yes: 'Oui, changer',
      },
    },
    trustedNumber: {
      thisNumber: 'Ces numéros...',
      makesAndReceives: 'Passent des appels Orva',
      makesAndReceivesDescription:
        'Autorisez d’autres lignes (utilisateurs sous licence de votre compte Orva) à appeler avec ce numéro. Ces numéros ne sont visibles que par vous ; vos contacts verront votre ligne professionnelle Orva.\n\nREMARQUE : ces utilisateurs doivent installer l’appli Orva.\n',
    },
  },
  settingsBusinessLine: {
    failures: {
      blockedNumbers: 'Impossible de modifier les numéros bloqués.',
      businessHours: 'Impossible de modifier les heures d’ouverture.',
      callForwarding: 'Impossible de modifier le transfert d’appels.',
      greetingDelete: 'Impossible de supprimer l’annonce.',
      greetingList: 'Impossible de charger les annonces.',
      greetingPlayback: 'Impossible de lire l’annonce.',
      greetingRecording: 'Impossible d’enregistrer une annonce.',
      greetingUpdate: 'Impossible de modifier l’annonce.',
      greetingUpload: 'Une erreur est survenue lors de la création de l’annonce.',
      snooze: 'Impossible de modifier Ne pas déranger.',
    },
    controls: { choose: 'Utiliser {{name}}', play: 'Lire', stop: 'Arrêter', options: 'Plus d’options' },
    spoken: {
      blockedNumbers: 'Numéros bloqués',
      businessHours: 'Heures d’ouverture',
      callAutoReply: 'Réponses automatiques aux appels',
      callerId: 'Identification d’appel',
      callRingtone: 'Sonnerie d’appel',
      callRouting: 'Routage des appels',
      number: 'Numéro de la ligne professionnelle',
      siri: 'Siri',
      voiceGreeting: 'Annonces de messagerie',
    },
    voiceGreeting: { title: 'Annonces de messagerie' },
    businessHours: {
      title: 'Heures d’ouverture',
      description: {
        a: 'Une fois activé, vous ne recevrez les appels et SMS Orva ',
        b: 'qu’aux heures d’ouverture choisies. ',
        c: 'En dehors de ces heures, les appels et SMS seront silencieux.',
      },
    },
    callAutoReply: {
      title: 'Réponses automatiques',
      screen: {
        blurb: 'Une réponse automatique par contact et par jour.',
        missed: {
          title: 'Après un appel manqué',
          description: 'Vous me contactez hors des...',
          enable: 'Activer pour les appels manqués',
        },
        snooze: {
          title: 'En mode Ne pas déranger',
          description: 'Bonjour, j’ai manqué votre...',
        },
        businessHours: {
          title: 'Hors heures d’ouverture',
          description: 'Vous me contactez hors des...',
        },
        relatedShortcuts: {
          title: 'Raccourcis associés',
          manageBusinessHours: 'Gérer les heures d’ouverture',
          supportArticle: 'Article d’aide : réponses automatiques',
        },
      },
    },
    callRouting: { title: 'Routage des appels' },
    callerId: { title: 'Identification d’appel' },
    siri: { title: 'Siri' },
    blockedNumbers: { title: 'Numéros bloqués' },
    callRingtone: { title: 'Sonnerie d’appel' },
    number: {
      changeNumber: 'Changer de numéro',
      changeNumberDialog: {
        description:
          'Le numéro de votre ligne professionnelle Orva ne peut être changé qu’une fois. Ensuite, vous ne pourrez plus passer ni recevoir d’appels ou de SMS avec l’ancien numéro, et toutes ses données seront supprimées pour votre sécurité.\n\nVous pouvez chercher et vérifier un nouveau numéro avant de confirmer.\n\nRappel : remplacez l’ancien numéro par le nouveau partout où il est publié.',
        findNewNumber: 'Trouver un autre numéro',
        title: 'Vous voulez changer de numéro ?',
      },
      oblDescription:
        'Voici votre numéro professionnel pour les appels, les SMS et plus encore. Partagez-le avec vos contacts et partout où vous faites connaître votre entreprise',
      relatedShortcuts: 'Raccourcis associés',
      supportArticle: 'Article d’aide : ligne professionnelle Orva',
      title: 'Numéro professionnel',
      unableToChangeNumberDialog: {
        alreadyChanged: 'Le numéro a déjà été changé le nombre maximal de fois.',
      },
    },
    questions: {
      title: 'Des questions ?',
      description: 'Consultez nos guides pour bien démarrer.',
      viewButton: 'Voir',
    },
  },
  numberGivenUpScreen: {
    title: 'Votre compte n’a pas de numéro.',
    description: 'Choisissez-en un autre pour appeler et écrire\navec votre ligne professionnelle.',
    button: 'Trouver un autre numéro',
  },
  setupNotAvailableScreen: {
    title: 'La configuration n’est pas disponible\ndans l’appli mobile.',
    description: 'Connectez-vous à Orva dans votre\nnavigateur pour commencer.',
    button: 'Ouvrir le navigateur',
  },
  snooze: {
    callsAndTextsSilenced: 'Les appels et SMS sont silencieux',
    doNotDisturb: 'Ne pas déranger',
    ftu: {
      autoRepliesSection: {
        blurb: 'Envoyez toujours le bon message avec...',
        description:
          'Restez joignable même en votre absence. Envoyez une réponse adaptée à chaque situation.',
        title: 'Réponses automatiques',
      },
      button: 'Personnalisez vos réponses',
      introduction: 'Découvrez la pause avec réponses automatiques',
      nightlySnoozeSection: {
        description: 'Mettez vos communications professionnelles en veille avec une pause nocturne.',
        title: 'Pause nocturne',
      },
      snoozeSection: {
        description: 'Coupez temporairement les appels et SMS Orva pendant la durée choisie.',
        title: 'Pause',
      },
      title: 'Conseils sur la pause',
    },
    notifications: {
      adjust: 'Modifier la durée',
      local: 'Tous les appels et SMS Orva seront silencieux jusqu’à',
      localTitle: 'Appels et SMS silencieux',
      paused: 'Silencieux jusqu’à',
      resume: 'Réactiver les notifications',
      title: 'Notifications',
      untilNextWeek: 'lundi prochain à ',
      untilTomorrow: 'demain à ',
    },
    scheduledSnoozeLink: 'Définir des heures de disponibilité',
    silenceCallsAndTexts: 'Couper les appels et SMS',
    windows: {
      first: '30 minutes',
      second: '1 heure',
      third: '2 heures',
      fourth: 'Jusqu’à demain matin',
      fifth: 'Jusqu’à lundi prochain',
    },
    relatedShortcuts: {
      title: 'Raccourcis associés',
      businessHours: {
        title: 'Heures d’ouverture',
        description: 'Choisissez quand recevoir les appels et SMS Orva',
      },
    },
  },
  trustedNumberCodeVerification: {
    codeError: 'Le code est incorrect ou a expiré. Réessayez ou renvoyez le code.',
    codeErrorTitle: 'Code non valide',
    heading: 'Terminer la vérification',
    resendCode: 'Renvoyer le code',
    submit: 'C’est parti',
    title: 'Saisissez le code reçu',
  },
  trustedNumberManagement: {
    confirm: {
      message: 'Voulez-vous vraiment retirer à ce numéro le droit de passer des appels Orva ?',
      title: 'Supprimer le numéro sortant',
    },
    description:
      'Enregistrez un numéro de portable (pas de fixe) pour appeler depuis cette ligne Orva. L’enregistrement est terminé dès que vous saisissez le code de vérification.',
    empty:
      'Aucun numéro de portable n’est enregistré sur ce compte. Ajoutez celui de votre appareil principal pour terminer la vérification.',
    nameRequired: 'Veuillez saisir un nom d’appareil',
    renameError: 'Impossible de modifier le nom de l’appareil',
  },
  trustedNumberSetup: {
    code: 'Saisir le code',
    description: 'Pour la configuration, nous devons vérifier le numéro de votre appareil principal.',
    descriptionNoSetup: 'Nous devons vérifier le numéro de votre appareil principal.',
    faq: {
      buttonText: 'Pourquoi cette demande',
      explanation1: 'Nous vérifions le',
      explanation2: ' numéro de votre appareil personnel ',
      explanation3:
        'pour relier vos appels à Orva. C’est sans doute l’appareil que vous utilisez.\n\nNe fonctionnent pas :\n\n • Les lignes fixes\n • Les numéros tiers (Google Voice)\n\n\nLors de vos appels, vos contacts ne verront que le numéro de votre ligne professionnelle Orva.',
      title: 'Pourquoi demandons-nous votre numéro de portable ?',
    },
    heading: 'Une dernière chose',
    headingModal: 'Vérifiez votre numéro',
    moreDescription: 'Nous y enverrons votre code de vérification.',
    placeholder: 'N° de portable',
    resend: 'Renvoyer le code',
    submit: 'Envoyer',
    title: 'Saisissez votre numéro de portable',
  },
  userVerification: {
    dialog: {
      title: 'Vérification de l’entreprise en cours',
      message:
        'Une fois votre entreprise vérifiée, vous pourrez terminer la configuration du numéro. Revenez bientôt.',
    },
    reconsider: {
      product: 'Produits ou services proposés',
      subtitle: 'Vérifier vos informations nous aide à assurer la conformité de vos SMS',
      title: 'Ajoutez les informations de votre entreprise',
    },
  },
  vanitySearch: {
    alternateOptions: 'Aucun résultat pour ({{areaCode}})\nVoici des options avec d’autres indicatifs :',
    barPlaceholder: 'Chiffres, mots ou les deux',
    description: 'Faites une recherche simple',
    invalidQuery: 'Utilisez uniquement des lettres ou des chiffres',
    noResults: {
      example1: 'GYM, ME',
      example2: '888',
      searchTips: 'CONSEILS DE RECHERCHE',
      tip1: 'Faites court : ',
      tip2: 'Essayez la répétition : ',
    },
    tips: {
      description: 'Par exemple, cherchez « GYM » pour obtenir :',
      example1: 'ME, FIT, PEST',
      example2: '00, 888',
      tip1: 'Cherchez un mot court : ',
      tip2: 'Cherchez des chiffres répétés : ',
      tip3: 'Une recherche longue peut donner moins de résultats',
    },
  },
} satisfies Translation;
