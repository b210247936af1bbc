/*
 * Supplies the French wording that teaches people the app: the feature tour, tutorials, tip cards,
 * captions for the illustrations, step-by-step guides and the support page. Nearly everything is
 * literal text in one nested object, read by key path. The exception is the support phone number,
 * which comes from the shared settings texts, so this import is needed at run time, unlike the
 * type import beside it. The guides under supportScreen.learnModals are cut into numbered sections
 * with numbered bodies, and those numbers give the reading order. Several guides quote the labels
 * of buttons, which ties their wording to texts kept elsewhere.
 */
import { supportPhone } from '../settingTexts';
import type { Translation } from '../textKeys';

/**
 * Section numbers are not step numbers. In learnModals.call, sections 1 and 2 are "Étape 1" and
 * "Étape 2", sections 3 and 4 have no title and continue step 2, and section5 is "Étape 3";
 * renumbering keys to match the steps would move texts. Quoted labels must match the real ones: «
 * Passer un appel » is also globalFab.placeCall in the general texts, and "Réglages" in
 * learningAndSupportpath is also the settings tab. Bodies may be fragments with edge spaces, as in
 * shareNumber.section3, where three pieces form one sentence. The key '1to1' needs its quotes
 * because it starts with a digit. supportNumber takes the value of supportPhone once, when the
 * module loads.
 */
