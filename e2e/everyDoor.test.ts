/*
 * Leads one page through a long list of the app's addresses and expects the visitor to have noted
 * no faults. The list is put together before the test, from the app's own tables of tabs, settings
 * and screens, from rooms and items made or looked up through the server, and from the links in
 * notices. What gives rise to notices therefore has to happen before they are read.
 */
import { webLinkFor } from '@/nav/links';
import { ROOM_GAMES, roomRoute } from '@/nav/roomGames';
import { SETTINGS_SECTIONS } from '@/settings/settingsSections';
import { APP_SCREENS } from '@/shell/screens';
import { TABS } from '@/shell/tabs/tabs';
import { visitor } from './support/doors';
import { newTown } from './support/town';

const town = newTown();

/** Where a phone can be led: a room of every game, one of all that has a screen, and what it is told of. */
async function addresses(): Promise<string[]> {
  const { ask, url } = town.server;
  const answers = await Promise.all(
    ['me', 'channels', 'events/mine', 'shop', 'giveaways/active', 'games/community', 'buzz/following', 'feed', 'friends'].map((path) => ask('meher', 'GET', `/v1/${path}`)),
  );
  // The answers are objects with field names of their own, merged here into one. Had two the same
  // name, the later answer would win.
  const { me, channels, hosting, products, giveaways, decks, items, posts, friends } = Object.assign({}, ...answers);
  // Relies on meher owning a channel; without one this throws and the list is never made.
  const group = channels.find(({ my_role }: any) => my_role === 'owner').id;
  const kabir = (path: string, body = {}) => ask('kabir', 'POST', `/v1/${path}`, body);
  // Only these two rooms are asked for with a body. For the other games the lookup gives
  // undefined, and `kabir` falls back to an empty object.
  const settings: Record<string, object> = { court: { channelId: group }, deck: { deckId: decks[0].id } };
  const rooms = await Promise.all(
    ROOM_GAMES.map(async (game) => roomRoute(game, (await kabir(game === 'squad' ? 'squads' : `${game}/rooms`, settings[game])).code)),
  );

  // Only the first two answers are kept. The other four requests are made for their effect on the
  // server.
  const [invite, live] = await Promise.all([
    ask('meher', 'POST', `/v1/channels/${group}/invite-link`, {}),
    ask('zoya', 'POST', '/v1/buzz/e/sahyadri-college/live/sessions', { kind: 'voice', title: 'Who packs the charger?' }),
    ask('joel', 'POST', `/v1/friends/${me.id}`),
    kabir(`posts/${posts[0].id}/comments`, { content: 'Kab se?' }),
    kabir(`dm/${me.id}`, { content: 'Kahan ho?' }),
    kabir('invites', { game: 'ludo', code: rooms[ROOM_GAMES.indexOf('ludo')]!.split('/')[2], to: [me.id] }),
  ]);
  await kabir('calls', { peerId: me.id, isVideo: false });
  // Read last, once the requests above and the call have been answered, so that their notices can
  // be among them.
  const told = (await (await fetch(`${url}/mails.json`)).json()).notices.map(({ message }: any) => message.data.link);

  const [plan, friend] = [hosting[0].id, friends[0]];
  return [
    ...rooms,
    ...['channel', 'channel-manage', 'channel-people', 'voice'].map((screen) => `/${screen}/${group}`),
    `/channel-invite/${invite.url.split('/').at(-1)}`,
    `/event/${plan}`,
    `/event/door/${plan}`,
    `/product/${products[0].id}`,
    `/giveaway/${giveaways[0].id}`,
    `/buzz/${items[0].slug}`,
    `/buzz/live/${live.id}`,
    `/u/${friend.username}`,
    `/dm-settings/${friend.id}`,
    `/play-deck/${decks[0].id}`,
    '/tag/tapri',
    '/play-section/community',
    '/challenge/ludo?u=kabir',
    '/leaderboard/ludo',
    ...told,
  ];
}

let links: string[];
beforeAll(async () => {
  // Names that begin with a bracket or contain `[` are left out, as a pattern is not an address
  // that can be opened. `addresses` supplies links with real ids.
  const screens = [
    ...TABS.map(({ name }) => name),
    ...SETTINGS_SECTIONS.map(({ key }) => `settings/${key}`),
    ...Object.keys(APP_SCREENS).filter((screen) => !/^\(|\[/.test(screen)),
  ];
  // A trailing `index` is cut off: `shop/index` becomes `/shop`, and `index` alone becomes `/`.
  links = [...screens.map((screen) => `/${screen.replace(/\/?index$/, '')}`), ...(await addresses())];
});

test('every screen, room and notice opens by its link', async () => {
  const page = await town.visit({ as: 'meher', open: '/profile' });
  const doors = visitor(page);
  await page.getByText('@meher').first().waitFor();
  // Whoever sits in a couple's room is asked before a link leads them away.
  const keeps = (link: string) => Number(link.startsWith('/couples-room/'));
  for (const link of links.toSorted((a, b) => keeps(a) - keeps(b))) {
    await doors.follow(webLinkFor(`quipzy:/${link}`, '').replace(/^quipzy:\//, ''));
  }
  expect(doors.faults).toEqual([]);
});
