/*
 * Draws one call as a list row, with its action buttons in the expanded part. The row keeps no
 * state: the parent says whether it is expanded, and a tap is only reported through onSelect.
 * Wording and buttons are worked out by the helpers in callListItems, so this code just places
 * them.
 */
import { StyleSheet, View } from 'react-native';
import { useIsNumberBlocked } from '../../businessLine/callSettings/blockedNumbers';
import ButtonGroup from '../../components/ButtonGroup.component';
import ListItem from '../../components/listItem/ListItem.component';
import { ExpandedContainer, LeadingIcon, TrailingDate } from '../../components/listItem/ListItemParts';
import type { Contact } from '../../database/models/Contact';
import type { PhoneNumber } from '../../database/models/PhoneNumber';
import type { TimelineElement } from '../../database/models/TimelineElement';
import { toWrittenNumber } from '../../formatting/transactionalNumber';
import { RouteNames } from '../../navigation/routes';
import { colors, spacing } from '../../theme/DesignSystem';
import { getCallLogIcon, getCallLogIconColor, getCallStatus } from '../callLogUtil';
import { describeCall, getItems } from './callListItems';

type Call = { callLog: TimelineElement; contact: Contact };
type Props = Call & { phoneNumbers: PhoneNumber[]; isExpanded: boolean; onSelect: () => void };

/**
 * The number is used in two forms that must not be swapped: the block lookup takes it as stored in
 * the call log, while the actions receive the written form. The lookup's answer decides whether
 * the group offers to block or to unblock.
 */
function CallButtonGroup({ callLog, contact, from }: Call & { from: string }) {
  const phoneNumber = toWrittenNumber(callLog.phoneNumber);
  const isBlocked = useIsNumberBlocked(callLog.phoneNumber);
  // An unknown call type gives an empty array, so such a row still expands but has no buttons.
  const items = getItems(callLog.callType, { callLogId: callLog.id, contact, from, phoneNumber }, isBlocked);
  return (
    <View style={styles.buttons}>
      <ButtonGroup items={items} />
    </View>
  );
}

/**
 * Title, icon and colour all derive from the call type, so a new type has to be known to each of
 * those helpers. The voicemail icon is drawn at 12, half the size of the others.
 */
export function CallListActivityItem({ callLog, contact, phoneNumbers, isExpanded, onSelect }: Props) {
  const { callType } = callLog;
  return (
    <ListItem
      description={describeCall(callLog, phoneNumbers)}
      expanded={isExpanded}
      headerNumberOfLines={1}
      leading={
        <LeadingIcon
          color={colors[getCallLogIconColor(callType)]}
          name={getCallLogIcon(callType)}
          size={callType === 'voicemail' ? 12 : 24}
        />
      }
      onPress={onSelect}
      renderExpanded={() => (
        <ExpandedContainer>
          <CallButtonGroup callLog={callLog} contact={contact} from={RouteNames.CONTACT_CALLS} />
        </ExpandedContainer>
      )}
      title={getCallStatus(callType)}
      trailing={<TrailingDate date={callLog.updateTime} />}
    />
  );
}

const styles = StyleSheet.create({ buttons: { paddingBottom: spacing.s1 } });
