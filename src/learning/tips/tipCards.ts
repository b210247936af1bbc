import { getApiBase } from '../../api/environments';
import type { IconName } from '../../components/iconGlyphMap';
import { settings } from '../../config/settings';
import type { TextKey } from '../../i18n/textKeys';
import { translate } from '../../i18n/translate';
import { TipLinks } from './TipLinks';

export interface Tip {
  id: string;
  /** The card's picture: a symbol over a few words. */
  image: { icon: IconName; caption: string };
  onPress?: () => void;
  type?: 'video';
  source?: { uri: string };
  videoName?: string;
}

const actionTip = (id: keyof typeof TipLinks, icon: IconName, caption: TextKey): Tip => ({
  id,
  image: { icon, caption: translate(caption) },
  onPress: () => TipLinks[id](),
});

export const getTipCardTypes = () => ({
  appointmentTip: actionTip('appointments', 'calendar', 'tipCards.appointments'),
  leadTip: actionTip('leads', 'add_contact', 'tipCards.leads'),
  learnTip: actionTip('learn', 'lightbulb', 'tipCards.learn'),
  snapTip: actionTip('snap', 'camera', 'tipCards.snap'),
  messageTip: actionTip('message', 'messages_bubble', 'tipCards.message'),
  shareTip: actionTip('share', 'share_android', 'tipCards.share'),
});

const TIPS = [
  { id: 'obl-intro', category: 'obl', videoName: 'Tool tip Video 2', path: '/obl-getting-started.mp4' },
  {
    id: 'contacts-organized',
    category: 'contacts',
    videoName: 'Tool tip Video 3',
    path: '/contacts-organizing.mp4',
  },
] as const;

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
  const origin = settings.videoHost ? `https://${settings.videoHost}` : getApiBase();
  const videos = TIPS.filter(
    ({ category }) =>
      !excludedCategories.includes(category) && (categories.length === 0 || categories.includes(category)),
  ).map(({ category, id, path, videoName }): Tip => ({
    id,
    image: { icon: 'play_filled', caption: translate(`tipCards.${category}`) },
    type: 'video',
    source: { uri: origin + path },
    videoName,
  }));
  const { appointmentTip, learnTip } = getTipCardTypes();
  return [...videos, addLearn && learnTip, addAppointments && appointmentTip].filter((tip) => tip !== false);
}
