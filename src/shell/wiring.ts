/*
 * Importing this module is what connects the areas: its body runs once, from top to bottom, and
 * hands functions, components and keys to modules that offer a place for them. After that it
 * exports two ordered lists of hosts, which pair a name and a component with an optional wake
 * hook. Much of what is handed over sits behind a dynamic import inside a function, so that code
 * loads when the function is called. What is imported statically at the top loads together with
 * this module.
 */
import { lazy, type ComponentType } from 'react';
import { BuzzApi } from '@/buzz/BuzzApi';
import { prefetchBuzzEntity } from '@/buzz/buzzEntity';
import { useCallStore } from '@/calls/callStore';
import { ringWakes, useIncomingCall } from '@/calls/incomingCall';
import { CALL_FRAMES } from '@/calls/ringing/callFrames';
import { keepSkew } from '@/core/rest/keptSkew';
import { setPersonalKeys } from '@/core/session/personalKeys';
import { warmsAfterLogin } from '@/core/session/warmUp';
import { onChannelNotice } from '@/channels/channelUnread';
import { plugCourt } from '@/channels/chat/court';
import { DmLive } from '@/chat/inbox/DmLive';
import { plugCourtVerdictBubble } from '@/chat/kit/courtVerdictBubble';
import { plugRoomInviteCard } from '@/chat/kit/roomInviteCard';
import { plugCalls } from '@/chat/screens/calling';
import { plugInboxFrames } from '@/chat/inbox/inboxFrames';
import { usePostEdits } from '@/compose/edit/postEdits';
import { usePostSend } from '@/feed/share/postSend';
import { HeaderHeart } from '@/games/catalogue/favourites/HeaderHeart';
import { setPlayableGames } from '@/games/catalogue/playable';
import { RECENT_PLAYS } from '@/games/catalogue/recentPlays';
import { plugSquads } from '@/games/rooms/squadPlug';
import { squadOffer } from '@/games/squad/squadOffer';
import { plugWarmers } from '@/nav/prepare';
import { setKnownScreens } from '@/nav/knownScreens';
import { plugAreaSettings } from '@/settings/areaSettings';
import { SETTINGS_SCREENS } from '@/settings/settingsScreens';
import { SETTINGS_SECTIONS } from '@/settings/settingsSections';
import { headerHeart } from '@/ui/headerHeart';
import { soundFiles } from '@/ui/sound/sfxFiles';
import { installSfx } from '@/ui/sound/sfxInstall';
import { SheetHost } from '@/ui/layers/sheet';
import { createSfxPlayback } from '@/ui/sound/soundPlayer';
import { GAMES } from './games';
import { APP_SCREENS } from './screens';
import { TABS } from './tabs/tabs';

/**
 * What is plugged into what: areas arrive here. Lower floors offer places to register,
 * and this file fills them, in the order that counts.
 */

installSfx(createSfxPlayback, soundFiles);

keepSkew();

// Three sources make up one list of names, and the prefixes have to match the routes. A tab named
// `home` is listed as `(tabs)/home`, a settings section with the key `sound` as `settings/sound`.
setKnownScreens([
  ...Object.keys(APP_SCREENS),
  ...TABS.map(({ name }) => `(tabs)/${name}`),
  ...SETTINGS_SECTIONS.map(({ key }) => `settings/${key}`),
]);

// One entry of GAMES may carry several ids, so they are flattened: `['a', 'b']` and `['c']` become
// `['a', 'b', 'c']`.
setPlayableGames(GAMES.flatMap(({ ids }) => ids));
// The heart is put into a shared object, so the ui module needs no import from the games. Code
// that reads `Heart` before this line has run doesn't get this component.
headerHeart.Heart = HeaderHeart;
// `stored` is optional, and its default of an empty list keeps `undefined` out of the result. A
// game that stores something personal has to name the key there to be counted here.
setPersonalKeys([RECENT_PLAYS, ...GAMES.flatMap(({ stored = [] }) => stored)]);

plugAreaSettings({ readAloud: true, chatSounds: true });

// The warmers are functions and not promises: a bare `import()` in this place would start loading
// at launch. Calling one again is cheap, since a module that has loaded is not loaded twice.
plugWarmers({
  screens: {
    post: () => import('@/feed/detail/PostDetail'),
    profile: () => import('@/profile/other/UserProfile'),
    buzz: () => import('@/buzz/page/BuzzPage'),
    product: () => import('@/shop/product/ProductScreen'),
    channel: () => import('@/channels/chat/ChannelChat'),
    game: () => import('@/games/cinema-party/PartyGame'),
  },
  settings: SETTINGS_SCREENS,
  buzzEntity: prefetchBuzzEntity,
  // Unlike the screens above, this one fetches data too: it loads the module, then asks for the
  // detail of that one event, and its promise covers both steps.
  event: async (id) => (await import('@/events/Plans')).Plans.detail(id),
});

