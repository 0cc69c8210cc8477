/*
 * Turns server records into the typed shapes of a profile page, the user's own profile and the
 * media cells of a profile. toProfile and toMe refuse nothing and fill gaps with defaults, whereas
 * toTile returns null for what can't be shown. Values from a fixed set are matched against the
 * lists at the top, with a default for unknown ones. What the viewer may do on a profile comes
 * from the server if it sends booleans, else from the friendship.
 */
import type { PersonPreview } from './post';
import { isObject, list, nameOrNull, nowText, num, numArray, objectOf, str, strArray, strOrNull, type Raw } from './readers';

/**
 * 'none' is missing here on purpose of the lookup: it is what toProfile falls back to, and the
 * type below adds it.
 */
const FRIENDSHIPS = ['friends', 'pending_in', 'pending_out', 'blocked'] as const;
/** Lowest first. */
export const LEAGUE_TIERS = ['bronze', 'silver', 'gold', 'diamond', 'legend'] as const;
/**
 * Caps the preview only; the count of mutual friends stays as sent.
 */
const MAX_MUTUALS = 3;

export type Friendship = (typeof FRIENDSHIPS)[number] | 'none';
export type LeagueTier = (typeof LEAGUE_TIERS)[number];

export interface ProfileBadge {
  id: string;
  emoji: string;
  title: string;
  earned: boolean;
  cur: number;
  /**
   * At least 1, so a progress share can be divided by it.
   */
  goal: number;
  unit: string;
}

/** Anybody's profile page. */
export interface Profile {
  id: string;
  username: string;
  display_name: string | null;
  avatar_url: string | null;
  cover_url: string | null;
  bio: string | null;
  city: string | null;
  college: string | null;
  roast_tags: string[];
  verified: boolean;
  /**
   * The time of reading when the server sent none.
   */
  joined: string;
  xp: number;
  level: number;
  /** The profile is the signed-in user's own. */
  me: boolean;
  friendship: Friendship;
  counts: { posts: number; photos: number; videos: number; friends: number; laughs: number };
  streak: { current: number; best: number; playedToday: boolean };
  league: { tier: LeagueTier };
  /**
   * Equals the laughs when the server sends no karma.
   */
  karma: number;
  badges: ProfileBadge[];
  /**
   * Null when the server sends no object for it, which differs from a count of 0.
   */
  mutuals: { count: number; preview: PersonPreview[] } | null;
  canSeeFriends: boolean;
  canMessage: boolean;
  shareUrl: string | null;
  /** Null when the server doesn't say whom the bio mentions. */
  bio_mentions: string[] | null;
}

/** One cell of a profile's photos or videos. */
export interface MediaTile {
  postId: string;
  /** Its place among that post's media. */
  index: number;
  type: 'image' | 'video';
  url: string;
  /** How many media the post has. */
  count: number;
  created_at: string;
  /**
   * The optional fields are left out altogether when the server sends nothing usable.
   */
  thumb?: string;
  width?: number;
  height?: number;
  durationMs?: number;
}

/** The signed-in user's own profile. */
export interface OwnProfile {
  id: string;
  username: string;
  display_name: string | null;
  avatar_url: string | null;
  cover_url: string | null;
  bio: string | null;
  city: string | null;
  state: string | null;
  show_city: boolean;
  /** Set once a college e-mail is verified. */
  college_id: string | null;
  email: string | null;
  birth_date: string | null;
  languages: string[];
  gender: string | null;
  roast_tags: string[];
  /** Empty, or all zeros, until the user has chosen. */
  meme_vibe: number[];
  streak_count: number;
  xp: number;
  deletion_scheduled_for: string | null;
}

/**
 * An empty record still gives a profile, with an empty id, the username 'roaster' and level 1.
 * toBadge and toMutual are constants declared further down; that works because they are read only
 * when this runs, after the module has loaded.
 */
