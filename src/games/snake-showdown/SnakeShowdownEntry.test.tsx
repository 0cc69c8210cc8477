/*
 * Checks that an award which comes late isn't shown with the next match. The solo run is replaced
 * by a component that just hands out its `onOver`, and each score report stays open until the test
 * answers it, so the test sets the order of events.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Api } from '@/core/rest/Api';
import { onPhone } from '@/ui/onPhone';
import { SnakeShowdownEntry } from './SnakeShowdownEntry';
import type { ShowdownSoloResult } from './soloMatch';

const run: { over?: (result: ShowdownSoloResult) => void } = {};
jest.mock('../frames/usePainted', () => ({
  usePainted: () => ({ SoloRun: ({ onOver }: { onOver: typeof run.over }) => void (run.over = onOver) }),
}));

test('a result never shows the points of the match before it', async () => {
  // One entry per report, in the order sent; calling it settles that report inside act.
  const answers: ((award: number) => Promise<void>)[] = [];
  jest.spyOn(Api, 'gameComplete').mockImplementation(
    () => new Promise((done) => answers.push((award) => act(async () => done({ award } as Awaited<ReturnType<typeof Api.gameComplete>>)))),
  );
  const result = { rank: 4, of: 8, mass: 20, peak: 40, kills: 0, secs: 12, won: false };
  await onPhone(<SnakeShowdownEntry />);
  await fireEvent.press(screen.getByText('Play solo'));
  await act(async () => run.over!(result));
  await fireEvent.press(screen.getByText('Play again'));
  await answers[0]!(11);
  // The 11 has landed on the first result, which this new object replaces, award and all.
  await act(async () => run.over!({ ...result, rank: 5 }));
  expect(screen.queryByText('+11 XP')).toBeNull();
  await answers[1]!(7);
  expect(screen.getByText('+7 XP')).toBeTruthy();
});
