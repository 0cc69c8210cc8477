/*
 * Fills the official rules template from a giveaway row and lists what keeps a giveaway from
 * opening. rulesVarsFor builds the value of each placeholder, taking the passages that depend on
 * the entry mode from textsOf, and fillRules puts them into the row's text. The same set of keys
 * serves as the list of known names when problemsOfRules looks for unknown placeholders.
 * goLiveProblems joins those findings with checks on the prize, the entry route, the skill
 * question and the schedule.
 */
import { istWhen } from '@/core/indiaClock';
import { entriesWord } from '../../drops/productDropRules';
import { entryModeOf, GIVEAWAY_LIMITS, type GiveawayRow } from './limits';
import { scheduleError } from './schedule';

/** The official rules are a template whose {{placeholders}} these fill. */

interface DropOfRules {
  title?: string;
  referral_bonus_cap?: number;
}

/**
 * Needs the g flag: matchAll throws without it, and replace would fill just the first placeholder.
 * Spaces inside the braces are allowed, as in {{ min_age }}.
 */
const PLACEHOLDER = /\{\{\s*(\w+)\s*\}\}/g;
const RULES_LEAST = 200;
const { priceRaiseDays, skillAttempts } = GIVEAWAY_LIMITS;

/**
 * A missing time prints as nothing, and text that doesn't parse is printed as it stands.
 */
const printed = (time?: string): string => (time ? (Number.isNaN(Date.parse(time)) ? time : `${istWhen(time, true)} IST`) : '');

/**
 * "Which colour?" with Red and Blue becomes "Which colour?" (choose from: Red / Blue); without
 * options the question stands alone.
 */
function skillText({ skill_question: question, skill_options = [] }: GiveawayRow): string | null {
  if (!question) return null;
  const choices = skill_options.filter(Boolean);
  return `"${question}"${choices.length > 0 ? ` (choose from: ${choices.join(' / ')})` : ''}`;
}

const UNANSWERED = 'Entrants without a correct answer by the draw are not included.';

/**
 * Both branches must return the same keys, since these are placeholder names too. A row without a
 * recognised mode gets the purchase-required wording, as entryModeOf falls back to that.
 */
function textsOf(row: GiveawayRow) {
  const n = row.entries_per_item ?? 1;
  const entries = `${n} ${entriesWord(n)}`;
  const skill = skillText(row);
  if (entryModeOf(row.entry_mode) === 'purchase_or_free') {
    return {
      entry_headline: '**NO PURCHASE NECESSARY TO ENTER OR WIN.** A purchase does not improve your chances beyond the per-person entry cap.',
      promo_nature: 'This is not a lottery, wager or game of chance played for money: no one pays to enter.',
      how_to_enter: [
        '- **Free entry (no purchase):** tap "Enter free" on the drop after reading these rules. 1 free entry per person.',
        `- **With a purchase:** each eligible item bought from this drop adds ${entries}. Every entry has the same weight as the free entry.`,
        '- Free entries are never affected by refunds.',
      ].join('\n'),
      skill_question: skill ? `${skill}. Answer it in the app.` : 'None for this draw.',
    };
  }
  return {
    entry_headline:
      '**A PURCHASE OF ELIGIBLE MERCH FROM THIS DROP IS REQUIRED TO ENTER, AND EVERY ENTRANT MUST ANSWER A SKILL QUESTION CORRECTLY.** Buying more cannot get you more than the per-person entry cap.',
    promo_nature: "Entries come only with purchases of the drop's merch at its normal price: you never pay anything extra for an entry, and there are no paid tickets.",
    how_to_enter: [
      `- **Purchase required:** each eligible item bought from this drop between the dates above adds ${entries}, added automatically after payment. There is no free entry route for this draw.`,
      '- **Skill question:** you must answer the skill question below correctly in the app for your entries to count.',
    ].join('\n'),
    skill_question: skill
      ? `${skill}. Answer it in the app after you buy (up to ${skillAttempts} tries). ${UNANSWERED}`
      : `A skill question is set before entries open. ${UNANSWERED}`,
  };
}

/**
 * Each key must be present even for an empty row, because problemsOfRules calls this with {} to
 * learn the known names. The number defaults match those in the settings readers, so change them
 * together. They use ?? so that a real 0, such as no alternates, is printed instead of the
 * default.
 */
