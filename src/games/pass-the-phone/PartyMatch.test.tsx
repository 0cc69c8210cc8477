/*
 * Plays matches through the rendered PartyMatch under fake timers, pressing buttons by their
 * accessible names and reading the result off the screen. The exit guard and the result screen are
 * replaced by mocks that hand their callbacks to module variables, so a test can ask to leave or
 * play again without those screens. A test calls start with its own cards, which goes through the
 * intro and then ready; later rounds call ready again, since each one begins at the handoff.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { Api } from '@/core/rest/Api';
import { onPhone } from '@/ui/onPhone';
import { findGame } from '../catalogue/launchGames';
import type { GameCard } from '../catalogue/spec/GameSpec';
import { PartyMatch } from './PartyMatch';

/**
 * Jest lifts jest.mock above the imports and lets its factory use outer variables only if their
 * names begin with "mock". It is filled when the hook runs in a render.
 */
let mockAsk: ((asking: boolean) => void) | undefined;
jest.mock('../rooms/exit/useGameExitGuard', () => ({
  useGameExitGuard: (_kind: string, _active: boolean, { onAsk }: { onAsk: (asking: boolean) => void }) => {
    mockAsk = onAsk;
    return () => {};
  },
}));
jest.mock('../catalogue/favourites/FavouriteHeart', () => ({ FavouriteHeart: () => null }));
/**
 * Overwritten at each render of the mocked screen, so tests read it at the moment they need it and
 * don't keep an old copy.
 */
let mockActions: { onPlayAgain: () => void; extra: { label: string; on: () => void }[] };
jest.mock('../results/ResultScreen', () => ({
  ResultScreen: ({ hero, actions }: { hero: { headline: string }; actions: typeof mockActions }) => {
    mockActions = actions;
    // React is required in here because the lifted factory can't reach imports of the file.
    return require('react').createElement(require('react-native').Text, null, hero.headline);
  },
}));

/**
 * The spy still calls through; it is there to record the listeners, so that a test can send the
 * app to the background itself.
 */
const watching = jest.spyOn(AppState, 'addEventListener');
const complete = jest.spyOn(Api, 'gameComplete').mockResolvedValue({ award: 10, xp: 10, streak: 1, questXp: 0 });
const spec = findGame('twotruths')!.spec;
/**
 * The right option sits at index 0, so "Option A" is right and "Option B" wrong throughout.
 */
const lie = (answer: string): GameCard => ({ prompt: `Which? ${answer}`, answer, difficulty: 1, options: [answer, 'true', 'also true'], correct: 0 });

const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
/**
 * The async form also lets promises settle between timers, and act flushes the renders that
 * follow. Even pass(0) is useful for that.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
/** The phone changes hands, and the card finds its place. */
async function ready(): Promise<void> {
  await pass(500);
  await press('Ready');
  // No real layout happens under test, so the table is told its height by hand.
  await fireEvent(screen.getByTestId('table'), 'layout', { nativeEvent: { layout: { height: 340 } } });
  await pass(300);
}
async function start(cards: readonly GameCard[], onStart?: () => void): Promise<void> {
  await onPhone(<PartyMatch gameId="twotruths" label="Lies" spec={{ ...spec, cards, rounds: 3 }} onStart={onStart} />);
  await press(/^Start/);
  await ready();
}

// Has to come before the render, or the match clock would run on real time.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a card of options that nobody answers shows the right one and moves on without points', async () => {
  await start(['a', 'b', 'c', 'd'].map(lie));
  // Ninety ticks empty the clock of 90 seconds. The late card has a known right option, so it
  // stays for 1800 ms; the press on B changes nothing any more, and the 2000 ms below reach the
  // handoff.
  await pass(90_000);
  expect(screen.getByText('Time’s up!')).toBeTruthy();
  await press(/^Option B/);
  await pass(2000);
  expect(screen.getByText('MASALA skipped')).toBeTruthy();
});

test('a dare that is its own answer has nothing to reveal', async () => {
  // The prompt holds 30 times "la"; the answer is the same text cut at 80 characters, so the two
  // aren't equal and only the prompt can match the pattern with 30.
  const dare = (name: string): GameCard => ({ prompt: `Sing ${name} ${'la '.repeat(30)}`.trim(), answer: `Sing ${name} ${'la '.repeat(30)}`.slice(0, 80).trim(), difficulty: 2 });
  await start(['a', 'b', 'c'].map(dare));
  expect(screen.getAllByText(/^Sing . (la ?){30}$/)).toHaveLength(1);
  expect(screen.queryByRole('button', { name: /^Reveal/ })).toBeNull();
});

test('options of which none is right wait for the players when time is up', async () => {
  // Without a right option a late card gets no pause of its own, so the five extra seconds move
  // nothing and the players must judge.
  await start(['a', 'b', 'c', 'd'].map((answer) => ({ ...lie(answer), correct: undefined })));
  await pass(95_000);
  await press('Caught it');
  expect(screen.getByText('MASALA +1')).toBeTruthy();
});

