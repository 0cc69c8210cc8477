/*
 * Serves the Buzz home, the page of one entity, following, and suggestions by interest, and puts
 * the other Buzz parts in place. Most answers start from rows of findPages or pageBySlug, which
 * already know whether the asker follows a page, and turn them into cards with toCard. Lists of
 * cards share one ranking per call. What is counted or shown of posts goes through postsAbout or
 * readable with the asker's id, so two people can get different numbers for the same page.
 */
import type { Context } from 'hono';
import {
  buzzEntityPath,
  buzzEventsPath,
  buzzFollowingPath,
  buzzFollowPath,
  buzzHomePath,
  buzzInterestsPath,
} from '@/buzz/buzzRoutes';
import { friendsText } from '@/buzz/buzzLabels';
import { suggestedGameFor } from '@/buzz/suggestedGame';
import { interestGroups, parseInterestKeys, rankInterestSuggestions } from '@/profile/interests';
import { sql } from '../../database';
import { readInput } from '../../input';
import { absolute } from '../../media/media';
import { offsetOf, page as pageOf } from '../../paging';
import { asker, type Env, type Services } from '../../services';
import { adda } from './adda';
import { ago, answersTo, BUZZ_TABLES, factsOf, findPages, friendsOn, opinionsOf, pageBySlug, type PageRow, postsAbout, rankedPages, toCard } from './buzzPages';
import { buzzChannels, channelOf } from './buzzChannels';
import { buzzCreation } from './buzzCreation';
import { buzzCredits } from './buzzCredits';
import { buzzPictures, changesPictures } from './buzzPictures';
import { buzzReviews, starsOf } from './buzzReviews';
import { buzzRoasts } from './buzzRoasts';
import { buzzSearch } from './buzzSearch';
import { buzzVoices } from './buzzVoices';
import { colleges } from './colleges';
import { postRecords, type PostRow, readable } from '../posts/postRecords';

const TRENDING = 10;
const LISTED = 20;
const POSTS = 20;

const topicsOf = ({ topics }: PageRow) => JSON.parse(topics) as string[];

