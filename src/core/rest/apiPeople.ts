/*
 * Looks up people and changes how the signed-in user stands to them: profiles, friends and
 * requests, search, blocks, reports and the daily match suggestions. Lists of people start from
 * `toPerson`, and each list adds its own flags on top. Users are addressed by username in some
 * methods and by id in others, and suggestions by the id of the match. All of these are plain
 * strings, so the compiler won't notice when one is passed for another.
 */
import { toMatchSuggestion, type MatchSuggestion } from '../records/matchSuggestion';
import { toPosts, type Post } from '../records/post';
import { toProfile, toTile, type MediaTile, type Profile } from '../records/profile';
import { list, num, records, str, strArray, strOrNull, type Raw } from '../records/readers';
import { parseQuota, type RoastQuota } from '../records/roastQuota';
import { toPostPage, type PostPage } from './apiPosts';
import { get, getWith, post, remove, subject } from './calls';
import {
  discoverPath,
  friendAcceptPath,
  friendPath,
  friendRequestPath,
  friendsPath,
  myBlockedPath,
  peoplePath,
  suggestionBlockPath,
  suggestionHiPath,
  suggestionReportPath,
  suggestionSnoozePath,
  suggestionsPath,
  userBlockPath,
  userFriendsPath,
  userMediaPath,
  userPath,
  userPostsPath,
  userReportPath,
  userReroastsPath,
} from './routes';

interface Person {
  id: string;
  username: string;
  avatar_url: string | null;
}

/**
 * One list holds both friends and open requests; `status` and `outgoing` together tell a friend, a
 * request sent and a request received apart.
 */
export interface FriendListItem extends Person {
  status: 'accepted' | 'pending';
  /** The signed-in user asked. */
  outgoing: boolean;
}

interface FoundPerson extends Person {
  verified: boolean;
  friend: boolean;
}

interface DiscoveredPerson extends Person {
  /** How many roast topics both like. */
  shared: number;
  college: string | null;
  city: string | null;
  roast_tags: string[];
  incoming: boolean;
}

export interface UserFriend extends Person {
  verified: boolean;
  level: number;
  me: boolean;
  mutual: boolean;
}

interface DailySuggestions {
  suggestions: MatchSuggestion[];
  resetsAt: string | null;
  total: number;
  handled: number;
  /** Shared reactions that reveal a match. */
  revealAt: number;
  consent: 'on' | 'off';
  visible: boolean;
  roasts: RoastQuota | null;
}

const toPerson = (raw: Raw): Person => ({
  id: str(raw.id),
  username: str(raw.username, 'roaster'),
  avatar_url: strOrNull(raw.avatar_url),
});

/** "accepted" means that the two are friends now; anything else, that a request waits. */
const toStatus = (raw: Raw) => ({ status: str(raw.status) });

