/*
 * Checks what an editor sends against tables of rules, each a test with the text to show when it
 * fails. Settings and scoring start from a copy of the defaults and take over the fields that fit;
 * actors and films are read whole and need their main fields. Errors gather under the field's
 * path, such as `bonuses.<id>.points`, and `answer` decides at the end between value and errors.
 */
import { isRecord, objectOf, type Raw } from '@/core/records/readers';
import { isMaIndustry, MA_BUDGET_DEFAULT, maBudget, type MaIndustry } from './maMoney';
import { MA_ID, maLine } from './maRules';
import { MA_BONUSES, MA_SCORING, MA_VERDICTS, type MaBonusId, type MaScoring, type MaVerdict } from './maScore';

/** Whether a record or a setting that an editor hands in may be stored. All that is wrong with it is said at once. */

type Errors = Record<string, string>;
/**
 * A value comes out only when there are no errors, so callers can't store a half-checked one.
 */
type Checked<Value> = { ok: true; value: Value } | { ok: false; errors: Errors };

const answer = <Value>(value: Value, errors: Errors): Checked<Value> => (Object.keys(errors).length ? { ok: false, errors } : { ok: true, value });
/**
 * Anything that isn't a record counts as an empty one: settings then come out as the defaults,
 * while an actor is refused for its missing name and industry.
 */
const rawOf = (input: unknown): Raw => (isRecord(input) ? input : {});
/**
 * Texts aren't converted, so "5" is refused, and NaN fails both comparisons.
 */
const between = (min: number, max: number) => (value: unknown) => typeof value === 'number' && value >= min && value <= max;
const whole = (min: number, max: number) => (value: unknown) => Number.isInteger(value) && between(min, max)(value);
const isFlag = (value: unknown) => typeof value === 'boolean';

type Rule = readonly [fits: (value: unknown) => boolean, error: string];
const FLAG: Rule = [isFlag, 'true/false'];
const POINTS: Rule = [whole(0, 1000), '0–1000'];

/** Puts into `target` what was handed in and fits. */
function takeFields(target: object, raw: Raw, rules: Record<string, Rule>, errors: Errors, prefix = ''): void {
  // Walks the rules, not the input, so unknown fields are dropped without an error. A field left
  // out keeps what `target` has; null counts as sent and has to fit.
  for (const [name, [fits, error]] of Object.entries(rules)) {
    if (raw[name] === undefined) continue;
    if (fits(raw[name])) (target as Raw)[name] = raw[name];
    else errors[prefix + name] = error;
  }
}

export const MA_SETTINGS = { defaultBudget: MA_BUDGET_DEFAULT, timerSeconds: 10, moviesPerMatch: 10, maxPlayers: 4, xpGames: 5, enabled: true };
export type MaSettings = typeof MA_SETTINGS;

export function maValidateSettings(input: unknown): Checked<MaSettings> {
  // The defaults are shared by the whole program, so they are copied before fields are written
  // into them.
  const [raw, value, errors] = [rawOf(input), { ...MA_SETTINGS }, {}];
  takeFields(
    value,
    raw,
    {
      defaultBudget: [(budget) => maBudget(budget) !== null, '₹1–100 Cr (100–10000 lakh, steps of 10)'],
      timerSeconds: [whole(5, 30), '5–30'],
      moviesPerMatch: [whole(3, 10), '3–10'],
      maxPlayers: [whole(2, 4), '2–4'],
      xpGames: [whole(0, 20), '0–20'],
      enabled: FLAG,
    },
    errors,
  );
  // `maBudget` also accepts a text, and `takeFields` stores what was sent, so "500" has to become
  // 500 here.
  return answer({ ...value, defaultBudget: Number(value.defaultBudget) }, errors);
}

const MOST_THRESHOLDS = 12;
const SCORING: Record<string, Rule> = {
  curatedWeight: [between(0, 5), '0–5'],
  valueEnabled: FLAG,
  valueWeight: [between(0, 10), '0–10'],
  valueCapEnabled: FLAG,
  valueCap: POINTS,
  remainingEnabled: FLAG,
  remainingPerTenth: [whole(0, 100), '0–100'],
  remainingMax: POINTS,
};

function takeBoxOffice(value: MaScoring, sent: unknown, errors: Errors): void {
  if (!Array.isArray(sent) || sent.length > MOST_THRESHOLDS) {
    errors.boxOffice = `Up to ${MOST_THRESHOLDS} thresholds`;
    return;
  }
  // The index in the error is the place in the list as it was sent, since invalid entries drop out
  // of `valid`.
  const valid = sent.flatMap((entry: unknown, i) => {
    const { minCr, points } = rawOf(entry);
    if (between(0, 100_000)(minCr) && POINTS[0](points)) return [{ minCr: minCr as number, points: points as number }];
    errors[`boxOffice.${i}`] = 'minCr 0–100000, points 0–1000';
    return [];
  });
  // Two entries at 100 make a set of one, smaller than the list of two.
  if (new Set(valid.map(({ minCr }) => minCr)).size < valid.length) errors.boxOffice = 'Thresholds must be distinct';
  value.boxOffice = valid.sort((a, b) => a.minCr - b.minCr);
}

