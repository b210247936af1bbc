/** One A/B experiment. A variant's number is its place in `variants`. */
export interface ExperimentDefinition {
  name: string;
  variants: string[];
  defaultVariant?: number | null;
  enabled: boolean;
  /** Decides which source wins a merge; absent counts as 0. */
  version?: number | null;
  /** The variant of this device. */
  experimentVariant?: number | null;
  [further: string]: unknown;
}

export interface ExperimentConfig {
  /** The app version that built the configuration. */
  version: string;
  experiments: ExperimentDefinition[];
}

const VARIANTS: Record<string, string[]> = {
  'Business Segmentation Screens': [
    'directToProvisioning',
    'businessIndustry',
    'businessEmployees',
    'businessAge',
    'businessCurrentSolution',
    'businessSell',
  ],
  'Personal Segmentation Screens': ['personalToProvisioning', 'personalReason'],
  'Choose Phone Number v2': ['control', 'highlightVanity'],
  'Send Yourself a Message': ['control', 'withNumber'],
};

export const localExperiments: ExperimentDefinition[] = Object.entries(VARIANTS).map(([name, variants]) => ({
  name,
  variants,
  defaultVariant: 0,
  enabled: true,
  version: 1,
}));

const isWholeOrAbsent = (value: unknown) => !value || Number.isInteger(value);

function isDefinition(value: unknown): value is ExperimentDefinition {
  if (typeof value !== 'object' || value === null) return false;
  const { name, variants, defaultVariant, enabled, version } = value as Record<string, unknown>;
  return (
    typeof name === 'string' &&
    typeof enabled === 'boolean' &&
    isWholeOrAbsent(version) &&
    isWholeOrAbsent(defaultVariant) &&
    Array.isArray(variants) &&
    variants.every((variant) => typeof variant === 'string')
  );
}

export const validDefinitions = (list: unknown): ExperimentDefinition[] =>
  Array.isArray(list) ? list.filter(isDefinition) : [];

/**
 * Name and variants come from the earlier source. The later one fills what the earlier lacks, and overrides
 * the rest only with a higher version.
 */
export function mergeExperimentConfigs(
  a: ExperimentDefinition,
  b: ExperimentDefinition,
): ExperimentDefinition {
  if (a.name && b.name && a.name !== b.name) throw new Error('Given experiment names must match');
  const isNewer = Boolean(a.version) && (a.version ?? 0) < (b.version ?? 0);
  const taken = Object.entries(b).filter(
    ([field]) => field !== 'name' && field !== 'variants' && (isNewer || !Object.hasOwn(a, field)),
  );
  return { ...a, version: a.version ?? 0, ...Object.fromEntries(taken) };
}

export function mergeExperimentArrays(
  a: ExperimentDefinition[],
  b: ExperimentDefinition[],
): ExperimentDefinition[] {
  const rest = [...b];
  const merged = a.map((definition) => {
    const index = rest.findIndex(({ name }) => name === definition.name);
    return index < 0 ? definition : mergeExperimentConfigs(definition, rest.splice(index, 1)[0]);
  });
  return [...merged, ...rest];
}

/** The variant that applies: the device's own, else the default one. */
export function chosenVariant(definition: ExperimentDefinition): string | undefined {
  const { defaultVariant, enabled, experimentVariant, variants } = definition;
  const own = enabled && typeof experimentVariant === 'number' ? variants[experimentVariant] : undefined;
  return own ?? variants[defaultVariant ?? 0];
}

export const getAmplitudeProperty = (definition: ExperimentDefinition): string =>
  `${definition.name}:${chosenVariant(definition)}`;
