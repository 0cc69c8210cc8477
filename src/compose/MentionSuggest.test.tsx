/*
 * Checks that the suggestions follow a Buzz page being created while the composer is open: the
 * offer to create it gives way to the page itself. The answers of the server are mocked, and fake
 * timers carry the lookups along.
 */
import { act, screen } from '@testing-library/react-native';
import { BuzzApi } from '@/buzz/BuzzApi';
import { emitBuzzCreated } from '@/buzz/buzzCreated';
import { toSuggestions } from '@/buzz/buzzSuggestions';
import { Api } from '@/core/rest/Api';
import { onPhone } from '@/ui/onPhone';
import { MentionSuggest } from './MentionSuggest';

// Every screen counts as known, so the result doesn't hang on which screens are registered.
jest.mock('@/nav/knownScreens', () => ({ hasScreen: () => true }));

const jhalmuri = { id: '0b8f6f0e-7a52-4c1f-9d53-3d1f1f3a9d11', slug: 'jhalmuri', name: 'Jhalmuri', type: 'food' as const, emoji: '🍛' };
/**
 * A finished answer without people. Called with no pages, it is an empty result.
 */
const found = (...buzz: object[]) => ({ ...toSuggestions({ people: [], buzz }), pending: false });

test('a page that was opened on the way is suggested, and no longer offered to be created', async () => {
  jest.useFakeTimers();
  jest.spyOn(Api, 'friends').mockResolvedValue({ friends: [] } as never);
  jest.spyOn(BuzzApi, 'createEligibility').mockResolvedValue({ allowed: true } as never);
  const search = jest.spyOn(BuzzApi, 'autocomplete').mockResolvedValueOnce(found());
  await onPhone(<MentionSuggest text="Best @jhalmuri" onPick={() => {}} buzz allowCreate />);
  const pass = () => act(() => jest.advanceTimersByTimeAsync(300));
  await pass();
  expect(screen.getByLabelText('Create Buzz topic jhalmuri')).toBeTruthy();

  // The second answer must be queued before the event, which sets off the next lookup.
  search.mockResolvedValueOnce(found(jhalmuri));
  await act(() => emitBuzzCreated(jhalmuri));
  await pass();
  expect([screen.getByText('Jhalmuri'), screen.queryByLabelText('Create Buzz topic jhalmuri')]).toEqual([expect.anything(), null]);
  jest.useRealTimers();
});
