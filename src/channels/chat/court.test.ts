/**
 * Takes startCourt through its three outcomes in turn: a refusal for a non-member, entry for a
 * member, and a failed opening. The counts on push and open add up across the steps.
 */
const push = jest.fn();
jest.mock('expo-router', () => ({ router: { push: (path: string) => push(path) } }));

jest.useFakeTimers(); // A toast goes by itself.

test('a member opens the court of the group; nobody else can', async () => {
  const { plugCourt, startCourt } = await import('./court');
  const { useToasts } = await import('@/ui/layers/toastStore');
  const lastToast = () => useToasts.getState().list.at(-1)?.text;
  const open = jest.fn(async () => ({ code: 'AB23CD' }));
  plugCourt(open);

  await startCourt({ id: 'g', joined: false });
  expect([open.mock.calls.length, lastToast()]).toEqual([0, 'Join the group to open court.']);

  await startCourt({ id: 'g', joined: true });
  expect(push).toHaveBeenCalledWith('/court/AB23CD');

  open.mockRejectedValueOnce(new Error('The judge is at lunch'));
  await startCourt({ id: 'g', joined: true });
  // Still the one push from before, and the toast has the error's own words, not the fallback.
  expect([push.mock.calls.length, lastToast()]).toEqual([1, 'The judge is at lunch']);
});
