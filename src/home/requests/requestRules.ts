/*
 * Sorts the friend list and the leaderboard requests into the rows of the two request tabs. These
 * are plain functions that return new arrays and leave their input alone, so they can be used on
 * cached lists. Both sources become one `RequestItem` type, whose `kind` tells which data a row
 * carries.
 */
import type { LeaderboardRequest } from '@/core/play/leaderboard';
import type { FriendListItem } from '@/core/rest/apiPeople';

/**
 * The order matters: the index here is the page number used for swiping, so 0 is received. `as
 * const` keeps the keys literal, from which `RequestTab` is derived.
 */
export const REQUEST_TABS = [
  { key: 'received', label: 'Received' },
  { key: 'sent', label: 'Sent' },
] as const;

export type RequestTab = (typeof REQUEST_TABS)[number]['key'];

/** People on the leaderboard have no name until they accept. */
export type RequestItem = { kind: 'friend'; friend: FriendListItem } | { kind: 'anon'; request: LeaderboardRequest };

/**
 * Being pending is not enough, since the same list also holds requests the user sent. An accepted
 * friend lands in neither filter.
 */
export const receivedRequests = (list: readonly FriendListItem[]): FriendListItem[] =>
  list.filter(({ status, outgoing }) => status === 'pending' && !outgoing);

export const sentRequests = (list: readonly FriendListItem[]): FriendListItem[] =>
  list.filter(({ status, outgoing }) => status === 'pending' && outgoing);

/**
 * An id that is not in the list gives an equal copy, and an id that occurs twice loses both
 * entries.
 */
export const withoutPerson = <Person extends { id: string }>(list: readonly Person[], id: string): Person[] =>
  list.filter((person) => person.id !== id);

/**
 * The prefix keeps a leaderboard handle from colliding with a friend's id in the same list: handle
 * `h1` becomes `a:h1`, while a friend with id `h1` stays `h1`.
 */
export const requestKey = (item: RequestItem): string => (item.kind === 'anon' ? `a:${item.request.handle}` : item.friend.id);

const friendRow = (friend: FriendListItem): RequestItem => ({ kind: 'friend', friend });

/** What each tab lists. */
export const requestPages = (
  friends: readonly FriendListItem[],
  anonymous: readonly LeaderboardRequest[],
): Record<RequestTab, RequestItem[]> => ({
  received: receivedRequests(friends).map(friendRow),
  sent: [...sentRequests(friends).map(friendRow), ...anonymous.map((request): RequestItem => ({ kind: 'anon', request }))],
});
