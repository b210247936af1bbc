/*
 * Builds the screens and navigation entries for the segmentation questions from their definitions.
 * In the sign-up, a press runs from `QuestionScreen` to the `SegmentController`, which stores the
 * answer and then calls `onSegment`, and that creates the account. The developer tools get the
 * same screen without controller or Skip button, so nothing is stored there. Each question is
 * built once, when the module loads, and its four parts are exported under separate names.
 */
import { use } from 'react';
import Pressable from '../../components/Pressable.component';
import { translate } from '../../i18n/translate';
import { modalEntry, type ScreenEntry } from '../../navigation/screenEntry.component';
import { spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { ProvisionContext, type Segment } from '../ProvisionContext';
import { previewEntry, progressHeader } from '../signUp.nav';
import { QuestionScreen } from './Question.screen';
import { questions, SegmentType, type Question } from './questions';
import { SegmentController } from './SegmentController.component';

/**
 * All questions share one step because a new user sees at most one of them.
 */
const QUESTION_STEP = 4;

/** The header button that creates the account without an answer. */
export function Skip() {
  // Called without an argument, so the press event is not taken for an answer.
  const { createAccount } = use(ProvisionContext);
  return (
    <Pressable onPress={() => createAccount()} style={{ padding: spacing.s3 }} type="opacity">
      <Typography.body1>{translate('skip')}</Typography.body1>
    </Pressable>
  );
}

/** A question's screen, its container, its entry in the sign-up, and its entry for the developer tools. */
function buildQuestion(question: Question) {
  // The results come back in a fixed order: bare screen, container, sign-up entry, preview entry.
  // The exports below destructure by position, so reordering the returned tuple would swap them.
  const { route, segmentType } = question;

  // `addSegment` is optional because the preview entry shows this component without a controller
  // to supply it.
  const Screen = ({ addSegment }: { addSegment?: (value: string) => void }) => (
    <QuestionScreen addSegment={addSegment} question={question} />
  );

  // Declared here, outside any render, so the component keeps its identity. A new function on each
  // render would make React remount the screen.
  function Container() {
    // `createAccount` runs for every question, with `undefined` in place of the answer for all but
    // the industry.
    const { createAccount } = use(ProvisionContext);
    // Only the industry is also reported with the sign-up's own event.
    const onSegment = (answer?: Segment) =>
      createAccount(segmentType === SegmentType.BUSINESS_INDUSTRY ? answer : undefined);
    return (
      <SegmentController onSegment={onSegment} segmentType={segmentType}>
        {({ addSegment }) => <Screen addSegment={addSegment} />}
      </SegmentController>
    );
  }

  // The getter returns the same `Container` on each call; the header adds Skip on the right.
  const entry = modalEntry(
    route,
    () => Container,
    () => ({ slide: 'fromRight', options: progressHeader(QUESTION_STEP, () => <Skip />) }),
  );
  // `as const` makes this a tuple, so each destructured export keeps its own type instead of a
  // union of all four.
  return [Screen, Container, entry, previewEntry(route, () => Screen, QUESTION_STEP)] as const;
}

export const [
  PersonalReasonScreen,
  PersonalReasonContainer,
  PersonalSegmentationContainerScreen,
  PersonalSegmentationScreenModal,
] = buildQuestion(questions.personalReason);

export const [
  BusinessIndustryScreen,
  BusinessIndustryContainer,
  BusinessIndustryContainerScreen,
  BusinessIndustryScreenModal,
] = buildQuestion(questions.businessIndustry);

export const [
  BusinessEmployeesScreen,
  BusinessEmployeesContainer,
  BusinessEmployeesContainerScreen,
  BusinessEmployeesScreenModal,
] = buildQuestion(questions.businessEmployees);

export const [BusinessAgeScreen, BusinessAgeContainer, BusinessAgeContainerScreen, BusinessAgeScreenModal] =
  buildQuestion(questions.businessAge);

export const [
  BusinessCurrentSolutionScreen,
  BusinessCurrentSolutionContainer,
  BusinessCurrentSolutionContainerScreen,
  BusinessCurrentSolutionScreenModal,
] = buildQuestion(questions.businessCurrentSolution);

export const [
  BusinessSellScreen,
  BusinessSellContainer,
  BusinessSellContainerScreen,
  BusinessSellScreenModal,
] = buildQuestion(questions.businessSell);

/**
 * Entries whose screens store the answer and create the account. A new question has to be added
 * here as well as built above.
 */
export const SegmentationScreens: ScreenEntry[] = [
  PersonalSegmentationContainerScreen,
  BusinessIndustryContainerScreen,
  BusinessEmployeesContainerScreen,
  BusinessAgeContainerScreen,
  BusinessCurrentSolutionContainerScreen,
  BusinessSellContainerScreen,
];

/**
 * The previews reuse the routes of the entries above, with the bare screens behind them.
 */
export const SegmentationScreenModals: ScreenEntry[] = [
  PersonalSegmentationScreenModal,
  BusinessIndustryScreenModal,
  BusinessEmployeesScreenModal,
  BusinessAgeScreenModal,
  BusinessCurrentSolutionScreenModal,
  BusinessSellScreenModal,
];
