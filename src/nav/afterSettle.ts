interface SettleHandle {
  cancel(): void;
}

const IDLE_WAIT_MS = 500;
const FRAME_MS = 16;

/**
 * Runs `fn` once the interface has drawn two frames, no earlier than `minMs`, at an idle moment:
 * for work that must not compete with a first paint or an animation.
 */
export function afterSettle(fn: () => void, { minMs = 300 }: { minMs?: number } = {}): SettleHandle {
  const floor = Math.max(0, minMs);
  const start = Date.now();
  let done = false;
  let release: () => void = () => {};

  const wait = (ms: number, next: () => void) => {
    const timer = setTimeout(next, ms);
    release = () => clearTimeout(timer);
  };
  const frame = (next: () => void) => {
    if (typeof requestAnimationFrame !== 'function') return wait(FRAME_MS, next);
    const request = requestAnimationFrame(next);
    release = () => cancelAnimationFrame(request);
  };
  const run = () => {
    if (done) return;
    done = true;
    fn();
  };
  const settle = () => {
    if (done) return;
    const remaining = floor - (Date.now() - start);
    if (remaining > 0) return wait(remaining, settle);
    if (typeof requestIdleCallback !== 'function') return run();
    const request = requestIdleCallback(run, { timeout: IDLE_WAIT_MS });
    release = () => cancelIdleCallback(request);
  };

  frame(() => frame(settle));
  return {
    cancel() {
      done = true;
      release();
    },
  };
}
