/** An answer's value comes from its text as shown, so it differs between languages. */
export const answerValue = (text: string): string => text.toLowerCase().replace(/\s/g, '');

export const toSegment = (segmentType: string, value: string): string => `${segmentType}:${value}`;

/** The sorted list with this answer in place of any earlier one to the same question. */
export const withSegment = (segments: readonly string[], segmentType: string, value: string): string[] =>
  [...segments.filter((segment) => !segment.includes(segmentType)), toSegment(segmentType, value)].sort();
