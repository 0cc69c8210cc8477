/*
 * Sends the requests for a page's crowd: tribes, takes, polls, memes, live chat and fans, plus the
 * search for colleges. Reads pass the answer through converters and return typed records. Most
 * writes return the answer unread, so a caller that needs the new state has to read it again;
 * `sendLive` is the exception and returns the stored message. Paged reads take an `offset` and
 * give the following one as `next`, or null at the end.
 */
import { list, num, objectOf, records, str, strOrNull } from '@/core/records/readers';
import { get, getWith, post, put, remove } from '@/core/rest/calls';
import type { FanFilter } from './adda/addaLabels';
import type { AddaPoll } from './adda/addaPoll';
import {
  type AddaHeader,
  type FansBoard,
  type LiveChat,
  type LiveMessage,
  type Meme,
  type Take,
  toAddaHeader,
  toAddaPolls,
  toFansBoard,
  toLiveMessage,
  toMemes,
  toTakes,
} from './adda/addaRecords';
import * as paths from './adda/addaRoutes';
import type { AddaNewPoll } from './adda/newPoll';
import type { TakeVote } from './adda/takeVotes';
import { anonymousTakePath, buzzCollegesPath } from './buzzRoutes';
import type { teaBody } from './hotTake';

export interface BuzzCollege {
  slug: string;
  name: string;
  short_code: string;
  city: string;
  dp_url: string | null;
  is_live: boolean;
  /** Members of its tribes. */
  tribe_total: number;
}

/** Pages of it are counted by what was shown. */
interface Listed<Item> {
  items: Item[];
  next: number | null;
}

/**
 * Serves both `forYou` and `forYouPosts`, which differ in the query alone. A `next` of 0 becomes
 * null: as an offset it would lead back to the first page, so it has to mean the end.
 */
async function takes(slug: string, asked: Parameters<typeof getWith>[1]): Promise<Listed<Take>> {
  const { posts, next } = await getWith(paths.forYouPath(slug), asked);
  return { items: toTakes(posts), next: num(next) || null };
}

/** The requests of the Adda, where the crowd of a page meets. Each rejects with an `ApiError`. */
export const ZereZaz = {
  async colleges(q: string, city: string | null, offset = 0): Promise<Listed<BuzzCollege>> {
    // The query is built by hand here, and `URLSearchParams` escapes what was typed: "a&b" goes
    // out as "a%26b" and can't split the query. With no city, an empty `city` is still sent.
    const asked = new URLSearchParams({ q, city: city ?? '', offset: String(offset) });
    const { items, next } = await get(`${buzzCollegesPath()}?${asked}`);
    return {
      items: list(items, (raw) => ({
        slug: str(raw.slug),
        name: str(raw.name),
        short_code: str(raw.short_code),
        city: str(raw.city),
        dp_url: strOrNull(raw.dp_url),
        is_live: raw.is_live === true,
        tribe_total: num(raw.tribe_total),
      })),
      next: num(next) || null,
    };
  },

  header: async (slug: string): Promise<AddaHeader> => toAddaHeader(await get(paths.addaPath(slug))),

  // Joining is a put on the path that `leaveTribe` removes, so the same call also serves to change
  // department or batch.
  joinTribe: (slug: string, department: string, batch_year: number | null): Promise<unknown> =>
    put(paths.tribePath(slug), { department, batch_year }),
  leaveTribe: (slug: string): Promise<unknown> => remove(paths.tribePath(slug)),

  /** The hot takes about a page. */
  forYou: (slug: string, offset = 0): Promise<Listed<Take>> => takes(slug, { offset }),
  // Asks for another shape from the server, yet the rows are read by the same `toTakes`.
  forYouPosts: (slug: string, offset = 0): Promise<Listed<Take>> => takes(slug, { shape: 'post', offset }),

  /** Posts a hot take without a name. */
  tea: (slug: string, take?: string | ReturnType<typeof teaBody>): Promise<unknown> =>
    post(anonymousTakePath(slug), typeof take === 'string' ? { text: take } : take),

  /** `value` is what the reader's vote becomes, not the arrow that was pressed: sent twice, it counts once. */
  vote: (postId: string, value: TakeVote['my_vote']): Promise<unknown> => put(paths.takeVotePath(postId), { value }),

  // The polls sit under `items` in the answer; the list isn't paged.
  polls: async (slug: string): Promise<AddaPoll[]> => toAddaPolls((await get(paths.addaPollsPath(slug))).items),
  createPoll: (slug: string, poll?: AddaNewPoll): Promise<unknown> => post(paths.addaPollsPath(slug), poll),
  votePoll: (pollId: string, option: number): Promise<unknown> => post(paths.addaPollVotePath(pollId), { option }),

  async memes(slug: string, offset = 0): Promise<Listed<Meme>> {
    const { posts, next } = await getWith(paths.memesPath(slug), { offset });
    return { items: toMemes(posts), next: num(next) || null };
  },

  async live(slug: string): Promise<LiveChat> {
    // `is_live` must be literally true, so a missing field reads as not live.
    const { is_live, messages } = await get(paths.liveChatPath(slug));
    return { is_live: is_live === true, messages: records(messages, toLiveMessage) };
  },
  // The new message is unwrapped from `message` and read by the converter that `live` uses, so it
  // can join a loaded list as it is.
  sendLive: async (slug: string, text: string): Promise<LiveMessage> =>
    toLiveMessage(objectOf((await post(paths.liveMessagesPath(slug), { text })).message)),

  fans: async (slug: string, filter: FanFilter): Promise<FansBoard> => toFansBoard(await getWith(paths.fansPath(slug), { filter })),
};
