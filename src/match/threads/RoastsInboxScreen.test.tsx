/*
 * Checks two rules of the inbox: a dismissed roast stays hidden when a load begun earlier still
 * contains it, and a sent reply opens its thread only if the user has not left. Requests, menu and
 * navigation are replaced by spies. Whether the user is still there is read from a shared object
 * at the moment of asking, so each case can set it beforehand.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { clearCache, putCache } from '@/core/cache/responseCache';
import { sheet } from '@/ui/layers/sheet';
import { onPhone } from '@/ui/onPhone';
import { RoastApi } from '../RoastApi';
import { parseInbox, parseThreads } from '../threadRecords';
import { RoastsInboxScreen } from './RoastsInboxScreen';

/**
 * Jest lifts jest.mock above the imports and lets its factory use outside variables only if their
 * names begin with mock. The object is read in the innermost function, long after it has been set
 * up.
 */
const mockScreen = { stays: true };
jest.mock('@/nav/sameScreen', () => ({ sameScreen: () => () => mockScreen.stays }));

afterEach(clearCache);

test('a roast that was dismissed stays away, also when an older look at the inbox still names it', async () => {
  const full = parseInbox({ items: [{ id: 'r', comment: 'Your chai is water.', from: { alias: 'Spicy Samosa' } }] });
  // Makes the roast visible while the load, which is settled further down, is still pending.
  putCache('roast:inbox', full);
  let look: (inbox: typeof full) => void = () => {};
  jest.spyOn(RoastApi, 'inbox').mockImplementation(() => new Promise((resolve) => (look = resolve)));
  jest.spyOn(RoastApi, 'threads').mockResolvedValue(parseThreads({}));
  jest.spyOn(RoastApi, 'seen').mockResolvedValue({});
  jest.spyOn(RoastApi, 'reactionAction').mockResolvedValue({});
  // The menu is never drawn; the test takes the first option from the call, so Dismiss has to stay
  // first in openMenu.
  const menu = jest.spyOn(sheet, 'actions').mockImplementation(() => {});
  await onPhone(<RoastsInboxScreen />);
  await fireEvent.press(screen.getByLabelText('More: report, block or dismiss'));
  await act(async () => menu.mock.calls[0]![0].options[0]!.onPress());
  // The late answer is the very inbox from before the dismissal.
  await act(async () => look(full));
  expect(screen.queryByText('Your chai is water.')).toBeNull();
});

test.each([true, false])('a reply leads to its thread only who is still there: %s', async (stays) => {
  mockScreen.stays = stays;
  // Marked as seen, so the screen has nothing to report as seen. The id differs from the one
  // dismissed above, because afterEach empties the cache and not the set of gone ids.
  jest.spyOn(RoastApi, 'inbox').mockResolvedValue(parseInbox({ items: [{ id: 'answered', comment: 'Your chai is water.', seen: true }] }));
  jest.spyOn(RoastApi, 'threads').mockResolvedValue(parseThreads({}));
  jest.spyOn(RoastApi, 'reply').mockResolvedValue({ thread: 't' });
  // The reset clears the calls of the case before, so that the comparison below covers this case
  // alone.
  const push = jest.spyOn(router, 'push').mockReset();
  await onPhone(<RoastsInboxScreen />);
  await fireEvent.press(await screen.findByLabelText(/Your chai is water/));
  await fireEvent.changeText(screen.getByLabelText('Reply'), 'Yours is milk.');
  await fireEvent.press(screen.getByLabelText('Send reply'));
  // This text appears through the change that reply makes just before it decides on moving, with
  // no wait in between, so by now the decision has been made.
  await screen.findByText('OPEN THREAD →');
  expect(push.mock.calls).toEqual(stays ? [['/roast-thread/t']] : []);
});
