/*
 * Drives the hook of the request form with a stubbed API and a stubbed sameScreen, and reads what
 * the form would show. The tests follow a send through its outcomes: held back, accepted, refused
 * as similar, failed offline, and failed after the user has left. result.current is read anew
 * after an act, since the functions of an earlier render still hold its values.
 */
import { act, renderHook } from '@testing-library/react-native';
import { ApiError } from '@/core/rest/ApiError';
import { useToasts } from '@/ui/layers/toastStore';
import type { CollegeMatch } from './collegeMatches';
import { CollegeRequestApi } from './CollegeRequestApi';
import { useCollegeRequest } from './useCollegeRequest';

/**
 * Jest lifts jest.mock above the other code and lets its factory use outer names that start with
 * mock. here is read at each call, so a test can change it later.
 */
const mockStays = { here: true };
jest.mock('@/nav/sameScreen', () => ({ sameScreen: () => () => mockStays.here }));
const check = jest.spyOn(CollegeRequestApi, 'check');
const submit = jest.spyOn(CollegeRequestApi, 'submit');
const reload = jest.fn();
const near: CollegeMatch = { slug: 'scp', name: 'Sahyadri College', short_code: 'SCP', city: 'Pune', state: null, id: null, score: 0.8, reason: 'name' };

beforeEach(() => {
  jest.resetAllMocks();
  check.mockResolvedValue({ exact: null, similar: [] });
});

async function form() {
  // poona is neither a listed city nor an alias, so no state follows from it and the first send is
  // held back.
  const { result } = await renderHook(() => useCollegeRequest({ name: ' Sahyadri Women’s College ', city: 'poona' }, reload));
  return result;
}

test('nothing leaves before state and kind are chosen; what is empty stays away', async () => {
  const result = await form();
  await act(() => result.current.send());
  expect([submit.mock.calls.length, result.current.problem?.error]).toEqual([0, 'Pick the state']);
  await act(() => result.current.type('city')('Bangalore'));
  expect(result.current.state).toBe('Karnataka');
  await act(() => result.current.setKind('law'));
  await act(() => result.current.send());
  expect(submit).toHaveBeenCalledWith({ name: "Sahyadri Women's College", city: 'Bangalore', state: 'Karnataka', kind: 'law', confirm: false });
  expect([result.current.sent, reload.mock.calls.length]).toEqual([true, 1]);
});

test('a similar college takes the confirmation back, another failure does not', async () => {
  const result = await form();
  // confirm stores the name, city and code of this render. State and kind are no part of that, so
  // the confirmation outlives setting them.
  await act(() => {
    result.current.setState('Maharashtra');
    result.current.setKind('law');
    result.current.confirm();
  });
  submit.mockRejectedValueOnce(new ApiError(0, "You're offline"));
  await act(() => result.current.send());
  expect([result.current.error, result.current.confirmed]).toEqual(["You're offline", true]);

  submit.mockRejectedValueOnce(new ApiError(409, 'Is it one of these?', 'similar'));
  check.mockResolvedValue({ exact: null, similar: [near] });
  await act(() => result.current.send());
  expect([result.current.error, result.current.confirmed, result.current.hits.similar]).toEqual(['Is it one of these?', false, [near]]);
  // Held back without a request: there is a hit and its confirmation is gone, so the count stays
  // at 2.
  await act(() => result.current.send());
  expect(submit).toHaveBeenCalledTimes(2);

  await act(() => result.current.confirm());
  await act(() => result.current.send());
  expect(submit.mock.lastCall?.[0].confirm).toBe(true);
});

test('whoever has left the form hears that the request failed', async () => {
  const result = await form();
  await act(() => {
    result.current.setState('Maharashtra');
    result.current.setKind('law');
  });
  // The hook now takes the user as gone, so the failure also goes to a toast with the name in
  // front.
  mockStays.here = false;
  submit.mockRejectedValueOnce(new ApiError(0, "You're offline"));
  await act(() => result.current.send());
  expect(useToasts.getState().list.at(-1)?.text).toBe("Sahyadri Women's College: You're offline");
});
