export const OWNER_RANK = { sfx: 0, video: 1, voiceNote: 2, call: 3 } as const;
export type AudioOwner = keyof typeof OWNER_RANK;

interface Options<Timer> {
  schedule?: (run: () => void, ms: number) => Timer;
  clear?: (timer: Timer) => void;
  /** The loudest owner let go. */
  onRestore?: (previous: AudioOwner, now: AudioOwner) => void;
  onExpire?: (owner: AudioOwner) => void;
}

export function attempt(act: () => void): void {
  try {
    act();
  } catch {
    // One failing player must not keep the others from being told.
  }
}

/** Who holds the app's audio, by rank. A hold stops nobody; players ask before they start. */
export function createAudioOwners<Timer = unknown>({ schedule, clear, onRestore, onExpire }: Options<Timer> = {}) {
  let holds: { id: number; owner: AudioOwner; timer?: Timer }[] = [];
  let nextId = 1;
  let expired = 0;

  const top = (): AudioOwner =>
    holds.reduce<AudioOwner>((best, { owner }) => (OWNER_RANK[owner] > OWNER_RANK[best] ? owner : best), 'sfx');

  function remove(id: number, byExpiry: boolean): void {
    const hold = holds.find((candidate) => candidate.id === id);
    if (!hold) return;
    const previous = top();
    holds = holds.filter((candidate) => candidate !== hold);
    if (byExpiry) {
      expired += 1;
      attempt(() => onExpire?.(hold.owner));
    } else if (hold.timer !== undefined) {
      attempt(() => clear?.(hold.timer!));
    }
    const now = top();
    if (OWNER_RANK[now] < OWNER_RANK[previous]) attempt(() => onRestore?.(previous, now));
  }

  return {
    /** Returns the release. With a time to live, a hold that nobody releases ends by itself. */
    acquire(owner: AudioOwner, ttlMs = 0): () => void {
      const id = nextId++;
      const timer = ttlMs > 0 ? schedule?.(() => remove(id, true), ttlMs) : undefined;
      holds = [...holds, { id, owner, timer }];
      return () => remove(id, false);
    },
    releaseAll(owner?: AudioOwner): void {
      for (const hold of holds) if (!owner || hold.owner === owner) remove(hold.id, false);
    },
    top,
    holds: (owner: AudioOwner): boolean => holds.some((hold) => hold.owner === owner),
    sfxMayOwnMode: (): boolean => OWNER_RANK[top()] < OWNER_RANK.voiceNote,
    snapshot: () => ({ top: top(), holds: holds.map(({ owner }) => owner), expired }),
  };
}
