/*
 * Renders the live panel against a mocked `BuzzLiveApi.state` and checks what a visitor and the
 * crew get to see, how polling copes with a failure, and what remains after a live fails to start.
 * Fake timers drive the polling, so time moves only through `pass`. The last test covers `roleMap`
 * by itself.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { setKnownScreens } from '@/nav/knownScreens';
import { onPhone } from '@/ui/onPhone';
import { BUZZ_ADDA_LABELS } from '../adda/addaLabels';
import { BuzzLiveApi } from './BuzzLiveApi';
import { BuzzLivePanel } from './BuzzLivePanel';
import { roleMap, toLiveState } from './liveRecords';

/**
 * One spy for the whole file; it is reset before each test, so every test that renders the panel
 * must set its own answer.
 */
const ask = jest.spyOn(BuzzLiveApi, 'state');
/**
 * Moves the fake clock inside `act`, so promises that settle on the way and the renders they cause
 * are done before the next check.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
beforeEach(() => {
  jest.useFakeTimers();
  ask.mockReset();
});
afterEach(() => jest.useRealTimers());

const panel = <BuzzLivePanel slug="poha" name="Poha" labels={BUZZ_ADDA_LABELS} chatLive={false} messages={[]} onSend={jest.fn()} />;
const session = { id: 's', title: 'Fest', kind: 'voice', host: {}, listeners: 3 };
/**
 * Booked beyond capacity, to show that the spots left stop at 0 instead of reading -10.
 */
const event = { id: 'e', title: 'Open mic', visibility: 'live', mode: 'offline', venue_name: 'Mess', city: '', booked: 60, capacity: 50, starts_at: '2026-03-05T13:35:00Z' };
/**
 * Also given to a visitor below, to prove that scheduled events stay hidden from people without
 * crew rights.
 */
const planned = [{ id: 'p', title: 'Quiz', status: 'pending', starts_at: event.starts_at }];

/**
 * The panel offers a voice room or an event form just where its screen is known; the last row of
 * the table passes none.
 */
const SCREENS = ['buzz/live/[id]', 'event/create', 'event/[id]'];
/**
 * Every label is looked up in every case, so a button that should be hidden fails the test too.
 * The expected lists must follow this order, because `filter` keeps it.
 */
const ALL = ['Join the voice room', 'End live', 'Go live with a voice room', 'Go live with an event', 'Create event', 'Nothing live right now', 'HAPPENING NOW', 'YOUR SCHEDULED'];

test.each([
  ['a visitor, while nothing is on', { my_upcoming: planned }, SCREENS, ['Nothing live right now']],
  ['a visitor, during an event', { events: [event] }, SCREENS, ['HAPPENING NOW']],
  ['a visitor, in a voice live', { session }, SCREENS, ['Join the voice room']],
  ['a visitor of an event live', { session: { ...session, kind: 'event' } }, SCREENS, []],
  ['the crew, while nothing is on', { can_go_live: true, can_create_event: true, my_upcoming: planned }, SCREENS, ['Go live with a voice room', 'Go live with an event', 'Create event', 'Nothing live right now', 'YOUR SCHEDULED']],
  ['the crew, in a live', { session, can_go_live: true, can_end: true }, SCREENS, ['Join the voice room', 'End live']],
  ['the crew, before there are rooms and forms', { can_go_live: true, can_create_event: true }, [], ['Go live with an event', 'Nothing live right now']],
])('%s', async (_, state, screens, shown) => {
  setKnownScreens(screens);
  ask.mockResolvedValue(toLiveState(state));
  await onPhone(panel);
  // No time has to pass: this lets the first answer arrive, until which the panel shows a spinner.
  await pass(0);
  expect(ALL.filter((name) => screen.queryByLabelText(name) ?? screen.queryByText(name))).toEqual(shown);
});

test('an event says where it is and that no spot is left', async () => {
  ask.mockResolvedValue(toLiveState({ events: [event] }));
  await onPhone(panel);
  await pass(0);
  expect([screen.getByLabelText('Open mic. Happening now. Mess'), screen.getByText('5 Mar, 7:05 PM · Mess'), screen.getByText('60 going · 0 spots left')]).toBeTruthy();
});

// Three answers in turn: a session, an error, nothing live. After the error the session must still
// show; after the third answer it must be gone.
test('it asks every half minute, and a failure leaves what is known', async () => {
  ask.mockResolvedValueOnce(toLiveState({ session })).mockRejectedValueOnce(new Error('Offline')).mockResolvedValue(toLiveState({}));
  await onPhone(panel);
  // Covers the request on opening and the one at 30 seconds, hence two calls.
  await pass(30_000);
  expect(ask).toHaveBeenCalledTimes(2);
  expect(screen.getByLabelText('Live now: Fest')).toBeTruthy();
  await pass(30_000);
  expect(screen.queryByLabelText('Live now: Fest')).toBeNull();
});

test('a live that could not start keeps its title', async () => {
  ask.mockResolvedValue(toLiveState({ can_go_live: true }));
  const start = jest.spyOn(BuzzLiveApi, 'start').mockRejectedValue(new Error('This page is live already.'));
  await onPhone(panel);
  await pass(0);
  await fireEvent.press(screen.getByLabelText('Go live with an event'));
  await fireEvent.changeText(screen.getByLabelText('What is this live about?'), ' Fest ');
  await fireEvent.press(screen.getByLabelText('Go live'));
  await pass(500);
  // The title goes out trimmed, while the field, checked next, keeps the spaces as typed.
  expect(start).toHaveBeenCalledWith('poha', { kind: 'event', title: 'Fest' });
  expect(screen.getByLabelText('What is this live about?').props.value).toBe(' Fest ');
});

test('who does what, by name', () => {
  const holders = [{ username: 'zoya', role: 'host' }, { username: null, role: 'host' }, { username: 'zoya', role: 'captain' }];
  // The later role of the same name wins, and a holder without a username is skipped.
  expect([...roleMap(holders)]).toEqual([['zoya', 'captain']]);
  expect(roleMap(null).size).toBe(0);
});
