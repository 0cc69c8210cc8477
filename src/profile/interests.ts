/** From what somebody likes to the Buzz pages that they may want to follow. */

interface Interest {
  /** The heading of its pages. */
  label: string;
  /** By which they are searched. */
  terms: readonly string[];
}

/**
 * One label with all the given keys that share it; `terms` is the union of their search terms
 * without repeats.
 */
interface InterestGroup {
  label: string;
  keys: string[];
  terms: string[];
}

/**
 * The least that a page must carry to be ranked: `popularity` decides, `followers` breaks a tie,
 * and `id` tells whether two entries are the same page.
 */
interface InterestCandidate {
  id: string;
  popularity: number;
  followers: number;
}

const interest = (label: string, ...terms: string[]): Interest => ({ label, terms });

/** By roast topic, and by the cards that newcomers swipe. */
export const INTEREST_BUZZ: Readonly<Record<string, Interest>> = {
  '90s': interest('The 90s', '90s', 'shaktimaan', 'cassette', 'doordarshan', 'nostalgia'),
  '80s': interest('The 80s', '80s', 'ramayan', 'disco', 'nostalgia'),
  parents: interest('Indian parents', 'parents', 'mom', 'dad', 'family'),
  relatives: interest('Relatives', 'relatives', 'family', 'wedding'),
  family: interest('Family time', 'family', 'tv serials', 'taarak mehta'),
  parenting: interest('Parenting', 'parenting', 'kids', 'school'),
  money: interest('Money memes', 'money', 'upi', 'salary', 'stock market', 'shark tank'),
  festivals: interest('Festivals', 'festival', 'diwali', 'holi', 'navratri', 'eid'),
  travel: interest('Travel', 'travel', 'goa', 'manali', 'ladakh', 'indian railways'),
  college: interest('College life', 'college', 'campus', 'fest', 'placements', 'hostel'),
  hostel: interest('Hostel life', 'hostel', 'mess', 'maggi', 'college'),
  exams: interest('Exams', 'exam', 'jee', 'neet', 'upsc'),
  office: interest('Office life', 'office', 'corporate', 'meeting', 'work from home'),
  bollywood: interest('Bollywood', 'bollywood', 'shah rukh khan', 'deepika padukone', 'salman khan', '3 idiots', 'hera pheri'),
  tollywood: interest('Tollywood', 'tollywood', 'prabhas', 'allu arjun', 'rrr', 'baahubali'),
  kollywood: interest('Kollywood', 'kollywood', 'rajinikanth', 'vijay', 'vikram'),
  mollywood: interest('Mollywood', 'mollywood', 'mohanlal', 'mammootty', 'premam'),
  sandalwood: interest('Sandalwood', 'sandalwood', 'yash', 'kgf', 'kantara'),
  cinema: interest('Indian cinema', 'movie', 'cinema', 'theatre', 'rrr', 'bollywood'),
  cricket: interest('Cricket', 'cricket', 'ipl', 'virat kohli', 'ms dhoni', 'rohit sharma', 'csk'),
  genz: interest('Gen Z', 'gen z', 'reels', 'slang', 'instagram'),
  ai: interest('AI', 'ai', 'chatbot', 'robot', 'chatgpt'),
  chatgpt: interest('ChatGPT', 'chatgpt', 'openai'),
  gemini: interest('Gemini', 'gemini', 'google'),
  boomers: interest('Boomers', 'boomers', 'whatsapp', 'good morning', 'forwards'),
  traffic: interest('City traffic', 'traffic', 'metro', 'auto', 'bengaluru'),
  food: interest('Food', 'food', 'biryani', 'samosa', 'chai', 'street food', 'zomato'),
  apps: interest('Apps', 'instagram', 'whatsapp', 'swiggy', 'zomato', 'blinkit'),

  'vibe:bollywood': interest('Bollywood', 'bollywood', 'shah rukh khan', 'hera pheri'),
  'vibe:cricket': interest('Cricket', 'cricket', 'ipl', 'virat kohli'),
  'vibe:college': interest('College life', 'college', 'campus', 'fest'),
  'vibe:office': interest('Office life', 'office', 'corporate', 'meeting'),
  'vibe:parents': interest('Indian parents', 'parents', 'family'),
  'vibe:retro': interest('Retro', '90s', '80s', 'nostalgia', 'cassette'),
  'vibe:family': interest('Family fun', 'family', 'taarak mehta', 'ludo'),
  'vibe:gaming': interest('Gaming', 'gaming', 'bgmi', 'minecraft', 'gta', 'free fire'),
  'vibe:anime': interest('Anime', 'anime', 'naruto', 'one piece', 'dragon ball', 'doraemon'),
  'vibe:food': interest('Food', 'food', 'biryani', 'street food'),
  'vibe:dark': interest('Dark humor', 'dark humor', 'stand-up', 'roast'),
  'vibe:nerdy': interest('Tech', 'tech', 'coding', 'startup', 'ai', 'science'),
  'vibe:music': interest('Music', 'music', 'arijit singh', 'ar rahman', 'diljit dosanjh', 'antakshari'),
  'vibe:slang': interest('Regional slang', 'slang', 'hyderabadi', 'bambaiya', 'tamil', 'punjabi'),
};

