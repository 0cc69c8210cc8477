/*
 * Supplies the cinema-themed texts for a match and the ready-made settings for three occasions.
 * cinemaBrief picks a fixed set of words by game type. The presets go both ways: cinemaPartyPreset
 * turns an occasion into settings, applyCinemaPreset lays them over the current ones, and
 * matchingOccasion finds the occasion that given settings belong to. Both directions need the same
 * maxRounds, as it can shorten the preset.
 */
import { ROUND_SECONDS_CHOICES, type PartySettings } from './matchSettings';

interface Step {
  emoji: string;
  text: string;
}

/** The words that dress a match as a night at the cinema. */
export interface CinemaBrief {
  title: string;
  sub: string;
  cue: string;
  start: string;
  ready: string;
  result: string;
  steps: readonly Step[];
}

const TEAMS: Step = { emoji: '👥', text: 'Make your teams. One phone, everyone in the room.' };
const ANSWER: Step = { emoji: '✅', text: 'Tap Got it for a correct answer, or Skip. Pass the phone after each round.' };
/**
 * Only the middle step differs between games; making teams comes first and answering last.
 */
const steps = (emoji: string, text: string) => [TEAMS, { emoji, text }, ANSWER];

/**
 * Shared by the briefs that do not have their own start and result lines. They spread it first, so
 * a field written after it would win.
 */
const FANS = { start: 'Assemble your fan clubs', result: 'Your blockbuster scoreboard' };

const CHARADES: CinemaBrief = {
  title: 'Lights. Camera. No talking.',
  sub: 'One actor. One secret film. Your squad does the guessing.',
  cue: 'ACTOR ONLY · KEEP THE SCREEN SECRET',
  start: 'Cast your teams',
  ready: 'Action! Start timer',
  result: 'The closing credits',
  steps: steps('🤫', 'Only the actor sees the title. Use gestures: no words, songs or spelling.'),
};

const SONG_CHAIN: CinemaBrief = {
  title: 'Your living-room concert starts here.',
  sub: 'A starting letter. A familiar song. Everyone gets a turn.',
  cue: 'SING A SONG THAT FITS THE CARD',
  start: 'Set the stage',
  ready: 'Mic on! Start timer',
  result: 'The encore scoreboard',
  steps: steps('🎤', 'Read the starting letter or challenge aloud. Sing a matching song before time runs out.'),
};

/**
 * Both emoji games use the same instruction, with "song" or "film" filled in.
 */
const emojiSteps = (what: string) => steps('🧩', `Show the emoji and hint to your team. They guess the ${what}; reveal only when you need to check.`);

const EMOJI_SONGS: CinemaBrief = {
  ...FANS,
  title: 'Decode the playlist.',
  sub: 'Tiny symbols. Massive hits. Shout the song before the reveal.',
  cue: 'SHOW THE EMOJI · GUESS THE SONG',
  ready: 'Roll it! Start timer',
  steps: emojiSteps('song'),
};

const EMOJI_FILMS: CinemaBrief = {
  ...FANS,
  title: 'Crack the emoji premiere.',
  sub: 'Read the symbols together. Shout the film. Beat the clock.',
  cue: 'SHOW THE EMOJI · GUESS THE FILM',
  ready: 'Roll it! Start timer',
  steps: emojiSteps('film'),
};

const CLUES: CinemaBrief = {
  ...FANS,
  title: 'Become the human trailer.',
  sub: 'Describe the clue. Keep the title secret. Let your team steal the show.',
  cue: 'CLUE-GIVER ONLY · NO TITLES',
  ready: 'Roll camera! Start timer',
  steps: steps('🎬', 'The clue-giver reads the clue aloud. Keep the answer hidden and never say the film title.'),
};

/**
 * music matters only for emoji_decode. An unknown game type gets the clue-giver's words, so a new
 * type with other rules needs its own branch here.
 */
export function cinemaBrief(gameType: string, music = false): CinemaBrief {
  if (gameType === 'act_it_out') return CHARADES;
  if (gameType === 'song_chain') return SONG_CHAIN;
  if (gameType === 'emoji_decode') return music ? EMOJI_SONGS : EMOJI_FILMS;
  return CLUES;
}

/**
 * The descriptions are plain text and not built from the preset, so a change in cinemaPartyPreset
 * has to be repeated here. They name the full number of rounds, even when a small deck allows
 * fewer.
 */
export const CINEMA_OCCASIONS = [
  { id: 'friends', label: 'Friends', desc: '8 rounds · 45s · Mixed' },
  { id: 'office', label: 'Office party', desc: '6 rounds · 60s · Easy' },
  { id: 'family', label: 'Family party', desc: '6 rounds · 90s · Easy' },
] as const;

/**
 * Taken by position, skipping the first choice. Reordering ROUND_SECONDS_CHOICES or adding one at
 * the front changes the presets.
 */
const [, SHORT, LONG, LONGEST] = ROUND_SECONDS_CHOICES;

/**
 * An id other than 'friends' or 'office' gets the family settings.
 */
export function cinemaPartyPreset(id: string, maxRounds: number): PartySettings {
  // The deck limits the rounds, but never below one: for friends, maxRounds 20 gives 8, 5 gives 5
  // and 0 gives 1.
  const rounds = Math.max(1, Math.min(maxRounds, id === 'friends' ? 8 : 6));
  const shared = { teams: 2, rounds, safeMode: true };
  if (id === 'friends') return { ...shared, roundSeconds: SHORT, difficulty: 'mixed' };
  return { ...shared, roundSeconds: id === 'office' ? LONG : LONGEST, difficulty: 'easy' };
}

/**
 * The team count is put back after the preset, whose own value is 2, so choosing an occasion does
 * not drop teams already set up.
 */
export const applyCinemaPreset = (current: PartySettings, id: string, maxRounds: number): PartySettings => ({
  ...cinemaPartyPreset(id, maxRounds),
  teams: current.teams,
});

/** The occasion that the settings are those of. */
export const matchingOccasion = (current: PartySettings, maxRounds: number): string | undefined =>
  CINEMA_OCCASIONS.find(({ id }) => {
    // Rebuilt with the same limit, so friends with a deck for 5 rounds still matches settings of 5
    // rounds.
    const preset = cinemaPartyPreset(id, maxRounds);
    // teams is not compared, as applying a preset keeps it: adding a team leaves the occasion
    // selected. A change to one of these four fields can leave no match, and the result is then
    // undefined.
    return (['rounds', 'roundSeconds', 'difficulty', 'safeMode'] as const).every((field) => preset[field] === current[field]);
  })?.id;
