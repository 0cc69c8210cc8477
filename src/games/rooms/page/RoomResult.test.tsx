import { screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { onPhone } from '@/ui/onPhone';
import { RoomResult } from './RoomResult';

jest.mock('../invites/RecordMatch', () => ({ RecordMatch: () => null }));

const winner = { id: 'meher', name: 'meher', score: 9 };
const second = { id: 'zoya', name: 'zoya', score: 4 };

function Result({ all = [winner, second], here = ['zoya'], placed = [] as object[] }) {
  const [players, setPlayers] = useState(all);
  const room = { hostId: 'zoya', phase: 'final', serverNow: 0, seats: here.map((id) => ({ id, name: id })), former: [winner], watchers: 0, rematch: [], placed, games: 1, startsAt: 0, turnSeq: 0 };
  const live = { room, myId: 'zoya', code: 'AB12', game: 'guess', isHost: true, send: () => true } as unknown as Parameters<typeof RoomResult>[0]['live'];
  return (
    <RoomResult live={live} emoji="🎯" accent="#58CC02" kicker="FINAL" headline={(place, all) => `Place ${place} of ${all}`} players={players} onLeave={() => {}}>
      <Text onPress={() => setPlayers([second])}>meher leaves</Text>
    </RoomResult>
  );
}

test('whoever came second stays second when the winner leaves the result', async () => {
  await onPhone(<Result />);
  expect(screen.getByText('Place 2 of 2')).toBeOnTheScreen();
  await userEvent.press(screen.getByText('meher leaves'));
  expect(screen.getByText('Place 2 of 2')).toBeOnTheScreen();
});

test('sharing the last place is no podium in words', async () => {
  const nothing = (id: string) => ({ id, name: id, score: 0 });
  await onPhone(<Result all={[winner, { ...second, id: 'joel' }, nothing('zoya'), nothing('kabir'), nothing('arjun')]} />);
  expect(screen.getByText('3rd of 5')).toBeOnTheScreen();
  expect(screen.getByText('Place 5 of 5')).toBeOnTheScreen();
});

test.each([
  [['zoya'], 'Everybody else has left'],
  [['zoya', 'umpire'], 'Place 1 of 1'],
])('the only one with a place reads, while %j are here: %s', async (here, words) => {
  await onPhone(<Result all={[{ ...second, id: 'zoya' }]} here={here} />);
  expect(screen.getByText('GAME OVER')).toBeOnTheScreen();
  expect(screen.getAllByText(words)[0]).toBeOnTheScreen();
});

test('whoever comes to a result that one player alone has reached reads who that is', async () => {
  await onPhone(<Result all={[winner]} here={['meher']} />);
  expect(screen.getAllByText('Only meher stayed to the end')[0]).toBeOnTheScreen();
});

test('whoever comes back to a result that the winner has left is still second', async () => {
  const third = { id: 'kabir', name: 'kabir', score: 1 };
  await onPhone(<Result all={[second, third]} here={['zoya', 'kabir']} placed={[winner, second, third].map(({ id, score }, i) => ({ id, score, rank: i + 1 }))} />);
  expect(screen.getByText('2nd of 3')).toBeOnTheScreen();
  expect(screen.getByText('meher')).toBeOnTheScreen();
});
