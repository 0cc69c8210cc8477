/*
 * Renders boards, the league and a result, then looks for the texts and labels a player would
 * meet. The server is replaced by spies on `getWith` and `Engage.league`, so a test sets the
 * answer first, renders, and awaits `settled` before it reads the screen. Saved answers outlive an
 * unmounted screen, which some tests rely on, so the cache is emptied before each test.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { clearCache } from '@/core/cache/responseCache';
import { Engage, toLeague } from '@/core/play/engage';
import * as calls from '@/core/rest/calls';
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import { useState } from 'react';
import { onPhone } from '@/ui/onPhone';
import { ResultHero } from '../results/ResultHero';
import { GameBoard } from './GameBoard';
import { lastSeenRank } from './gameBoard';
import { useLastStandings } from './lastStandings';
import { League } from './League';

/**
 * Rank 1 gets 990, rank 2 gets 980 and so on, each having climbed two places. Fields in `more`
 * override these.
 */
const player = (rank: number, more = {}) => ({ rank, userId: `u${rank}`, username: `p${rank}`, value: 1000 - rank * 10, prevRank: rank + 2, ...more });
const ask = jest.spyOn(calls, 'getWith');
/**
 * An empty async `act` lets resolved promises and the state updates they cause finish.
 */
const settled = () => act(async () => {});

beforeEach(clearCache);

test('a board shows the week, and is asked anew for friends and for all time', async () => {
  const entries = [player(1), player(2), player(3), player(4), player(5, { me: true })];
  // The friends' answer has neither `total` nor `me`, so the board has to cope without them.
  ask.mockImplementation(async (_, { scope }) => (scope === 'friends' ? { entries: [] } : { entries, total: 120000, me: { rank: 5, value: 950, above: { value: 960, username: 'p4' } } }));
  const onPlay = jest.fn();
  await onPhone(<GameBoard gameId="chai-rush" onPlay={onPlay} />);
  await settled();
  screen.getByLabelText('Rank 1, @p1, 990 pts');
  // 960 - 950 + 1 = 11 points to pass the player above.
  screen.getByLabelText('Your rank 5. 11 pts to pass @p4');
  // Five entries came, while the total counts all players and is grouped the Indian way.
  screen.getByText('Top 5 of 1,20,000 shown');

  await fireEvent.press(screen.getByRole('switch', { name: 'Friends only' }));
  await settled();
  await fireEvent.press(screen.getByRole('button', { name: 'Play now' }));
  screen.getByText('None of your friends are on this board yet.');
  expect(onPlay).toHaveBeenCalled();
  await fireEvent.press(screen.getByRole('tab', { name: 'All time' }));
  await settled();
  // Three requests and no more: one for the first view and one for each switch. The last shows
  // that the friends filter survives a change of period. The joined text depends on `period`
  // standing before `scope` in the parameters.
  expect(ask.mock.calls.map(([, params]) => Object.values(params!).join(' '))).toEqual(['week everyone', 'week friends', 'alltime friends']);
});

test('two players are too few; a saved board stays when the line is gone', async () => {
  ask.mockResolvedValueOnce({ entries: [player(1), player(2)], total: 2 });
  const { unmount } = await onPhone(<GameBoard gameId="chai-rush" />);
  await settled();
  screen.getByText('Only 2 players this week. Challenge friends to climb the board');
  await unmount();
  // A minute passes so that the saved board has aged when the screen mounts again.
  // `queueMicrotask` stays real, so work queued through it is not held up by the fake clock.
  jest.useFakeTimers({ now: Date.now() + 60_000, doNotFake: ['queueMicrotask'] });
  // Refuses every further request, not just one, so the rows found below can only come from the
  // saved board.
  ask.mockRejectedValue(new Error('Offline'));
  await onPhone(<GameBoard gameId="chai-rush" />);
  await settled();
  screen.getByText('Showing the saved board. You look offline.');
  screen.getByLabelText('Rank 2, @p2, 980 pts');
  jest.useRealTimers();
});

