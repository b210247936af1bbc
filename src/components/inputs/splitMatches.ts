export type TextPiece = { text: string; isMatch: boolean };

/** Cuts a text at every place where the search occurs, in any letter case. */
export function splitMatches(text: string, search: string): TextPiece[] {
  if (!text) return [];
  // Lowercasing changes the length of a few letters and would shift the indexes; such a text is searched unchanged.
  const canLower = text.toLowerCase().length === text.length;
  const [searched, wanted] = [text, search].map((one) => (canLower ? one.toLowerCase() : one));

  const pieces: TextPiece[] = [];
  let start = 0;
  for (let at = wanted ? searched.indexOf(wanted) : -1; at >= 0; at = searched.indexOf(wanted, start)) {
    const end = at + wanted.length;
    pieces.push(
      { text: text.slice(start, at), isMatch: false },
      { text: text.slice(at, end), isMatch: true },
    );
    start = end;
  }
  if (start < text.length) pieces.push({ text: text.slice(start), isMatch: false });
  return pieces;
}
