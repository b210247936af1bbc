/*
 * Lays out a conversation from top to bottom: optional header, banner, chat or picker, and input.
 * It adds only what depends on the frame, namely the banner to show and whether sending is
 * possible; the remaining props go straight to `ChatInput`. The network state is read from the
 * store, so losing the connection disables sending without any help from the parent.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Banner from '../../components/Banner.component';
import BeaconContainer from '../../components/beacon/BeaconContainer.component';
import { translate } from '../../i18n/translate';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { useAppSelector } from '../../state/hooks';
import { colors } from '../../theme/palette';
import { CommunicationsBanner } from '../CommunicationsBanner.component';
import { ChatInput } from '../compose/ChatInput.component';

interface Props extends ComponentProps<typeof ChatInput> {
  /** The recipients of a new message. */
  header?: ReactNode;
  /** The contact picker, which takes the place of the chat and the input. */
  picker?: ReactNode;
  /**
   * Selects the support banner and is passed on to the input as `isDisabledForSupportChannel`.
   */
  isSupport: boolean;
  /**
   * Forwarded to `CommunicationsBanner` only, so it has no effect in a support conversation.
   */
  banner?: Pick<
    ComponentProps<typeof CommunicationsBanner>,
    'isEmptyConversation' | 'isSavedToContact' | 'messagesLoaded'
  >;
  children: ReactNode;
}

/**
 * Has no props and no state, and is always active while a support conversation is open.
 */
const SupportBanner = () => (
  <Banner
    active
    icon="info_outline"
    iconColor={colors.colorLink}
    link={translate('moreScreen.learningSupport')}
    noTopBorder
    onLinkClick={NavigationShortcuts.showLearnSupportScreen}
    title={translate('banners.supportConversation')}
  />
);

/** The frame of a conversation: banner, chat and input. */
export function ConversationScreen({
  header,
  picker,
  isSupport,
  banner,
  children,
  ...input
}: Omit<Props, 'isSendDisabled'>) {
  // Read without being taken out of `input`, so both still reach `ChatInput`. Exactly one
  // participant adds the offer to share a card; none or several leave only the offline banner.
  const { participants, timelineId } = input;
  // Sending needs both a connection and at least one participant. `isSendDisabled` is omitted from
  // the accepted props because it is worked out here.
  const isConnected = useAppSelector(({ session }) => session.isNetworkConnected);
  return (
    <BeaconContainer beaconKey="conversation" shouldPersist={false}>
      <View style={styles.screen}>
        {header}
        {isSupport ? (
          <SupportBanner />
        ) : (
          <CommunicationsBanner
            {...banner}
            phoneNumber={timelineId}
            trackSource={AnalyticsEvents.CONVERSATION}
            types={participants.length === 1 ? ['offline', 'share-v-card'] : ['offline']}
          />
        )}
        <View style={styles.fill}>{picker || children}</View>
        {/* Hidden, not unmounted: a new input would bring back an invoice link that was cancelled. */}
        <View style={Boolean(picker) && styles.hidden}>
          <ChatInput
            {...input}
            isDisabledForSupportChannel={isSupport}
            isSendDisabled={!isConnected || participants.length === 0}
          />
        </View>
      </View>
    </BeaconContainer>
  );
}

/**
 * `fill` takes the height that the header, banner and input leave over. `hidden` removes the input
 * from the layout while keeping its state, so the picker can use that space as well.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.colorWhite },
  fill: { flex: 1 },
  hidden: { display: 'none' },
});
