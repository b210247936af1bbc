export type TypedText = { text: string; caret?: number };

const charactersOf = (text: string): string => text.replace(/[^\p{L}\p{N}]/gu, '');

/** Where the caret belongs in the laid-out form of a typed text. Undefined where the text itself was changed. */
export function placeCaret({ text, caret }: TypedText, laidOut: string): number | undefined {
  if (caret === undefined || text === laidOut || charactersOf(text) !== charactersOf(laidOut))
    return undefined;
  if (caret === text.length) return laidOut.length;
  const before = charactersOf(text.slice(0, caret)).length;
  let place = 0;
  while (charactersOf(laidOut.slice(0, place)).length < before) place += 1;
  return place;
}
