/*
 * Answers five routes about people: one profile, a search, suggestions by shared tags, a list by
 * bio hashtag, and a report. Each handler first finds out who is asking, because the queries
 * depend on it: results are limited to people whom the asker can reach, and friendships are seen
 * from the asker's side. Rows become cards through toCard, with extra fields added per route. Only
 * the report writes anything, and the handlers share no state.
 */
import { extractMentions, tagValue } from '@/core/posts/richText';
import { discoverPath, peoplePath, tagProfilesPath, userPath, userReportPath } from '@/core/rest/routes';
import { sql } from '../../database';
import { readInput } from '../../input';
import { absolute } from '../../media/media';
import { asker, type Services } from '../../services';
import { findPerson, friendshipOf, hasName, levelOf, type Person, reachable, report, toCard } from './people';
import { hashtagsIn } from '../posts/newPosts';
import { tierOf } from '../play/league';
import { streakOf } from '../play/streaks';

/**
 * Caps search, discovery and hashtag results alike.
 */
const FOUND = 20;

export function profiles({ app, db, now }: Services): void {
  app.get(userPath.pattern, (c) => {
    const me = asker(c);
    const person = findPerson(db, me, c.req.param('user')!);
    const isMe = person.id === me;
    // Your own profile gets 'none', so canMessage is false there, and canSeeFriends has to test
    // isMe separately.
    const friendship = isMe ? 'none' : friendshipOf(db, me, person.id);
    // Without a group by, the query gives one row even for somebody with no posts; a sum over
    // nothing is null, hence the coalesce. Anonymous posts stay out of every figure taken from
    // posts, so the numbers don't give them away. Archived posts leave the post, photo and video
    // counts but keep their laughs.
    const counts = db.get<Record<string, number>>(sql`
      select count(*) as posts,
        coalesce(sum((select count(*) from json_each(media) where json_extract(value, '$.type') = 'image')), 0) as photos,
        coalesce(sum((select count(*) from json_each(media) where json_extract(value, '$.type') = 'video')), 0) as videos,
        (select count(*) from friends where person = ${person.id}) as friends,
        (select count(*) from reactions join posts on posts.id = post where author = ${person.id} and not anonymous and kind = 'laugh') as laughs
      from posts where author = ${person.id} and not anonymous and archived_at is null`)!;
    const mutuals = db.all<Person>(sql`select people.* from friends mine join friends theirs on theirs.friend = mine.friend
      join people on people.id = mine.friend where mine.person = ${me} and theirs.person = ${person.id} order by username`);
    const { streak, best, playedToday } = streakOf(db, person.id);
    // Earned as soon as cur reaches goal, so the 25th friend is enough. cur isn't capped: 130
    // laughs are sent as 130 of 100.
    const badge = (id: string, emoji: string, title: string, cur: number, goal: number, unit: string) => ({ id, emoji, title, earned: cur >= goal, cur, goal, unit });
    // The card is spread first, so a field named below it wins over one of the same name. The city
    // is sent only if its owner shows it.
    const profile = {
      ...toCard(c, person),
      display_name: person.display_name,
      cover_url: absolute(c, person.cover_url),
      bio: person.bio,
      bio_mentions: extractMentions(person.bio ?? '', Infinity),
      city: person.show_city ? person.city : null,
      college: person.college,
      roast_tags: JSON.parse(person.roast_tags) as string[],
      joined: person.joined,
      xp: person.xp,
      level: levelOf(person),
      me: isMe,
      friendship,
      counts,
      streak: { current: streak, best, playedToday },
      league: { tier: tierOf(db, person.id) },
      karma: counts.laughs,
      badges: [
        badge('first-roast', '🎤', 'First roast', counts.posts!, 1, 'roast'),
        badge('laughs', '😂', 'Certified funny', counts.laughs!, 100, 'laughs'),
        badge('squad', '🤝', 'Knows everybody', counts.friends!, 25, 'friends'),
      ],
      mutuals: isMe ? null : { count: mutuals.length, preview: mutuals.slice(0, 3).map((row) => toCard(c, row)) },
      canSeeFriends: isMe || friendship === 'friends',
      canMessage: friendship === 'friends',
      shareUrl: new URL(`/u/${person.username}`, c.req.url).href,
    };
    return c.json({ profile });
  });

  app.get(peoplePath.pattern, (c) => {
    const me = asker(c);
    const text = (c.req.query('q') ?? '').trim().replace(/^@/, '').toLowerCase();
    // Friends come first, then usernames that begin with the text: instr gives 1 there, the
    // comparison gives 0, and 0 sorts ahead of 1. For "ra", "ravi" precedes "kiran". An empty text
    // sets the limit to 0 and finds nobody.
    const rows = db.all<Person & { friend: number }>(sql`
      select *, id in (select friend from friends where person = ${me}) as friend from people
      where (holds(username, ${text}) or holds(display_name, ${text})) and id <> ${me}
      and ${hasName} and ${reachable(me, sql`id`)}
      order by friend desc, instr(username, ${text}) <> 1, username limit ${text ? FOUND : 0}`);
    return c.json({ people: rows.map((row) => ({ ...toCard(c, row), display_name: row.display_name, friend: row.friend === 1 })) });
  });

  /** People who roast the same things and aren't friends yet. */
  app.get(discoverPath.pattern, (c) => {
    const me = asker(c);
    const topic = c.req.query('topic') ?? '';
    // Pairs every tag of the one with every tag of the other and counts the equal ones: a, b
    // against b, c shares 1. People who have already asked for friendship lead, whatever they
    // share. An empty topic switches the topic filter off.
    const rows = db.all<Person & { shared: number; incoming: number }>(sql`
      select people.*, exists (select 1 from friendships where asker = people.id and asked = ${me}) as incoming,
        (select count(*) from json_each(people.roast_tags) theirs, json_each((select roast_tags from people where id = ${me})) mine
          where theirs.value = mine.value) as shared
      from people where id <> ${me} and id not in (select friend from friends where person = ${me})
      and ${hasName} and ${reachable(me, sql`id`)}
      and (${topic} = '' or exists (select 1 from json_each(roast_tags) where value = ${topic}))
      order by incoming desc, shared desc, username limit ${FOUND}`);
    return c.json({
      people: rows.map((row) => ({
        ...toCard(c, row),
        shared: row.shared,
        college: row.college,
        city: row.show_city ? row.city : null,
        roast_tags: JSON.parse(row.roast_tags) as string[],
        incoming: row.incoming === 1,
      })),
    });
  });

  app.get(tagProfilesPath.pattern, (c) => {
    const [me, tag] = [asker(c), tagValue(c.req.param('tag')!)];
    // A rough filter that spares parsing most bios; a null bio fails it too, so bio is present
    // below.
    const rows = db.all<Person>(sql`select * from people where instr(bio, '#') and ${reachable(me, sql`id`)} order by username`);
    // The exact tag is matched here and not in SQL, so the cap must come after the filter; a limit
    // in the query could drop real matches.
    const profiles = rows.filter(({ bio }) => hashtagsIn(bio!).includes(tag)).slice(0, FOUND);
    return c.json({ profiles: profiles.map((row) => ({ ...toCard(c, row), bio: row.bio })) });
  });

  app.post(userReportPath.pattern, async (c) => {
    const me = asker(c);
    const other = findPerson(db, me, c.req.param('user')!).id;
    // The time is taken before the body is read, since arguments are evaluated from left to right.
    // The reason needs 1 to 200 characters.
    report(db, now(), me, 'person', other, (await readInput(c)).text('reason', { min: 1, max: 200 }));
    return c.json({});
  });
}
