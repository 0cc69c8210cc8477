/*
 * Plays the couples games from the outside, as two hurried people would: the tests render a
 * screen, press what can be pressed and read what is shown in the end. The variables named mock…
 * are the channel to the mocked modules: a test sets mockParams before it renders and reads
 * mockShared, mockAsks and mockHearts afterwards. step makes one move and lets the fake clock run
 * on, so a loop around it carries a game forward until a text appears or the limit is reached. The
 * link tests render again with the query of the shared link, which makes one process act as two
 * phones.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import { type ComponentType, useState } from 'react';
import { syncAgeGates } from '@/core/people/ageGate';
import { Api } from '@/core/rest/Api';
import { useGameOnScreen } from '@/nav/gameOnScreen';
import { storage } from '@/platform/storage';
import { onPhone, appSwitcher } from '@/ui/onPhone';
import type { HeartFeed } from '../../stage3d/hearts/heartFeed';
import { CupRoulette } from '../sealed/CupRoulette';
import { OnePhoneTogether } from '../stage/OnePhoneTogether';
import { coupleLink } from '../links';
import { DAILY_BANK, dailyIndex } from '../rules/dailyLove';
import { knowLink } from '../rules/knowMe';
import { likelyLink } from '../rules/likely';
import { ChooseByLink } from './ChooseByLink';
import { DailyLove } from './DailyLove';
import { DateNight } from './DateNight';
import { FantasyDate } from './FantasyDate';
import { FutureMapScreen } from './FutureMapScreen';
import { HeartbeatScreen } from './HeartbeatScreen';
import { KitnaScreen } from './KitnaScreen';
import { LateNight } from './LateNight';
import { LikelyScreen } from './LikelyScreen';
import { TruthOrDare } from './TruthOrDare';
import { YesNoMaybe } from './YesNoMaybe';

/**
 * Just the props of the result screen that the mock below reads.
 */
interface MockResult {
  hero: { kicker: string; headline: string };
  actions: { onPlayAgain?: () => void; extra?: { label: string; on: () => void }[] };
}
/**
 * Jest lifts jest.mock above the other statements and lets a factory use a variable from outside
 * if its name begins with mock. The hook reads this one at each call, so it has to be set before
 * the render.
 */
let mockParams: Record<string, string> = {};
// The rest of the router stays real. useFocusEffect becomes useEffect, which runs on mount without
// a navigator around the screen.
jest.mock('expo-router', () => ({
  ...jest.requireActual('expo-router'),
  useLocalSearchParams: () => mockParams,
  useFocusEffect: jest.requireActual<typeof import('react')>('react').useEffect,
}));
let mockShared = '';
// Resolves to undefined, not to 'copied', so sendToPartner shows no toast after it.
jest.mock('@/platform/share', () => ({ shareText: async (text: string) => void (mockShared = text) }));
let mockAsks = false;
// Keeps the last active flag that was passed in, which tells whether leaving would ask first. The
// function handed back does nothing.
jest.mock('@/games/rooms/exit/useGameExitGuard', () => ({ useGameExitGuard: (_kind: string, active: boolean) => ((mockAsks = active), () => {}) }));
jest.mock('@/games/frames/useCanvasRound', () => ({ useCanvasRound: () => null }));
jest.mock('@/ui/layers/sheetQueue', () => ({ sheet: { confirm: async () => true } }));
// Lays the result out as plain texts, which gives the tests one prefix, RESULT, to wait for. Again
// is drawn even when onPlayAgain is missing, but then has no onPress. The extra actions follow
// under their own labels, such as By link.
jest.mock('@/games/results/ResultScreen', () => ({
  ResultScreen: ({ hero, actions }: MockResult) => {
    const text = (words: string, onPress?: () => void) => require('react').createElement(require('react-native').Text, { key: words, onPress }, words);
    return [text(`RESULT ${hero.kicker}: ${hero.headline}`), text('Again', actions.onPlayAgain), ...(actions.extra ?? []).map(({ label, on }) => text(label, on))];
  },
}));
/**
 * Keeps the feed of the latest render and draws nothing, so a test can read idle and sync straight
 * from the object.
 */
const mockHearts: { feed?: HeartFeed } = {};
jest.mock('@/games/stage3d/hearts/HeartStage', () => ({ HeartStage: ({ feed }: { feed: HeartFeed }) => void (mockHearts.feed = feed) }));
// The largest seeds are what a link can lose.
jest.spyOn(Math, 'random').mockReturnValue(0.9999);
jest.spyOn(Api, 'gameComplete').mockResolvedValue({ award: 1, xp: 1, streak: 1, questXp: 0 });

