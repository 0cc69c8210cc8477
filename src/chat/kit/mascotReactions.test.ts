/*
 * Checks how emoji are grouped into chips and into the tabs of who reacted, and that the keys sent
 * from the trays are ones the chat rules accept.
 */
import { CHANNEL_REACTIONS } from '../messages/chatReactions';
import { DM_REACTIONS } from '../messages/dmRules';
import { CHANNEL_MASCOT_TRAY, DM_MASCOT_TRAY, MASCOT_REACTION_KEY, mascotChips, mascotFor } from './mascotReactions';
import { reactorTabs } from './reactorTabs';

const by = (...emoji: string[]) => emoji.map((each, i) => ({ userId: `u${i}`, emoji: each }));

test('emoji of one kind share a chip, the most used first, and a tap sends the kind', () => {
  // 'U1' owns the 🤣 of u1, as ids are compared without regard to case. The empty emoji makes no
  // chip. The heart counts with and without its variation selector, so love has 3; the two chips
  // with 1 keep the order in which they were first seen.
  const chips = mascotChips(by('🙏', '🤣', '', '😍', '❤️', '\u2764'), 'U1');
  expect(chips.map(({ id, sendKey, n, mine }) => [id, sendKey, n, mine])).toEqual([
    ['love', '❤️', 3, false],
    ['🙏', '🙏', 1, false],
    ['laugh', '😂', 1, true],
  ]);
});

test('a tab for everyone, then one for each reaction', () => {
  const users = by('🙏', '😍', '❤️', '❤️').map(({ userId, emoji }) => ({
    user_id: userId,
    username: userId,
    avatar_url: null,
    verified: false,
    emoji,
    me: false,
  }));
  // The glyph of a group is the first emoji met in it, here 😍, though ❤️ is the more frequent.
  expect(reactorTabs(users)).toEqual([
    { k: 'all', label: 'All', n: 4 },
    { k: 'love', label: 'Love', n: 3, glyph: '😍' },
    { k: '🙏', label: '🙏', n: 1, glyph: '🙏' },
  ]);
});

test('the server takes whatever a tray sends', () => {
  const sent = (tray: typeof DM_MASCOT_TRAY) => tray.map((kind) => MASCOT_REACTION_KEY[kind]);
  expect(DM_REACTIONS).toEqual(expect.arrayContaining(sent(DM_MASCOT_TRAY)));
  expect(CHANNEL_REACTIONS).toEqual(expect.arrayContaining(sent(CHANNEL_MASCOT_TRAY)));
  // Each key must also map back to its own kind, or a tap on one reaction would be counted under
  // another.
  expect(sent(CHANNEL_MASCOT_TRAY).map(mascotFor)).toEqual(CHANNEL_MASCOT_TRAY);
});
