/*
 * Lists the experiments with a button for each variant and stores the one that is pressed. The
 * configuration is loaded once into state, and nothing is rendered until it has arrived. A press
 * passes from the variant's button through its row to `choose`, which builds a new configuration,
 * shows it and saves it. A reset goes through the service instead, and its result replaces the
 * state. Failures of all these calls end in the same log entry.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ExperimentConfig, ExperimentDefinition } from '../analytics/experiments/definitions';
import ExperimentService from '../analytics/experiments/ExperimentService';
import Button from '../components/Button.component';
import Page from '../components/Page.component';
import Pressable from '../components/Pressable.component';
import { colors, spacing } from '../theme/DesignSystem';
import { Typography } from '../theme/Typography';
import { logError } from '../utils/logError';

/** The raised version makes the stored choice win when the definitions are merged at the next start. */
const withVariant = (
  config: ExperimentConfig,
  name: string,
  experimentVariant: number,
): ExperimentConfig => ({
  ...config,
  experiments: config.experiments.map((experiment) =>
    experiment.name === name
      ? { ...experiment, experimentVariant, version: (experiment.version ?? 0) + 1 }
      : experiment,
  ),
});

/**
 * The `radio` role with `aria-checked` tells a screen reader which variant is chosen, since on
 * screen only the colour shows it.
 */
const VariantButton = ({
  name,
  isChosen,
  onPress,
}: {
  name: string;
  isChosen: boolean;
  onPress: () => void;
}) => (
  <Pressable
    accessibilityRole="radio"
    aria-checked={isChosen}
    onPress={onPress}
    style={[styles.variant, { backgroundColor: isChosen ? colors.colorGreenOrva : colors.colorGray50 }]}
    trackId="variant-press"
  >
    <Typography.caption center>{name}</Typography.caption>
  </Pressable>
);

const ExperimentRow = ({
  experiment,
  onChoose,
}: {
  experiment: ExperimentDefinition;
  /**
   * Gets the position in `variants`, the same number that `experimentVariant` holds.
   */
  onChoose: (index: number) => void;
}) => (
  <View style={styles.experiment}>
    <View style={styles.line}>
      <Typography.header4 strong style={styles.name}>
        {experiment.name}
      </Typography.header4>
      <Typography.header4 strong>{experiment.experimentVariant}</Typography.header4>
    </View>
    <View style={styles.line}>
      {experiment.variants.map((name, index) => (
        <VariantButton
          isChosen={index === experiment.experimentVariant}
          key={name}
          name={name}
          onPress={() => onChoose(index)}
        />
      ))}
    </View>
  </View>
);

const logFailure = (error: unknown) => logError('Unable to change the experiments', error);

/** Overrides the variants of the experiments on this device. */
export function ExperimentsContainer() {
  const [config, setConfig] = useState<ExperimentConfig>();
  // `void` makes the effect return undefined, because React takes an effect's return value for its
  // cleanup function and a promise is not one.
  useEffect(() => void ExperimentService.getConfig().then(setConfig, logFailure), []);
  if (!config) return null;

  // With variants A and B at version 3, pressing B passes index 1 and gives `experimentVariant` 1
  // at version 4. Pressing the chosen variant again raises the version too.
  const choose = (name: string, index: number) => {
    const next = withVariant(config, name, index);
    // The choice is shown before it has been saved. A failed save is logged and the screen keeps
    // the choice.
    setConfig(next);
    ExperimentService.saveConfig(next).catch(logFailure);
  };
  return (
    <Page style={styles.page}>
      <Button secondary text="Log Config" trackId="List config" verticalMargin={0} />
      <Button
        bold
        grayscale
        onPress={() => ExperimentService.resetConfig().then(setConfig, logFailure)}
        text="RESET"
        trackId="Reset config"
      />
      <ScrollView>
        {config.experiments.map((experiment) => (
          <ExperimentRow
            experiment={experiment}
            key={experiment.name}
            onChoose={(index) => choose(experiment.name, index)}
          />
        ))}
      </ScrollView>
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: spacing.s3 },
  experiment: { gap: spacing.s1, paddingVertical: spacing.s2 },
  line: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.s0 },
  name: { flex: 1 },
  variant: { flexGrow: 1, flexBasis: '45%', justifyContent: 'center', minHeight: 44, padding: spacing.s0 },
});
