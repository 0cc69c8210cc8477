/*
 * Checks that the chat panel hides lines said before its since, by filling the store of the same
 * path first.
 */
import { screen } from '@testing-library/react-native';
import { roomChatStore } from '@/games/rooms/roomChatStore';
import { onPhone } from '@/ui/onPhone';
import { ChatPanel } from './ChatPanel';

const PATH = '/live/chits/ABCDEF';

test('accusations of earlier rounds are gone', async () => {
  // The index serves as the time: 0 and 1. With since at 1 the second line also proves the bound
  // is inclusive.
  const lines = ['Zoya ki smile dekho', 'Kabir hai, pakka'].map((text, at) => ({ id: text, userId: 'meher', name: 'meher', text, at }));
  roomChatStore(PATH).ingest({ type: 'chatlog', lines });
  await onPhone(<ChatPanel path={PATH} me="zoya" since={1} />);
  expect(screen.queryByText(/smile/)).toBeNull();
  expect(screen.getByText(/pakka/)).toBeOnTheScreen();
});
