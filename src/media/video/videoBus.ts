/**
 * Which inline video plays and which one is ready to follow. Players never start themselves: they ask
 * here and do what they hear.
 */

type Listener = () => void;

const MAX_POSITIONS = 50;

const changeListeners = new Set<Listener>();
const suspendListeners = new Set<Listener>();
/** Seconds at which videos stopped, the oldest first. */
const positions = new Map<string, number>();

let activeId: string | null = null;
let warmId: string | null = null;
let suspensions = 0;

const tell = (listeners: ReadonlySet<Listener>) => [...listeners].forEach((listener) => listener());

const follow = (listeners: Set<Listener>) => (listener: Listener) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

function put(active: string | null, warm: string | null): void {
  if (active === activeId && warm === warmId) return;
  activeId = active;
  warmId = warm;
  tell(changeListeners);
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
    tell(suspendListeners);
  },
  resume(): void {
    suspensions = Math.max(0, suspensions - 1);
    tell(suspendListeners);
  },
  get suspended(): boolean {
    return suspensions > 0;
  },
  onSuspendChange: follow(suspendListeners),
  subscribe: follow(changeListeners),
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
