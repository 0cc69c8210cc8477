/*
 * Checks two promises of the imposter board: a clue that is being written isn't lost, and the
 * secret word shows only under a finger. Each test builds a clue phase with toPartyState, renders
 * the board for zoya and works it as a player would, through labels and button texts. The props
 * are cast because only those that the board needs here are filled in.
 */
import { fireEvent, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { onPhone } from '@/ui/onPhone';
import { toPartyState } from '../partyState';
import type { BoardProps } from '../room/usePartyRoom';
import { ImposterBoard } from './ImposterBoard';

test('a clue stands in its field until it is taken', async () => {
  // The end lies 30 seconds ahead, so the turn can't run out during the test.
  const state = toPartyState({ mode: 'imposter', phase: 'clue', imp: { word: 'Samosa', speaker: 'zoya', order: ['zoya'] }, endsAt: Date.now() + 30_000 });
  const play = jest.fn(() => true);
  await onPhone(<ImposterBoard {...({ room: { ...state, seats: [] }, me: 'zoya', plays: true, offset: 0, play } as unknown as BoardProps)} />);
  await userEvent.type(screen.getByLabelText('Your clue'), 'chup raho');
  await userEvent.press(screen.getByText('SAY IT'));
  expect(play).toHaveBeenCalledWith({ type: 'clue', text: 'chup raho' });
  // Play has returned true by now, and still the text stays: sending alone doesn't empty the
  // field.
  expect(screen.getByLabelText('Your clue')).toHaveDisplayValue('chup raho');
});

test('while one writes a clue, somebody who leaves takes only their own along', async () => {
  const state = toPartyState({ mode: 'imposter', phase: 'clue', imp: { word: 'Samosa', speaker: 'zoya', order: ['kabir', 'zoya'] }, endsAt: Date.now() + 30_000 });
  function Game() {
    // Real state inside a wrapper, so that the board is updated in place. Rendering it anew would
    // empty the field for reasons of its own.
    const [clues, setClues] = useState([{ id: 'kabir', lap: 0, text: 'Hot' }]);
    // TurnSeq stays at 2 while the clues go from one to none. A field that started over with the
    // number of clues would lose its text here.
    const room = { ...state, imp: { ...state.imp!, clues }, seats: [], turnSeq: 2 };
    return (
      <>
        <ImposterBoard {...({ room, me: 'zoya', plays: true, offset: 0, play: () => true } as unknown as BoardProps)} />
        <Text onPress={() => setClues([])}>kabir leaves</Text>
      </>
    );
  }
  await onPhone(<Game />);
  await userEvent.type(screen.getByLabelText('Your clue'), 'Crisp');
  await userEvent.press(screen.getByText('kabir leaves'));
  // Kabir's clue is gone, but it is still zoya's turn, and so her unsent text must be there.
  expect(screen.getByLabelText('Your clue')).toHaveDisplayValue('Crisp');
});

test('the word is in sight while it is held, over a hint that stays under the finger', async () => {
  // Kabir speaks, so zoya peeks while it isn't her turn.
  const state = toPartyState({ mode: 'imposter', phase: 'clue', imp: { word: 'Samosa', speaker: 'kabir', order: ['kabir', 'zoya'] }, endsAt: Date.now() + 30_000 });
  await onPhone(<ImposterBoard {...({ room: { ...state, seats: [] }, me: 'zoya', plays: true, offset: 0, play: () => true } as unknown as BoardProps)} />);
  // The word isn't rendered at all before the press, not merely covered.
  expect(screen.queryByText('Samosa')).toBeNull();
  await fireEvent(screen.getByLabelText('Hold to see your secret word'), 'pressIn');
  expect(screen.getByText('Samosa')).toBeOnTheScreen();
  expect(screen.getByText(/Hold to peek/)).toBeOnTheScreen();
  // The label changes while the word is held, so the release has to look for the new one.
  await fireEvent(screen.getByLabelText('Your word is Samosa'), 'pressOut');
  expect(screen.queryByText('Samosa')).toBeNull();
});
