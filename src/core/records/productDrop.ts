/*
 * Turns the untyped JSON of a giveaway tied to a product into a ProductDrop with settled field
 * types. parseProductDrop refuses the whole record only when it is no object, has no giveaway id
 * or has an unknown status; the other fields fall back to defaults, so a half-filled answer still
 * gives a drop. The skill question and the winner go through readers of their own and are null
 * when the answer has none.
 */
import { isObject, isRecord, numeric, objectOf, strOrNull, text, texts, type Raw } from './readers';

/**
 * The status type is derived from this list, and parseProductDrop returns null for a status that
 * isn't spelled exactly like one of these.
 */
const DROP_STATUSES = ['upcoming', 'live', 'closed', 'drawn', 'claimed'] as const;

interface SkillQuestion {
  question: string;
  options: string[];
  required: boolean;
  answered: boolean;
  correct: boolean;
  attemptsLeft: number;
}

interface DropWinner {
  name: string;
  stage: 'verifying' | 'verified' | 'claimed';
  stageLabel: string;
  iWon: boolean;
  drawnAt: string | null;
  claimDeadline: string | null;
}

/** A lucky draw that comes with buying a product. */
export interface ProductDrop {
  giveawayId: string;
  dropId: string;
  dropTitle: string | null;
  entryMode: 'purchase_or_free' | 'purchase_only';
  prize: { title: string; images: string[]; retailValue: number | null };
  entriesPerItem: number;
  maxEntriesPerUser: number;
  status: (typeof DROP_STATUSES)[number];
  startsAt: string;
  endsAt: string;
  drawAt: string | null;
  /**
   * `goal` is null unless a number above zero was sent.
   */
  progress: { totalEntries: number; entrants: number; unitsSold: number; goal: number | null; at: string };
  /** The entries of the signed-in user, and the room for more. */
  mine: { total: number; purchase: number; free: number; capped: boolean; room: number };
  freeEntry: { available: boolean; entered: boolean };
  skill: SkillQuestion | null;
  rulesUrl: string;
  winner: DropWinner | null;
}

export function parseSkill(raw: unknown): SkillQuestion | null {
  const question = isRecord(raw) ? strOrNull(raw.question) : null;
  // A question that is empty or no text means no skill question at all. The repeated isRecord test
  // is for the compiler, which needs it to narrow `raw`.
  if (!isRecord(raw) || !question) return null;
  // The flags default in opposite ways: `required` holds unless exactly false was sent, `answered`
  // and `correct` need exactly true. So { question: 'Q' } alone reads as required, unanswered and
  // with 0 attempts left.
  return {
    question,
    options: texts(raw.options).filter(Boolean),
    required: raw.required !== false,
    answered: raw.answered === true,
    correct: raw.correct === true,
    attemptsLeft: numeric(raw.attemptsLeft),
  };
}

/**
 * A stage other than 'verified' or 'claimed' reads as 'verifying', so an unknown one never shows a
 * winner as settled.
 */
function toWinner(raw: Raw): DropWinner {
  return {
    name: text(raw.name, 'Verified winner'),
    stage: raw.stage === 'verified' || raw.stage === 'claimed' ? raw.stage : 'verifying',
    stageLabel: text(raw.stageLabel, 'Winner picked, verifying'),
    iWon: raw.iWon === true,
    drawnAt: strOrNull(raw.drawnAt),
    claimDeadline: strOrNull(raw.claimDeadline),
  };
}

export function parseProductDrop(raw: unknown): ProductDrop | null {
  if (!isObject(raw)) return null;
  const giveawayId = strOrNull(raw.giveawayId);
  const status = DROP_STATUSES.find((known) => known === raw.status);
  if (!giveawayId || !status) return null;
  // objectOf gives {} for a missing part, so the field reads below can't fail. Both lists must
  // keep the same order: the cast hides a mix-up from the compiler.
  const [prize, progress, mine, freeEntry] = [raw.prize, raw.progress, raw.mine, raw.freeEntry].map(objectOf) as [Raw, Raw, Raw, Raw];
  const goal = numeric(progress.goal);
  // Both entry limits are held to at least 1: a sent 0 becomes 1, while a missing maximum per user
  // becomes 10. An entryMode that isn't known reads as 'purchase_only'.
  return {
    giveawayId,
    dropId: text(raw.dropId),
    dropTitle: strOrNull(raw.dropTitle),
    entryMode: raw.entryMode === 'purchase_or_free' ? 'purchase_or_free' : 'purchase_only',
    prize: {
      title: text(prize.title, 'Lucky prize'),
      images: texts(prize.images).filter(Boolean),
      retailValue: prize.retailValue == null ? null : numeric(prize.retailValue),
    },
    entriesPerItem: Math.max(1, numeric(raw.entriesPerItem, 1)),
    maxEntriesPerUser: Math.max(1, numeric(raw.maxEntriesPerUser, 10)),
    status,
    startsAt: text(raw.startsAt),
    endsAt: text(raw.endsAt),
    drawAt: strOrNull(raw.drawAt),
    progress: {
      totalEntries: numeric(progress.totalEntries),
      entrants: numeric(progress.entrants),
      unitsSold: numeric(progress.unitsSold),
      goal: goal > 0 ? goal : null,
      at: text(progress.at),
    },
    mine: {
      total: numeric(mine.total),
      purchase: numeric(mine.purchase),
      free: numeric(mine.free),
      capped: mine.capped === true,
      room: numeric(mine.room),
    },
    freeEntry: { available: freeEntry.available === true, entered: freeEntry.entered === true },
    skill: parseSkill(raw.skill),
    rulesUrl: text(raw.rulesUrl),
    winner: raw.winner == null ? null : toWinner(objectOf(raw.winner)),
  };
}