beforeEach(() => {
  // Played at midnight, the card of the day would be yesterday's.
  jest.useFakeTimers({ now: new Date(2026, 5, 1, 12) });
  // Clearing comes before the items are set, or it would take the names and consents away again.
  // The birth date makes the player 31 on the fixed clock.
  storage.clear();
  syncAgeGates('1995-01-01');
  storage.setItem('couples.names', '["Zoya","Kabir"]');
  storage.setItem('couples.c2.consent.v1', '{"v":1,"day":"2026-01-01"}');
  storage.setItem('couples.afterdark.consent.v1', '{"safe":"jalebi","bounds":["touch","confess","whisper","roleplay"]}');
});
afterEach(() => jest.useRealTimers());

/** Nothing is pressed by the second half of a double tap. */
async function press(name: string | RegExp): Promise<void> {
  // The wait comes before the press, not after it. getByRole throws when no button or more than
  // one has the name, so each press also proves that exactly one is there.
  await act(() => jest.advanceTimersByTimeAsync(300));
  await fireEvent.press(screen.getByRole('button', { name }));
}

/** What a couple in a hurry would press, the first that is there. */
const WAYS: readonly RegExp[] = [
  /^Press and hold to open the card/, /ready$/, /confirms 18 plus/, /^(Zoya|Kabir) (sorts|swipes)/, /^Both hearts/, /heartbeat$/,
  /^(Lock it in|Next card|Next|See results|See our scorecard|See the result|Keep the streak)$/, /^(Yes|I want this)$/, /^Love it$/, /votes Zoya$/,
  /^(Answered — next|Go deeper|Finish|Done it|Done — spin again|Done|I said it aloud)$/, /^That’s enough$/, /^Spin the dial$/, /^Truth$/, /^Sealed card \d$/,
]; // prettier-ignore

interface Shown {
  props: { accessibilityLabel?: string; accessibilityState?: { disabled?: boolean; checked?: boolean; selected?: boolean } };
}
const stateOf = ({ props }: Shown) => props.accessibilityState ?? {};
const labelOf = ({ props }: Shown) => props.accessibilityLabel ?? '';
/**
 * Selected items still count as open; step looks at selected itself, as its last resort.
 */
const open = (item: Shown) => !stateOf(item).disabled && !stateOf(item).checked;

/**
 * Looks for something to press in a fixed order: the first pattern in WAYS with a match, then the
 * first open radio, then a button whose selected is exactly false, so one without that state
 * doesn't count. If nothing is found, 2000 ms pass without a press, and that still uses up one
 * turn of the caller's loop.
 */
async function step(): Promise<void> {
  const buttons = [...screen.queryAllByRole('button'), ...screen.queryAllByRole('checkbox')].filter(open);
  // The order of WAYS decides, not the order on screen: with Next and Yes both open, Next is
  // pressed, as its pattern stands earlier. All matches of that pattern are kept, because the
  // heartbeat branch goes through each of them.
  const found = WAYS.map((way) => buttons.filter((item) => way.test(labelOf(item)))).find((list) => list.length > 0);
  const next = found?.[0] ?? screen.queryAllByRole('radio').find(open) ?? buttons.find((item) => stateOf(item).selected === false);
  if (!next) {
    // The dial turns.
    await act(() => jest.advanceTimersByTimeAsync(2000));
    return;
  }
  // A long press is an event of its own, which fireEvent.press wouldn't send. With hearts, each
  // match gets one activate while the fake clock stands still, so two hearts beat at the same
  // moment.
  if (labelOf(next).startsWith('Press and hold')) await fireEvent(next, 'longPress');
  else if (labelOf(next).endsWith('heartbeat')) for (const heart of found!) await fireEvent(heart, 'accessibilityAction', { nativeEvent: { actionName: 'activate' } });
  else await fireEvent.press(next);
  // Longer than the 300 ms that press waits for, so the next step isn't taken for the second half
  // of a double tap.
  await act(() => jest.advanceTimersByTimeAsync(700));
}

