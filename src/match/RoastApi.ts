/*
 * Gathers the requests behind roast cards, reactions, threads, the daily memes and squads in one
 * object. Paths come from the route helpers, and most reads pass through a parser, so screens work
 * with checked records and not with raw answers. Most actions hand back the answer of `post` as it
 * is, and the caller has to read what it needs from it. Nothing is cached or caught here: a failed
 * request rejects, and handling that is up to the caller.
 */
import { list, objectOf, type Raw, str, strOrNull } from '@/core/records/readers';
import { EMPTY_CARD, parseCard, type RoastCard } from '@/core/records/roastCard';
import { get, post, put } from '@/core/rest/calls';
import type { CardDraft } from './cardRules';
import { toFriendVibe } from './friendVibe';
import {
  friendsVibePath,
  memeOfDayPath,
  memeSwipePath,
  myRoastCardNudgePath,
  myRoastCardPath,
  roastActionPath,
  roastInboxPath,
  roastInboxSeenPath,
  roastReplyPath,
  roastSquadActionPath,
  roastSquadGamePath,
  roastSquadKeepPath,
  roastSquadOptInPath,
  roastSquadPath,
  roastThreadActionPath,
  roastThreadGamePath,
  roastThreadHiPath,
  roastThreadPath,
  roastThreadSendPath,
  roastThreadsPath,
  roastThreadVibePath,
  suggestionReactPath,
} from './matchRoutes';
import { parseMemeDay } from './memeDay';
import { parseSquad } from './roastSquad';
import { parseInbox, parseThread, parseThreads } from './threadRecords';

export interface MyRoastCard {
  card: RoastCard;
  /** What the user may put on the card. */
  options: {
    buzz: { id: string; name: string }[];
    /**
     * `content` and `media_url` are each nullable on their own, so whoever draws a meme has to
     * allow for either one missing.
     */
    memes: { id: string; type: string; content: string | null; media_url: string | null }[];
  };
  /** The server asks to fill in the card. */
  nudge: boolean;
  /**
   * True unless the server says false, so an answer without the field counts as available.
   */
  available: boolean;
  /** Contact details were taken out of what was saved. */
  stripped?: true;
}

/**
 * Accepts incomplete answers. An unreadable card becomes an empty one with new arrays, so that a
 * change to one result can't leak into the shared `EMPTY_CARD`. Options without an id are dropped,
 * since they couldn't be referred to. The two flags lean opposite ways when missing: `nudge`
 * becomes false and `available` true. `stripped` is added only when it is true, as spreading false
 * adds no key.
 */
export function toMyCard(raw: Raw): MyRoastCard {
  const { buzz, memes } = objectOf(raw.options);
  return {
    card: parseCard(raw.card) ?? { ...EMPTY_CARD, prompts: [], topics: [], topicIds: [], chips: [] },
    options: {
      buzz: list(buzz, ({ id, name }) => ({ id: str(id), name: str(name) })).filter(({ id }) => id),
      memes: list(memes, ({ id, type, content, media_url }) => ({
        id: str(id),
        type: str(type, 'text'),
        content: strOrNull(content),
        media_url: strOrNull(media_url),
      })).filter(({ id }) => id),
    },
    nudge: raw.nudge === true,
    available: raw.available !== false,
    ...(raw.stripped === true && { stripped: true }),
  };
}

/**
 * Leaves the key out altogether when there is no reason, so the body is `{}` and not one with an
 * empty field.
 */
const because = (reason?: string) => (reason ? { reason } : {});

/** Roast cards, the roasts about them, and what grows out of those. */
export const RoastApi = {
  card: async () => toMyCard(await get(myRoastCardPath())),
  // Resolves to the card as the server saved it, which can differ from the draft when something
  // was stripped. Show this result, not the draft.
  saveCard: async (draft: CardDraft) => toMyCard(await put(myRoastCardPath(), draft)),
  dismissNudge: () => post(myRoastCardNudgePath()),
  // The body is optional and sent unchanged; the answer comes back unparsed.
  react: (suggestionId: string, body?: object) => post(suggestionReactPath(suggestionId), body),

  friendsVibe: async () => list((await get(friendsVibePath())).friends, toFriendVibe),

  inbox: async () => parseInbox(await get(roastInboxPath())),
  seen: () => post(roastInboxSeenPath()),
  reply: (reactionId: string, text: string) => post(roastReplyPath(reactionId), { text }),
  // The action becomes part of the path, and only the reason travels in the body.
  reactionAction: (reactionId: string, action: 'dismiss' | 'report' | 'block', reason?: string) =>
    post(roastActionPath(reactionId, action), because(reason)),

  threads: async () => parseThreads(await get(roastThreadsPath())),
  thread: async (threadId: string) => parseThread(await get(roastThreadPath(threadId))),
  send: (threadId: string, text: string) => post(roastThreadSendPath(threadId), { text }),
  game: (threadId: string, game: string, code: string) => post(roastThreadGamePath(threadId), { game, code }),
  sayHi: (threadId: string) => post(roastThreadHiPath(threadId)),
  vibe: (threadId: string, value: string) => post(roastThreadVibePath(threadId), { value }),
  threadAction: (threadId: string, action: 'report' | 'block' | 'leave', reason?: string) =>
    post(roastThreadActionPath(threadId, action), because(reason)),

  memeOfDay: async () => parseMemeDay(await get(memeOfDayPath())),
  swipe: (meme: string, value: number) => post(memeSwipePath(), { meme, value }),

  squad: async () => parseSquad(await get(roastSquadPath())),
  // Answers with a squad in the same form as `squad`, so the result can take the place of the one
  // on screen without a second request.
  squadOptIn: async (on: boolean) => parseSquad(await post(roastSquadOptInPath(), { on })),
  squadKeep: (squadId: string, keep: boolean) => post(roastSquadKeepPath(squadId), { keep }),
  squadGame: (squadId: string, game: string, code: string) => post(roastSquadGamePath(squadId), { game, code }),
  // `user` and `reason` are sent independently, each only if given: a bare leave posts `{}`, a
  // report on one member posts both.
  squadAction: (squadId: string, action: 'leave' | 'report' | 'block', user?: string, reason?: string) =>
    post(roastSquadActionPath(squadId, action), { ...(user && { user }), ...because(reason) }),
};
