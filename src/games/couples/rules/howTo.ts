/*
 * Looks up a game's steps in a language, falling back to English, or to undefined for an unknown
 * game.
 */
import steps from '../content/how-to.json';

type Steps = Readonly<Partial<Record<string, readonly string[]>>>;
const STEPS: Readonly<Partial<Record<string, Steps>>> = steps;

/** In the letters of the game's cards. */
export const howToSteps = (game: string, lang: string): readonly string[] | undefined => {
  // `hasOwn` keeps a name such as 'constructor' from finding an inherited property.
  const own = Object.hasOwn(STEPS, game) ? STEPS[game] : undefined;
  return (own && Object.hasOwn(own, lang) && own[lang]) || own?.['en'];
};
