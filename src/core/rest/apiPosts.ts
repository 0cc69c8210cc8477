/*
 * Loads, writes and reacts to posts and their comments, and serves the tags and communities around
 * them. Single records are taken out with `subject`, which rejects when the answer lacks them,
 * while lists lose the entries that can't be read and keep the rest. Paged results carry the
 * server's `next`, which the caller passes back as the cursor or `before` of the following
 * request. Counts and flags returned after a change are the server's, so callers can replace their
 * own guess with them.
 */
import { toComment, type Comment, type CommentMedia } from '../records/comment';
import { toMediaList, toPoll, toPost, toPosts, toReactionCounts, type PollTally, type Post, type PostMedia, type ReactionCounts } from '../records/post';
import {
  isPostReaction,
  isReactionKind,
  POST_REACTIONS,
  type PostReaction,
  type ReactionKind,
} from '../records/reactionKinds';
import { isObject, list, nowText, num, records, str, strArray, strOrNull, type Raw } from '../records/readers';
import { get, getWith, patch, post, remove, subject } from './calls';
import {
  commentLikePath,
  commentPath,
  commentReportPath,
  communitiesPath,
  feedPath,
  mediaFeedPath,
  postCommentsPath,
  postEditsPath,
  postPath,
  postReactionsPath,
  postReactPath,
  postReportPath,
  postReroastPath,
  postsPath,
  postVotePath,
  savedPath,
  tagProfilesPath,
  tagsPath,
} from './routes';

/**
 * `next` is null when no further page is known.
 */
export interface PostPage {
  posts: Post[];
  next: string | null;
}

/**
 * Either the general feed or the posts of one hashtag; the type keeps `filter` and `topic` from
 * being mixed with `hashtag`.
 */
type FeedQuery = { filter?: string; topic?: string | null; before?: string } | { hashtag: string; before?: string };

export interface MediaFeedQuery {
  type: 'image' | 'video' | 'any';
  cursor?: string | null;
  /** The post that the viewer was opened on. */
  seed?: string;
}

export interface NewPost {
  communityId: string;
  type: string;
  content?: string;
  tags: string[];
  media?: PostMedia[];
  pollOptions?: string[];
  /** Tagged Buzz pages. */
  entities?: string[];
  quotedPostId?: string;
  linkPreview?: false;
}

interface PostChanges {
  content: string | null;
  /** The addresses of the media that stay, when some go. */
  keepMedia?: string[];
  linkPreview?: false;
  entities?: string[];
}

export interface PostReactor {
  user_id: string;
  type: PostReaction;
  username: string;
  avatar_url: string | null;
  verified: boolean;
  me: boolean;
  friend: boolean;
}

/**
 * `counts` is null when the answer has none, which is not the same as zero reactions.
 */
export interface PostReactors {
  users: PostReactor[];
  counts: Record<'all' | PostReaction, number> | null;
  next: string | null;
}

export interface PostVersion {
  content: string | null;
  media: PostMedia[];
  at: string;
  current: boolean;
}

export interface Community {
  id: string;
  name: string;
  joined: boolean;
}

export interface TagProfile {
  id: string;
  username: string;
  avatar_url: string | null;
  verified: boolean;
  bio: string | null;
}

/**
 * Exported because the reroasts in apiPeople.ts come in the same shape.
 */
export const toPostPage = (answer: Raw): PostPage => ({
  posts: toPosts(answer.posts),
  next: strOrNull(answer.next),
});

/**
 * A reaction of an unknown kind gives null, and `reactors` filters it out. The check also narrows
 * `raw.type`, which is why it can be used below without a reader.
 */
const toReactor = (raw: Raw): PostReactor | null =>
  isPostReaction(raw.type)
    ? {
        user_id: str(raw.user_id),
        type: raw.type,
        username: str(raw.username, 'roaster'),
        avatar_url: strOrNull(raw.avatar_url),
        verified: raw.verified === true,
        me: raw.me === true,
        friend: raw.friend === true,
      }
    : null;

function toReactorCounts(raw: unknown): PostReactors['counts'] {
  if (!isObject(raw)) return null;
  // The cast is needed as the loop fills in the other keys. It goes through the known kinds and
  // not through the answer, so each has a number and unknown ones are left behind: { all: 3 }
  // gives 3 for `all` and 0 for each kind.
  const counts = { all: num(raw.all) } as Record<'all' | PostReaction, number>;
  for (const kind of POST_REACTIONS) counts[kind] = num(raw[kind]);
  return counts;
}

const toVersion = (raw: Raw): PostVersion => ({
  content: strOrNull(raw.content),
  media: toMediaList(raw.media),
  at: str(raw.at ?? nowText()),
  current: raw.current === true,
});

