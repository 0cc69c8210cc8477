import type { BuzzType } from '@/core/records/buzzTypes';
import { type Database, sql } from '../database';
import type { Random } from './random';

interface TownPage {
  name: string;
  type: BuzzType;
  /** Roast topics whose fans may like it. */
  topics: string[];
  description: string;
  emoji?: string;
  city?: string;
  /** What a college is called for short. */
  code?: string;
}

const college = (code: string, name: string, city: string): TownPage => ({
  name,
  type: 'college',
  topics: ['college', 'exams'],
  description: `Everything that ${name} would rather not say aloud`,
  emoji: '🎓',
  city,
  code,
});

const page = (type: BuzzType, topics: string, name: string, description: string, emoji?: string): TownPage => ({
  name,
  type,
  topics: topics.split(' '),
  description,
  emoji,
});

/** Invented, or as plain as tea. The first of a kind have the most fans. */
const PAGES: TownPage[] = [
  college('SCP', 'Sahyadri College', 'Pune'),
  college('CBIT', 'Charminar Bridge Institute of Technology', 'Hyderabad'),
  college('MLC', 'Marine Lines College', 'Mumbai'),
  college('RRC', 'Ring Road College', 'Delhi'),
  college('SRI', 'Silk Road Institute', 'Bengaluru'),
  college('LIH', 'Lakeside Institute', 'Hyderabad'),
  college('BVC', 'Bay View College', 'Chennai'),
  college('TLC', 'Tram Line College', 'Kolkata'),
  college('BWC', 'Backwater College', 'Kochi'),
  college('PGC', 'Pink Gate College', 'Jaipur'),
  college('GCL', 'Gomti College', 'Lucknow'),
  college('PNI', 'Poha Nagar Institute', 'Indore'),
  college('OBI', 'Old Bridge Institute', 'Ahmedabad'),
  college('OCI', 'Orange City Institute', 'Nagpur'),
  college('CHC', 'Chamundi Hill College', 'Mysuru'),
  college('RRG', 'Red River College', 'Guwahati'),
  college('MTE', 'Mula Tapri Engineering College', 'Pune'),
  college('DGD', 'Deccan Gate Design School', 'Pune'),
  college('YRM', 'Yamuna Ridge Medical College', 'Delhi'),
  college('LTA', 'Last Train Arts College', 'Mumbai'),
  college('OTT', 'Outer Ring Institute of Tech and Traffic', 'Bengaluru'),
  college('MBL', 'Marina Beach Law College', 'Chennai'),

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
  page('place', 'traffic travel', 'Silk Board Junction', 'A permanent address for many', '📍'),
];

const slugOf = (name: string): string =>
  name
    .toLowerCase()
    .replace(/’/g, '')
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');

/** Opens the town's pages; some of its people follow them. */
export function fillBuzz(db: Database, random: Random, people: { id: string; topics: string[] }[]): void {
  for (const page of PAGES) {
    const id = random.id();
    const place = PAGES.filter(({ type }) => type === page.type).indexOf(page) + 1;
    const fans = Math.round((page.type === 'college' ? 24_000 : 1_250_000) / place ** 2.5) + random.below(900);
    db.run(sql`insert into buzz_pages values (${id}, ${slugOf(page.name)}, ${page.name}, ${page.type}, ${page.emoji}, ${page.description},
      ${page.city}, ${page.code}, ${JSON.stringify(page.topics)}, ${fans})`);
    for (const person of people) {
      if (page.topics.some((topic) => person.topics.includes(topic)) && random.next() < 0.4) {
        db.run(sql`insert into buzz_follows values (${id}, ${person.id})`);
      }
    }
  }
}
