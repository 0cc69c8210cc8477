/*
 * Turns loosely typed answers about roasts and roast threads into complete records, and works out
 * the wording and permissions that follow from them. The parsers read field by field and put a
 * default where a value does not fit, so components can use the records without checking them
 * again. A thread in the list and an opened thread go through the same summary step and therefore
 * agree on the fields they share. Nothing here keeps state or reads the clock; the send check gets
 * the time from its caller.
 */
import { isObject, list, objectOf, type Raw, records, strOrNull, text, texts } from '@/core/records/readers';
import { count, DAILY_ROAST_CAP, parseQuota, type RoastQuota } from '@/core/records/roastQuota';
import type { RoastKind } from './cardRules';

/**
 * parseThread falls back on the first two limits when the answer brings none, so an opened thread
 * may carry other numbers than these. threadSendCheck and the reply box use these constants
 * directly.
 */
export const THREAD_LIMITS = { msgMax: 280, preRevealMax: 6, perHour: 30, minGapMs: 1000 } as const;

const NOBODY = 'Mystery Roaster';
/**
 * Any value but the exact word 'roast' counts as a laugh, so an unknown kind gets the milder
 * wording.
 */
const toKind = (raw: unknown): RoastKind => (raw === 'roast' ? 'roast' : 'laugh');

/** A laugh or roast that somebody sent about the user's card. */
export interface InboxItem {
  id: string;
  kind: RoastKind;
  targetKind: 'meme' | 'prompt';
  prompt: string | null;
  quote: string | null;
  comment: string | null;
  createdAt: string;
  seen: boolean;
  replied: boolean;
  threadId: string | null;
  from: { alias: string; seed: number };
}

export interface RoastInbox {
  available: boolean;
  items: InboxItem[];
  quota: RoastQuota;
}

/**
 * Flags are compared with true itself, so a 1 or the word 'true' reads as false. A sender without
 * an alias goes by the NOBODY name.
 */
function toItem(raw: Raw): InboxItem {
  const from = objectOf(raw.from);
  return {
    id: text(raw.id),
    kind: toKind(raw.kind),
    targetKind: raw.target_kind === 'meme' ? 'meme' : 'prompt',
    prompt: strOrNull(raw.prompt),
    quote: strOrNull(raw.quote),
    comment: strOrNull(raw.comment),
    createdAt: text(raw.created_at),
    seen: raw.seen === true,
    replied: raw.replied === true,
    threadId: strOrNull(raw.thread_id),
    from: { alias: text(from.alias, NOBODY), seed: count(from.seed, 0) },
  };
}

/**
 * The inbox counts as available unless the answer says false outright. Without a readable quota
 * the user is shown the whole daily allowance, with nothing used and no nudge.
 */
export function parseInbox(raw: unknown): RoastInbox {
  const { available, items, quota } = objectOf(raw);
  return {
    available: available !== false,
    items: records(items, toItem),
    quota: parseQuota(quota) ?? { cap: DAILY_ROAST_CAP, used: 0, left: DAILY_ROAST_CAP, unanswered: 0, nudge: false },
  };
}

export const inboxHeadline = ({ from, kind, targetKind }: InboxItem): string =>
  `${from.alias} ${kind === 'roast' ? 'roasted' : 'laughed at'} your ${targetKind === 'meme' ? 'favourite meme' : 'take'}`;

/** The other person: an alias until the two have been revealed to each other. */
export interface ThreadPeer {
  revealed: boolean;
  alias: string | null;
  seed: number;
  /**
   * This and the two fields below stay null until the reveal, whatever was sent.
   */
  otherId: string | null;
  username: string | null;
  avatarUrl: string | null;
}

const COOLING = ['warm', 'cooling', 'cooled'] as const;
type Cooling = (typeof COOLING)[number];

