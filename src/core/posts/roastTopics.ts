/**
 * Holds the fixed table of roast topics and the lookups built on it. The slug is the key: the set
 * of slugs is derived from the table once, when the module loads, and list cleaning checks against
 * that set, while a lookup by slug scans the table and gives the whole entry. A new topic
 * therefore needs only a new row, with a slug that no other row has. Slugs are matched exactly,
 * upper and lower case included.
 */
export interface RoastTopic {
  slug: string;
  label: string;
  emoji: string;
  blurb: string;
}

/**
 * All four parameters are strings, so a row with label and blurb swapped would still compile.
 */
const topic = (slug: string, label: string, emoji: string, blurb: string): RoastTopic => ({ slug, label, emoji, blurb });

/** What people roast, in the order in which screens offer it. */
export const ROAST_TOPICS: readonly RoastTopic[] = [
  topic('90s', 'Roast the 90s', '📼', 'Cassettes, pencils, one TV remote'),
  topic('80s', 'Roast the 80s', '📻', 'Big hair, bigger speakers, one channel'),
  topic('parents', 'Roast the parents', '👪', 'Thumbs up, good morning, reply fast'),
  topic('relatives', 'Roast nosy relatives', '🫖', 'Marks, marriage, salary, repeat'),
  topic('college', 'Roast college life', '🎓', '75% attendance, 0% attention'),
  topic('hostel', 'Roast hostel life', '🛏️', 'Mystery dal, missing towels, 2 am Maggi'),
  topic('exams', 'Roast exam season', '📚', 'One night, nine units, zero sleep'),
  topic('family', 'Roast family time', '🏠', 'One bathroom, five emergencies'),
  topic('parenting', 'Roast parenting life', '🍼', 'School projects due tomorrow morning'),
  topic('office', 'Roast office life', '💼', 'This meeting was an email'),
  topic('money', 'Roast money and EMIs', '💸', 'Salary came, salary went, who saw it'),
  topic('bollywood', 'Roast Bollywood logic', '🎬', 'Rain, Switzerland, sudden backup dancers'),
  topic('tollywood', 'Roast Tollywood mass', '💥', 'One punch, six cars, no gravity'),
  topic('kollywood', 'Roast Kollywood swag', '🕶️', 'Slow walk, sunglasses, whistle please'),
  topic('mollywood', 'Roast Mollywood vibes', '🌴', 'Great script, tiny budget, more tea'),
  topic('sandalwood', 'Roast Sandalwood drama', '🪵', 'Part 2 announced before part 1 ends'),
  topic('cinema', 'Roast Indian cinema', '🍿', 'The interval is the best character'),
  topic('cricket', 'Roast cricket fans', '🏏', "Don't move, your seat is lucky"),
  topic('genz', 'Roast Gen Z', '📱', 'Typing in lowercase, crying in HD'),
  topic('ai', 'Roast AI', '🤖', 'Confident, polite and wrong'),
  topic('chatgpt', 'Roast ChatGPT', '💬', 'Wrote your essay, forgot your name'),
  topic('gemini', 'Roast Gemini', '✨', 'Summarised the summary, twice'),
  topic('boomers', 'Roast boomers', '📰', 'Forwarded as received, many times'),
  topic('traffic', 'Roast city traffic', '🚦', 'Five minutes away since an hour'),
  topic('food', 'Roast food snobs', '🍛', 'Your biryani is a pulao, actually'),
  topic('festivals', 'Festival season fun', '🪔', 'Same sweet box, seventh house'),
  topic('travel', 'Roast travel plans', '🧳', 'The Goa plan, now in its ninth year'),
  topic('apps', 'Roast the apps', '📲', 'Update available, again, just now'),
];

export const TOPIC_SLUGS: ReadonlySet<string> = new Set(ROAST_TOPICS.map(({ slug }) => slug));

/**
 * Null, undefined and unknown slugs match no row and give undefined.
 */
export const topicFor = (slug: string | null | undefined): RoastTopic | undefined =>
  ROAST_TOPICS.find((entry) => entry.slug === slug);

/**
 * "Roast the 90s" becomes "90s" and "Roast AI" becomes "AI"; "Festival season fun" has no such
 * opening and stays whole.
 */
export const shortTopicLabel = (label: string): string => label.replace(/^roast (the )?/i, '');

/** The known topics of a list, each once. */
export function cleanTopics(list: unknown, max = 8): string[] {
  // A single slug given as a plain string counts as an empty list too.
  if (!Array.isArray(list)) return [];
  // Duplicates and unknown values go before the cut, so they use up no place: food, FOOD, food, 7,
  // ai gives food, ai, in the order of first appearance.
  return [...new Set(list)].filter((slug) => TOPIC_SLUGS.has(slug)).slice(0, max);
}
