/*
 * Defines the tips and builds the card lists from them. Action tips take their behaviour from
 * `TipLinks`, while video tips get a source address made from a host and a path. The list builders
 * place a tip or `false` at each position and filter out the `false` values, which keeps the order
 * fixed whatever the flags are.
 */
import { getApiBase } from '../../api/environments';
import type { IconName } from '../../components/iconGlyphMap';
import { settings } from '../../config/settings';
import type { TextKey } from '../../i18n/textKeys';
import { translate } from '../../i18n/translate';
import { TipLinks } from './TipLinks';

/** A card's picture: a symbol over a few words. */
type TipImage = { icon: IconName; caption: string };

export interface Tip {
  /**
   * Serves as React key, as key in the viewed records and as the type in click tracking, so it
   * must be unique within a list.
   */
  id: string;
  image: TipImage;
  /** Replaces the picture once the tip was viewed. */
  completedImage?: TipImage;
  onPress?: () => void;
  type?: 'video';
  category?: string;
  source?: { uri: string };
  videoName?: string;
}

/**
 * Both pictures share one caption; a viewed tip changes just its icon, to a check mark by default.
 */
function images(icon: IconName, key: TextKey, completedIcon: IconName = 'checkmark_thick') {
  const caption = translate(key);
  return { image: { icon, caption }, completedImage: { icon: completedIcon, caption } };
}

const actionTip = (id: keyof typeof TipLinks, icon: IconName, completedIcon?: IconName): Tip => ({
  id,
  ...images(icon, `tipCards.${id}`, completedIcon),
  // Called without arguments, so `message` falls back to its own tracking source.
  onPress: () => TipLinks[id](),
});

/**
 * A function instead of a constant, so captions are translated at each call and not once when the
 * module loads.
 */
export const getTipCardTypes = () => ({
  appointmentTip: actionTip('appointments', 'calendar', 'calendar'),
  leadTip: actionTip('leads', 'add_contact'),
  learnTip: actionTip('learn', 'lightbulb'),
  snapTip: actionTip('snap', 'camera'),
  messageTip: actionTip('message', 'messages_bubble'),
  shareTip: actionTip('share', 'share_android'),
});

/**
 * `category` also forms the caption key, as in `tipCards.obl`. Each path starts with a slash
 * because it is appended directly to the origin.
 */
export const TIPS = [
  { id: 'obl-intro', category: 'obl', videoName: 'Tool tip Video 2', path: '/obl-getting-started.mp4' },
  {
    id: 'contacts-organized',
    category: 'contacts',
    videoName: 'Tool tip Video 3',
    path: '/contacts-organizing.mp4',
  },
] as const;

/**
 * The defaults give message, snap and share. The snap tip has no condition, so the list is never
 * empty.
 */
export function getTipCards(withLeads = false, withPhone = true, withLearn = false): Tip[] {
  const { leadTip, learnTip, messageTip, shareTip, snapTip } = getTipCardTypes();
  return [
    (withLeads || withPhone) && messageTip,
    withLearn && learnTip,
    withLeads && leadTip,
    snapTip,
    withPhone && shareTip,
  ].filter((tip) => tip !== false);
}

/** An empty list of categories stands for all of them. */
export function getVideoAndLearnCards(
  categories: string[] = [],
  excludedCategories: string[] = [],
  addLearn = false,
  addAppointments = false,
): Tip[] {
  // An empty or missing `videoHost` falls back to the API base.
  const origin = settings.videoHost ? `https://${settings.videoHost}` : getApiBase();
  // Exclusion wins over inclusion. With `[]` and `['obl']`, the first test drops `obl-intro` and
  // the empty list lets `contacts-organized` through.
  const videos = TIPS.filter(
    ({ category }) =>
      !excludedCategories.includes(category) && (categories.length === 0 || categories.includes(category)),
  ).map(({ category, id, path, videoName }): Tip => ({
    id,
    category,
    ...images('play_filled', `tipCards.${category}`),
    type: 'video',
    source: { uri: origin + path },
    videoName,
  }));
  const { appointmentTip, learnTip } = getTipCardTypes();
  return [...videos, addLearn && learnTip, addAppointments && appointmentTip].filter((tip) => tip !== false);
}
