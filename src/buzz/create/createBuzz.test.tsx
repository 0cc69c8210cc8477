/*
 * Checks where createBuzz leads the user, whom it tells about the page and what it answers, for
 * each status and both origins. The request and the router are mocked, while the toast store and
 * the created event are the real ones. after runs one creation and gathers all its effects in one
 * object, so a case names just the ones it cares about.
 */
import { router } from 'expo-router';
import { navigationRef } from 'expo-router/build/global-state/navigationRef';
import { ApiError } from '@/core/rest/ApiError';
import { useToasts } from '@/ui/layers/toastStore';
import { BuzzApi, type CreatedPage } from '../BuzzApi';
import { onBuzzCreated } from '../buzzCreated';
import { createBuzz, type CreateFrom } from './createBuzz';

jest.mock('expo-router', () => ({ router: { back: jest.fn(), replace: jest.fn(), canGoBack: jest.fn(() => true) } }));

const ref = { id: 'p1', slug: 'jhalmuri', name: 'Jhalmuri', type: 'food' as const, emoji: '🍛' };
const own = { ...ref, status: 'active' as const, review_note: null, created_at: '' };
const page = { name: 'Jhalmuri', type: 'food', emoji: '🍛', description: null, region: null };
const create = jest.spyOn(BuzzApi, 'create');
jest.spyOn(BuzzApi, 'event').mockResolvedValue({});

beforeAll(() => jest.useFakeTimers());
afterAll(() => jest.useRealTimers());

async function after(answer: CreatedPage, from: CreateFrom) {
  jest.mocked(router.back).mockClear();
  jest.mocked(router.replace).mockClear();
  // Nobody goes back twice within a double tap.
  jest.advanceTimersByTime(300);
  const handed: string[] = [];
  // Listens for this one run and is stopped right after, so handed holds what this creation
  // emitted and nothing from another case.
  const stop = onBuzzCreated(({ slug }) => handed.push(slug));
  create.mockResolvedValueOnce(answer);
  const outcome = await createBuzz(page, from);
  stop();
  // Stays null when replace wasn't called, which tells going back apart from opening the page.
  const [to] = jest.mocked(router.replace).mock.lastCall ?? [null];
  // The toast list isn't emptied between cases, so the last text can stem from an earlier one. The
  // pending case brings no toast of its own and therefore doesn't look at it.
  return { ...outcome, handed, to, back: jest.mocked(router.back).mock.calls.length, toast: useToasts.getState().list.at(-1)?.text };
}

test.each([
  [{ status: 'exists', entity: ref }, 'tab', { to: '/buzz/jhalmuri', back: 0, handed: [], toast: 'Jhalmuri is already on Buzz', rightsChanged: false }],
  [{ status: 'exists', entity: ref }, 'composer', { to: null, back: 1, handed: ['jhalmuri'], rightsChanged: false }],
  [{ status: 'active', entity: own }, 'composer', { to: null, back: 1, handed: ['jhalmuri'], toast: 'Jhalmuri is live on Buzz', rightsChanged: true }],
  [{ status: 'pending', entity: own }, 'composer', { to: null, back: 0, handed: [], waiting: 'Jhalmuri', rightsChanged: true }],
] as [CreatedPage, CreateFrom, object][])('%j, asked for from the %s', async (answer, from, expected) => expect(await after(answer, from)).toMatchObject(expected));

test('a form that was opened anew has no post to go back to', async () => {
  // The composer would normally be reached by going back. Without a screen behind the form, goBack
  // falls back to the path it was given, so the new page is opened instead.
  jest.mocked(router.canGoBack).mockReturnValueOnce(false);
  expect(await after({ status: 'active', entity: own }, 'composer')).toMatchObject({ to: '/buzz/jhalmuri', back: 0 });
});

test('only a refusal of the rights has them looked up again', async () => {
  // The first error carries a code from the list of refusals, so the rights are asked anew. The
  // second is a plain error without a text: it says nothing about rights, and the toast uses the
  // fallback sentence.
  create.mockRejectedValueOnce(new ApiError(429, 'Try again tomorrow.', 'rate_limited')).mockRejectedValueOnce(new Error(''));
  expect(await createBuzz(page, 'tab')).toEqual({ waiting: null, rightsChanged: true });
  expect(await createBuzz(page, 'tab')).toEqual({ waiting: null, rightsChanged: false });
  expect(useToasts.getState().list.slice(-2).map(({ text }) => text)).toEqual(['Try again tomorrow.', 'Could not create it']);
});

test('whoever has left the form stays where they are, and the post still gets its tag', async () => {
  jest.mocked(router.back).mockClear();
  const handed: string[] = [];
  const stop = onBuzzCreated(({ slug }) => handed.push(slug));
  create.mockResolvedValueOnce({ status: 'active', entity: own });
  const screen = { key: 'form' };
  navigationRef.current = { getCurrentRoute: () => screen } as unknown as typeof navigationRef.current;
  const created = createBuzz(page, 'composer');
  // createBuzz has already run up to its first await and noted the screen with the key form.
  // Changing the key before the answer is handled is what makes the user count as gone: the event
  // is emitted, but nothing navigates.
  screen.key = 'home';
  await created;
  // The ref is shared by the whole module, so it is put back to null for whatever runs next.
  navigationRef.current = null;
  stop();
  expect([handed, jest.mocked(router.back).mock.calls]).toEqual([['jhalmuri'], []]);
});
