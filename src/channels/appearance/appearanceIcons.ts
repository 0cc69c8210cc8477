/*
 * Translates icon names from the server into the app's own. lookIcon strips a style ending, tries
 * the aliases and then the app's own names, and gives null when neither knows the name, so callers
 * can fall back to an emoji. APPEARANCE_ICONS is a separate list, of names a document may use;
 * being on it doesn't promise a drawing, as with planet.
 */
import { type IconName, ICON_NAMES } from '@/art/iconNames';

/** The icons that the server may name for a game. */
export const APPEARANCE_ICONS = [
  'game-controller', 'musical-notes', 'musical-note', 'film', 'videocam', 'mic', 'headset', 'happy', 'flame', 'star',
  'trophy', 'sparkles', 'heart', 'rocket', 'planet', 'pizza', 'beer', 'briefcase', 'eye', 'ban', 'search', 'tv', 'camera',
  'chatbubbles', 'image', 'dice', 'extension-puzzle', 'football', 'balloon', 'gift', 'color-palette', 'flash', 'bulb',
  'people', 'skull', 'ice-cream', 'cafe', 'globe', 'ribbon', 'medal',
] as const;

/** Names of a common icon set that the app calls otherwise. */
const ALIASES = new Map<string, IconName>([
  ['add', 'plus'],
  ['add-circle', 'plus-circle'],
  ['chatbubble', 'comment'],
  ['chatbubbles', 'channels'],
  ['checkmark-circle', 'check-circle'],
  ['checkmark', 'check'],
  ['ellipsis-horizontal', 'more'],
  ['images', 'image'],
  ['open', 'external'],
  ['videocam', 'video'],
  ['volume-high', 'speaker'],
  ['volume-mute', 'speaker-off'],
  ['person', 'user'],
  ['cart', 'bag'],
  ['bag-handle', 'bag'],
  ['notifications', 'bell'],
  ['star', 'sparkles'],
  ['game-controller', 'game'],
  ['musical', 'speaker'],
  ['musical-notes', 'speaker'],
  ['ribbon', 'trophy'],
  ['medal', 'trophy'],
  ['cash', 'coin'],
  ['wallet', 'coin'],
  ['paper-plane', 'send'],
  ['share-social', 'share'],
  ['cog', 'settings'],
  ['logo-youtube', 'video-play'],
  ['happy', 'mask'],
  ['cafe', 'coffee'],
  ['time', 'clock'],
  ['alarm', 'timer'],
  ['pin', 'location'],
  ['help-circle', 'question'],
  ['help', 'question'],
  ['alert-circle', 'warning'],
  ['trending-up', 'trending'],
  ['create', 'edit'],
  ['pencil', 'edit'],
  ['key', 'lock'],
  ['lock-closed', 'lock'],
  ['shield-checkmark', 'shield'],
]);

export function lookIcon(name?: string | null): IconName | null {
  // Only an ending is cut: 'happy-outline' becomes 'happy' and then the alias 'mask'.
  const base = name?.replace(/-(outline|sharp)$/, '');
  // Covers a missing name, null and empty text alike.
  if (!base) return null;
  // Aliases come first, so they win over an app icon of the same name: 'star' gives 'sparkles'
  // whether or not the app has a star. find returns the name typed as an IconName.
  return ALIASES.get(base) ?? ICON_NAMES.find((known) => known === base) ?? null;
}
