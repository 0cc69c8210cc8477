/*
 * Feeds a sheet of GIFs or stickers from a module-wide map of recent answers and asks the server
 * only where that map has nothing fresh. A change of tab, search or visibility runs the effect
 * anew, and its cleanup marks the earlier run as outdated, so a late answer is neither kept nor
 * shown. Items are handed out only under the key they were loaded for.
 */
import { useEffect, useState } from 'react';
import { Api } from '@/core/rest/Api';
import type { GifItem } from '@/core/rest/apiChats';
import { pause } from '@/core/rest/timeouts';

export type GifTab = 'gifs' | 'stickers';
type GifStatus = 'loading' | 'ready' | 'unconfigured' | 'error';

interface Answer {
  configured: boolean;
  items: readonly GifItem[];
}

const FRESH_MS = 120_000;
const KEPT = 20;
const PAUSE_MS = 200;

/** Shared by every sheet, for as long as the app runs. */
const answers = new Map<string, Answer & { at: number }>();

/**
 * A Map lists its keys in the order of insertion, so the first key is the one that has been listed
 * longest. It makes room once 20 are there.
 */
function keep(key: string, answer: Answer): void {
  const [first] = answers.keys();
  if (answers.size >= KEPT && first !== undefined) answers.delete(first);
  answers.set(key, { at: Date.now(), ...answer });
}

function freshAnswer(key: string): Answer | undefined {
  const known = answers.get(key);
  return known && Date.now() - known.at < FRESH_MS ? known : undefined;
}

const LOADING = { items: [] as readonly GifItem[], status: 'loading' as GifStatus };

/** What the service finds; with an empty search, what is loved right now. */
export function useGifs(visible: boolean, tab: GifTab, search: string) {
  const query = search.trim();
  // The key ignores letter case, so "Chai" and "chai" share one answer, while tabs stay apart.
  const key = `${tab}:${query.toLowerCase()}`;
  const [shown, setShown] = useState<{ key: string; items: readonly GifItem[]; status: GifStatus }>({ key: '', ...LOADING });
  useEffect(() => {
    if (!visible) return;
    let newest = true;
    const load = async () => {
      const known = freshAnswer(key);
      // Only a typed search without a fresh answer waits. Another keystroke within the 200 ms
      // clears `newest`, and this run ends before it sends a request.
      if (!known && query) await pause(PAUSE_MS);
      if (!newest) return;
      try {
        const answer = known ?? (await Api.gifs(tab, query));
        if (!newest) return;
        if (!known) keep(key, answer);
        setShown({ key, items: answer.items, status: answer.configured ? 'ready' : 'unconfigured' });
      } catch {
        if (newest) setShown({ key, items: [], status: 'error' });
      }
    };
    void load();
    return () => {
      newest = false;
      // Whoever opens the sheet again after a failure waits for the new answer.
      setShown((now) => (now.status === 'error' ? { key: '', ...LOADING } : now));
    };
  }, [visible, tab, key, query]);
  // On the first render after a key changes, `shown` still belongs to the old key; the comparison
  // gives the loading state until the effect catches up. The initial empty key matches nothing, as
  // real keys contain a colon.
  return shown.key === key ? shown : LOADING;
}
