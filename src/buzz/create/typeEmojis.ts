/** The emoji that a new page may wear, by its type. */
export const BUZZ_TYPE_EMOJIS: Readonly<Record<string, readonly string[]>> = {
  topic: ['💬', '🔥', '😂', '🤯', '💀', '🧠', '🎓', '💼'],
  food: ['🍛', '🍗', '🥘', '🍜', '🍕', '☕', '🍩', '🌶️'],
  movie: ['🎬', '🍿', '🎥', '⭐', '🦸', '😱', '💃', '🔫'],
  series: ['📺', '🍿', '🎞️', '🕵️', '😱', '💔', '👑', '🧟'],
  place: ['📍', '🏙️', '🏖️', '⛰️', '🏛️', '🌉', '🛕', '🌴'],
  restaurant: ['🍽️', '🍛', '🍕', '🍔', '☕', '🍰', '🥡', '🍻'],
  game: ['🎮', '🕹️', '🏆', '🎲', '♟️', '🃏', '👾', '🔫'],
  event: ['🎉', '🎤', '🎟️', '🏏', '🎆', '🪔', '💃', '🎓'],
  song: ['🎵', '🎧', '🎤', '🎸', '🥁', '💃', '🔥', '💿'],
};
export const DEFAULT_BUZZ_EMOJIS: readonly string[] = ['🔥', '💬', '😂', '⭐', '🎉', '🧠', '💯', '👀'];

/**
 * The own-key test keeps names that objects inherit, such as 'toString', from passing as a type.
 * Those get the default set, as does a type without a list here, such as 'college'.
 */
export const emojisForType = (type: string): readonly string[] =>
  Object.hasOwn(BUZZ_TYPE_EMOJIS, type) ? BUZZ_TYPE_EMOJIS[type]! : DEFAULT_BUZZ_EMOJIS;