export function toProfile(raw: Raw): Profile {
  const [counts, streak, league] = [objectOf(raw.counts), objectOf(raw.streak), objectOf(raw.league)];
  const me = raw.me === true;
  // Pending and blocked count as no friendship for the default rights.
  const friends = raw.friendship === 'friends';
  // Read once because it serves twice, as a count and as the fallback for karma: 7 laughs without
  // a karma give karma 7, but a sent karma of 0 stays 0.
  const laughs = num(counts.laughs);
  // The rights accept only real booleans from the server: false overrides a friendship, while 1 or
  // 'true' is ignored and the friendship decides. For `bio_mentions` an empty array means that
  // nobody is mentioned, and null that the server didn't say.
  return {
    id: str(raw.id),
    username: str(raw.username, 'roaster'),
    display_name: nameOrNull(raw.display_name),
    avatar_url: strOrNull(raw.avatar_url),
    cover_url: strOrNull(raw.cover_url),
    bio: strOrNull(raw.bio),
    city: strOrNull(raw.city),
    college: strOrNull(raw.college),
    roast_tags: strArray(raw.roast_tags),
    verified: raw.verified === true,
    joined: str(raw.joined ?? nowText()),
    xp: num(raw.xp),
    level: num(raw.level, 1),
    me,
    friendship: FRIENDSHIPS.find((known) => known === raw.friendship) ?? 'none',
    counts: {
      posts: num(counts.posts),
      photos: num(counts.photos),
      videos: num(counts.videos),
      friends: num(counts.friends),
      laughs,
    },
    streak: { current: num(streak.current), best: num(streak.best), playedToday: streak.playedToday === true },
    league: { tier: LEAGUE_TIERS.find((known) => known === league.tier) ?? 'bronze' },
    karma: num(raw.karma, laughs),
    badges: list(raw.badges, toBadge),
    mutuals: isObject(raw.mutuals)
      ? { count: num(raw.mutuals.count), preview: list(raw.mutuals.preview, toMutual).slice(0, MAX_MUTUALS) }
      : null,
    canSeeFriends: typeof raw.canSeeFriends === 'boolean' ? raw.canSeeFriends : me || friends,
    canMessage: typeof raw.canMessage === 'boolean' ? raw.canMessage : friends,
    shareUrl: strOrNull(raw.shareUrl),
    bio_mentions: Array.isArray(raw.bio_mentions) ? strArray(raw.bio_mentions) : null,
  };
}

/**
 * A goal of 0, a negative one and a missing one all become 1. `cur` isn't capped, so it may exceed
 * the goal.
 */
const toBadge = (raw: Raw): ProfileBadge => ({
  id: str(raw.id),
  emoji: str(raw.emoji, '🏅'),
  title: str(raw.title),
  earned: raw.earned === true,
  cur: num(raw.cur),
  goal: Math.max(1, num(raw.goal, 1)),
  unit: str(raw.unit),
});

const toMutual = (raw: Raw): PersonPreview => ({
  username: str(raw.username, 'roaster'),
  avatar_url: strOrNull(raw.avatar_url),
});

/**
 * Looks at the prefix only, which covers http and https; data: and relative addresses fail.
 */
const isWeb = (value: unknown): value is string => typeof value === 'string' && value.startsWith('http');

export function toTile(raw: unknown): MediaTile | null {
  // The comparisons also narrow `raw.type` and `raw.url`, so both can be taken over below without
  // a cast.
  if (!isObject(raw) || (raw.type !== 'image' && raw.type !== 'video') || !isWeb(raw.url)) return null;
  // The tile itself is one of the post's media, hence a count of at least 1 even where 0 was sent.
  const tile: MediaTile = {
    postId: str(raw.postId),
    index: num(raw.index),
    type: raw.type,
    url: raw.url,
    count: Math.max(1, num(raw.count, 1)),
    created_at: str(raw.created_at ?? nowText()),
  };
  if (isWeb(raw.thumb)) tile.thumb = raw.thumb;
  for (const name of ['width', 'height', 'durationMs'] as const) {
    // Numbers sent as text are left out too: '640' gives no width, and neither do 0 or -1.
    if (typeof raw[name] === 'number' && raw[name] > 0) tile[name] = raw[name];
  }
  return tile;
}

export function toMe(raw: Raw): OwnProfile {
  return {
    id: str(raw.id),
    username: str(raw.username),
    display_name: nameOrNull(raw.display_name),
    avatar_url: strOrNull(raw.avatar_url),
    cover_url: strOrNull(raw.cover_url),
    bio: strOrNull(raw.bio),
    city: strOrNull(raw.city),
    state: strOrNull(raw.state),
    show_city: raw.show_city === true,
    college_id: strOrNull(raw.college_id),
    email: strOrNull(raw.email),
    birth_date: strOrNull(raw.birth_date),
    languages: strArray(raw.languages),
    gender: strOrNull(raw.gender),
    roast_tags: strArray(raw.roast_tags),
    meme_vibe: numArray(raw.meme_vibe),
    streak_count: num(raw.streak_count),
    xp: num(raw.xp),
    deletion_scheduled_for: strOrNull(raw.deletion_scheduled_for),
  };
}
