/*
 * Builds the game tiles and groups them into sections, then answers which tiles a section holds
 * and which of them its preview shows. The handwritten lists, the lists mapped from other modules
 * and the party decks are put together once, when the module loads, and sit in SECTIONS. The
 * cinema section has no list there: sectionGames makes it on each call, and previewGames asks
 * sectionGames for it. A caller can look a section up by id and hand it to either function. The
 * module keeps no changing state of its own, so calls may come in any order.
 */
import type { CatalogueGame, GameLevel, GameSection } from './CatalogueGame';
import { deckTile } from './deckTile';
import { PARTY_DECKS, cinemaGamesFor } from './launchGames';
import { LIFE_GAMES } from './lifeGames';
import { tile } from './tile';
import { TOGETHER_GAMES } from './togetherGames';

/**
 * The order counts: previewGames cuts this list to its first PREVIEW_MAX entries, so the eight
 * from word-flight to catch-the-food make the preview, and squish-masti is the first to stay out.
 * Moving an entry changes what the Play tab shows.
 */
const BRAIN: readonly CatalogueGame[] = [
  tile('word-flight', '✈️', 'green', 'Solo', '1 min', 'Words fall. You fly. Spelling is fuel.'),
  tile('quick-maths', '🧮', 'blue', 'Solo', '1 min', 'Sums your calculator would sweat over.'),
  tile('pattern-pro', '🔷', 'purple', 'Solo', '1 min', 'What comes next? Not lunch. Focus.'),
  tile('memory-masala', '🧠', 'yellow', 'Solo', '1 min', 'Where was the haldi? Find the pairs.'),
  tile('auto-dash', '🛺', 'green', 'Solo', '1 min', 'Three lanes, zero rules, one brave auto.'),
  tile('chai-chase', '☕', 'orange', 'Solo', '1 min', 'Catch the cutting before it spills.'),
  tile('beat-drop', '🥁', 'purple', 'Solo', '1 min', 'Tap on the beat. The dhol is watching.'),
  tile('catch-the-food', '🛹', 'pink', 'Solo', '1 min', 'The canteen is flying. Open your hands.'),
  tile('squish-masti', '🍡', 'pink', 'Solo', '3 min', 'Drop sweets in a jar until they hug.'),
  tile('tak-tak-type', '⌨️', 'yellow', 'Solo', '1 min', 'Type like the bill is due tonight.'),
  tile('snake-showdown', '🐍', 'green', 'Solo', '3 min', 'Eat, grow, and don’t eat yourself.'),
  tile('xox-classic', '❌', 'pink', '1–2', '1 min', 'Zero kata, tic-tac-toe. You know the drill.'),
  tile('xox-four', '🔷', 'blue', '1–2', '2 min', 'Four in a row on a bigger grid.'),
  tile('xox-vanish', '👻', 'purple', '1–2', '2 min', 'You only keep your last three marks.'),
  tile('xox-ultimate', '🧩', 'yellow', '1–2', '5 min', 'Nine boards. Your move picks theirs.'),
];

/**
 * The preview of this list ends with chits-sitarama, its eighth entry. snake-showdown-live has an
 * id of its own beside the solo snake-showdown, and its href opens /snake-showdown with friends=1,
 * a path that the id alone does not spell.
 */
