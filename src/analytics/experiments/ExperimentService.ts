/*
 * Builds this device's experiment configuration from the built-in, the stored and the remote
 * definitions, gives each experiment a variant and keeps the result in memory and in storage. The
 * first getConfig starts the build through init, and later calls read the copy in memory. Stored
 * variants survive a restart, because the stored definitions take part in the next merge.
 */
import { getVersion, isReleaseBuild } from '../../device/appInfo';
import { isVersionGreaterThan } from '../../device/versions';
import { getUniqueId } from '../../host/deviceIdentity';
import { sha256Hex } from '../../host/digest';
import { storage } from '../../host/storage';
import { logError } from '../../utils/logError';
import { singleFlight } from '../../utils/singleFlight';
import { AnalyticsIdentity } from '../AnalyticsIdentity';
import { fetchSettings } from '../serviceSettings';
import {
  getAmplitudeProperty,
  localExperiments,
  mergeExperimentArrays,
  validDefinitions,
  type ExperimentConfig,
  type ExperimentDefinition,
} from './definitions';

export const EXPERIMENT_STORAGE_KEY = 'experiment-config-storage';

export async function getStoredConfig(): Promise<Partial<ExperimentConfig> | null> {
  try {
    // An absent entry is read as the text "null", which parses to null instead of throwing.
    return JSON.parse((await storage.getItem(EXPERIMENT_STORAGE_KEY)) ?? 'null');
  } catch (error) {
    logError('Failed to get stored experiment config: ', error);
    return null;
  }
}

export const getLocalExperiments = (): ExperimentDefinition[] => localExperiments;

export const getStoredExperiments = async (): Promise<ExperimentDefinition[]> =>
  validDefinitions((await getStoredConfig())?.experiments);

/**
 * A failed request counts as an empty list, so the build goes on with the local and stored
 * definitions.
 */
export const getRemoteExperiments = async (): Promise<ExperimentDefinition[]> =>
  validDefinitions(await fetchSettings('/experiments').catch(() => []));

/** A digit counts its value, a letter its place in the alphabet from 0. */
export function stringTotal(text: string): number {
  // For example, "a1f" gives 0 + 1 + 5 = 6, which with two variants selects 6 % 2 = 0.
  return Array.from(text.toLowerCase()).reduce((total, character) => {
    if (/[0-9]/.test(character)) return total + Number(character);
    return /[a-z]/.test(character) ? total + character.charCodeAt(0) - 'a'.charCodeAt(0) : total;
  }, 0);
}

/** Deterministic: a device always gets the same variant of an experiment. */
export async function determineVariant(variantCount: number, name: string): Promise<number> {
  return stringTotal(await sha256Hex((await getUniqueId()) + name)) % variantCount;
}

async function withVariant(definition: ExperimentDefinition): Promise<ExperimentDefinition> {
  // Compares with null and undefined, as variant 0 is a valid choice that a test for truth would
  // recompute.
  if (definition.experimentVariant !== null && definition.experimentVariant !== undefined) return definition;
  return {
    ...definition,
    experimentVariant: await determineVariant(definition.variants.length, definition.name),
  };
}

export async function generateConfig(): Promise<ExperimentConfig> {
  const stored = await getStoredExperiments();
  const remote = await getRemoteExperiments();
  // The order matters: names and variants come from the earliest source. Local definitions carry
  // no experimentVariant, so the stored one fills it in.
  const merged = mergeExperimentArrays(mergeExperimentArrays(getLocalExperiments(), stored), remote);
  return { version: getVersion(), experiments: await Promise.all(merged.map(withVariant)) };
}

/** After an update of a release build, all variants are recomputed, including manual overrides. */
export async function shouldClearConfig(): Promise<boolean> {
  // Without a stored version, as on a first start, there is nothing to clear.
  const version = (await getStoredConfig())?.version;
  return (
    typeof version === 'string' && (await isReleaseBuild()) && isVersionGreaterThan(getVersion(), version)
  );
}

export async function resetConfigOnUpdate(): Promise<void> {
  if (await shouldClearConfig()) await storage.removeItem(EXPERIMENT_STORAGE_KEY);
}

let config: ExperimentConfig | null = null;

async function saveConfig(next: ExperimentConfig): Promise<ExperimentConfig> {
  // Set before the write, so getConfig already returns the new configuration while storage is
  // busy.
  config = next;
  await storage.setItem(EXPERIMENT_STORAGE_KEY, JSON.stringify(next));
  return next;
}

async function init(): Promise<ExperimentConfig> {
  // Must come before generateConfig, which would otherwise read the outdated variants back from
  // storage.
  await resetConfigOnUpdate();
  const built = await saveConfig(await generateConfig());
  AnalyticsIdentity.identify('EXPERIMENT_VARIANT', built.experiments.map(getAmplitudeProperty));
  return built;
}

/** Concurrent callers share one request. */
const sharedInit = singleFlight(init);

const getConfig = async (): Promise<ExperimentConfig> => config ?? sharedInit();

const ExperimentService = {
  init,
  getConfig,
  saveConfig,

  async getExperiment(name: string): Promise<ExperimentDefinition | undefined> {
    // An empty name rejects, while an unknown one resolves to undefined.
    if (!name) throw new Error('Need experiment name to pull');
    return (await getConfig()).experiments.find((experiment) => experiment.name === name);
  },

  async resetConfig(): Promise<ExperimentConfig> {
    // Removing the stored copy first makes init compute the variants afresh instead of merging the
    // saved ones.
    await storage.removeItem(EXPERIMENT_STORAGE_KEY);
    return init();
  },
};

export default ExperimentService;