export interface ThreadSummary {
  id: string;
  peer: ThreadPeer;
  last: string | null;
  lastAt: string | null;
  mineLast: boolean;
  revealed: boolean;
  closed: boolean;
  /** The two talk in direct messages now. */
  converted: boolean;
  friends: boolean;
  total: number;
  /**
   * Left out when no word was sent; a word outside COOLING becomes 'warm'.
   */
  cooling?: Cooling;
  /** Days in a row. */
  streak?: number;
}

/**
 * Keeps either the alias or the identity, never both. Before the reveal, a username that came
 * along is dropped here, so no component can show it early; afterwards the alias is null.
 */
function toPeer(sent: unknown): ThreadPeer {
  const raw = objectOf(sent);
  const revealed = raw.revealed === true;
  return {
    revealed,
    alias: revealed ? null : text(raw.alias, NOBODY),
    seed: count(raw.seed, 0),
    otherId: revealed ? strOrNull(raw.other_id) : null,
    username: revealed ? strOrNull(raw.username) : null,
    avatarUrl: revealed ? strOrNull(raw.avatar_url) : null,
  };
}

/**
 * Spreading false adds nothing, so cooling and streak are missing keys, not undefined ones, when
 * they were not sent. The thread's revealed flag and the peer's own are read from separate fields;
 * peerName goes by the peer's.
 */
export const toSummary = (raw: Raw): ThreadSummary => ({
  id: text(raw.id),
  peer: toPeer(raw.peer),
  last: strOrNull(raw.last),
  lastAt: strOrNull(raw.last_at),
  mineLast: raw.mine_last === true,
  revealed: raw.revealed === true,
  closed: raw.closed === true,
  converted: raw.converted === true,
  friends: raw.friends === true,
  total: count(raw.total, 0),
  ...(typeof raw.cooling === 'string' && { cooling: COOLING.find((word) => word === raw.cooling) ?? 'warm' }),
  ...(raw.streak !== undefined && raw.streak !== null && { streak: count(raw.streak, 0) }),
});

export interface ThreadList {
  available: boolean;
  threads: ThreadSummary[];
}

export function parseThreads(raw: unknown): ThreadList {
  const { available, threads } = objectOf(raw);
  return { available: available !== false, threads: records(threads, toSummary) };
}

export interface ThreadMessage {
  id: string;
  mine: boolean;
  body: string;
  kind: 'game' | 'text';
  game: { game: string; code: string } | null;
  createdAt: string;
}

/** The reaction that opened a thread. */
export interface ThreadOrigin {
  kind: RoastKind;
  prompt: string | null;
  quote: string | null;
  comment: string | null;
  mine: boolean;
}

export interface ThreadDetail extends ThreadSummary {
  hiSent: boolean;
  hiReceived: boolean;
  messages: ThreadMessage[];
  openers: string[];
  dmUserId: string | null;
  /**
   * The limits of this thread, which threadMode uses instead of THREAD_LIMITS.
   */
  msgMax: number;
  preRevealMax: number;
  origin: ThreadOrigin | null;
  feedback?: { ask: boolean };
}

/**
 * An invite needs both the kind 'game' and a code that is a string. Without the code the message
 * is turned into plain text, so kind 'game' and a filled game field go together.
 */
function toMessage(raw: Raw): ThreadMessage {
  const { game, code } = objectOf(raw.meta);
  const invite = raw.kind === 'game' && typeof code === 'string' ? { game: text(game, 'xox'), code } : null;
  return { id: text(raw.id), mine: raw.mine === true, body: text(raw.body), kind: invite ? 'game' : 'text', game: invite, createdAt: text(raw.created_at) };
}

const toOrigin = (raw: Raw): ThreadOrigin => ({
  kind: toKind(raw.kind),
  prompt: strOrNull(raw.prompt),
  quote: strOrNull(raw.quote),
  comment: strOrNull(raw.comment),
  mine: raw.mine === true,
});

