import { createListeners } from '@/core/createListeners';
import { videoBus } from '../video/videoBus';

/** The one web player that plays. While there is one, no inline video does. */

const changes = createListeners();
let currentId: string | null = null;

export const embedBus = {
  start(id: string | null): void {
    if (id === currentId) return;
    if (currentId === null) videoBus.suspend();
    else if (id === null) videoBus.resume();
    currentId = id;
    changes.emit();
  },
  stop(id: string): void {
    if (id === currentId) embedBus.start(null);
  },
  stopAll(): void {
    embedBus.start(null);
  },
  get current(): string | null {
    return currentId;
  },
  subscribe: changes.subscribe,
};