/** Pages about films, colleges, dishes …: who follows them, and what the town says. */
export function buzz(services: Services): void {
  const { app, db } = services;
  db.tables(BUZZ_TABLES);
  // Hono runs handlers in the order of registration. The step that opens waiting pages is
  // registered in here, so it has to come before the routes under /v1/buzz/ that should see those
  // pages.
  buzzCreation(services);
  colleges(services);
  buzzChannels(services);
  buzzSearch(services);
  buzzRoasts(services);
  buzzVoices(services);
  adda(services);
  buzzReviews(services);
  buzzCredits(services);
  buzzPictures(services);

  const allPages = (c: Context<Env>) => findPages(db, asker(c), sql`true`);

  function cards(c: Context<Env>, pages: PageRow[]) {
    // The ranking is worked out once for the whole list rather than again for each card.
    const ranks = rankedPages(db);
    return pages.map((page) => toCard(c, db, asker(c), page, ranks));
  }

  app.get(buzzHomePath.pattern, (c) => {
    const { tab = 'for_you', cursor } = c.req.query();
    const [me, offset] = [asker(c), offsetOf(cursor)];
    const pages = allPages(c);
    // The cards keep the order of `pages`, so the same index means the same page in both; the
    // choice of new pages below relies on it.
    const all = cards(c, pages);
    const trending = all.filter(({ rank }) => rank !== null).sort((a, b) => a.rank! - b.rank!);
    // The trending tab puts ranked pages first and the rest behind them, so that paging still
    // reaches every page.
    const ordered = tab === 'trending' ? [...trending, ...all.filter(({ rank }) => rank === null)] : all;
    const listed = ordered.slice(offset, offset + LISTED);
    // With 45 pages the offsets run 0, 20, 40; at 40 the next would be 60, past the end, so the
    // answer is null.
    const next = offset + LISTED < ordered.length ? String(offset + LISTED) : null;
    const discover = { kind: 'discover', source: 'popular', items: listed };
    // Later pages carry just the long list, since the other sections stand at the top and were
    // sent with the first.
    if (offset > 0) return c.json({ tab, sections: [discover], next });

    const among = all.filter(({ following, stats }) => !following && stats.friends_following > 0).sort((a, b) => b.stats.friends_following - a.stats.friends_following);
    const friends = among.slice(0, TRENDING).map((card) => ({
      ...card,
      friends: card.stats.friends_following,
      friend_names: card.stats.friend_avatars.map(({ username }) => username),
    }));
    // Posts are filtered by what the asker may read before they are counted, so a tag used only in
    // hidden posts does not show up at all.
    const hashtags = db.all(sql`select tag, count(*) as count from hashtags join posts on posts.id = post
      where created_at > ${ago(7)} and archived_at is null and ${readable(me)} group by tag order by count desc limit ${TRENDING}`);
    const liked = pages.find(({ following }) => following);
    // Pages not yet followed that share a topic with the first followed one. Whoever follows
    // nothing has no `liked`, and the list stays empty.
    const alike = pages.filter((page) => !page.following && liked && topicsOf(page).some((topic) => topicsOf(liked).includes(topic))).map(({ id }) => id);
    const forMe = [
      { kind: 'friends_buzzing', items: friends },
      { kind: 'new_on_buzz', items: all.filter((_, i) => pages[i]!.created_at > ago(7)) },
      { kind: 'more_like_this', title: `Because you follow ${liked?.name}`, items: all.filter(({ id }) => alike.includes(id)).slice(0, TRENDING) },
    ];
    const sections = [
      { kind: 'trending', source: 'trending', window: '7d', items: tab === 'trending' ? listed : trending.slice(0, TRENDING) },
      ...(tab === 'for_you' ? forMe : []),
      { kind: 'trending_hashtags', items: hashtags },
      discover,
    ];
    return c.json({ tab, sections, next });
  });

  app.get(buzzEntityPath.pattern, (c) => {
    const me = asker(c);
    const page = pageBySlug(db, me, c.req.param('slug')!);
    const card = toCard(c, db, me, page);
    const { opinions, positive_pct } = opinionsOf(db, page);
    const friends = friendsOn(c, db, me, page.id);
    // One post beyond the page size is fetched, so that pageOf can tell whether more follow; the
    // cursor comes from the time of posting.
    const found = pageOf(
      db.all<PostRow>(sql`select posts.* from ${postsAbout(me, page.id)} order by created_at desc limit ${POSTS + 1}`),
      POSTS,
      (row) => row.created_at,
    );
    // The inner select is named `posts` and holds what the asker may see of this page, so the
    // ranking of authors leaves out hidden posts. Grouping by author ties each name and picture to
    // one person.
    const roasters = db.all<{ avatar_url: string | null }>(sql`select username, avatar_url, count(*) as roasts
      from (select posts.* from ${postsAbout(me, page.id)}) as posts join people on people.id = author group by author order by roasts desc limit 5`);
    const related = allPages(c).filter((other) => other.id !== page.id && topicsOf(other).some((topic) => topicsOf(page).includes(topic)));
    // The spans overlap: a post from this morning counts in the day, in the week and in the 30
    // days.
    const count = (days: number) => db.get<{ n: number }>(sql`select count(*) as n from ${postsAbout(me, page.id)} and created_at > ${ago(days)}`)!.n;
    // Stays empty for somebody who may not change the pictures.
    const images = changesPictures(db, me, page.id) ? { cover: 'direct', dp: 'direct' } : {};
    const mine = db.get<{ reaction: string }>(sql`select reaction from buzz_reactions where page = ${page.id} and person = ${me}`);
    return c.json({
      entity: { ...card, aliases: JSON.parse(page.aliases) as string[], linked_channel: channelOf(db, page.id) },
      pulse: { conversations_24h: count(1), conversations_7d: count(7), reactions: card.reactions, trending_rank: card.rank, source: card.rank ? 'trending' : 'popular' },
      opinions,
      verdict: { hot_pct: positive_pct, opinions },
      top_roasters: roasters.map((person) => ({ ...person, avatar_url: absolute(c, person.avatar_url) })),
      roasts_30d: count(30),
      themes: db.all(sql`select tag, count(*) as count from hashtags
        where post in (select posts.id from ${postsAbout(me, page.id)}) group by tag order by count desc limit 10`),
      me: { following: card.following, reaction: mine?.reaction ?? null, images },
      friends: { count: friends.length, preview: friends.slice(0, 3), text: friendsText(friends.map(({ username }) => username), friends.length) },
      related: cards(c, related.slice(0, 8)),
      suggested_game: suggestedGameFor(page),
      latest: { posts: postRecords(c, db, me, found.rows), next: found.next },
      meta: factsOf(db, page),
      reviews: starsOf(db, page.id),
    });
  });

  app.on(['POST', 'DELETE'], buzzFollowPath.pattern, (c) => {
    const me = asker(c);
    const { id, slug } = pageBySlug(db, me, c.req.param('slug')!);
    // Both directions can be repeated without harm: a second follow is ignored, and removing a
    // follow that is not there changes nothing.
    if (c.req.method === 'POST') db.run(sql`insert or ignore into buzz_follows values (${id}, ${me})`);
    else db.run(sql`delete from buzz_follows where page = ${id} and person = ${me}`);
    // The row is read again after the write, as the first one still holds the old state and the
    // old number of followers.
    const { following, followers } = pageBySlug(db, me, slug);
    return c.json({ following: following === 1, followers });
  });

  app.get(buzzFollowingPath.pattern, (c) => {
    const followed = findPages(db, asker(c), sql`id in (select page from buzz_follows where person = ${asker(c)})`);
    return c.json({ items: cards(c, followed), next: null });
  });

  // Nobody here reads statistics; that a report makes sense is all there is to check.
  app.post(buzzEventsPath.pattern, async (c) => {
    // A name that is missing or longer than 60 characters is refused here; nothing is stored.
    (await readInput(c)).text('name', { min: 1, max: 60 });
    return c.json({});
  });

  app.get(buzzInterestsPath.pattern, (c) => {
    const all = allPages(c).map((page) => ({ ...page, popularity: page.followers }));
    const followed = new Set(all.filter(({ following }) => following).map(({ id }) => id));
    // Colleges are kept apart, so the topic groups never offer one; they come in through the city
    // of the chosen college.
    const [colleges, others] = [all.filter(({ type }) => type === 'college'), all.filter(({ type }) => type !== 'college')];
    const chosen = colleges.find(({ slug }) => slug === c.req.query('college'));
    // A page belongs to a group by one of its topics or by answering to one of the group's terms,
    // so one page may land in several groups at this point.
    const wanted = interestGroups(parseInterestKeys(c.req.query('topics'))).map(({ label, keys, terms }) => ({
      label,
      items: others.filter((page) => topicsOf(page).some((topic) => keys.includes(topic)) || terms.some((term) => answersTo(page, term))),
    }));
    // An unknown college in the query leaves `chosen` undefined and adds no group. The chosen one
    // is left out of its own city's list.
    if (chosen) wanted.unshift({ label: `More from ${chosen.city}`, items: colleges.filter((page) => page.city === chosen.city && page !== chosen) });
    // Groups are counted before ranking, empty ones included: a college alone makes one group and
    // gets this one added, while two topics do not.
    if (wanted.length < 2) wanted.push({ label: 'Everybody is on these', items: others });
    // Cards are made after ranking, from the pages that are left in each group.
    const groups = rankInterestSuggestions(wanted, followed).map(({ label, items }) => ({ label, items: cards(c, items) }));
    return c.json({ groups });
  });
}
