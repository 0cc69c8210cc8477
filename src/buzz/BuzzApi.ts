/*
 * Turns the Buzz endpoints into typed calls. A method takes its path from `buzzRoutes`, sends the
 * request and passes the raw answer through readers, so screens work with shaped records; `event`
 * and `removeImage` hand the answer back unread. Paged lists share `rest`, whose `next` the caller
 * gives back as the cursor for the following page. Nothing is stored here between calls.
 */
import { toPosts } from '@/core/records/post';
import { list, num, objectOf, type Raw, str, strOrNull } from '@/core/records/readers';
import { get, getWith, post, put, remove } from '@/core/rest/calls';
import { type BuzzEntityPage, toEntityPage, toRoastItems, totalOf } from './buzzEntityPage';
import { oneOf, toAvatars } from './buzzReaders';
import { chipOpinions, isBuzzReaction, toOpinions } from './buzzReactions';
import { type BuzzCardData, type BuzzRef, isReachable, toCards, toRef } from './buzzRecords';
import * as paths from './buzzRoutes';
import { type BuzzSection, toHashtags, toSection } from './buzzSections';
import { toCandidates, toSuggestions } from './buzzSuggestions';
import { shapeRoasters } from './buzzThemes';
import { type BuzzMine, toEligibility, toMine } from './ownPages';

export interface InterestGroup {
  label: string;
  items: BuzzCardData[];
}

export type BuzzTab = 'for_you' | 'trending' | 'topics';

export interface BuzzHomePage {
  tab: BuzzTab;
  sections: BuzzSection[];
  next: string | null;
  pending: boolean;
}

/** What the app reports about the use of Buzz. */
export interface BuzzEvent {
  name: string;
  slug?: string;
  props?: Record<string, string | number | boolean | null>;
}

export interface NewBuzzPage {
  name: string;
  type: string;
  emoji: string | null;
  description: string | null;
  region: string | null;
}

/**
 * Test `status` first: it tells which record `entity` is, a plain reference to a page that was
 * already there or the user's own page.
 */
export type CreatedPage = { status: 'exists'; entity: BuzzRef } | { status: 'active' | 'pending'; entity: BuzzMine };

const PEOPLE_SHOWN = 20;

/**
 * Only a literal true counts; a missing field or the text "true" means not pending.
 */
const isPending = (answer: Raw) => answer.pending === true;

/** The parts that every list of Buzz brings; while `pending`, an empty list means "wait". */
const rest = (answer: Raw) => ({ next: strOrNull(answer.next), pending: isPending(answer) });

