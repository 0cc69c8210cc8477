/**
 * Lists the games of the couples' corner as plain data, with the link that starts each. The tiles
 * of the catalogue are made from this list, and the mood decides their colour. Ids stand here in
 * their bare form, such as `daily`: `startHref` puts them into the link as they are, while the
 * tiles add `couples-` before them. A new mood therefore also needs a colour there, and a new game
 * its own emoji if it isn't to get the general one.
 */
export type CouplesMood = 'fun' | 'romantic' | 'deep' | 'spicy';

/** What lists show of a couple's game; how it starts stands with the couples' screens. */
export interface CouplesGame {
  /**
   * Must be unique in the list, since both the tile's id and its link are made from it.
   */
  id: string;
  name: string;
  /**
   * One or two short sentences, shown as the description of the tile.
   */
  how: string;
  /**
   * Goes to the tile unchanged, so it has to keep the form "5 min" that search reads.
   */
  time: string;
  mood: CouplesMood;
  /**
   * Puts "18+" on the tile. It is set apart from the mood, because `raat` is deep and still for
   * adults.
   */
  adult: boolean;
}

/**
 * All but the last argument are strings, so the compiler won't notice a name and a description
 * that changed places. Without the last one a game counts as fit for all.
 */
const game = (id: string, name: string, mood: CouplesMood, time: string, how: string, adult = false): CouplesGame => ({ id, name, how, time, mood, adult });

/**
 * The tiles keep this order, which groups the games by mood from fun to spicy.
 */
export const COUPLES_GAMES: readonly CouplesGame[] = [
  game('thisthat', 'This or That', 'fun', '5 min', 'Both pick in secret. Same pick, same wavelength.'),
  game('likely', 'Who’s More Likely?', 'fun', '5 min', 'Point at each other. Defend yourself after.'),
  game('never', 'Never Have We Ever', 'fun', '5 min', 'Did we, or didn’t we? Let’s see who remembers.'),
  game('emoji', 'Emoji Story', 'fun', '5 min', 'Tell it in emoji. Your partner reads your mind.'),
  game('kitna', 'How Well Do You Know Me?', 'fun', '5 min', 'Seven questions about one of you. The other one guesses.'),
  game('ratedate', 'Rate the Date', 'romantic', '5 min', 'Stars for date ideas, given in secret.'),
  game('daily', 'Daily Love Card', 'romantic', '2 min', 'One small question a day, for both of you.'),
  game('lovelang', 'Love Language Quiz', 'romantic', '5 min', 'Chai in bed, or a playlist? Find out.'),
  game('future', 'Future Us', 'romantic', '5 min', 'Pick your future apart. Compare it together.'),
  game('dates', 'Date Ideas', 'romantic', '5 min', 'Swipe tonight’s plan. Keep the good ones.'),
  game('heartbeat', 'Heartbeat Sync', 'romantic', '2 min', 'Tap your heartbeats. See how close they are.'),
  game('deeptalk', 'Deep Talk', 'deep', '10 min', 'Take turns. Listen. Phones stay down after.'),
  game('memory', 'Memory Lane', 'deep', '5 min', 'Your story, as you both remember it.'),
  game('finish', 'Finish My Sentence', 'deep', '5 min', 'You start it in your head. They end it.'),
  game('futuremap', 'Future Map', 'deep', '5 min', 'Sort the plans apart. See what you share.'),
  game('raat', 'Late Night Talks', 'deep', '10 min', 'Three levels, from light to dreamy.', true),
  game('dares', 'Flirty Dares', 'spicy', '10 min', 'Sweet dares in turns. Skip any, any time.', true),
  game('cups', 'Sealed Cards', 'spicy', '10 min', 'Hide dares of your own. Scratch, and do them.', true),
  game('truth', 'Truth or Dare', 'spicy', '10 min', 'The dial picks one of you. No excuses, only Skip.', true),
  game('fantasy', 'Fantasy Date', 'spicy', '10 min', 'Small scenes for two. You play the leads.', true),
  game('envelope', 'Yes / No / Maybe', 'spicy', '5 min', 'Sealed votes. Only what you both like shows.', true),
];

/** Where a couple's game begins; with a mode, for one phone or two. */
export const startHref = (id: string, mode?: 'one' | 'two'): string =>
  `/couples/start?game=${encodeURIComponent(id)}${mode ? `&mode=${mode}` : ''}`;
