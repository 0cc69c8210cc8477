/*
 * Adds a page for each invented person, then gives ten of the town's existing pages their details,
 * posters and credits. People go in first, because a credit is stored as the id of a page and that
 * id is looked up by name. The works themselves must already be in buzz_pages, and their rows in
 * buzz_facts too, since the names of the people are written into those facts at the end. fillBuzz
 * keeps that order by opening the pages and filling the reviews before it calls this.
 */
import { dedupeCredits } from '@/buzz/page/credits/tmdb';
import { slugifyBuzz } from '@/buzz/buzzRules';
import type { CreditRole, PersonRole } from '@/buzz/page/credits/credits';
import { type Database, sql } from '../database';
import { createRandom } from './random';
import type { readTownMedia } from './townMedia';

/**
 * The key in PEOPLE is the name of the page and also what credits refer to, so renaming somebody
 * means changing every credit in MADE that names them.
 */
interface TownPerson {
  /**
   * What somebody is in general, kept in the details of their own page. What they did on one work
   * is a separate role in MADE: Horn Please Hema is a writer here and the Creator of Reply All.
   */
  role: PersonRole;
  /** The first sentence stands under the name. */
  bio: string;
}

/** Nobody real: they are called what they do. */
const PEOPLE: Record<string, TownPerson> = {
  'Barsaat Bittu': { role: 'actor', bio: 'Cries only in the rain, so that nobody can tell. Owns one umbrella and shares it with every heroine.' },
  'Chhatri Chitra': { role: 'actor', bio: 'Has been waiting at the same bus stop in four films. The bus has better dates than she does.' },
  'Slow Motion Sunny': { role: 'director', bio: 'Needs nine minutes to film a two-minute walk. His wedding video is in its third season.' },
  'Thunder Tinku': { role: 'music_director', bio: 'Every song begins with a thunderclap and ends with a flute. Nobody has ever met the flute player.' },
  'Flying Phani Fan': { role: 'actor', bio: 'Jumped before the interval and has not landed yet. His insurance calls him daily.' },
  'Ceiling Sita': { role: 'actor', bio: 'Was cast as the ceiling fan’s best friend. Critics say that the fan was stiff.' },
  'Boom Bam Bujji': { role: 'director', bio: 'Blows up two cars in every love scene. For emotion.' },
  'Reverse Gear Ravi': { role: 'actor', bio: 'Takes twenty minutes to park and forty to get out of the car. The crowd whistles all along.' },
  'Horn Please Hema': { role: 'writer', bio: 'Writes only what fits on the back of a lorry.' },
  'Half Cup Hari': { role: 'actor', bio: 'Drank 214 cups of tea for one scene. The scene was about coffee.' },
  'Long Shot Lalitan': { role: 'director', bio: 'Put the camera down in 2019 and went for tea. The film won everything.' },
  'Intermission Indu': { role: 'actor', bio: 'Appears before the interval, is remembered after it. Her popcorn has its own fans.' },
  'Cc Chandu': { role: 'series_actor', bio: 'Keeps everybody in copy, on screen and at home.' },
  'Cooler Kunal': { role: 'series_actor', bio: 'Sleeps next to the cooler in all three seasons. It is in his contract.' },
  'Warden Wagh': { role: 'series_actor', bio: 'Knocks once. Everybody has already been asleep for hours.' },
  'Pencil Pappu': { role: 'singer', bio: 'Rewinds his own tapes. Side A was never found.' },
  'Dhakkan Didi': { role: 'founder', bio: 'Counts her boxes after every wedding. Remembers who has the blue lid.' },
};

/**
 * The credits become rows of their own. Whatever else is in here is stored as it stands as the
 * details of the page, so a new field ends up in that JSON without further code.
 */
interface Made {
  overview?: string;
  runtime_min?: number;
  /** "Name, Role, what as", in their order. Other pages may be named too. */
  credits: [name: string, role: CreditRole, credit?: string][];
}

/**
 * Each key, and each name in the credits, has to match the name of a page to the letter,
 * typographic apostrophes included. A name that has no page stops the filling with an error.
 */
