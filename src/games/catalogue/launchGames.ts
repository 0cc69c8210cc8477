/*
 * Builds the deck games for one phone, without their cards. Cinema games come from crossing the
 * templates in WRITTEN and CHARADES with the industries in LANGUAGES, party games from the entries
 * of PARTY. MADE collects both while the module loads, and LAUNCH_GAMES then picks them by id in
 * the order of LAUNCH_GAME_IDS. The lookups at the end read that finished list, so an id has to
 * match on both sides to be found.
 */
import { C } from '@/ui/tokens';
import type { GameLevel } from './CatalogueGame';
import { LAUNCH_GAME_IDS } from './launchGameIds';
import { REGIONS } from './regions';
import type { DeckGameType, GameSpec } from './spec/GameSpec';
import type { Tone } from './tile';

export type Region = Exclude<(typeof REGIONS)[number]['id'], 'all'>;
/**
 * Keys the records below: a new industry in REGIONS won't compile until LANGUAGES and each descs
 * have an entry for it.
 */
export type CinemaRegion = Exclude<Region, 'party'>;

/** A deck game for one phone. Its cards stay with the screen that plays them. */
export interface LaunchGame {
  id: string;
  name: string;
  region: Region;
  kind: 'movies' | 'songs' | 'party';
  icon: string;
  desc: string;
  color: string;
  /** Printed on each card, and found by search. */
  tag: string;
  /**
   * The rules without the cards, which have to be added before this is a full GameSpec.
   */
  spec: Omit<GameSpec, 'cards'>;
  /** How hard its cards are on average, known here so that no list has to read them. */
  level: GameLevel;
}

/** The film industries, as chips of the cinema lobby. */
export const CINEMA_REGIONS = REGIONS.filter(({ id }) => id !== 'party');

/**
 * The word opens the title and the suffix closes the id: 'Telugu' and '-te' make 'Telugu Movie
 * Guess' with the id 'movie-te'.
 */
const LANGUAGES: Record<CinemaRegion, { word: string; language: GameSpec['language']; suffix: string }> = {
  bollywood: { word: 'Hindi', language: 'hinglish', suffix: '' },
  tollywood: { word: 'Telugu', language: 'te', suffix: '-te' },
  kollywood: { word: 'Tamil', language: 'ta', suffix: '-ta' },
  hollywood: { word: 'English', language: 'en', suffix: '-en' },
};
/**
 * Object.keys gives plain strings, hence the cast. The order here doesn't reach LAUNCH_GAMES,
 * which follows LAUNCH_GAME_IDS.
 */
const INDUSTRIES = Object.keys(LANGUAGES) as CinemaRegion[];

/** Two teams have as many turns each, and so have three. */
const ROUNDS = 6;

/**
 * A game written once for all industries. The tone picks the game's colour from C, while accent
 * goes into the theme of the spec. The word becomes part of the id, so changing it breaks the
 * match with LAUNCH_GAME_IDS.
 */
type Written = Pick<LaunchGame, 'icon' | 'tag' | 'kind'> & {
  word: string;
  name: string;
  gameType: DeckGameType;
  tone: Tone;
  accent: GameSpec['theme']['accent'];
  minPlayers: number;
  roundSeconds: number;
  level: GameLevel;
  descs: Record<CinemaRegion, string>;
};

