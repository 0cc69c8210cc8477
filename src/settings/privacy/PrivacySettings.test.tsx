/*
 * Tests the privacy switches as a user meets them: what they show before and after the server
 * answers, and what happens to a flip that fails, is undone or can't be stored yet. The API
 * methods are stubbed for each test, and the session is replaced by a small store. Expectations
 * wait where a switch depends on an answer, since the page renders first and follows later.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import { create } from 'zustand';
import { Api } from '@/core/rest/Api';
import { usePersonalisedRecs } from '@/core/people/personalisedRecs';
import { setKnownScreens } from '@/nav/knownScreens';
import { useToasts } from '@/ui/layers/toastStore';
import { PrivacySettings } from './PrivacySettings';

/**
 * A store and not a plain object, so that a refresh re-renders the page. The `mock` prefix is
 * needed because Jest lifts `jest.mock` above these lines and lets its factory use outside
 * variables with such names.
 */
const mockMe = create(() => ({ show_city: false }));
/**
 * What the server holds for the user; it reaches `mockMe` when the page refreshes the profile.
 */
const mockSaved = { show_city: false };
jest.mock('@/core/session/SessionProvider', () => ({
  useSession: () => ({ me: mockMe(), refreshMe: async () => mockMe.setState({ ...mockSaved }) }),
}));

const LAST_SEEN = 'Show last seen';
const CITY = 'Show my city on my profile';
const PURCHASES = 'Show my purchases to friends';
const RECS = 'Personalised recommendations and notifications';
const MATCH = 'Show me in Roast Match';
const ADS = 'Personalised ads';

const row = (name: string) => screen.getByLabelText(name);
/**
 * Accepts either way a switch may state its value: the aria prop or the older accessibility state.
 */
const isOn = (name: string) => row(name).props['aria-checked'] ?? row(name).props.accessibilityState?.checked;
const flip = (name: string) => fireEvent.press(row(name));
const lastToast = () => useToasts.getState().list.at(-1)?.text;
const LATER = 'This setting arrives with our next update.';

/**
 * By default last seen is off and sharing and ads are on, the opposite of what the page assumes
 * without an answer. A test can thus tell a real answer from a fallback.
 */
function serverSays({ personalisedRecs = true, available = true } = {}) {
  jest.spyOn(Api, 'dmSettings').mockResolvedValue({ showLastSeen: false });
  jest.spyOn(Api, 'shopPrivacy').mockResolvedValue({ available, sharePurchases: true });
  jest.spyOn(Api, 'privacyPrefs').mockResolvedValue({ personalisedRecs, personalisedAds: true });
  jest.spyOn(Api, 'roastMatchPrefs').mockResolvedValue({ visible: true });
}

// The shop and Roast Match rows are shown only if their screens exist; without this, looking them
// up would throw.
beforeEach(() => setKnownScreens(['(tabs)/shop', 'radar']));

test('without an answer the careful defaults hold, and can be changed', async () => {
  for (const read of ['dmSettings', 'shopPrivacy', 'privacyPrefs', 'roastMatchPrefs'] as const) jest.spyOn(Api, read).mockRejectedValue(new Error('offline'));
  await render(<PrivacySettings />);
  // Same order as the names: last seen, recommendations and Roast Match are on, while city,
  // purchases and ads stay off.
  await waitFor(() => expect([LAST_SEEN, CITY, PURCHASES, RECS, MATCH, ADS].map(isOn)).toEqual([true, false, false, true, true, false]));
  jest.spyOn(Api, 'setDmSettings').mockRejectedValue(new Error('Try later.'));
  await flip(LAST_SEEN);
  await waitFor(() => expect(lastToast()).toBe('Try later.'));
  // The refused save must put the switch back to its value before the flip.
  expect(isOn(LAST_SEEN)).toBe(true);
});

