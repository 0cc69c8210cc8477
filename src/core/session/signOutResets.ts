import { reportError } from '@/core/telemetry/crash';

const resets = new Set<() => void>();

/** Every store that holds data of the signed-in user registers how it is emptied. */
export function onSignOutReset(reset: () => void): void {
  resets.add(reset);
}

/** One that fails does not keep the others from running. */
export function runEach(steps: Iterable<() => void>, source = 'sign-out'): void {
  for (const step of steps) {
    try {
      step();
    } catch (error) {
      reportError(error, { source });
    }
  }
}

export const runSignOutResets = (): void => runEach(resets);
