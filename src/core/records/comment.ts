/*
 * Turns a raw comment, with its replies, into a Comment with defaults for what is missing. Its
 * media follow one rule: a GIF stands alone, otherwise up to four pictures stay. Entities are cut
 * to five and reduced to the few fields a comment needs.
 */
import { settings } from '@/platform/settings';
import { type PostEntity, type PostMedia, toEntities, toMediaList } from './post';
import { isObject, nameOrNull, nowText, num, records, str, strOrNull, type Raw } from './readers';

interface GifMedia {
  type: 'gif';
  url: string;
  /**
   * Width and height come together or not at all, so a ratio can be taken when one is there.
   */
  width?: number;
  height?: number;
}

type CommentEntity = Pick<PostEntity, 'id' | 'slug' | 'name' | 'type' | 'emoji'>;
export type CommentMedia = PostMedia | GifMedia;

export interface Comment {
  id: string;
  post_id: string;
  parent_id: string | null;
  content: string;
  status: 'published' | 'held';
  created_at: string;
  like_count: number;
  user_id: string;
  username: string;
  avatar_url: string | null;
  verified: boolean;
  liked: boolean;
  mine: boolean;
  /**
   * Read by toComment again, so a reply can hold replies of its own.
   */
  replies: Comment[];
  entities: CommentEntity[];
  /** One GIF, or up to four pictures. */
  media: CommentMedia[];
  display_name: string | null;
}

const MAX_ENTITIES = 5;
const MAX_PICTURES = 4;
/**
 * Allows media, media with one digit, and i as the first part of the host. The closing slash ends
 * the host name, so a longer name that only begins this way doesn't match.
 */
const GIF_HOST = /^https:\/\/(media\d?|i)\.giphy\.com\//i;

/** GIFs come from their maker, or from our own server. */
const isGif = (item: unknown): item is { url: string } & Raw =>
  isObject(item) && item.type === 'gif' && typeof item.url === 'string' && (GIF_HOST.test(item.url) || item.url.startsWith(`${settings.apiUrl}/`));

function toCommentMedia(value: unknown): CommentMedia[] {
  // The first fitting GIF wins, wherever it stands in the list, and the pictures beside it are
  // dropped. A value that isn't a list goes on to toMediaList.
  const gif = Array.isArray(value) && value.find(isGif);
  if (!gif) {
    return toMediaList(value)
      .filter((media) => media.type === 'image')
      .slice(0, MAX_PICTURES);
  }
  const { url, width, height } = gif;
  return [{ type: 'gif', url, ...(typeof width === 'number' && typeof height === 'number' && { width, height }) }];
}

export function toComment(raw: Raw): Comment {
  return {
    id: str(raw.id),
    post_id: str(raw.post_id),
    parent_id: strOrNull(raw.parent_id),
    content: str(raw.content),
    status: raw.status === 'held' ? 'held' : 'published',
    created_at: str(raw.created_at ?? nowText()),
    like_count: num(raw.like_count),
    user_id: str(raw.user_id),
    username: str(raw.username, 'roaster'),
    avatar_url: strOrNull(raw.avatar_url),
    verified: raw.verified === true,
    liked: raw.liked === true,
    mine: raw.mine === true,
    replies: records(raw.replies, toComment),
    entities: toEntities(raw.entities)
      .slice(0, MAX_ENTITIES)
      .map(({ id, slug, name, type, emoji }) => ({ id, slug, name, type, emoji })),
    media: toCommentMedia(raw.media),
    display_name: nameOrNull(raw.display_name),
  };
}
