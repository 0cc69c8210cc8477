/*
 * Opens the menu of a post and checks which options it offers and what choosing one does to the
 * screen, the toasts and the feed controls. `sheet.actions` is mocked, so `open` reads the options
 * from its last call and `choose` presses one by its label. The calls to the server are mocked as
 * well, while the feed controls are real and keep their state from one test to the next. The last
 * two tests therefore work with post ids that the earlier ones have not touched.
 */
import { router } from 'expo-router';
import { navigationRef } from 'expo-router/build/global-state/navigationRef';
import { toPost } from '@/core/records/post';
import { Api } from '@/core/rest/Api';
import { sheet } from '@/ui/layers/sheetQueue';
import { useToasts } from '@/ui/layers/toastStore';
import { gateFor } from './controls/feedControlRules';
import { getControls } from './controls/feedControls';
import { FeedControlsApi } from './controls/FeedControlsApi';
import { openPostMenu, type PostMenuOptions } from './postMenu';

const actions = jest.spyOn(sheet, 'actions').mockImplementation();
/**
 * Has no answer of its own here: a test that gets as far as the question sets one first.
 */
const confirm = jest.spyOn(sheet, 'confirm');
const back = jest.spyOn(router, 'back').mockImplementation();
const canGoBack = jest.spyOn(router, 'canGoBack').mockReturnValue(true);
const remove = jest.spyOn(Api, 'deletePost').mockResolvedValue(undefined as never);
jest.spyOn(FeedControlsApi, 'hide').mockResolvedValue();

const post = toPost({ id: 'p', user_id: 'u', username: 'asha' });
const usual: PostMenuOptions = { post, mine: false, canEdit: false, surface: 'feed', detail: false, onEdit: () => {} };
const open = (about: Partial<PostMenuOptions> = {}) => {
  openPostMenu({ ...usual, ...about });
  return actions.mock.lastCall![0].options;
};
const choose = (label: string, about?: Partial<PostMenuOptions>) => open(about).find((option) => option.label === label)!.onPress();
/**
 * Passes `resolve` to `process.nextTick`. Awaited from a promise callback, that tick comes after
 * the pending promise callbacks, so handlers that wait for nothing but mocked calls have run to
 * their end.
 */
const settled = () => new Promise(process.nextTick);

// Forgets the recorded calls but keeps the mocked answers, so `canGoBack` goes on saying true.
beforeEach(() => jest.clearAllMocks());

// The order of the labels counts too. The last row has `canEdit` set and still gets no edit
// option, because of its surface.
test.each<[string, Partial<PostMenuOptions>, string[]]>([
  ['another’s', {}, ['Hide post', 'Not interested in this', 'Mute @asha', 'Report post', 'Block @asha']],
  ['a hidden author’s', { post: { ...post, anonymous: true } }, ['Hide post', 'Not interested in this', 'Report post']],
  ['one’s own', { mine: true, canEdit: true }, ['Edit post', 'Archive', 'Delete post']],
  ['an old one', { mine: true }, ['Archive', 'Delete post']],
  ['an archived one', { mine: true, canEdit: true, surface: 'archive' }, ['Show on profile', 'Delete post']],
])('what can be done with a post: %s', (_whose, about, labels) => {
  expect(open(about).map(({ label }) => label)).toEqual(labels);
});

test('the screen of a post closes when its post is put aside, if there is a way back', () => {
  choose('Hide post');
  expect(back).not.toHaveBeenCalled();
  choose('Hide post', { detail: true });
  expect(back).toHaveBeenCalledTimes(1);
  canGoBack.mockReturnValueOnce(false);
  choose('Hide post', { detail: true });
  expect(back).toHaveBeenCalledTimes(1);
  // The post was put aside in the case without a way back too: closing the screen is a separate
  // step.
  expect(getControls().posts.has('p')).toBe(true);
});

test('a post is deleted once its author is sure, and stays where it is when that fails', async () => {
  // The first question is answered with no, later ones with yes.
  confirm.mockResolvedValueOnce(false).mockResolvedValue(true);
  choose('Delete post', { mine: true, detail: true });
  await settled();
  expect(remove).not.toHaveBeenCalled();
  // One deletion fails and the next succeeds, so the same choice shows both ends: a toast with the
  // screen kept open, then one step back.
  remove.mockRejectedValueOnce(new Error(''));
  choose('Delete post', { mine: true, detail: true });
  await settled();
  expect(useToasts.getState().list.at(-1)?.text).toBe('Could not delete');
  expect(back).not.toHaveBeenCalled();
  choose('Delete post', { mine: true, detail: true });
  await settled();
  expect(back).toHaveBeenCalledTimes(1);
});

test('whoever has left a post before it was deleted stays where they are', async () => {
  const screen = { key: 'post' };
  navigationRef.current = { getCurrentRoute: () => screen } as unknown as typeof navigationRef.current;
  confirm.mockResolvedValue(true);
  choose('Delete post', { mine: true, detail: true });
  // The handler has run up to its question by now and noted the old key. Changing the key of the
  // same route object stands for moving to another screen while the question is open.
  screen.key = 'home';
  await settled();
  expect([remove.mock.calls.length, back.mock.calls.length]).toEqual([1, 0]);
  navigationRef.current = null;
});

test('a post that was reported is out of sight, one whose report failed is not', async () => {
  const send = jest.spyOn(Api, 'report').mockRejectedValueOnce(new Error('')).mockResolvedValue(undefined as never);
  const hurt = { ...post, id: 'hurtful' };
  const pick = async () => {
    choose('Report post', { post: hurt });
    // Choosing to report opens a second sheet, so the last call now holds the reasons instead of
    // the menu.
    actions.mock.lastCall![0].options[0]!.onPress();
    await settled();
  };
  await pick();
  expect(getControls().posts.has('hurtful')).toBe(false);
  await pick();
  expect([send.mock.lastCall, getControls().posts.has('hurtful')]).toEqual([['hurtful', 'Harassment or bullying'], true]);
});

test('a deleted post leaves every list, and so does all that somebody posted who was blocked', async () => {
  confirm.mockResolvedValue(true);
  jest.spyOn(Api, 'blockUser').mockResolvedValue();
  const [own, theirs, another] = [
    { ...post, id: 'own', user_id: 'me' },
    { ...post, id: 'theirs', user_id: 'them' },
    { ...post, id: 'another', user_id: 'them' },
  ];
  const gate = (each: typeof post, surface: string) => gateFor(getControls(), each, surface);
  choose('Delete post', { post: own, mine: true });
  choose('Block @asha', { post: theirs });
  await settled();
  expect([gate(own, 'feed'), gate(own, 'profile')]).toEqual(['gone', 'gone']);
  // Blocking takes the author's posts out of the feed, even one that was not the post acted on,
  // but that one still shows on the profile.
  expect([gate(theirs, 'feed'), gate(another, 'feed'), gate(another, 'profile')]).toEqual(['gone', 'gone', 'show']);
});
