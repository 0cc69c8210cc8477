/*
 * Turns what the server sends about a squad into a checked `SquadView`, and derives from it what
 * the screens say and offer. `parseView` comes first: the functions after it rely on valid codes,
 * known games and votes cast by members. They keep no state of their own; the viewer's id, the
 * room on screen, the time and the dismissed marks are passed in. Votes are handled as plain
 * records that get replaced, not changed.
 */
import { isObject, list, num, numOrNull, objectOf, str, strOrNull, texts } from '@/core/records/readers';
import { isRoomGame, roomRoute } from '@/nav/roomGames';

/** The games that a squad can hop to. */
export const SQUAD_GAMES = [
  'party', 'chits', 'tambola', 'atlas', 'auction', 'bingo', 'guess', 'cricket', 'court', 'movie-auction', 'deck', 'boxes', 'xox',
  'draw', 'snakes', 'ludo',
] as const; // prettier-ignore
export type SquadGame = (typeof SQUAD_GAMES)[number];

/**
 * Five minutes, counted from the end of a game.
 */
export const BACK_TO_SQUAD_MS = 300_000;

export interface SquadMemberRoom {
  game: SquadGame;
  code: string;
  title: string;
  emoji: string;
}

export interface SquadMember {
  id: string;
  name: string;
  avatarUrl: string | null;
  isHost: boolean;
  /**
   * Whatever else the server sends is read as `away`.
   */
  presence: 'online' | 'in-game' | 'away';
  /**
   * Can be null even for somebody `in-game`, namely when their game is none a squad can hop to.
   */
  room: SquadMemberRoom | null;
}

/** The game that the squad plays, or played last. */
export interface SquadActivity extends SquadMemberRoom {
  id: string;
  mode: string;
  startedBy: { id: string; name: string };
  startedAt: number;
  joined: string[];
  /** Who answered "not now". */
  passed: string[];
  /**
   * An ended game stays in the view as the last one played, so a present activity doesn't mean a
   * running game.
   */
  ended: boolean;
  endedAt: number | null;
  /** Offered to everybody, and waiting for answers. */
  proposal: boolean;
  /** Who is in its room now. */
  playing: string[];
}

/** Who wants what next: ids of members by pick. */
export type SquadVotes = Readonly<Record<string, readonly string[]>>;

export interface SquadView {
  code: string;
  name: string;
  hostId: string;
  max: number;
  members: SquadMember[];
  activity: SquadActivity | null;
  expiresAt: number;
  votes: SquadVotes;
}

export interface SquadBarAction {
  kind: 'pick' | 'continue' | 'join';
  label: string;
}

export const isSquadGame = (value: unknown): value is SquadGame => SQUAD_GAMES.some((game) => game === value);
/**
 * Six characters from A–Z and 2–9. `storedCode` in the store tests the same pattern; keep both
 * alike.
 */
export const isSquadCode = (value: unknown): value is string => typeof value === 'string' && /^[A-Z2-9]{6}$/.test(value);

function toRoom(value: unknown): SquadMemberRoom | null {
  const { game, code, title, emoji } = objectOf(value);
  // Without a known game and a valid code there is nothing to join, so the room is dropped whole;
  // a missing title or emoji only gets a default.
  return isSquadGame(game) && isSquadCode(code) ? { game, code, title: str(title, 'Live game'), emoji: str(emoji, '🎮') } : null;
}

function toActivity(value: unknown): SquadActivity | null {
  const room = toRoom(value);
  // An activity stands or falls with its room.
  if (!room) return null;
  const { id, mode, startedBy, startedAt, joined, passed, ended, endedAt, proposal, playing } = objectOf(value);
  const by = objectOf(startedBy);
  return {
    ...room,
    id: str(id),
    mode: str(mode),
    startedBy: { id: str(by.id), name: str(by.name, 'roaster') },
    startedAt: num(startedAt),
    joined: texts(joined),
    passed: texts(passed),
    ended: ended === true,
    endedAt: numOrNull(endedAt),
    proposal: proposal === true,
    playing: texts(playing),
  };
}

/** The squad as the server describes it; null when it is none. */
export function parseView(value: unknown): SquadView | null {
  const { code, name, hostId, max, members: sent, activity, expiresAt, votes } = objectOf(value);
  // Only a bad code rejects the whole view; other bad fields fall back or are left out.
  if (!isSquadCode(code)) return null;
  // A member without an id goes, as votes, answers and "is it me" all compare ids.
  const members = list(sent, (member): SquadMember => ({
    id: str(member.id),
    name: str(member.name, 'roaster'),
    avatarUrl: strOrNull(member.avatarUrl),
    isHost: member.isHost === true,
    presence: member.presence === 'online' || member.presence === 'in-game' ? member.presence : 'away',
    room: toRoom(member.room),
  })).filter(({ id }) => id);
  // Votes count only for those still in the squad, so this needs the filtered members.
  const ids = new Set(members.map(({ id }) => id));
  // Strangers are removed before the empty picks are: `xox: ['gone']` first becomes an empty list
  // and then disappears.
  const counted = Object.entries(isObject(votes) ? votes : {})
    .map(([pick, voters]) => [pick, texts(voters).filter((id) => ids.has(id))] as const)
    .filter(([pick, voters]) => /^[a-z0-9-]{1,32}$/.test(pick) && voters.length > 0);
  return {
    code,
    name: str(name).trim() || 'Your squad',
    hostId: str(hostId),
    max: num(max, 8),
    members,
    activity: toActivity(activity),
    expiresAt: num(expiresAt),
    votes: Object.fromEntries(counted),
  };
}

