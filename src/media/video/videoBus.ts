import { createListeners } from '@/core/createListeners';

/**
 * Which inline video plays and which one is ready to follow. Players never start themselves: they ask
 * here and do what they hear.
 */

const MAX_POSITIONS = 50;

const changes = createListeners();
const suspensionChanges = createListeners();
/** Seconds at which videos stopped, the oldest first. */
const positions = new Map<string, number>();

let activeId: string | null = null;
let warmId: string | null = null;
let suspensions = 0;

function put(active: string | null, warm: string | null): void {
  if (active === activeId && warm === warmId) return;
  activeId = active;
  warmId = warm;
  changes.emit();
}

export const videoBus = {
  play(id: string): void {
    if (suspensions === 0) put(id, warmId === id ? null : warmId);
  },
  stop(id: string): void {
    if (id === activeId) put(null, warmId);
    else if (id === warmId) put(activeId, null);
  },
  /** Viewers and web players hold one suspension each while they are up; nothing plays inline meanwhile. */
  suspend(): void {
    suspensions += 1;
    put(null, warmId);
    put(null, null);
    suspensionChanges.emit();
  },
  resume(): void {
    suspensions = Math.max(0, suspensions - 1);
    suspensionChanges.emit();
  },
  get suspended(): boolean {
    return suspensions > 0;
  },
  onSuspendChange: suspensionChanges.subscribe,
  subscribe: changes.subscribe,
  get active(): string | null {
    return activeId;
  },
  /** Makes a video ready to start without a wait. */
  warm(id: string | null): void {
    put(activeId, suspensions > 0 || id === activeId ? null : id);
  },
  get warmId(): string | null {
    return warmId;
  },
  saveTime(id: string, seconds: number): void {
    if (!(seconds > 0.5)) {
      positions.delete(id);
      return;
    }
    positions.set(id, seconds);
    const [oldest] = positions.keys();
    if (positions.size > MAX_POSITIONS) positions.delete(oldest!);
  },
  timeOf: (id: string): number => positions.get(id) ?? 0,
};
