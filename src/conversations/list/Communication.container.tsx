/*
 * Frames the conversation list with its header, search state and fetching. The header writes the
 * query into this component's state, which passes it down to the list; edit mode and the ids in
 * batchToEdit come from withEditMode. Fetches start on login, on changes of the account or the
 * search, and after a delay on focus.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { useEffect, useLayoutEffect, useState } from 'react';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { WebSetup } from '../../businessLine/number/WebSetup.screen';
import Page from '../../components/Page.component';
import { withEditMode, type EditModeProps } from '../../components/withEditMode.component';
import { useIsMobileEdition } from '../../flags/useIsMobileEdition';
import { asTransactionalNumber } from '../../formatting/transactionalNumber';
import { useBackKey } from '../../host/useBackKey';
import GlobalFab from '../../navigation/fab/GlobalFab.component';
import { routeParams } from '../../navigation/NavigationParameters.component';
import type { RouteParams } from '../../navigation/routeParams';
import type { RouteNames } from '../../navigation/routes';
import { dispatch } from '../../state/access';
import { useAppSelector } from '../../state/hooks';
import { useTimeout } from '../../utils/timerHooks';
import { TimelineActions } from '../TimelineActions';
import { editHeader, listHeader } from './communicationHeader';
import { CommunicationListContainer } from './CommunicationList.container';

const FETCH_AFTER_FOCUS_MS = 3000;

const fetchTimelines = () => void dispatch(TimelineActions.fetch());

function Communication({
  batchToEdit,
  isEditMode,
  resetEdit,
  phoneNumbers,
}: EditModeProps & RouteParams[typeof RouteNames.CONTACT_COMMS]) {
  const navigation = useNavigation<StackNavigationProp<Record<string, undefined>>>();
  const isFocused = useIsFocused();
  const isLoggedIn = useAppSelector(({ session }) => session.isLoggedIn);
  const phoneAccount = useAppSelector(({ session }) => session.phoneAccount);
  // Not true before phoneAccountLoaded, whatever the account holds until then.
  const isUnregistered = useAppSelector(
    ({ session }) => session.phoneAccountLoaded && session.phoneAccount?.unregistered,
  );
  const isMobile = useIsMobileEdition();
  const [query, setQuery] = useState('');
  const [isSearching, setIsSearching] = useState(false);
  const isSetUp = Boolean(phoneAccount?.phoneNumber);

  // query and isSearching are not read inside; they are listed so that typing and opening or
  // closing the search fetch again.
  useEffect(() => {
    if (isLoggedIn) fetchTimelines();
  }, [isLoggedIn, isSearching, phoneAccount, query]);
  // Gives a delay only while the screen is focused and the user is logged in, and null otherwise.
  useTimeout(fetchTimelines, isFocused && isLoggedIn ? FETCH_AFTER_FOCUS_MS : null);
  useBackKey(Boolean(isEditMode) && isFocused, resetEdit);

  // A layout effect sets the header before the frame is painted, so entering edit mode does not
  // show the former header for a moment.
  useLayoutEffect(() => {
    // A contact's list has the header of the contacts stack.
    if (phoneNumbers) return;
    navigation.setOptions(
      isEditMode
        ? editHeader(
            batchToEdit.map((id) => asTransactionalNumber(String(id))),
            resetEdit,
          )
        : listHeader({ isSetUp, isMobile, isSearching, query, setIsSearching, setQuery }),
    );
  }, [batchToEdit, isEditMode, isMobile, isSearching, isSetUp, navigation, phoneNumbers, query, resetEdit]);

  // These returns must stay below the hooks, which have to run in the same order on every render.
  // An account without a number, or none at all, leads to WebSetup.
  if (!isLoggedIn) return null;
  if (!isSetUp || isUnregistered) return <WebSetup />;
  return (
    <Page>
      <CommunicationListContainer phoneNumbers={phoneNumbers} query={query} />
      <GlobalFab trackMeta={{ source: AnalyticsEvents.COMMS }} />
    </Page>
  );
}

/** The messages tab and, with `phoneNumbers`, the list of a contact's conversations. */
export const CommunicationContainer = routeParams(withEditMode(Communication));
