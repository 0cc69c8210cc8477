// `npm test`: types, lint, rules, screens, then journeys in a real browser.
import { spawn } from 'node:child_process';
import { env, installBrowser, installPackages, root } from './house/install.mjs';

installPackages();
const browser = installBrowser();

const steps = [];
/**
 * Resolves to false when a command exits with a failure instead of rejecting, so later steps still
 * run and the summary can name all that failed. Output is held back and printed only on failure.
 */
function step(name, command, args, extra = {}) {
  const started = Date.now();
  return new Promise((resolve) => {
    const child = spawn(command, args, { cwd: root, env: { ...env, ...extra }, stdio: ['ignore', 'pipe', 'pipe'] });
    let output = '';
    const keep = (text) => (output += text);
    child.stdout.on('data', keep);
    child.stderr.on('data', keep);
    // 'close' comes after the output streams have ended, unlike 'exit', so the text kept for the
    // counts is complete.
    child.on('close', (code) => {
      const ok = code === 0;
      const seconds = ((Date.now() - started) / 1000).toFixed(0);
      console.log(`${ok ? '✓' : '✗'} ${name} (${seconds} s)`);
      if (!ok) console.log(output);
      steps.push({ name, ok, output });
      resolve(ok);
    });
  });
}

const jest = (project, extra = []) => ['--selectProjects', project, ...extra];
await Promise.all([
  step('types', 'npm', ['run', '--silent', 'typecheck']),
  step('lint', 'npm', ['run', '--silent', 'lint']),
]);
await step('rules', 'jest', jest('rules'));
await step('screens', 'jest', jest('screens'));
/**
 * The journeys need this build, so they are left out when it fails.
 */
const built = await step('app for the browser', 'expo', ['export', '-p', 'web', '--output-dir', 'dist-e2e'], {
  EXPO_PUBLIC_SERVER_SWITCH: '1',
});
// Each journey keeps a browser and a server of its own busy.
if (built) await step('journeys', 'jest', jest('e2e', ['--maxWorkers=50%', '--testSequencer=./tools/jest/longestFirst.js']), { QUIPZY_BROWSER: browser });

/**
 * Reads Jest's summary line: from "Tests: 1 failed, 12 passed, 13 total" the word "passed" gives
 * 12. The lazy `.*?` matters, since a greedy one would leave only the 2. Steps without such a line
 * add 0.
 */
const count = (word) =>
  steps.reduce((sum, { output }) => sum + Number(output.match(new RegExp(`^Tests:.*?(\\d+) ${word}`, 'm'))?.[1] ?? 0), 0);
const failedSteps = steps.filter(({ ok }) => !ok);
console.log(failedSteps.length ? `\nNot right yet: ${failedSteps.map(({ name }) => name).join(', ')}` : '\nAll is well.');
// A failed type check prints no test count, so the number of failed steps is the least that is
// reported: lint failing alone gives "1 failed".
console.log(`${count('passed')} passed, ${Math.max(count('failed'), failedSteps.length)} failed`);
process.exitCode = failedSteps.length ? 1 : 0;
