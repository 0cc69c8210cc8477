import { coreRules } from './coreRules';
import { measure } from './measure';

for (const { name, run, baseline, promise } of coreRules) {
  const [ms, base] = [measure(run), measure(baseline)];
  const ratio = ms / base;
  const verdict = ratio <= promise ? 'kept' : 'BROKEN';
  console.log(`${name}: ${ms.toFixed(2)} ms, ${ratio.toFixed(2)} × baseline (promised ${promise}: ${verdict})`);
  if (ratio > promise) process.exitCode = 1;
}