export function maValidateScoring(input: unknown): Checked<MaScoring> {
  // A deep copy, because the nested points and bonuses are written to below; a spread would let
  // one check change `MA_SCORING` for all later ones.
  const [raw, value, errors] = [rawOf(input), JSON.parse(JSON.stringify(MA_SCORING)) as MaScoring, {} as Errors];
  takeFields(value, raw, SCORING, errors);
  takeFields(value.verdictPoints, objectOf(raw.verdictPoints), Object.fromEntries(MA_VERDICTS.map((verdict) => [verdict, POINTS])), errors, 'verdictPoints.');
  if (raw.boxOffice !== undefined) takeBoxOffice(value, raw.boxOffice, errors);
  // Goes through the known bonuses, so an unknown id is ignored. A bonus may be sent in part; its
  // other fields keep their defaults.
  for (const id of Object.keys(MA_BONUSES) as MaBonusId[]) {
    const bonus: unknown = objectOf(raw.bonuses)[id];
    if (bonus === undefined) continue;
    if (isRecord(bonus)) takeFields(value.bonuses[id], bonus, { enabled: FLAG, points: POINTS, count: [whole(1, 10), '1–10'] }, errors, `bonuses.${id}.`);
    else errors[`bonuses.${id}`] = 'object';
  }
  return answer(value, errors);
}

/** An uploaded picture's id; an empty text is none. */
function pictureId(sent: unknown): string | null | undefined {
  // Null means no picture and undefined means refused; callers have to keep the two apart.
  if (sent === undefined || sent === null || sent === '') return null;
  return typeof sent === 'string' && MA_ID.test(sent) ? sent : undefined;
}

export interface MaActorRecord {
  name: string;
  industry: MaIndustry;
  imageId: string | null;
  sortOrder: number;
  enabled: boolean;
}

export function maValidateActor(input: unknown): Checked<MaActorRecord> {
  // These defaults step in for undefined alone, so a `sortOrder` of null is an error.
  const { name: typed, industry, imageId: sent, sortOrder = 0, enabled = true } = rawOf(input);
  const errors: Errors = {};
  const [name, imageId] = [maLine(typed, 60), pictureId(sent)];
  if (name.length < 2) errors.name = '2–60 characters';
  if (!isMaIndustry(industry)) errors.industry = 'tollywood / bollywood / kollywood';
  if (imageId === undefined) errors.imageId = 'Upload an image first';
  if (!whole(0, 10_000)(sortOrder)) errors.sortOrder = '0–10000';
  if (!isFlag(enabled)) errors.enabled = 'true/false';
  // The cast holds because a value that doesn't fit has left an error, and then `answer` withholds
  // the record.
  return answer({ name, industry, imageId, sortOrder, enabled } as MaActorRecord, errors);
}

export interface MaMovieRecord {
  title: string;
  releaseYear: number;
  posterId: string | null;
  worldwideGross: number;
  grossUnit: 'INR_CR';
  verdict: MaVerdict;
  curatedScore: number;
  basePriceLakh: number;
  auctionOrder: number;
  enabled: boolean;
}

export function maValidateMovie(input: unknown): Checked<MaMovieRecord> {
  // The spread comes last so that sent values win. A key sent as undefined wins too and then fails
  // its rule, unlike in `maValidateActor`.
  const raw = { basePriceLakh: 50, auctionOrder: 0, enabled: true, ...rawOf(input) } as Raw;
  const errors: Errors = {};
  const [title, posterId] = [maLine(raw.title, 80), pictureId(raw.posterId)];
  const rules: Record<string, Rule> = {
    releaseYear: [whole(1930, 2100), '1930–2100'],
    worldwideGross: [between(0, 100_000), '0–100000 (₹ Cr)'],
    verdict: [(verdict) => MA_VERDICTS.some((known) => known === verdict), MA_VERDICTS.join(' / ')],
    curatedScore: [whole(0, 100), '0–100'],
    basePriceLakh: [whole(0, 1000), '0–1000 (lakh, at the ₹10 Cr reference budget)'],
    auctionOrder: [whole(0, 1000), '0–1000'],
    enabled: FLAG,
  };
  if (!title) errors.title = '1–80 characters';
  if (posterId === undefined) errors.posterId = 'Upload a poster first';
  if (raw.grossUnit !== undefined && raw.grossUnit !== 'INR_CR') errors.grossUnit = 'INR_CR';
  // Unlike in `takeFields`, a missing field fails here, since a film without a year or verdict
  // can't be scored.
  for (const [name, [fits, error]] of Object.entries(rules)) if (!fits(raw[name])) errors[name] = error;
  const { releaseYear, verdict, curatedScore, basePriceLakh, auctionOrder, enabled } = raw as unknown as MaMovieRecord;
  // Kept to two decimals: 123.456 becomes 123.46. For input that isn't a number this may be NaN,
  // but its error stands already.
  const worldwideGross = Number(Number(raw.worldwideGross).toFixed(2));
  return answer({ title, releaseYear, posterId: posterId ?? null, worldwideGross, grossUnit: 'INR_CR', verdict, curatedScore, basePriceLakh, auctionOrder, enabled }, errors);
}
