/*
 * Drives the puzzle frame with a board that draws nothing and hands its props to the tests. A test
 * plays by calling those props, then reads the screen, the board's new props or the stored
 * statistics. Fake timers move clock and calendar together, and unmounting and rendering again
 * plays leaving and coming back. Storage lasts through a test and is emptied before the next.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { DAY_MS } from '@/core/time';
import { writeJson } from '@/core/storedJson';
import { storage } from '@/platform/storage';
import { onPhone } from '@/ui/onPhone';
import { loadStats } from '../../puzzles/finishDay';
import { Brain2Frame } from './Brain2Frame';
import type { BrainBoardProps } from './brainBoard';

/**
 * Jest lifts the mock calls above this line and lets their factories name outside variables that
 * begin with "mock". The arrow function below looks it up when called, by which time it exists.
 */
const mockComplete = jest.fn(async (..._sent: unknown[]) => ({}));
jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), useFocusEffect: jest.requireActual<typeof import('react')>('react').useEffect }));
jest.mock('@/core/rest/Api', () => ({
  ...jest.requireActual('@/core/rest/Api'),
  Api: { gameComplete: (...sent: unknown[]) => mockComplete(...sent) },
}));
jest.mock('@/games/rooms/exit/useGameExitGuard', () => ({ useGameExitGuard: () => () => {} }));
jest.mock('@/games/boards/MiniBoard', () => ({ MiniBoard: () => null }));
jest.mock('../../catalogue/favourites/HeaderHeart', () => ({ HeaderHeart: () => null }));

let board: BrainBoardProps;
function Board(props: BrainBoardProps) {
  // Without a dependency list this runs after each render, so board has to be read again after a
  // press to get the current round.
  useEffect(() => {
    board = props;
  });
  return null;
}

const frame = () => onPhone(<Brain2Frame game="queen-me" Board={Board} accent="#123456" tint="#FFFFFF" steps={[]} />);
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const press = (label: string) => fireEvent.press(screen.getByLabelText(label));

beforeEach(() => {
  // Month 11 is December. One minute before midnight, a short wait is enough to reach the next
  // puzzle day.
  jest.useFakeTimers({ now: new Date(2026, 11, 23, 23, 59) });
  storage.clear();
  writeJson('qz.puzzle.queen-me.seenHowTo', true);
  mockComplete.mockClear();
});
afterEach(() => jest.useRealTimers());

test('a game that was left comes back paused, with its board, its level and its clock', async () => {
  const first = await frame();
  await press('💀 Hard');
  const { seed } = board;
  // Longer than the three seconds of play below which a round is not saved.
  await wait(4000);
  board.persist.save('hints', 2);
  await first.unmount();
  await wait(10_000);

  await frame();
  expect(screen.getByText('Paused')).toBeTruthy();
  // The ten seconds away are not counted: the clock still says 4.
  expect([board.seed, board.level, board.persist.saved, board.elapsed()]).toEqual([seed, 'hard', { hints: 2 }, 4]);
  await press('Start over');
  expect([board.seed, board.persist.saved, board.elapsed()]).toEqual([seed, {}, 0]);
});

test('practice that was left half done yesterday is not in the way of today’s puzzle', async () => {
  jest.setSystemTime(new Date(2026, 11, 24, 22));
  const evening = await frame();
  const { day } = board;
  await act(async () => board.onDone({ won: true, score: 500, bucket: 1, perfect: true, headline: 'Crowned', share: 'x' }));
  await wait(1000);
  await fireEvent.press(screen.getByText('Play unlimited (practice)'));
  const { seed } = board;
  await wait(4000);
  await evening.unmount();

  const later = await frame();
  expect([board.day, board.seed]).toEqual([null, seed]);
  await later.unmount();
  jest.setSystemTime(new Date(2026, 11, 25, 9));
  await frame();
  // The practice game was kept until the end of the day it was saved on, so now the daily puzzle
  // opens.
  expect(board.day).toBe(day! + 1);
});

test('a day counts once, for the day on which it was opened; practice never does', async () => {
  await frame();
  const { day } = board;
  // From 23:59:00 to 00:00:30, so the day turns during the round.
  await wait(90_000);
  const result = { won: true, score: 500, bucket: 1, perfect: true, headline: 'Crowned', share: 'x' };
  // Both calls come before a new render and reach the same round, which counts the first alone.
  await act(async () => (board.onDone(result), board.onDone(result)));
  expect(loadStats('queen-me')).toMatchObject({ played: 1, won: 1, lastDay: day });
  expect(mockComplete).toHaveBeenCalledTimes(1);

  // Midnight has passed meanwhile.
  await wait(1000);
  await fireEvent.press(screen.getByText('Play today’s new one'));
  expect(board.day).toBe(day! + 1);
  await act(async () => board.onDone(result));
  await wait(1000);
  await fireEvent.press(screen.getByText('Play unlimited (practice)'));
  expect(board.day).toBeNull();
  await act(async () => board.onDone({ ...result, won: false }));
  expect(screen.getByText('PRACTICE')).toBeTruthy();
  // The lost practice round has left both numbers at 2.
  expect(loadStats('queen-me')).toMatchObject({ played: 2, won: 2 });

  jest.setSystemTime(Date.now() + DAY_MS);
  await wait(1000);
  await press("Back to today's puzzle");
  expect(board.day).toBe(day! + 2);
});

test('a round counts with its last answer, also for somebody who closes the app over what came of it', async () => {
  await frame();
  const result = { won: true, score: 500, bucket: 1, perfect: true, headline: 'Crowned', share: 'x' };
  // The second argument counts the result but keeps the board on screen.
  await act(async () => board.onDone(result, true));
  expect([loadStats('queen-me').played, screen.queryByText('Crowned')]).toEqual([1, null]);
  // This call brings up the panel, which shows the first result: the later headline is dropped.
  await act(async () => board.onDone({ ...result, headline: 'Late' }));
  screen.getByText('Crowned');
  expect(loadStats('queen-me').played).toBe(1);
});
