/*
 * Checks the cues of a board: which sounds reach the player, when the beats of a walk fall, and
 * when clock ticks and reminders are due. The first test swaps in a recording sound player and a
 * fake clock, since `feel` keeps its cooldowns in module state; the others call pure functions or
 * pass in their own clock.
 */
import { setSfxImpl } from '@/ui/sound/sfx';
import { createCooldown, cueFor, feel, moveSchedule, remainingNudges, timerCue } from './boardCues';

test('others are heard softly and not too often; what hits me always is', () => {
  jest.useFakeTimers({ now: 10_000 });
  const played: string[] = [];
  setSfxImpl({ play: (name, volume) => played.push(`${name} ${volume}`) });
  feel('land', false);
  feel('six', false);
  // At 500 ms the next landing falls within its 600 ms gap and is dropped; 100 ms later it passes.
  // A six has its own key, so it was heard right after the landing.
  jest.advanceTimersByTime(500);
  feel('land', false);
  jest.advanceTimersByTime(100);
  feel('land', false);
  feel('capture', false);
  feel('capture', false);
  feel('capture', false, { victimIsMe: true });
  feel('step', true, { step: 3 });
  expect(played).toEqual(['diceLandSoft 0.4', 'diceLandSoft 0.4', 'diceLandSoft 0.4', 'captureBonk 0.32000000000000006', 'capturedMe 1', 'step2 0.7']);
  jest.useRealTimers();
});

test('a walk is felt hop by hop by its owner, and only by its end for the others', () => {
  // Hops end at 100 + 220, + 440 and + 660 ms. The extra counts from the end of the wait: 100 +
  // 720 = 820.
  const walk = { steps: 3, hopMs: 220, waitMs: 100, extra: { atMs: 720, kind: 'capture' } } as const;
  expect(moveSchedule({ ...walk, mine: true }).map(({ atMs, event }) => `${event} ${atMs}`)).toEqual([
    'step 320', 'step 540', 'step 760', 'landing 760', 'capture 820',
  ]); // prettier-ignore
  expect(moveSchedule({ ...walk, mine: false })).toEqual([{ atMs: 820, event: 'capture' }]);
  expect(moveSchedule({ ...walk, steps: 0, mine: true })).toEqual([]);
});

test('the clock ticks for its owner, and reminders still to come are known', () => {
  expect([timerCue(3, true)?.sfx, timerCue(5, true)?.sfx, timerCue(6, true), timerCue(2, false), timerCue(0, true)]).toEqual(['tickUrgent', 'tick', null, null, null]);
  // A reminder due at exactly the elapsed time counts as past, so 12,000 leaves none.
  expect([remainingNudges(0), remainingNudges(7000), remainingNudges(12_000)]).toEqual([[6000, 12_000], [5000], []]);
  expect(cueFor('safe', true).haptics).toEqual(['tick', 'tick']);
  let now = 0;
  const pass = createCooldown(() => now);
  expect([pass('a', 400), pass('a', 400), pass('b', 400)]).toEqual([true, false, true]);
  now = 400;
  expect(pass('a', 400)).toBe(true);
});