test('a place on last week’s board is none of this week', async () => {
  const board = (resetsAt: string) => ({ entries: [player(1, { me: true })], total: 1, me: { rank: 1, value: 990 }, resetsAt });
  // With a reset one day ago the rank belongs to a week that is over and must not be remembered;
  // with a reset one day ahead, rank 1 is.
  for (const [days, seen] of [[-1, null], [1, 1]] as const) {
    // Both rounds ask for the same board, so the first answer must not be left to serve the
    // second.
    clearCache();
    ask.mockResolvedValueOnce(board(new Date(Date.now() + days * 86_400_000).toISOString()));
    const { unmount } = await onPhone(<GameBoard gameId="thali-match" />);
    await settled();
    await unmount();
    expect(lastSeenRank('thali-match', 'week')).toBe(seen);
  }
});

test('a game that ranks rooms shows how the last one finished, and asks nobody', async () => {
  // The spy is shared by the file, so calls from earlier tests could otherwise spoil the last
  // check.
  ask.mockClear();
  const ranks = [{ id: 'a', rank: 1, name: 'Asha', me: true, score: '40' }, { id: 'b', rank: 2, name: 'Ravi', score: '' }];
  // Showing a result is what records its standings. It is unmounted before the board appears, so
  // they have to outlive the screen.
  const { unmount } = await onPhone(<ResultHero share={{ gameId: 'tambola' }} accent="#FFC21A" kicker="FINAL" headline="Full house" ranks={ranks} />);
  await unmount();
  // `useLastStandings` is a hook and may only run inside a component.
  const Board = () => <GameBoard gameId="tambola" standings={useLastStandings('tambola')} />;
  await onPhone(<Board />);
  screen.getByLabelText('Rank 1, You, 40');
  screen.getByLabelText('Rank 2, Ravi');
  expect(ask).not.toHaveBeenCalled();
});

test('the league says where its zones begin and what it takes to climb', async () => {
  const zones = ['promote', 'promote', 'promote', 'promote', 'stay', 'demote'];
  const members = zones.map((zone, i) => ({ rank: i + 1, userId: `u${i}`, username: `p${i + 1}`, weekXp: 600 - i * 100, zone, me: i === 4 }));
  const league = jest.spyOn(Engage, 'league');
  league.mockResolvedValueOnce(toLeague({ tier: 'gold', joined: true, daysLeft: 1, lastResult: 'promoted:gold', members }));
  const { unmount } = await onPhone(<League />);
  await settled();
  const marks = /zone$|^@p|^You$/;
  expect(screen.getAllByText(marks).map(({ props }) => props.children)).toEqual(['@p2', '@p1', '@p3', '@p4', 'Safe zone', 'You', 'Demotion zone', '@p6']);
  screen.getByText('Resets Mon 12:00 AM · 1 day left');
  screen.getByText('Last week: promoted');
  screen.getByLabelText('Your rank 5. Safe zone · 101 XP to pass @p4');
  await unmount();

  clearCache();
  // Without members there is no group to list, and a last result of `stay` earns no line about
  // last week.
  league.mockResolvedValueOnce(toLeague({ tier: 'bronze', lastResult: 'stay' }));
  await onPhone(<League />);
  await settled();
  screen.getByText('No group yet this week. Play a game to join one.');
  expect(screen.queryByText(/^Last week/)).toBeNull();
});

test('whoever comes back to the league finds it as it is now', async () => {
  const league = jest.spyOn(Engage, 'league').mockResolvedValue(toLeague({ tier: 'silver', daysLeft: 1 }));
  // Filled while `Phone` renders, so the test can take the focus away and give it back from
  // outside.
  let show!: (focused: boolean) => void;
  function Phone() {
    const [focused, setFocused] = useState(true);
    show = setFocused;
    return (
      <IsFocusedContext value={focused}>
        <League />
      </IsFocusedContext>
    );
  }
  await onPhone(<Phone />);
  await settled();
  await act(() => show(false));
  // The answer changes while the league is out of focus. `League` is not mounted anew, so the
  // return of focus alone has to bring the new tier.
  league.mockResolvedValue(toLeague({ tier: 'gold', daysLeft: 7 }));
  await act(() => show(true));
  screen.getByText('Gold League');
  screen.getByText('Resets Mon 12:00 AM · 7 days left');
});
