/*
 * Checks the table against hand-made live objects, without a server or the room hook. Each room
 * goes through toAtlas, so a test names only the fields it cares about, and the seats are put in
 * afterwards.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { onPhone } from '@/ui/onPhone';
import { toAtlas } from '../atlasView';
import { AtlasTable } from './AtlasTable';
import type { AtlasLive } from './useAtlasRoom';

test('a word can be said once the count is over', async () => {
  // Fake timers come first, so that Date.now, both here and as serverNow, follows the clock that
  // the test moves.
  jest.useFakeTimers();
  const now = Date.now();
  const room = toAtlas({ phase: 'playing', turn: 'me', startsAt: now + 3000, turnEndsAt: now + 13_000, players: [{ id: 'me', lives: 2 }] });
  const play = jest.fn(() => true);
  // The text is filled in from the start, so an empty field can't be why GO is disabled.
  const live = { room: { ...room, seats: [] }, myId: 'me', offset: 0, path: '/live/atlas/ABCDEF', play, serverNow: Date.now, text: 'Goa', setText() {}, hint: null, pop: { n: 0, text: '' } };
  await onPhone(<AtlasTable live={live as unknown as AtlasLive} />);
  await fireEvent(screen.getByLabelText('Your word'), 'submitEditing');
  expect(screen.getByRole('button', { name: 'GO' })).toBeDisabled();
  expect(play).not.toHaveBeenCalled();
  // This reaches startsAt exactly and leaves ten seconds of the turn, so the word that is sent
  // comes from the press and not from the end of the turn.
  await act(() => jest.advanceTimersByTime(3000));
  await fireEvent.press(screen.getByRole('button', { name: 'GO' }));
  expect(play).toHaveBeenCalledWith({ type: 'word', text: 'Goa' });
  jest.useRealTimers();
});

test('nobody thinks whose phone has gone silent', async () => {
  const room = toAtlas({ phase: 'playing', turn: 'meher', players: [{ id: 'me', lives: 2 }, { id: 'meher', name: 'meher', lives: 2 }] });
  // The seat carries online as false; a seat without that field would still be shown as thinking.
  const live = { room: { ...room, seats: [{ id: 'meher', name: 'meher', online: false }] }, myId: 'me', offset: 0, path: '/live/atlas/ABCDEF', serverNow: Date.now, text: '', hint: null, pop: { n: 0, text: '' } };
  await onPhone(<AtlasTable live={live as unknown as AtlasLive} />);
  expect(screen.getByText('meher has lost the line')).toBeOnTheScreen();
});
