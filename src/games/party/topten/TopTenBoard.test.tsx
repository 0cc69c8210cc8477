/*
 * Renders the party board with states and events that went through the real `toPartyState` and
 * `toPartyEvent`, so the tests also cover how those fit the board. One test is about several
 * events in a single update, the other about the name of a finder who is no longer seated.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { onPhone } from '@/ui/onPhone';
import { toPartyState } from '../partyState';
import { type PartyEvent, toPartyEvent } from '../room/partyEvent';
import type { BoardProps } from '../room/usePartyRoom';
import { TopTenBoard } from './TopTenBoard';

const state = toPartyState({ mode: 'topten', phase: 'hunt', round: 1, topten: { q: 'Ten drinks', slots: [{ pts: 10 }, { pts: 100 }] } });
/**
 * The cast lets the room carry just what these tests need; a board that reads more of it needs
 * more here.
 */
const board = { room: { ...state, seats: [], former: [] }, me: 'zoya', plays: true, offset: 0, play: () => true } as unknown as BoardProps;
const answers = [toPartyEvent(1, { type: 'claim', id: 'zoya', slot: 1, pts: 100 }), toPartyEvent(2, { type: 'miss', text: 'glue' })];

/**
 * Starts without events and adds both in one press, so that the claim and the miss reach the board
 * in the same render.
 */
function Hunt() {
  const [events, setEvents] = useState<PartyEvent[]>([]);
  return (
    <>
      <TopTenBoard {...board} events={events} />
      <Text onPress={() => setEvents(answers)}>answers come</Text>
    </>
  );
}

test('of two answers that come at once neither is lost', async () => {
  await onPhone(<Hunt />);
  await userEvent.press(screen.getByText('answers come'));
  expect(screen.getByText('✅ #2 · +100')).toBeOnTheScreen();
  expect(screen.getByText('✗ “glue” isn\'t on the board')).toBeOnTheScreen();
});

test('an answer keeps the name of its finder, also of one who has left', async () => {
  // The finder stands in `former` and not in `seats`, which is empty, so the name can come from
  // nowhere else.
  const left = { ...board.room, phase: 'board', former: [{ id: 'kabir', name: 'kabir' }], topten: { ...state.topten!, slots: [{ pts: 10, text: 'Chai', by: 'kabir' }] } };
  await onPhone(<TopTenBoard {...board} room={left as BoardProps['room']} events={[]} />);
  expect(screen.getByLabelText('Slot 1: Chai, found by kabir')).toBeOnTheScreen();
});
