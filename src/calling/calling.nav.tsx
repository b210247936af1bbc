/*
 * Declares the calling screens for the navigator: a route name, a function returning the
 * component, and header options computed from the route params. The dialer exists both as a
 * tab-style stack entry and as a modal. Both use the same component and the same feature flag, and
 * differ in the header around it. The screens put their state and callbacks into the params, and
 * the header reads them back, so a toggle in the header reaches the screen through toggleDialer.
 */
import type { StackNavigationOptions } from '@react-navigation/stack';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import type { Contact } from '../database/models/Contact';
import { FeatureFlags, isFeatureFlagEnabled } from '../flags/featureFlags';
import { toWrittenNumber, type TransactionalNumber } from '../formatting/transactionalNumber';
import { translate } from '../i18n/translate';
import { displayNameHeader } from '../navigation/headers/Header.component';
import HeaderButton from '../navigation/headers/HeaderButton.component';
import { searchHeader } from '../navigation/headers/searchHeader.component';
import type { SearchHeaderProps } from '../navigation/headers/searchHeaderParts';
import { modalStyle } from '../navigation/navigatorOptions';
import { Modals, RouteNames } from '../navigation/routes';
import {
  cancelButton,
  modalEntry,
  paramOptions,
  saveOrDoneButton,
  stackEntry,
  type HeaderParams,
  type ScreenEntry,
} from '../navigation/screenEntry.component';
import { getState } from '../state/access';
import { CallFTUContainer } from './CallFTU.screen';
import { CallDetailsContainer } from './details/CallDetails.screen';
import NewPhoneCall from './dialer/NewPhoneCall.container';
import { CallListContainer } from './list/CallList.container';
import { makeCall } from './makeCall';
import { PostCallContainer } from './postCall/PostCall.container';

/**
 * The search handlers keep the types of the search header, to which improvedHeader passes them
 * unchanged.
 */
interface DialerParams
  extends HeaderParams, Pick<SearchHeaderProps, 'onCancel' | 'onChangeText' | 'onClear'> {
  /** Not `query`: that parameter is the number that the dialer opens with. */
  searchQuery?: string;
  /**
   * Absent means true: the headers below start in dialer mode until the params say otherwise.
   */
  isDialer?: boolean;
  onBack?: () => void;
  toggleDialer?: () => void;
}

/**
 * A function and not a constant, so that the flag is read from the current state each time a
 * header is built.
 */
const isImprovedDialer = () => isFeatureFlagEnabled(getState(), FeatureFlags.DIALER_IMPROVED);

/**
 * Names what the button switches to, not what is on screen: 'search' while the dialer shows, the
 * dialer's label during a search.
 */
const toggleLabel = (isDialer: boolean) => translate(isDialer ? 'search' : 'tabBar.dialer');

/** The header turns into a search for the person to call, and back. */
function improvedHeader(params: DialerParams, others?: SearchHeaderProps): StackNavigationOptions {
  // The settings in others are spread first, so they can add a left button or mark a modal but
  // cannot replace the handlers, the search query or the right button. The search bar shows
  // exactly when isDialer is false.
  const { isDialer = true, onCancel, onChangeText, onClear, searchQuery, toggleDialer } = params;
  return searchHeader({
    ...others,
    onCancel,
    onChangeText,
    onClear,
    query: searchQuery,
    placeholder: translate('searchByName'),
    shouldShowSearchBar: !isDialer,
    rightButtons: [
      { iconName: 'search', iconSize: 20, onPress: toggleDialer, accessibilityLabel: toggleLabel(true) },
    ],
  });
}

/**
 * The header without the flag. It keeps its title in both modes and swaps just the icon and label
 * of its one button, with a set size for the search icon.
 */
const basicTabHeader = ({ isDialer = true, toggleDialer }: DialerParams): StackNavigationOptions =>
  searchHeader({
    title: translate('callScreen.newCall'),
    shouldShowTitle: true,
    rightButtons: [
      {
        ...(isDialer ? { iconName: 'search', iconSize: 32 } : { iconName: 'dialer' }),
        onPress: toggleDialer,
        trackId: 'dialer-header-button',
        accessibilityLabel: toggleLabel(isDialer),
      },
    ],
  });

