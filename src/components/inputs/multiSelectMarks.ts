export type MarkedOption = { value: string; selected: boolean };

/** The options with the chosen ones marked. Stored texts may carry blanks and line ends around them. */
export function markOptions(options: readonly string[], chosen: readonly string[]): MarkedOption[] {
  const wanted = new Set(chosen.map((value) => value.trim()));
  return options.map((option) => ({ value: option.replace('\r', ''), selected: wanted.has(option.trim()) }));
}

export const flipMark = (options: readonly MarkedOption[], position: number): MarkedOption[] =>
  options.map((option, i) => (i === position ? { ...option, selected: !option.selected } : option));

export const getMarkedValues = (options: readonly MarkedOption[]): string[] =>
  options.filter(({ selected }) => selected).map(({ value }) => value.trim());
