import { splitGraphemes } from 'unicode-segmenter/grapheme';

/** A pictograph, a letter of a flag, or the frame of a keycap. */
const EMOJI = /\p{Extended_Pictographic}|[\u{1f1e6}-\u{1f1ff}]|\u20e3/u;

export function onlyEmojis(text: unknown, maximum = Infinity): boolean {
  if (typeof text !== 'string' || !text) return false;
  let count = 0;
  for (const character of splitGraphemes(text)) {
    count += 1;
    if (count > maximum || !EMOJI.test(character)) return false;
  }
  return true;
}
