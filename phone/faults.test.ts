/*
 * Makes sure that the harness reports mistakes instead of letting them pass. Each probe component
 * goes wrong on purpose, and the step that sets it off must reject with the expected message.
 */
import assert from 'node:assert/strict';
import { phoneTest } from './harness/phoneTest.ts';
import type * as Faults from './probes/faults.probe.tsx';

/**
 * The `Record` type demands a pattern for each `Mistake`. The one for `document` also expects a
 * stack that points to the probe's source, not into the bundle.
 */
const MISTAKES: Record<Faults.Mistake, RegExp> = {
  document: /document is not defined\s+at .*faults\.probe\.tsx:\d+/,
  toSorted: /toSorted is not a function/,
  segmenter: /Segmenter is not a constructor/,
  looseDate: /only ISO dates, not "March 5, 2024"/,
  warning: /console\.warn: Careful/,
  error: /console\.error: Broken/,
  rejection: /unhandled rejection: Error: Nobody catches this/,
  undeclaredCall: /getUrlAsync is not a function/,
};

phoneTest('the check fails on faults that only a phone shows', { account: null }, async (phone) => {
  await phone.find('log-in-button');
  const faults = phone.load<typeof Faults>('phone/probes/faults.probe.tsx');

  await assert.rejects(phone.render(faults.TextOutsideText, {}), /text outside <Text>: "Loose"/);
  await assert.rejects(phone.render(faults.PlainFunctionInWorklet, {}), /error in a worklet/);
  for (const [mistake, message] of Object.entries(MISTAKES)) {
    // These mistakes happen on press, so the render must succeed and the tap must reject.
    await phone.render(faults.MistakeOnPress, { mistake: mistake as Faults.Mistake });
    await assert.rejects(phone.tap('mistake'), message);
  }
});
