import { list, num, numArray, numOrNull, objectOf, str, strOrNull, texts, type Raw } from '@/core/records/readers';

/** Any five numbers, a mirror pair, the rows, the corners, the middle of each row, the whole ticket. */
export const TAMBOLA_PRIZES = ['early5', 'jodi', 'top', 'middle', 'bottom', 'corners', 'mce', 'full'] as const;
export type TambolaPrizeId = (typeof TAMBOLA_PRIZES)[number];

/** How often numbers are called; the host chooses. */
export const INTERVALS = [4000, 5000, 6000, 9000] as const;

const toPrizeId = (value: unknown): TambolaPrizeId => TAMBOLA_PRIZES.find((id) => id === value) ?? 'early5';

/** Three rows of nine, with 0 for a blank cell. */
function toTicket(value: unknown): number[][] | null {
  if (!Array.isArray(value) || value.length !== 3) return null;
  const rows = value.map((row) => numArray(row).slice(0, 9));
  return rows.every((row) => row.length === 9) ? rows : null;
}

/** A room of Family Tambola as one player sees it. */
export function toTambola(raw: Raw) {
  const settings = objectOf(raw.settings);
  return {
    code: str(raw.code),
    hostId: str(raw.hostId),
    phase: raw.phase === 'playing' || raw.phase === 'final' ? (raw.phase as 'playing' | 'final') : ('lobby' as const),
    settings: { auto: settings.auto !== false, intervalMs: num(settings.intervalMs, 5000) },
    paused: raw.paused === true,
    called: numArray(raw.called),
    last: numOrNull(raw.last),
    /** What was said with it. */
    lastCall: strOrNull(raw.lastCall),
    nextCallAt: num(raw.nextCallAt),
    startsAt: num(raw.startsAt),
    serverNow: num(raw.serverNow, Date.now()),
    prizes: list(raw.prizes, ({ id, label, points, winners, winnerIds, atCall }) => ({
      id: toPrizeId(id),
      label: str(label),
      points: num(points),
      winners: texts(winners),
      winnerIds: texts(winnerIds),
      /** How many numbers had been called by then. */
      atCall: typeof atCall === 'number' && Number.isInteger(atCall) && atCall >= 0 ? atCall : null,
    })),
    players: list(raw.players, ({ id, name, points, bogeys }) => ({
      id: str(id),
      name: str(name, 'roaster'),
      points: num(points),
      bogeys: num(bogeys),
    })),
    ready: texts(raw.ready),
    feed: list(raw.feed, ({ kind, name, prize, at }) => ({
      kind: kind === 'bogey' || kind === 'free' ? (kind as 'bogey' | 'free') : ('win' as const),
      name: str(name, 'roaster'),
      prize: toPrizeId(prize),
      at: num(at),
    })),
    ticket: toTicket(raw.ticket),
    /** Claims that were wrong. At `maxBogeys` one only watches. */
    bogeys: num(raw.bogeys),
    maxBogeys: num(raw.maxBogeys, 3),
    xp: raw.xp !== false,
    freeDaub: numOrNull(raw.freeDaub),
  };
}

export type TambolaRoom = ReturnType<typeof toTambola>;

/** 12 and 21 are a pair. Null where the other one is no number of the game. */
export function mirrorOf(n: number): number | null {
  const [tens, units] = [Math.floor(n / 10), n % 10];
  const mirror = 10 * units + tens;
  return n >= 12 && units !== 0 && tens !== units && mirror <= 90 ? mirror : null;
}
