/*
 * Sends a deck to the server as a draft and returns the stored deck. `saveDeckFromPlay` starts
 * from raw room cards and builds the spec first; `saveCommunityDeck` takes a ready one. Both throw
 * a `DeckDraftError` before anything is sent if the spec doesn't pass.
 */
import { post } from '@/core/rest/calls';
import { validateGameSpec } from '../catalogue/spec/validateGameSpec';
import { type AiDeck, toDeck } from '../decks/AiDeck';
import { draftsPath } from '../decks/deckRoutes';
import { buildCommunityDeck, type CommunityDeckInput, type CommunityDeckSource } from './buildCommunityDeck';

/** Its message is for the player. */
export class DeckDraftError extends Error {
  override name = 'DeckDraftError';

  constructor(
    message: string,
    readonly errors: readonly string[] = [],
  ) {
    super(message);
  }
}

/**
 * The player reads one text whatever failed; the exact reasons travel along in `errors`.
 */
const tooThin = (errors: readonly string[]) => new DeckDraftError('This deck needs at least 3 clean cards to save.', errors);

export async function saveCommunityDeck(spec: unknown, source: CommunityDeckSource, emoji?: string): Promise<AiDeck> {
  // Takes `unknown` and so checks for itself, even after `buildCommunityDeck` has done so. What is
  // posted is the checked spec, not the argument.
  const checked = validateGameSpec(spec);
  if (!checked.ok) throw tooThin(checked.errors);
  return toDeck((await post(draftsPath(), { spec: checked.spec, source, emoji })).deck);
}

export async function saveDeckFromPlay(input: CommunityDeckInput, emoji?: string): Promise<AiDeck> {
  const built = buildCommunityDeck(input);
  if (!built.ok) throw tooThin(built.errors);
  return saveCommunityDeck(built.spec, input.kind, emoji);
}
