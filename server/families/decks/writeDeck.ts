/*
 * Turns an order into a checked deck and reports progress on the way. `writeDeck` takes JSON from
 * a `DeckWriter` piece by piece, announces cards as they are completed, validates the whole, looks
 * for banned words, and lets `polished` replace or drop faulty cards. `townWriter` ignores the
 * prompts and serves a composed deck as JSON, so it passes through the same parsing and rules as
 * any other writer. Nothing is stored here: the spec is the generator's return value.
 */
import { findBannedTerms } from '@/core/bannedTerms';
import { createChance } from '@/core/chance';
import { pause } from '@/core/rest/timeouts';
import { applyCardReplacements, buildQualityRepairPrompt } from '@/games/catalogue/spec/cardRepair';
import { assessDeckQuality, type JudgedDeck } from '@/games/catalogue/spec/deckQuality';
import { findExplicitTerms } from '@/games/catalogue/spec/explicitTerms';
import { aiGameModerationTexts, type AiGameSpec, buildRepairPrompt, extractJson, normalizeAiGameSpec, validateAiGameSpec } from '@/games/decks/writing/aiGameSpec';
import { buildAiGamePrompt } from '@/games/decks/writing/buildAiGamePrompt';
import { CardStreamScanner, previewCard } from '@/games/decks/writing/cardScanner';
import type { DeckProgress } from '@/games/decks/writing/createGameStream';
import { aiMaxTokens, aiTargetCards, type DeckRequest } from '@/games/decks/writing/deckRequest';
import { stagePct } from '@/games/decks/writing/stages';
import { Refusal } from '../../refusal';
import { composeDeck } from './composeDeck';

/** Whoever writes decks. A language model would read the prompts; the town's own writer knows what was ordered. */
export interface DeckWriter {
  /** A deck as JSON, in pieces as it is written. */
  deck: (prompt: string, maxTokens: number) => AsyncIterable<string>;
  /** Other cards for those that break a rule, as JSON. */
  cards: (prompt: string, broken: readonly number[]) => Promise<string>;
}

/** How long a card takes to write, in milliseconds. Tests turn it down. */
export const WRITING = { card: 260 };

/** Deals decks from the banks. */
export function townWriter(request: DeckRequest, seed: number): DeckWriter {
  // Composed at once rather than when `deck` is first read, so an idea without cards is refused
  // before any progress is reported.
  const composed = composeDeck(request, createChance(seed));
  if (!composed) {
    throw new Refusal(400, 'no_cards', 'Nobody in town has written about that yet. Try chai, cricket, hostel life, office, weddings or films.');
  }
  const { spec, spares } = composed;
  return {
    async *deck() {
      const { cards, ...about } = spec;
      // Cuts the closing brace and opens the list: `{"title":"A"}` becomes
      // `{"title":"A","cards":[`. The title therefore goes out before the first card, and previews
      // can carry it.
      yield `${JSON.stringify(about).slice(0, -1)},"cards":[`;
      for (const [i, card] of cards.entries()) {
        await pause(WRITING.card);
        yield (i ? ',' : '') + JSON.stringify(card);
      }
      yield ']}';
    },
    // Each broken card takes one spare, and `splice` removes it so that it isn't dealt twice. When
    // the spares run out, the remaining cards are left out of the reply: with 2 and 5 broken and
    // one spare, just 2 is replaced.
    cards: async (_, broken) => JSON.stringify({ replace: broken.flatMap((index) => spares.splice(0, 1).map((card) => ({ index, card }))) }),
  };
}

const unsafe = (message: string) => new Refusal(422, 'unsafe_content', message);

/** An idea that no deck is written about. */
export function refuseUnsafe({ prompt, kind }: DeckRequest): void {
  if (findBannedTerms(prompt).length) throw unsafe('That idea is not for this table.');
  // Explicit words stop an idea for couples alone; banned words stop it for every kind.
  if (kind === 'couples' && findExplicitTerms(prompt).length) throw unsafe('Keep it romantic, not explicit.');
}

