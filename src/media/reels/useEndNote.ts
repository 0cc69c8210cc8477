import { useEffect, useState } from 'react';

const SHOWN_MS = 1800;

/** What is told for a moment to whoever pulls beyond the last post. */
export function useEndNote() {
  const [note, setNote] = useState<{ text: string } | null>(null);
  useEffect(() => {
    if (!note) return;
    const timer = setTimeout(() => setNote(null), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [note]);
  return { endNote: note?.text, tellEnd: (text: string) => setNote({ text }) };
}
