/*
 * Holds the outline of each lesson and turns it into sections that can be rendered. The outlines
 * store run numbers and scenes but no text, so they can be built once at load. getLearnModal fills
 * in the defaults and translates each run when it is called.
 */
import type { IconName } from '../../components/iconGlyphMap';
import type { TextKey } from '../../i18n/textKeys';
import { translate } from '../../i18n/translate';
import type { LearnCardId } from '../cards/learnCards';
import type { Scene } from '../pictures/Scene.component';
import { scenes } from '../pictures/scenes';

/** A run of text by its number within the section. */
type Run = number | { bold: number };
/**
 * Both flags pass unchanged to the rendered section; this hasDivider draws a line below the
 * paragraph, unlike the section's own, which goes above the title.
 */
type Paragraph = { runs: Run[]; isSubtitle?: boolean; hasDivider?: boolean };

interface Outline {
  /** A titled section has a divider above it, unless it is for iOS only. */
  hasTitle?: boolean;
  /**
   * Shown only beside a title; without one the whole title row is left out.
   */
  titleIcon?: IconName;
  /**
   * Nothing is filtered here: the section is returned on both platforms and the component hides
   * it.
   */
  isIOS?: boolean;
  /** By default one paragraph of the first run. */
  body?: Paragraph[];
  scene?: Scene;
  /**
   * Fraction of the window's width; unset means the full width.
   */
  scale?: number;
}

export interface LearnSection {
  title?: string;
  titleIcon?: IconName;
  hasDivider: boolean;
  isIOS?: boolean;
  body: { text: { text: string; isBold: boolean }[]; isSubtitle?: boolean; hasDivider?: boolean }[];
  image?: { source: Scene; scale?: number };
}

const bold = (run: number): Run => ({ bold: run });
/**
 * Takes any number of runs, so map needs a wrapper function around it: passed directly, it would
 * also take the index and the array as runs.
 */
const paragraph = (...runs: Run[]): Paragraph => ({ runs });
const indented = (run: number): Paragraph => ({ runs: [run], isSubtitle: true });
const ruled = (run: number): Paragraph => ({ runs: [run], hasDivider: true });
/**
 * Without paragraphs the body key is left out, so the default of one paragraph applies. An empty
 * array would suppress that default and show no text.
 */
const step = (scene?: Scene, ...body: Paragraph[]): Outline => ({
  hasTitle: true,
  scene,
  ...(body.length > 0 && { body }),
});

/**
 * Text keys come from a section's place in its list, so moving or inserting one shifts the keys of
 * those after it. In the voicemail lesson, [1, 3, 5] expands to runs 1 to 6: bold odd ones, each
 * followed by an even one with a line below.
 */
const outlines: Record<LearnCardId, { icon: IconName; sections: Outline[] }> = {
  call: {
    icon: 'phone-call',
    sections: [
      step(scenes.addMenuCall),
      step(scenes.newCall),
      { body: [paragraph(bold(1)), paragraph(2)], scene: scenes.contactSearch },
      { body: [paragraph(bold(1)), paragraph(2)], scene: scenes.dialer },
      step(scenes.routedCall),
      step(scenes.afterCall),
    ],
  },
  newTask: { icon: 'tasks', sections: [step(scenes.messageMenu), step(scenes.afterCall)] },
  scanCard: {
    icon: 'contact_card',
    sections: [
      {
        ...step(scenes.addMenuScan, ...[1, bold(2), bold(3), bold(4)].map((run) => paragraph(run))),
        scale: 0.5,
      },
      step(scenes.scanning, paragraph(bold(1)), paragraph(2), indented(3), paragraph(4), indented(5)),
      { body: [paragraph(bold(1))], scene: scenes.scanned },
    ],
  },
  shareNumber: {
    icon: 'users',
    sections: [
      step(scenes.shareCard, paragraph(bold(1), 2)),
      step(scenes.printed, paragraph(bold(1), 2)),
      { body: [paragraph(1, bold(2), 3)], scene: scenes.listing },
      step(scenes.qrCode, paragraph(bold(1), 2)),
    ],
  },
  text: {
    icon: 'messages_bubble',
    sections: [
      step(scenes.textTools),
      { scene: scenes.shareCard },
      step(scenes.messageMenu),
      { scene: scenes.swipe },
      { ...step(scenes.voice), isIOS: true },
    ],
  },
  voicemail: {
    icon: 'voicemail',
    sections: [
      step(scenes.greetings),
      { body: [1, 3, 5].flatMap((run) => [paragraph(bold(run)), ruled(run + 1)]) },
      step(scenes.recording),
      step(),
      { ...step(undefined, paragraph(bold(1)), paragraph(2)), titleIcon: 'success_thumbsup' },
    ],
  },
};

/** A card's lesson, with its texts in the current language. */
export function getLearnModal(id: LearnCardId) {
  const sections = outlines[id].sections.map((outline, index): LearnSection => {
    const { body = [paragraph(1)], hasTitle = false, isIOS, scale, scene, titleIcon } = outline;
    // Sections count from 1: in the call lesson, index 2 and body1 give
    // supportScreen.learnModals.call.section3.body1. The cast means the compiler does not check
    // that such a key exists.
    const textOf = (name: string) =>
      translate(`supportScreen.learnModals.${id}.section${index + 1}.${name}` as TextKey);
    const readRun = (run: Run) =>
      typeof run === 'number'
        ? { text: textOf(`body${run}`), isBold: false }
        : { text: textOf(`body${run.bold}`), isBold: true };
    return {
      title: hasTitle ? textOf('title') : undefined,
      titleIcon,
      hasDivider: hasTitle && !isIOS,
      isIOS,
      body: body.map(({ runs, ...look }) => ({ ...look, text: runs.map(readRun) })),
      image: scene && { source: scene, scale },
    };
  });
  return {
    icon: outlines[id].icon,
    title: translate(`supportScreen.learnModals.${id}.title`),
    subtitle: translate(`supportScreen.learnModals.${id}.subtitle`),
    sections,
  };
}
