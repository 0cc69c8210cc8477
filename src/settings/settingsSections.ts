/*
 * Holds the one list of settings sections, from which the key type, the search and the link words
 * all follow. The list keeps its literal keys, so other tables can be typed by them and fail to
 * compile when a section is missing. A link word is tidied, swapped for a section's key if it is
 * an alias, and then checked against the list. The aliases are written by section for reading, and
 * turned round into a map from alias to key for the lookup.
 */
import type { IconName } from '@/art/Icon';

/**
 * A section can name only one of these groups.
 */
type SettingsGroupKey = 'you' | 'app' | 'safety' | 'more';

interface SettingsGroup {
  key: SettingsGroupKey;
  title: string;
}

/**
 * The shape that each section is checked against. The list itself keeps narrower types than these,
 * such as the exact keys.
 */
export interface SettingsSection {
  /** Its screen is `/settings/<key>`. */
  key: string;
  /**
   * Searched before the items: when the title matches, the hit names the section alone.
   */
  title: string;
  icon: IconName;
  group: SettingsGroupKey;
  /** What can be set there, in words that people search for. */
  items: readonly string[];
}

/**
 * A new group key needs an entry here as well; the array type does not make the compiler ask for
 * one.
 */
export const SETTINGS_GROUPS: readonly SettingsGroup[] = [
  { key: 'you', title: 'YOU' },
  { key: 'app', title: 'APP' },
  { key: 'safety', title: 'PRIVACY & SAFETY' },
  { key: 'more', title: 'MORE' },
];

/**
 * Everything that the settings offer, in the order of search results. A section arrives here together
 * with its route in `app/settings`; the compiler then asks for its summary and its screen's code.
 */
export const SETTINGS_SECTIONS = [
  {
    key: 'profile',
    title: 'Edit profile',
    icon: 'user',
    group: 'you',
    items: ['Profile photo', 'Avatar', 'Bio', 'Roast topics'],
  },
  {
    key: 'about',
    title: 'More about you',
    icon: 'sparkles',
    group: 'you',
    items: ['Birthday', 'Gender', 'Languages', 'City', 'State', 'Verify college email'],
  },
  { key: 'saved', title: 'Saved', icon: 'bookmark', group: 'you', items: ['Saved posts', 'Bookmarks'] },
  { key: 'archive', title: 'Archive', icon: 'archive', group: 'you', items: ['Archived posts', 'Unarchive', 'Restore post'] },
  {
    key: 'privacy',
    title: 'Privacy',
    icon: 'lock',
    group: 'safety',
    items: ['Show last seen', 'Show my city on my profile', 'How we use your details'],
  },
  { key: 'blocked', title: 'Blocked accounts', icon: 'eye-off', group: 'safety', items: ['Blocked users', 'Unblock'] },
  { key: 'muted', title: 'Muted accounts', icon: 'speaker-off', group: 'safety', items: ['Muted users', 'Unmute', 'Mute'] },
  {
    key: 'hidden',
    title: 'Hidden posts',
    icon: 'not-interested',
    group: 'safety',
    items: ['Hidden posts', 'Not interested', 'Unhide'],
  },
  {
    key: 'appearance',
    title: 'Appearance',
    icon: 'palette',
    group: 'app',
    items: ['Theme', 'Dark mode', 'Night mode', 'Light mode', 'Match system', 'Lights out'],
  },
  {
    key: 'sound',
    title: 'Sound & voice',
    icon: 'speaker',
    group: 'app',
    items: ['Sound effects', 'Hype voice', 'Read questions aloud', 'Voice language'],
  },
  {
    key: 'notifications',
    title: 'Notifications',
    icon: 'bell',
    group: 'app',
    items: ['Push notifications', 'Calls', 'Messages', 'Friend requests', 'Game invites', 'Quiet hours', 'Do not disturb'],
  },
  { key: 'chat', title: 'Chats & media', icon: 'chat', group: 'app', items: ['Chat sounds', 'Autoplay videos'] },
  { key: 'feel', title: 'Feel & motion', icon: 'pulse', group: 'app', items: ['Haptics', 'Reduce motion', 'Liquid Glass'] },
  {
    key: 'help',
    title: 'Help & safety',
    icon: 'shield',
    group: 'more',
    items: ['Community guidelines', 'Grievance officer', 'Data location', 'Credits'],
  },
  { key: 'account', title: 'Account', icon: 'settings', group: 'more', items: ['Email', 'Username', 'Sign out', 'Delete account'] },
] as const satisfies readonly SettingsSection[];

/**
 * A union of the literal keys, which exists because the list is `as const` and checked with
 * `satisfies`. Annotating the list as SettingsSection[] would widen this to string, and the tables
 * keyed by it would no longer be checked for gaps.
 */
export type SettingsKey = (typeof SETTINGS_SECTIONS)[number]['key'];

/** Other words for a section in links to the settings. */
const ALIASES: ReadonlyMap<string, string> = new Map(
  Object.entries({
    profile: ['bio', 'topics', 'photo'],
    saved: ['bookmarks', 'bookmark'],
    archive: ['archived'],
    blocked: ['blocks', 'block'],
    muted: ['mutes', 'mute'],
    hidden: ['hide'],
    appearance: ['theme', 'dark', 'night', 'display'],
    sound: ['sounds', 'voice'],
    notifications: ['push', 'notification', 'alerts', 'dnd'],
    feel: ['haptics', 'motion'],
    help: ['safety', 'guidelines'],
    account: ['signout'],
  }).flatMap(([key, aliases]) => aliases.map((alias) => [alias, key] as const)),
);

/**
 * Compares exactly, so 'Sound' and the alias 'sounds' are both refused here; sectionForParam
 * handles case and aliases first.
 */
export const isSettingsSection = (value: unknown): value is SettingsKey => SETTINGS_SECTIONS.some(({ key }) => key === value);

/**
 * Null means that the link names no section. For example, ' Theme ' becomes 'theme', the alias
 * gives 'appearance', and that is a key.
 */
export function sectionForParam(param: unknown): SettingsKey | null {
  // A link parameter may be missing or a list, and neither has trim.
  if (typeof param !== 'string') return null;
  const word = param.trim().toLowerCase();
  // A word that is no alias stands for itself: 'privacy' passes the next check as a key, while
  // 'icons' fails it.
  const key = ALIASES.get(word) ?? word;
  return isSettingsSection(key) ? key : null;
}