/**
 * Bounds two loops: a deck gets its first try and two more, and its cards get up to two rounds of
 * polishing.
 */
const REPAIRS = 2;

/** A quality pass: cards that break a rule are written anew, and what still does is left out. */
async function polished(spec: AiGameSpec, writer: DeckWriter): Promise<AiGameSpec> {
  let { cards } = spec;
  const brokenIn = () => {
    const report = assessDeckQuality({ ...spec, cards } as JudgedDeck);
    // Counts only errors that point at a card. A card with several of them appears once in the
    // set, so it asks for one replacement.
    const broken = new Set(report.issues.filter(({ card, severity }) => card >= 0 && severity === 'error').map(({ card }) => card));
    return { report, broken };
  };
  for (let round = 0; round < REPAIRS; round += 1) {
    const { report, broken } = brokenIn();
    if (!broken.size) break;
    const reply = extractJson(await writer.cards(buildQualityRepairPrompt(report), [...broken]));
    const replaced = { ...spec, cards: applyCardReplacements(cards, reply).cards };
    // A round is taken whole or not at all. If the deck with its new cards fails validation, the
    // earlier cards stay and the next round starts from them.
    if (validateAiGameSpec(replaced).ok) ({ cards } = replaced);
  }
  // Judged again because the last round may have changed the cards, which makes its set of broken
  // places stale.
  const { broken } = brokenIn();
  return { ...spec, cards: cards.filter((_, i) => !broken.has(i)) };
}

/** Has a deck written, tells how far it is, and returns it once it has passed every rule. */
export async function* writeDeck(request: DeckRequest, writer: DeckWriter): AsyncGenerator<DeckProgress, AiGameSpec> {
  const total = aiTargetCards(request);
  const step = (stage: string, message: string, more: Partial<DeckProgress> = {}): DeckProgress => ({ stage, pct: stagePct(stage, more.n, total), message, ...more });
  yield step('understanding', 'Reading between your lines…');
  let prompt = buildAiGamePrompt(request);
  let spec: AiGameSpec | undefined;
  let title: string | undefined;
  for (let attempt = 0; !spec; attempt += 1) {
    // From the second attempt on, `reset` marks that the cards start again from the first.
    yield step('writing', attempt ? 'That came out wrong. Once more…' : 'Sharpening the pencils…', attempt ? { reset: true } : {});
    const scanner = new CardStreamScanner();
    let text = '';
    for await (const piece of writer.deck(prompt, aiMaxTokens(request))) {
      text += piece;
      const cards = scanner.push(piece);
      title = scanner.title ?? title;
      for (const [i, card] of cards.entries()) {
        const preview = previewCard(card);
        // One piece can complete several cards. If the count is 7 after a piece that completed
        // two, they are numbered 6 and 7.
        const n = scanner.count - cards.length + i + 1;
        yield step('cards', 'Card after card after card…', { n, total, ...(title && { title }), ...(preview && { preview }) });
      }
    }
    // Text that can't be read as JSON falls back on what the scanner can salvage. After a failed
    // check, the new prompt is the original order plus the latest errors, so errors from earlier
    // attempts don't pile up.
    const checked = validateAiGameSpec(normalizeAiGameSpec(extractJson(text) ?? scanner.salvage()));
    if (checked.ok) ({ spec } = checked);
    else if (attempt < REPAIRS) prompt = `${buildAiGamePrompt(request)}\n${buildRepairPrompt(checked.errors)}`;
    else throw new Refusal(502, 'no_deck', 'AI unavailable');
  }
  yield step('checking', 'Would we play this with our manager?');
  // The idea was checked before writing began; this checks the words that came out of it.
  if (aiGameModerationTexts(spec).some((words) => findBannedTerms(words).length)) throw unsafe('That deck did not come out kind enough.');
  yield step('polishing', 'Rubbing out the silly mistakes…');
  const deck = await polished(spec, writer);
  yield step('saving', 'Shuffling, cutting, stacking…');
  return deck;
}