/**
 * The title is set before the spread, so the header options that follow may override it. With the
 * improved dialer the screen also takes on the modal style and turns off the swipe gesture.
 */
export const DialerEntry: ScreenEntry = {
  name: RouteNames.DIALER,
  // The component is read when this function is called, not while the module loads.
  getComponent: () => NewPhoneCall,
  options: paramOptions<DialerParams>((params) => ({
    title: translate('tabBar.dialer'),
    ...(isImprovedDialer()
      ? { ...modalStyle, ...improvedHeader(params), gestureEnabled: false }
      : basicTabHeader(params)),
  })),
};

/**
 * Unlike the stack entry, the modal needs a way out: an x button that runs onBack with the
 * improved header, and cancelButton without it.
 */
export const NewPhoneCallModal = modalEntry<DialerParams>(
  Modals.NEW_PHONE_CALL,
  () => NewPhoneCall,
  (params) => {
    const { isDialer = true, onBack, toggleDialer } = params;
    if (isImprovedDialer()) {
      // These extras concern the frame of the modal. The search itself is set up in
      // improvedHeader, as for the stack entry.
      const options = improvedHeader(params, {
        isModal: true,
        leftButtonType: 'icon',
        iconName: 'x',
        iconSize: 24,
        leftAction: onBack,
        leftLabel: translate('cancel'),
      });
      // The improved header comes as ready-made options, while the return below describes its
      // title and buttons for modalEntry to build.
      return { noSwipe: true, options };
    }
    return {
      title: translate('callScreen.newCall'),
      left: cancelButton(),
      right: {
        type: 'icon',
        name: isDialer ? 'user_filled' : 'dialer',
        onPress: toggleDialer,
        accessibilityLabel: toggleLabel(isDialer),
      },
    };
  },
);

/**
 * Spreads the finished modal entry to add recordParams, which names two of its params and is not
 * among the arguments given to modalEntry here.
 */
export const PostCallModal: ScreenEntry = {
  ...modalEntry(
    Modals.POST_CALL,
    () => PostCallContainer,
    (params) => ({
      title: translate('postCallScreen.title'),
      left: cancelButton({ onPress: params.leftAction, backType: 'back' }),
      right: saveOrDoneButton(params),
    }),
  ),
  recordParams: ['kid', 'phoneNumber'],
};

export const CallFTUModal = modalEntry(
  Modals.CALL_FTU,
  () => CallFTUContainer,
  () => ({ title: translate('callFTU.title'), left: cancelButton() }),
);

/**
 * Its third argument is a translation key, not translated text.
 */
export const CallDetailsEntry = stackEntry(
  RouteNames.CALL_DETAILS,
  () => CallDetailsContainer,
  'callDetailsScreen.title',
);

/**
 * Reuses the component and options of CallDetailsEntry under a second route name, so a change
 * there applies to both routes.
 */
export const ContactCallDetailsEntry: ScreenEntry = {
  ...CallDetailsEntry,
  name: RouteNames.CONTACT_CALL_DETAILS,
};

/**
 * The calls of one contact or number. Both params feed the header: the contact for the displayed
 * name and, with the number, for the call that the add button starts.
 */
export const ContactCallsEntry: ScreenEntry = {
  name: RouteNames.CONTACT_CALLS,
  getComponent: () => CallListContainer,
  options: paramOptions<{ contact: Contact | null; phoneNumber: TransactionalNumber }>(
    ({ contact, phoneNumber }) => ({
      ...displayNameHeader({ contact, title: translate('calls') }),
      // Placed after the spread so that this button wins over a headerRight from
      // displayNameHeader. The press handler does not wait for makeCall, which void makes
      // explicit.
      headerRight: () => (
        <HeaderButton
          accessibilityLabel={translate('callScreen.newCall')}
          onPress={() =>
            void makeCall({
              phoneNumber: toWrittenNumber(phoneNumber),
              contact,
              trackSource: AnalyticsEvents.CALL_LIST,
            })
          }
          position="right"
          type="add-button"
        />
      ),
    }),
  ),
};
