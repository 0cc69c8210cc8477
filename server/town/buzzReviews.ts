/*
 * Stores the known facts of pages and lets residents rate them. The style of a page decides both
 * which prepared reviews it gets and which tags are allowed on them. Prepared reviews are handed
 * out first, one to each rater, and later raters leave only stars and a tag. Reviews with words
 * then collect votes from other residents. The facts have to be stored before fillCredits runs,
 * because it adds the cast to those rows.
 */
import type { BuzzMeta } from '@/buzz/styles/entityMeta';
import { type BuzzStyle, entityStyleFor } from '@/buzz/styles/entityStyles';
import { REVIEW_CONFIG } from '@/buzz/page/reviews/reviewConfig';
import { type Database, sql } from '../database';
import { createRandom } from './random';

/** What is known about some of the town's pages. */
const FACTS: Record<string, BuzzMeta> = {
  'Switzerland Mein Barsaat': { year: 2024, language: 'Hindi', genre: 'Romance' },
  'Gravity Garu': { year: 2025, language: 'Telugu', genre: 'Action' },
  'Thalaivar Parking': { year: 2023, language: 'Tamil', genre: 'Drama' },
  'Oru Chaaya Story': { year: 2024, language: 'Malayalam', genre: 'Comedy' },
  'Interval Part 2': { year: 2026, language: 'Kannada', genre: 'Thriller' },
  'Reply All': { year: 2025, language: 'English', genre: 'Thriller' },
  'Room 214': { year: 2022, language: 'Hindi', genre: 'Comedy' },
  'Cassette Ka Side B': { year: 1994, language: 'Hindi', genre: 'Indie pop' },
  Biryani: { cuisine: 'Indian', spice_level: 4, must_try: ['Dum biryani', 'Mirchi ka salan'] },
  Samosa: { cuisine: 'Snacks', spice_level: 2, must_try: ['Aloo', 'With green chutney'] },
  'Cutting Chai': { cuisine: 'Tapri', spice_level: 1, must_try: ['Adrak', 'Elaichi'] },
  'Meera Maushi’s Mess': { cuisine: 'Maharashtrian', price_level: 1, must_try: ['Mystery dal', 'Sunday sheera'] },
  'Soan Papdi Express': { industry: 'Sweets', hq_city: 'Everywhere', products: ['The yellow box', 'The other yellow box'] },
  'The Steel Dabba': { industry: 'Kitchen', products: ['Small', 'Medium', 'Lid of another'] },
};

/** Stars, words and tags that go with a style; a generic page takes the last ones. */
const WORDS: Partial<Record<BuzzStyle, [rating: number, text: string, tags?: string, spoiler?: true][]>> = {
  cinema: [
    [5, 'Went for the AC, stayed for the climax. My popcorn is still in shock', 'climax visuals'],
    [4, 'The songs were long enough to finish my samosa and my taxes', 'music acting'],
    [3, 'Good film, but my row had a live commentary track', 'pacing'],
    [4, 'The umbrella did it. It was open all along', 'plot climax', true],
    [2, 'The trailer was the film. The film was the deleted scenes', 'overhyped plot'],
    [5, 'Mummy cried, Papa slept. Perfect family film', 'acting'],
  ],
  college: [
    [4, 'Great campus. The wifi is mostly a rumour', 'campus wifi'],
    [3, 'Came for placements, got placed in the canteen queue', 'placements canteen'],
    [5, 'The fest budget is bigger than the lab budget. No complaints', 'fests clubs'],
    [2, 'Hostel water has more personality than my project guide', 'hostel faculty'],
  ],
  dish: [
    [5, 'One plate was for sharing. Nobody shared', 'taste comfort_food'],
    [5, 'I said I was full. I lied', 'authentic taste'],
    [3, 'Tasty, but the spice is still talking to me', 'spice'],
  ],
  restaurant: [
    [4, 'Mystery dal, but the mystery is kind', 'taste value'],
    [3, 'The roti arrived in instalments', 'service'],
  ],
  brand: [
    [4, 'Bought one, my relatives now own four', 'quality value'],
    [3, 'Works well until you need customer care', 'customer_care'],
    [2, 'The box was opened in 2019. It is still travelling', 'delivery'],
  ],
  music: [
    [5, 'The neighbours know the lyrics now. Sorry, not sorry', 'replay_value vibe'],
    [4, 'Sounds best on a bus, by a window, for no reason', 'lyrics'],
  ],
  cricket: [
    [5, 'Lost the match, won the argument', 'fans captaincy'],
    [3, 'The ball went to Sharma uncle’s balcony. Match abandoned', 'home_vibe'],
  ],
  generic: [
    [4, 'Relatable. Too relatable. I feel watched', 'fun'],
    [5, 'Sent it to the family group. Got only a thumbs up', 'recommend'],
    [3, 'Funny on Monday, a documentary by Friday', 'useful'],
  ],
};