export const apiPeople = {
  user: async (username: string): Promise<Profile> => toProfile(subject(await get(userPath(username)), 'profile')),

  // No `next` comes back, unlike in `userReroasts`, so the caller has to work out `before` for the
  // following page.
  userPosts: async (username: string, before?: string): Promise<{ posts: Post[] }> => ({
    posts: toPosts((await getWith(userPostsPath(username), { before })).posts),
  }),

  // The answer has the shape of a post page, so it is read by the same function as the saved
  // posts.
  userReroasts: async (username: string, cursor?: string | null): Promise<PostPage> =>
    toPostPage(await getWith(userReroastsPath(username), { cursor })),

  async userMedia(
    username: string,
    kind: 'photo' | 'video',
    cursor?: string | null,
  ): Promise<{ items: MediaTile[]; next: string | null }> {
    const { items, next } = await getWith(userMediaPath(username), { kind, cursor });
    // `toTile` gives null for an entry it can't turn into a tile. A page can therefore be shorter
    // than the one sent, even empty, and only a null `next` marks the end.
    return { items: list(items, toTile).filter((tile) => tile !== null), next: strOrNull(next) };
  },

  async userFriends(username: string, before?: string | null): Promise<{ friends: UserFriend[]; next: string | null }> {
    const { friends, next } = await getWith(userFriendsPath(username), { before });
    // `records` skips entries without an id, as later requests couldn't name such a person. A
    // missing level reads as 1, and the flags need a real true.
    return {
      friends: records(friends, (raw) => ({
        ...toPerson(raw),
        verified: raw.verified === true,
        level: num(raw.level, 1),
        me: raw.me === true,
        mutual: raw.mutual === true,
      })),
      next: strOrNull(next),
    };
  },

  async friends(): Promise<{ friends: FriendListItem[] }> {
    const { friends } = await get(friendsPath());
    return {
      friends: records(friends, (raw) => ({
        ...toPerson(raw),
        status: raw.status === 'accepted' ? 'accepted' : 'pending',
        outgoing: raw.outgoing === true,
      })),
    };
  },

  // Adds through the path that `unfriend` deletes. Look at the returned status before showing a
  // request as waiting, since the two may be friends at once.
  hi: async (userId: string): Promise<{ status: string }> => toStatus(await post(friendPath(userId))),

  async accept(userId: string): Promise<void> {
    await post(friendAcceptPath(userId));
  },

  // Withdraws through the path for requests, apart from the one for friendships that `unfriend`
  // uses.
  async cancelRequest(userId: string): Promise<void> {
    await remove(friendRequestPath(userId));
  },

  /** Also declines a request. */
  async unfriend(userId: string): Promise<void> {
    await remove(friendPath(userId));
  },

  // The text goes out as typed; trimming it or skipping an empty search is up to the caller.
  async searchPeople(text: string): Promise<{ people: FoundPerson[] }> {
    const { people } = await getWith(peoplePath(), { q: text });
    return {
      people: records(people, (raw) => ({
        ...toPerson(raw),
        verified: raw.verified === true,
        friend: raw.friend === true,
      })),
    };
  },

  async discover(topic?: string | null): Promise<{ people: DiscoveredPerson[] }> {
    const { people } = await getWith(discoverPath(), { topic });
    return {
      people: records(people, (raw) => ({
        ...toPerson(raw),
        shared: num(raw.shared),
        college: strOrNull(raw.college),
        city: strOrNull(raw.city),
        roast_tags: strArray(raw.roast_tags),
        incoming: raw.incoming === true,
      })),
    };
  },

  async blocked(): Promise<{ blocked: Person[] }> {
    return { blocked: records((await get(myBlockedPath())).blocked, toPerson) };
  },

  async blockUser(username: string): Promise<void> {
    await post(userBlockPath(username));
  },

  // Expects the id, while `blockUser` expects the username. The entries from `blocked` carry both.
  async unblockUser(userId: string): Promise<void> {
    await remove(userBlockPath(userId));
  },

  async reportUser(username: string, reason: string): Promise<void> {
    await post(userReportPath(username), { reason });
  },

  async suggestions(): Promise<DailySuggestions> {
    const raw = await get(suggestionsPath());
    // Cleaned first, because the fallback for `total` is the length of the cleaned list: of two
    // entries where one lacks an id, one is left and `total` is 1.
    const suggestions = records(raw.suggestions, toMatchSuggestion);
    // Missing fields fall on the open side: consent is 'on' unless the answer is exactly 'off',
    // and the user is visible unless it is false. Without `reveal_at`, a match is revealed at 5
    // shared reactions.
    return {
      suggestions,
      resetsAt: strOrNull(raw.resets_at),
      total: num(raw.total, suggestions.length),
      handled: num(raw.handled),
      revealAt: num(raw.reveal_at, 5),
      consent: raw.consent === 'off' ? 'off' : 'on',
      visible: raw.visible !== false,
      roasts: parseQuota(raw.roasts),
    };
  },

  // Takes the id of the match, not of the user, but the answer is read as for `hi`.
  sayHi: async (matchId: string): Promise<{ status: string }> => toStatus(await post(suggestionHiPath(matchId))),

  async snooze(matchId: string): Promise<void> {
    await post(suggestionSnoozePath(matchId));
  },

  // Works from a suggestion alone, so the caller needs neither the username nor the id that the
  // other block methods take.
  async blockMatch(matchId: string): Promise<void> {
    await post(suggestionBlockPath(matchId));
  },

  async reportMatch(matchId: string, reason: string): Promise<void> {
    await post(suggestionReportPath(matchId), { reason });
  },
};
