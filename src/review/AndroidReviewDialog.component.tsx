/*
 * Draws the content of the review sheet: a row of stars, a text and a button. It neither opens the
 * store nor closes the sheet; both are left to the `onPress` that `showReviewDialog` passes in.
 */
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import Button from '../components/Button.component';
import Icon from '../components/Icon.component';
import { Column, Row } from '../components/RowOrColumn.component';
import { translate } from '../i18n/translate';
import { colors } from '../theme/DesignSystem';
import { Typography } from '../theme/Typography';

/**
 * The numbers serve as React keys and set how many stars are drawn. The stars can't be pressed, so
 * no rating is collected here.
 */
const STARS = [1, 2, 3, 4, 5];

export function AndroidReviewDialog({ onPress }: { onPress: () => void }) {
  return (
    <Column padding="s3" alignItems="center">
      <Row padding="s3">
        {STARS.map((star) => (
          <Icon key={star} name="star_filled" size={36} color={colors.colorDarkYellow} />
        ))}
      </Row>
      <Typography.body1 center>
        {translate('androidFeedback.text1')}
        <Typography.body1 strong>{translate('androidFeedback.text2')}</Typography.body1>
        {translate('androidFeedback.text3')}
      </Typography.body1>
      <Button
        full
        text={translate('review')}
        trackId={AnalyticsEvents.ANDROID_APP_REVIEW_CLICKED}
        onPress={onPress}
        verticalMargin={16}
      />
    </Column>
  );
}
