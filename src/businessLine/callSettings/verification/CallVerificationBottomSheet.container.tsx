/*
 * Shows a bottom sheet telling the user that the caller verification is being processed. It keeps
 * no state and sends nothing: its one button calls the function passed in by the owner, which is
 * what closes the sheet.
 */
import { AnalyticsEvents } from '../../../analytics/AnalyticsEvents';
import Button from '../../../components/Button.component';
import { Column } from '../../../components/RowOrColumn.component';
import { translate } from '../../../i18n/translate';
import { CallVerificationPicture } from '../../../static/images/callSettingsPictures';
import { Typography } from '../../../theme/Typography';

/** Confirms a submission. */
export function CallVerificationBottomSheet({ closeBottomSheet }: { closeBottomSheet: () => void }) {
  // The three names are joined with hyphens into one track id, in the order caller verification,
  // submit, done, so reordering them changes the recorded event.
  const { CALLER_VERIFICATION, SUBMIT, DONE } = AnalyticsEvents;
  return (
    <Column padding="s3 s4">
      <Column center="horizontal">
        <CallVerificationPicture />
      </Column>
      <Column margin="s3 0">
        <Typography.header4 center strong>
          {translate('callerVerificationSettings.verificationProcessingTitle')}
        </Typography.header4>
      </Column>
      <Typography.body2 center>
        {translate('callerVerificationSettings.verificationProcessingBody')}
      </Typography.body2>
      <Button
        onPress={closeBottomSheet}
        text={translate('tooltip.buttonText')}
        trackId={[CALLER_VERIFICATION, SUBMIT, DONE].join('-')}
      />
    </Column>
  );
}
