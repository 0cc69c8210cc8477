import steps from '../content/how-to.json';
import { type C2Lang, isC2Lang } from './languages';

const STEPS: Partial<Record<string, Readonly<Record<C2Lang, readonly string[]>>>> = steps;

export const howToSteps = (game: string, lang: string): readonly string[] | undefined =>
  Object.hasOwn(STEPS, game) ? STEPS[game]?.[isC2Lang(lang) ? lang : 'en'] : undefined;
