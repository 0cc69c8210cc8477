import type { Raw } from '@/core/records/readers';
import type { BankQuestion } from './BankQuestion';
import { qbHash } from './qbHash';
import { validateQuestion } from './validateQuestion';

const made = new WeakMap<readonly Raw[], BankQuestion[]>();

/** Questions that came with the app, so that every quiz works offline. Each game loads its own bank. */
export function bundledQuestions(bank: readonly Raw[]): BankQuestion[] {
  const known = made.get(bank);
  if (known) return known;
  const byHash = new Map<string, BankQuestion>();
  for (const raw of bank) {
    const { ok, value } = validateQuestion(raw);
    const hash = qbHash(value);
    if (ok && !byHash.has(hash)) byHash.set(hash, { ...value, id: `b-${hash.slice(1)}` });
  }
  const questions = [...byHash.values()];
  made.set(bank, questions);
  return questions;
}
