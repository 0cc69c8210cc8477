/*
 * Turns loosely typed server data into the records that the Adda pieces draw. The exported
 * functions take raw input, read it through the shared readers and leave polls, tribes, fans and
 * battles to the shape functions of their own modules. Flags count only when they are exactly
 * true, so a missing one means no.
 */
import { type Post, toPost } from '@/core/records/post';
import { isRecord, list, num, numOrNull, objectOf, type Raw, records, str, strOrNull, text } from '@/core/records/readers';
import { wholeCount } from '../buzzReaders';
import { type AddaPoll, shapePoll } from './addaPoll';
import type { EveningStreak } from './eveningStreak';
import type { TakeVote } from './takeVotes';
import { type AddaFan, type CollegeBattle, shapeBattle, shapeTopFans } from './topFans';
import { type AddaTribeBreakdown, shapeTribeBreakdown, tribeLabel } from './tribes';

/** What the server says of a page's Adda, as its pieces draw it. */

export interface Tribe {
  department: string;
  /**
   * May be null, as a department alone is enough for a tribe.
   */
  batch_year: number | null;
  label: string;
}

export interface TribeSummary extends AddaTribeBreakdown {
  /** The reader's own. */
  mine: Tribe | null;
}

export interface AddaHeader {
  live: boolean;
  tribe: TribeSummary;
  streak: EveningStreak | null;
}

/** A post of the hot-take list. */
export type Take = Post & { vote: TakeVote };

export interface Meme {
  id: string;
  text: string;
  media_url: string | null;
  post: Post;
}

export interface LiveMessage {
  id: string;
  username: string;
  avatar_url: string | null;
  text: string;
}

export interface LiveChat {
  is_live: boolean;
  messages: LiveMessage[];
}

export interface FansBoard {
  items: AddaFan[];
  /** This week. */
  me: { rank: number; karma: number } | null;
  streak: EveningStreak | null;
  battle: CollegeBattle | null;
}

/**
 * Anything but a record gives null, which keeps "no streak known" apart from a streak of 0.
 */
const toStreak = (raw: unknown): EveningStreak | null =>
  isRecord(raw)
    ? { streak: wholeCount(raw.streak), best: wholeCount(raw.best), last_day: strOrNull(raw.last_day), top_fan: raw.top_fan === true }
    : null;

function toTribe(raw: unknown): Tribe | null {
  const { department: sent, batch_year } = objectOf(raw);
  const [department, year] = [text(sent), numOrNull(batch_year)];
  // Without a department there is no tribe, even if a year was sent: { batch_year: 2027 } gives
  // null.
  return department ? { department, batch_year: year, label: tribeLabel(department, year) } : null;
}

/**
 * The breakdown speaks for the whole page and mine for the reader; the spread joins them into one
 * TribeSummary.
 */
export const toAddaHeader = ({ is_live, tribes, mine, streak }: Raw): AddaHeader => ({
  live: is_live === true,
  tribe: { ...shapeTribeBreakdown(list(tribes, (row) => row)), mine: toTribe(mine) },
  streak: toStreak(streak),
});

const toVote = (raw: unknown): TakeVote => {
  const { up, down, my_vote } = objectOf(raw);
  // Only the numbers 1 and -1 pass as a vote. A string "1", a 2 or null all become 0, which means
  // no vote.
  return { up: wholeCount(up), down: wholeCount(down), my_vote: my_vote === 1 || my_vote === -1 ? my_vote : 0 };
};

/**
 * Object.assign puts the vote on the very object that toPost returned, so a Take can go wherever a
 * Post is expected.
 */
export const toTakes = (posts: unknown): Take[] => records(posts, (raw) => Object.assign(toPost(raw), { vote: toVote(raw.vote) }));

/**
 * If counts is not a list, an empty one takes its place and the poll still keeps its options. The
 * time left is measured by the default clock of shapePoll.
 */
export const toAddaPolls = (items: unknown): AddaPoll[] =>
  records(items, (raw) => shapePoll(raw, Array.isArray(raw.counts) ? raw.counts : [], numOrNull(raw.my_vote)));

export const toMemes = (posts: unknown): Meme[] =>
  records(posts, (raw) => {
    const post = toPost(raw);
    // Only the first medium stands for the meme; further ones remain in the post.
    const [shown] = post.media;
    // A video is shown by its thumb, since its url leads to no still picture. If this finds
    // nothing, the media_url of the post is used instead.
    const picture = shown?.type === 'video' ? shown.thumb : shown?.url;
    return { id: post.id, text: post.content ?? '', media_url: picture ?? post.media_url, post };
  });

export const toLiveMessage = (raw: Raw): LiveMessage => ({
  id: str(raw.id),
  username: str(raw.username),
  avatar_url: strOrNull(raw.avatar_url),
  text: str(raw.text),
});

const toSide = (raw: unknown) => ({ name: str(objectOf(raw).name), karma: num(objectOf(raw).karma) });

/**
 * A missing me or battle stays null and is not filled with zeros, so the board can give the hint
 * to a reader without a place and leave the battle out.
 */
export const toFansBoard = ({ items, me, streak, battle }: Raw): FansBoard => ({
  items: shapeTopFans(list(items, (row) => row)),
  me: isRecord(me) ? { rank: wholeCount(me.rank), karma: wholeCount(me.karma) } : null,
  streak: toStreak(streak),
  battle: isRecord(battle) ? shapeBattle(str(battle.week), toSide(battle.a), toSide(battle.b)) : null,
});
