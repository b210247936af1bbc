/*
 * Shows a contact's calls as a list with at most one row expanded, or a full-page state when there
 * are no calls. Stored calls win over the flags, so a failed refresh doesn't hide rows that are
 * already there. The open row is remembered here and not in the rows, which is how opening one
 * closes another.
 */
import { useState } from 'react';
import ErrorPage from '../../components/ErrorPage.component';
import InfoPageScreen from '../../components/InfoPage.component';
import LoadingPlaceholder from '../../components/LoadingPlaceholder.component';
import Page from '../../components/Page.component';
import { CONTACTS } from '../../components/PlaceholderLayouts';
import { ScrollListNames } from '../../components/ScrollListNames';
import { SearchableList } from '../../components/SearchableList.component';
import type { Contact } from '../../database/models/Contact';
import type { PhoneNumber } from '../../database/models/PhoneNumber';
import type { TimelineElement } from '../../database/models/TimelineElement';
import { translate } from '../../i18n/translate';
import { NoCallsPicture } from '../../static/images/callPictures';
import { CallListActivityItem } from './CallListActivityItem.component';

const ROW_HEIGHT = 72;

/**
 * hasFailed and isLoaded matter only while callLogs is empty, and isRefreshing only once the list
 * is on screen. The calls are shown in the order they arrive.
 */
type Props = {
  callLogs: TimelineElement[];
  contact: Contact;
  phoneNumbers: PhoneNumber[];
  hasFailed: boolean;
  isLoaded: boolean;
  isRefreshing: boolean;
  refresh: () => void;
};

export function CallListScreen({
  callLogs,
  contact,
  phoneNumbers,
  hasFailed,
  isLoaded,
  isRefreshing,
  refresh,
}: Props) {
  // By id, so that a new call at the top doesn't move the open buttons to another call.
  const [expandedId, setExpandedId] = useState<string | null>(null);

  // Failure is tested before loading, since a fetch that failed may never have set isLoaded and
  // the placeholder would then stay for good. The empty state comes last, so that nobody is told
  // there are no calls before the fetch has answered.
  if (callLogs.length === 0 && hasFailed) return <ErrorPage text={translate('errors.generic')} />;
  if (callLogs.length === 0 && !isLoaded) return <LoadingPlaceholder type={CONTACTS} />;
  if (callLogs.length === 0) {
    return (
      <InfoPageScreen
        header={translate('callListScreen.emptyState.header')}
        picture={<NoCallsPicture />}
        text={translate('callListScreen.emptyState.text')}
      />
    );
  }
  // Opening a row leaves callLogs untouched, so expandedId is passed as extraData to tell the list
  // that its rows have changed. With row "a" open, a tap on "b" stores "b", and a second tap on
  // "b" stores null and closes it.
  return (
    <Page>
      <SearchableList
        data={callLogs}
        extraData={expandedId}
        hasDividers
        isLoaded
        isRefreshing={isRefreshing}
        keyExtractor={({ id }) => id}
        leftPaddedDivider
        listItemHeight={ROW_HEIGHT}
        onRefresh={refresh}
        renderItem={({ item }) => (
          <CallListActivityItem
            callLog={item}
            contact={contact}
            isExpanded={item.id === expandedId}
            onSelect={() => setExpandedId(item.id === expandedId ? null : item.id)}
            phoneNumbers={phoneNumbers}
          />
        )}
        usedIn={ScrollListNames.CALL_LIST}
      />
    </Page>
  );
}
