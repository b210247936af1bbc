/*
 * Loads an experiment's definition when a component mounts and renders the component that belongs
 * to the chosen variant. The hook returns an empty object until the definition has arrived, and
 * the component then renders nothing.
 */
import { useEffect, useState, type ComponentType } from 'react';
import { logError } from '../../utils/logError';
import { chosenVariant, type ExperimentDefinition } from './definitions';
import ExperimentService from './ExperimentService';

export function useExperiment(name: string): { config?: ExperimentDefinition; variant?: string } {
  const [config, setConfig] = useState<ExperimentDefinition>();
  useEffect(() => {
    // Cleared on unmount or a change of name, so a late answer for an earlier name is ignored.
    let isCurrent = true;
    ExperimentService.getExperiment(name)
      .then((definition) => {
        if (isCurrent) setConfig(definition);
      })
      .catch((error) => logError('useExperiment', error));
    return () => {
      isCurrent = false;
    };
  }, [name]);
  // After a change of name the state still holds the earlier definition until the new one loads;
  // this check hides it meanwhile.
  const isOfName = config?.name === name;
  return isOfName ? { config, variant: chosenVariant(config) } : {};
}

type Props = {
  name: string;
  variants: Record<string, ComponentType<Record<string, unknown>>>;
  variantProps?: Record<string, Record<string, unknown>>;
  [further: string]: unknown;
};

/** Renders this device's variant, or nothing unless every variant of the experiment has an element. */
export function Experiment({ name, variants, variantProps = {}, ...further }: Props) {
  const { config, variant } = useExperiment(name);
  if (!config || !variant || !config.variants.every((each) => variants[each])) return null;
  const Variant = variants[variant];
  // Props of the variant come last and win over shared ones of the same name.
  return <Variant {...further} {...variantProps[variant]} />;
}
