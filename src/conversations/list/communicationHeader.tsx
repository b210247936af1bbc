/*
 * Builds the navigation options for the header of the conversation list, one set for browsing and
 * one for selecting rows. While browsing, the search state belongs to the caller: the header shows
 * the values it is given and reports changes through the setters. While selecting, it shows how
 * many rows are chosen and deletes them after a confirmation. Both sets go through the shared
 * searchHeader.
 */
import type { StackNavigationOptions } from '@react-navigation/stack';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { SnoozeButton } from '../../businessLine/callSettings/snooze/SnoozeButton.component';
import ActionSheetSubmenu from '../../components/overlays/ActionSheetSubmenu.component';
import { BottomSheetService, type SubmenuCategory } from '../../components/overlays/BottomSheetService';
import { Column } from '../../components/RowOrColumn.component';
import type { SegmentButton } from '../../components/SegmentButtons.component';
import { isAndroid } from '../../device/appInfo';
import { confirm } from '../../device/confirm';
import { isCountryUS } from '../../formatting/currency';
import { translate } from '../../i18n/translate';
import { searchHeader } from '../../navigation/headers/searchHeader.component';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { dispatch } from '../../state/access';
import { colors } from '../../theme/palette';
import { TimelineActions } from '../TimelineActions';
import type { TimelineId } from '../timelineTypes';
import { useSheetChoice } from '../useSheetChoice';

const trackMeta = { source: AnalyticsEvents.COMMS_OVERFLOW };

/**
 * The snooze button and the two entries share one press handler, built from the sheet's own close
 * function.
 */
function OverflowSheet({ closeBottomSheet }: { closeBottomSheet: () => void }) {
  const choose = useSheetChoice(closeBottomSheet);
  const entries: SubmenuCategory[] = [
    {
      label: translate('communicationScreen.bottomSheet.businessLineSettings'),
      value: 'businessLineSetting',
      action: NavigationShortcuts.showBusinessLineSettings,
      trackId: AnalyticsEvents.ORVA_BUSINESS_LINE_SETTINGS,
      trackMeta,
    },
    {
      label: translate('communicationScreen.bottomSheet.learningSupport'),
      value: 'learningSupport',
      action: NavigationShortcuts.showLearnBasicsSetting,
      trackId: AnalyticsEvents.LEARN_MORE,
      trackMeta,
    },
  ];
  return (
    <>
      <Column margin="s3 s3 0 s3">
        <SnoozeButton onPress={choose} trackMeta={trackMeta} />
      </Column>
      <ActionSheetSubmenu items={entries.map((category) => ({ category }))} onPress={choose} />
    </>
  );
}

/**
 * Gives a new-message button when `isMobile` is true and a dialer button otherwise. It has two
 * users: listHeader borrows the icon and the handler for the left side, and on Android
 * rightButtonsOf places the complete button on the right.
 */
function composeButton(isMobile: boolean): SegmentButton {
  const onPress = () => {
    if (isMobile) NavigationShortcuts.showConversation({ isNewConversation: true });
    else NavigationShortcuts.showNewCall();
    Analytics.trackClick(isMobile ? AnalyticsEvents.NEW_MESSAGE : AnalyticsEvents.DIALER, {
      source: AnalyticsEvents.COMMS_HEADER,
    });
  };
  const looks: SegmentButton = isMobile
    ? {
        accessibilityLabel: translate('communicationScreen.newMessage'),
        iconName: 'new_message',
        iconSize: 22,
        trackId: 'comms-header-button-new-conversation',
      }
    : {
        accessibilityLabel: translate('tabBar.dialer'),
        iconName: 'dialer',
        iconSize: 20,
        trackId: 'comms-header-button-dialer',
      };
  return { ...looks, iconColor: colors.colorGray100, onPress };
}

/**
 * `isSearching` alone decides whether the search bar is visible, so an open bar with an empty
 * query is a normal state.
 */
interface Header {
  isSetUp: boolean;
  isMobile: boolean;
  isSearching: boolean;
  query: string;
  setIsSearching: (isSearching: boolean) => void;
  setQuery: (query: string) => void;
}

/**
 * Until setup is done, the help button is the only candidate, and it appears only if the country
 * check passes; otherwise the list is empty. After setup the order is search, compose on Android,
 * then overflow.
 */
function rightButtonsOf({ isSetUp, isMobile, setIsSearching }: Header): SegmentButton[] {
  if (!isSetUp) {
    const help: SegmentButton = {
      accessibilityLabel: translate('messagingSetupScreen.learnMore'),
      iconName: 'help-circle',
      iconSize: 25,
      onPress: NavigationShortcuts.showOBLFaq,
      trackId: 'comms-header-button-help',
    };
    return isCountryUS() ? [help] : [];
  }
  return [
    {
      accessibilityLabel: translate('conversationList.searchMessages'),
      iconName: 'search',
      onPress: () => setIsSearching(true),
      trackId: eventName(AnalyticsEvents.COMMUNICATIONS, AnalyticsEvents.SEARCH),
    },
    ...(isAndroid() ? [composeButton(isMobile)] : []),
    {
      iconName: 'more_vertical',
      // The sheet service renders the content, and the argument it passes supplies
      // `closeBottomSheet` to the overflow sheet.
      onPress: () =>
        BottomSheetService.showBottomSheet({ renderContent: (sheet) => <OverflowSheet {...sheet} /> }),
      trackId: AnalyticsEvents.COMMS_OVERFLOW,
    },
  ];
}

/**
 * Before setup `isSetUp && {...}` is false, and spreading false adds no keys, so the left button's
 * options are absent rather than undefined.
 */
export function listHeader(header: Header): StackNavigationOptions {
  const { isSetUp, isMobile, isSearching, query, setIsSearching, setQuery } = header;
  const { iconName, onPress } = composeButton(isMobile);
  return searchHeader({
    ...(isSetUp && {
      iconName,
      leftAction: onPress,
      leftButtonColor: colors.colorGray100,
      leftButtonType: 'icon',
    }),
    // Cancelling has to do both steps: if only the bar were closed, the query would outlive it.
    // Clearing, in contrast, empties the query and leaves the bar open.
    onCancel: () => {
      setQuery('');
      setIsSearching(false);
    },
    onChangeText: setQuery,
    onClear: () => setQuery(''),
    placeholder: translate('conversationList.searchMessages'),
    query,
    rightButtons: rightButtonsOf(header),
    shouldShowSearchBar: isSearching,
    shouldShowTitle: true,
    title: translate('communicationScreen.communication'),
  });
}

/**
 * The back button shows the number of selected conversations and leaves the selection without
 * deleting anything.
 */
export function editHeader(selected: TimelineId[], resetEdit: () => void): StackNavigationOptions {
  const count = selected.length;
  // Declining returns early and keeps the selection, so the user can adjust it. On agreement the
  // selected ids are dispatched first, and only then is the edit state reset.
  const askToDelete = async () => {
    const title = translate('deleteConversationsDialog.title', { count });
    if (!(await confirm({ title, message: translate('deleteConversationsDialog.body', { count }) }))) return;
    dispatch(TimelineActions.deleteTimelines(selected));
    resetEdit();
  };
  return searchHeader({
    backCount: count,
    leftAction: resetEdit,
    leftButtonColor: colors.colorBlack,
    leftButtonType: 'back',
    rightButtons: [{ accessibilityLabel: translate('delete'), iconName: 'trash', onPress: askToDelete }],
  });
}
