/*
 * Turns raw profile values into the tab list, grid rows, colours and short texts that the
 * profile's components draw. The functions keep no state and don't call one another, so each can
 * be changed alone. TAB_KEYS sets both the TabKey type and the order of the tabs; tabsFor has to
 * list the same keys in the same order, because the tab bar reports a tab by its position and the
 * pager counts by TAB_KEYS.length.
 */
import type { Friendship, Profile } from '@/core/records/profile';
import { minutesAndSeconds } from '@/core/time';

/** What profile pages show and say. */

export const TAB_KEYS = ['posts', 'photos', 'videos', 'reroasts'] as const;
/**
 * A key added to TAB_KEYS widens this union, and LOADERS in profileTabs.ts then fails to compile
 * until the new tab has a loader.
 */
export type TabKey = (typeof TAB_KEYS)[number];

export interface ProfileTab {
  key: TabKey;
  label: string;
  /** Null for no count. */
  count: number | null;
}

/**
 * A known count of 0 stays 0, because `??` replaces only null and undefined. The tab bar hides a
 * zero but still reads it out.
 */
export const tabsFor = (counts?: Profile['counts']): ProfileTab[] => [
  { key: 'posts', label: 'Posts', count: counts?.posts ?? null },
  { key: 'photos', label: 'Photos', count: counts?.photos ?? null },
  { key: 'videos', label: 'Videos', count: counts?.videos ?? null },
  { key: 'reroasts', label: 'Reroasts', count: null },
];

/**
 * Seven items give rows of 3, 3 and 1, and an empty list gives no rows, so no row is ever empty.
 * `size` must be above zero, or `at` would not advance.
 */
export function chunk<T>(list: readonly T[], size = 3): T[][] {
  const rows: T[][] = [];
  for (let at = 0; at < list.length; at += size) rows.push(list.slice(at, at + size));
  return rows;
}

export function fmtDuration(ms: number | null | undefined): string {
  if (!ms || !Number.isFinite(ms) || ms < 0) return '';
  // Rounds to the nearest second: 1499 ms counts as 1 and 1500 ms as 2.
  return minutesAndSeconds(Math.round(ms / 1000));
}

export interface Banner {
  /** Dark to light. */
  colors: readonly [string, string, string];
  accent: string;
}

/**
 * `satisfies` checks that each tier has three colours but keeps the exact keys, which the cast in
 * bannerFor needs.
 */
const TIER_COLORS = {
  bronze: ['#2A1A10', '#6B3E1F', '#CD7F32'],
  silver: ['#121A20', '#3A4A55', '#AFC3CF'],
  gold: ['#1E1704', '#6B5100', '#FFC800'],
  diamond: ['#04141E', '#0B5A85', '#1CB0F6'],
  legend: ['#14081E', '#5A2D80', '#CE82FF'],
} satisfies Record<string, Banner['colors']>;

const TOPIC_ACCENTS: Readonly<Record<string, string>> = {
  '90s': '#FF6FB5',
  '80s': '#FF9600',
  parents: '#FFC800',
  relatives: '#FF4B4B',
  college: '#58CC02',
  hostel: '#1CB0F6',
  exams: '#CE82FF',
  office: '#AFC3CF',
  bollywood: '#FF6FB5',
  cricket: '#58CC02',
  genz: '#CE82FF',
  boomers: '#FF9600',
  traffic: '#FF4B4B',
  food: '#FFC800',
};

/** The colours of a profile without a cover. */
export function bannerFor(tier?: string | null, topic?: string | null): Banner {
  // hasOwn keeps inherited names such as `toString` from passing as a tier; anything unknown falls
  // back to bronze.
  const colors = tier && Object.hasOwn(TIER_COLORS, tier) ? TIER_COLORS[tier as keyof typeof TIER_COLORS] : TIER_COLORS.bronze;
  // A known topic wins over the tier: gold with cricket gets '#58CC02', gold alone its own
  // lightest colour, '#FFC800'.
  const accent = topic && Object.hasOwn(TOPIC_ACCENTS, topic) ? TOPIC_ACCENTS[topic]! : colors[2];
  return { colors, accent };
}

export function mutualsLabel(mutuals: Profile['mutuals'] | undefined): string {
  if (!mutuals || mutuals.count <= 0) return '';
  const { count, preview } = mutuals;
  const names = preview.slice(0, 2).map(({ username }) => `@${username}`);
  if (names.length === 0) return `${count} mutual friend${count === 1 ? '' : 's'}`;
  // The preview may hold fewer names than `count`: 5 mutuals with two names read "+ 3 more", while
  // 2 with two names join them by "and".
  const rest = count - names.length;
  return rest > 0 ? `Friends with ${names.join(', ')} + ${rest} more` : `Friends with ${names.join(' and ')}`;
}

interface FriendCta {
  label: string;
  kind: 'friends' | 'requested' | 'accept' | 'add';
}

export function friendCta(friendship: Friendship | null | undefined): FriendCta {
  switch (friendship) {
    case 'friends':
      return { label: 'Friends', kind: 'friends' };
    case 'pending_out':
      return { label: 'Requested', kind: 'requested' };
    case 'pending_in':
      return { label: 'Add back', kind: 'accept' };
    default:
      return { label: 'Add friend', kind: 'add' };
  }
}

interface EmptyWords {
  emoji: string;
  title: string;
  body: string;
}

/** The words of a tab without anything in it. */
export function emptyFor(tab: TabKey, own: boolean, username: string): EmptyWords {
  // The texts about somebody else start with a verb, since the username is put in front of them.
  const say = (emoji: string, title: string, ownBody: string, body: string) => ({
    emoji,
    title,
    body: own ? ownBody : `@${username} ${body}`,
  });
  switch (tab) {
    case 'reroasts':
      return say(
        '🔁',
        'No reroasts yet',
        'Tap 🔁 on a roast that slaps to share it with your friends, or quote it with your own take.',
        "hasn't reroasted anything yet.",
      );
    case 'photos':
      return say('📸', 'No photos yet', 'Post a meme or a pic and it lands here.', "hasn't posted a pic yet.");
    case 'videos':
      return say('🎬', 'No videos yet', 'Drop a clip (up to 60s) to fill this up.', "hasn't posted a clip yet.");
    default:
      return own
        ? say('🎤', 'No roasts yet', 'Your first roast unlocks a badge.', '')
        : say('🦗', 'No posts yet', '', 'is still lurking. Respect.');
  }
}

/** In the phone's time zone. */
export function joinedLabel(joined: string): string {
  // A string that can't be parsed makes an invalid Date, on which `format` would throw, so it is
  // checked first.
  const at = new Date(joined);
  if (Number.isNaN(at.getTime())) return '';
  return `Joined ${new Intl.DateTimeFormat('en-IN', { month: 'short', year: 'numeric' }).format(at)}`;
}

export const streakText = (days: number): string => (days > 0 ? `${days} day${days === 1 ? '' : 's'}` : 'No streak');