/**
 * Summary and detail fields lie side by side in one answer, which is why the same object goes to
 * toSummary. At most three openers are kept. The feedback key exists only if an object was sent
 * for it.
 */
export function parseThread(sent: unknown): ThreadDetail {
  const raw = objectOf(sent);
  const limits = objectOf(raw.limits);
  return {
    ...toSummary(raw),
    hiSent: raw.hi_sent === true,
    hiReceived: raw.hi_received === true,
    messages: list(raw.messages, toMessage),
    openers: texts(raw.openers).slice(0, 3),
    dmUserId: strOrNull(raw.dm_user_id),
    msgMax: count(limits.msg_max, THREAD_LIMITS.msgMax),
    preRevealMax: count(limits.pre_reveal_max, THREAD_LIMITS.preRevealMax),
    origin: isObject(raw.origin) ? toOrigin(raw.origin) : null,
    ...(isObject(raw.feedback) && { feedback: { ask: raw.feedback.ask === true } }),
  };
}

/**
 * A revealed peer without a username has no alias either, since toPeer cleared it, and ends up as
 * NOBODY.
 */
export function peerName({ revealed, username, alias }: ThreadPeer): string {
  return revealed && username ? `@${username}` : (alias ?? NOBODY);
}

/**
 * The order decides: a thread that is both converted and closed is still 'dm'. Before the reveal
 * the total is held against the limit, so with a limit of 6 a total of 5 gives 'compose' and 6
 * gives 'full'. After the reveal the total no longer matters.
 */
export function threadMode({ converted, revealed, friends, closed, total, preRevealMax }: ThreadDetail): 'dm' | 'closed' | 'compose' | 'full' {
  if (converted || (revealed && friends)) return 'dm';
  if (closed) return 'closed';
  return revealed || total < preRevealMax ? 'compose' : 'full';
}

/**
 * Judges by the messages it is given, not by total. With none, or with both sides present but no
 * reveal yet, the general hint at the end applies.
 */
export function revealHint({ revealed, messages }: Pick<ThreadDetail, 'revealed' | 'messages'>): string {
  if (revealed) return 'Revealed! You roasted each other. Say hi to keep it going';
  const mine = messages.some((message) => message.mine);
  const theirs = messages.some((message) => !message.mine);
  if (mine && !theirs) return 'One reply from them reveals you both.';
  if (theirs && !mine) return 'Send one roast back and you are both revealed.';
  return 'One message each reveals you both. Text only, keep it about the joke.';
}

export const VIBE_OPTIONS = [
  { value: 'yes', label: 'Yes' },
  { value: 'meh', label: 'Meh' },
  { value: 'no', label: 'Not my humour' },
] as const;

interface Sending {
  closed: boolean;
  revealed: boolean;
  total: number;
  mineLastHour: number;
  /**
   * Null when the user has written nothing yet, which skips the gap check. Otherwise milliseconds
   * on the same clock as now.
   */
  lastMineAt: number | null;
  now: number;
}

const refused = (error: string, code: 409 | 429) => ({ ok: false, error, code }) as const;

/** Whether another message may go into a thread now. */
export function threadSendCheck({ closed, revealed, total, mineLastHour, lastMineAt, now }: Sending) {
  // State comes before pace: a closed or full thread answers 409 even if the user is also too
  // fast. With 29 messages in the last hour another may go, with 30 it may not. With the last one
  // at 5000, a try at 5999 is refused and one at 6000 passes.
  const { preRevealMax, perHour, minGapMs } = THREAD_LIMITS;
  if (closed) return refused('This roast thread is closed.', 409);
  if (!revealed && total >= preRevealMax) return refused('This thread is full. Say hi to keep talking once you are revealed.', 409);
  const rests = mineLastHour < perHour && (lastMineAt === null || now - lastMineAt >= minGapMs);
  return rests ? ({ ok: true } as const) : refused('Slow down. Try again in a bit.', 429);
}
