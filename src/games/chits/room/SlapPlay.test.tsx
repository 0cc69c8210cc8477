import { fireEvent, render, screen } from '@testing-library/react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { toChitState } from '../chitState';
import { SlapPlay } from './SlapPlay';
import type { ChitRoom } from './useChitRoom';

const seats = ['nisha', 'arjun', 'zoya'].map((name) => ({ id: name, name }));
const at = (turnSeq: number, hand: string[]) => {
  const room = { ...toChitState({ mode: 'fourchits', phase: 'pass', round: 1, hand }), seats, games: 0, turnSeq } as unknown as ChitRoom;
  return (
    <GestureHandlerRootView>
      <SlapPlay room={room} me="nisha" offset={0} nameOf={(id) => id ?? ''} play={() => true} />
    </GestureHandlerRootView>
  );
};

test('chits that are dealt anew before the first pass can be passed', async () => {
  await render(at(1, ['Momo', 'Samosa', 'Chai', 'Chai']));
  await fireEvent.press(screen.getByLabelText('Pass Momo'));
  expect(screen.getByText('Gone. Waiting for the others…')).toBeOnTheScreen();
  await screen.rerender(at(2, ['Idli', 'Dosa', 'Vada', 'Vada']));
  expect(screen.getByText('Which one goes left?')).toBeOnTheScreen();
});
