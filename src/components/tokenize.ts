export interface LinkPattern {
  /** One capturing group around the whole match. */
  pattern: RegExp;
  onPress: (match: string) => void;
  /** What is shown in place of the match. */
  format?: (match: string) => string;
}

type MatchedToken<P extends LinkPattern = LinkPattern> = Omit<P, 'pattern'> & { text: string };
export type Token<P extends LinkPattern = LinkPattern> = string | MatchedToken<P>;

/** Cuts a text at the patterns' matches. Earlier patterns win: later ones see only what they left. */
export function tokenize<P extends LinkPattern>(text: unknown, patterns: readonly P[]): Token<P>[] {
  if (typeof text !== 'string') return [];
  if (patterns.length === 0) return [text];
  const [{ pattern, ...entry }, ...rest] = patterns;
  const search = new RegExp(pattern.source, pattern.flags.replace(/[giy]/g, '') + 'i');
  // `split` includes the capturing group, so the matches stay in the result.
  return text
    .split(search)
    .filter(Boolean)
    .flatMap((piece): Token<P>[] =>
      search.test(piece) ? [{ ...entry, text: piece }] : tokenize(piece, rest),
    );
}