const WRITTEN: readonly Written[] = [
  {
    word: 'movie',
    name: 'Movie Guess',
    kind: 'movies',
    gameType: 'guess_title',
    icon: '🎬',
    tag: 'GUESS THE FILM',
    tone: 'orange',
    accent: '#FF9600',
    minPlayers: 4,
    roundSeconds: 45,
    level: 'Medium',
    descs: {
      bollywood: 'The plot, told by somebody who slept through it.',
      tollywood: 'One cryptic plot. Ten people shouting titles.',
      kollywood: 'Describe the film. The title stays in your pocket.',
      hollywood: 'World-famous films, explained very badly.',
    },
  },
  {
    word: 'emoji',
    name: 'Movie Emoji Guess',
    kind: 'movies',
    gameType: 'emoji_decode',
    icon: '🤔',
    tag: 'EMOJI TO FILM',
    tone: 'pink',
    accent: '#FFC800',
    minPlayers: 4,
    roundSeconds: 45,
    level: 'Medium',
    descs: {
      bollywood: 'Three emoji. One blockbuster. No subtitles.',
      tollywood: 'If you know the interval, you know the emoji.',
      kollywood: 'The whole film in four little pictures.',
      hollywood: 'A ship, an ice cube, a broken heart. Go.',
    },
  },
  {
    word: 'song',
    name: 'Song Guess',
    kind: 'songs',
    gameType: 'emoji_decode',
    icon: '🎵',
    tag: 'EMOJI TO SONG',
    tone: 'purple',
    accent: '#CE82FF',
    minPlayers: 4,
    roundSeconds: 45,
    level: 'Easy',
    descs: {
      bollywood: 'You hum it daily. Now read it in emoji.',
      tollywood: 'Emoji that were clearly dancing when typed.',
      kollywood: 'The beat is free. The title you must find.',
      hollywood: 'Songs your cab driver also knows.',
    },
  },
  {
    word: 'antakshari',
    name: 'Antakshari',
    kind: 'songs',
    gameType: 'song_chain',
    icon: '🎤',
    tag: 'SING IT',
    tone: 'purple',
    accent: '#CE82FF',
    minPlayers: 4,
    roundSeconds: 45,
    level: 'Medium',
    descs: {
      bollywood: 'A letter, a song, and that one cousin with a mic.',
      tollywood: 'Sing from the letter before the next table does.',
      kollywood: 'First line in tune. The rest is confidence.',
      hollywood: 'Bathroom singers, this is your arena.',
    },
  },
];

/**
 * Stands alone so that cinemaGame can recognise it by identity; a copy of this object would get
 * ordinary ids.
 */
const CHARADES: Written = {
  word: 'dumsharas',
  name: 'Movie Charades',
  kind: 'movies',
  gameType: 'act_it_out',
  icon: '🎭',
  tag: 'ACT THIS OUT',
  tone: 'pink',
  accent: '#FFC800',
  minPlayers: 4,
  roundSeconds: 60,
  level: 'Medium',
  descs: {
    bollywood: 'One actor, no words, everybody shouting.',
    tollywood: 'One actor, no words, everybody shouting.',
    kollywood: 'One actor, no words, everybody shouting.',
    hollywood: 'One actor, no words, everybody shouting.',
  },
};

function cinemaGame(written: Written, region: CinemaRegion): LaunchGame {
  const { word, language, suffix } = LANGUAGES[region];
  const name = `${word} ${written.name}`;
  const charades = written === CHARADES;
  // Songs carry an ending in every industry: the || puts '-hi' where the suffix is empty, and
  // Telugu gives 'song-te'. Other games take the suffix as it is.
  const base = written.word === 'song' ? `song${suffix || '-hi'}` : `${written.word}${suffix}`;
  const color = C[written.tone];
  // Outside bollywood the id of charades names the region, as in 'charades-tollywood'; in
  // bollywood it is built from the word 'dumsharas' like any other game.
  return {
    id: charades && region !== 'bollywood' ? `charades-${region}` : base,
    name,
    region,
    kind: written.kind,
    icon: written.icon,
    desc: written.descs[region],
    color,
    tag: written.tag,
    level: written.level,
    spec: {
      schemaVersion: 1,
      title: name,
      gameType: written.gameType,
      language,
      safety: 'office',
      minPlayers: written.minPlayers,
      maxPlayers: 20,
      roundSeconds: written.roundSeconds,
      rounds: ROUNDS,
      scoring: { correct: 1, skip: 0 },
      theme: { accent: written.accent, celebration: 'confetti_small' },
    },
  };
}

