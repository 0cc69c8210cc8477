/*
 * Plays the sum and pattern rounds through the screen, with fake timers and answers found by their
 * labels. The tests read the score from the calls to onScore, which the rounds share.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { onPhone } from '@/ui/onPhone';
import type { MiniRoundProps } from '../minigames/miniRound';
import { MathRound } from './maths/MathRound';
import { PatternRound } from './pattern/PatternRound';

const onScore = jest.fn();
const onCombo = jest.fn();
const props: MiniRoundProps = {
  seed: 5,
  difficulty: 'hard',
  paused: false,
  initialScore: 0,
  best: 0,
  secondsLeft: 60,
  onScore,
  onCombo,
  onStats: jest.fn(),
  onTime: jest.fn(),
  onDuration: jest.fn(),
  onWarm: jest.fn(),
  onPause: jest.fn(),
  onFinish: jest.fn(),
};

beforeEach(() => {
  jest.useFakeTimers();
  // The mock outlives a test, and the tests compare its whole list of calls, so it has to start
  // empty.
  onScore.mockClear();
});
afterEach(() => jest.useRealTimers());

async function pick(answer: string) {
  await fireEvent.press(screen.getByLabelText(`Answer ${answer}`));
  // Lets the pause after an answer pass, so that the next question is up when the caller reads the
  // screen.
  await act(() => jest.advanceTimersByTimeAsync(700));
}

/** The sum on the slate, worked out. */
function solved(): string {
  // The text is split at spaces and the first three parts are used, so this solves sums of two
  // numbers with one sign.
  const [a, operator, b] = screen
    .getByText(/= \?$/)
    .props.children.join('')
    .split(' ');
  // All four results are worked out and the sign picks one. The cast is there for the type checker
  // and changes nothing at run time.
  return String({ '+': +a + +b, '-': +a - +b, '×': +a * +b, '÷': +a / +b }[operator as '+']);
}

test('right sums climb with their streak; a wrong one costs a point', async () => {
  await onPhone(<MathRound {...props} />);
  for (let i = 0; i < 5; i++) await pick(solved());
  // Hard starts at level 3, where three answers earn 1 each. They lead to level 4, worth 2, which
  // makes 5, and the fifth in a row doubles that to 4, which makes 9.
  expect(onScore.mock.calls.flat()).toEqual([1, 2, 3, 5, 9]);
  expect(screen.getByText('Level 4')).toBeTruthy();
  const right = solved();
  const wrong = screen.getAllByLabelText(/^Answer /).map(({ props: { accessibilityLabel } }) => accessibilityLabel.slice(7));
  // Any choice but the right one will do; it costs a point, 9 to 8, and ends the combo.
  await pick(wrong.find((choice) => choice !== right)!);
  expect(onScore).toHaveBeenLastCalledWith(8);
  expect(onCombo).toHaveBeenLastCalledWith(0);
});

test('an answer counts at once, also when time runs out on its cheer', async () => {
  const { unmount } = await onPhone(<MathRound {...props} />);
  await fireEvent.press(screen.getByLabelText(`Answer ${solved()}`));
  await unmount();
  // The round is gone before its timer could run, so the one report must come from the tap itself.
  expect(onScore.mock.calls).toEqual([[1]]);
});

test('only a row of numbers can be read aloud', async () => {
  await onPhone(<PatternRound {...props} />);
  const seen = new Set<boolean>();
  for (let i = 0; i < 12; i++) {
    // The first choice is taken, right or wrong, since the test needs new questions and not
    // points.
    const choice = screen.getAllByLabelText(/^Answer /)[0]!.props.accessibilityLabel.slice(7);
    const numbers = /^\d+$/.test(choice);
    seen.add(numbers);
    expect(screen.queryByLabelText('Read aloud') !== null).toBe(numbers);
    await pick(choice);
  }
  // Makes sure that both kinds came up, or one half of the check above would never have run.
  expect(seen.size).toBe(2);
});
