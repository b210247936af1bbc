/*
 * Renders one invoice or quote as a list row with its amount, number, date and status. Both kinds
 * share one entry shape, and `kind` selects the icon, the texts, the tracking id and whether
 * swiping reveals buttons. The row changes nothing itself: presses hand the whole entry to
 * callbacks from the owner, which can then use either the local id or the service's number.
 */
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import ListItem from '../../components/listItem/ListItem.component';
import { LeadingIcon } from '../../components/listItem/ListItemParts';
import ListItemSwipeableButton from '../../components/listItem/ListItemSwipeableButton.component';
import Pill from '../../components/Pill.component';
import { Column } from '../../components/RowOrColumn.component';
import { formatCurrency } from '../../formatting/currency';
import { formatMediumDate } from '../../formatting/dates';
import { translate } from '../../i18n/translate';
import { colors } from '../../theme/DesignSystem';
import { getMoneyIcon } from '../moneyIcons';
import { getMoneyStatusText, getPillStatus, isPaid } from '../moneyStatus';
import type { MoneyKind } from '../moneyTypes';

export interface MoneyEntry {
  /** The local id. */
  id: string;
  kind: MoneyKind;
  /** The service's id. */
  number: number;
  /**
   * The row words it as a due date for an invoice and as a creation date for a quote. With null
   * the description is left out.
   */
  date: string | null;
  status: string | null;
  total: number | null;
}

export interface MoneyEntryActions {
  /**
   * Called for both kinds, unlike the other two actions, which are reached through the swipe
   * buttons of invoices.
   */
  goToDetails: (entry: MoneyEntry) => void;
  deleteInvoice: (entry: MoneyEntry) => void;
  /** Absent in editions that cannot edit invoices. */
  editInvoice?: (entry: MoneyEntry) => void;
}

type Props = MoneyEntryActions & { entry: MoneyEntry };

/**
 * Builds the buttons from two independent conditions: editing needs the callback, and deleting
 * needs an invoice that is not paid. An unpaid invoice with `editInvoice` gets both, and a paid
 * one gets edit alone.
 */
function swipeButtons({ entry, editInvoice, deleteInvoice }: Props) {
  if (entry.kind !== 'invoice') return undefined;
  const trackMeta = { source: AnalyticsEvents.SWIPE_ACTION };
  // A condition that fails leaves undefined or false in the array, which the filter removes. The
  // keys are needed because the buttons are rendered as an array.
  const buttons = [
    editInvoice && (
      <ListItemSwipeableButton
        color={colors.colorGray125}
        key="edit"
        label={translate('edit')}
        onPress={() => editInvoice(entry)}
        trackId={AnalyticsEvents.EDIT_INVOICE}
        trackMeta={trackMeta}
      />
    ),
    !isPaid(entry.status) && (
      <ListItemSwipeableButton
        color={colors.colorDarkRed}
        key="delete"
        label={translate('delete')}
        onPress={() => deleteInvoice(entry)}
        trackId={AnalyticsEvents.DELETE_INVOICE}
        trackMeta={trackMeta}
      />
    ),
  ].filter(Boolean);
  // A paid invoice in an edition without editing ends up with no buttons. It then gives undefined,
  // the same as a quote, instead of an empty array.
  return buttons.length > 0 ? buttons : undefined;
}

export function MoneyListItem(props: Props) {
  const { kind, number, date, status, total } = props.entry;
  const isInvoice = kind === 'invoice';
  // The title key is put together from the kind, giving `money.invoiceTitle` or
  // `money.quoteTitle`, so a new kind needs a matching translation. The swipe itself is tracked
  // separately from the presses on the buttons that it reveals.
  return (
    <ListItem
      description={
        date && translate(isInvoice ? 'money.dueBy' : 'money.created', { date: formatMediumDate(date) })
      }
      // With a large amount or a large font, the number would be cut off.
      headerNumberOfLines={2}
      leading={<LeadingIcon color={colors.colorGray100} name={getMoneyIcon(kind)} size={22} />}
      onPress={() => props.goToDetails(props.entry)}
      onSwipe={() => Analytics.trackEvent(`${AnalyticsEvents.MONEY} ${AnalyticsEvents.LIST_ITEM_SWIPED}`)}
      rightButtons={swipeButtons(props)}
      title={`${formatCurrency(total)}, ${translate(`money.${kind}Title`)} #${number}`}
      trackId={isInvoice ? AnalyticsEvents.INVOICE : AnalyticsEvents.QUOTE}
      trackMeta={{ source: AnalyticsEvents.ACTIVITY_FEED, status }}
      trailing={
        <Column justifyContent="center">
          <Pill label={getMoneyStatusText(status)} type={getPillStatus(status, kind)} />
        </Column>
      }
    />
  );
}