/** Watched on a sofa, not in a theatre. */
const SERIES: (typeof WORDS)['cinema'] = [
  [5, 'Said one episode. The milkman has arrived', 'plot'],
  [4, 'The recap knew more about the story than I did', 'acting'],
  [3, 'Great show. My roommate watched ahead and is now in hiding', 'pacing'],
  [2, 'Season finale was a trailer for the next season', 'overhyped plot'],
  [5, 'Skipped sleep, never skipped the intro', 'music'],
];

/**
 * The part of an opened page that rating needs. What fillBuzz passes in has aliases too, which are
 * not used here.
 */
interface Page {
  id: string;
  slug: string;
  name: string;
  type: string;
  topics: readonly string[];
}

/** Lets the town's people rate its pages, and tells what is known about them. */
export function fillReviews(db: Database, people: readonly { id: string }[], pages: readonly Page[]): void {
  // Numbers of its own, so that the rest of the town stays as it is.
  const random = createRandom('reviews');
  // Pages share one random sequence in the order given, so a page added at the end leaves the
  // reviews of those before it as they are.
  for (const { id, slug, name, type, topics } of pages) {
    // Looked up by the exact name. A page that isn't in FACTS gets no row at all, not an empty
    // one, and is still rated.
    const facts = FACTS[name];
    if (facts) db.run(sql`insert into buzz_facts values (${id}, ${JSON.stringify(facts)})`);
    const style = entityStyleFor(type, slug, { tags: [...topics] });
    // A series takes its own lines whatever its style, and a style without lines takes the generic
    // ones. The spread makes a copy, which is needed because the loop below removes lines as it
    // uses them: without it the first restaurant or film would use up the lines for all that
    // follow.
    const written = [...((type === 'series' && SERIES) || (WORDS[style] ?? WORDS.generic!))];
    // These belong to the style and not to the chosen lines. A page that fell back on generic
    // lines still has the tags of its own style.
    const { tags: known } = REVIEW_CONFIG[style];
    // Somebody has to be first on the newest pages.
    const raters = random.shuffled(people).slice(0, random.next() < 0.2 ? 0 : 3 + random.below(12));
    // One page in five has no raters. Otherwise there are 3 to 14, or fewer if the town has fewer
    // people, and the shuffled list gives each of them one review per page.
    for (const person of raters) {
      // Takes the next prepared review, and after the last one makes up a rating of 3 to 5 stars
      // with one random tag. A dish has three lines, so with seven raters the first three write
      // something and the other four leave stars. The random numbers are drawn only in the second
      // case.
      const [rating, text, named = '', spoiler = false] = written.shift() ?? [3 + random.below(3), '', random.pick(known).id];
      // Drops tags that the style doesn't know, without an error. This matters where lines are
      // used under another style, as those for series and the generic ones can be; a misspelt tag
      // in WORDS vanishes the same way.
      const tags = named.split(' ').filter((tag) => known.some((each) => each.id === tag));
      const review = random.id();
      // A random second within the last 30 days: up to 2,591,999 of them, times 1000 for
      // milliseconds. It counts back from now, so the dates move with the day of filling even
      // where the drawn numbers are the same.
      const at = new Date(Date.now() - random.below(30 * 86_400) * 1000).toISOString();
      db.run(sql`insert into buzz_reviews (id, page, person, rating, text, tags, spoiler, created_at)
        values (${review}, ${id}, ${person.id}, ${rating}, ${text}, ${JSON.stringify(tags)}, ${spoiler}, ${at})`);
      // Stars without words get no votes, as there is nothing in them to find helpful or funny.
      if (!text) continue;
      // Takes 0 to 8 different readers, so nobody votes twice on one review.
      for (const reader of random.shuffled(people).slice(0, random.below(9))) {
        // The writer may be among the readers drawn and is passed over without a replacement, so
        // eight readers can mean seven votes.
        if (reader !== person) db.run(sql`insert into buzz_review_votes values (${review}, ${reader.id}, ${random.pick(['helpful', 'funny'])})`);
      }
    }
  }
}
