import { useRef, useState } from 'react';

/** Works on several entries of a list at a time, but on each of them alone. */
export function useBusyEntries() {
  const running = useRef(new Set<string>());
  const [busy, setBusy] = useState<readonly string[]>([]);
  async function whileBusy(id: string, work: () => Promise<unknown>): Promise<void> {
    if (running.current.has(id)) return;
    running.current.add(id);
    setBusy([...running.current]);
    await work().finally(() => {
      running.current.delete(id);
      setBusy([...running.current]);
    });
  }
  return { busy, whileBusy };
}
