import { createChance } from '@/core/chance';
import type { RoomEvent } from './frames';
import type { AnyLiveGame, Player } from './LiveGame';

/** For tests and simulations: a game at a table, without a room. */
export function dealTable({ start, act, tick, join, leave, silent, view, bot, lobby }: AnyLiveGame, bank: unknown, settings: object, people = 'abc', seed = 7) {
  const told: (RoomEvent & { to?: string })[] = [];
  const events: RoomEvent[] = [];
  let players: Player[] = people.split('').map((id) => ({ id, name: id.toUpperCase(), bot: false, away: false }));
  let watchers: string[] = [];
  let now = 1000;
  const chance = createChance(seed);
  const at = () => ({
    players,
    watchers,
    settings,
    bank,
    now,
    hostId: 'a',
    chance,
    seen: new Set<string>(),
    event: (event: RoomEvent) => void events.push(event),
    tell: (frame: RoomEvent, { to }: { to?: string } = {}) => void told.push({ ...frame, ...(to && { to }) }),
    refuse(reason: string): never {
      throw new Error(reason);
    },
  });
  let state = start(at(), null);
  return {
    told,
    events,
    state: () => state,
    // oxlint-disable-next-line typescript/no-explicit-any -- Each game shows something else.
    see: (who: string) => view(state, who, at()) as any,
    play: (verb: string, who: string, fields: object = {}) => (state = act[verb]!(state, { ...fields, who }, at())),
    /** What the game's own bot would do. */
    think: (who: string) => bot?.({ settings, ...lobby?.(settings, players, state), ...view(state, who, at()) }, who, at()) ?? null,
    wait: (ms: number) => void (now += ms),
    now: () => now,
    tick() {
      now = Math.max(now, state.due!);
      state = tick!(state, at());
    },
    comes(who: string) {
      players = [...players, { id: who, name: who.toUpperCase(), bot: false, away: false }];
      state = join!(state, who, at());
    },
    watches: (who: string) => void (watchers = [...watchers, who]),
    /** Their phone dies, and they keep their seat. */
    drops(who: string) {
      players = players.map((player) => (player.id === who ? { ...player, away: true } : player));
      state = silent?.(state, at()) ?? state;
    },
    goes(who: string) {
      players = players.filter(({ id }) => id !== who);
      state = leave?.(state, who, at()) ?? state;
    },
  };
}
