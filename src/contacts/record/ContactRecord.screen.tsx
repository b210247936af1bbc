/*
 * Lays the header over a scroll view whose content starts below it, and lets one shared scroll
 * position drive both the header's frame and the parts within it. React state holds just the
 * measured height and the pull indicator, neither of which changes with each scrolled pixel. The
 * record and its actions go on to the header, while the feed gets only the two actions that it
 * needs.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import Beacon from '../../components/beacon/Beacon.component';
import { usePullIndicator } from '../../components/usePullIndicator';
import { useScrollPosition } from '../../components/useScrollPosition';
import type { TransactionalNumber } from '../../formatting/transactionalNumber';
import { RefreshControl } from '../../host/refreshControl';
import { translate } from '../../i18n/translate';
import { DoubleTapGuard } from '../../navigation/headers/DoubleTapGuard.component';
import { useAppSelector } from '../../state/hooks';
import { colors, theme } from '../../theme/DesignSystem';
import { elevationStyle } from '../../theme/elevation';
import { isSampleContact } from '../sampleContactUtils';
import ActivityFeed from './ActivityFeed.component';
import ContactRecordBanner from './ContactRecordBanner.component';
import ContactRecordHeader from './ContactRecordHeader.component';
import { HEADER_MAX_HEIGHT, HEADER_SCROLL_DISTANCE, progress } from './headerGeometry';
import type { RecordActions } from './recordActions';
import type { ContactRecord } from './useContactRecord';
import type { RecordBanner } from './useRecordBanner';

interface Props extends ContactRecord, RecordActions {
  banner: RecordBanner;
  fetchElements: (timelineId: TransactionalNumber) => void;
  reload: () => void;
  showMoreOptions: () => void;
}

/** The activity feed under a header that collapses as the feed scrolls. Scrolling renders nothing here. */
export function ContactRecordScreen({ banner, fetchElements, reload, ...props }: Props) {
  const { contact, phoneNumbers } = props;
  const { scrollY, scrollHandler } = useScrollPosition();
  // Zero until the first layout. After that the content is at least this height plus the scroll
  // distance, so the greatest offset is at least that distance: with a height of 700 and a
  // distance of 100, the content is 800 and can scroll by 100.
  const [height, setHeight] = useState(0);
  const isLoading = useAppSelector(({ activityFeed }) => activityFeed.activityFeedLoading);
  // The spinner follows this value rather than the loading flag itself.
  const [isPulled, setIsPulled] = usePullIndicator(isLoading);
  const refresh = () => {
    setIsPulled(true);
    reload();
  };

  // The frame moves up and its contents down by as much: they keep their place and are clipped.
  const frameMotion = useAnimatedStyle(() => ({
    transform: [{ translateY: -HEADER_SCROLL_DISTANCE * progress(scrollY.value, 0, 1) }],
  }));
  // Uses the same progress as the frame with the opposite sign. Halfway, the frame stands half the
  // distance higher and its contents half the distance lower within it, which adds up to no
  // movement on the screen; only the frame's lower edge has risen. Changing one of the two without
  // the other would make the contents drift.
  const contentMotion = useAnimatedStyle(() => ({
    transform: [{ translateY: HEADER_SCROLL_DISTANCE * progress(scrollY.value, 0, 1) }],
  }));

  // Snapping to multiples of the scroll distance lets a released feed rest with the header fully
  // open or fully collapsed. Pulling to refresh is enabled only for a contact that has a
  // contactId, and its spinner is placed below the header, which would cover it.
  return (
    <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)} style={styles.screen}>
      <Animated.View style={[styles.header, frameMotion]}>
        <Animated.View style={[styles.headerContent, contentMotion]}>
          <DoubleTapGuard>
            <ContactRecordHeader {...props} scrollOffsetY={scrollY} />
          </DoubleTapGuard>
        </Animated.View>
      </Animated.View>
      <Animated.ScrollView
        // Even a short feed scrolls far enough to collapse the header.
        contentContainerStyle={{ paddingTop: HEADER_MAX_HEIGHT, minHeight: height + HEADER_SCROLL_DISTANCE }}
        onScroll={scrollHandler}
        refreshControl={
          <RefreshControl
            enabled={Boolean(contact.contactId)}
            onRefresh={refresh}
            progressViewOffset={HEADER_MAX_HEIGHT}
            refreshing={isPulled}
          />
        }
        scrollEventThrottle={1}
        scrollIndicatorInsets={{ top: HEADER_MAX_HEIGHT - 64 }}
        snapToInterval={HEADER_SCROLL_DISTANCE}
        style={styles.feed}
        testID="contact-record-feed"
      >
        <ContactRecordBanner {...banner} contact={contact} phoneNumbers={phoneNumbers} />
        <Beacon
          isEnabled={isSampleContact(contact)}
          left
          style={styles.beacon}
          text={translate('beacons.contactRecord.activityFeed')}
        >
          <ActivityFeed
            contact={contact}
            fetchElements={fetchElements}
            phoneNumbers={phoneNumbers}
            reload={reload}
            sendEmail={props.sendEmail}
            sendSms={props.sendSms}
          />
        </Beacon>
      </Animated.ScrollView>
    </View>
  );
}

/**
 * The header is positioned absolutely and takes no room in the layout, hence the feed's top
 * padding of the same height. The zIndex keeps it above the scroll view, which comes later and
 * would be drawn over it. Both clips are needed: the screen cuts off what moves past its top, the
 * header what moves past its lower edge.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden' },
  feed: { flex: 1, backgroundColor: theme.backgroundColorSecondary },
  beacon: { left: '66%', top: '10%' },
  header: {
    ...elevationStyle(1),
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    height: HEADER_MAX_HEIGHT,
    overflow: 'hidden',
    borderBottomWidth: 1,
    borderBottomColor: colors.colorGray30,
    backgroundColor: colors.colorWhite,
  },
  headerContent: { flex: 1 },
});
