import envelope from '../content/envelope.json';
import scenes from '../content/fantasy.json';
import scratch from '../content/scratch.json';
import type { Texts } from './languages';
import { CUP_DARES } from './sealedCards';

type Card = Texts<'hi' | 'te' | 'ta'>;

/** Rooms and links name a card, a scene and a prompt by its place. */
export const ENVELOPE_CARDS: readonly Card[] = envelope;
export const SCRATCH_TASKS: readonly Card[] = scratch;
export const FANTASY_SCENES: readonly { title: Card; prompts: readonly Card[] }[] = scenes;

export const PROMPT_COUNT =
  Object.values(CUP_DARES).flat().length + ENVELOPE_CARDS.length + SCRATCH_TASKS.length + FANTASY_SCENES.flatMap(({ prompts }) => prompts).length;