/**
 * Strips one leading `@`, so that callers can add their own or none.
 */
const bare = (name: string) => name.replace(/^@/, '');
/**
 * Also narrows the type: past this check the activity is neither null nor ended.
 */
const isOn = (activity: SquadActivity | null): activity is SquadActivity => activity !== null && !activity.ended;

/**
 * Somebody in a game counts as online too.
 */
export const onlineCount = ({ members }: SquadView): number => members.filter(({ presence }) => presence !== 'away').length;

export function presenceLabel({ presence, room }: SquadMember): string {
  if (presence === 'in-game') return room ? `In ${room.title}` : 'In a game';
  return presence === 'online' ? 'Online' : 'Away';
}

export function heroLine(view: SquadView): string {
  const { activity } = view;
  const doing = !activity ? 'picking a game' : activity.ended ? `${activity.title} just ended` : `playing ${activity.title}`;
  return `${onlineCount(view)} online · ${doing}`;
}

/** What the dock says under the squad's name; `brief` where there is only room for the game. */
export function dockLine(view: SquadView, brief = false): string {
  const { activity } = view;
  const online = `${onlineCount(view)} online · `;
  if (!activity) return `${online}pick a game`;
  const { emoji, title, playing, ended } = activity;
  const game = ended ? `${title} done` : `${emoji} ${title}`;
  // After this point come the online count and the number of players, for which `brief` has no
  // room.
  if (brief) return game;
  // For example "3 online · 🎲 Ludo · 2 in"; the last part goes when the game is over or its room
  // is empty.
  return `${online}${game}${!ended && playing.length ? ` · ${playing.length} in` : ''}`;
}

export function activityLine({ activity }: SquadView): string {
  if (!activity) return 'Pick a game to play together';
  const { title, emoji, ended, playing } = activity;
  if (ended) return `${title} done · pick the next game`;
  return `${emoji} ${title} · ${playing.length ? `${playing.length} playing` : 'waiting for players'}`;
}

/** Who sits in a room. */
export function roomLabel(members: readonly { id: string; name: string }[], me: string): string {
  if (members.length <= 1) return 'Just you here';
  if (members.length > 2) return `${members.length} in the room`;
  // Exactly two are left here. The other one is found by id, as `me` may be either; should both
  // ids equal `me`, the second entry is taken.
  return `You & ${bare((members.find(({ id }) => id !== me) ?? members[1]!).name)} in the room`;
}

export const startedLine = ({ startedBy: { id, name }, title }: SquadActivity, me: string): string =>
  `${id === me ? 'You' : `@${bare(name)}`} started ${title}`;

export function lastGameLine({ joined, startedAt, endedAt }: SquadActivity): string {
  // 0 stands for an unknown length and hides the minutes: no end, or one not after the start.
  // Otherwise at least 1, so 200 seconds give 3 and 10 seconds give 1.
  const minutes = endedAt && endedAt > startedAt ? Math.max(1, Math.round((endedAt - startedAt) / 60_000)) : 0;
  return `${joined.length} played${minutes ? ` · ${minutes} min` : ''}`;
}

/** What one can do now; null for whoever is in the squad's game. `room` is the code of the room on screen. */
export function barAction({ activity }: SquadView, me: string, room: string | null): SquadBarAction | null {
  if (!isOn(activity)) return { kind: 'pick', label: activity ? 'Pick next' : 'Pick a game' };
  // Must come before the `joined` check, or those already in the room would be told to continue.
  if (room === activity.code) return null;
  if (activity.joined.includes(me)) return { kind: 'continue', label: 'Continue' };
  return { kind: 'join', label: activity.playing.length ? 'Join' : 'Rejoin' };
}

/** The game that somebody else started and that one hasn't answered. */
export function proposalFor(view: SquadView | null, me: string, room: string | null, dismissed: readonly string[]): SquadActivity | null {
  const activity = view?.activity ?? null;
  if (!isOn(activity) || !activity.proposal) return null;
  const { id, code, startedBy, joined, passed } = activity;
  // `dismissed` holds the answer on this phone, so the offer closes before the server's view lists
  // it under `joined` or `passed`.
  const answered = startedBy.id === me || joined.includes(me) || passed.includes(me) || dismissed.includes(id);
  return answered || room === code ? null : activity;
}

/**
 * Offers and calls back share the `dismissed` list. The prefix keeps them apart: having answered
 * `g1` doesn't silence the call back after it.
 */
