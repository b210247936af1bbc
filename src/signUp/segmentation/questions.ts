/*
 * Defines the segmentation questions as data: where each is shown, what it asks and which answers
 * it offers. The texts are translation keys, so the screen translates them when it draws. The
 * segment type becomes the prefix of the stored answer, while the part after the colon comes from
 * the translated text and not from the key.
 */
import type { IconName } from '../../components/iconGlyphMap';
import type { TextKey } from '../../i18n/textKeys';
import { RouteNames, type RouteName } from '../../navigation/routes';

/**
 * An earlier answer is found by checking whether a stored string contains the segment type. No
 * value here may therefore be part of another: a type called `business` would also remove
 * `business-sell:goods`.
 */
export const SegmentType = {
  PERSONAL_REASON: 'personal-reason',
  BUSINESS_INDUSTRY: 'business-industry',
  BUSINESS_EMPLOYEES: 'business-employees',
  BUSINESS_AGE: 'business-age',
  BUSINESS_CURRENT_SOLUTION: 'business-current-solution',
  BUSINESS_SELL: 'business-sell',
} as const;
/**
 * The union of the values above, so a new entry there widens the type by itself.
 */
export type SegmentType = (typeof SegmentType)[keyof typeof SegmentType];

/**
 * Two answers to one question need texts that still differ once lowercased and stripped of white
 * space. Otherwise they share a value and are both marked as selected.
 */
type Answer = { text: TextKey; icon?: IconName; subtext?: TextKey };

/**
 * `questions` is checked against this with `satisfies`, which keeps the literal property names, so
 * `questions.businessSell` is known to exist.
 */
export interface Question {
  /**
   * Prefix of the stored answer, as in `business-industry:legal`.
   */
  segmentType: SegmentType;
  /**
   * The sign-up entry and the developer preview both use this route.
   */
  route: RouteName;
  title: TextKey;
  /**
   * Left out by the business questions; the screen then draws no line for it.
   */
  subtitle?: TextKey;
  /**
   * Shown in this order.
   */
  answers: Answer[];
}

/**
 * Key prefixes. As literal constants they let the compiler check every composed key against
 * `TextKey`: `${REASON}.job` is `login.segmentation.personal.reason.job`, and a misspelt ending
 * fails to compile.
 */
const REASON = 'login.segmentation.personal.reason';
const BUSINESS = 'login.segmentation.business';

/** By the experiment variant that asks it. A new user gets at most one, between the names and the new account. */
export const questions = {
  personalReason: {
    segmentType: SegmentType.PERSONAL_REASON,
    route: RouteNames.SEGMENTATION_PERSONAL_REASON,
    title: `${REASON}.title`,
    subtitle: `${REASON}.subtitle`,
    answers: [
      { text: `${REASON}.dating`, icon: 'heart' },
      { text: `${REASON}.buySell`, icon: 'shopping-bag' },
      { text: `${REASON}.job`, icon: 'clipboard' },
      { text: `${REASON}.privacy`, icon: 'lock' },
      { text: `${REASON}.other`, icon: 'more-horizontal' },
    ],
  },
  businessIndustry: {
    segmentType: SegmentType.BUSINESS_INDUSTRY,
    route: RouteNames.SEGMENTATION_BUSINESS_INDUSTRY,
    title: `${BUSINESS}.industry.title`,
    answers: [
      { text: `${BUSINESS}.industry.realEstate`, icon: 'building-o' },
      { text: `${BUSINESS}.industry.home`, icon: 'home' },
      { text: `${BUSINESS}.industry.personal`, icon: 'users' },
      { text: `${BUSINESS}.industry.health`, icon: 'heart' },
      { text: `${BUSINESS}.industry.creative`, icon: 'lightbulb' },
      { text: `${BUSINESS}.industry.legal`, icon: 'file-text' },
      { text: `${BUSINESS}.industry.financial`, icon: 'clipboard-quote' },
      { text: `${BUSINESS}.industry.tech`, icon: 'monitor' },
      { text: `${BUSINESS}.industry.ecommerce`, icon: 'shopping-cart' },
      { text: `${BUSINESS}.industry.marketing`, icon: 'marketing' },
      { text: `${BUSINESS}.industry.other`, icon: 'more-horizontal' },
    ],
  },
  businessEmployees: {
    segmentType: SegmentType.BUSINESS_EMPLOYEES,
    route: RouteNames.SEGMENTATION_BUSINESS_EMPLOYEES,
    title: `${BUSINESS}.employees.title`,
    answers: (['solo', 'two', 'six', 'eleven', 'fiftyone'] as const).map((key) => ({
      text: `${BUSINESS}.employees.${key}` as const,
    })),
  },
  businessAge: {
    segmentType: SegmentType.BUSINESS_AGE,
    route: RouteNames.SEGMENTATION_BUSINESS_AGE,
    title: `${BUSINESS}.age.title`,
    answers: [{ text: `${BUSINESS}.age.short` }, { text: `${BUSINESS}.age.long` }],
  },
  businessCurrentSolution: {
    segmentType: SegmentType.BUSINESS_CURRENT_SOLUTION,
    route: RouteNames.SEGMENTATION_BUSINESS_CURRENT_SOLUTION,
    title: `${BUSINESS}.currentSolution.title`,
    answers: (['twoDevices', 'app', 'team', 'new', 'other'] as const).map((key) => ({
      text: `${BUSINESS}.currentSolution.${key}` as const,
    })),
  },
  businessSell: {
    segmentType: SegmentType.BUSINESS_SELL,
    route: RouteNames.SEGMENTATION_BUSINESS_SELL,
    title: `${BUSINESS}.sell.title`,
    answers: (['goods', 'services', 'goodsAndServices', 'subsAndProgs'] as const).map((key) => ({
      text: `${BUSINESS}.sell.${key}.title` as const,
      subtext: `${BUSINESS}.sell.${key}.subtitle` as const,
    })),
  },
} satisfies Record<string, Question>;