export const apiPosts = {
  async feed(query: FeedQuery): Promise<{ posts: Post[] }> {
    const answer = await getWith(feedPath(), query);
    // Other fields of the answer are passed along at run time, though the return type names only
    // `posts`.
    return { ...answer, posts: toPosts(answer.posts) };
  },

  // The fields are named one by one, so extra ones on the caller's object don't get into the
  // address.
  mediaFeed: async ({ type, cursor, seed }: MediaFeedQuery): Promise<PostPage> =>
    toPostPage(await getWith(mediaFeedPath(), { type, cursor, seed })),

  saved: async (cursor?: string | null): Promise<PostPage> => toPostPage(await getWith(savedPath(), { cursor })),

  postDetail: async (postId: string): Promise<Post> => toPost(subject(await get(postPath(postId)), 'post')),

  createPost: async (input: NewPost): Promise<Post> => toPost(subject(await post(postsPath(), input), 'post')),

  // `edited` needs a real true. The post comes back whole, so the caller can put it in place of
  // the old one.
  async editPost(postId: string, changes: PostChanges): Promise<{ post: Post; edited: boolean }> {
    const answer = await patch(postPath(postId), changes);
    return { post: toPost(subject(answer, 'post')), edited: answer.edited === true };
  },

  async deletePost(postId: string): Promise<void> {
    await remove(postPath(postId));
  },

  async postEdits(postId: string): Promise<{ versions: PostVersion[]; dropped: number }> {
    const { versions, dropped } = await get(postEditsPath(postId));
    return { versions: list(versions, toVersion), dropped: num(dropped) };
  },

  // Sends the wanted state and not a switch, so asking twice for the same one doesn't turn it
  // back.
  async react(
    postId: string,
    type: ReactionKind,
    on: boolean,
  ): Promise<{ reactions: ReactionCounts | null; mine: ReactionKind[] | null }> {
    const { reactions, mine } = await post(postReactPath(postId), { type, on });
    // Null means that the answer said nothing, so the caller can keep the numbers it has; an empty
    // object instead reads as zeros. From ['like', 'save', 'boo'] the unknown 'boo' is dropped.
    return {
      reactions: isObject(reactions) ? toReactionCounts(reactions) : null,
      mine: Array.isArray(mine) ? strArray(mine).filter(isReactionKind) : null,
    };
  },

  async reactors(postId: string, params: { type?: PostReaction; before?: string | null } = {}): Promise<PostReactors> {
    const answer = await getWith(postReactionsPath(postId), params);
    // Fewer users may come back than were sent, so go by `next` and not by the length to find the
    // end.
    return {
      users: list(answer.users, toReactor).filter((reactor) => reactor !== null),
      counts: toReactorCounts(answer.counts),
      next: strOrNull(answer.next),
    };
  },

  async reroast(postId: string, on: boolean): Promise<{ reroasted: boolean; reroast_count: number }> {
    const path = postReroastPath(postId);
    // One path serves both ways: POST reroasts and DELETE takes it back, neither with a body. What
    // is returned is the server's state, which may differ from `on`.
    const answer = await (on ? post(path) : remove(path));
    return { reroasted: answer.reroasted === true, reroast_count: num(answer.reroast_count) };
  },

  // `optionCount` isn't sent. It goes to `toPoll` along with the answer, so pass the number of
  // options that the shown poll has.
  votePoll: async (postId: string, option: number, optionCount: number): Promise<PollTally> =>
    toPoll((await post(postVotePath(postId), { option })).poll, optionCount),

  async report(postId: string, reason: string): Promise<void> {
    await post(postReportPath(postId), { reason });
  },

  async comments(postId: string, cursor?: string | null): Promise<{ comments: Comment[]; next: string | null }> {
    const { comments, next } = await getWith(postCommentsPath(postId), { cursor });
    return { comments: records(comments, toComment), next: strOrNull(next) };
  },

  // A null `parentId` is sent as null, whereas `entities` and `media` vanish from the JSON body
  // when they are undefined.
  addComment: async (
    postId: string,
    content: string,
    parentId: string | null,
    entities?: string[],
    media?: CommentMedia[],
  ): Promise<Comment> =>
    toComment(subject(await post(postCommentsPath(postId), { content, parentId, entities, media }), 'comment')),

  // `liked` is the wanted state, chosen by POST or DELETE as in `reroast`; only the new count is
  // read.
  async likeComment(commentId: string, liked: boolean): Promise<{ like_count: number }> {
    const path = commentLikePath(commentId);
    return { like_count: num((await (liked ? post(path) : remove(path))).like_count) };
  },

  async deleteComment(commentId: string): Promise<void> {
    await remove(commentPath(commentId));
  },

  async reportComment(commentId: string, reason: string): Promise<void> {
    await post(commentReportPath(commentId), { reason });
  },

  async tagProfiles(hashtag: string): Promise<{ profiles: TagProfile[] }> {
    const { profiles } = await get(tagProfilesPath(hashtag));
    return {
      profiles: records(profiles, (raw) => ({
        id: str(raw.id),
        username: str(raw.username, 'roaster'),
        avatar_url: strOrNull(raw.avatar_url),
        verified: raw.verified === true,
        bio: strOrNull(raw.bio),
      })),
    };
  },

  async tagSuggest(text: string): Promise<{ tags: { tag: string; count: number }[] }> {
    const { tags } = await getWith(tagsPath(), { q: text });
    // Tags have no id, so they are read with `list` and not `records`, and those with an empty
    // name are filtered out afterwards.
    return { tags: list(tags, ({ tag, count }) => ({ tag: str(tag), count: num(count) })).filter(({ tag }) => tag) };
  },

  async communities(): Promise<{ communities: Community[] }> {
    const { communities } = await get(communitiesPath());
    // Communities do have ids, and entries without one are skipped. `joined` needs a real true.
    return { communities: records(communities, ({ id, name, joined }) => ({ id: str(id), name: str(name), joined: joined === true })) };
  },
};
