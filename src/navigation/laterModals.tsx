/*
 * Maps modal screens that are still placeholders to the headers they open under. Each row calls
 * later, directly or through a helper for rows that look alike, with a route name and a function
 * that describes the header from the route's parameters. The table is built once, when the module
 * loads, but the descriptions read parameters, translations and the feature flag only when they
 * are called. Where a button must run code of the screen, that function arrives in the parameters
 * too. Headers that need more than a title and two buttons put their own parts into options.
 */
import type { StackNavigationOptions } from '@react-navigation/stack';
import { Keyboard } from 'react-native';
import {
  conversationParticipantsHeader,
  recordConversationHeader,
} from '../conversations/conversationHeader.component';
import { FeatureFlags, isFeatureFlagEnabled } from '../flags/featureFlags';
import { formatCurrency } from '../formatting/currency';
import { translate, type TextKey } from '../i18n/translate';
import { getState } from '../state/access';
import { useIsPaymentsUsed } from '../state/appHooks';
import { colors, spacing } from '../theme/DesignSystem';
import { BookAppointmentHeader, displayNameHeader, TwoLineTitle } from './headers/Header.component';
import HeaderButton, { type HeaderButtonProps } from './headers/HeaderButton.component';
import ProgressBarHeader from './headers/ProgressBarHeader.component';
import { searchHeader } from './headers/searchHeader.component';
import { getBarPercentage, getStandaloneProgressBarPercentage } from './headers/setupProgress';
import { later, type Describe, type LaterParams } from './laterModal';
import { NavigationShortcuts } from './NavigationShortcuts';
import { Modals, RouteNames, type RouteName } from './routes';
import {
  backArrow,
  cancelButton,
  confirmButton,
  doneButton,
  saveButton,
  textButton,
} from './screenEntry.component';

/**
 * Changes nothing but the background, so the title and buttons of a row stay as its description
 * gives them.
 */
const plainHeader = (backgroundColor: string): StackNavigationOptions => ({
  headerStyle: { backgroundColor },
});
/**
 * One object shared by the preview rows and the learn-more row, so changing it in place would
 * recolour them all.
 */
const greyHeader = plainHeader(colors.colorGray10);

/**
 * The default arrow is made when the row is built, not when the screen opens, so it cannot depend
 * on route parameters. The two communication previews pass their own button, which navigates to
 * the overview modal instead of stepping back.
 */
const preview = (name: RouteName, left = backArrow()) =>
  later(name, () => ({ left, slide: 'fromRight', options: greyHeader }));

/**
 * The shared defaults stand before the description, so a row can override the arrow, the slide or
 * the swipe setting. The options stand after it, so options returned by a row would be lost. The
 * title argument is a text key and is translated only when the title is drawn.
 */
const booking = (name: RouteName, title: TextKey, describe: Describe) =>
  later(name, (params) => ({
    left: backArrow(),
    slide: 'fromRight',
    noSwipe: true,
    ...describe(params),
    options: {
      // The description runs again here, each time the title is drawn, so it must stay cheap and
      // free of side effects. Its title serves as the second line: the contact step shows the text
      // of bookNow there, while the date step returns an empty object and falls back to the
      // subtitle from the parameters.
      headerTitle: () => (
        <BookAppointmentHeader
          subtitle={describe(params).title ?? params.subtitle}
          title={translate(title)}
        />
      ),
    },
  }));

/** A step of a setup flow: a progress bar in place of the header. */
const stepHeader = (
  percentage?: number,
  props?: Partial<Parameters<typeof ProgressBarHeader>[0]>,
): StackNavigationOptions => ({
  // Replaces the navigator's header as a whole. The extra props are spread last, so a leftButton
  // that is present but undefined removes the default arrow; the trusted number step and the
  // confirmation rely on this. The steps 1 to 5 used below give bars of 20, 40, 60, 80 and 100
  // percent.
  header: () => <ProgressBarHeader leftButton={backArrow()} percentage={percentage} {...props} />,
});
/**
 * Step 2 gives 28.57, step 3 gives 35.715 and step 4 gives 42.96. The questions about the business
 * and the personal reason share step 4, so the bar does not move between them. With the standalone
 * flag the bar also respects the stored progress: a step 2 header that mounts while 42.96 is
 * stored draws 42.96, not 28.57.
 */
const signUpStep = (name: RouteName, step: number) =>
  later(name, () => ({
    options: stepHeader(getStandaloneProgressBarPercentage(step), { isStandaloneProgress: true }),
  }));

