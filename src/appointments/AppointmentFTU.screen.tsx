/*
 * Draws a static, scrollable introduction: a title, then one block for each row of a constant
 * table, with a header, a text and a picture. It holds no state and takes no props; the
 * appointments screen decides when to open it.
 */
import { Fragment } from 'react';
import { StyleSheet } from 'react-native';
import Divider from '../components/Divider.component';
import Page from '../components/Page.component';
import { translate } from '../i18n/translate';
import {
  BookingPicture,
  LinkSharingPicture,
  NextStepPicture,
  SwipeReminderPicture,
} from '../static/images/appointmentPictures';
import { colors, spacing } from '../theme/DesignSystem';
import { Typography } from '../theme/Typography';

/**
 * Translation keys of header and text, then the picture, in display order. The const assertion
 * keeps each row a tuple, so the third element is typed as a component and can be rendered.
 */
const FEATURES = [
  ['appointments.ftu.header1', 'appointments.ftu.body1', LinkSharingPicture],
  ['appointments.ftu.header2', 'appointments.ftu.body2', SwipeReminderPicture],
  ['appointments.ftu.header3', 'appointments.ftu.body3', BookingPicture],
  ['appointments.ftu.header4', 'appointments.ftu.body4', NextStepPicture],
] as const;

/** Explains the appointments on their first use. */
export function AppointmentFTUContainer() {
  // Only blocks from index 1 on get a divider and centered text. The header's key is also the
  // React key, so it must be unique among the rows.
  return (
    <Page backgroundColor={colors.colorOffWhite} contentContainerStyle={styles.page} isScrollView>
      <Typography.header2Alt accessibilityRole="header">
        {translate('appointments.ftu.title')}
      </Typography.header2Alt>
      {FEATURES.map(([header, body, Picture], index) => (
        <Fragment key={header}>
          {index > 0 && <Divider />}
          <Typography.header4Alt center={index > 0}>{translate(header)}</Typography.header4Alt>
          <Typography.body1 center={index > 0}>{translate(body)}</Typography.body1>
          <Picture />
        </Fragment>
      ))}
    </Page>
  );
}

const styles = StyleSheet.create({ page: { gap: spacing.s3, padding: spacing.s5 } });