// The last column is the source of a regular expression, so the hearts may end in one of four
// ways. Some ends follow from how step chooses: its pattern picks votes for Zoya, whoever casts
// them, so the couple agrees on 10 of 10.
test.each<[string, ComponentType, Record<string, string>, string]>([
  ['This or That', OnePhoneTogether, { game: 'thisthat', heat: '1' }, 'Back to couples'],
  ['Flirty Dares', OnePhoneTogether, { game: 'dares', heat: '2' }, 'Back to couples'],
  ['How Well Do You Know Me?', KitnaScreen, {}, 'RESULT Kabir knows Zoya'],
  ['Who’s More Likely?', LikelyScreen, {}, 'RESULT Agreed on 10 of 10'],
  ['Daily Love Card', DailyLove, {}, 'RESULT Today’s card'],
  ['Yes / No / Maybe', YesNoMaybe, {}, 'RESULT 14 in common'],
  ['Future Map', FutureMapScreen, {}, 'RESULT Your future map'],
  ['Heartbeat Sync', HeartbeatScreen, {}, 'RESULT Your hearts: (One heartbeat|Almost|Finding|Two)'],
  ['Late Night Talks', LateNight, {}, 'RESULT ALL THREE LEVELS'],
  ['Truth or Dare', TruthOrDare, {}, 'RESULT THE DIAL RESTS'],
  ['Sealed Cards', CupRoulette, {}, 'RESULT ALL OPENED'],
])('two people play %s to its end', async (_name, Game, params, end) => {
  mockParams = params;
  await onPhone(<Game />);
  // 90 is a limit, not a count: the loop stops once the end is shown, and a game that got stuck
  // fails at the expectation below instead of running on.
  for (let presses = 0; presses < 90 && !screen.queryByText(new RegExp(end)); presses += 1) await step();
  expect(screen.getByText(new RegExp(end))).toBeTruthy();
});

test.each([ChooseByLink, CupRoulette, DateNight, HeartbeatScreen, LateNight, LikelyScreen, TruthOrDare])('nothing lies over the first round of %p', async (Game) => {
  // A probe that shows its word until the game reports itself as on screen.
  const Squad = () => (useGameOnScreen() ? null : <Text>SQUAD</Text>);
  mockParams = {};
  // The variable outlives a test, so a true left by an earlier game would fail this one.
  mockAsks = false;
  await onPhone(
    <>
      <Game />
      <Squad />
    </>,
  );
  for (let presses = 0; presses < 4 && screen.queryByText('SQUAD'); presses += 1) await step();
  // The probe has to be gone within four steps, while the last flag given to the exit guard is
  // still false, so leaving at that point wouldn't ask.
  expect([screen.queryByText('SQUAD'), mockAsks]).toEqual([null, false]);
});

test('a heart that comes once the answer is out counts, whoever has talked', async () => {
  mockParams = { game: 'deeptalk', heat: '1' };
  await onPhone(<OnePhoneTogether />);
  // One heart a card over 8 cards: 4 and 4 in the end means that the hearts went to the two
  // equally.
  for (let card = 0; card < 8; card += 1) {
    await press(/^Done$/);
    await press(/: send a heart$/);
    await press(/^(Next card|See our scorecard)$/);
  }
  expect(screen.getByText('Hearts: Zoya 4 · Kabir 4')).toBeTruthy();
});

test('whoever skips the last card hands the phone over before the next game', async () => {
  mockParams = { game: 'thisthat', heat: '1' };
  await onPhone(<OnePhoneTogether />);
  for (let presses = 0; presses < 60 && !screen.queryByText('10 / 10'); presses += 1) await step();
  await press(/^Skip$/);
  await act(() => jest.advanceTimersByTimeAsync(300));
  // Only the next draw gives 0.5; those after it give 0.9999 again. It is set after the first game
  // has been played, so that game is dealt with 0.9999 throughout.
  jest.mocked(Math.random).mockReturnValueOnce(0.5);
  await press(/^Play again$/);
  expect(screen.getByRole('button', { name: "I'm Zoya — ready" })).toBeTruthy();
});

test('two thumbs that land at the same moment both vote', async () => {
  mockParams = {};
  await onPhone(<LikelyScreen />);
  // Both buttons are looked up before either is pressed, and the outer act holds rendering back
  // until both presses are done. The second vote therefore runs against the same render as the
  // first, where a vote written from an old copy of the state would wipe out the other.
  const votes = [/^Zoya votes Zoya$/, /^Kabir votes Zoya$/].map((name) => screen.getByRole('button', { name }));
  await act(async () => {
    for (const vote of votes) await fireEvent.press(vote);
  });
  expect(screen.getAllByText('Same pick')).toHaveLength(2);
});

test('a scene is played line by line', async () => {
  mockParams = {};
  await onPhone(<FantasyDate />);
  await fireEvent.press(screen.getAllByRole('button', { name: /Only dreamt/ })[0]!);
  for (let presses = 0; presses < 12 && !screen.queryByText(/AND… CUT/); presses += 1) await step();
  expect(screen.getByText(/AND… CUT/)).toBeTruthy();
});

