import { isRecord } from '@/core/records/readers';
import { getWith } from '@/core/rest/calls';
import { readJson, writeJson } from '@/core/storedJson';
import { type GameContents, type GcGame, isGcGame, validateGameContent } from './gameContent';
import { dailyContentPath } from './pinRoutes';

export type Pins = { [Game in GcGame]?: GameContents[Game] };

const pinsKey = (date: string) => `gc.pins.${date}`;
const usedKey = (game: GcGame, date: string) => `gc.used.${game}.${date}`;

/** What can't be played is left out; the rest still holds. */
export function cleanPins(answer: unknown): Pins {
  const pins = isRecord(answer) && isRecord(answer.pins) ? answer.pins : {};
  const sound = Object.entries(pins).flatMap(([game, content]) => {
    const checked = isGcGame(game) ? validateGameContent(game, content) : { ok: false as const };
    return checked.ok ? [[game, checked.value]] : [];
  });
  return Object.fromEntries(sound) as Pins;
}

/** Null when nobody asked yet. */
export function cachedPins(date: string): Pins | null {
  const stored = readJson(pinsKey(date));
  return isRecord(stored) ? cleanPins({ pins: stored }) : null;
}

/** What a game began with on that day: undefined before it did, null for the phone's own puzzle. */
export function frozenPin<Game extends GcGame>(game: Game, date: string): GameContents[Game] | null | undefined {
  const used = readJson(usedKey(game, date));
  if (!isRecord(used)) return undefined;
  const checked = validateGameContent(game, used.pin);
  return checked.ok ? checked.value : null;
}

/** What a game would begin with now. */
export function pinFor<Game extends GcGame>(game: Game, date: string): GameContents[Game] | null {
  const frozen = frozenPin(game, date);
  return frozen === undefined ? ((cachedPins(date)?.[game] as GameContents[Game] | undefined) ?? null) : frozen;
}

/** From here on the game keeps this content for the whole day. */
export function consumePin<Game extends GcGame>(game: Game, date: string, pin = pinFor(game, date)): GameContents[Game] | null {
  if (frozenPin(game, date) === undefined) writeJson(usedKey(game, date), { pin });
  return pin;
}

const asking = new Map<string, Promise<void>>();

/** Settles with the request and never fails: the phone can make every puzzle itself. */
export function prefetchDailyPins(date: string): Promise<void> {
  const open = asking.get(date);
  if (open) return open;
  const request = getWith(dailyContentPath(), { date })
    .then((answer) => void writeJson(pinsKey(date), cleanPins(answer)))
    .catch(() => {})
    .finally(() => asking.delete(date));
  asking.set(date, request);
  return request;
}