/** The requests of Buzz. Each rejects with an `ApiError`. */
export const BuzzApi = {
  // `toSection` gives null for a section it can't use, and those are dropped here. The tab comes
  // from the answer, not from the argument, so it can differ from the one asked for.
  async home(tab: BuzzTab = 'for_you', cursor?: string | null): Promise<BuzzHomePage> {
    const answer = await getWith(paths.buzzHomePath(), { tab, cursor });
    const sections = list(answer.sections, toSection).filter((section) => section !== null);
    return { tab: oneOf(answer.tab, ['trending', 'topics'], 'for_you'), sections, ...rest(answer) };
  },

  entity: async (slug: string): Promise<BuzzEntityPage> => toEntityPage(await get(paths.buzzEntityPath(slug))),

  /** The top posts are paged by how many were shown, the latest by the last of them. */
  async entityPosts(slug: string, cursor?: string | number | null, sort: 'latest' | 'top' = 'latest') {
    // The same `cursor` argument plays two parts: for `top` it is a count and goes out as
    // `offset`, where 0 or an empty value becomes null; for `latest` it goes out as `before`. A
    // cursor from one order must not be used with the other.
    const paging = sort === 'top' ? { sort, offset: cursor || null } : { before: cursor };
    const answer = await getWith(paths.buzzPostsPath(slug), paging);
    return { posts: toPosts(answer.posts), ...rest(answer) };
  },

  async roasts(mode?: string | null, before?: string | null) {
    const answer = await getWith(paths.buzzRoastsPath(), { mode, before });
    return { items: toRoastItems(answer.posts), ...rest(answer) };
  },

  async people(slug: string) {
    const answer = await get(paths.buzzPeoplePath(slug));
    // The rows go on unread, because `shapeRoasters` does the shaping itself.
    const roasters = shapeRoasters(
      list(answer.roasters, (row) => row),
      PEOPLE_SHOWN,
    );
    return { roasters, friends: toAvatars(answer.friends), pending: isPending(answer) };
  },

  /** Pages for somebody who likes these topics. */
  async interestSuggest(topics: readonly string[], college?: string | null): Promise<InterestGroup[]> {
    // Topics travel as one text, so ['film', 'food'] is sent as "film,food". Groups left without
    // cards are dropped, which spares the screen a heading with nothing under it.
    const { groups } = await getWith(paths.buzzInterestsPath(), { topics: topics.join(','), college });
    return list(groups, (raw) => ({ label: str(raw.label), items: toCards(raw.items) })).filter(({ items }) => items.length > 0);
  },

  // Following and unfollowing share a path and differ in the verb. The result is what the server
  // says, not an echo of `on`, and a count below zero is raised to 0.
  async follow(slug: string, on: boolean): Promise<{ following: boolean; followers: number }> {
    const path = paths.buzzFollowPath(slug);
    const { following, followers } = await (on ? post(path) : remove(path));
    return { following: following === true, followers: Math.max(0, num(followers)) };
  },

  // A null `reaction` is sent like any other value. `type` stays in the app: it only helps to read
  // the opinions. `total` is worked out from the opinions kept for the chips, so the two agree,
  // and a reaction the app doesn't know comes back as null.
  async react(slug: string, reaction: string | null, type: string) {
    const answer = await put(paths.buzzReactionPath(slug), { reaction });
    const opinions = chipOpinions(toOpinions(answer.opinions, type));
    return { reaction: isBuzzReaction(answer.reaction) ? answer.reaction : null, opinions, positive_pct: null, total: totalOf(opinions) };
  },

  async autocomplete(q: string) {
    const answer = await getWith(paths.buzzAutocompletePath(), { q });
    return { ...toSuggestions(answer), pending: isPending(answer) };
  },

  /** `submit` asks for a full search, not for what helps while typing. */
  async search(q: string, submit = false) {
    const answer = await getWith(paths.buzzSearchPath(), { q, submit: submit ? '1' : null });
    // `hashtags`, `posts` and `pending` come after the spread, so they win over fields of the same
    // name from `toSuggestions`.
    return {
      q: str(answer.q, q),
      ...toSuggestions(answer),
      hashtags: toHashtags(answer.hashtags),
      posts: toPosts(answer.posts),
      pending: isPending(answer),
    };
  },

  async following(cursor?: string | null) {
    const answer = await getWith(paths.buzzFollowingPath(), { cursor });
    return { items: toCards(answer.items), ...rest(answer) };
  },

  /** The page that a group channel belongs to. */
  async fromChannel(channelId: string): Promise<{ slug: string | null; name: string | null }> {
    const { slug, name } = await get(paths.buzzFromChannelPath(channelId));
    return { slug: strOrNull(slug), name: strOrNull(name) };
  },

  /** Pages that a text talks about; `exclude` holds the ids of those already tagged. */
  async detect(text: string, exclude: readonly string[] = []) {
    // `exclude` is sent even when empty.
    const answer = await post(paths.buzzDetectPath(), { text, exclude });
    return { candidates: toCandidates(answer.candidates), ai: answer.ai === true, pending: isPending(answer) };
  },

  event: (event: BuzzEvent): Promise<unknown> => post(paths.buzzEventsPath(), event),

  removeImage: (slug: string, kind: 'cover' | 'dp'): Promise<unknown> => remove(paths.buzzImagePath(slug, kind)),

  createEligibility: async () => toEligibility(await get(paths.buzzEligibilityPath())),

  async create(page: NewBuzzPage): Promise<CreatedPage> {
    const answer = await post(paths.buzzEntitiesPath(), page);
    const entity = objectOf(answer.entity);
    // An existing page must be caught first, since its record is read by `toRef` rather than
    // `toMine`. Of the other answers only "active" counts as active; an unknown or missing status
    // becomes "pending".
    if (answer.status === 'exists') return { status: 'exists', entity: toRef(entity) };
    return { status: answer.status === 'active' ? 'active' : 'pending', entity: toMine(entity) };
  },

  /** The pages that the signed-in user opened. */
  async mine() {
    const answer = await get(paths.buzzMinePath());
    // The filter runs on the finished records, so a page that `isReachable` turns down never gets
    // to the list.
    return { items: list(answer.items, toMine).filter(isReachable), pending: isPending(answer) };
  },
};