test('a date that both liked can be tonight’s', async () => {
  mockParams = {};
  await onPhone(<DateNight />);
  // After three steps the favourites hold one date, which the (1) in the next label checks. Inside
  // the loop press is a number and hides the helper of that name.
  for (const press of [1, 2, 3]) if (press) await step();
  await fireEvent.press(screen.getByRole('button', { name: 'Favourites (1)' }));
  await fireEvent.press(screen.getByRole('button', { name: 'Pick one for us' }));
  expect(screen.getByText(/IT’S A DATE/)).toBeTruthy();
});

test.each<[string, ComponentType, RegExp, string]>([
  ['How Well Do You Know Me?', KitnaScreen, /Send a link instead/, 'RESULT .* knows Zoya'],
  ['Daily Love Card', DailyLove, /Send a link instead/, 'RESULT Today’s card'],
  ['Yes / No / Maybe', YesNoMaybe, /Send a link instead/, 'RESULT 14 in common'],
  ['Future Map', FutureMapScreen, /Send a link instead/, 'RESULT Your future map'],
  ['Heartbeat Sync', HeartbeatScreen, /^Send it to/, 'RESULT Your hearts: (One heartbeat|Almost|Finding|Two)'],
  ['This or That', ChooseByLink, /^Send it to/, 'RESULT 10 of 10 the same'],
])('%s goes on on the other phone', async (_name, Game, send, end) => {
  mockParams = {};
  // Emptied so that a link left by an earlier test can't be taken for this one's.
  mockShared = '';
  const mine = await onPhone(<Game />);
  if (Game === HeartbeatScreen) await press(/Record mine/);
  for (let presses = 0; presses < 40 && !screen.queryByRole('button', { name: send }); presses += 1) await step();
  await fireEvent.press(screen.getByRole('button', { name: send }));
  await mine.unmount();

  // sendToPartner puts the link on the last line, after the words, so at(-1) finds it. Its query
  // becomes the route parameters of the second phone, where the names are stored the other way
  // round.
  mockParams = Object.fromEntries(new URL(mockShared.split('\n').at(-1)!).searchParams);
  storage.setItem('couples.names', '["Kabir","Zoya"]');
  await onPhone(<Game />);
  if (Game === HeartbeatScreen) await press(/^Answer Zoya/);
  for (let presses = 0; presses < 60 && !screen.queryByText(new RegExp(end)); presses += 1) await step();
  expect(screen.getByText(new RegExp(end))).toBeTruthy();
});

test.each<[string, ComponentType, string, string, RegExp]>([
  ['How Well Do You Know Me?', KitnaScreen, knowLink(7, [0, 1, 2, 3, 0, 1, 2], 'Zoya'), 'Again', /^Far away\? Send a link instead/],
  ['Who’s More Likely?', LikelyScreen, likelyLink(7, Array(10).fill(0), 'Zoya', 'Kabir'), 'By link', /^Send it to Zoya$/],
])('%s: whoever answered a link asks next', async (_name, Game, link, again, send) => {
  // The base is there for a link that has no host of its own; only the query is used. The round
  // starts on the answering side, with Zoya as the sender.
  mockParams = Object.fromEntries(new URL(link, 'https://quipzy.test').searchParams);
  storage.setItem('couples.names', '["Kabir","Zoya"]');
  await onPhone(<Game />);
  for (let presses = 0; presses < 40 && !screen.queryByText(/^RESULT/); presses += 1) await step();
  // One game goes on through Again, the other through its extra action By link. The steps after it
  // lead to the button that shares the next link.
  await fireEvent.press(screen.getByText(again));
  for (let presses = 0; presses < 20 && !screen.queryByRole('button', { name: send }); presses += 1) await step();
  await fireEvent.press(screen.getByRole('button', { name: send }));
  // The sender's name: the one who was asked before.
  expect(mockShared).toMatch(/[?&][an]=Kabir/);
});

test('a link to a closer level asks the second partner too, and then opens', async () => {
  mockParams = Object.fromEntries(new URL(coupleLink('future-map', { s: 7, l: 4, y: [0], n: 'Zoya' })).searchParams);
  storage.setItem('couples.names', '["Kabir","Zoya"]');
  // Takes back a consent that beforeEach stored, so the check has to be walked through here.
  storage.removeItem('couples.c2.consent.v1');
  await onPhone(<FutureMapScreen />);
  // The card's button is there but disabled: the link alone doesn't open the level.
  expect(screen.getByRole('button', { name: 'Kabir swipes now' })).toBeDisabled();
  // Two pages have the same Next, hence the pattern twice.
  for (const page of [/^Do the consent check/, /^Next$/, /^Next$/, /^We both understand/]) await press(page);
  await fireEvent.press(screen.getByLabelText('Kabir: I opt in to Private'));
  expect(screen.getByLabelText(/We both want this level/)).toBeTruthy();
});

