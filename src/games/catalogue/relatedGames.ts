/*
 * Chooses games for a page from its type, slug, tags and words. The topic is first sorted into a
 * kind, by rules whose order settles clashes, and separately searched for a film language. Film
 * and music kinds build their ids from that language; the others take a fixed row of answers. The
 * result holds ids only, and whether a game can be played is for the caller to check.
 */
import { BUZZ_APPS } from '@/buzz/buzzCategories';
import { isOfficeSlug } from '@/buzz/officePages';
import { isCricketSlug } from '@/buzz/styles/cricketTeams';
import { lifestyleKindOf } from '@/buzz/styles/entityStyles';

/** What a Buzz page is about. */
export interface GameTopic {
  type: string;
  slug: string;
  name: string;
  region?: string | null;
  description?: string | null;
  tags?: readonly string[];
}

type CinemaLang = 'te' | 'ta' | 'hi' | 'en';

interface RelatedGames {
  kind: string;
  title: string;
  ids: readonly string[];
  /** Of film and music pages that name one. */
  lang: CinemaLang | null;
}

/**
 * Shared with the code that makes tiles, which leaves this id out for minors.
 */
export const COUPLES_HUB_ID = 'couples';

/**
 * In each row the first text is the title and the rest are game ids, best first. A new row must
 * keep that order, since the title is split off by position.
 */
const ANSWERS = {
  couples: ['Couples games', COUPLES_HUB_ID, 'twotruths', 'chits-jodi', 'party-topten'],
  office: [
    'Office games',
    'together-nhie',
    'together-headsup',
    'together-rapid',
    'together-charades',
    'office',
    'sprint-chaos',
    'bug-triage',
    'word-groups',
    'todays-gk',
  ],
  college: [
    'Games for your college',
    'ludo',
    'draw',
    'party-imposter',
    'chits-kqtp',
    'together-taboo',
    'together-charades',
    'funny-quiz',
    'auto-dash',
    'snake-showdown-live',
    'word-flight',
  ],
  food: ['Food games', 'biryani-builder', 'thali-match', 'swiggy-or-cook', 'chai-rush', 'catch-the-food', 'chai-chase', 'price-guess'],
  cricket: ['Cricket games', 'cricket', 'auction', 'todays-gk', 'guess'],
  sports: ['Sports games', 'cricket', 'guess', 'todays-gk', 'auto-dash'],
  games: ['More games to play', 'ludo', 'snakes', 'xox-classic', 'boxes', 'snake-showdown', 'word-flight'],
  travel: ['Travel games', 'atlas', 'party-npat', 'guess', 'auto-dash'],
  party: ['Party games', 'together-charades', 'together-headsup', 'tambola', 'bingo', 'party-imposter'],
  words: ['Word games', 'word-of-the-day', 'shabd-daily', 'word-hunt', 'desi-riddles', 'word-groups'],
  fun: ['Play something fun', 'funny-quiz', 'desi-riddles', 'together-charades', 'ludo', 'emoji-decode', 'word-groups'],
} as const;

/**
 * The three extra kinds have no row of their own: movies and music compute their ids, and gang
 * borrows the college row under another title.
 */
type Kind = keyof typeof ANSWERS | 'gang' | 'movies' | 'music';

const CHARADES: Record<CinemaLang, string> = {
  hi: 'dumsharas',
  te: 'charades-tollywood',
  ta: 'charades-kollywood',
  en: 'charades-hollywood',
};

/**
 * The order decides when a page names several: "Hindi and Telugu" gives te, because te is asked
 * for first.
 */
const LANGUAGE_WORDS: readonly [CinemaLang, readonly string[]][] = [
  ['te', ['tollywood', 'telugu']],
  ['ta', ['kollywood', 'tamil']],
  ['hi', ['bollywood', 'hindi']],
  ['en', ['hollywood', 'english']],
];

/**
 * A type that is missing here isn't an error; the page is then judged by its tags and words.
 */
const TYPE_KINDS = new Map<string, Kind>([
  ['movie', 'movies'],
  ['series', 'movies'],
  ['song', 'music'],
  ['album', 'music'],
  ['college', 'college'],
  ['school_alumni', 'college'],
  ['food', 'food'],
  ['restaurant', 'food'],
  ['game', 'games'],
  ['place', 'travel'],
  ['travel', 'travel'],
  ['event', 'party'],
  ['book', 'words'],
]);

const OTHER_SPORTS = ['football', 'kabaddi', 'badminton', 'chess', 'tennis', 'hockey'];
const FILM_WORDS = ['movie', 'cinema', 'film', 'ott', 'actor', 'web series'];

/** Parts of words count too; of several the first wins. */
const WORD_KINDS: readonly [Kind, readonly string[]][] = [
  ['couples', ['relationship', 'dating', 'couple', 'love', 'crush', 'situationship']],
  ['office', ['office', 'corporate', 'startup', 'company', 'work from', 'appraisal', 'hike']],
  ['college', ['campus', 'college', 'hostel', 'exam', 'alumni', 'school']],
  ['cricket', ['cricket', 'ipl', 'wpl', 'world cup']],
  ['music', ['song', 'music', 'playlist', 'album', 'singer']],
  ['movies', [...FILM_WORDS, ...LANGUAGE_WORDS.flatMap(([, words]) => words)]],
  ['food', ['food', 'biryani', 'chai', 'snack', 'maggi', 'thali', 'dosa']],
  ['travel', ['travel', 'trip', 'city', 'goa']],
  ['party', ['wedding', 'party', 'festival', 'diwali', 'holi']],
];