/**
 * Both must be filled: an empty title or an empty content counts as missing, just as no template
 * does.
 */
const hasTitleAndContent = ({ communicationTemplate: template }: LaterParams) =>
  Boolean(template?.title && template.content);

/**
 * The heading and the button are decided by different tests and can disagree. A template with a
 * media type other than CUSTOM but no content gets the heading for creating and the button for
 * saving. Without a templateAction there is no right button at all.
 */
const templateEditor = (name: RouteName) =>
  later(name, (params) => {
    // A missing media type counts as CUSTOM, so opening the editor without a template gives the
    // add button.
    const isSaved =
      hasTitleAndContent(params) || (params.communicationTemplate?.mediaType ?? 'CUSTOM') !== 'CUSTOM';
    const press = { onPress: params.templateAction, disabled: params.templateActionEnabled };
    return {
      title: translate(
        `communicationTemplates.editorScreen.${hasTitleAndContent(params) ? 'update' : 'create'}`,
      ),
      slide: 'fromBottom',
      left: backArrow(),
      right:
        params.templateAction &&
        textButton(translate(`communicationTemplates.${isSaved ? 'save' : 'add'}`), press),
    };
  });

/** Until the explainer of payments was passed, an invoice goes no further. */
const PaymentsNextButton = (props: HeaderButtonProps) =>
  useIsPaymentsUsed() ? <HeaderButton {...props} /> : null;

/**
 * Picks the title from the id first and the type second, so an existing appointment note is titled
 * as an edit.
 */
function noteTitle({ noteId, noteType }: LaterParams): TextKey {
  if (noteId) return 'editNoteTitle';
  // Only the exact string Appointment gets its own title; a missing or other type falls back to
  // the general one.
  return noteType === 'Appointment' ? 'appointmentNoteTitle' : 'addNoteTitle';
}

const showFaq = () => {
  // Dismissed first, so the keyboard is already on its way out when the FAQ opens.
  Keyboard.dismiss();
  NavigationShortcuts.showOBLFaq();
};

/** The dialer turns into a search for the person to call, and back. */
function improvedDialerHeader({
  isDialer = true,
  toggleDialer,
  onBack,
  ...search
}: LaterParams): StackNavigationOptions {
  // The parameters are spread first, so the fixed fields below win over parameters of the same
  // name, such as leftButtonType. Without an isDialer parameter the dialer is assumed: the search
  // bar is hidden and the search button calls toggleDialer. Once isDialer is false, the bar takes
  // over the header. Nothing is switched here; the owner of toggleDialer has to change the
  // parameter.
  return searchHeader({
    ...search,
    isModal: true,
    leftButtonType: 'icon',
    iconName: 'x',
    iconSize: 24,
    leftAction: onBack,
    placeholder: translate('searchByName'),
    shouldShowSearchBar: !isDialer,
    rightButtons: [
      { iconName: 'search', iconSize: 20, onPress: toggleDialer, accessibilityLabel: translate('search') },
    ],
  });
}

/**
 * Leaves the whole modal stack instead of one screen, which suits the last screen of a flow, where
 * a single step back would return to a finished step.
 */
const closesAll = (text: TextKey) => textButton(translate(text), { backType: 'dismissModal' });

/**
 * The modal screens whose capability is not built yet: placeholders under the headers that the screens will
 * have. A capability takes its rows along when it comes.
 */