const LIVE: readonly CatalogueGame[] = [
  tile('ludo', '🎲', 'green', '2–4', '10 min', 'One six away from losing a cousin.'),
  tile('snakes', '🪜', 'green', '2–4', '8 min', 'Number 98 has ended friendships.'),
  tile('snake-showdown-live', '🐍', 'blue', '2–8', '3 min', 'One arena, all your friends, no brakes.', {
    href: '/snake-showdown?friends=1',
  }),
  tile('boxes', '🥊', 'green', '2–4', '5 min', 'Draw a line. Regret it. Lose six boxes.'),
  tile('draw', '🎨', 'pink', '2–4', '5 min', 'One draws, the rest guess. 45 seconds.'),
  tile('party-imposter', '🕵️', 'pink', '3–10', '4 min', 'Everyone has the word. One is bluffing.'),
  tile('chits-kqtp', '👑', 'pink', '4–8', '4 min', 'Police gets 20 seconds to catch the Thief.'),
  tile('chits-sitarama', '🏹', 'pink', '4–8', '4 min', 'Secret chits. Rama has to find Sita.'),
  tile('chits-four', '🖐️', 'pink', '3–8', '3 min', 'Pass a chit, collect four the same, SLAP.'),
  tile('chits-jodi', '💞', 'pink', '2–8', '5 min', 'Draw from two bowls, match the pair.'),
  tile('chits-mayhem', '🎰', 'pink', '3–8', '6 min', 'Everyone writes a dare. Spin it, do it.'),
  tile('roast-court', '⚖️', 'pink', '3–12', '10 min', 'A friend on trial. The biscuit is evidence.'),
  tile('party-npat', '🔤', 'blue', '3–10', '5 min', 'Is “Ant” a thing? Vote, then fight.'),
  tile('party-topten', '🔟', 'blue', '2–10', '6 min', 'Ten hidden answers. Steal the deep cuts.'),
  tile('party-transify', '🈂️', 'blue', '2–10', '5 min', 'Film titles in silly English. Name the movie.'),
  tile('party-bomb', '💣', 'blue', '2–10', '4 min', 'Answer fast, pass the bomb before it pops.'),
  tile('atlas', '🌍', 'blue', '2–12', '5 min', 'Last letter, first place. Yes, your village counts.'),
  tile('guess', '🤔', 'blue', '2–50', '5 min', 'Nobody knows. The closest one wins.'),
  tile('tambola', '🎱', 'yellow', '2–50', '15 min', 'Full house! Check again. Slowly.'),
  tile('bingo', '✅', 'yellow', '2–50', '60 min', 'Spot the uncle on the dance floor. Tick.'),
  tile('cricket', '🏏', 'orange', '2–50', '3 min', 'Call the next ball before it’s bowled.'),
  tile('auction', '🔨', 'orange', '2–12', '15 min', 'Play money, real grudges, one paddle.'),
];

/**
 * Here the preview ends with word-of-the-day. Some ids begin alike, such as shabd and shabd-daily,
 * yet name separate tiles, so an id has to be compared whole.
 */
const DAILY: readonly CatalogueGame[] = [
  tile('shabd-daily', '🔤', 'yellow', 'Solo', '2 min', 'One word a day. Six tries. No pressure.'),
  tile('word-groups', '🧩', 'purple', 'Solo', '3 min', '16 words. Find the 4 hidden groups.'),
  tile('price-guess', '💸', 'green', 'Solo', '1 min', 'How much is it? Ask your inner mother.'),
  tile('dot-path', '🟢', 'blue', 'Solo', '2 min', 'One line through it all. Don’t lift.'),
  tile('emoji-decode', '😶‍🌫️', 'pink', 'Solo', '2 min', 'Read the emoji. Type the saying.'),
  tile('todays-gk', '📅', 'blue', 'Solo', '2 min', 'Five questions about today.'),
  tile('cinema-daily', '🎬', 'pink', 'Solo', '2 min', 'A daily dose from three film cities.'),
  tile('word-of-the-day', '📖', 'yellow', 'Solo', '1 min', 'Pick the meaning. Use it by dinner.'),
  tile('maths-daily', '➗', 'green', 'Solo', '2 min', 'Five easy sums. “Easy.”'),
  tile('queen-me', '👑', 'purple', 'Solo', '3 min', 'One crown in every row. No touching.'),
  tile('shabd', '🔠', 'yellow', 'Solo', '2 min', 'Five letters, as often as you like.'),
  tile('jodi', '🔗', 'pink', 'Solo', '3 min', 'Sort 16 words into 4 families.'),
  tile('funny-quiz', '🤪', 'purple', 'Solo', '2 min', 'Canteen trivia. Wrong answers welcome.'),
  tile('desi-riddles', '💡', 'orange', 'Solo', '2 min', 'Grandma’s riddles, now with a timer.'),
  tile('word-hunt', '🔎', 'green', 'Solo', '3 min', 'They’re hiding. Swipe them out.'),
  tile('bug-hunt', '🐛', 'blue', 'Solo', '2 min', 'Tap the line that broke production.'),
  tile('bug-triage', '🧪', 'purple', 'Solo', '2 min', 'Is it a bug? It’s a feature. Is it?'),
  tile('sprint-chaos', '📦', 'orange', 'Solo', '3 min', 'You’re the manager now. Good luck.'),
  tile('logic-lock', '🔐', 'blue', 'Solo', '3 min', 'Four clues, one code, no spare key.'),
  tile('speedrun-path', '🏃', 'green', 'Solo', '2 min', 'The shortest way out. Faster.'),
  tile('tea-or-coffee', '🫖', 'orange', 'Solo', '1 min', 'The only vote that matters.'),
  tile('guess-the-vibe', '🌈', 'pink', 'Solo', '1 min', 'Three hints. Name the mood.'),
  tile('gk-quiz', '🎓', 'yellow', 'Solo', '2 min', 'School called. It has questions.'),
];