interface PartyDeck {
  id: string;
  name: string;
  icon: string;
  desc: string;
  tag: string;
  tone: Tone;
  gameType: DeckGameType;
  minPlayers: number;
  maxPlayers: number;
  roundSeconds: number;
  accent: GameSpec['theme']['accent'];
}

/**
 * The named fields are taken out, and the rest, such as gameType and roundSeconds, lands in the
 * spec as it is. A field added to PartyDeck therefore ends up in the spec too, unless it is named
 * here.
 */
const partyGame = ({ id, name, icon, desc, tag, tone, accent, ...spec }: PartyDeck): LaunchGame => ({
  id,
  name,
  region: 'party',
  kind: 'party',
  icon,
  desc,
  color: C[tone],
  tag,
  level: 'Medium',
  spec: {
    schemaVersion: 1,
    title: name,
    language: 'en',
    safety: 'office',
    rounds: ROUNDS,
    scoring: { correct: 1, skip: 0 },
    theme: { accent, celebration: 'confetti_small' },
    ...spec,
  },
});

const PARTY: readonly PartyDeck[] = [
  {
    id: 'office',
    name: 'Office Charades',
    icon: '💼',
    desc: 'Act out the nine-to-five. No words, no emails.',
    tag: 'ACT THIS OUT',
    tone: 'blue',
    gameType: 'act_it_out',
    minPlayers: 4,
    maxPlayers: 20,
    roundSeconds: 45,
    accent: '#1CB0F6',
  },
  {
    id: 'twotruths',
    name: 'Two Truths, One Lie',
    icon: '🤥',
    desc: 'Tell three things. Your team catches the lie.',
    tag: 'FIND THE LIE',
    tone: 'green',
    gameType: 'two_truths',
    minPlayers: 3,
    maxPlayers: 16,
    roundSeconds: 90,
    accent: '#58CC02',
  },
  {
    id: 'whoroom',
    name: 'Who in This Room?',
    icon: '👉',
    desc: 'On three, everybody points. The winner pays.',
    tag: 'POINT ON THREE',
    tone: 'pink',
    gameType: 'nominate',
    minPlayers: 4,
    maxPlayers: 20,
    roundSeconds: 45,
    accent: '#CE82FF',
  },
  {
    id: 'taboo',
    name: 'Banned Words',
    icon: '🤐',
    desc: 'Describe the word. Five others are banned.',
    tag: 'BANNED WORDS',
    tone: 'purple',
    gameType: 'taboo',
    minPlayers: 4,
    maxPlayers: 16,
    roundSeconds: 60,
    accent: '#FF9600',
  },
];

/**
 * Four industries times five templates, plus four party decks, make 24 games. This runs while the
 * module loads, so the constants it draws on must be declared above it.
 */
const MADE = [
  ...INDUSTRIES.flatMap((region) => [...WRITTEN, CHARADES].map((written) => cinemaGame(written, region))),
  ...PARTY.map(partyGame),
];

/**
 * Each id in LAUNCH_GAME_IDS needs a game in MADE: the exclamation mark only quiets the type
 * checker, and a miss would put undefined into the list, on which the filters below would throw. A
 * game in MADE whose id isn't listed there stays out.
 */
export const LAUNCH_GAMES: readonly LaunchGame[] = LAUNCH_GAME_IDS.map((id) => MADE.find((game) => game.id === id)!);

export const PARTY_DECKS = LAUNCH_GAMES.filter(({ region }) => region === 'party');

export const findGame = (id: string): LaunchGame | undefined => LAUNCH_GAMES.find((game) => game.id === id);

/**
 * Takes any text; a region that no game has gives an empty list.
 */
export const gamesFor = (region: string): readonly LaunchGame[] =>
  region === 'all' ? LAUNCH_GAMES : LAUNCH_GAMES.filter((game) => game.region === region);

/**
 * For 'all' this drops the party decks, and for 'party' it leaves nothing.
 */
export const cinemaGamesFor = (region: string): readonly LaunchGame[] =>
  gamesFor(region).filter((game) => game.region !== 'party');