/**
 * Compared with whole tags, unlike the word lists above, and only when the type says nothing.
 */
const TAG_KINDS: readonly [Kind, readonly string[]][] = [
  ['food', ['food']],
  ['games', ['games', 'game']],
  ['music', ['music']],
];

/**
 * Missing and empty parts are left out, and all is in small letters, so the word lists must be
 * too.
 */
const textOf = (parts: readonly (string | null | undefined)[]) => ` ${parts.filter(Boolean).join(' ').toLowerCase()} `;
const holds = (text: string, words: readonly string[]) => words.some((word) => text.includes(word));

/** The film industry's language that a page speaks of. */
export function cinemaLangOf({ region, slug, name, description, tags = [] }: GameTopic): CinemaLang | null {
  const text = textOf([region, slug, name, description, ...tags]);
  return LANGUAGE_WORDS.find(([, words]) => holds(text, words))?.[0] ?? null;
}

/**
 * The order of the checks is the rule. Dating and office come before the type, so a page of type
 * movie with the slug "tcs" still gets office games.
 */
function kindOf(topic: GameTopic): Kind {
  const { type, slug, name, region, description } = topic;
  // The page's own tags are put in small letters to match the lists; those of a Buzz app with the
  // same slug are added as they are written.
  const tags = [...(topic.tags ?? []).map((tag) => tag.toLowerCase()), ...(BUZZ_APPS.find((app) => app.slug === slug)?.tags ?? [])];
  const tagged = (words: readonly string[]) => words.some((word) => tags.includes(word));
  // Hyphens become spaces so that a slug like "work-from-home" holds "work from".
  const text = textOf([slug.replaceAll('-', ' '), name, region, description, ...tags]);

  if (tagged(['relationships', 'dating'])) return 'couples';
  if (tagged(['office', 'company']) || isOfficeSlug(slug)) return 'office';
  if (lifestyleKindOf(slug) || tagged(['skincare', 'fashion'])) return 'gang';
  if (type === 'sport') {
    // Cricket is the default for a sport: "Pro Kabaddi" names another one and gives sports, while
    // "The Lions" names none and gives cricket.
    const cricket = isCricketSlug(slug) || holds(text, ['cricket', 'ipl', 'wpl']) || !holds(text, OTHER_SPORTS);
    return cricket ? 'cricket' : 'sports';
  }
  const known = TYPE_KINDS.get(type) ?? TAG_KINDS.find(([, words]) => tagged(words))?.[0];
  if (known) return known;
  // "Telugu songs" without a known type is music, since "song" is asked for before the film words;
  // its language is still found and gives song-te.
  return WORD_KINDS.find(([, words]) => holds(text, words))?.[0] ?? 'fun';
}

function movieIds(lang: CinemaLang | null): string[] {
  if (!lang) {
    return ['together-charades', 'together-movie', 'together-dialogue', 'movie-auction', 'movie', 'emoji', 'cinema-daily', 'party-transify'];
  }
  // Hindi ids carry no suffix: te gives movie-te and emoji-te, hi plain movie and emoji. Charades
  // follow no such pattern and come from their own table.
  const suffix = lang === 'hi' ? '' : `-${lang}`;
  const own = [`movie${suffix}`, 'together-dialogue', 'movie-auction', CHARADES[lang], `emoji${suffix}`];
  return ['together-charades', ...own, 'cinema-daily', 'party-transify'];
}

/**
 * Here the song id always names its language, even song-hi; only antakshari drops the suffix for
 * Hindi.
 */
function musicIds(lang: CinemaLang = 'hi'): string[] {
  const antakshari = lang === 'hi' ? 'antakshari' : `antakshari-${lang}`;
  return ['together-hum', 'together-antakshari', `song-${lang}`, antakshari, 'party-topten', 'beat-drop'];
}

/** The games that fit a Buzz page, the best first. */
export function relatedGamesFor(topic: GameTopic): RelatedGames {
  const kind = kindOf(topic);
  const lang = cinemaLangOf(topic);
  if (kind === 'movies') return { kind, title: 'Play movie games', ids: movieIds(lang), lang };
  // Without a language the Hindi games are offered, but lang stays null, so the caller can tell
  // that the page named none.
  if (kind === 'music') return { kind, title: 'Play music games', ids: musicIds(lang ?? 'hi'), lang };
  const [title, ...ids] = ANSWERS[kind === 'gang' ? 'college' : kind];
  // The gang is reported as college, so callers never see "gang" as a kind. The language is null
  // even if the page names one.
  return { kind: kind === 'gang' ? 'college' : kind, title: kind === 'gang' ? 'Games with your gang' : title, ids, lang: null };
}
