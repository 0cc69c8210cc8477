import { create } from 'zustand';
import type { Rasa } from '@/art/mascot/rasas';

export interface ToastEntry {
  id: number;
  text: string;
  tone: 'ok' | 'err' | 'info';
  emoji?: string;
  /** A mood of the mascot, in place of the emoji. */
  rasa?: Rasa;
}

const KEPT = 3;
const SHOWN_MS = 2600;

interface Toasts {
  /** Those that are still due, the newest last. */
  list: readonly ToastEntry[];
  /** They show at the lower edge, where the upper one has something to say. */
  low: boolean;
  push(entry: Omit<ToastEntry, 'id'>): void;
}

export const useToasts = create<Toasts>()((set) => ({
  list: [],
  low: false,
  push(entry) {
    const id = Date.now() + Math.random();
    set(({ list }) => ({ list: [...list.slice(1 - KEPT), { ...entry, id }] }));
    setTimeout(() => set(({ list }) => ({ list: list.filter((each) => each.id !== id) })), SHOWN_MS);
  },
}));

/** An emoji that closes the text already stands before it. */
const textBeside = ({ text, emoji }: Omit<ToastEntry, 'id'>) => (emoji && text.endsWith(emoji) ? text.slice(0, -emoji.length).trimEnd() : text);
const push = (entry: Omit<ToastEntry, 'id'>) => useToasts.getState().push({ ...entry, text: textBeside(entry) });

/** A short notice that goes by itself. It makes no sound and no haptic: callers add their own. */
export const toast = {
  ok: (text: string, emoji = '✅') => push({ text, tone: 'ok', emoji }),
  err: (text: string, emoji = '😬') => push({ text, tone: 'err', emoji }),
  info: (text: string, emoji = '💡') => push({ text, tone: 'info', emoji }),
  /** Takes back what is no longer so. */
  drop: (text: string) => useToasts.setState(({ list }) => ({ list: list.filter((entry) => entry.text !== text) })),
  win: (text: string, rasa: Rasa = 'veera') => push({ text, tone: 'ok', rasa }),
};
