/*
 * Plays a four-digit code round through the real keyboard and checks that it survives being
 * unmounted halfway. Focus, heart, exit guard, result page and the completion call are replaced,
 * so the guesses, storage and statistics are what is tested.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Api } from '@/core/rest/Api';
import { storage } from '@/platform/storage';
import { onPhone } from '@/ui/onPhone';
import { loadStats } from '../../puzzles/finishDay';
import { GridGame } from './GridGame';

jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), useFocusEffect: jest.requireActual<typeof import('react')>('react').useEffect }));
jest.mock('@/games/catalogue/favourites/HeaderHeart', () => ({ HeaderHeart: () => null }));
jest.mock('@/games/rooms/exit/useGameExitGuard', () => ({ useGameExitGuard: () => () => {} }));
jest.mock('@/games/results/ResultScreen', () => ({
  ResultScreen: ({ hero }: { hero: { headline: string; share: { text: string } } }) => require('react').createElement(require('react-native').Text, null, `${hero.headline}\n${hero.share.text}`),
}));
jest.spyOn(Api, 'gameComplete').mockResolvedValue({ award: 1, xp: 1, streak: 1, questXp: 0 });

const lock = (
  <GridGame
    game="shabd" day={351} practice={false} answer="4071" tries={6} rows={['12345', '67890']} clueMode="pegs" unit="digits"
    validate={(guess) => (guess.startsWith('9') ? 'No nines in front' : null)} winEmojis={['🔓']} steps={[]} example={null} onPractice={() => {}} onToday={() => {}}
  />
); // prettier-ignore

async function guess(digits: string, wait = 3000) {
  for (const digit of digits) await fireEvent.press(screen.getByRole('button', { name: digit }));
  await fireEvent.press(screen.getByRole('button', { name: 'ENTER' }));
  // Four digits turn for at most 4 * 220 + 400 = 1280 ms and the result follows 900 ms later, so
  // the default 3000 covers both.
  await act(() => jest.advanceTimersByTimeAsync(wait));
}

test('a code is broken by pegs, and half a game is there again', async () => {
  jest.useFakeTimers();
  storage.setItem('qz.puzzle.shabd.seenHowTo', 'true');
  const first = await onPhone(lock);
  // A short guess is refused but stays typed, so the 17 below completes it to 4017.
  await guess('40', 100);
  expect(screen.getByText('Need 4 digits')).toBeTruthy();
  await guess('17');
  // Against 4071 the 4 and 0 are in place, while 1 and 7 are swapped.
  expect(screen.getByLabelText('4017: 2 right spot, 2 wrong spot')).toBeTruthy();
  await first.unmount();

  await onPhone(lock);
  expect(screen.getByLabelText(/^4017/)).toBeTruthy();
  await guess('9071', 100);
  expect(screen.getByText('No nines in front')).toBeTruthy();
  // A refused guess stays in the row and has to be deleted sign by sign.
  for (const _ of '9071') await fireEvent.press(screen.getByRole('button', { name: 'Delete' }));
  await guess('4071', 0);
  // The last row still turns, and the app might be closed now.
  expect(loadStats('shabd')).toMatchObject({ won: 1, lastDay: 351 });
  await act(() => jest.advanceTimersByTimeAsync(3000));
  // The text query folds line breaks into spaces, hence one line here.
  expect(screen.getByText(/^Solved in 2\/6 Quipzy Word Guess #351 2\/6 ⚫⚫⚪⚪ ⚫⚫⚫⚫$/)).toBeTruthy();
  jest.useRealTimers();
});
