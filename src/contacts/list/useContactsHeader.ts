/*
 * Keeps the navigation header in step with the contact list, which is either being browsed,
 * searched or edited. Search mode and the short input error live here, while the query, the
 * selection and the actions belong to the caller. A change to any of them runs the layout effect,
 * which builds the whole header anew. The back key and the header's own cancel and back buttons
 * share the same handlers.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { useCallback, useEffect, useLayoutEffect, useState } from 'react';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { useBackKey } from '../../host/useBackKey';
import { translate } from '../../i18n/translate';
import { searchHeader } from '../../navigation/headers/searchHeader.component';
import { useTheme } from '../../theme/ThemeContext';
import { useTimeout } from '../../utils/timerHooks';

const ERROR_SHOWN_MS = 1500;

/**
 * The callbacks are dependencies of the effects below, so they should keep their identity between
 * renders. A new resetEdit on each render would also subscribe the focus listener again each time.
 */
interface Header {
  query: string;
  setQuery: (query: string) => void;
  isEditMode: boolean;
  selectedCount: number;
  resetEdit: () => void;
  showMenu: () => void;
  assignType: () => void;
  askToDelete: () => void;
}

/** Sets the header for the list's current mode, and returns whether the search is open. */
export function useContactsHeader(header: Header): boolean {
  const { askToDelete, assignType, isEditMode, query, resetEdit, selectedCount, setQuery, showMenu } = header;
  const navigation = useNavigation<StackNavigationProp<Record<string, undefined>>>();
  const { colors } = useTheme();
  const [isSearchMode, setIsSearchMode] = useState(false);
  const [makeUserError, setMakeUserError] = useState(false);

  // Returning to the screen ends the search and the selection.
  useEffect(
    () =>
      navigation.addListener('focus', () => {
        setIsSearchMode(false);
        resetEdit();
      }),
    [navigation, resetEdit],
  );
  // The delay is null unless an error is shown, so the flag is taken back 1.5 seconds after it was
  // set.
  useTimeout(() => setMakeUserError(false), makeUserError ? ERROR_SHOWN_MS : null);

  useEffect(() => {
    // The effect also runs when edit mode ends, and the condition keeps that from being tracked.
    if (isEditMode) Analytics.trackClick(AnalyticsEvents.EDIT_CONTACTS);
  }, [isEditMode]);

  // Leaving the search also empties the query, since the list would otherwise stay filtered with
  // no search bar to show why.
  const endSearch = useCallback(() => {
    setQuery('');
    setIsSearchMode(false);
  }, [setQuery]);
  // The key is claimed only while this screen is focused and has a mode to leave. Edit mode goes
  // first: with a search open beneath a selection, one press ends the selection and the next one
  // the search.
  useBackKey(useIsFocused() && (isEditMode || isSearchMode), isEditMode ? resetEdit : endSearch);

  // A layout effect sets the options before the screen is painted, so the header doesn't show the
  // previous mode for a frame.
  useLayoutEffect(() => {
    // Serves typing and clearing alike: called without a text, it empties the query. A lone space
    // raises the error and is stored as '', while 'Ann ' passes unchanged.
    const change = (text = '') => {
      if (text === ' ') setMakeUserError(true);
      setQuery(text === ' ' ? '' : text);
    };
    // Edit mode can be on with nothing selected, and then both actions are greyed out and
    // disabled.
    const disabled = selectedCount === 0;
    const iconColor = disabled ? colors.gray30 : colors.black;
    const common = { leftButtonColor: colors.black, makeUserError, query };
    navigation.setOptions(
      isEditMode
        ? searchHeader({
            ...common,
            backCount: selectedCount,
            leftAction: resetEdit,
            leftButtonType: 'back',
            rightButtons: [
              {
                accessibilityLabel: translate('type'),
                disabled,
                iconColor,
                iconName: 'contacts',
                onPress: assignType,
              },
              {
                accessibilityLabel: translate('delete'),
                disabled,
                iconColor,
                iconName: 'trash',
                iconSize: 20,
                onPress: askToDelete,
              },
            ],
          })
        : searchHeader({
            ...common,
            onCancel: endSearch,
            onChangeText: change,
            onClear: change,
            placeholder: translate('contactsList.search'),
            rightButtons: [
              {
                accessibilityLabel: translate('search'),
                iconName: 'search',
                onPress: () => setIsSearchMode(true),
              },
              {
                iconName: 'more_vertical',
                onPress: showMenu,
                trackId: AnalyticsEvents.CONTACT_LIST_OVERFLOW,
              },
            ],
            shouldShowSearchBar: isSearchMode,
            shouldShowTitle: true,
            title: translate('contacts'),
          }),
    );
  }, [
    askToDelete,
    assignType,
    colors,
    endSearch,
    isEditMode,
    isSearchMode,
    makeUserError,
    navigation,
    query,
    resetEdit,
    selectedCount,
    setQuery,
    showMenu,
  ]);

  return isSearchMode;
}
