import { translate } from '../../i18n/translate';
import { useAppSelector } from '../../state/hooks';

/** In the order of the course. */
export const LEARN_CARD_IDS = ['call', 'text', 'shareNumber', 'voicemail', 'scanCard', 'newTask'] as const;
export type LearnCardId = (typeof LEARN_CARD_IDS)[number];

/** The lists show their learn cards only while they have at most this many rows. */
export const LEARN_CARD_TASK_COUNT = 3;
export const LEARN_CARD_TIMELINE_COUNT = 3;

export const isLearnCardId = (id?: string): id is LearnCardId => LEARN_CARD_IDS.includes(id as LearnCardId);

export const getLearnCard = (id: LearnCardId) => ({
  id,
  title: translate(`supportScreen.learnCardsV2.${id}.title`),
});

/** The done flags, by card id. */
export const useLearnBasics = (): Record<string, boolean> => useAppSelector(({ app }) => app.learnBasics);

export const countDone = (learnBasics: Record<string, boolean>): number =>
  LEARN_CARD_IDS.filter((id) => learnBasics[id]).length;
