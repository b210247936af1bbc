/*
 * Introduces tags to somebody who has none yet, with a short text and a worked example that opens
 * on request. The example is built from rows that pair a translated sentence with a picture.
 * Whether it is open is known only to this page, whereas pressing Done is reported to the app's
 * state through a dispatched action.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Page from '../../components/Page.component';
import Pressable from '../../components/Pressable.component';
import type { TextKey } from '../../i18n/textKeys';
import { translate } from '../../i18n/translate';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { dispatch } from '../../state/access';
import { AppActions } from '../../state/AppActions';
import {
  BusinessCardPicture,
  ScanCardPicture,
  TaggedContactPicture,
  TagSearchPicture,
} from '../../static/images/tagPictures';
import { spacing } from '../../theme/DesignSystem';
import { colors } from '../../theme/palette';
import { Typography } from '../../theme/Typography';

/**
 * The text takes the width that the picture leaves, so pictures of different sizes all end up at
 * the right edge of the box.
 */
const Step = ({ text, children }: { text: TextKey; children: ReactNode }) => (
  <View style={styles.step}>
    <Typography.body2 strong style={styles.stepText}>
      {translate(text)}
    </Typography.body2>
    {children}
  </View>
);

/**
 * The order tells a story: what a tag is, two ways in which contacts get one, the problem that
 * arises later, and the search that solves it.
 */
const Example = () => (
  <View style={styles.box}>
    <View style={styles.introduction}>
      <Typography.body2 center>{translate('tagsFTU.tagsDefinition')}</Typography.body2>
      <Typography.body2 center strong>
        {translate('tagsFTU.example')}
      </Typography.body2>
    </View>
    <Step text="tagsFTU.feature.leads">
      <BusinessCardPicture />
    </Step>
    <Step text="tagsFTU.feature.scan">
      <ScanCardPicture size={72} />
    </Step>
    <View style={styles.band}>
      <Typography.body2 center italic>
        {translate('tagsFTU.problem')}
      </Typography.body2>
    </View>
    <Step text="tagsFTU.feature.search">
      <TagSearchPicture />
    </Step>
  </View>
);

/** Explains tags. Only Done marks the page as seen. */
export default function TagsFTU() {
  // This goes from false to true and never back, so the link disappears for good once it is
  // pressed. A newly mounted page starts with the short text again.
  const [isLearningMore, setIsLearningMore] = useState(false);
  useHeaderActions({ rightAction: () => dispatch(AppActions.setTagsFTU()) });
  return (
    <Page contentContainerStyle={styles.page} isScrollView>
      <TaggedContactPicture />
      <Typography.header3Alt center>{translate('tagsFTU.title')}</Typography.header3Alt>
      <Typography.body2 center type="subtle">
        {translate('tagsFTU.description')}
      </Typography.body2>
      {isLearningMore ? (
        <Example />
      ) : (
        <Pressable hitSlop={spacing.s3} onPress={() => setIsLearningMore(true)} type="opacity">
          <Typography.body1 type="link">{translate('tagsFTU.learnMore')}</Typography.body1>
        </Pressable>
      )}
    </Page>
  );
}

/**
 * The components above may refer to this constant although it is declared last, because they read
 * it only when they render, after the module has been evaluated.
 */
const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: spacing.s4, padding: spacing.s4 },
  box: { alignSelf: 'stretch', borderWidth: 1, borderRadius: spacing.s2, borderColor: colors.colorGreenOrva },
  introduction: {
    gap: spacing.s2,
    padding: spacing.s3,
    borderBottomWidth: 1,
    borderColor: colors.colorGreenOrva,
  },
  step: { flexDirection: 'row', alignItems: 'center', gap: spacing.s3, padding: spacing.s3 },
  stepText: { flex: 1 },
  band: { padding: spacing.s3, backgroundColor: colors.colorGreenLight },
});
