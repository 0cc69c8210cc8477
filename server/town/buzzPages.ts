/*
 * Opens the town's pages and fills them with followers, reactions, reviews, credits and posts. One
 * inner function inserts a list of pages and returns them with their ids, and the later steps work
 * on what it returned. The busy pages draw from the random sequence of the town, the quiet ones
 * from a sequence of their own. Residents, channels and posts have to be in the database
 * beforehand, because they are linked to and not created here. Reviews must come before credits,
 * which add to the facts that the reviews have stored.
 */
import { COLLEGES, type KnownCollege } from '@/buzz/adda/colleges';
import { lexicalCandidates } from '@/buzz/buzzDetection';
import { reactionsFor } from '@/buzz/buzzReactions';
import { slugifyBuzz } from '@/buzz/buzzRules';
import { CRICKET_ENTITIES } from '@/buzz/styles/cricketTeams';
import type { BuzzType } from '@/core/records/buzzTypes';
import { DAY_MS } from '@/core/time';
import { type Database, sql } from '../database';
import { fillAdda } from './adda';
import { fillCredits } from './buzzCredits';
import { fillReviews } from './buzzReviews';
import { createRandom, type Random } from './random';
import type { readTownMedia } from './townMedia';

/**
 * The name ties a page to the other tables of this town: aliases, covers, channels, facts and
 * credits are all looked up by it. After a change of name those lookups find nothing, mostly
 * without an error.
 */
interface TownPage {
  name: string;
  /** Where it isn't made of the name. */
  slug?: string;
  /**
   * Decides which reactions are on offer and which pages a page is ranked against when its fans
   * are counted.
   */
  type: BuzzType;
  /** Roast topics whose fans may like it. */
  topics: string[];
  description: string;
  emoji?: string;
  city?: string;
  /** What a college is called for short. */
  code?: string;
}

/** Other words by which the town's posts mean a page. */
const ALIASES: Record<string, string[]> = {
  'City Traffic': ['traffic', 'signal', 'flyover', 'minutes away', 'on the way'],
  'Cutting Chai': ['chai', 'tapri'],
  Biryani: ['biriyani', 'briyani'],
  Samosa: ['samosas', 'samosa party'],
  'The Goa Plan': ['goa', 'goa trip', 'goa plan'],
  'Room 214': ['hostel', 'roommate', 'warden'],
  'Interval Part 2': ['interval', 'theatre', 'popcorn'],
  'Forwarded Many Times': ['good morning', 'family group', 'forwards'],
  'Cassette Ka Side B': ['cassette', 'walkman'],
  'Gully Gladiators': ['cricket', 'gully cricket', 'last over'],
  'The Bot Did My Homework': ['the bot', 'chatbot'],
  'Meera Maushi’s Mess': ['the mess', 'mess food', 'mess dal'],
  'Month End Diaries': ['month end', 'upi', 'emi'],
  'Reply All': ['quick call', 'stand-up', 'meeting', 'calendar'],
  'Late Night Reels': ['reels', 'reel', 'screen time', 'selfie', 'selfies'],
  'Seen Zone': ['blue ticks', 'last seen', 'voice notes', 'voice note', 'haha', 'group chat'],
  'Split the Bill': ['the bill', 'split', 'owes me'],
  'Sharmaji’s Son': ['relatives', 'aunty', 'uncle', 'rishta'],
  'The Steel Dabba': ['dabba', 'tupperware', 'ice cream'],
  'Soan Papdi Express': ['soan papdi', 'mithai'],
  'Shared Cab': ['cab', 'auto wala', 'driver'],
};

/** Where people like to post about a topic. */
const HAUNTS: Record<string, string> = {
  traffic: 'City Traffic',
  hostel: 'Room 214',
  cricket: 'Gully Gladiators',
  travel: 'The Goa Plan',
  office: 'Reply All',
  money: 'Month End Diaries',
  cinema: 'Interval Part 2',
  relatives: 'Sharmaji’s Son',
  parents: 'Sharmaji’s Son',
  ai: 'The Bot Did My Homework',
};