/**
 * These tiles take their time, blurb, route and colour from LIFE_GAMES, so a game added there
 * appears here without further work, in the same order. 'orange' is the same for all of them;
 * theme.tile passes each game's own colour along.
 */
const lifeTiles = LIFE_GAMES.map(({ id, emoji, time, blurb, route, theme }) =>
  tile(id, emoji, 'orange', 'Solo', time, blurb, { color: theme.tile, href: route }),
);

/**
 * Players and time are the same for each of these games, and the link is made from the id: an id
 * of 'x' gives /together/x. Renaming an id in TOGETHER_GAMES therefore moves its link too.
 */
const togetherTiles = TOGETHER_GAMES.map(({ id, emoji, desc }) =>
  tile(id, emoji, 'blue', '4+', '10 min', desc, { href: `/together/${id}` }),
);

/**
 * It stands apart from the lists because the cinema section is put together by sectionGames, which
 * sets this tile before the decks. CINEMA_PREVIEW names it last, so the preview shows it at the
 * end instead.
 */
export const MOVIE_AUCTION_TILE = tile('movie-auction', '🔨', 'orange', '2–4', '7 min', 'Bid for ten films. Pray they were hits.');

/** The catalogue, in the order of its sections; whoever lists it leaves out what is still to come. */
export const SECTIONS: readonly GameSection[] = [
  {
    id: 'brain',
    name: 'Quick Play',
    desc: 'One minute, one thumb, one more round.',
    emoji: '⚡',
    colors: ['#8A55E0', '#1CB0F6'],
    games: BRAIN,
  },
  {
    id: 'life',
    name: 'Desi Life',
    desc: 'Chai, biryani and the internet, daily.',
    emoji: '🍛',
    colors: ['#FF9600', '#FFC800'],
    games: lifeTiles,
  },
  {
    id: 'live',
    name: 'Play with friends',
    desc: 'Everybody on their own phone, in one room.',
    emoji: '📡',
    colors: ['#E5322D', '#FF6FB5'],
    games: LIVE,
  },
  {
    id: 'together',
    name: 'Office & college night',
    desc: 'Two teams, one phone, a lot of shouting.',
    emoji: '🙌',
    colors: ['#0F5CA8', '#1CB0F6'],
    games: togetherTiles,
  },
  {
    id: 'cinema',
    name: 'Movies & songs',
    desc: 'Films and songs in four languages.',
    emoji: '🎬',
    colors: ['#C22A6C', '#FF9600'],
  },
  {
    id: 'party',
    name: 'Party on one phone',
    desc: 'Pass it round. Hide your chats first.',
    emoji: '🥳',
    colors: ['#FF6FB5', '#FFC800'],
    games: PARTY_DECKS.map(deckTile),
  },
  {
    id: 'daily',
    name: 'Daily puzzles',
    desc: 'New at midnight. Gone by the next one.',
    emoji: '🧠',
    colors: ['#E08F00', '#FFC800'],
    games: DAILY,
  },
  {
    id: 'couples',
    name: 'Couples',
    desc: 'For two. Nobody else is invited.',
    emoji: '💞',
    colors: ['#C22A6C', '#FFE4F1'],
    href: '/couples',
    badge: 'For two',
  },
  {
    id: 'community',
    name: 'Community decks',
    desc: 'Decks that other players dreamt up.',
    emoji: '🌍',
    colors: ['#16784A', '#58CC02'],
  },
  {
    id: 'mine',
    name: 'My AI games',
    desc: 'Decks from your own one-line ideas.',
    emoji: '✨',
    colors: ['#5B2BA8', '#CE82FF'],
  },
];

