/*
 * Renders SlapPlay as nisha and checks passing, slapping, the pass count and the reveal. The
 * helper at builds a room from a turn number, a hand and overrides, and a new turn number stands
 * for a new deal.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { toChitState } from '../chitState';
import { SlapPlay } from './SlapPlay';
import type { ChitRoom } from './useChitRoom';

const seats = ['nisha', 'arjun', 'zoya'].map((name) => ({ id: name, name }));
const play = jest.fn(() => true);
/**
 * games stays 0, so turnSeq alone changes the key under which the component remembers a tapped
 * chit.
 */
const at = (turnSeq: number, hand: string[], more: object = {}) => {
  const room = { ...toChitState({ mode: 'fourchits', phase: 'pass', round: 1, hand, ...more }), seats, games: 0, turnSeq } as unknown as ChitRoom;
  return (
    <GestureHandlerRootView>
      <SlapPlay room={room} me="nisha" offset={0} nameOf={(id) => id ?? ''} play={play} />
    </GestureHandlerRootView>
  );
};

// The mock returns true, so the tap is remembered. Going from 0/1 to 0/2 has to forget it, or the
// new hand would stay locked.
test('chits that are dealt anew before the first pass can be passed', async () => {
  await render(at(1, ['Momo', 'Samosa', 'Chai', 'Chai']));
  await fireEvent.press(screen.getByLabelText('Pass Momo'));
  expect(screen.getByText('Gone. Waiting for the others…')).toBeOnTheScreen();
  await screen.rerender(at(2, ['Idli', 'Dosa', 'Vada', 'Vada']));
  expect(screen.getByText('Which one goes left?')).toBeOnTheScreen();
});

// zoya has a seat but no entry in hands, so she is neither listed nor counted among those who
// never slapped.
test('whoever came after the chits were dealt has not slept through the slap', async () => {
  const hands = { nisha: ['Chai', 'Chai', 'Chai', 'Chai'], arjun: ['Momo', 'Momo', 'Idli', 'Dosa'] };
  await render(at(3, [], { phase: 'reveal', last: { hands, caller: 'nisha', slaps: ['nisha', 'arjun'], loser: 'arjun' } }));
  expect(screen.getByText('nisha had four. arjun slapped last.')).toBeOnTheScreen();
  expect(screen.queryByText('zoya')).toBeNull();
});

// Three are seated but two were dealt in, and the count goes by the two.
test('only those who hold chits are waited for', async () => {
  await render(at(4, ['Momo', 'Samosa', 'Chai', 'Chai'], { dealt: 2, picked: ['arjun'] }));
  expect(screen.getByText('1/2 passed')).toBeOnTheScreen();
});

// The first hand slaps because of its chits, the second because of the phase.
test.each([
  ['four alike', ['Chai', 'Chai', 'Chai', 'Chai'], 'pass'],
  ['a hand that others have called', ['Momo', 'Momo', 'Chai', 'Idli'], 'slap'],
])('a tap on %s slaps, and passes no chit', async (_, hand, phase) => {
  await render(at(5, hand, { phase }));
  // Four equal chits share one label, so the first match is pressed.
  await fireEvent.press(screen.getAllByLabelText('Slap Chai')[0]!);
  expect(play).toHaveBeenLastCalledWith({ type: 'slap' });
});
