/*
 * Turns named device calls into gallery examples, each a button with the outcome of its last run
 * below. The call's name serves as example name, button text and test id, so a test can find the
 * result by it.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import Button from '../src/components/Button.component';
import type { Example } from './section';

/** Runs a device call and shows its result. */
function Trial({ text, run }: { text: string; run: () => unknown }) {
  const [outcome, setOutcome] = useState('');
  const start = async () => {
    // Clears the old outcome, so that an equal new one can be told apart.
    setOutcome('');
    try {
      // Only null and undefined become "done"; a result of false or 0 is shown as it is.
      setOutcome(String((await run()) ?? 'done'));
    } catch (error) {
      setOutcome((error as Error).message);
    }
  };
  return (
    <View>
      <Button onPress={start} text={text} />
      <Text testID={text}>{outcome}</Text>
    </View>
  );
}

export const trialExamples = (trials: Record<string, () => unknown>): Example[] =>
  Object.entries(trials).map(([name, run]) => ({ name, element: <Trial run={run} text={name} /> }));
