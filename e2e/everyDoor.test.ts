import type { Page, Request } from 'playwright-core';
import { setPlayableGames } from '@/games/catalogue/playable';
import { sectionGames, SECTIONS } from '@/games/catalogue/sections';
import { webLinkFor } from '@/nav/links';
import { ROOM_GAMES, roomRoute } from '@/nav/roomGames';
import { SETTINGS_SECTIONS } from '@/settings/settingsSections';
import { GAMES } from '@/shell/games';
import { APP_SCREENS } from '@/shell/screens';
import { TABS } from '@/shell/tabs/tabs';
import { newTown } from './support/town';

const town = newTown();

const DEAD_END = /not found|coming soon|no longer|not here any more|went wrong|glitched|couldn.t load|where are we\?|in your version/i;

/** Something is on show that wasn't there before, and can be used. */
const isOpen = () =>
  [...document.querySelectorAll('[role="button"], [role="link"], button, input')].some((each) => !each.closest('[inert], [data-before]') && each.checkVisibility());

/** Goes through doors of one page and keeps what is wrong behind them. */
function visitor(page: Page) {
  const faults: string[] = [];
  const asked = new Set<Request>();
  let door = '';
  page.on('request', (request) => new URL(request.url()).pathname.startsWith('/v1/') && asked.add(request));
  page.on('requestfinished', (request) => asked.delete(request));
  page.on('requestfailed', (request) => asked.delete(request));
  page.on('pageerror', ({ message }) => faults.push(`${door}: ${message}`));

  /** As a link does that is tapped while the app is open. */
  async function follow(link: string): Promise<void> {
    door = link;
    const from = page.url();
    await page.evaluate((to) => {
      // The same screen may stay and show something else.
      const goes = new URL(to, location.href).pathname !== location.pathname;
      if (goes) for (const each of document.querySelectorAll('[role="button"], [role="link"], button, input')) each.setAttribute('data-before', '');
      history.pushState({ id: `${to} ${performance.now()}` }, '', to);
      dispatchEvent(new PopStateEvent('popstate', { state: history.state }));
    }, link);
    await page.waitForFunction(isOpen).catch(() => faults.push(`${link}: nothing to go on with`));
    // Until the server has said what it knows of it; some of its answers wait for news.
    for (let [calm, left] = [0, 60]; calm < 3 && left > 0; left -= 1) {
      calm = asked.size > 0 ? 0 : calm + 1;
      await page.waitForTimeout(50);
    }
    const words = await page.evaluate(() =>
      [...document.querySelectorAll('[dir="auto"]')].flatMap((each) => (each.closest('[inert]') || !each.checkVisibility() ? [] : each.textContent)).join('\n'),
    );
    const dead = DEAD_END.exec(words);
    if (dead) faults.push(`${link}: ${dead[0]}`);
    if (page.url() === from) faults.push(`${link} leads nowhere`);
  }
  return { faults, follow };
}

/** Where a phone can be led: a room of every game, one of all that has a screen, and what it is told of. */
async function addresses(): Promise<string[]> {
  const { ask, url } = town.server;
  const answers = await Promise.all(
    ['me', 'channels', 'events/mine', 'shop', 'giveaways/active', 'games/community', 'buzz/following', 'feed', 'friends'].map((path) => ask('meher', 'GET', `/v1/${path}`)),
  );
  const { me, channels, hosting, products, giveaways, decks, items, posts, friends } = Object.assign({}, ...answers);
  const group = channels.find(({ my_role }: any) => my_role === 'owner').id;
  const kabir = (path: string, body = {}) => ask('kabir', 'POST', `/v1/${path}`, body);
  const settings: Record<string, object> = { court: { channelId: group }, deck: { deckId: decks[0].id } };
  const rooms = await Promise.all(
    ROOM_GAMES.map(async (game) => roomRoute(game, (await kabir(game === 'squad' ? 'squads' : `${game}/rooms`, settings[game])).code)),
  );

  const [invite, live] = await Promise.all([
    ask('meher', 'POST', `/v1/channels/${group}/invite-link`, {}),
    ask('zoya', 'POST', '/v1/buzz/e/sahyadri-college/live/sessions', { kind: 'voice', title: 'Who packs the charger?' }),
    ask('joel', 'POST', `/v1/friends/${me.id}`),
    kabir(`posts/${posts[0].id}/comments`, { content: 'Kab se?' }),
    kabir(`dm/${me.id}`, { content: 'Kahan ho?' }),
    kabir('invites', { game: 'ludo', code: rooms[ROOM_GAMES.indexOf('ludo')]!.split('/')[2], to: [me.id] }),
  ]);
  await kabir('calls', { peerId: me.id, isVideo: false });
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
  const screens = [
    ...TABS.map(({ name }) => name),
    ...SETTINGS_SECTIONS.map(({ key }) => `settings/${key}`),
    ...Object.keys(APP_SCREENS).filter((screen) => !/^\(|\[/.test(screen)),
  ];
  links = [...screens.map((screen) => `/${screen.replace(/\/?index$/, '')}`), ...(await addresses())];
}, 30_000);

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
}, 300_000);

test('every tile of Play opens its game', async () => {
  setPlayableGames(GAMES.flatMap(({ ids }) => ids));
  const games = SECTIONS.flatMap(sectionGames).flatMap(({ soon, href }) => (soon ? [] : href));
  const page = await town.visit({ as: 'zoya', open: '/play' });
  const doors = visitor(page);
  await page.getByText('Play now').first().click();
  await page.waitForURL(({ pathname }) => pathname !== '/play');
  for (const game of new Set(games)) await doors.follow(game);
  expect(doors.faults).toEqual([]);
}, 300_000);
