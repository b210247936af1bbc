const namePart = (column: string) => `coalesce(' ' || nullif(trim("${column}"), ''), '')`;

/** In SQL, a contact's name as it is shown. */
export const FULL_NAME = `trim(${['givenName', 'middleName', 'familyName'].map(namePart).join(' || ')})`;

/**
 * A pattern that matches the text anywhere. SQLite only folds ASCII case, so other letters are matched in both cases.
 */
export function patternOf(query: string): string {
  const signs = [...query.toLowerCase()].map((sign) => {
    const capital = sign.toUpperCase();
    if ('*?['.includes(sign)) return `[${sign}]`;
    return sign > '\x7f' && capital !== sign && [...capital].length === 1 ? `[${sign}${capital}]` : sign;
  });
  return `*${signs.join('')}*`;
}

/**
 * Finds the names in which each word of the query begins a word: "Greta Holm" finds Greta Maria Holm. The patterns are
 * for the parameters from `first` on. A query of one word needs no such search.
 */
export function searchByWords(query: string, first: number): { condition: string; patterns: string[] } {
  const words = /[\s,-]/.test(query) ? query.split(/[\s,-]+/).filter(Boolean) : [];
  const matches = words.map(
    (_, index) => `lower(' ' || replace(${FULL_NAME}, '-', ' ')) glob ?${first + index}`,
  );
  return {
    condition: `(${matches.join(' and ') || 'false'})`,
    patterns: words.map((word) => patternOf(` ${word}`)),
  };
}