/**
 * Known keys beyond this number are dropped without notice.
 */
const INTEREST_SUGGEST_MAX_KEYS = 8;
const INTEREST_SUGGEST_PER_GROUP = 4;
/**
 * With 4 per group this limit first bites at the fifth group.
 */
const INTEREST_SUGGEST_TOTAL = 18;

/** The known keys of a list that is separated by commas. */
export function parseInterestKeys(text: string | null | undefined): string[] {
  // The set drops repeats and keeps the order of first appearance, so lowercasing has to come
  // before it: `Cricket` and `cricket` are then one key.
  const keys = new Set((text ?? '').split(',').map((piece) => piece.trim().toLowerCase()));
  // Filtering comes before the cut, so unknown words don't use up any of the eight places.
  // `Object.hasOwn` also turns away inherited names such as `constructor`, which an `in` check
  // would let through.
  return [...keys].filter((key) => Object.hasOwn(INTEREST_BUZZ, key)).slice(0, INTEREST_SUGGEST_MAX_KEYS);
}

/** Interests of one label come together. */
export function interestGroups(keys: readonly string[]): InterestGroup[] {
  // A Map returns its entries in order of insertion, so the groups follow the order in which their
  // first keys were given.
  const groups = new Map<string, InterestGroup>();
  for (const key of keys) {
    // Without this check `constructor` would find an inherited function that has no `terms`, and
    // spreading those below would throw.
    if (!Object.hasOwn(INTEREST_BUZZ, key)) continue;
    const { label, terms } = INTEREST_BUZZ[key]!;
    // `cricket` and `vibe:cricket` carry the same label, so the second key joins the group of the
    // first. This depends on both labels being spelled exactly alike in the table.
    const group = groups.get(label) ?? { label, keys: [], terms: [] };
    groups.set(label, group);
    group.keys.push(key);
    // `vibe:food` followed by `food` gives food, biryani, street food, samosa, chai, zomato: new
    // terms go to the end.
    group.terms = [...new Set([...group.terms, ...terms])];
  }
  return [...groups.values()];
}

/** The best of each group; none that is followed already, and none twice. */
export function rankInterestSuggestions<Candidate extends InterestCandidate>(
  groups: readonly { label: string; items: readonly Candidate[] }[],
  followed: ReadonlySet<string>,
  perGroup = INTEREST_SUGGEST_PER_GROUP,
  total = INTEREST_SUGGEST_TOTAL,
): { label: string; items: Candidate[] }[] {
  // A copy, because ids are added below and the caller's set must stay as it was.
  const taken = new Set(followed);
  let left = total;
  return groups.flatMap(({ label, items }) => {
    // Taken pages go before the cut, so they cost the group no place. The spread protects the
    // caller's list from the sort, and pages equal in both numbers keep their given order.
    const best = [...items]
      .sort((a, b) => b.popularity - a.popularity || b.followers - a.followers)
      .filter(({ id }) => !taken.has(id))
      .slice(0, Math.min(perGroup, left));
    // Groups are worked through from first to last, so a page that fits two labels appears under
    // the earlier one only.
    for (const { id } of best) taken.add(id);
    left -= best.length;
    // `flatMap` swallows the empty array, so a label without pages is missing from the result.
    return best.length > 0 ? [{ label, items: best }] : [];
  });
}
