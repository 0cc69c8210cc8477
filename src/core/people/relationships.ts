import { useEffect } from 'react';
import { create } from 'zustand';
import { expireFresh, invalidate } from '../cache/responseCache';
import type { Friendship } from '../records/profile';
import { objectOf } from '../records/readers';
import { Api } from '../rest/Api';
import { get } from '../rest/calls';
import { sameSession } from '../session/epoch';
import { createWishes } from '../wishes';
import { relationshipsPath } from './relationshipRoutes';

/**
 * What the signed-in user is to each person, shared by every friend button. `outgoing` and `incoming` are
 * requests; `hidden` is somebody out of reach, for whom no button shows.
 */
export type RelationshipState = 'friends' | 'incoming' | 'outgoing' | 'none' | 'hidden';

export type RelationshipAction = 'unfriend' | 'cancel' | 'accept' | 'add';

type States = Readonly<Record<string, RelationshipState>>;
type Times = Readonly<Record<string, number>>;

interface Relationships {
  map: States;
  /** When the state last changed on this phone. */
  touched: Times;
  /** When the server's state last came. */
  fetchedAt: Times;
}

const STALE_MS = 60_000;
const BATCH_DELAY_MS = 40;
const BATCH_SIZE = 100;
const GUARD_MS = 8000;

const EMPTY: Relationships = { map: {}, touched: {}, fetchedAt: {} };

/** All three are kept by user id in lower case. */
export const useRelStore = create<Relationships>()(() => EMPTY);

const keyOf = (userId: string) => userId.toLowerCase();

// Words

/** Profiles have words of their own. */
const FROM_FRIENDSHIP: Readonly<Record<Friendship, RelationshipState>> = {
  friends: 'friends',
  pending_in: 'incoming',
  pending_out: 'outgoing',
  blocked: 'hidden',
  none: 'none',
};
const TO_FRIENDSHIP: Readonly<Record<RelationshipState, Friendship>> = {
  friends: 'friends',
  incoming: 'pending_in',
  outgoing: 'pending_out',
  none: 'none',
  hidden: 'none',
};

export const fromFriendship = (friendship: Friendship | null | undefined): RelationshipState =>
  FROM_FRIENDSHIP[friendship ?? 'none'] ?? 'none';
export const toFriendship = (state: RelationshipState): Friendship => TO_FRIENDSHIP[state];

const LABELS: Partial<Record<RelationshipState, string>> = {
  friends: 'Friends ✓',
  outgoing: 'Requested ✓',
  incoming: '👋 Add back',
};
const ACTIONS: Partial<Record<RelationshipState, RelationshipAction>> = {
  friends: 'unfriend',
  outgoing: 'cancel',
  incoming: 'accept',
};

export const relLabel = (state: RelationshipState, noneLabel = 'Add friend'): string => LABELS[state] ?? noneLabel;
export const relAction = (state: RelationshipState): RelationshipAction => ACTIONS[state] ?? 'add';

/** What to show while a friend request is on its way. */
export function optimistic(current: RelationshipState): RelationshipState {
  if (current === 'none') return 'outgoing';
  return current === 'incoming' ? 'friends' : 'none';
}

// What the server says

interface FriendListEntry {
  id: string;
  status: string;
  outgoing?: boolean;
}

export function fromFriendList(entries: readonly FriendListEntry[]): Record<string, RelationshipState> {
  const stateOf = ({ status, outgoing }: FriendListEntry): RelationshipState => {
    if (status === 'accepted') return 'friends';
    return outgoing ? 'outgoing' : 'incoming';
  };
  return Object.fromEntries(entries.map((entry) => [keyOf(entry.id), stateOf(entry)]));
}

const SENT_STATES: readonly unknown[] = ['friends', 'incoming', 'outgoing', 'none'];

/** Whoever the server leaves out is out of reach. */
export const fromBatch = (ids: readonly string[], states: Readonly<Record<string, unknown>>): Record<string, RelationshipState> =>
  Object.fromEntries(ids.map((id) => [id, SENT_STATES.includes(states[id]) ? (states[id] as RelationshipState) : 'hidden']));

/** A change made here a moment ago stands: the answer may be older than it. */
export function mergeStates(current: States, touched: Times, incoming: States, now: number, guard = GUARD_MS): Record<string, RelationshipState> {
  const merged = { ...current };
  for (const [id, state] of Object.entries(incoming)) {
    if (now - (touched[id] ?? -Infinity) >= guard) merged[id] = state;
  }
  return merged;
}

