/*
 * Runs the benchmark suites one after another, so that they do not compete for the processor, and
 * prints a line for each result. Arguments choose suites by their key in SUITES; without arguments
 * all run. A slow result is only printed and does not change the exit code.
 */
import { measureAgenda } from '../bench/agenda.ts';
import { measureContacts } from '../bench/contacts.ts';
import { measureConversations } from '../bench/conversations.ts';
import { measureDatabase } from '../bench/database.ts';
import { measureLongAccount } from '../bench/longAccount.ts';
import { measureLongList } from '../bench/longList.ts';
import type { Result } from '../bench/measure.ts';
import { measureMeasuring } from '../bench/measuring.ts';
import { measureStartUp } from '../bench/startUp.ts';

const SUITES: Record<string, () => Promise<Result[]>> = {
  start: measureStartUp,
  database: measureDatabase,
  list: measureLongList,
  agenda: measureAgenda,
  contacts: measureContacts,
  conversations: measureConversations,
  account: measureLongAccount,
  measuring: measureMeasuring,
};

const wanted = process.argv.slice(2);
for (const [name, measure] of Object.entries(SUITES)) {
  if (wanted.length > 0 && !wanted.includes(name)) continue;
  for (const { name: what, ratio, aim, detail } of await measure()) {
    // Lower is better: against an aim of 1, a ratio of 0.95 is ok and 1.05 is slow. Blanks keep
    // the columns aligned when there is no aim.
    const verdict = aim === null ? '    ' : ratio <= aim ? 'ok  ' : 'slow';
    console.log(`${verdict} ${ratio.toFixed(2)}${aim === null ? '' : ` (aim ${aim})`} ${what}: ${detail}`);
  }
}
