/*
 * Renders the whole room screen over a room state written by hand, and checks what a partner
 * reads, hears and feels. The mocked useCoupleRoom lays mockState over a lobby of zoya and me and
 * sends it through the real toCouplesRoom, so the screen gets a view of the usual shape. mockState
 * isn't reset between tests: the first one needs the bare lobby and has to stay ahead of those
 * that assign it.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import { confirmCouplesAge, syncAgeGates } from '@/core/people/ageGate';
import { onPhone, unhurried } from '@/ui/onPhone';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import { cpPlay } from '../kit/sounds';
import { CouplesRoomScreen } from './CouplesRoomScreen';

/**
 * Jest lifts the mocks above the imports and lets their factories use outer variables only if the
 * name begins with mock. It is read at each call of the hook, so assigning it before the render is
 * enough.
 */
let mockState = {};
jest.mock('@/games/rooms/entry/withRoomGate', () => ({ withRoomGate: (_game: string, Screen: unknown) => Screen }));
jest.mock('@/core/session/SessionProvider', () => ({ useSession: () => ({ me: { id: 'me' } }), useMeLite: () => null }));
jest.mock('./useCoupleRoom', () => {
  // Required in here because the lifted factory may not reach for an imported binding.
  const { toCouplesRoom } = require('./toCouplesRoom') as typeof import('./toCouplesRoom');
  const lobby = { phase: 'lobby', game: 'truth', adult: true, hostId: 'zoya', seats: ['zoya', 'me'], partners: [{ id: 'zoya', name: 'zoya' }, { id: 'me', name: 'kabir' }] };
  return { useCoupleRoom: () => ({ path: '', view: toCouplesRoom({ ...lobby, ...mockState }), offset: 0, lost: false, closed: false, tx: () => true }) };
});

test('nobody is ready for flirty cards before they have read what they agree to', async () => {
  syncAgeGates('1995-01-01');
  confirmCouplesAge();
  await onPhone(<CouplesRoomScreen />);
  const ready = () => screen.queryByRole('button', { name: 'I’m ready' });
  // The lobby is for adults, so the consent walk stands in place of the whole screen and its lobby
  // until the last page is pressed.
  expect(ready()).toBeNull();
  for (const page of [/^Next$/, /^Next$/, /^We both understand/]) {
    await unhurried();
    await fireEvent.press(screen.getByRole('button', { name: page }));
  }
  expect(ready()).toBeTruthy();
});

// hostId decides which side this phone plays: as host it reads only that it waits, as guest its
// own “Ready” comes first.
test.each([
  ['the host', 'me', 'Waiting for zoya to come back…'],
  ['the guest', 'zoya', 'Ready. Waiting for zoya to come back…'],
])('%s reads in the lobby that the other one has dropped out', async (_who, hostId, words) => {
  mockState = { game: 'thisthat', adult: false, hostId, ready: ['me', 'zoya'], away: [{ id: 'zoya', since: 1 }] };
  await onPhone(<CouplesRoomScreen />);
  expect(screen.getByText(words)).toBeOnTheScreen();
});

// The screen adds one to the level: funny becomes 0 + 1 = 1 and the lock is heard once, confession
// becomes 2 + 1 = 3 and it stays silent.
test.each([
  ['funny', 0, 1],
  ['confession', 2, 0],
])('sealed cards, %s: sounds as the quiet mode promises', async (_name, level, sounds) => {
  mockState = { phase: 'answer', game: 'cups', duo: { game: 'cups', mode: 'seal', level, sim: true, answererId: 'zoya', guesserId: 'me', total: 2 } };
  await onPhone(<CouplesRoomScreen />);
  // Spied on after the render, so sounds of the arrival itself don't count.
  const play = jest.spyOn(sfx, 'play').mockImplementation(() => {});
  cpPlay('lock');
  expect(play).toHaveBeenCalledTimes(sounds);
  play.mockRestore();
});

test.each([
  ['both picked', { phase: 'together', game: 'thisthat', tg: { game: 'thisthat', heat: 1, refs: [0, 1], total: 2, step: 'reveal', picks: [0, 0], seats: ['zoya', 'me'] } }],
  ['the dares are dealt', { phase: 'result', game: 'cups', duo: { game: 'cups', mode: 'seal', sim: true, answererId: 'zoya', guesserId: 'me', result: {} } }],
])('%s: heard and felt in the room, and not under a chat', async (_name, state) => {
  mockState = state;
  const play = jest.spyOn(sfx, 'play').mockImplementation(() => {});
  const feel = [jest.spyOn(haptic, 'thud'), jest.spyOn(haptic, 'tap')];
  // The hidden room goes first because calls pile up on the spies: one cue there would fail at
  // once, and the shown room then has to bring the first.
  for (const [shown, cues] of [[false, false], [true, true]] as const) {
    const room = await onPhone(
      <IsFocusedContext value={shown}>
        <CouplesRoomScreen />
      </IsFocusedContext>,
    );
    // One call on any of the three spies is enough, be it sound, thud or tap.
    expect([play, ...feel].some(({ mock }) => mock.calls.length > 0)).toBe(cues);
    await room.unmount();
  }
  jest.restoreAllMocks();
});
