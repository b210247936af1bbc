/*
 * Shows the user's profile read-only, as a list of titled sections with the avatar laid over the
 * top right corner. The sections arrive ready for display, with translated titles and labels, and
 * the screen adds the dividers and the map button. Only a press on the map goes back to the
 * parent.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Avatar from '../../components/Avatar.component';
import Divider from '../../components/Divider.component';
import Page from '../../components/Page.component';
import Pressable from '../../components/Pressable.component';
import { translate } from '../../i18n/translate';
import type { CurrentUser } from '../../state/sessionTypes';
import { MapPicture } from '../../static/images/settingsPictures';
import { spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import type { DisplaySection } from './userProfileSections';

interface Props {
  currentUser: CurrentUser;
  sections: DisplaySection[];
  onMapAction: () => void;
}

/**
 * Here `fieldName` is the caption and `label` the value below it, so a section's `label` is passed
 * as `fieldName`. An empty value hides the caption as well.
 */
const CurrentUserDetailsField = ({ fieldName, label }: { fieldName: string; label: string }) =>
  label ? (
    <View>
      <Typography.caption type="subtle">{fieldName}</Typography.caption>
      <Typography.body1>{label}</Typography.body1>
    </View>
  ) : null;

/**
 * Titles serve as React keys and so must differ from each other, as must the labels within a
 * section. The map button finds its section by comparing the title with the translated
 * 'companyAddress', so a section titled from another text key would lose it. It also needs
 * `address1`: a postal code alone shows the section without the map.
 */
export function CurrentUserDetailsScreen({ currentUser, sections, onMapAction }: Props) {
  const { companyProfile, emailSignatureURL, familyName, givenName } = currentUser;
  return (
    <Page isScrollView>
      {sections.map(({ title, content }, index) => (
        <Fragment key={title}>
          {index > 0 && <Divider />}
          <View style={styles.section}>
            <View style={styles.rows}>
              <Typography.header4 accessibilityRole="header">{title}</Typography.header4>
              {content.map(({ label, value }) => (
                <CurrentUserDetailsField fieldName={label} key={label} label={value} />
              ))}
            </View>
            {title === translate('companyAddress') && Boolean(companyProfile?.address1) && (
              <Pressable
                accessibilityLabel={translate('navigate')}
                onPress={onMapAction}
                trackId={AnalyticsEvents.MAP}
                trackMeta={{ source: AnalyticsEvents.USER_PROFILE }}
                type="opacity"
              >
                <MapPicture />
              </Pressable>
            )}
          </View>
        </Fragment>
      ))}
      <View style={styles.avatar}>
        <Avatar
          contact={{ familyName, givenName }}
          hasDynamicUri
          singleInitial
          size={72}
          uri={emailSignatureURL}
        />
      </View>
    </Page>
  );
}

/**
 * The avatar is positioned absolutely and takes no room in the layout, so it does not push the
 * first section down.
 */
const styles = StyleSheet.create({
  section: { flexDirection: 'row', alignItems: 'center', padding: spacing.s4 },
  rows: { flex: 1, gap: spacing.s3 },
  avatar: { position: 'absolute', top: spacing.s4, right: spacing.s4 },
});
