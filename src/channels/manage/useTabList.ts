import { failureText } from '@/core/failureText';
import { toast } from '@/ui/layers/toastStore';
import { useAnswer } from '../useAnswer';

/** The list of one tab, loaded whenever the tab is opened. It is empty, and the user hears why, when that fails. */
export function useTabList<Item extends { id: string }>(ask: () => Promise<Item[]>, fallback: string) {
  const askOrSay = () =>
    ask().catch((error: unknown): Item[] => {
      toast.err(failureText(error, fallback));
      return [];
    });
  const { answer: items, setAnswer, load } = useAnswer(askOrSay, fallback);
  return {
    /** Null while it loads. */
    items,
    load,
    add: (item: Item) => setAnswer((known) => [item, ...(known ?? [])]),
    drop: (id: string) => setAnswer((known) => (known ?? []).filter((item) => item.id !== id)),
  };
}
