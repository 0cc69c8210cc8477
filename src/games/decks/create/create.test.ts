/*
 * Tests the pure functions behind the deck maker: how progress is folded into the view, how the
 * view becomes a list of steps, and how a wish becomes a request. Nothing is rendered.
 */
import { FIRST_WISH, requestOf, withKind } from './deckWish';
import { FRESH_VIEW, withProgress, writingSteps } from './writingView';

/**
 * Fills in a zero percentage and an empty message, so each case names only what matters to it.
 */
const step = (stage: string, more = {}) => ({ stage, pct: 0, message: '', ...more });

test('the bar never moves back, and forty cards are enough to look at', () => {
  let view = withProgress(FRESH_VIEW, step('cards', { pct: 40, title: 'T', preview: { prompt: '0' } }));
  // Together with the first, 42 previews go in and 40 stay, so '0' and '1' drop out and the list
  // begins at '2'. The lower percentage of 12 must not pull the bar back from 40.
  for (let i = 1; i < 42; i += 1) view = withProgress(view, step('cards', { pct: 12, preview: { prompt: String(i) } }));
  expect([view.progress.pct, view.title, view.previews.length, view.previews[0]!.prompt]).toEqual([40, 'T', 40, '2']);
  expect(withProgress(view, step('writing', { reset: true, preview: { prompt: 'new' } })).previews).toEqual([{ prompt: 'new' }]);
});

// Each row gives a progress, the label of the active step and the number of steps done. A count of
// 0 adds nothing to the label, a missing total is filled by the count itself, and an unknown stage
// falls back to the first step.
test.each([
  [step('cards', { n: 5, total: 14 }), 'Writing cards · 5/14', 2],
  [step('cards', { n: 0 }), 'Writing cards', 2],
  [step('polishing', { n: 3 }), 'Polishing a couple of cards · 3/3', 2],
  [step('dreaming'), 'Reading your vibe', 0],
  [step('done'), undefined, 5],
])('%j', (progress, active, done) => {
  const steps = writingSteps({ ...FRESH_VIEW, progress });
  expect(steps.find(({ state }) => state === 'active')?.label).toBe(active);
  expect(steps.filter(({ state }) => state === 'done')).toHaveLength(done);
});

test('what is asked for fits the kind of deck', () => {
  const picky = { ...FIRST_WISH, idea: ' chai ', formats: ['order'] };
  expect(requestOf(picky)).toMatchObject({ prompt: 'chai', style: 'tricky', difficulty: 'mixed', formats: ['order'] });
  expect(requestOf(withKind(picky, 'charades'))).not.toHaveProperty('style');
  const couple = withKind(picky, 'couples');
  // An exact match, so it also proves that difficulty and formats are absent, and that 4 players
  // became 2.
  expect(requestOf(couple)).toEqual({ prompt: 'chai', kind: 'couples', language: 'en', players: 2, rounds: 10, count: 14, style: 'sweet' });
  expect(withKind(couple, 'quiz')).toMatchObject({ style: 'tricky', formats: [] });
});