warmsAfterLogin('games:community', async () => (await import('@/games/decks/AiGames')).AiGames.community());
warmsAfterLogin('buzz:home:for_you', () => BuzzApi.home('for_you'));

// The call frames are spread last, so a frame there with the name `channel_notice` would replace
// the handler written here.
plugInboxFrames({ channel_notice: ({ notice }) => onChannelNotice(notice), ...CALL_FRAMES });
// The calling code loads with the first call that is placed. If that load fails, the promise
// handed back to the caller rejects.
plugCalls(async (peer, video) => (await import('@/calls/startCall')).startCall(peer, video));

/** Screens that answer the back key themselves. */
export const OWN_BACK_ROUTES: readonly string[] = [];

/**
 * `useWake` is a hook, so whoever walks through the lists has to call it under React's rules: in
 * the same order at each render. The lists are constants of the module, which keeps that order
 * stable.
 */
export interface HostEntry {
  name: string;
  Host: ComponentType;
  /** A hook that tells whether the host is needed before the first frames have settled. */
  useWake?: () => boolean;
}

/** A host whose code loads when it mounts, never with the first screen. */
const later = <Props extends object = object>(load: () => Promise<ComponentType<Props>>): ComponentType<Props> =>
  lazy(async () => ({ default: await load() }));

/**
 * Calls no hook itself, but has the shape of one, so it fits `useWake`.
 */
const atOnce = () => true;

// `later` runs right here, yet it merely builds the lazy wrapper; the import starts when the card
// is first rendered. Wrappers belong at module level: one that is made during a render would be a
// new component type each time and would lose its state. While the code loads, the wrapper
// suspends, so it needs a Suspense boundary above it.
plugRoomInviteCard(later(async () => (await import('@/games/rooms/invites/InviteCard')).InviteCard));
plugCourtVerdictBubble(later(async () => (await import('@/games/court/CourtVerdictBubble')).CourtVerdictBubble));
plugCourt(async (channelId) => (await import('@/games/court/openCourt')).openCourt(channelId));
plugSquads(squadOffer);

/** Layers that exist once for the whole app, in drawing order: under overlays and notices … */
export const HOSTS_UNDER_OVERLAYS: readonly HostEntry[] = [
  { name: 'pinch-zoom', Host: later(async () => (await import('@/media/zoom/PinchZoomHost')).PinchZoomHost) },
  { name: 'resume-game', Host: later(async () => (await import('@/games/rooms/resume/ResumeHost')).ResumeHost) },
  {
    name: 'call',
    Host: later(async () => (await import('@/calls/CallProvider')).CallProvider),
    // Reduces the session to yes or no: the provider is needed early just while a call exists.
    useWake: () => useCallStore(({ session }) => session !== null),
  },
  // Above the call, whose people would miss what friends start and send.
  { name: 'squad', Host: later(async () => (await import('@/games/squad/SquadHost')).SquadHost) },
  { name: 'inbox', Host: DmLive, useWake: atOnce },
  {
    name: 'incoming-call',
    Host: later(async () => (await import('@/calls/ringing/IncomingCallHost')).IncomingCallHost),
    // `ringWakes` serves as the selector, so the rule for when a ring wakes the host is kept with
    // the incoming calls.
    useWake: () => useIncomingCall(ringWakes),
  },
];

/** … and above them. */
export const HOSTS_ABOVE_NOTICES: readonly HostEntry[] = [
  {
    name: 'post-send',
    Host: later(async () => (await import('@/feed/share/PostSendHost')).PostSendHost),
    useWake: () => usePostSend(({ post }) => post !== null),
  },
  {
    name: 'post-edits',
    Host: later(async () => (await import('@/compose/edit/PostEditHost')).PostEditHost),
    // One host serves both the editor and the history of a post, so either of them has to wake it.
    useWake: () => usePostEdits(({ editing, historyOf }) => editing !== null || historyOf !== null),
  },
  {
    name: 'favourite-games',
    Host: later(async () => (await import('@/games/catalogue/favourites/FavouritesHost')).FavouritesHost),
  },
  { name: 'sheets', Host: SheetHost },
  { name: 'referral', Host: later(async () => (await import('@/shop/referrals/ReferralHost')).ReferralHost) },
  { name: 'push', Host: later(async () => (await import('./PushHost')).PushHost) },
];
