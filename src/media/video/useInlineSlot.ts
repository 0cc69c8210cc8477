import { useSyncExternalStore } from 'react';
import { videoBus } from './videoBus';

type InlineSlot = 'active' | 'warm' | null;

const slotOf = (id: string): InlineSlot => (id === videoBus.active ? 'active' : id === videoBus.warmId ? 'warm' : null);

/** Whether an inline video has a player, and whether it plays. */
export function useInlineSlot(id: string): InlineSlot {
  const read = () => slotOf(id);
  return useSyncExternalStore(videoBus.subscribe, read, read);
}

export const useIsActiveVideo = (id: string): boolean => useInlineSlot(id) === 'active';