/** Pictures that the town's artists have drawn anyway. */
const COVERS: Record<string, string> = {
  'City Traffic': 'signal',
  'Silk Board Junction': 'rain',
  'Cutting Chai': 'tapri',
  'The Goa Plan': 'goa',
  'Room 214': 'noodles',
  'Interval Part 2': 'theatre',
  'Gully Gladiators': 'gully',
  'Forwarded Many Times': 'chat',
  'Reply All': 'call',
  'The Steel Dabba': 'fridge',
  'Late Night Reels': 'selfie',
};

/**
 * Colleges come from the shared list and not from here, and all get the same two topics. Residents
 * who have neither "college" nor "exams" among theirs therefore don't follow or react to one in
 * this filling.
 */
const college = ({ name, short_code: code, city }: KnownCollege): TownPage => ({
  name,
  type: 'college',
  topics: ['college', 'exams'],
  description: `Everything that ${name} would rather not say aloud`,
  emoji: '🎓',
  city,
  code,
});

/**
 * Topics are written as one string and split at single spaces, so "hostel exams college" gives
 * three. A topic can't contain a space, and a double space would add an empty one.
 */
const page = (type: BuzzType, topics: string, name: string, description: string, emoji?: string): TownPage => ({
  name,
  type,
  topics: topics.split(' '),
  description,
  emoji,
});

/** Invented, or as plain as tea. The first of a kind have the most fans. */
const PAGES: TownPage[] = [
  ...COLLEGES.map(college),

  page('movie', 'bollywood cinema', 'Switzerland Mein Barsaat', 'Three hours, four songs, one umbrella', '🎬'),
  page('movie', 'tollywood cinema', 'Gravity Garu', 'He jumps. Physics resigns', '🎬'),
  page('movie', 'kollywood cinema', 'Thalaivar Parking', 'The entry scene is also the plot', '🎬'),
  page('movie', 'mollywood cinema', 'Oru Chaaya Story', 'Two men, one tea, five awards', '🎬'),
  page('movie', 'sandalwood cinema', 'Interval Part 2', 'The first part is still being dubbed', '🎬'),
  page('series', 'office genz', 'Reply All', 'A thriller about one wrong e-mail', '📺'),
  page('series', 'hostel exams college', 'Room 214', 'One cooler, four roommates, no peace', '📺'),
  page('song', '90s 80s', 'Cassette Ka Side B', 'Best heard with a pencil nearby', '🎵'),
  page('game', 'genz apps', 'Carrom Royale', 'The powder is downloadable content', '🎮'),

  page('sport', 'cricket', 'Gully Gladiators', 'Wall is two runs. Window is a sprint', '🏏'),
  page('sport', 'cricket', 'Rain Stopped Play XI', 'Unbeaten since the monsoon', '🏏'),
  page('topic', 'traffic travel', 'City Traffic', 'Where time goes to park', '🚦'),
  page('topic', 'parents family relatives', 'Sharmaji’s Son', 'He did it again. You will hear about it', '👪'),
  page('topic', 'money office', 'Month End Diaries', 'Salary credited. Salary remembered', '💸'),
  page('topic', 'ai chatgpt gemini', 'The Bot Did My Homework', 'Confident, polite, still wrong', '🤖'),
  page('topic', 'boomers apps', 'Forwarded Many Times', 'Good morning, with roses', '📲'),
  page('topic', 'parenting family', 'Chart Paper at 10 pm', 'The project is due tomorrow, Mummy', '🍼'),

  page('food', 'food hostel', 'Biryani', 'Is pulao one too? Discuss, politely', '🍛'),
  page('food', 'food festivals', 'Samosa', 'A triangle that never lost an argument', '🍛'),
  page('food', 'food office relatives', 'Cutting Chai', 'Half a glass, full gossip', '🫖'),
  page('restaurant', 'food hostel college', 'Meera Maushi’s Mess', 'Mystery dal. Daily', '🍽️'),
  page('brand', 'festivals family', 'Soan Papdi Express', 'Delivered to seven houses, eaten in none', '📦'),
  page('product', 'parents 90s', 'The Steel Dabba', 'It was never ice cream', '📦'),
  page('travel', 'travel genz', 'The Goa Plan', 'Cancelled since 2017', '🧳'),
  page('product', 'apps food', 'Ten Minute Grocery', 'Coriander, in nine minutes, with a bill', '📲'),
  page('product', 'apps family boomers', 'The Family Group', '214 unread. All of them flowers', '📲'),
  page('product', 'apps genz', 'Late Night Reels', 'One more, then sleep. It is 3 am', '📲'),
  page('product', 'apps traffic', 'Shared Cab', 'You are on the way to everybody else', '📲'),
  page('product', 'apps genz', 'Seen Zone', 'Two blue ticks and a long silence', '📲'),
  page('product', 'apps money', 'Split the Bill', 'Somebody had only water. Allegedly', '📲'),
  page('place', 'traffic travel', 'Silk Board Junction', 'A permanent address for many', '📍'),
];