test('a heart that came by link beats along, and leaves what the two have in common', async () => {
  // Five beats 600 ms apart, which is 60 000 / 600 = 100 a minute.
  mockParams = Object.fromEntries(new URL(coupleLink('heartbeat', { p: [0, 600, 1200, 1800, 2400], n: 'Zoya' })).searchParams);
  await onPhone(<HeartbeatScreen />);
  await press(/^Answer Zoya/);
  await act(() => jest.advanceTimersByTimeAsync(1500));
  // Kabir hasn't tapped yet, so the feed is idle although Zoya's beats came with the link.
  expect(mockHearts.feed!.idle).toBe(true);
  await act(() => jest.advanceTimersByTimeAsync(600));
  // Four taps with 600 ms after each keep the same gap as Zoya's beats, so sync reaches 1.
  for (let beat = 0; beat < 4; beat += 1) {
    await fireEvent(screen.getByRole('button', { name: /^Kabir: tap/ }), 'accessibilityAction', { nativeEvent: { actionName: 'activate' } });
    await act(() => jest.advanceTimersByTimeAsync(600));
  }
  expect(mockHearts.feed).toMatchObject({ idle: false, sync: 1 });
});

test('ten seconds of a heart begin anew for whoever was called away from them', async () => {
  mockParams = {};
  // Filled in when Phone renders, so the test can take the focus away from outside the component.
  let call = () => {};
  const Phone = () => {
    const [shown, setShown] = useState(true);
    call = () => setShown(false);
    return (
      <IsFocusedContext value={shown}>
        <HeartbeatScreen />
      </IsFocusedContext>
    );
  };
  await onPhone(<Phone />);
  await press(/^Both hearts/);
  await act(() => jest.advanceTimersByTimeAsync(3000));
  await act(() => call());
  // 3 s before the call and 11 s after it make 14, more than the ten. A count that had gone on
  // would be over by now; the start button shows that it was dropped.
  await act(() => jest.advanceTimersByTimeAsync(11_000));
  expect(screen.getByRole('button', { name: /^Both hearts/ })).toBeTruthy();
});

test('a phone call in the middle of ten heartbeats ends them, too', async () => {
  mockParams = {};
  const toApp = appSwitcher();
  await onPhone(<HeartbeatScreen />);
  await press(/^Both hearts/);
  await act(() => jest.advanceTimersByTimeAsync(3000));
  // Unlike the test above, the screen is in front again before the 11 s run, so the count must
  // have ended with the switch itself.
  await toApp('background');
  await toApp('active');
  await act(() => jest.advanceTimersByTimeAsync(11_000));
  expect(screen.getByRole('button', { name: /^Both hearts/ })).toBeTruthy();
});

test('whoever looks at yesterday’s love card finds the way to the new one', async () => {
  mockParams = {};
  // 17:30 UTC is 23:00 at UTC+5:30, so the hour added below crosses midnight there while the UTC
  // day stays the same.
  jest.setSystemTime(Date.parse('2026-03-12T17:30:00Z'));
  await onPhone(<DailyLove />);
  for (let presses = 0; presses < 20 && !screen.queryByText(/^RESULT/); presses += 1) await step();
  const question = DAILY_BANK[dailyIndex('2026-03-13')]!.q;
  // The mocked result draws Again in either case, so a missing onPress is the sign that no new
  // card is offered yet.
  expect(screen.queryByText('Again', { exact: true })?.props.onPress).toBeUndefined();
  await act(() => jest.advanceTimersByTimeAsync(3_600_000));
  expect(screen.getByText(/^RESULT Card of 12 Mar/)).toBeTruthy();
  await fireEvent.press(screen.getByText('Again'));
  expect(screen.getByText(question)).toBeTruthy();
});

test('whoever goes back in the middle of the seven answers is asked first, again in the next round', async () => {
  mockParams = {};
  await onPhone(<KitnaScreen />);
  // The guard follows the round: off when the screen opens, on once answering is under way, off at
  // the result and still off when the next round begins.
  expect(mockAsks).toBe(false);
  // The first press comes before the card takes any.
  await step();
  await step();
  expect(mockAsks).toBe(true);
  for (let presses = 0; presses < 40 && !screen.queryByText(/^RESULT/); presses += 1) await step();
  expect(mockAsks).toBe(false);
  await fireEvent.press(screen.getByText('Again'));
  expect(mockAsks).toBe(false);
});