/** Whom a tap is still on its way about stays as shown: the server hasn't heard of it. */
function merge(sent: States, asked?: number): void {
  const incoming = Object.fromEntries(Object.entries(sent).filter(([id]) => !wishes.pending(id)));
  const now = Date.now();
  const guard = asked === undefined ? GUARD_MS : now - asked;
  useRelStore.setState(({ map, touched, fetchedAt }) => ({
    map: mergeStates(map, touched, incoming, now, guard),
    fetchedAt: { ...fetchedAt, ...Object.fromEntries(Object.keys(incoming).map((id) => [id, now])) },
  }));
}

export const seedFriendList = (entries: readonly FriendListEntry[]): void => merge(fromFriendList(entries));
/** With the time when the server was asked, its answer also overrules what changed here shortly before that. */
export const seedOne = (userId: string, state: RelationshipState, asked?: number): void => merge({ [keyOf(userId)]: state }, asked);

// Asking, many people at a time

const waiting = new Set<string>();
let batchTimer: ReturnType<typeof setTimeout> | undefined;

async function fetchBatch(): Promise<void> {
  batchTimer = undefined;
  const ids = [...waiting];
  waiting.clear();
  const stillSigned = sameSession();
  for (let at = 0; at < ids.length && stillSigned(); at += BATCH_SIZE) {
    const slice = ids.slice(at, at + BATCH_SIZE);
    try {
      const { states } = await get(`${relationshipsPath()}?ids=${slice.join(',')}`);
      if (stillSigned()) merge(fromBatch(slice, objectOf(states)));
    } catch {
      // They stay as they are, and whoever shows them next asks again.
    }
  }
}

/** Asks for everyone whose state is missing or old. */
export function ensureRelationships(userIds: readonly string[], force = false): void {
  const { fetchedAt } = useRelStore.getState();
  const freshFrom = Date.now() - STALE_MS;
  for (const id of userIds.map(keyOf)) {
    if (/^[\da-f-]{36}$/.test(id) && (force || (fetchedAt[id] ?? 0) < freshFrom)) waiting.add(id);
  }
  if (waiting.size > 0) batchTimer ??= setTimeout(() => void fetchBatch(), BATCH_DELAY_MS);
}

export function useRelationship<Fallback = undefined>(
  userId: string | null | undefined,
  fallback?: Fallback,
): RelationshipState | Fallback {
  const key = keyOf(userId ?? '');
  const state = useRelStore(({ map }) => map[key]);
  useEffect(() => {
    if (key) ensureRelationships([key]);
  }, [key]);
  return state ?? (fallback as Fallback);
}

// Changes made here

function change(userId: string, state: RelationshipState): void {
  const key = keyOf(userId);
  useRelStore.setState(({ map, touched }) => ({
    map: { ...map, [key]: state },
    touched: { ...touched, [key]: Date.now() },
  }));
}

/** Records a state that another request has brought about. */
export function noteRelationship(userId: string, state: RelationshipState): void {
  change(userId, state);
  // What a friend may see and do stands on their profile.
  expireFresh('user:');
  invalidate('friends');
}

/** A state, and the request that brings it about. */
interface Wanted {
  state: RelationshipState;
  send?: () => Promise<RelationshipState>;
}

const wishes = createWishes<Wanted>({
  send: async (_key, { state, send }) => ({ state: send ? await send() : state }),
  show: (key, { state }) => change(key, state),
  same: (a, b) => a.state === b.state,
});

async function act(userId: string, current: RelationshipState, wanted: RelationshipState, send: () => Promise<RelationshipState>): Promise<RelationshipState> {
  const stillSigned = sameSession();
  const { state } = await wishes.ask(keyOf(userId), { state: current }, { state: wanted, send });
  if (stillSigned()) {
    expireFresh('user:'); // They may answer any moment.
    invalidate('friends');
    invalidate('lb:global:friends');
  }
  return state;
}

/** Sends a friend request, or accepts theirs. Gives "friends" or "outgoing". */
export const addFriend = (userId: string, current: RelationshipState): Promise<RelationshipState> =>
  act(userId, current, optimistic(current), async () => {
    const { status } = await Api.hi(userId);
    return status === 'accepted' ? 'friends' : 'outgoing';
  });

export async function cancelRequest(userId: string): Promise<void> {
  await act(userId, 'outgoing', 'none', async () => {
    await Api.cancelRequest(userId);
    return 'none';
  });
}

/** Ends the friendship, or declines their request. */
export async function removeFriend(userId: string, current: RelationshipState): Promise<void> {
  await act(userId, current, 'none', async () => {
    await Api.unfriend(userId);
    return 'none';
  });
}

export function resetRelationships(): void {
  clearTimeout(batchTimer);
  batchTimer = undefined;
  waiting.clear();
  wishes.reset();
  useRelStore.setState(EMPTY);
}