/** How many tiles of a section the Play tab shows at first. */
export const PREVIEW_MAX = 8;

/**
 * Picks the cinema preview by hand, in the order shown, where other sections show the start of
 * their list. It holds eight ids, as many as PREVIEW_MAX, but previewGames does not cut it: a
 * ninth id would show as a ninth tile.
 */
const CINEMA_PREVIEW = ['dumsharas', 'movie', 'song-hi', 'movie-te', 'emoji-ta', 'antakshari', 'movie-en', 'movie-auction'];

/** How hard a deck is on average. */
export function levelOf(cards: readonly { difficulty?: number }[]): GameLevel | undefined {
  // Without this, an empty deck would divide 0 by 0, and since NaN fails both comparisons below,
  // it would come out as 'Hard'.
  if (cards.length === 0) return undefined;
  // A card without a difficulty counts as 1, so unmarked cards pull a deck towards 'Easy'.
  const mean = cards.reduce((sum, { difficulty = 1 }) => sum + difficulty, 0) / cards.length;
  // Both bounds belong to the harder level. Difficulties 1, 1, 2 average 1.33 and give 'Easy'; 1,
  // 1, 1, 2, 2 average exactly 1.4 and give 'Medium'; 2, 2, 3 average 2.33 and give 'Hard'.
  if (mean < 1.4) return 'Easy';
  return mean < 2.2 ? 'Medium' : 'Hard';
}

/**
 * Gives undefined for an id that no section has, so a caller with an id from outside must handle
 * that.
 */
export const sectionById = (id: string): GameSection | undefined => SECTIONS.find((section) => section.id === id);

/**
 * Gives the whole list of a section, where previewGames gives a part. A section with neither a
 * list nor the id 'cinema', such as couples or community, yields an empty array rather than
 * undefined.
 */
export function sectionGames({ id, games }: GameSection): readonly CatalogueGame[] {
  if (games) return games;
  return id === 'cinema' ? [MOVIE_AUCTION_TILE, ...cinemaGamesFor('all').map(deckTile)] : [];
}

/** The tiles that the Play tab shows, those still to come included. */
export function previewGames(section: GameSection): readonly CatalogueGame[] {
  // A section without games gives an empty preview, and one with fewer than PREVIEW_MAX shows them
  // all.
  if (section.id !== 'cinema') return (section.games ?? []).slice(0, PREVIEW_MAX);
  const all = sectionGames(section);
  // Goes through the chosen ids, not the games, so the handwritten order holds. An id that matches
  // no tile becomes an empty array, which flatMap drops, so the preview gets shorter instead of
  // holding a gap.
  return CINEMA_PREVIEW.flatMap((id) => all.find((game) => game.id === id) ?? []);
}
