/** What somebody can start; voice rooms are made by the Quipzy team. */
export const GROUP_KINDS = [
  { key: 'chat', emoji: '💬', label: 'Chat', hint: 'Talk, plan, roast' },
  { key: 'meme', emoji: '🖼️', label: 'Memes', hint: 'Drop and rate memes' },
  { key: 'game', emoji: '🎮', label: 'Games', hint: 'Play together' },
] as const;

export type GroupKind = (typeof GROUP_KINDS)[number]['key'];

export const GROUP_ICONS = [
  '💬', '🔥', '😂', '🎮', '🏏', '🎬', '🎵', '📚', '🍛', '☕', '🚀', '💻',
  '🎨', '📸', '⚽', '🧠', '🌶️', '🎉', '🛋️', '🌙', '🏆', '💼', '🎓', '🐶',
] as const;