export const frenchLearning = {
  explore: {
    preview: {
      automation: {
        title: 'Automatisation',
        followUp: { text: 'Suivi assisté' },
        snoozeAutoReply: {
          button: 'Suivant : appels',
          text: 'Réponses en mode Ne pas déranger',
          cardText: 'Ne pas déranger',
        },
        taskReminders: { text: 'Rappels de tâches' },
        templates: { text: 'Modèles de SMS et d’e-mails', cardText: 'Modèles de SMS' },
      },
      calling: {
        title: 'Appels',
        businessLine: { text: 'Une 2e ligne pro' },
        callActivity: { button: 'Suivant : messages', text: 'Activité des appels' },
        callId: { text: 'Identification d’appel' },
        callNotesTasks: { text: 'Notes et tâches après l’appel', cardText: 'Notes après l’appel' },
        missedCalls: { text: 'Réponses aux appels manqués', cardText: 'Appels manqués' },
        voicemailGreetings: { text: 'Annonces personnalisées', cardText: 'Annonces vocales' },
        voicemailTranscription: { text: 'Transcription des messages vocaux', cardText: 'Transcription' },
      },
      contacts: {
        title: 'CRM',
        activity: { text: 'Activité du contact' },
        addContacts: { button: 'Suivant : automatisation', text: 'Ajout de contacts' },
        details: { text: 'Détails du contact' },
        email: { text: 'E-mail' },
        notes: { text: 'Notes' },
        tasks: { text: 'Tâches' },
      },
      messaging: {
        title: 'SMS',
        '1to1': { text: 'Messages individuels', cardText: 'Messages individuels' },
        autoReply: { text: 'Réponses auto' },
        quickActions: { text: 'Actions rapides sur les SMS', cardText: 'Actions rapides' },
        share: {
          button: 'Suivant : gestion des contacts',
          text: 'Votre fiche contact',
          cardText: 'Votre fiche contact',
        },
      },
    },
    screen: {
      bottom: {
        section1: {
          header: 'En quoi est-ce utile ?',
          body: 'Quand on appelle votre ligne, nous vous signalons un appel professionnel avant que vous décrochiez. Vous répondez ainsi toujours en pro.',
        },
        section2: {
          header: 'Pourquoi un nouveau numéro ?',
          body: 'Les réponses automatiques, la messagerie et bien d’autres fonctions d’Orva exigent un numéro dédié. C’est pourquoi nous proposons la ligne professionnelle Orva.',
        },
        section3: {
          header: 'Dois-je utiliser une ligne Orva ou puis-je garder mon numéro professionnel ?',
          body: 'Si vous avez déjà un numéro professionnel, vous pouvez le conserver.',
          link: 'En savoir plus',
          end: 'sur la portabilité.',
        },
      },
      options: {
        calling: {
          title: 'Appels',
          subtext:
            '2e ligne, identification d’appel, notes et tâches après l’appel, réponse aux appels manqués',
        },
        messaging: {
          title: 'Messages',
          subtext: 'Messages individuels, réponses automatiques, actions rapides',
        },
        contactManagement: {
          title: 'Gestion des contacts',
          subtext: 'Activité et détails du contact, notes, tâches, e-mail, ajout de contacts',
        },
        automation: { title: 'Automatisation', subtext: 'Rappels de tâches, modèles de SMS et d’e-mails' },
      },
      subtext: 'Conçue pour les petites entreprises',
      title: 'Des fonctions que vous allez adorer',
      top: {
        header: 'La ligne professionnelle\nOrva en bref',
        section1: {
          header: 'Qu’est-ce que c’est ?',
          body: 'La ligne professionnelle Orva vous donne un numéro dédié sur votre téléphone actuel.',
          point1: '• Pas de second téléphone',
          point2: '• Pas de ligne en plus à payer à votre opérateur',
        },
        section2: {
          header: 'En résumé :',
          body: 'C’est un moyen plus abordable de séparer vie professionnelle et vie privée.',
        },
      },
    },
  },
  learnMore: {
    closeTutorial: 'Fermer le tutoriel',
    conversationSwipe: { body: 'Gérez vos messages rapidement.', header: 'Actions de balayage' },
    learnBasicsOverhaul: 'Que voulez-vous apprendre aujourd’hui ?',
    siriVoice: { body: 'Essayez d’envoyer un SMS Orva avec Siri.', header: 'Actions vocales' },
    title: 'Agissez depuis n’importe quel SMS',
    textTap: {
      body: 'Découvrez ce que vous pouvez faire d’autre avec vos SMS.',
      header: 'Actions au toucher',
    },
  },
  onboardingVideo: {
    dismiss: 'Ignorer',
    gamification: {
      finished: 'Vous avez terminé les {{number}} tâches, {{name}} !',
      fullSpeed: 'En avant toute',
      gettingStarted: 'Le plus dur, c’est de commencer.',
      greatStart: 'Excellent début, {{name}} !',
      greatWork: 'Continuez comme ça.',
      learningAndSupport: 'Apprentissage et assistance',
      learningAndSupportpath: 'Réglages > Apprentissage et assistance',
      refresherDetails: 'Besoin d’un rappel ? Retrouvez ces conseils dans ',
    },
    header: { contactsList: 'Premiers pas', watch: 'Regardez et apprenez !' },
  },
  pictures: {
    answer: 'Répondre',
    askForReview: 'Demander un avis',
    business: 'Professionnel',
    businessCall: 'Appel professionnel',
    callBackFriday: 'Rappeler vendredi',
    callBen: 'Appeler Ben',
    callBenAtThree: 'Appeler Ben à 15 h',
    calledMonday: 'Appel lundi',
    comeFriday: 'Bonjour, c’est Ana. Pouvez-vous venir vendredi ?',
    connecting: 'Appel d’Ana en cours',
    copy: 'Copier',
    freeFriday: 'Êtes-vous libre vendredi ?',
    gateOnLeft: 'Portail à gauche',
    happyToHelp: 'Avec plaisir !',
    hereItComes: 'La voici',
    holdStill: 'Ne bougez pas',
    holidays: 'Jours fériés',
    howAboutTen: 'Oui, à 10 h ?',
    howWasCall: 'Bilan de l’appel',
    meetNextWeek: 'On se voit la semaine prochaine ?',
    missedYou: 'J’ai manqué votre appel. Je vous rappelle vite.',
    myCard: 'Ma fiche contact',
    myDetails: 'Voici mes coordonnées.',
    nameOrNumber: 'Nom ou numéro',
    onMyWay: 'J’arrive',
    openToday: 'Êtes-vous ouverts aujourd’hui ?',
    orderSupplies: 'Passer commande',
    perfect: 'Parfait !',
    pleaseSendQuote: 'Merci d’envoyer le devis.',
    prefersMornings: 'Préfère le matin',
    question: 'J’ai une question.',
    quoteAttached: 'Bonjour Ana, votre devis est joint.',
    seesNumber: 'Elle voit votre numéro pro',
    sendPhoto: 'Pouvez-vous envoyer une photo ?',
    sendQuote: 'Envoyer le devis',
    standard: 'Par défaut',
    star: 'Favori',
    templates: 'Modèles',
    textedToday: 'SMS aujourd’hui',
    thanksForText: 'Merci pour votre SMS ! Je réponds vite.',
    thankYou: 'Merci',
    toAna: 'À : Ana Ruiz',
    voiceCommand: 'Envoie un message avec Orva',
    wantsQuote: 'Veut un devis',
    withClient: 'Je suis avec un client, je réponds vite.',
  },
  supportScreen: {
    callSupport: 'Appeler l’assistance',
    gettingStarted: 'Premiers pas',
    learnCards: {
      call: { action: 'Passer un appel d’essai' },
      howTo: 'Tutoriel :',
      scanCard: { action: 'Scanner une carte de visite' },
      shareNumber: { action: 'Partager votre numéro' },
      newTask: { action: 'Ajouter une tâche' },
      text: { action: 'Envoyer un SMS d’essai' },
      voicemail: { action: 'Configurer votre messagerie' },
    },
    learnCardsV2: {
      call: { title: 'Apprenez à passer votre premier appel' },
      scanCard: { title: 'Scannez votre pile de cartes de visite' },
      shareNumber: { title: 'Des idées pour partager votre nouveau numéro' },
      newTask: { title: 'Créez des tâches pour vous organiser' },
      text: { title: 'Exercez-vous aux SMS avec votre nouveau numéro' },
      voicemail: { title: 'Personnalisez votre annonce de messagerie' },
    },
    learnModals: {
      call: {
        section1: {
          body1: 'Touchez le bouton d’ajout et choisissez « Passer un appel ».',
          title: 'Étape 1 :',
        },
        section2: { body1: 'Choisissez qui appeler.', title: 'Étape 2 :' },
        section3: {
          body1: 'Vous appelez un contact ?',
          body2: 'Cherchez son nom et touchez le numéro à appeler.',
        },
        section4: { body1: 'Vous appelez quelqu’un de nouveau ?', body2: 'Saisissez son numéro.' },
        section5: {
          body1:
            'Votre téléphone appelle un numéro de routage qui vous relie à votre contact. Celui-ci ne le voit pas.',
          title: 'Étape 3 :',
        },
        section6: {
          body1: 'Après l’appel, ajoutez une note ou une tâche tant que c’est frais.',
          title: 'Étape 4 :',
        },
        subtitle: 'Vos clients voient votre numéro professionnel, même si vous appelez de votre téléphone.',
        title: 'Appelez avec votre ligne professionnelle Orva',
      },
      newTask: {
        section1: {
          body1:
            'Maintenez le doigt sur le message, puis choisissez « Créer une tâche à partir du message ».',
          title: 'Depuis un SMS :',
        },
        section2: {
          body1:
            'Quand vous raccrochez, Orva vous demande comment s’est passé l’appel. Ajoutez-y votre tâche de suivi.',
          title: 'Juste après un appel :',
        },
        subtitle: 'Tenez chaque promesse faite à un client.',
        title: 'Transformez une conversation en tâche',
      },
      scanCard: {
        section1: {
          body1: 'Choisissez « Scanner une carte de visite » à l’un de ces endroits :',
          body2: '• Le bouton d’ajout',
          body3: '• Votre liste de contacts',
          body4: '• Le bouton en bas de cette page',
          title: 'Étape 1 :',
        },
        section2: {
          title: 'Étape 2 :',
          body1: 'Prenez la carte en photo.',
          body2: 'Posez la carte à plat, sous un bon éclairage.',
          body3: 'Un fond sombre donne le meilleur résultat.',
          body4: 'Cadrez toute la carte et ne bougez pas.',
          body5: 'Photo floue ? Reprenez-la.',
        },
        section3: { body1: 'Vérifiez les informations, enregistrez, c’est fini !' },
        subtitle: 'Transformez vos cartes en contacts sans rien saisir.',
        title: 'Ajoutez vos cartes de visite à Orva',
      },
      shareNumber: {
        section1: {
          body1: 'Envoyez-le à vos clients. ',
          body2: 'Touchez l’icône de fiche contact dans une conversation pour envoyer vos coordonnées.',
          title: 'Conseil 1 :',
        },
        section2: {
          body1: 'Affichez-le partout. ',
          body2: 'Ajoutez votre numéro à votre site, vos cartes de visite et votre signature d’e-mail.',
          title: 'Conseil 2 :',
        },
        section3: {
          body1: 'Pensez à mettre à jour vos ',
          body2: 'fiches en ligne et réseaux sociaux',
          body3: ' pour que de nouveaux clients vous trouvent.',
        },
        section4: {
          body1: 'Faites-le scanner. ',
          body2: 'Ouvrez votre carte de visite dans Orva et montrez votre code QR.',
          title: 'Conseil 3 :',
        },
        subtitle: 'Plus votre numéro circule, plus vous aurez de clients.',
        title: 'Partagez et faites connaître votre nouveau numéro',
      },
      text: {
        section1: {
          body1: 'Ajoutez photos, modèles, liens de réservation et plus sans quitter la conversation.',
          title: 'Votre barre d’outils SMS',
        },
        section2: { body1: 'Touchez l’icône de fiche contact pour partager vos coordonnées.' },
        section3: {
          body1: 'Maintenez le doigt sur un message pour le copier, le marquer ou en faire une tâche.',
          title: 'Toucher et balayer',
        },
        section4: { body1: 'Balayez une conversation pour gérer vos messages.' },
        section5: {
          body1: 'Dites « Dis Siri, envoie un message avec Orva » pour écrire en mains libres.',
          title: 'Et aussi les actions Siri',
        },
        subtitle: 'Gagnez du temps à chaque message.',
        title: 'Tirez le meilleur des SMS avec Orva',
      },
      voicemail: {
        section1: { body1: 'Ouvrez vos annonces de messagerie et choisissez-en une.', title: 'Étape 1 :' },
        section2: {
          body1: 'Annonce par défaut',
          body2: 'Une annonce standard prête à l’emploi.',
          body3: 'Annonce personnalisée',
          body4: 'Enregistrez la vôtre, avec vos mots.',
          body5: 'Plusieurs annonces',
          body6: 'Gardez-en plusieurs et changez quand vous voulez.',
        },
        section3: {
          title: 'Étape 2 :',
          body1: 'Touchez pour enregistrer votre annonce, de préférence au calme.',
        },
        section4: { title: 'Étape 3 :', body1: 'Écoutez-la, donnez-lui un nom et enregistrez-la.' },
        section5: {
          title: 'Important :',
          body1: 'Laissez sonner les appels indésirables.',
          body2: 'Un appel refusé va sur votre messagerie personnelle et n’apparaît pas dans Orva.',
        },
        subtitle: 'Une annonce chaleureuse confirme aux appelants qu’ils sont au bon endroit.',
        title: 'Configurez votre messagerie professionnelle Orva',
      },
    },
    learnSupport: {
      callSupportTitle: 'Besoin d’aide ?',
      callSupportSubtitle: 'Contacter l’assistance',
      incomingCallId: {
        title: 'Identification des appels entrants',
        description: 'Activez l’identification pour voir qui vous appelle.',
      },
      portPhone: {
        title: 'Transférer un numéro vers Orva',
        description: 'Utilisez un numéro que vous avez déjà comme ligne professionnelle Orva.',
      },
      ringtone: {
        title: 'Personnalisez votre sonnerie',
        description: 'Personnalisez votre sonnerie pour reconnaître les appels de votre ligne Orva.',
      },
      setupOBL: {
        title: 'Configurer votre ligne professionnelle Orva',
        description: 'Séparez appels professionnels et personnels avec un second numéro.',
      },
      viewSupport: 'Voir tous les articles d’aide',
      voicemail: {
        title: 'Messagerie vocale',
        description: 'Gérez votre messagerie Orva pour garder à part vos messages professionnels. ',
      },
    },
    supportArticles: 'Consultez nos articles d’aide',
    supportNumber: supportPhone,
  },
  tutorial: {
    businessLine: {
      header: 'Un téléphone, deux numéros',
      blurb: 'Gardez votre numéro personnel privé grâce à une ligne dédiée à votre activité.',
    },
    messages: {
      header: 'Écrivez à vos clients',
      blurb: 'Répondez, informez et relancez depuis votre numéro professionnel.',
    },
    voicemail: {
      header: 'Répondez en pro',
      blurb: 'Accueillez les appelants à votre façon, puis écoutez ou lisez leurs messages.',
    },
    callerId: {
      header: 'Sachez qui appelle',
      blurb: 'Voyez si un appel est professionnel avant de décrocher.',
    },
  },
  tipCards: {
    appointments: 'Réservez et gérez vos rendez-vous',
    contacts: 'Gardez vos contacts organisés',
    leads: 'Ajoutez votre premier prospect',
    learn: 'Tirez plus de vos SMS',
    message: 'Envoyez-vous un SMS',
    obl: 'Démarrez avec votre ligne professionnelle',
    share: 'Partagez votre nouveau numéro',
    snap: 'Scannez une carte de visite',
  },
  whatsNewModal: {
    title: 'Nouveautés\nd’Orva Mobile',
    cardTitle: 'Partager votre carte de visite',
    cardText:
      'Partagez votre carte ou votre code QR pour que vos clients retrouvent rapidement vos coordonnées et votre numéro de téléphone.',
    cardButton: 'Découvrir',
    suggestionsTitle: 'Prochaines actions suggérées',
    suggestionsText:
      'Vous recevrez des suggestions fondées sur vos communications récentes pour ne rien oublier.',
  },
} satisfies Translation;
