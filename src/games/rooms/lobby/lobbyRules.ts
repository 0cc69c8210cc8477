import type { MascotId } from '@/art/mascot/mascotIds';
import { serverNow } from '@/core/serverClock';

export interface LobbyPlayer {
  id: string;
  name: string;
  ready: boolean;
  bot?: boolean;
  /** False means away. */
  online?: boolean;
  mascot?: MascotId;
  photo?: string | null;
  color?: string;
  /** The second line under the name, such as a seat's colour. */
  label?: string;
}

export interface LobbyInput {
  /** In the order of their seats, the host among them. */
  players: readonly LobbyPlayer[];
  hostId: string;
  me: string;
  /** My own readiness as the screen knows it, before the room has answered. */
  meReady?: boolean;
  /** Nobody has to say that they are ready. */
  noReady?: boolean;
  minPlayers: number;
  maxPlayers?: number;
  roomSize?: number;
  /** False once the room has left its lobby. */
  lobby?: boolean;
  /** False when the host has to wait for everybody. */
  allowForce?: boolean;
}

export interface LobbyTopState {
  mode: 'none' | 'host-empty' | 'host-can-start' | 'host-waiting' | 'guest-ready' | 'guest-not-ready';
  joined: number;
  ready: number;
  canStart: boolean;
  startAnyway: boolean;
  need: number;
  open: number;
  over: number;
}

export interface ReadyGateState {
  mode: 'none' | 'host-waiting' | 'host-ready' | 'toggle' | 'cta';
  waiting: number;
  total: number;
}

const isReady = ({ id, ready }: LobbyPlayer, { me, meReady }: Pick<LobbyInput, 'me' | 'meReady'>) =>
  id === me && meReady !== undefined ? meReady : ready;

export function readyGate(input: Pick<LobbyInput, 'lobby' | 'players' | 'hostId' | 'me' | 'meReady'>): ReadyGateState {
  const { lobby, players, hostId, me } = input;
  const waiting = players.filter((player) => player.id !== hostId && !player.bot && !isReady(player, input)).length;
  const mode = (): ReadyGateState['mode'] => {
    if (lobby === false || !me) return 'none';
    if (me === hostId) return waiting > 0 ? 'host-waiting' : 'host-ready';
    const mine = players.find(({ id }) => id === me);
    if (!mine) return 'none';
    return isReady(mine, input) ? 'toggle' : 'cta';
  };
  return { mode: mode(), waiting, total: players.length };
}

export const waitingLine = (count: number): string =>
  count <= 0 ? "Everyone's ready" : `Waiting for ${count} ${count === 1 ? 'player' : 'players'} to get ready`;

export function lobbyTop(input: LobbyInput): LobbyTopState {
  const { players, hostId, me, noReady = false, minPlayers, maxPlayers = 0, roomSize = 0, lobby, allowForce } = input;
  const guests = players.filter(({ id }) => id !== hostId);
  const ready = guests.filter((guest) => noReady || guest.bot || isReady(guest, input)).length;
  const seated = players.length;
  const need = Math.max(0, Math.max(1, minPlayers) - seated);
  const over = maxPlayers > 0 ? Math.max(0, seated - maxPlayers) : 0;
  const fits = need === 0 && over === 0;
  const state: LobbyTopState = {
    mode: 'none',
    joined: guests.length,
    ready,
    canStart: fits,
    startAnyway: false,
    need,
    open: Math.max(0, roomSize - seated),
    over,
  };
  if (lobby === false || !me) return state;
  if (me === hostId) {
    if (guests.length === 0) return { ...state, mode: 'host-empty' };
    const all = ready === guests.length;
    if (fits && all) return { ...state, mode: 'host-can-start' };
    const canStart = fits && (all || allowForce !== false);
    return { ...state, mode: 'host-waiting', canStart, startAnyway: canStart && !all };
  }
  const mine = players.find(({ id }) => id === me);
  if (!mine) return state;
  return { ...state, mode: noReady || mine.bot || isReady(mine, input) ? 'guest-ready' : 'guest-not-ready' };
}

export function lobbyStatusLine({ joined, ready }: Pick<LobbyTopState, 'joined' | 'ready'>, noReady = false): string {
  if (joined === 0) return 'Waiting for friends to join';
  return noReady ? `${joined} joined` : `${joined} joined · ${ready} ready`;
}

export interface SizePill {
  n: number;
  disabled: boolean;
}

export function sizePills(minPlayers: number, maxPlayers: number, seated: number): SizePill[] {
  if (maxPlayers <= minPlayers) return [];
  const most = Math.min(maxPlayers, minPlayers + 9);
  return Array.from({ length: most - minPlayers + 1 }, (_, i) => ({ n: minPlayers + i, disabled: minPlayers + i < seated }));
}

export const defaultRoomSize = (minPlayers: number, maxPlayers: number): number => Math.max(minPlayers, Math.min(maxPlayers, 4));

export function effectiveRoomSize(roomSize: number | null | undefined, minPlayers: number, maxPlayers: number, seated: number): number {
  const fits = Number.isInteger(roomSize) && roomSize! >= minPlayers && roomSize! <= maxPlayers;
  return Math.min(maxPlayers, Math.max(seated, fits ? roomSize! : defaultRoomSize(minPlayers, maxPlayers)));
}

const players = (count: number) => `${count} PLAYER${count === 1 ? '' : 'S'}`;

export function startButtonLabel({ over, need }: Pick<LobbyTopState, 'over' | 'need'>, seated: number, label = 'START GAME'): string {
  if (over > 0) return `${over} TOO MANY · REMOVE SOMEONE`;
  if (need > 0) return `NEED ${need} MORE PLAYER${need === 1 ? '' : 'S'}`;
  return label.includes('·') ? label : `${label} · ${players(seated)}`;
}

/** The first open invite of everybody who isn't here yet. */
export function pendingInvites<Invite extends { status: string; expiresAt: string; other: { id: string } }>(
  invites: readonly Invite[],
  seatedIds: readonly string[],
  now = serverNow(),
): Invite[] {
  const known = new Set(seatedIds);
  return invites.filter(({ status, other, expiresAt }) => {
    if (status !== 'pending' || known.has(other.id)) return false;
    // A time that can't be read never passes.
    if (expiresAt && Date.parse(expiresAt) <= now) return false;
    known.add(other.id);
    return true;
  });
}

export interface RematchTally {
  yes: string[];
  waiting: string[];
  away: string[];
  total: number;
}

export function rematchTally(everybody: readonly LobbyPlayer[], rematch: readonly string[], me: string): RematchTally {
  const people = everybody.filter(({ bot }) => !bot);
  const names = (fits: (player: LobbyPlayer) => boolean) => people.filter(fits).map(({ id, name }) => (id === me ? 'You' : name));
  const asked = ({ id }: LobbyPlayer) => rematch.includes(id);
  return {
    yes: names(asked),
    waiting: names((player) => !asked(player) && player.online !== false),
    away: names((player) => !asked(player) && player.online === false),
    total: people.length,
  };
}
