import { GAMES } from './games';
import { DARK_FADE, MEDIA_VIEWER_OPTIONS, POST_DETAIL_OPTIONS, ROOM_OPTIONS } from './stackOptions';

type ScreenOptions = typeof POST_DETAIL_OPTIONS | typeof DARK_FADE | typeof MEDIA_VIEWER_OPTIONS | typeof ROOM_OPTIONS;

/** A couple's room has colours of its own. */
const isRoom = (screen: string) => (screen.endsWith('/[code]') && !screen.startsWith('couples')) || screen === 'squad/index';

/** Every screen of the root stack that only a signed-in user may open, with how it arrives if not by a push. */
export const APP_SCREENS: Record<string, ScreenOptions | undefined> = {
  '(tabs)': undefined,
  'arcade/index': undefined,
  'buzz-create': undefined,
  'buzz/[slug]': undefined,
  'buzz/college-request': undefined,
  'buzz/live/[id]': undefined,
  'buzz/colleges': undefined,
  'call/[code]': DARK_FADE,
  calls: undefined,
  'channel/[id]': undefined,
  'channel-create': undefined,
  'channel-invite/[code]': undefined,
  'channel-manage/[id]': undefined,
  'channel-notices': undefined,
  'channel-people/[id]': undefined,
  compose: undefined,
  'dm-settings/[id]': undefined,
  'dm/[id]': undefined,
  'event/[id]': undefined,
  'event/create': undefined,
  'event/door/[id]': undefined,
  events: undefined,
  friends: undefined,
  'giveaway/[id]': undefined,
  groups: undefined,
  'incoming/[code]': undefined,
  'meme-of-day': undefined,
  'play-search': undefined,
  'play-section/[section]': undefined,
  'post/[id]': POST_DETAIL_OPTIONS,
  'product/[id]': undefined,
  radar: undefined,
  reels: MEDIA_VIEWER_OPTIONS,
  requests: undefined,
  'roast-card': undefined,
  'roast-squad': undefined,
  'roast-thread/[id]': undefined,
  roasts: undefined,
  search: undefined,
  settings: undefined,
  'tag/[tag]': undefined,
  'u/[username]': undefined,
  'voice/[id]': undefined,
  ...Object.fromEntries(GAMES.flatMap(({ screens }) => screens).map((screen) => [screen, isRoom(screen) ? ROOM_OPTIONS : undefined])),
};

/** Screens that somebody may open whose session isn't there yet. */
export const OPEN_SCREENS = ['(auth)', 'auth-callback', 'checkout', 'dev/gallery', 'onboarding', 'ref/[code]', 'set-password'];