const MADE: Record<string, Made> = {
  'Switzerland Mein Barsaat': {
    overview:
      'Two strangers share one umbrella on a mountain. Neither of them asks why it rains only on them. Three hours and four songs later their parents arrive, dry, with a tiffin and a few questions about salary.',
    runtime_min: 187,
    credits: [
      ['Barsaat Bittu', 'Actor', 'The dry one'],
      ['Chhatri Chitra', 'Actor', 'The one with the umbrella'],
      ['Warden Wagh', 'Actor', 'Both fathers'],
      ['Slow Motion Sunny', 'Director'],
      ['Thunder Tinku', 'Music'],
      ['Horn Please Hema', 'Writer', 'Dialogue'],
    ],
  },
  'Gravity Garu': {
    overview: 'A physics teacher is told that what goes up must come down. He takes it personally.',
    runtime_min: 164,
    credits: [['Flying Phani Fan', 'Actor', 'Garu'], ['Ceiling Sita', 'Actor', 'The landlady'], ['Boom Bam Bujji', 'Director'], ['Thunder Tinku', 'Music']],
  },
  'Thalaivar Parking': {
    overview: 'One car. One space. One entry scene that needs its own interval.',
    runtime_min: 171,
    credits: [['Reverse Gear Ravi', 'Actor', 'Thalaivar'], ['Boom Bam Bujji', 'Director'], ['Horn Please Hema', 'Writer', 'Story']],
  },
  'Oru Chaaya Story': {
    overview: 'Two men order one tea and talk about a third man. He is at the next table.',
    runtime_min: 96,
    credits: [['Half Cup Hari', 'Actor', 'Both men'], ['Long Shot Lalitan', 'Director']],
  },
  'Interval Part 2': {
    overview: 'Somebody has switched off the projector, and everybody in the hall had a reason.',
    runtime_min: 120,
    credits: [['Intermission Indu', 'Actor', 'Seat F12'], ['Half Cup Hari', 'Actor', 'Samosa counter'], ['Long Shot Lalitan', 'Director']],
  },
  'Reply All': { runtime_min: 42, credits: [['Cc Chandu', 'Actor', 'The sender'], ['Horn Please Hema', 'Creator']] },
  'Room 214': {
    overview: 'Four roommates, one cooler and a warden who never sleeps.',
    runtime_min: 28,
    credits: [['Cooler Kunal', 'Actor', 'Bed by the cooler'], ['Warden Wagh', 'Actor', 'Himself'], ['Slow Motion Sunny', 'Director']],
  },
  'Cassette Ka Side B': {
    credits: [['Pencil Pappu', 'Singer'], ['Thunder Tinku', 'Composer'], ['Switzerland Mein Barsaat', 'Other', 'From the film']],
  },
  'The Steel Dabba': { credits: [['Soan Papdi Express', 'Brand'], ['Dhakkan Didi', 'Founder']] },
  'Soan Papdi Express': { credits: [['Dhakkan Didi', 'Founder']] },
};

/** Pictures that the town's artists have drawn anyway. */
const POSTERS: Record<string, string> = {
  'Switzerland Mein Barsaat': 'rain',
  'Thalaivar Parking': 'signal',
  'Oru Chaaya Story': 'tapri',
  'Interval Part 2': 'theatre',
  'Reply All': 'call',
  'Room 214': 'noodles',
};

/** Gives the town's films, songs and things those who made them, each with a page. */
export function fillCredits(db: Database, pictures: ReturnType<typeof readTownMedia>): void {
  // A sequence for the credits alone. Each person takes an id and then a number of fans from it,
  // so somebody added in the middle of PEOPLE changes those of everybody after them; add new ones
  // at the end.
  const random = createRandom('credits');
  Object.entries(PEOPLE).forEach(([name, { role, bio }], n) => {
    const id = random.id();
    // Splits at a space that follows a full stop, and the lookbehind leaves the stop in place.
    // Boom Bam Bujji gets "Blows up two cars in every love scene." as description and "For
    // emotion." as overview. A bio of one sentence leaves nothing for the overview.
    const [description, ...more] = bio.split(/(?<=\.) /);
    // Fans run from 900 to just under 90,900. The date is the start of 1970, which makes these
    // pages older than those that fillBuzz opens, so that they don't count as new.
    db.run(sql`insert into buzz_pages (id, slug, name, type, description, topics, aliases, fans, created_at)
      values (${id}, ${slugifyBuzz(name)}, ${name}, 'person', ${description}, '["cinema"]', '[]', ${900 + random.below(90_000)}, ${new Date(0).toISOString()})`);
    db.run(sql`insert into buzz_details values (${id}, ${JSON.stringify({ person_role: role, overview: more.join(' ') })})`);
    // Portraits are handed out from the last one backwards: the first person gets the last, the
    // second the one before it. With 17 people there must be at least 17 portraits, or the index
    // drops below zero.
    db.run(sql`insert into buzz_photos values (${id}, ${pictures.portrait(id, pictures.portraits - 1 - n)})`);
  });
  // Finds people and works alike, as both are rows of buzz_pages. The exclamation mark only quiets
  // the compiler: for an unknown name there is no row, and reading its id throws.
  const idOf = (name: string) => db.get<{ id: string }>(sql`select id from buzz_pages where name = ${name}`)!.id;
  // Takes the credits out, so that details holds just the overview and the running time. Cassette
  // Ka Side B has neither and is stored with an empty object.
  for (const [name, { credits, ...details }] of Object.entries(MADE)) {
    const page = idOf(name);
    db.run(sql`insert into buzz_details values (${page}, ${JSON.stringify(details)})`);
    // Not every work has a poster. Gravity Garu, for one, gets no row in buzz_photos.
    const poster = POSTERS[name];
    if (poster) db.run(sql`insert into buzz_photos values (${page}, ${pictures.picture(page, poster, 2).url})`);
    const entries = dedupeCredits(credits.map(([who, role, credit]) => ({ name: who, role, credit })));
    // The credited page need not be a person: the song credits the film Switzerland Mein Barsaat,
    // and The Steel Dabba credits a brand. The order comes from dedupeCredits and is stored with
    // the row.
    for (const { name: who, role, credit, order } of entries) db.run(sql`insert into buzz_credits values (${page}, ${idOf(who)}, ${role}, ${credit}, ${order})`);
    // Keeps people of every role, not just actors, and drops credits that name another page. For
    // the song this gives Pencil Pappu and Thunder Tinku, without the film.
    const cast = credits.filter(([who]) => who in PEOPLE).map(([who]) => who);
    // The json() call makes SQLite store a real array; without it the cast would be one long
    // string. An update creates no row, so if the facts were not there yet the cast would be lost
    // without an error.
    db.run(sql`update buzz_facts set facts = json_set(facts, '$.cast', json(${JSON.stringify(cast)})) where page = ${page}`);
  }
}
