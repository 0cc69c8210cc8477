import type { CinemaRegion } from '../catalogue/launchGames';
import { loadIndustry } from '../questions/cinema/loadIndustry';
import NEVER from './content/neverOffice.json';
import { CONTENT_LANGS, interleaved, type LangPick, packCards, packKindForDeck } from './langPacks';
import { markCorrect, markPass, endTurn, type TeamMark, type TeamMatch } from './teamMatch';

/** A card as the stage shows it. */
export interface StageCard {
  big: string;
  small?: string;
  native?: string;
  forbidden?: readonly string[];
}

interface DeckCard {
  prompt: string;
  answer: string;
  native?: string;
  forbidden?: readonly string[];
}

const PROMPTS = ['filmy-dialogue', 'rapid-fire', 'nhie-office', 'antakshari', 'taboo'];
const SECRETS = ['taboo', 'nhie-office'];
/** Its films are told: hints for actors would only confuse. */
const TOLD = 'movie';
const REGIONS: Record<(typeof CONTENT_LANGS)[number], CinemaRegion> = { hi: 'bollywood', te: 'tollywood', ta: 'kollywood', en: 'hollywood' };

/** Every card of a deck in that language. */
export async function deckCards(deckId: string, lang: LangPick): Promise<readonly DeckCard[]> {
  const kind = packKindForDeck(deckId);
  // A song that two languages know comes once.
  if (kind) return [...new Map(packCards(kind, lang).map((card) => [card.answer || card.prompt, card])).values()];
  if (deckId === 'nhie-office') return NEVER.map((prompt) => ({ prompt, answer: '' }));
  const regions = lang === 'mix' ? CONTENT_LANGS.map((id) => REGIONS[id]) : [REGIONS[lang]];
  return interleaved((await Promise.all(regions.map(loadIndustry))).map(({ antakshari }) => antakshari));
}

function toStage({ prompt, answer, native, forbidden }: DeckCard, forehead: boolean, deckId: string): StageCard {
  if (forehead) return { big: answer, ...(native && { native }) };
  if (!PROMPTS.includes(deckId)) return { big: answer, ...(prompt && deckId !== TOLD && { small: prompt }), ...(native && { native }) };
  return { big: prompt, ...(!SECRETS.includes(deckId) && answer && { small: `Answer: ${answer}` }), ...(forbidden && { forbidden }) };
}

/** Dealt anew each time, also from one seed: `now` stirs it. */
export function stageCards(cards: readonly DeckCard[], forehead: boolean, deckId: string, seed: number, now: number): StageCard[] {
  const dealt = cards.map((card) => toStage(card, forehead, deckId));
  let state = Math.imul((seed + (now % 9973)) | 0, 0x9e3779b1) >>> 0 || 1;
  for (let i = dealt.length - 1; i > 0; i -= 1) {
    state = (state ^ (state << 13)) >>> 0;
    state ^= state >>> 17;
    state = (state ^ (state << 5)) >>> 0;
    const j = state % (i + 1);
    [dealt[i], dealt[j]] = [dealt[j]!, dealt[i]!];
  }
  return dealt;
}

/** Scores a turn as the players have left its marks, and closes it. */
export const applyTurn = (match: TeamMatch, marks: readonly TeamMark[]): TeamMatch =>
  endTurn(marks.reduce((now, { card, result }) => (result === 'correct' ? markCorrect(now, card) : markPass(now, card)), match));
