/*
 * Keeps the desk settings in a zustand store backed by saved JSON, and picks the sound of a
 * strike. Saved text goes through readDesk when the store is created, and change writes the full
 * set back. takCues takes the sound setting as an argument and reads no state.
 */
import { create } from 'zustand';
import { isRecord } from '@/core/records/readers';
import { store } from '../minigames/progress';
import type { TakEvent } from './takRules';

/** How the typewriter's desk is dressed. */
export interface DeskPrefs {
  night: boolean;
  curved: boolean;
  worn: boolean;
  touch: boolean;
  garden: boolean;
  sound: 'soft' | 'full' | 'off';
  keys3d: boolean;
}

const KEY = 'qz.mini.tak-tak-type.desk.v1';

export function readDesk(text: string | null): DeskPrefs {
  let stored: Record<string, unknown> = {};
  try {
    const parsed: unknown = JSON.parse(text ?? '{}');
    if (isRecord(parsed)) stored = parsed;
  } catch {
    // An unreadable desk is a tidy one.
  }
  // Strict comparisons turn odd values into the default: night is off unless true, the other
  // switches are on unless false.
  const { night, curved, worn, touch, garden, sound, keys3d } = stored;
  return {
    night: night === true,
    curved: curved !== false,
    worn: worn !== false,
    touch: touch !== false,
    garden: garden !== false,
    sound: sound === 'off' || sound === 'soft' ? sound : 'full',
    keys3d: keys3d !== false,
  };
}

export const useDeskPrefs = create<DeskPrefs & { change: (patch: Partial<DeskPrefs>) => void }>()((set, get) => ({
  ...readDesk(store.get(KEY)),
  change(patch) {
    // The function is taken out so that just the settings are saved.
    const { change: _, ...now } = get();
    store.set(KEY, JSON.stringify({ ...now, ...patch }));
    set(patch);
  },
}));

export const TAK_SFX = ['typeKey0', 'typeKey1', 'typeKey2', 'typeKey3', 'typeSpace', 'typeReturn', 'typeMiss', 'karma'] as const;

type Cue = readonly [sound: (typeof TAK_SFX)[number], volume: number];

/** What a strike sounds like: no two in a row quite the same. */
export function takCues(event: TakEvent, key: string, count: number, sound: DeskPrefs['sound']): Cue[] {
  if (sound === 'off' || event === 'ignored') return [];
  const g = sound === 'soft' ? 0.62 : 1;
  if (event === 'miss') return [['typeMiss', 0.8 * g]];
  if (event === 'line') return [['typeReturn', g], ['karma', 0.5 * g]]; // prettier-ignore
  const c = key.charCodeAt(0);
  // Gives 0.9 to 1.1. A is 65, so with count 1 it is 0.9 + 6 / 50 = 1.02, which at full sound is
  // capped to 1 below.
  const v = 0.9 + ((c * 7 + count * 13) % 11) / 50;
  // A comboUp can fall on a space, hence the second check.
  if (event === 'space' || key === ' ') return [['typeSpace', 0.9 * g * v]];
  return [[TAK_SFX[((c + count) % 4) as 0 | 1 | 2 | 3], Math.min(1, g * v)]];
}