export function rulesVarsFor(row: GiveawayRow, drop?: DropOfRules) {
  const worth = Number(row.retail_value);
  return {
    prize_title: row.prize_title ?? '',
    prize_description: row.prize_description || row.prize_title || '',
    retail_value: worth > 0 ? worth.toLocaleString('en-IN') : '',
    starts_at: printed(row.starts_at),
    ends_at: printed(row.ends_at),
    draw_at: printed(row.draw_at),
    entries_per_item: row.entries_per_item ?? 1,
    max_entries_per_user: row.max_entries_per_user ?? 10,
    referral_cap: drop?.referral_bonus_cap ?? 0,
    excluded_states: row.excluded_states?.filter(Boolean).join(', ') || 'none (subject to legal review)',
    claim_window_days: row.claim_window_days ?? 14,
    alternates_count: row.alternates_count ?? 3,
    min_age: row.min_age ?? 18,
    seed_hash: row.seed_hash || '(published when entries open)',
    drop_title: drop?.title || 'Quipzy',
    normal_pricing: `Linked merch is sold at its normal price. We do not raise prices for this draw: the price is recorded when an item is linked, and an item whose price went up in the ${priceRaiseDays} days before linking cannot be linked.`,
    ...textsOf(row),
  };
}

export function fillRules(row: GiveawayRow, drop?: DropOfRules): string {
  const values: Record<string, string | number> = rulesVarsFor(row, drop);
  // The replacement is a function, so a "$&" in a prize title is plain text, and filled values
  // aren't searched for placeholders again. With ??, an empty string or 0 still fills its place; a
  // name without a value stays as written.
  return (row.rules_md ?? '').replace(PLACEHOLDER, (whole, name: string) => String(values[name] ?? whole));
}

function problemsOfRules(rules: string, bought: boolean): string[] {
  // Text under 200 characters stops here with one message, since the finer checks would only add
  // noise to rules that aren't written yet.
  if (rules.trim().length < RULES_LEAST) return ['Write the official rules (use the template).'];
  const known = Object.keys(rulesVarsFor({}));
  // The set names a repeated unknown placeholder once.
  const unknown = new Set([...rules.matchAll(PLACEHOLDER)].map(([, name]) => name!).filter((name) => !known.includes(name)));
  const says = (phrase: RegExp) => phrase.test(rules);
  // These checks read the template before it is filled, so wording that a placeholder would bring
  // in is recognised by the placeholder's name.
  return [
    unknown.size > 0 && `Rules use unknown placeholders: ${[...unknown].map((name) => `{{${name}}}`).join(', ')}.`,
    bought &&
      says(/no purchase (is )?necessary/i) &&
      !rules.includes('{{entry_headline}}') &&
      'The rules still say "no purchase necessary". Reset them to the template for purchase-required draws.',
    bought &&
      !rules.includes('{{how_to_enter}}') &&
      !says(/purchase (is )?required/i) &&
      'The rules must state that a purchase is required (use the {{how_to_enter}} placeholder).',
  ].filter((problem) => problem !== false);
}

/** What is still missing before a giveaway may open; empty when nothing is. */
export function goLiveProblems(row: GiveawayRow, now = Date.now()): string[] {
  // A missing or unknown mode counts as purchase-required, so such a row needs a skill question
  // and a recorded legal review.
  const bought = entryModeOf(row.entry_mode) === 'purchase_only';
  const isShort = (text: string | null | undefined, least: number) => (text ?? '').trim().length < least;
  // Runs all the checks instead of stopping at the first, so the list can show several gaps
  // together. A check that finds nothing yields false or null, which the filter removes. The
  // schedule adds one message at most, because scheduleError stops at its first problem.
  return [
    isShort(row.prize_title, 3) && 'Add the prize title.',
    !(Number(row.retail_value) > 0) && 'Add the prize retail value.',
    !bought && !row.free_entry_enabled && 'The free entry route must be on ("No purchase necessary").',
    bought &&
      (isShort(row.skill_question, 5) || !(row.skill_answer_hash || row.skill_set)) &&
      'Purchase-required draws need a skill question with its correct answer.',
    bought && !row.legal_signoff_at && 'A Super Admin must record "Legal review done" before a purchase-required draw can go live.',
    ...problemsOfRules(row.rules_md ?? '', bought),
    !row.draw_at && 'Set the draw date.',
    Date.parse(row.ends_at ?? '') <= now && 'The end time is in the past.',
    scheduleError(row.starts_at, row.ends_at, row.draw_at),
  ].filter((problem): problem is string => Boolean(problem));
}
