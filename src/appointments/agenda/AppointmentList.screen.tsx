/*
 * Lays out the agenda as one virtualized list of month titles and entries, with a band above it
 * that opens on a pull and a footer that leads to the invitations. The start date removes no
 * items: it only decides which entries show their times and which months show their titles. The
 * indexes into the list therefore stay valid when that date moves.
 */
import { FlashList } from '@shopify/flash-list';
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import Page from '../../components/Page.component';
import Pressable from '../../components/Pressable.component';
import { RefreshControl } from '../../host/refreshControl';
import type { AppointmentType } from '../../database/models/AppointmentType';
import { formatLayout } from '../../formatting/dateLocales';
import { translate } from '../../i18n/translate';
import { colors, spacing, tokens } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { findDay, monthNumber, type AgendaItem, type MonthHeader } from './agendaSections';
import { AppointmentListItem } from './AppointmentListItem.component';

/**
 * Serves both as the open height of the frame and as the fixed height of its content, so the
 * growing frame uncovers the text instead of squeezing it.
 */
const BAND_HEIGHT = 40;
const BAND_TRANSITION = {
  transitionProperty: 'height',
  transitionDuration: 500,
  transitionTimingFunction: 'ease-in-out',
} as const;

interface Props {
  items: AgendaItem[];
  appointmentTypes: AppointmentType[];
  /**
   * Picks the opening row on mount, and gives the rows their idea of today and of each
   * appointment's status.
   */
  now: Date;
  /** Earlier appointments have no times, and earlier months no titles. */
  startDate: Date;
  isLoading: boolean;
  isShowingPast: boolean;
  onRefresh: () => void;
  onSendInvite: () => void;
}

/**
 * Stays mounted at height 0 while closed, so that closing can be animated as well as opening. The
 * frame clips the text, and aria-hidden keeps it from screen readers meanwhile.
 */
const PastBand = ({ isOpen }: { isOpen: boolean }) => (
  <Animated.View
    aria-hidden={!isOpen}
    style={[styles.bandFrame, { height: isOpen ? BAND_HEIGHT : 0 }, BAND_TRANSITION]}
  >
    <View style={styles.band}>
      <Typography.body2 strong type="subtle">
        {translate('appointments.agenda.loading')}
      </Typography.body2>
    </View>
  </Animated.View>
);

/**
 * Leaves out the year for months of the current one: during 2024, June 2024 is laid out with the
 * month alone, June 2025 with its year. An empty month keeps its title and gets a line that says
 * so.
 */
const MonthTitle = ({ date, isEmpty }: Omit<MonthHeader, 'key' | 'kind'>) => (
  <View style={styles.month}>
    <Typography.body1 accessibilityRole="header" type="subtle" weight="600">
      {formatLayout(date, dayjs().isSame(date, 'year') ? 'MMMM' : 'MMMM YYYY')}
    </Typography.body1>
    {isEmpty && (
      <Typography.body2 italic type="subtle">
        {translate('appointments.noAppointments')}
      </Typography.body2>
    )}
  </View>
);

const Footer = ({ onSendInvite }: Pick<Props, 'onSendInvite'>) => (
  <View style={styles.footer}>
    <Typography.body1 strong type="subtle">
      {translate('appointments.endOfList')}
    </Typography.body1>
    <Typography.overline center>{translate('appointments.shareBooking')}</Typography.overline>
    <Pressable onPress={onSendInvite} style={styles.link} type="opacity">
      <Typography.body1 type="link">{translate('appointments.sendInvite')}</Typography.body1>
    </Pressable>
  </View>
);

export function AppointmentListScreen(props: Props) {
  const { items, appointmentTypes, now, startDate } = props;
  // The initializer runs once per mount, so neither a later now nor new items change the opening
  // row. The container gives the screen another key when the row must be found again.
  const [todayIndex] = useState(() => findDay(items, now));
  // Cut to the start of the day so that an entry at 9:00 keeps its time even if the start date
  // carries 15:00 of the same day.
  const startOfDay = dayjs(startDate).startOf('day').toDate();

  const renderItem = ({ item }: { item: AgendaItem }) => {
    if (item.kind === 'entry')
      return (
        <AppointmentListItem
          appointmentTypes={appointmentTypes}
          entry={item}
          hasTime={item.date >= startOfDay}
          now={now}
        />
      );
    // Works by whole months, while times are hidden by the day. With a start date of 15 May, the
    // title of April is hidden and that of May is shown, though entries from 1 to 14 May have no
    // times.
    if (monthNumber(item.date) < monthNumber(startDate)) return <View style={styles.hiddenMonth} />;
    return <MonthTitle date={item.date} isEmpty={item.isEmpty} />;
  };

  // The item type makes FlashList reuse views only within one kind, so a month title is not
  // recycled into an appointment row.
  return (
    <Page>
      <PastBand isOpen={props.isShowingPast} />
      <FlashList
        ListFooterComponent={<Footer onSendInvite={props.onSendInvite} />}
        data={items}
        getItemType={({ kind }) => kind}
        initialScrollIndex={todayIndex}
        keyExtractor={({ key }) => key}
        refreshControl={<RefreshControl onRefresh={props.onRefresh} refreshing={props.isLoading} />}
        renderItem={renderItem}
        testID="agenda"
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  bandFrame: { overflow: 'hidden' },
  band: {
    height: BAND_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.colorGray20,
    borderColor: colors.colorGray40,
    borderTopWidth: 2,
    borderBottomWidth: 2,
  },
  month: {
    gap: spacing.s1,
    paddingHorizontal: spacing.s4,
    paddingTop: spacing.s4,
    paddingBottom: spacing.s1,
  },
  // The list lays out only items that have a height.
  hiddenMonth: { height: 1 },
  footer: {
    alignItems: 'center',
    gap: spacing.s1,
    margin: spacing.s3,
    marginBottom: spacing.s8 + spacing.s5,
    padding: spacing.s4,
    borderRadius: tokens.borderRadius,
    backgroundColor: colors.colorGray20,
  },
  link: { padding: spacing.s1 },
});
