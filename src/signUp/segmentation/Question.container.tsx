/*
 * Joins one question to the store and to account creation. A pressed answer is merged into the
 * stored profile segments, reported to analytics as a user property, and then followed by
 * `createAccount`, so answering is also what moves the sign-up on. Skipping goes straight to
 * `createAccount` and leaves the stored segments alone.
 */
import { use } from 'react';
import { AnalyticsIdentity, IdentityType } from '../../analytics/AnalyticsIdentity';
import Pressable from '../../components/Pressable.component';
import { dispatch } from '../../state/access';
import { AppActions } from '../../state/AppActions';
import { useAppSelector } from '../../state/hooks';
import { spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { ProvisionContext } from '../ProvisionContext';
import { QuestionScreen } from './Question.screen';
import { SegmentType, type Question } from './questions';
import { toSegment, withSegment } from './segments';

export function QuestionContainer({ question }: { question: Question }) {
  const { createAccount } = use(ProvisionContext);
  const profileSegments = useAppSelector(({ app }) => app.profileSegments);
  const { segmentType } = question;

  const addSegment = (segment: string) => {
    // Computed once so that the store and analytics get the same list. With
    // `personal-reason:privacy` stored, the industry `legal` gives `business-industry:legal`,
    // `personal-reason:privacy`.
    const segments = withSegment(profileSegments, segmentType, segment);
    dispatch(AppActions.setProfileSegments(segments));
    AnalyticsIdentity.identify(IdentityType.PROFILE_SEGMENT, segments);
    // Only the industry is also reported with the sign-up's own event.
    createAccount(segmentType === SegmentType.BUSINESS_INDUSTRY ? { segment, segmentType } : undefined);
  };

  return (
    <QuestionScreen
      addSegment={addSegment}
      isSegmentSelected={(value) => profileSegments.includes(toSegment(segmentType, value))}
      question={question}
    />
  );
}

/** The header button that creates the account without an answer. */
export function Skip() {
  // The arrow function in `onPress` keeps the press event from reaching `createAccount` as if it
  // were an answer.
  const { createAccount } = use(ProvisionContext);
  return (
    <Pressable onPress={() => createAccount()} style={{ padding: spacing.s3 }} type="opacity">
      <Typography.body1>Skip</Typography.body1>
    </Pressable>
  );
}
