import { reportError } from '@/core/telemetry/crash';
import type { BuzzRef } from './buzzRecords';

type Listener = (entity: BuzzRef) => void;

const listeners = new Set<Listener>();

/** Tells of pages that were opened on the way, so that whoever asked for one can use it. */
export function onBuzzCreated(listener: Listener): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export function emitBuzzCreated(entity: BuzzRef): void {
  for (const listener of listeners) {
    try {
      listener(entity);
    } catch (error) {
      reportError(error, { source: 'buzz.created' });
    }
  }
}
