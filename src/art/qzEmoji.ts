/** Brand icon → the emoji that it stands for. Both forms of an emoji are listed where both are meant. */
const EMOJI_OF_ICON = {
  flame: ['🔥'],
  ice: ['🧊', '❄\uFE0F', '❄'],
  trophy: ['🏆'],
  'medal-gold': ['🥇', '🏅'],
  'medal-silver': ['🥈'],
  'medal-bronze': ['🥉'],
  crown: ['👑'],
  bolt: ['⚡'],
  star: ['⭐', '🌟', '★'],
  target: ['🎯'],
  gamepad: ['🎮', '🕹\uFE0F', '🕹'],
  clapper: ['🎬', '🎥'],
  music: ['🎶', '🎵'],
  chat: ['💬', '🗨\uFE0F'],
  repost: ['🔁', '🔄'],
  check: ['✅', '✔\uFE0F', '✔'],
  heart: ['❤\uFE0F', '❤', '♥', '💖'],
  pin: ['📍'],
  calendar: ['🗓\uFE0F', '🗓', '📅', '📆'],
  party: ['🎉', '🥳', '🎊'],
  gift: ['🎁'],
  chest: ['🧰', '📦'],
  coin: ['🪙', '💰'],
  gem: ['💎'],
  rocket: ['🚀'],
  timer: ['⏱\uFE0F', '⏱', '⏰', '⏳'],
  crowd: ['👥', '🫂'],
  mic: ['🎤', '🎙\uFE0F', '🎙'],
  brain: ['🧠'],
  dice: ['🎲'],
  sparkle: ['✨'],
  bulb: ['💡'],
  shield: ['🛡\uFE0F', '🛡'],
  lock: ['🔒'],
  globe: ['🌍', '🌏', '🌎'],
  robot: ['🤖'],
  cross: ['❌', '✕'],
  wave: ['👋'],
  eyes: ['👀'],
  book: ['📚', '📖'],
  chart: ['📈', '📊'],
} as const;

export type QZIconName = keyof typeof EMOJI_OF_ICON;
/**
 * Object.keys gives plain strings; the cast restores the names.
 */
export const QZ_ICON_NAMES = Object.keys(EMOJI_OF_ICON) as QZIconName[];

/**
 * The table turned round, with one entry per emoji. If two icons listed the same emoji, the later
 * one would win.
 */
export const EMOJI_TO_QZ: Readonly<Record<string, QZIconName>> = Object.fromEntries(QZ_ICON_NAMES.flatMap((name) => EMOJI_OF_ICON[name].map((e) => [e, name])));

/**
 * Looks at own keys only, since a text such as 'constructor' would otherwise find something
 * inherited.
 */
const iconOf = (e: string): QZIconName | null => (Object.hasOwn(EMOJI_TO_QZ, e) ? (EMOJI_TO_QZ[e] ?? null) : null);

export const qzIconFor = (e: string): QZIconName | null => iconOf(e) ?? iconOf(e.replaceAll('\uFE0F', ''));