export const laterModals = {
  AddCallForwardingNumberModal: later(Modals.ADD_CALL_FORWARDING, (params) => ({
    title: translate('callForwardingScreen.editHeaderTitle'),
    left: textButton(translate('callForwardingScreen.labels.cancel'), { backType: 'back' }),
    right: doneButton(params, 'back'),
    options: { headerTitleAlign: 'center' },
  })),
  AddContactDoneModal: later(RouteNames.ADD_CONTACT_DONE, () => ({
    noSwipe: true,
    right: closesAll('done'),
  })),
  AppointmentsFTUModal: later(Modals.APPOINTMENTS_FTU, () => ({
    right: { type: 'icon', name: 'clear', backType: 'back' },
    options: plainHeader(colors.colorOffWhite),
  })),
  AppPreviewCallingModal: preview(RouteNames.APP_PREVIEW_CALLING),
  AppPreviewMessagingModal: preview(RouteNames.APP_PREVIEW_MESSAGING),
  AppPreviewContactsModal: preview(RouteNames.APP_PREVIEW_CONTACTS),
  AppPreviewAutomationModal: preview(RouteNames.APP_PREVIEW_AUTOMATION),
  AutoReplyMessageEditModal: later(Modals.AUTO_REPLY_MESSAGE_EDIT, (params) => ({
    title: translate('autoReplyMessageEditScreen.title'),
    left: cancelButton(),
    right: saveButton(params),
  })),
  BookAppointmentModal: booking(Modals.BOOK_APPOINTMENT, 'appointments.selectDateAndTime', () => ({})),
  BookContactModal: booking(
    Modals.APPOINTMENTS_BOOK_CONTACT,
    'appointments.agenda.book.select.contact',
    () => ({
      title: translate('bookNow'),
    }),
  ),
  BookTypeModal: booking(
    Modals.APPOINTMENTS_BOOK_TYPE,
    'appointments.agenda.book.select.bookingLink',
    ({ onRightPress, disabled }) => ({
      right: textButton(translate('next'), { onPress: onRightPress, disabled }),
    }),
  ),
  CommsPreviewModal: later(Modals.COMMUNICATIONS_PREVIEW, () => ({
    slide: 'fromBottom',
    options: { headerShown: false },
  })),
  CommsPreviewCallingModal: preview(RouteNames.COMMS_PREVIEW_CALLING, {
    type: 'back-button',
    navigateTo: Modals.COMMUNICATIONS_PREVIEW,
  }),
  CommsPreviewMessagingModal: preview(RouteNames.COMMS_PREVIEW_MESSAGING, {
    type: 'back-button',
    navigateTo: Modals.COMMUNICATIONS_PREVIEW,
  }),
  ConversationModal: later(Modals.CONVERSATION, (params) =>
    params.isNewConversation
      ? { title: translate('communicationScreen.newMessage'), left: backArrow(), slide: 'fromRight' }
      : {
          slide: params.shouldDisableHorizontalTransition ? undefined : 'fromRight',
          options: recordConversationHeader(params),
        },
  ),
  ConversationDetailsModal: later(Modals.CONVERSATION_DETAILS, () => ({
    title: translate('conversationDetailsScreen.title'),
    left: backArrow(),
    slide: 'fromRight',
  })),
  CreateVoicemailGreetingModal: later(Modals.CREATE_VOICEMAIL_GREETING, (params) => ({
    title: translate('messagingAndPhoneScreen.customGreeting'),
    left: cancelButton(),
    right: saveButton({ rightAction: params.rightAction }, 'back'),
  })),
  EditCurrentUserDetailsModal: later(Modals.EDIT_CURRENT_USER_DETAILS, (params) => ({
    title: translate('editProfile'),
    left: cancelButton({ onPress: params.leftAction, backType: 'back' }),
    right: saveButton(params, 'back'),
  })),
  EditConversationDetailsModal: later(Modals.EDIT_CONVERSATION_DETAILS, () => ({
    title: translate('editConversationDetailsScreen.title'),
    left: backArrow(),
    slide: 'fromRight',
  })),
  EditInvoiceModal: later(Modals.EDIT_MONEY, (params) => {
    // The name and the contact only feed the two-line header, which a first-time user (isFTU) does
    // not get.
    const { contact, displayName, isFTU, isNewInvoice, leftAction, rightAction, disabled } = params;
    // Prepared as plain props and not as an element, so that PaymentsNextButton can decide at
    // render time whether to draw it.
    const next = textButton(translate('next'), { onPress: rightAction, disabled });
    // This title goes into displayNameHeader; when that is left out, the general title returned
    // below is what remains.
    const title = translate(`invoicing.${isNewInvoice ? 'newInvoice' : 'editInvoice'}`);
    // The left button either runs the given leftAction or steps back, never both, so an action
    // that is passed in must close the screen itself.
    return {
      title: translate('invoicing.addInvoice'),
      left: cancelButton({ onPress: leftAction, backType: leftAction ? undefined : 'back' }),
      options: {
        ...(!isFTU && displayNameHeader({ contact, displayName, title })),
        // Given as an option instead of the right field, because PaymentsNextButton calls a hook
        // and so has to be rendered as a component. It stands after the spread and therefore
        // replaces any headerRight that displayNameHeader may return.
        headerRight: () => <PaymentsNextButton position="right" {...next} />,
      },
    };
  }),
  EditMoneyItem: later(Modals.EDIT_MONEY_ITEM, (params) => ({
    title: translate('invoicing.editLineItem'),
    left: backArrow(),
    right: doneButton(params),
    slide: 'fromRight',
  })),
  EditNoteModal: later(Modals.EDIT_NOTE, (params) => ({
    title: translate(noteTitle(params)),
    left: cancelButton(),
    right: saveButton(params),
  })),
  EditTagModal: later(Modals.TAGS_DETAIL, (params) => ({
    title: translate('editTag'),
    left: backArrow(),
    right: saveButton(params),
    slide: 'fromRight',
  })),
  EmailFormModal: later(Modals.EMAIL_FORM, (params) => ({
    title: translate('email.email'),
    left: cancelButton({ onPress: params.leftAction }),
    right: confirmButton(translate('send'), params),
    slide: 'fromBottom',
  })),
  FeedbackFormModal: later(Modals.FEEDBACK_FORM, (params) => ({
    title: translate('moreScreen.feedback'),
    left: cancelButton(),
    right: doneButton(params, 'back'),
  })),
  ImportContactsModal: later(Modals.IMPORT_CONTACTS, (params) => {
    // A missing count is treated as zero, which keeps the word undefined out of the label.
    const { count = 0, isFTU } = params;
    // With 12 contacts chosen the number follows the word after a space; with none the word stands
    // alone, without a zero.
    const label = translate('importContacts.import') + (count > 0 ? ` ${count}` : '');
    // For a first-time user (isFTU) the title changes and the import button is dropped with null,
    // so the label above goes unused.
    return {
      title: translate(isFTU ? 'getStarted' : 'importContacts.importContacts'),
      left: cancelButton(),
      right: isFTU ? null : confirmButton(label, params),
    };
  }),
  InvoiceItemsList: later(Modals.MONEY_ITEMS_LIST, (params) => ({
    left: backArrow(),
    right: doneButton(params),
    slide: 'fromRight',
    options: {
      // A component in place of a plain title, as the running total needs a second line. It closes
      // over the parameters of this call, so a new total appears only when the description runs
      // again with changed parameters.
      headerTitle: () => (
        <TwoLineTitle
          subtitle={`${translate('invoicing.total')} ${formatCurrency(params.total)}`}
          title={translate('invoicing.addLineItems')}
        />
      ),
    },
  })),
  LearnBasicCardModal: later(Modals.LEARN_BASICS_CARD_MODAL, () => ({
    noSwipe: true,
    options: { headerStyle: { height: spacing.s7 } },
  })),
  LearnMoreModal: later(Modals.LEARN_MORE, () => ({
    right: { type: 'icon', name: 'clear', iconSize: 30, backType: 'back' },
    options: greyHeader,
  })),
  MessagingSetupChooseAreaCode: later(RouteNames.CHOOSE_AREA_CODE, () => ({
    slide: 'fromRight',
    options: stepHeader(getBarPercentage(1), {
      rightButton: {
        type: 'icon',
        name: 'help-circle',
        iconSize: 25,
        iconColor: colors.colorLink,
        onPress: showFaq,
      },
    }),
  })),
  MessagingConfirmNumber: later(RouteNames.STANDALONE_CONFIRM_NUMBER, ({ leftAction }) => ({
    left: backArrow({ onPress: leftAction }),
    slide: 'fromRight',
    options: { headerTransparent: true },
  })),
  MessagingSetupChooseNumber: later(RouteNames.CHOOSE_NUMBER, () => ({
    slide: 'fromRight',
    options: stepHeader(getBarPercentage(2)),
  })),
  NewPhoneCallModal: later(Modals.NEW_PHONE_CALL, (params) =>
    isFeatureFlagEnabled(getState(), FeatureFlags.DIALER_IMPROVED)
      ? { noSwipe: true, options: improvedDialerHeader(params) }
      : {
          title: translate('callScreen.newCall'),
          left: cancelButton(),
          right: {
            type: 'icon',
            name: params.isDialer === false ? 'dialer' : 'user_filled',
            onPress: params.toggleDialer,
          },
        },
  ),
  PaymentPreview: later(Modals.PAYMENT_PREVIEW_SHARE, (params) => ({
    left: backArrow({ onPress: params.leftAction, backType: 'back' }),
    right: confirmButton(params.rightText ?? '', params),
    slide: 'fromRight',
    options: displayNameHeader({ contact: params.contact, title: translate('invoicing.newInvoice') }),
  })),
  PostCallModal: later(Modals.POST_CALL, (params) => ({
    title: translate('postCallScreen.title'),
    left: cancelButton({ onPress: params.leftAction, backType: 'back' }),
    right: saveButton(params),
  })),
  SnapCameraModal: later(Modals.SNAP_CAMERA, () => ({
    title: translate('scanBusinessCard'),
    left: cancelButton(),
    slide: 'fromBottom',
  })),
  SnapShowContact: later(RouteNames.SHOW_SNAP_CONTACT, (params) => ({
    title: translate('addContacts'),
    left: params.addedContact ? null : cancelButton(),
    right: saveButton(params),
    slide: 'fromRight',
  })),
  SnapContactDone: later(RouteNames.SNAP_ADD_CONTACT_DONE, () => ({
    right: closesAll('done'),
    slide: 'fromRight',
  })),
  StarredElementsModal: later(Modals.STARRED_CONVERSATION, ({ timeline_id, timelineId }) => ({
    slide: 'fromRight',
    options: conversationParticipantsHeader({
      timeline_id,
      timelineId,
      title: translate('conversationScreen.starredMessages'),
    }),
  })),
  TagsListModal: later(Modals.TAGS, (params) => ({
    title: params.title,
    left: {
      type: params.leftButtonType,
      text: params.leftText,
      onPress: params.leftAction,
      disabled: params.leftActionDisabled,
    },
    right: confirmButton(params.rightText ?? '', { ...params, disabled: params.rightActionDisabled }),
    slide: 'fromRight',
  })),
  TemplateManagerModal: later(Modals.TEMPLATE_MANAGER, () => ({
    title: translate('communicationTemplates.managerScreen'),
    left: backArrow(),
    slide: 'fromRight',
  })),
  TemplateEditorEmail: templateEditor(Modals.TEMPLATE_EDITOR_EMAIL),
  TemplateEditorSMS: templateEditor(Modals.TEMPLATE_EDITOR_SMS),
  TrustedNumberSetupModal: later(Modals.TRUSTED_NUMBER_SETUP, ({ isModal, leftAction }) =>
    isModal
      ? {
          title: translate('trustedNumberSetup.headingModal'),
          left: cancelButton({ onPress: leftAction }),
          slide: 'fromBottom',
        }
      : {
          title: translate('trustedNumberSetup.heading'),
          slide: 'fromRight',
          options: stepHeader(getBarPercentage(3), { leftButton: undefined }),
        },
  ),
  TrustedNumberCodeVerification: later(RouteNames.TRUSTED_NUMBER_CODE_VERIFICATION, ({ isModal }) => ({
    title: translate('trustedNumberCodeVerification.heading'),
    left: backArrow(),
    slide: 'fromRight',
    options: isModal ? undefined : stepHeader(getBarPercentage(4)),
  })),
  UserVerificationReconsiderModal: later(Modals.USER_VERIFICATION_RECONSIDER, () => ({
    left: cancelButton(),
  })),
  MessagingSetupConfirmation: later(RouteNames.MESSAGING_SETUP_CONFIRMATION, () => ({
    title: translate('messagingConfirmation.heading'),
    slide: 'fromRight',
    options: stepHeader(getBarPercentage(5), { leftButton: undefined }),
  })),
  BusinessAgeScreenModal: signUpStep(RouteNames.SEGMENTATION_BUSINESS_AGE, 4),
  BusinessCurrentSolutionScreenModal: signUpStep(RouteNames.SEGMENTATION_BUSINESS_CURRENT_SOLUTION, 4),
  BusinessEmployeesScreenModal: signUpStep(RouteNames.SEGMENTATION_BUSINESS_EMPLOYEES, 4),
  BusinessIndustryScreenModal: signUpStep(RouteNames.SEGMENTATION_BUSINESS_INDUSTRY, 4),
  BusinessSellScreenModal: signUpStep(RouteNames.SEGMENTATION_BUSINESS_SELL, 4),
  SignUpScreenModal: signUpStep(RouteNames.SIGNUP_NAME, 2),
  PersonalSegmentationScreenModal: signUpStep(RouteNames.SEGMENTATION_PERSONAL_REASON, 4),
  ProfileTypeSelectScreenModal: signUpStep(RouteNames.SIGNUP_PROFILE_TYPE, 3),
  BusinessWebViewModal: later(RouteNames.BUSINESS_WEB_VIEW, () => ({ left: backArrow() })),
};
