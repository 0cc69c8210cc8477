/*
 * Mounts a whole round under fake timers and plays it as a player would, by pressing tiles, the
 * sky and the labelled buttons. The mocked callbacks in the shared props record what the round
 * reports, and the texts on screen show the rest.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { onPhone } from '@/ui/onPhone';
import { usePrefs } from '@/ui/prefs';
import { createWordFlight } from './flightRules';
import { rackWords } from './rackWords';
import { WordFlightRound } from './WordFlightRound';

beforeEach(() => {
  jest.useFakeTimers();
  // Half a minute of trembling tiles takes its time.
  usePrefs.setState({ reduceMotion: true });
});
afterEach(() => jest.useRealTimers());

const told = { onScore: jest.fn(), onStats: jest.fn(), onTime: jest.fn(), onDuration: jest.fn(), onWarm: jest.fn(), onPause: jest.fn(), onFinish: jest.fn() };
const round = <WordFlightRound seed={5} difficulty="hard" paused={false} initialScore={0} best={0} secondsLeft={0} {...told} />;
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('tiles spell a word that scores, the same one again does not, and the ground ends the flight once', async () => {
  await onPhone(round);
  const stage = screen.getByTestId('sky');
  await fireEvent(stage, 'layout', { nativeEvent: { layout: { x: 0, y: 90, width: 360, height: 340 } } });
  // Walks through 3.5 seconds in five separate acts, so that a timer set by one render can still
  // be reached by the next step.
  for (let count = 0; count < 5; count++) await wait(700);

  // Seed 5 is the seed of the round above, and the difficulty has no part in dealing, so these are
  // the tiles on screen.
  const { tiles } = createWordFlight(5);
  // A word without repeated letters lets the first tile that matches each label do, since no tile
  // is needed twice.
  const word = rackWords(tiles.map(({ ch }) => ch)).find((each) => new Set(each).size === each.length)!.toUpperCase();
  const fly = async () => {
    for (const letter of word) await fireEvent.press(screen.getAllByLabelText(new RegExp(`^Letter ${letter}`))[0]!);
    await fireEvent.press(stage);
  };
  await fly();
  const score = told.onScore.mock.lastCall![0];
  expect(score).toBeGreaterThan(0);
  await fly();
  expect(screen.getByText('You found that one already.')).toBeTruthy();
  expect(told.onScore.mock.lastCall![0]).toBe(score);

  // At hard, 80 fuel lasts about 14.5 seconds and the fall 10 more, which leaves room for the fuel
  // of the accepted word.
  for (let second = 0; second < 30; second++) await wait(1000);
  expect(screen.getByText('CRASH LANDING!')).toBeTruthy();
  expect(told.onFinish).toHaveBeenCalledTimes(1);
});

test('the back key closes what lies over the sky', async () => {
  await onPhone(round);
  await fireEvent.press(screen.getByLabelText(/Tap to see found words/));
  expect(screen.getByText('WORDS ON THIS RACK')).toBeTruthy();
  await act(async () => DeviceEventEmitter.emit('hardwareBackPress'));
  expect(screen.queryByText('WORDS ON THIS RACK')).toBeNull();
});
