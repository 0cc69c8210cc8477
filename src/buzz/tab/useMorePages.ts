import { useRef, useState } from 'react';
import { mayRecover } from '@/core/rest/recovery';
import { useRecovery } from '@/core/rest/useRecovery';
import { useKeyedState } from '@/ui/useKeyedState';

interface Page<Item> {
  items: readonly Item[];
  next: string | null;
}

/** What follows a list's first page. With another first page it begins anew. */
export function useMorePages<Item>(first: { next: string | null } | undefined, load: (cursor: string) => Promise<Page<Item>>) {
  const [{ items, next }, setPages] = useKeyedState<Page<Item>>(first, { items: [], next: first?.next ?? null });
  const [failed, setFailed] = useState(false);
  const asked = useRef<string | null>(null);

  const more = async () => {
    if (next === null || asked.current === next) return;
    asked.current = next;
    try {
      const page = await load(next);
      setPages((pages) => ({ items: [...pages.items, ...page.items], next: page.next }));
      setFailed(false);
    } catch (error) {
      // Tried again by itself once the network is back, and by whoever scrolls on.
      setFailed(mayRecover(error));
    }
    asked.current = null;
  };
  useRecovery(failed, more);

  return { items, more, ended: next === null };
}
