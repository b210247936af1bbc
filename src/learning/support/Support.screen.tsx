/*
 * Draws the support rows with dividers between them, then two rows of tip cards that start open.
 * It keeps no state: the two flags are turned into arguments for the card builders, which choose
 * the cards.
 */
import { View } from 'react-native';
import Divider from '../../components/Divider.component';
import ListItem from '../../components/listItem/ListItem.component';
import Page from '../../components/Page.component';
import SectionDivider from '../../components/SectionDivider.component';
import { translate } from '../../i18n/translate';
import { spacing } from '../../theme/DesignSystem';
import { getTipCards, getVideoAndLearnCards } from '../tips/tipCards';
import { OpenStatus, VideoScrollContainer } from '../tips/VideoScrollContainer.component';

/**
 * `name` is the React key of its row, so two options in one list must not share it.
 */
export type SupportOption = { label: string; name: string; action: () => void; trackId?: string };

interface Props {
  options: SupportOption[];
  shouldShowAppointmentFeatures: boolean;
  shouldShowOblFeatures: boolean;
}

/**
 * Without a line the first row holds just the snap tip, and the second drops the `obl` video and
 * the learn tip. With one, the first row is message, snap, share.
 */
export const SupportScreen = ({
  options,
  shouldShowAppointmentFeatures,
  shouldShowOblFeatures: hasLine,
}: Props) => (
  <Page isScrollView>
    {options.map(({ action, label, name, trackId }, position) => (
      <View key={name}>
        {position > 0 && <Divider />}
        <ListItem onPress={action} title={label} trackId={trackId} />
      </View>
    ))}
    <SectionDivider />
    <VideoScrollContainer
      headerLabel={translate('onboardingVideo.header.contactsList')}
      initState={OpenStatus.open}
      tips={getTipCards(false, hasLine)}
      topSpacing={spacing.s3}
    />
    <VideoScrollContainer
      headerLabel={translate('onboardingVideo.header.watch')}
      initState={OpenStatus.open}
      tips={getVideoAndLearnCards([], hasLine ? [] : ['obl'], hasLine, shouldShowAppointmentFeatures)}
      topSpacing={spacing.s3}
    />
  </Page>
);