export const endMark = (activityId: string): string => `end:${activityId}`;

/** The game after which one is called back to the squad. */
export function backToSquadFor(
  view: SquadView | null,
  me: string,
  room: string | null,
  now: number,
  dismissed: readonly string[],
): SquadActivity | null {
  const activity = view?.activity;
  // Nobody is called away while any room is on screen.
  if (!activity?.ended || !activity.endedAt || room !== null) return null;
  if (!activity.joined.includes(me) || dismissed.includes(endMark(activity.id))) return null;
  // At exactly 300,000 ms the call is over.
  return now - activity.endedAt < BACK_TO_SQUAD_MS ? activity : null;
}

/**
 * Compared as whole paths: `/play` has the dock, a page below it such as `/play/x` gets the pill.
 */
const DOCK_PATHS = ['/', '/index', '/buzz', '/channels', '/play', '/shop', '/profile'];
/**
 * Compared with the first segment only, so `/dm/a` is covered by `dm`, and `channel` doesn't catch
 * `/channels`.
 */
const HIDDEN_ON = ['squad', 'dm', 'compose', 'checkout', 'onboarding', 'play-search', 'voice', 'sign-in', 'ref', 'channel'];

export function barPlacement(path: string): 'dock' | 'pill' | 'hidden' {
  if (DOCK_PATHS.includes(path || '/')) return 'dock';
  const first = path.split('/').find(Boolean) ?? '';
  // A first segment in brackets, as in `/(auth)/x`, is a route group and hides the bar.
  return first.startsWith('(') || HIDDEN_ON.includes(first) ? 'hidden' : 'pill';
}

const RANK = { online: 0, 'in-game': 1, away: 2 };

/** The faces that fit, and how many others there are. */
export function stackOf(members: readonly SquadMember[], limit = 4): { shown: SquadMember[]; extra: number } {
  // Past the limit one place is kept free for the count: four members show four faces, five show
  // three and "2 more". Equal presence keeps the given order, since the sort is stable.
  const shown = members.toSorted((a, b) => RANK[a.presence] - RANK[b.presence]).slice(0, members.length > limit ? limit - 1 : limit);
  return { shown, extra: members.length - shown.length };
}

/**
 * A game without a room route leads to the play page instead.
 */
export const squadRoomPath = (game: string, code: string): string => (isRoomGame(game) ? roomRoute(game, code) : `/play`);

/** The squad game behind a link, and the mode that it names. */
export function parseGameHref(href: string): { game: SquadGame; mode: string } | null {
  // Only one path segment with an optional query matches, so a link into a room, `/ludo/ABCDEF`,
  // gives null.
  const [, game, query = ''] = /^\/([a-z-]+)(?:\?(.*))?$/.exec(href) ?? [];
  // `mode` has to open the query or follow an `&`, so `xmode=a` isn't taken for it. A missing or
  // capitalised mode becomes ''.
  return isSquadGame(game) ? { game, mode: /(?:^|&)mode=([a-z0-9-]{1,32})/.exec(query)?.[1] ?? '' } : null;
}

/**
 * Only too few people make a pick unfit. Five people and a 2–4 game still fit, with the chip "up
 * to 4"; three people see "2–4 players".
 */
export function fitFor(min: number, max: number, size: number): { fits: boolean; chip: string } {
  if (size < min) return { fits: false, chip: `needs ${min}+` };
  if (size > max) return { fits: true, chip: `up to ${max}` };
  return { fits: true, chip: `${min === max ? min : `${min}–${Math.min(max, 50)}`} players` };
}

/** The picks that lead, and by how many votes. */
export function topVotes(votes: SquadVotes): { picks: string[]; count: number } {
  const count = Math.max(0, ...Object.values(votes).map(({ length }) => length));
  // Ties all lead: two votes each for `ludo` and `xox` return both, with count 2. Without votes
  // the list is empty.
  return { picks: count ? Object.keys(votes).filter((pick) => votes[pick]!.length === count) : [], count };
}

/**
 * Takes the first match, which suffices as `votesAfter` leaves a member one vote.
 */
export const myVote = (votes: SquadVotes, me: string): string | null => Object.keys(votes).find((pick) => votes[pick]!.includes(me)) ?? null;

/** The votes after one tap: the same pick again takes the vote back. */
export function votesAfter(votes: SquadVotes, me: string, pick: string | null): SquadVotes {
  // Removes `me` everywhere first, so a new pick moves the vote. The tap that takes it back is
  // recognised in `voteNext`, which passes null; the same pick passed here would just be cast
  // again. New arrays are made, so the view in the store stays as it was.
  const others = Object.fromEntries(Object.entries(votes).map(([id, voters]) => [id, voters.filter((voter) => voter !== me)]));
  if (pick) others[pick] = [...(others[pick] ?? []), me];
  // Keeps the rule of `parseView` that a listed pick has at least one voter.
  return Object.fromEntries(Object.entries(others).filter(([, voters]) => voters.length > 0));
}
