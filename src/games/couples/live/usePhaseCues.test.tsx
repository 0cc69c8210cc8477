/*
 * Walks one evening through its phases, pauses and early ends included, and checks which rounds
 * are reported for which game.
 */
import { renderHook } from '@testing-library/react-native';
import { Api } from '@/core/rest/Api';
import type { CouplesRoom } from './protocol';
import { usePhaseCues } from './usePhaseCues';

test('each game of an evening is reported once, with its own rounds', async () => {
  const complete = jest.spyOn(Api, 'gameComplete').mockResolvedValue({ award: 10, xp: 10, streak: 1, questXp: 0 });
  const view = (phase: CouplesRoom['phase'], played: number, game = 'truth') =>
    ({ phase, game, tally: { played, matches: 0, skipped: 0 }, duo: game === 'kitna' ? { game, refs: [1, 2, 3] } : null }) as unknown as CouplesRoom;
  // `played` runs on through the evening, so a game's own rounds are a difference. The first truth
  // game starts at 3 and ends at 11, which gives 8; the last starts at 11 and is stopped at 13,
  // which gives 2.
  const evening = [
    view('lobby', 0),
    view('answer', 0, 'kitna'),
    view('result', 3, 'kitna'),
    view('lobby', 3),
    view('play', 3),
    view('paused', 5),
    view('play', 5),
    view('over', 11),
    view('lobby', 11),
    view('answer', 11, 'kitna'),
    // Broken off.
    view('over', 11, 'kitna'),
    view('lobby', 11),
    view('play', 11),
    // Stopped by the safe word.
    view('paused', 13),
    view('over', 13),
  ];
  const { rerender } = await renderHook((room: CouplesRoom) => usePhaseCues(room, 'me'), { initialProps: evening[0]! });
  // The first pass repeats the initial room, and an unchanged phase must report nothing.
  for (const room of evening) await rerender(room);
  expect(complete.mock.calls).toEqual([['couples-kitna', 3], ['couples-truth', 8], ['couples-truth', 2]]);
});
