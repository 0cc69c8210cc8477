/*
 * Turns a flat array of channels into the items of a sectioned list. Segment, community and search
 * text filter first; then each channel falls into exactly one section by role and membership, and
 * each section is sorted by its own rule. Everything here is computed from the arguments, and the
 * input array is left as it was.
 */
import type { Channel } from '@/core/records/channel';
import { searchForm } from '@/core/searchForm';
import { isChannelStaff, isVoiceChannel } from '../channelRules';

/** Which groups a list shows, and in which order. */

export const SEGMENTS = [
  { key: 'all', label: 'All' },
  { key: 'joined', label: 'Joined' },
  { key: 'voice', label: 'Voice' },
  { key: 'meme', label: 'Memes' },
  { key: 'game', label: 'Games' },
] as const;

/**
 * The order of these keys is the order of the sections on screen.
 */
const SECTION_TITLE = { mine: 'Your groups', joined: 'Joined', discover: 'Discover' } as const;

export type Segment = (typeof SEGMENTS)[number]['key'];
type SectionKey = keyof typeof SECTION_TITLE;

export type GroupListItem =
  | { kind: 'section'; key: SectionKey; title: string; count: number }
  | { kind: 'row'; c: Channel; section: SectionKey };

export const isStaffRole = isChannelStaff;

/**
 * One leading "#" is dropped, as names are shown with it. An empty needle matches everything, and
 * absent fields are skipped.
 */
export function matchesQuery({ name, community_name, description }: Channel, q: string): boolean {
  const needle = searchForm(q.trim().replace(/^#/, ''));
  return !needle || [name, community_name, description].some((words) => words && searchForm(words).includes(needle));
}

export function matchesSeg(c: Channel, seg: Segment): boolean {
  if (seg === 'joined') return c.joined;
  return seg === 'all' || (seg === 'voice' ? isVoiceChannel(c) : c.type === seg);
}

/**
 * Staff is tested first, so a group the user runs doesn't appear under Joined.
 */
const sectionOf = ({ my_role, joined }: Channel): SectionKey =>
  isChannelStaff(my_role) ? 'mine' : joined ? 'joined' : 'discover';

/**
 * A missing time becomes an empty string and sorts last.
 */
const latestFirst = (a: Channel, b: Channel) => {
  const [at, other] = [a.last_at ?? '', b.last_at ?? ''];
  return at === other ? 0 : at > other ? -1 : 1;
};
const byName = (a: Channel, b: Channel) => a.name.localeCompare(b.name);
const hasUnread = ({ unread_count }: Channel) => (unread_count ?? 0) > 0;
const isFull = ({ member_cap, member_count }: Channel) => member_cap > 0 && member_count >= member_cap;

/**
 * Each comparison decides only if those before it gave 0: archived groups sink, unread ones rise,
 * then time and name.
 */
export const byActivity = (a: Channel, b: Channel): number =>
  Number(!!a.archived) - Number(!!b.archived) ||
  Number(hasUnread(b)) - Number(hasUnread(a)) ||
  latestFirst(a, b) ||
  byName(a, b);

/**
 * Full groups go last, however recent, since they can't be joined.
 */
export const byDiscover = (a: Channel, b: Channel): number =>
  Number(isFull(a)) - Number(isFull(b)) || latestFirst(a, b) || b.member_count - a.member_count || byName(a, b);

export function groupChannels(
  channels: readonly Channel[],
  { seg = 'all', community, q = '' }: { seg?: Segment; community?: string | null; q?: string } = {},
): GroupListItem[] {
  const shown = channels.filter(
    (c) => matchesSeg(c, seg) && (!community || c.community_id === community) && matchesQuery(c, q),
  );
  return (Object.keys(SECTION_TITLE) as SectionKey[]).flatMap((key): GroupListItem[] => {
    // `filter` has made a new array, so sorting in place doesn't disturb `shown`.
    const rows = shown.filter((c) => sectionOf(c) === key).sort(key === 'discover' ? byDiscover : byActivity);
    // An empty section gets no heading, so no matches at all give an empty list.
    if (rows.length === 0) return [];
    const head = { kind: 'section' as const, key, title: SECTION_TITLE[key], count: rows.length };
    return [head, ...rows.map((c) => ({ kind: 'row' as const, c, section: key }))];
  });
}

export const rowCount = (items: readonly GroupListItem[]): number => items.filter(({ kind }) => kind === 'row').length;

/**
 * The prefix keeps a heading's key apart from a channel whose id is, say, "joined".
 */
export const itemKey = (item: GroupListItem): string => (item.kind === 'section' ? `section:${item.key}` : item.c.id);
