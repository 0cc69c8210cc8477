/*
 * Plays whole runs through MiniShell, from Start to the result, with fake timers and a round that
 * draws nothing. Round leaves its latest props in `round`, through which the tests score, pause
 * and finish as a game would. Calls that book a run are recorded, and their promises stay open
 * until a test settles them through `mockAnswers`, so a test decides whether the answer comes
 * before or after the next run begins.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Text } from 'react-native';
import { putCache } from '@/core/cache/responseCache';
import { writeJson } from '@/core/storedJson';
import { onPhone } from '@/ui/onPhone';
import { gbKey } from '../boards/gameBoard';
import type { MiniRoundProps, MiniStat } from './miniRound';
import { MiniShell } from './MiniShell';

/**
 * One resolver for each booking, in the order of the calls. It is emptied in place before each
 * test, because the mock keeps pushing to this same array.
 */
const mockAnswers: ((answer: object) => void)[] = [];
const mockComplete = jest.fn((..._sent: unknown[]) => new Promise((resolve) => mockAnswers.push(resolve)));
// Jest hoists this above the constants, so `mockComplete` is wrapped in a function and looked up
// only when called. The rest of the module stays real.
jest.mock('@/core/rest/Api', () => ({
  ...jest.requireActual('@/core/rest/Api'),
  Api: { gameComplete: (...sent: unknown[]) => mockComplete(...sent) },
}));
jest.mock('@/games/rooms/exit/useGameExitGuard', () => ({ useGameExitGuard: () => () => {} }));
jest.mock('@/games/boards/MiniBoard', () => ({ MiniBoard: () => null }));

let round: MiniRoundProps;
function Round(props: MiniRoundProps) {
  // Has no dependency list, so it runs after each render and the tests never hold outdated
  // callbacks.
  useEffect(() => {
    round = props;
  });
  return null;
}

const press = (label: string) => fireEvent.press(screen.getByLabelText(label));
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
/**
 * Long enough for the count-in to end, after which the round is no longer paused.
 */
const COUNT_IN = 3100;

beforeEach(() => {
  jest.useFakeTimers();
  mockComplete.mockClear();
  mockAnswers.length = 0;
});
afterEach(() => jest.useRealTimers());

test('a run ends once, is booked, and hears of a better best from the server', async () => {
  await onPhone(<MiniShell id="chai-chase" Round={Round} />);
  await press('Start');
  expect(round.paused).toBe(true);
  await wait(COUNT_IN);
  expect(round.paused).toBe(false);
  // Booked as 18 below, so the score is rounded on its way.
  round.onScore(17.6);
  await wait(30_000);
  // Both calls carry the same id. The run then outlasts its 60 seconds: it is still open after 64
  // and booked by 66.
  await act(async () => (round.onTime('chai-1'), round.onTime('chai-1')));
  await wait(34_000);
  expect(mockComplete).not.toHaveBeenCalled();
  await wait(2000);
  expect(mockComplete.mock.calls).toEqual([['chai-chase', 1, { players: 1, score: 18, difficulty: 'normal' }]]);
  expect(screen.getByText('First score on the board')).toBeTruthy();

  // The server knows of a 25, which is more than 18, so the first score on the board becomes one
  // with something left to beat.
  await act(async () => mockAnswers[0]!({ award: 10, prevBest: 25 }));
  expect(screen.getByText('Normal · Beat 25 next time')).toBeTruthy();
  expect(screen.getByText('+10 XP')).toBeTruthy();
});

test('a better score on an easier level is not what is to beat', async () => {
  // The stored best of 10 belongs to this level, while the cached 60 names no level. 18 beats only
  // the 10, and it still has to count as a new best.
  writeJson('qz.games.bests', { 'chai-chase.normal': 10 });
  putCache(gbKey('chai-chase', 'alltime', 'everyone'), { me: { rank: 3, value: 60 } });
  await onPhone(<MiniShell id="chai-chase" Round={Round} />);
  await press('Start');
  await wait(COUNT_IN);
  round.onScore(18);
  await act(async () => round.onFinish());
  expect(screen.getByText('Normal · New personal best!')).toBeTruthy();
});

test('the phone goes round, and an answer to an earlier run changes nothing', async () => {
  await onPhone(<MiniShell id="chai-chase" Round={Round} />);
  await fireEvent.press(screen.getByText('2 players'));
  await fireEvent.changeText(screen.getByLabelText('Player 2 name'), 'Meera');
  await press('Start with Player 1');
  await wait(COUNT_IN);
  round.onScore(4);
  await act(async () => round.onFinish());
  expect(screen.getByText('Give the phone to Meera')).toBeTruthy();
  // Ready ignores touches just after the screen arrives, so the test waits before pressing it.
  await wait(500);
  await press('Ready');
  await wait(COUNT_IN);
  round.onScore(9);
  // Finishing twice must still book a single match.
  await act(async () => (round.onFinish(), round.onFinish()));
  // A match is booked with its number of players but no score or difficulty.
  expect(mockComplete.mock.calls).toEqual([['chai-chase', 2, { players: 2 }]]);
  expect(screen.getByText('Meera takes it')).toBeTruthy();

  await wait(1000);
  await press('Play again');
  expect(screen.getByText('Give the phone to Player 1')).toBeTruthy();
  expect(screen.getByText('Nothing to beat yet. Lucky you.')).toBeTruthy();
  await wait(500);
  await press('Ready');
  // The first match's answer comes during the second one's count-in; the new round must still
  // start unpaused with its full 60 seconds.
  await act(async () => mockAnswers[0]!({ award: 10 }));
  await wait(COUNT_IN);
  expect(round).toMatchObject({ paused: false, secondsLeft: 60 });
});

test('what a match of several tells of a score is whose score it was', async () => {
  // Prints what the shell passes on, so the test can read whose score and words they are.
  const result = ({ score, stats }: { score: number; stats: readonly MiniStat[] }) => <Text>{`${score} points, ${stats[0]?.value} words`}</Text>;
  await onPhone(<MiniShell id="word-flight" Round={Round} skin={{ plain: true, result }} />);
  await fireEvent.press(screen.getByText('3 players'));
  await press('Start with Player 1');
  // The highest score is in the middle, so keeping the first or the last player's stats would fail
  // the test.
  for (const [score, words] of [[20, '4'], [90, '11'], [30, '6']] as const) {
    round.onScore(score);
    round.onStats([{ label: 'Words', value: words }]);
    await act(async () => round.onFinish());
    await wait(500);
    // After the third player nobody is left to hand over to, so this uses a query that may find
    // nothing.
    if (screen.queryByLabelText('Ready')) await press('Ready');
  }
  expect(screen.getByText('90 points, 11 words')).toBeTruthy();
});

test('a runner that measures no time itself is booked with the time it was played, without the pause', async () => {
  await onPhone(<MiniShell id="auto-dash" Round={Round} skin={{ plain: true }} />);
  await press('Start');
  await wait(20_000);
  await act(async () => round.onPause());
  await wait(9000);
  await press('Continue game');
  await wait(12_000);
  await act(async () => round.onFinish());
  // 20 seconds before the pause and 12 after it make 32; the 9 in between are left out.
  expect(mockComplete.mock.lastCall).toMatchObject(['auto-dash', 1, { duration: 32 }]);
});
