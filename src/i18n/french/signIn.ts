/*
 * Supplies the French wording for signing in and creating an account, for the permission prompts
 * and for the terms dialog. The nested object is plain data: frenchTexts spreads its top-level
 * groups into one table beside those of the other French modules. A text is then addressed by its
 * dotted path, which findNode walks one segment at a time, and fillPlaceholders puts values into
 * the {{...}} marks. The spread is shallow, so a top-level group of the same name in frenchTasks
 * or frenchWords, which are spread later, would replace the whole group here instead of merging
 * with it.
 */
import type { Translation } from '../textKeys';

/**
 * Keys are paths, so renaming or moving one breaks its lookup. Ask findText for a leaf: given a
 * group, it picks a plural form, so "login.segmentation.personal.reason" without a count yields
 * its "other" text, "Autre", and with count 1 yields undefined. Groups holding only android give
 * undefined until ".android" is added; overlay keeps an ios text that the English group has.
 * "unsupported.features" is a list, which findText answers with undefined and overlay replaces
 * whole, so read it through findNode. Keep {{username}} untranslated: without that value it
 * becomes empty, leaving a leading comma, which betterExperienceNoUser avoids.
 */
export const frenchSignIn = {
  heritageModal: {
    description: 'Essayez de vous connecter à l’application Heritage.',
    downloadHeritageButton: 'Télécharger l’application Heritage',
    header: 'Vous semblez utiliser la mauvaise application mobile Orva',
  },
  login: {
    accountExists: 'Un compte existe déjà pour cette adresse e-mail. Veuillez vous connecter.',
    accountLocked:
      'Votre compte Orva est temporairement verrouillé. Appelez l’assistance pour le déverrouiller ou attendez 30 minutes avant de réessayer.',
    accountLockedTitle: 'Compte verrouillé',
    alreadyHaveAccount: 'Vous avez déjà un compte Orva ?',
    biometric: 'Déverrouillage biométrique',
    controlWelcome: {
      title: 'Concluez vos ventes.',
      titleFast: ' Vite.',
      subtitle: 'Appels, SMS et relation client',
    },
    createAPassword: 'Créez un mot de passe',
    errorLoadingAccount:
      'Une erreur est survenue pendant le chargement de votre compte. Veuillez vous reconnecter.',
    faceId: 'Face ID',
    forNewOrvaAccount: 'pour',
    incorrectEmailOrPassword: 'L’adresse e-mail ou le mot de passe de votre compte Orva est incorrect.',
    logIn: 'Se connecter',
    loginUsername: 'Se connecter avec {{username}}',
    needAccount: 'Besoin d’un compte ?',
    noInternet: 'Oups, vous semblez hors ligne. Connectez-vous à Internet et réessayez.',
    noAccountExists: 'Aucun compte pour cette adresse e-mail. Inscrivez-vous ou réessayez.',
    noAccountExistsNoSignUp: 'Aucun compte pour cette adresse e-mail. Veuillez réessayer.',
    noAccountsFound: 'Aucun compte n’est associé à l’adresse e-mail saisie. Inscrivez-vous ou réessayez.',
    noAccountsFoundTitle: 'Aucun compte trouvé',
    noBiometrics: 'Biométrie non disponible',
    offline: 'Connectez-vous à Internet pour commencer à utiliser l’application',
    offlineTitle: 'Vous êtes hors ligne',
    passwordCriteria: {
      characters: 'Au moins 7 caractères',
      lowercase: 'Une lettre minuscule',
      number: 'Un chiffre ou un symbole',
      uppercase: 'Une lettre majuscule',
    },
    passwordExpired:
      'Votre mot de passe date de 90 jours. Par mesure de sécurité, veuillez en créer un nouveau.',
    passwordExpiredTitle: 'Mot de passe expiré',
    setupBiometrics:
      'Configurez la biométrie dans les réglages de votre appareil ou connectez-vous par e-mail.',
    segmentation: {
      personal: {
        reason: {
          title: 'Faites votre choix',
          subtitle: 'Pourquoi utilisez-vous\nOrva en priorité ?',
          dating: 'Rencontres',
          buySell: 'Achat / vente',
          job: 'Recherche d’emploi',
          privacy: 'Vie privée',
          other: 'Autre',
        },
      },
      business: {
        age: {
          title: 'Depuis quand votre\nentreprise existe-t-elle ?',
          short: 'Je débute : 0 à 6 mois',
          long: 'Mon entreprise a plus de 6 mois',
        },
        currentSolution: {
          title: 'Comment gérez-vous\nvos appels pro ?',
          twoDevices: 'J’utilise deux portables',
          app: 'J’utilise une autre appli de téléphonie',
          team: 'Mon équipe prend les appels',
          new: 'Je démarre et cherche une solution',
          other: 'Autre',
        },
        employees: {
          title: 'Combien de personnes\ntravaillent chez vous ?',
          solo: 'Moi seulement',
          two: '2-5',
          six: '6-10',
          eleven: '11-50',
          fiftyone: '51+',
        },
        industry: {
          title: 'Choisissez votre\nsecteur d’activité',
          realEstate: 'Immobilier',
          home: 'Services à domicile / artisan',
          personal: 'Services à la personne',
          health: 'Santé / bien-être',
          creative: 'Services créatifs',
          legal: 'Juridique',
          financial: 'Services financiers',
          tech: 'Technologie',
          ecommerce: 'E-commerce / commerce de détail',
          marketing: 'Marketing',
          other: 'Autre',
        },
        sell: {
          title: 'Que vend\nvotre entreprise ?',
          goods: {
            title: 'Biens',
            subtitle:
              'Je vends un produit physique (vêtements, objets, machines, etc.) en ligne, en boutique ou les deux',
          },
          services: {
            title: 'Services',
            subtitle:
              'Je fournis des services ponctuels ou réguliers, à domicile, aux particuliers ou aux entreprises',
          },
          goodsAndServices: {
            title: 'Biens et services',
            subtitle: 'Je vends un produit physique et je fournis un service à mes clients',
          },
          subsAndProgs: {
            title: 'Abonnements et programmes',
            subtitle:
              'Je vends des abonnements à un service (programmes ou formations en ligne, forfaits, etc.)',
          },
        },
      },
    },
    signUp: 'S’inscrire',
    signinWithEmail: 'Se connecter par e-mail',
    signinWithFaceId: 'Se connecter avec Face ID',
    signInWithTouchId: 'Se connecter avec Touch ID',
    signInWithBiometrics: 'Se connecter avec la biométrie',
    submitEmail: 'Continuer avec cet e-mail',
    tellUsAboutYourself: { long: 'Parlez-nous un peu\nde vous', short: 'Parlez-nous de vous' },
    touchId: 'Touch ID',
    unsuccessful: 'Échec de la connexion',
    usingOrvaFor: 'À quoi vous\nservira Orva ?',
    usernamePlaceholder: 'Votre e-mail professionnel',
    welcomeBack: 'Content de vous revoir',
    peekCard: { title: 'Envie d’en voir plus ?', subtitle: 'Regardez de plus près' },
    peekPreview: {
      title: 'La meilleure appli de communication',
      subtitle: 'Conçue pour les petites entreprises',
    },
    profileTypes: {
      business: 'Travail',
      businessDescription: 'Communiquer avec\nprospects et clients.',
      personal: 'Personnel',
      personalDescription: 'Communications personnelles, rencontres, vente, etc.',
      select: 'Sélectionner',
    },
    provisionFailed: 'Compte non créé',
    provisionFailedDescription: 'Aucun compte ne peut être créé pour l’instant. Veuillez nous en excuser.',
    provisionFailedInvalidUser: 'Adresse e-mail non valide. Veuillez réessayer.',
    unsupported: {
      betterExperience: '{{username}}, une meilleure\napplication vous attend !',
      betterExperienceNoUser: 'Une meilleure\napplication vous attend !',
      features: [
        'Créez de meilleures relations avec vos clients',
        'Prenez des notes sur vos appels',
        'Suivez les tâches de vos projets',
      ],
      moreFeatures: 'Téléchargez la dernière version pour plus de fonctions et une meilleure expérience.',
      subtitle: 'Les anciennes versions de l’application ne sont plus prises en charge.',
      title: 'Mise à jour requise',
      updateApp: 'Mettre à jour l’application',
    },
  },
  permissions: {
    button: { android: 'Paramètres Android', ios: 'Réglages iOS' },
    callMessage: { android: 'Pour appeler, vous devez accorder à Orva\n l’autorisation Téléphone.' },
    callerIdMessage: {
      android: 'Pour voir qui appelle, activez l’identification dans les paramètres Android.',
    },
    callerIdTitle: 'Activer l’identification d’appel',
    callStateMessage:
      'Pour ajouter des notes et des tâches juste après un appel, vous devez accorder à Orva l’autorisation Téléphone.',
    callStateTitle: 'Autoriser l’accès aux appels',
    callTitle: 'Activer les appels',
    cameraAndStorageTitle: 'Activer les autorisations\nAppareil photo et Stockage',
    cameraAndStorageMessage:
      'Pour profiter de cette fonction, autorisez Orva à utiliser l’appareil photo et le stockage dans les paramètres Android.',
    cameraMessage: {
      android:
        'Pour profiter de cette fonction, autorisez Orva à utiliser l’appareil photo dans les paramètres Android.',
    },
    cameraTitle: 'Activer l’autorisation\nAppareil photo',
    contactsMessage: 'Pour synchroniser vos contacts,\n nous avons besoin de votre autorisation.',
    contactsTitle: 'Autoriser l’accès aux contacts',
    oblCallerIdMessage: 'Pour voir qui appelle, autorisez Orva à accéder à vos contacts.',
    microphoneMessage: {
      android:
        'Pour profiter de cette fonction, autorisez Orva à utiliser le micro dans les paramètres Android',
    },
    microphoneTitle: 'Activer l’autorisation\nMicro',
    notifications: {
      android: 'Pour recevoir les notifications d’Orva, activez-les dans les paramètres Android',
      title: 'Activer les notifications',
    },
    permissionNeeded: 'Autorisation requise',
    photoLibraryMessage: {
      android:
        'Pour profiter de cette fonction, autorisez Orva à utiliser la photothèque dans les paramètres Android.',
    },
    photoLibraryTitle: { android: 'Activer l’autorisation\nStockage' },
    pushMessage: {
      android: 'Pour recevoir les notifications d’Orva, activez-les dans les paramètres Android.',
    },
    pushTitle: 'Activer les notifications',
    ringtoneDescription: 'Pour modifier vos sonneries, autorisez Orva à accéder à vos contacts.',
    ringtoneTitle: 'Activer les contacts',
    steps: {
      allowCall: 'Accordez l’autorisation Téléphone',
      allowCamera: { android: 'Accordez l’autorisation Appareil photo' },
      allowContacts: { android: 'Accordez l’autorisation Contacts' },
      allowMicrophone: { android: 'Accordez l’autorisation Micro' },
      allowNotifications: 'Autorisez les notifications',
      allowStorage: 'Accordez l’autorisation Stockage',
      callBlocking: 'Touchez « Blocage et identification d’appel »',
      enableOrva: 'Activez Orva',
      vantorel: 'Touchez « Orva »',
      orvaSettings: { android: 'Ouvrez Orva dans les paramètres Android' },
      notifications: 'Touchez « Notifications »',
      phone: 'Sélectionnez Téléphone',
      settings: { android: 'Ouvrez les paramètres Android' },
      tapPermissions: 'Touchez Autorisations',
    },
  },
  permissionsPriming: {
    appTracking: 'Activité dans l’application',
    appTrackingDescription: 'Aidez-nous à adapter le contenu à vos besoins',
    contacts: 'Choisir des contacts',
    contactsDescription:
      'Créez votre répertoire professionnel avec les seuls contacts voulus. Nous ne les importons pas et ne transmettons aucune coordonnée à des tiers.',
    header: 'Autorisations',
    notification: 'Notifications',
    notificationDescription:
      'Activez les notifications pour les appels et les SMS de vos clients. Nous n’enverrons jamais d’alertes indésirables.',
    title: 'Autoriser l’accès',
    securityText: 'Nous prenons votre vie privée très au sérieux.\nEt ce, depuis plus de 20 ans.',
  },
  termsDialog: {
    description: 'En créant un compte, vous\n acceptez ce qui suit :',
    gotIt: 'D’accord, compris',
    orvaTerms: 'Conditions d’utilisation d’Orva',
    oblTerms: 'Conditions de service de la ligne professionnelle',
    privacy: 'Politique de confidentialité',
    privacyBlurb: 'Nous prenons votre vie privée très au sérieux.\nEt ce, depuis plus de 20 ans.',
  },
} satisfies Translation;
