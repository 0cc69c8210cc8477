/*
 * Words the notices about friends, posts, messages, calls and roasts. A NoticeCopy receives the id
 * and username of whoever acted; where more is needed, a function takes the post, message, call or
 * thread first and returns one. In notices.ts, notify runs the result, swaps a body that breaks
 * the wording rules and passes the link through cleanDeepLink.
 */
import { clipLine } from '@/core/clipLine';
import { PUSH_BODY_MAX } from './push/pushCopy';
import { type PushNotice, pushDmPreview } from './push/pushPayloads';
import type { Person } from './families/people/people';

/** What a phone is told about something that somebody did. */
export type NoticeCopy = (who: Pick<Person, 'id' | 'username'>) => PushNotice;

/** No link may hold two dots in a row; a name may. */
const dotless = (text: string) => text.replaceAll('.', '%2E');

/**
 * The limit is the one pushCopyIssues holds a body to, so a long post is shortened instead of
 * being refused for its length.
 */
const quote = (words: string | null) => clipLine(words ?? '', PUSH_BODY_MAX);

export const requested: NoticeCopy = ({ id, username }) => ({
  category: 'friend',
  title: 'Someone says hi',
  body: `@${username} wants to be friends.`,
  link: '/requests',
  tag: `request:${id}`,
});

/**
 * cleanDeepLink turns a link with ".." into null, so the name "oh..joel.in" has to travel as
 * /u/oh%2E%2Ejoel%2Ein.
 */
export const accepted: NoticeCopy = ({ username }) => ({
  category: 'friend',
  title: `@${username} said yes`,
  body: "You're friends now. Go on, say something silly.",
  link: `/u/${dotless(username)}`,
});

/**
 * The tag becomes the Android collapse key, so a later reaction to the same post can replace a
 * waiting one; answered sets no tag, and replies stay separate.
 */
export const reacted =
  (post: { id: string; content: string | null }): NoticeCopy =>
  ({ username }) => ({
    category: 'social',
    title: `@${username} reacted to your post`,
    body: quote(post.content) || 'The one with the picture.',
    link: `/post/${post.id}`,
    tag: `reactions:${post.id}`,
    group: `post:${post.id}`,
  });

export const answered =
  (your: 'post' | 'reply', post: string, words: string): NoticeCopy =>
  ({ username }) => ({
    category: 'social',
    title: `@${username} answered your ${your}`,
    body: quote(words) || 'With a picture.',
    link: `/post/${post}`,
    group: `post:${post}`,
  });

export const wrote =
  (text: string, media: string | null, isProtected: boolean): NoticeCopy =>
  ({ id, username }) => ({
    category: 'dm',
    ...pushDmPreview({ from: `@${username}`, text, media, protected: isProtected }),
    link: `/dm/${id}`,
    tag: `dm:${id}`,
  });

/**
 * URLSearchParams leaves dots as they are, so dotless runs over the finished query, name included.
 * A false flag spreads to nothing and stays out of the link, and group outranks video in the body.
 * The time in "at" is taken when the notice is worded.
 */
export const rings =
  ({ code, video, group = false }: { code: string; video: boolean; group?: boolean }): NoticeCopy =>
  ({ id, username }) => ({
    category: 'call',
    type: 'call',
    title: `@${username}`,
    body: group ? 'Group video call' : video ? 'Video call' : 'Voice call',
    link: `/incoming/${code}?${dotless(String(new URLSearchParams({ ...(video && { video: '1' }), ...(group && { group: '1' }), from: id, name: username, at: String(Date.now()) })))}`,
    tag: `call:${code}`,
  });

/** Without a name: the two don't know each other yet. */
export const roastedCard =
  (kind: string): NoticeCopy =>
  () => ({
    category: 'match',
    title: kind === 'roast' ? 'Somebody roasted your card' : 'Somebody laughed at your card',
    body: 'Answer once, and you may find out who.',
    link: '/roasts',
    tag: 'roasts',
  });

export const answeredRoast =
  (thread: string): NoticeCopy =>
  () => ({
    category: 'match',
    title: 'Your roast has an answer',
    body: 'One message each shows you both.',
    link: `/roast-thread/${thread}`,
    tag: `roast-thread:${thread}`,
  });

export const squadFormed: NoticeCopy = () => ({
  category: 'match',
  title: 'Your roast squad is here',
  body: 'Four people, one sense of humour, one week.',
  link: '/roast-squad',
  tag: 'roast-squad',
});
