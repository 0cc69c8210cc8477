export interface SearchRequest {
  q: string;
  /** The user pressed "search", rather than paused while typing. */
  submit: boolean;
  seq: number;
}

export interface SearchController {
  type: (text: string) => void;
  /** Whether the text is long enough to search for. */
  submit: (text: string) => boolean;
  cancel: () => void;
  /** Whether an answer with this number is still wanted. */
  isCurrent: (seq: number) => boolean;
}

interface Timers<Handle> {
  set: (callback: () => void, ms: number) => Handle;
  clear: (handle: Handle) => void;
}

const DEBOUNCE_MS = 250;
const SUBMIT_MIN = 2;

const phoneTimers: Timers<ReturnType<typeof setTimeout>> = {
  set: (callback, ms) => setTimeout(callback, ms),
  clear: (handle) => clearTimeout(handle),
};

/** Searches while somebody types, once for each pause, and tells which answer is the latest. */
export function createSearchController(
  onQuery: (request: SearchRequest) => void,
  { debounceMs = DEBOUNCE_MS, timers = phoneTimers }: { debounceMs?: number; timers?: Timers<any> } = {},
): SearchController {
  let pending: { handle: unknown } | null = null;
  let seq = 0;
  let lastKey: string | null = null;

  function cancel(): void {
    if (pending) timers.clear(pending.handle);
    pending = null;
  }

  function ask(q: string, submit: boolean): void {
    const key = `${submit ? 1 : 0}:${q}`;
    if (key === lastKey) return;
    lastKey = key;
    seq += 1;
    onQuery({ q, submit, seq });
  }

  return {
    type(text) {
      cancel();
      const q = text.trim();
      if (!q) {
        lastKey = null;
        seq += 1;
        return;
      }
      const typed = () => {
        pending = null;
        ask(q, false);
      };
      pending = { handle: timers.set(typed, debounceMs) };
    },
    submit(text) {
      cancel();
      const q = text.trim();
      if (q.length < SUBMIT_MIN) return false;
      ask(q, true);
      return true;
    },
    cancel,
    isCurrent: (asked) => asked === seq,
  };
}
