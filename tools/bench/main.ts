/*
 * Runs every bench and prints a line for each: first the core rules, judged by their ratio to the
 * baseline, then the figures, judged by their own value, one group after another.
 */
import { appInBrowser } from './appInBrowser';
import { botTables } from './botTables';
import { coreRules } from './coreRules';
import { longestWork } from './longestWork';
import { measure } from './measure';

const verdict = (value: number, promise?: number) => {
  if (promise === undefined) return '';
  // Sets the exit code without stopping, so the remaining figures are still told.
  if (value > promise) process.exitCode = 1;
  return ` (promised ${promise}: ${value <= promise ? 'kept' : 'BROKEN'})`;
};

for (const { name, run, baseline, promise } of coreRules) {
  const [ms, base] = [measure(run), measure(baseline)];
  console.log(`${name}: ${ms.toFixed(2)} ms, ${(ms / base).toFixed(2)} × baseline${verdict(ms / base, promise)}`);
}
async function tellFigures(): Promise<void> {
  for (const figures of [longestWork, botTables, appInBrowser]) {
    for (const { name, value, unit, promise } of await figures()) {
      console.log(`${name}: ${value.toFixed(value < 10 ? 1 : 0)} ${unit}${verdict(value, promise)}`);
    }
  }
}
void tellFigures();
