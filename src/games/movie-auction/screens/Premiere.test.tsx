/*
 * Checks that fresh results arriving during the premiere neither repeat a film's sound nor hold up
 * its end.
 */
import { act } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { juice } from '@/motion/juice';
import { onPhone } from '@/ui/onPhone';
import { MA_SCORING, maScore } from '../maScore';
import { Premiere } from './Premiere';

jest.mock('@/motion/juice', () => ({ ...jest.requireActual('@/motion/juice'), juice: { coin: jest.fn(), daub: jest.fn() } }));

const film = (id: string) => ({ id, title: id, year: 2000, posterUrl: null, baseLakh: 200, verdict: 'HIT' as const, grossCr: 50, curated: 50 });
const buyer = (id: string, movieId: string) => ({ id, name: id, spent: 100, bids: 1, won: [{ movieId, price: 100 }] });
/**
 * Scored anew at each call, so every piece of news brings new objects with the same content.
 */
const results = () => maScore({ movies: [film('a'), film('b')], scoring: MA_SCORING }, [buyer('zoya', 'a'), buyer('kabir', 'b')], 1000);

const done = jest.fn();
let hearNews: () => void;
function Result() {
  const [shown, setShown] = useState(results);
  useEffect(() => {
    hearNews = () => setShown(results());
  }, []);
  // The arrow is new at each render too, so a changing callback is tested along with changing
  // results.
  return <Premiere results={shown} myId="zoya" onDone={() => done()} />;
}

test('each film is cheered once and on time, however much news the room has', async () => {
  jest.useFakeTimers();
  await onPhone(<Result />);
  // Two films need 2 × (750 + 1300) = 4100 ms, which fits into the 6000 played here, with news
  // every half second.
  for (let ms = 0; ms < 6000; ms += 500) {
    await act(() => jest.advanceTimersByTime(500));
    await act(() => hearNews());
  }
  expect(juice.daub).toHaveBeenCalledTimes(2);
  expect(done).toHaveBeenCalled();
});
