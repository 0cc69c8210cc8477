import { BUZZ_PAGE_ROLES } from '@/buzz/live/pageRoles';
import { HOUR_MS } from '@/core/time';
import { type Database, sql } from '../database';
import { earnKarma } from '../families/buzz/karma';
import { indiaDay, indiaMidnight } from '../indiaDays';
import { COLLEGE_EVENTS, COLLEGE_MEMES, COLLEGE_POLLS, DEPARTMENTS, LIVE_LINES, PAGE_POLLS, TAKES } from './addaWords';
import { createRandom } from './random';
import type { readTownMedia } from './townMedia';

/** The colleges with a crowd of their own, and how many other pages have polls. */
const CROWDED = 6;
const POLLED = 12;
/** The first eight live in two towns; the first page is theirs. */
const CREW = ['zoya', 'meher', 'kabir', 'riya', 'vivek'];

type Resident = { id: string; username: string };
type TownPage = { id: string; type: string };

/** Fills the busiest pages with tribes, polls, takes, karma and a fest that is on right now. */
export function fillAdda(db: Database, people: Resident[], pages: TownPage[], pictures: ReturnType<typeof readTownMedia>): void {
  const random = createRandom('adda');
  const now = Date.now();
  const at = (hours: number) => new Date(now + hours * HOUR_MS).toISOString();
  const some = (share: number) => people.filter(() => random.next() < share);

  function ask(page: string, polls: typeof COLLEGE_POLLS): void {
    for (const { question, kind, options, hours, outcome } of polls) {
      const id = random.id();
      db.run(sql`insert into adda_polls (id, page, question, kind, options, closes_at, created_at, outcome)
        values (${id}, ${page}, ${question}, ${kind}, ${JSON.stringify(options)}, ${at(hours)}, ${at(-20)}, ${outcome})`);
      // Whom one signs in as still has all votes.
      for (const { id: person } of some(0.5).filter((one) => !people.slice(0, 4).includes(one))) {
        db.run(sql`insert into adda_poll_votes values (${id}, ${person}, ${random.below(options.length)})`);
        earnKarma(db, page, person, 'poll', id);
      }
    }
  }

  function take(page: string, words: string, age: number): void {
    const [id, author] = [random.id(), random.pick(people.slice(4))];
    db.run(sql`insert into posts (id, author, type, content, media, tags, created_at, anonymous) values (${id}, ${author.id}, 'text', ${words}, '[]', '[]', ${at(-age)}, 1)`);
    db.run(sql`insert into post_pages (post, page) values (${id}, ${page})`);
    for (const { id: person } of some(0.4).filter((one) => one !== author && !people.slice(0, 4).includes(one))) {
      db.run(sql`insert into take_votes values (${id}, ${person}, ${random.next() < 0.8 ? 1 : -1})`);
      earnKarma(db, page, person, 'vote', id);
    }
  }

  const colleges = pages.filter(({ type }) => type === 'college').slice(0, CROWDED);
  for (const [n, { id: page }] of colleges.entries()) {
    for (const { id } of some(0.6 - 0.08 * n).filter(({ username }) => username !== 'arjun')) {
      db.run(sql`insert into tribes values (${page}, ${id}, ${random.pick(DEPARTMENTS)}, ${new Date().getFullYear() + random.below(4)})`);
    }
    ask(page, COLLEGE_POLLS);
    TAKES.forEach((words, i) => i % CROWDED >= n && take(page, words, 2 + i * 5 + random.below(4)));
  }
  for (const { id } of pages.filter(({ type }) => type !== 'college').slice(0, POLLED)) ask(id, PAGE_POLLS);

  const { id: first } = colleges[0]!;
  CREW.forEach((username, i) => db.run(sql`insert into page_roles select ${first}, id, ${BUZZ_PAGE_ROLES[i]!} from people where username = ${username}`));
  const host = people.find(({ username }) => username === 'meher')!.id;
  for (const { title, venue, mode, days, hour, lasts, capacity, scene } of COLLEGE_EVENTS) {
    const id = random.id();
    const midnight = Date.parse(indiaMidnight(indiaDay(now) + days));
    const [starts, ends] = [hour, hour + lasts].map((each) => new Date(midnight + each * HOUR_MS).toISOString());
    db.run(sql`insert into events (id, host, title, description, category, city, venue, cover, starts_at, ends_at, capacity, mode, page)
      values (${id}, ${host}, ${title}, '', 'fest', 'Pune', ${venue}, ${pictures.picture(host, scene, 1).url}, ${starts}, ${ends}, ${capacity}, ${mode}, ${first})`);
    for (const { id: guest } of some(0.3)) db.run(sql`insert into guests (event, person) values (${id}, ${guest})`);
  }
  // Too old to change what the town talks about this week.
  COLLEGE_MEMES.forEach(([scene, words], i) => {
    const [id, author] = [random.id(), people[20 + i]!.id];
    const media = JSON.stringify([pictures.picture(author, scene, i % 3)]);
    db.run(sql`insert into posts (id, author, type, content, media, tags, created_at) values (${id}, ${author}, 'image', ${words}, ${media}, '["college"]', ${at(-24 * (20 + i))})`);
    db.run(sql`insert into post_pages (post, page) values (${id}, ${first})`);
  });
  LIVE_LINES.forEach((words, i) => db.run(sql`insert into live_messages values (${random.id()}, ${first}, ${people[4 + i]!.id}, ${words}, ${at(-0.5 + i / 10)})`));
}
