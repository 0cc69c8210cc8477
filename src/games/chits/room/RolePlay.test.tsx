/*
 * Renders RolePlay with hand-made rooms and checks the words of the reveal, the words a waiting
 * suspect reads, and what becomes of an open question when time runs out. The rooms come from
 * toChitState with a few fields laid over it. The last test uses the real sheet queue, which is
 * shared state, so it empties the queue at its end.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { dropQuestions, sheet, useSheetQueue } from '@/ui/layers/sheetQueue';
import { toChitState } from '../chitState';
import { RolePlay } from './RolePlay';
import type { ChitRoom } from './useChitRoom';

const seats = ['nisha', 'arjun'].map((name) => ({ id: name, name }));
/**
 * nisha guesses and arjun is the suspect, both at table 0. Only part of a room is given, hence the
 * cast.
 */
const table = (phase: string) =>
  ({ ...toChitState({ mode: 'kqtp', phase, guesser: 'nisha', guessers: ['nisha'], suspects: ['arjun'], myTable: 0 }), seats }) as unknown as ChitRoom;
/**
 * Nothing in this file resets it, so the count of 0 in the last test also relies on no earlier
 * test playing.
 */
const played = jest.fn(() => true);
const at = (phase: string) => (
  <GestureHandlerRootView>
    <RolePlay room={table(phase)} me="nisha" offset={0} nameOf={(id) => id ?? ''} play={played} />
  </GestureHandlerRootView>
);
const asked = () => useSheetQueue.getState().requests.length;

// The last column is the picked player. Where it is null, the guesser decides between time running
// out and the seeker having left.
test.each([
  ['kqtp', 'nisha', 'Nobody was accused in time.', null],
  ['kqtp', null, 'The Police left before anybody was accused.', null],
  ['kqtp', null, 'The Police picked nisha. Wrong!', 'nisha'],
  ['sitarama', 'nisha', 'Nobody was picked in time.', null],
])('%s, by %s: %s', async (mode, guesser, words, target) => {
  const room = { ...table('reveal'), mode, last: toChitState({ last: { guesser, target, correct: false } }).last } as ChitRoom;
  await render(<RolePlay room={room} me="arjun" offset={0} nameOf={(id) => id ?? ''} play={played} />);
  expect(screen.getByText(words)).toBeOnTheScreen();
});

// Each row is laid over the guess phase and read as arjun. The row with both locked and fled shows
// that fled comes first.
test.each([
  [{ roles: { arjun: 'Queen' } }, 'Keep a straight face. nisha is looking for the Thief.'],
  [{}, 'nisha is looking for the Thief.'],
  [{ locked: [0] }, 'Locked in. The other table is still thinking.'],
  [{ locked: [0], fled: true }, 'The Thief ran away. The other table is still thinking.'],
  [{ guesser: null }, 'The Police left. The other table is still thinking.'],
])('with %j a suspect reads where their table stands', async (more, words) => {
  const room = { ...table('guess'), ...more } as ChitRoom;
  await render(<RolePlay room={room} me="arjun" offset={0} nameOf={(id) => id ?? ''} play={played} />);
  expect(screen.getByText(words)).toBeOnTheScreen();
});

test('a question that time has answered makes way for the reveal', async () => {
  await render(at('guess'));
  await fireEvent.press(screen.getByText(/arjun/));
  expect(asked()).toBe(1);
  await screen.rerender(at('reveal'));
  expect([asked(), played.mock.calls.length]).toEqual([0, 0]);

  // Another one stays for whoever has asked nobody.
  await screen.rerender(at('guess'));
  // Not awaited, as it stays open. RolePlay still holds its earlier question here, and withdrawing
  // that one must not take this one along.
  void sheet.confirm({ title: 'Leave the room?' });
  await screen.rerender(at('reveal'));
  expect(asked()).toBe(1);
  await act(dropQuestions);
});
