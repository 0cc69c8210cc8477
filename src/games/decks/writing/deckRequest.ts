import { clamp } from '@/core/clamp';
import type { GameSpec } from '../../catalogue/spec/GameSpec';
import type { DeckKind } from '../deckKinds';
import { AI_GAME_MIN_CARDS } from './aiGameSpec';

export const AI_GAME_MAX_COUNT = 30;

/** What somebody wants of a deck. */
export interface DeckRequest {
  prompt: string;
  kind: DeckKind;
  language: GameSpec['language'];
  players: number;
  rounds: number;
  count: number;
  style?: string;
  difficulty?: string;
  formats?: string[];
}

type Size = Partial<Pick<DeckRequest, 'count' | 'rounds'>>;

const isNumber = (value: unknown): value is number => typeof value === 'number' && !Number.isNaN(value);

/** How many cards a deck gets: what was asked for, else a few more than its rounds. */
export function aiTargetCards({ count, rounds }: Size): number {
  if (isNumber(count)) return clamp(Math.round(count), AI_GAME_MIN_CARDS, AI_GAME_MAX_COUNT);
  return clamp((isNumber(rounds) ? clamp(Math.round(rounds), 1, 20) : 5) + 4, 14, 24);
}

/** How long a model's answer may get. Indian scripts take about twice the tokens. */
export function aiMaxTokens(request: Size & Pick<DeckRequest, 'language' | 'kind'>): number {
  const rich = ['quiz', 'trivia', 'couples'].includes(request.kind);
  const native = ['hi', 'te', 'ta'].includes(request.language);
  const each = rich ? (native ? 230 : 120) : native ? 190 : 85;
  return Math.min(rich ? 5200 : 4096, Math.round(350 + aiTargetCards(request) * each));
}

interface Limits {
  userDaily: number;
  /** 0: none. */
  globalDaily: number;
}

export type QuotaDecision = { ok: true } | { ok: false; reason: 'user_daily_limit' | 'global_daily_cap'; limit: number };

/** Whether somebody may have one more deck today. */
export function quotaDecision(userCount: number, globalCount: number, { userDaily, globalDaily }: Limits): QuotaDecision {
  if (userCount >= userDaily) return { ok: false, reason: 'user_daily_limit', limit: userDaily };
  if (globalDaily > 0 && globalCount >= globalDaily) return { ok: false, reason: 'global_daily_cap', limit: globalDaily };
  return { ok: true };
}
