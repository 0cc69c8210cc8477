/** The emoji that a reply can get with one tap. */

export const QUICK_EMOJI: readonly string[] = ['😂', '🔥', '💀', '😭', '🤣', '👏', '❤️', '😮'];

/**
 * One tab of the emoji grid. The key must differ between tabs, and no emoji may appear twice
 * within one, since the grid uses both as React keys.
 */
interface EmojiCategory {
  key: string;
  label: string;
  emoji: readonly string[];
}

/**
 * Splits at runs of white space, so line breaks and indentation in the longer strings count as one
 * gap. A string must start and end with an emoji, as a space there would add an empty entry.
 */
const category = (key: string, label: string, emoji: string): EmojiCategory => ({ key, label, emoji: emoji.split(/\s+/) });

// prettier-ignore
export const EMOJI_CATEGORIES: readonly EmojiCategory[] = [
  category('smileys', 'Smileys', `😀 😃 😄 😁 😆 😅 🤣 😂 🙂 😉 😊 😇 🥰 😍 🤩 😘 😋 😛 😜 🤪 😝 🤑 🤗 🤭 🤫 🤔 🤐 🤨 😐 😑
    😶 😏 😒 🙄 😬 😌 😔 😪 😴 😷 🤒 🥵 🥶 🥴 😵 🤯 🤠 🥳 😎 🤓 🧐 😕 😟 🙁 😮 😯 😲 😳 🥺 😦
    😧 😨 😰 😥 😢 😭 😱 😖 😣 😞 😓 😩 😫 🥱 😤 😡 😠 🤬 😈 💀 ☠️ 💩 🤡 👻 👽 🤖`),
  category('gestures', 'Hands', `👍 👎 👏 🙌 👐 🤲 🙏 🤝 ✌️ 🤞 🤟 🤘 👌 🤌 🤏 👈 👉 👆 👇 ☝️ ✋ 🤚 🖐️ 👋 🤙 💪 🫡 🫶 ✍️ 🤦
    🤷 🙅 🙆 💁 🙋 🙇`),
  category('hearts', 'Hearts', `❤️ 🧡 💛 💚 💙 💜 🖤 🤍 🤎 💔 ❣️ 💕 💞 💓 💗 💖 💘 💝 💯 💢 💥 💫 💦 💨 🔥 ✨ ⭐ 🌟 ⚡ 🎉
    🎊 🏆 🥇 👑`),
  category('food', 'Food', '☕ 🍵 🧋 🥤 🍺 🍕 🍔 🍟 🌭 🥪 🌮 🍜 🍛 🍚 🍙 🥟 🍩 🍪 🎂 🍰 🍫 🍬 🍭 🍦 🍎 🍌 🍉 🥭 🌶️ 🥥'),
  category('activity', 'Activity', '🏏 ⚽ 🏀 🏸 🎾 🏐 🎮 🕹️ 🎲 ♟️ 🎯 🎳 🎤 🎧 🎬 🎨 📚 ✏️ 💻 📱 📸 🎵 🎶 🚀 🏍️ 🚗 ✈️ 🏖️ 🎓 💼'),
  category('animals', 'Animals', '🐶 🐱 🐭 🐹 🐰 🦊 🐻 🐼 🐨 🐯 🦁 🐮 🐷 🐸 🐵 🙈 🙉 🙊 🐔 🐧 🐦 🦆 🦉 🐍 🐢 🦋 🐌 🐝 🐘 🦒'),
];
