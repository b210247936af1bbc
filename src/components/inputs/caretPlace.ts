import { withoutLayout } from '../../formatting/phoneNumbers';

export type TypedText = { text: string; caret?: number };

/**
 * Where the caret belongs in the laid-out form of a typed text: in front of the same characters, also when a full field
 * has refused the typed one, or the layout's own plus comes or goes. Undefined in another text.
 */
export function placeCaret({ text, caret }: TypedText, laidOut: string): number | undefined {
  const all = withoutLayout(laidOut);
  if (caret === undefined || text === laidOut || Math.abs(withoutLayout(text).length - all.length) > 1)
    return undefined;
  if (caret === text.length) return laidOut.length;
  const following = withoutLayout(text.slice(caret));
  const after = [following, following.replace('+', '')].find((rest) => all.endsWith(rest));
  if (after === undefined) return undefined;
  let place = 0;
  while (withoutLayout(laidOut.slice(0, place)).length < all.length - after.length) place += 1;
  return place;
}
