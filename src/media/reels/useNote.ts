import { useEffect } from 'react';
import { useKeyedState } from '@/ui/useKeyedState';

const NOTE_MS = 2200;

/** A word about what was just done to a post; each one stays its full time. */
export function useNote(postId: string) {
  const [note, setNote] = useKeyedState<{ text: string } | null>(postId, null);
  useEffect(() => {
    if (!note) return;
    const timer = setTimeout(() => setNote(null), NOTE_MS);
    return () => clearTimeout(timer);
  }, [note, setNote]);
  return { note: note?.text ?? null, say: (text: string) => setNote({ text }) };
}