test('Roast Match rests while recommendations are off, and keeps its own choice', async () => {
  serverSays({ personalisedRecs: false });
  const save = jest.spyOn(Api, 'setPrivacyPrefs').mockResolvedValue({ personalisedRecs: true, personalisedAds: true });
  await render(<PrivacySettings />);
  expect(await screen.findByText('Roast Match is off while personalised recommendations are off.')).toBeTruthy();
  // The server says `visible: true`, yet the switch shows off because recommendations are off. The
  // app-wide consent has followed as well.
  expect([isOn(MATCH), usePersonalisedRecs.getState().on]).toEqual([false, false]);
  await flip(RECS);
  await waitFor(() => expect(isOn(MATCH)).toBe(true));
  // Only the field that changed is sent, so the ads choice isn't written along with it.
  expect(save).toHaveBeenCalledWith({ personalisedRecs: true });
  expect(usePersonalisedRecs.getState().on).toBe(true);

  // The server answers "visible" although it was asked to hide, and the switch has to follow the
  // answer, not the wish.
  jest.spyOn(Api, 'setRoastMatchVisible').mockResolvedValue({ visible: true });
  await flip(MATCH);
  await waitFor(() => expect(isOn(MATCH)).toBe(true));
});

test('a choice taken back while it fails is no failure', async () => {
  serverSays();
  let fail: (error: Error) => void = () => {};
  // Held open so that both flips happen while the first save is still under way.
  const save = jest.spyOn(Api, 'setPrivacyPrefs').mockReturnValue(new Promise((_, reject) => (fail = reject)));
  save.mockClear();
  await render(<PrivacySettings />);
  await waitFor(() => expect(isOn(ADS)).toBe(true));
  // The toast store is shared by the tests, so the list is compared with its state before the
  // flips and not with an empty one.
  const toasts = useToasts.getState().list;
  await flip(ADS);
  await flip(ADS);
  await act(async () => fail(new Error('offline')));
  // The second flip returned to the confirmed value: nothing is left to save or to report, and one
  // request was made in all.
  expect([isOn(ADS), save.mock.calls.length]).toEqual([true, 1]);
  expect(useToasts.getState().list).toEqual(toasts);
});

test('what the server will only store later is not shown as done', async () => {
  serverSays({ available: false });
  const share = jest.spyOn(Api, 'setShopPrivacy');
  jest.spyOn(Api, 'updateMe').mockResolvedValue({ pending: ['showCity'] });
  await render(<PrivacySettings />);
  await waitFor(() => expect(isOn(PURCHASES)).toBe(true));
  await flip(PURCHASES);
  // With `available: false` the flip ends in a toast, and no request is sent.
  expect([lastToast(), isOn(PURCHASES), share.mock.calls.length]).toEqual([LATER, true, 0]);
  await flip(CITY);
  // Here the request is made, but the server lists the field as pending, so the switch returns to
  // off.
  await waitFor(() => expect(isOn(CITY)).toBe(false));
  expect(lastToast()).toBe(LATER);
});

test('the switches stand as another phone has left them, also for whoever comes back to them', async () => {
  serverSays();
  // Set on the server's side alone, so the switch can turn on only if the page refreshes the
  // profile.
  mockSaved.show_city = true;
  // Stands in for navigation: changing the context value leaves the page and comes back without
  // unmounting it.
  const page = (inFront: boolean) => (
    <IsFocusedContext value={inFront}>
      <PrivacySettings />
    </IsFocusedContext>
  );
  const { rerender } = await render(page(true));
  await waitFor(() => expect([isOn(CITY), isOn(LAST_SEEN)]).toEqual([true, false]));
  await rerender(page(false));
  // The other phone's change happens while this page is out of sight, so returning must read
  // again.
  jest.spyOn(Api, 'dmSettings').mockResolvedValue({ showLastSeen: true });
  await rerender(page(true));
  await waitFor(() => expect(isOn(LAST_SEEN)).toBe(true));

  // A change that is still being saved isn't taken back by what the server holds until then.
  let saved = () => {};
  jest.spyOn(Api, 'setDmSettings').mockReturnValue(new Promise((resolve) => (saved = resolve)));
  await flip(LAST_SEEN);
  await rerender(page(false));
  await rerender(page(true));
  // Lets the read that follows the return finish; it still says true, against the flip that is
  // being saved.
  await act(async () => {});
  expect(isOn(LAST_SEEN)).toBe(false);
  await act(async () => saved());
  // The save resolves without a value, and the flipped state stays.
  expect(isOn(LAST_SEEN)).toBe(false);
});
