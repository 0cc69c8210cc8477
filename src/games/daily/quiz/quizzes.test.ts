/**
 * Checks where the cinema quiz gets its questions: from the server, from the phone when the
 * request fails, and from the kept set while a round is open. The steps build on each other, since
 * the first load for a date leaves the set that the later load must return.
 */
const mockAsk = jest.fn();
jest.mock('@/core/rest/calls', () => ({ getWith: mockAsk }));
jest.mock('@/platform/image', () => ({ prefetchImages: async () => true }));
/**
 * Loaded with `require` because an `import` would run before `mockAsk` has its value, and the mock
 * factory reads it.
 */
const { writeSnapshot } = require('../../saves/saveStore') as typeof import('../../saves/saveStore');
const { QUIZZES } = require('./quizzes') as typeof import('./quizzes');

const film = (id: string) => ({ id, type: 'mcq', prompt: id, options: ['Sholay', 'Lagaan'], answer: 'Sholay', posterUrl: `https://films/${id}.jpg` });

test('films come from the server with their city; without it the phone asks about its own, and an open round keeps them', async () => {
  const { load } = QUIZZES['cinema-daily'];
  mockAsk.mockRejectedValueOnce(new Error('offline'));
  const own = await load('2026-12-24');
  expect([own.questions.length, own.topic]).toEqual([5, 'Tollywood']);

  const sent = ['a', 'b', 'c'].map(film);
  // The film with a single option is no usable choice, so just the other three are expected back.
  mockAsk.mockResolvedValue({ items: [{ ...film('typed'), options: ['Sholay'] }, ...sent], region: 'bollywood' });
  // This snapshot marks the round as open, so the same date must keep the phone's questions
  // although the server now answers.
  writeSnapshot('daily:cinema-daily', { route: '/puzzles/cinema-daily', title: 'Cinema Daily' }, {});
  expect((await load('2026-12-24')).questions.map(({ prompt }) => prompt)).toEqual(own.questions.map(({ prompt }) => prompt));
  expect(await load('2026-12-25')).toMatchObject({ topic: 'Bollywood', questions: sent });
});
