/*
 * Renders the tray for Ana, who is "me" in each test, and checks which words and which control it
 * offers as the turn, the seats and the end of the match change. The show helper fills in an
 * ordinary turn of hers, and a test overrides just what it is about.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { toBase } from '@/games/rooms/tabletopView';
import { onPhone } from '@/ui/onPhone';
import { BoardTray } from './BoardTray';

/**
 * Answers true, as for a frame that went out.
 */
const send = jest.fn(() => true);
const leave = jest.fn();
/**
 * Bir is placed first and Ana second, so a finished match reads as his win.
 */
const view = toBase({ players: [{ id: 'ana', name: 'Ana' }, { id: 'bir', name: 'Bir' }], placed: [{ id: 'bir', rank: 1, score: 9 }, { id: 'ana', rank: 2, score: 5 }] }); // prettier-ignore

const show = ({ quit = [] as string[], deserted = false, watching = false, over = false, current = view.players[0] }) =>
  onPhone(
    <BoardTray
      table={{ view, match: { quit, deadline: null }, me: 'ana', connected: true, offset: 0, path: '', send, waiting: false, deserted, leave }}
      over={over}
      idle
      myTurn={current?.id === 'ana'}
      watching={watching || deserted}
      choosing={false}
      moving={false}
      color="#FFFFFF"
      current={current}
      words={{ beat: null, status: 'Tap the dice' }}
      dice={<Text>dice</Text>}
    />,
  );

test('my turn has the dice', async () => {
  await show({});
  screen.getByText('YOUR TURN');
  screen.getByText('Tap the dice');
  screen.getByText('dice');
});

// The button takes the slot of the dice, so their absence is checked as well.
test('whoever left their seat to a bot takes it back with one tap', async () => {
  await show({ quit: ['ana'] });
  screen.getByText('A bot plays for you');
  expect(screen.queryByText('dice')).toBeNull();
  await fireEvent.press(screen.getByText('I’m back'));
  expect(send).toHaveBeenCalledWith({ type: 'sync' });
});

test('whoever watches reads that they play next', async () => {
  await show({ watching: true, current: view.players[1] });
  screen.getByText('You are watching this one. The next one has a seat for you.');
});

// The first tray is unmounted so that its button can't be found in the second half. There the end
// of the match outranks the deserted table, and the result replaces the way out.
test('whoever watches bots alone can leave, until the match is over', async () => {
  const { unmount } = await show({ deserted: true });
  await fireEvent.press(screen.getByText('Leave'));
  expect(leave).toHaveBeenCalled();
  await unmount();

  await show({ deserted: true, over: true });
  screen.getByText('Bir wins!');
  expect(screen.queryByText('Leave')).toBeNull();
});

// Cem is on turn but missing from the placed players, which is what brings up the hint.
test('when a bot finishes for somebody who has left, the table says whose token that was', async () => {
  await show({ over: true, current: { ...view.players[0]!, id: 'cem', name: 'Cem' } });
  screen.getByText('Bir wins!');
  screen.getByText('A bot finished for Cem, who has left.');
});

// Bir is offline in both rows. The second also lists him as having quit, and that word wins over
// AWAY.
test.each([
  ['AWAY', []],
  ['A BOT PLAYS', ['bir']],
])('nobody waits for a friend who has gone: %s', async (word, quit) => {
  await show({ quit, current: { ...view.players[1]!, online: false } });
  screen.getByText('Bir’s turn');
  screen.getByText(word);
});