/** Pages about which nobody has written yet. */
const QUIET_PAGES: TownPage[] = [
  page('product', 'genz', 'Sunscreen', 'Two fingers of it. Nobody has ever used two fingers', '🧴'),
  page('product', 'family festivals', 'Wedding Outfit', 'Worn once, in four hundred photos', '👗'),
  page('brand', 'shopping festivals', 'Sale Ends Tonight', 'It has ended every night since 2019', '🛍️'),
  ...CRICKET_ENTITIES.filter(({ league }) => league !== 'cricket').map(({ slug, name, league }) => ({
    ...page('sport', `cricket ${league}`, `${name} XI`, `${name} plays. The whole family coaches`, '🏏'),
    slug,
  })),
];

/** The groups that belong to pages. */
const CHANNELS: Record<string, string> = {
  'Cutting Chai': 'tapri parliament',
  'Gully Gladiators': 'gully selectors',
  'Forwarded Many Times': 'memes ka godown',
  'Sahyadri College': 'attendance rescue',
  'Room 214': 'late night adda',
};

/**
 * Topics decide which pages somebody may follow and react to. The first resident has a special
 * part as maker of two pages and in the drawing of covers, so the list must not be empty.
 */
type Resident = { id: string; username: string; topics: string[] };

/** Opens the town's pages. Some of its people follow them, say what they think, and tag what they wrote. */
export function fillBuzz(db: Database, townRandom: Random, people: Resident[], pictures: ReturnType<typeof readTownMedia>): void {
  // Called once for each list. How many numbers it draws depends on the pages and on the topics
  // people share with them, so a changed topic shifts whatever is drawn later from the same
  // sequence.
  const openAll = (random: Random, pages: TownPage[]) =>
    pages.map((page, i) => {
      const id = random.id();
      // A cricket team keeps the slug it has in CRICKET_ENTITIES, although its page is called by
      // the name with "XI" added. Making the slug from that name would give another one.
      const slug = page.slug ?? slugifyBuzz(page.name);
      // The rank among pages of the same type, from 1, counted within the list that was passed in.
      // Reordering a list therefore changes who has the most fans.
      const place = pages.filter(({ type }) => type === page.type).indexOf(page) + 1;
      // Fans fall steeply with the rank. The first film has 1,250,000, the second about 221,000
      // (divided by 5.66) and the third about 80,200 (divided by 15.6). Colleges start from
      // 24,000, so the second has about 4,240. The random part of under 900 keeps the numbers from
      // looking calculated.
      const fans = Math.round((page.type === 'college' ? 24_000 : 1_250_000) / place ** 2.5) + random.below(900);
      const aliases = ALIASES[page.name] ?? [];
      const scene = COVERS[page.name];
      const maker = page.name === 'The Goa Plan' || page.name === 'Room 214' ? people[0]! : null;
      // Three of them are news.
      const opened = new Date(Date.now() - (2 * (PAGES.length - i) + 1) * DAY_MS).toISOString();
      // Without a scene no picture is asked for and the page has no cover.
      const cover = scene && pictures.picture(people[0]!.id, scene, 1).url;
      // There is no list of columns, so these fourteen values must stand in the order of the
      // table. A column added to buzz_pages has to be added here as well; fillCredits names its
      // columns and leaves some out.
      db.run(sql`insert into buzz_pages values (${id}, ${slug}, ${page.name}, ${page.type}, ${page.emoji}, ${page.description},
        ${page.city}, ${page.code}, ${JSON.stringify(page.topics)}, ${JSON.stringify(aliases)}, ${cover}, ${fans}, ${maker?.id}, ${opened})`);
      const offered = reactionsFor(page.type);
      for (const person of people) {
        // Skips people before anything is drawn for them. One shared topic is enough, and a second
        // one doesn't raise the chances.
        if (!page.topics.some((topic) => person.topics.includes(topic))) continue;
        // Following and reacting are drawn separately, so somebody may react to a page without
        // following it.
        if (random.next() < 0.4) db.run(sql`insert into buzz_follows values (${id}, ${person.id})`);
        // Squaring a number below 1 pulls it towards 0, so the first reactions on offer are the
        // most common. With four on offer, the first comes up half the time and the last about 13
        // times in 100. The reaction is drawn even if the next line doesn't store it, which keeps
        // the count of draws the same for each person who gets this far.
        const { id: reaction } = offered[Math.floor(random.next() ** 2 * offered.length)]!;
        if (random.next() < 0.6) db.run(sql`insert into buzz_reactions values (${id}, ${person.id}, ${reaction})`);
      }
      const group = CHANNELS[page.name];
      // Looks up the channel and links it in one statement. If no channel has that name, nothing
      // is inserted and nothing fails.
      if (group) db.run(sql`insert into buzz_channels select ${id}, id from channels where name = ${group}`);
      // Keeps the order of the list. The aliases go along for the matching of posts below, while
      // the topics and the slug are there for the reviews.
      return { id, slug, name: page.name, type: page.type, topics: page.topics, aliases };
    });

  const pages = openAll(townRandom, PAGES);
  // Numbers of their own, so that the rest of the town stays as it is.
  fillReviews(db, people, [...pages, ...openAll(createRandom('quiet pages'), QUIET_PAGES)]);
  // The people it adds are not in the list of pages above, so the town neither rates them nor tags
  // posts with them.
  fillCredits(db, pictures);

  // Takes the first tag of a post as its topic. Posts without text are left out, as there is
  // nothing to search for a name.
  const posts = db.all<{ id: string; content: string; topic: string }>(sql`
    select id, content, json_extract(tags, '$[0]') as topic from posts where content is not null`);
  for (const { id, content, topic } of posts) {
    // Only the first candidate counts. The quiet pages are not among those searched, which is what
    // keeps them without posts.
    const [named] = lexicalCandidates(content, pages);
    // For a post about cricket this gives Gully Gladiators half the time. A topic that has no
    // haunt finds no page. The number is drawn for each post, even one that names a page, so new
    // words in a post don't shift the draws of the posts after it.
    const haunt = townRandom.next() < 0.5 ? pages.find(({ name }) => name === HAUNTS[topic]) : null;
    // A page named in the text goes before the haunt of the topic, and a post gets one page at
    // most.
    const page = named?.entity ?? haunt;
    if (page) db.run(sql`insert into post_pages (post, page) values (${id}, ${page.id})`);
  }
  fillAdda(db, people, pages, pictures);
}