test('the clock waits while somebody is asked whether to leave', async () => {
  await start(['a', 'b', 'c', 'd'].map(lie));
  await pass(2000);
  await act(() => mockAsk?.(true));
  await pass(30_000);
  // Two seconds ran before the question and the 30 during it don't count: 90 − 2 = 88.
  expect(screen.getByLabelText('88 seconds left')).toBeTruthy();
  await act(() => mockAsk?.(false));
  await pass(1000);
  expect(screen.getByLabelText('87 seconds left')).toBeTruthy();
});

test('the clock waits while the app is left, until somebody goes on', async () => {
  await start(['a', 'b', 'c', 'd'].map(lie));
  // Calls every listener recorded so far, as the spy doesn't tell which one belongs to this match.
  await act(async () => watching.mock.calls.forEach(([, listener]) => (listener as (state: AppStateStatus) => void)('background')));
  await pass(30_000);
  expect(screen.getByLabelText('90 seconds left')).toBeTruthy();
  await press('Continue game');
  await pass(1000);
  expect(screen.getByLabelText('89 seconds left')).toBeTruthy();
});

test('a match is booked once, with the rounds that were played, however many follow', async () => {
  const playThree = async () => {
    for (const round of [1, 2, 3]) {
      await press(/^Option A/);
      // A right answer without a format moves on after 1100 ms, so 1200 is just enough. After the
      // third round no handoff follows, hence the condition below.
      await pass(1200);
      if (round < 3) await ready();
    }
    await pass(0);
    expect(screen.getByText(/wins$|tie!$/)).toBeTruthy();
  };
  const opened = jest.fn();
  // Eight cards are enough for three rounds, three extra rounds and one swap, which take seven.
  await start(Array.from('abcdefgh').map(lie), opened);
  await playThree();
  await act(() => mockActions.extra.find(({ label }) => label === '+3 rounds')!.on());
  await ready();
  await press(/^Pass: swap/);
  await playThree();
  // The extra rounds finish the match a second time, yet the one call carries the 3 rounds of the
  // first finish. The spy is shared by the file, so another test that finishes a match would show
  // up here unless mocks are cleared.
  expect(complete.mock.calls).toEqual([['twotruths', 3]]);
  await act(() => mockActions.onPlayAgain());
  // Playing again begins a new match without calling onStart, so the count stays at 1.
  expect([screen.getByText('Round 1 of 3'), opened.mock.calls.length]).toEqual([expect.anything(), 1]);
});

test('a second tap on the same button doesn’t play the next card', async () => {
  await start(Array.from('abcd').map((answer) => ({ prompt: `Which? ${answer}`, answer, difficulty: 1 })));
  const skip = screen.getByRole('button', { name: 'Skip' });
  // Both presses share one act, so the second comes from the same rendered button as the first.
  await act(async () => {
    await fireEvent.press(skip);
    await fireEvent.press(skip);
  });
  expect(screen.getByText('ROUND 1 RECAP')).toBeTruthy();
});

test('a round is remembered by its card where the back holds only a hint', async () => {
  await start(Array.from('abcd').map((night) => ({ prompt: `Three things about night ${night}`, answer: 'Ask: who was there?', difficulty: 1 })));
  await press('Skip');
  expect(screen.getByText(/^Three things about night/)).toBeTruthy();
  expect(screen.queryByText(/^Ask:/)).toBeNull();
});

test('a swapped card keeps its hint to itself until somebody asks', async () => {
  await start(Array.from('abcdef').map((answer) => ({ ...lie(answer), format: 'mcq', hint: 'Think of chai' })));
  await press(/^Hint/);
  expect(screen.getByText(/Think of chai/)).toBeTruthy();
  await press(/^Pass: swap/);
  expect(screen.queryByText(/Think of chai/)).toBeNull();
});

test('a card that is answered on the phone explains itself, and waits for the players', async () => {
  const why = { explanation: 'Because.', format: 'mcq' as const, stage: 'main' as const };
  await start(['a', 'b', 'c', 'd'].map((answer) => ({ ...lie(answer), ...why })));
  const [right, wrong] = [/^Option A/, /^Option B/].map((name) => screen.getByRole('button', { name }));
  // Right and wrong are pressed together; the first answer has to stand.
  await act(async () => {
    await fireEvent.press(right!);
    await fireEvent.press(wrong!);
  });
  expect(screen.getByText('✅ Sahi jawab!')).toBeTruthy();
  expect(screen.getByText('+1', { includeHiddenElements: true })).toBeTruthy();
  // A card with an explanation has no timer, so ten seconds change nothing until Next is pressed.
  await pass(10_000);
  await press(/^Next/);
  expect(screen.getByText('MASALA +1')).toBeTruthy();
  await ready();
  await pass(90_000);
  expect(screen.getByText('⏰ Time up!')).toBeTruthy();
  await press(/^Next/);
  expect(screen.getByText('TADKA skipped')).toBeTruthy();
});
