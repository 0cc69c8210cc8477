import { sameSession } from './session/epoch';

interface Wish<T> {
  confirmed: T;
  wanted: T;
  /** False once its user has gone: the next one's wishes start anew. */
  stillSigned: () => boolean;
  /** Those who wait for the outcome of what hasn't been sent yet. */
  waiting: Waiting<T>[];
}

interface Waiting<T> {
  resolve: (confirmed: T) => void;
  reject: (error: unknown) => void;
}

interface WishOptions<T> {
  /** Sends one wish; the answer is what the server now holds, or nothing when it is what was sent. */
  send: (id: string, wanted: T, confirmed: T) => Promise<T | void>;
  /** Shows a value everywhere: the wish at once, the confirmed state in the end. */
  show: (id: string, value: T) => void;
  /** The last wish failed and the confirmed state is shown again. */
  failed?: (id: string, error: unknown) => void;
  same?: (a: T, b: T) => boolean;
}

/**
 * Optimistic actions: the newest wish shows at once, one request is open per thing, wishes made
 * meanwhile shrink to the last one, and a failure returns to what the server confirmed.
 */
export function createWishes<T>({ send, show, failed, same = Object.is }: WishOptions<T>) {
  const open = new Map<string, Wish<T>>();
  const underWay = (id: string) => (open.get(id)?.stillSigned() ? open.get(id) : undefined);

  function answer(wish: Wish<T>, waiting: Waiting<T>[], failure: { error: unknown } | null): void {
    for (const { resolve, reject } of waiting) {
      if (failure) reject(failure.error);
      else resolve(wish.confirmed);
    }
  }

  async function settle(id: string, wish: Wish<T>): Promise<void> {
    for (;;) {
      const sent = wish.wanted;
      const waiting = wish.waiting.splice(0);
      let failure: { error: unknown } | null = null;
      try {
        const answer = await send(id, sent, wish.confirmed);
        wish.confirmed = answer === undefined ? sent : (answer as T);
      } catch (error) {
        failure = { error };
      }
      const changedMeanwhile = !same(wish.wanted, sent);
      const current = open.get(id) === wish && wish.stillSigned();
      const goesOn = current && changedMeanwhile && !same(wish.wanted, wish.confirmed);
      if (!goesOn) {
        if (open.get(id) === wish) open.delete(id);
        if (current) {
          show(id, wish.confirmed);
          if (failure && !changedMeanwhile) failed?.(id, failure.error);
        }
      }
      answer(wish, waiting, failure);
      if (goesOn) continue;
      return answer(wish, wish.waiting, changedMeanwhile ? null : failure);
    }
  }

  function wish(id: string, confirmed: T, wanted: T, waiting: Waiting<T>[] = []): void {
    const running = underWay(id);
    show(id, wanted);
    if (running) {
      running.wanted = wanted;
      running.waiting.push(...waiting);
      return;
    }
    const started = { confirmed, wanted, stillSigned: sameSession(), waiting };
    open.set(id, started);
    void settle(id, started);
  }

  return {
    /** `confirmed` counts only when nothing is under way for this id. */
    wish: (id: string, confirmed: T, wanted: T): void => wish(id, confirmed, wanted),
    /** A wish whose outcome somebody waits for: what the server then holds, or why it refused. */
    ask: (id: string, confirmed: T, wanted: T): Promise<T> =>
      new Promise((resolve, reject) => wish(id, confirmed, wanted, [{ resolve, reject }])),
    /** The wish under way, to lay over fresh data from the server. */
    pending: (id: string): T | undefined => underWay(id)?.wanted,
    /** Fresh data from the server while a wish is under way: what a failure returns to. */
    confirm(id: string, value: T): void {
      const running = underWay(id);
      if (running) running.confirmed = value;
    },
    reset: () => open.clear(),
  };
}
