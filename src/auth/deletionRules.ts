/*
 * Holds the wording and the decisions of account deletion: what goes, what stays, how errors and
 * dates read, and what the main button does. Nothing here keeps state or calls a server; the
 * screen passes in its step and the typed texts, and primaryAction works out the button afresh
 * each time. The code and the confirmation word are judged by the small helpers below, so the
 * button and the input rules agree.
 */
import { settings } from '@/platform/settings';

/**
 * Used both in the hint for confirm_required and in canConfirm, so the text asks for exactly the
 * word that is accepted.
 */
export const CONFIRM_WORD = 'DELETE';
/** Days between the request and the real deletion. */
export const GRACE_DAYS = 7;
/** Digits of the e-mailed code. */
export const CODE_LEN = 6;
export const SUPPORT_EMAIL = settings.supportEmail;

export const DELETED = [
  'Sign-in account and email',
  'Profile: username, name, photo, cover, bio, birthday, city, college, interests',
  'Posts, comments, reroasts and Buzz takes (anonymous ones too)',
  'Messages you sent in DMs and groups',
  'Photos, videos and voice notes you uploaded',
  'Friends, follows, blocks, Roast Match, Roast Card and squads',
  'Game history, scores, streaks, XP and leaderboard places',
  'Push tokens and notification settings',
] as const;

export const KEPT = [
  {
    what: 'Order and payment records, without your name or account',
    why: 'Indian tax and accounting law (up to 8 years)',
  },
  {
    what: 'Reports you filed or that were filed about you, without your identity',
    why: 'Safety and abuse investigations',
  },
  {
    what: 'Past usernames and display names',
    why: 'Impersonation and fraud checks; deleted 90 days after your account',
  },
  {
    what: 'A deletion receipt: a one-way code of your account id, the dates and how many items were removed',
    why: 'Proof that we deleted your data',
  },
] as const;

/**
 * Keyed by error code; a code without an entry gets the fallback of the caller.
 */
const ERRORS: Readonly<Record<string, string>> = {
  reauth_required: 'Please verify the code we email you again, then delete.',
  confirm_required: `Type ${CONFIRM_WORD} to confirm.`,
  staff_account: 'Staff accounts cannot be deleted in the app. Ask the owner to remove your staff role first.',
  rate_limited: 'Too many deletion requests today. Try again tomorrow.',
  not_ready: `In-app deletion is not switched on yet. Email ${SUPPORT_EMAIL} and we will delete your account.`,
  processing: 'Your account is being deleted right now and can no longer be restored.',
};

/**
 * The own-key check keeps inherited names such as toString from being taken for an entry. Null and
 * an empty code go straight to the fallback.
 */
export const deletionErrorMessage = (code: string | null | undefined, fallback: string): string =>
  code && Object.hasOwn(ERRORS, code) ? ERRORS[code]! : fallback;

/** Whether the profile waits for its deletion. */
export const pendingDeletion = (profile: { deletion_scheduled_for?: unknown } | null | undefined): boolean => {
  const date = profile?.deletion_scheduled_for;
  // An unreadable date counts as no pending deletion, so 'soon' gives false.
  return typeof date === 'string' && !Number.isNaN(Date.parse(date));
};

export function deletionDateLabel(iso: string | null | undefined): string {
  // The empty string makes an invalid date on purpose. Passing null on would give the first day of
  // 1970 instead.
  const date = new Date(iso ?? '');
  // Without a usable date the label names the grace period, which reads "in 7 days".
  if (Number.isNaN(date.getTime())) return `in ${GRACE_DAYS} days`;
  // Catches a failing formatter as well as a missing part, which the lookup below would trip over.
  try {
    // Takes the parts one by one to fix order and punctuation, whatever the locale's own pattern
    // is. No time zone is given, so the day is the local one of the device.
    const parts = new Intl.DateTimeFormat('en-IN', { weekday: 'short', day: 'numeric', month: 'short' }).formatToParts(date);
    const part = (type: string) => parts.find((each) => each.type === type)!.value;
    return `${part('weekday')}, ${part('day')} ${part('month')}`;
  } catch {
    // A plainer form without Intl, such as "Sat Mar 14 2026".
    return date.toDateString();
  }
}

/**
 * Spaces around the word are forgiven, other letter case is not.
 */
export const canConfirm = (text: string): boolean => text.trim() === CONFIRM_WORD;
/**
 * Strips before it cuts, so separators don't use up places: '12-34 56-78' becomes '123456'.
 */
export const cleanCode = (text: string): string => text.replace(/[^0-9]/g, '').slice(0, CODE_LEN);
/**
 * Extra digits don't make a code unready, as cleanCode has already cut them off. Pass the cleaned
 * text on, not the typed one.
 */
export const codeReady = (text: string): boolean => cleanCode(text).length === CODE_LEN;

export type DeletionStep = 'explain' | 'code-sent' | 'verified';

export interface DeletionAction {
  label: string;
  enabled: boolean;
  kind: 'email' | 'send' | 'verify' | 'delete';
}

/** What the main button does now. */
export function primaryAction(step: DeletionStep, hasEmail: boolean, confirmText: string, code: string): DeletionAction {
  // Comes before the steps, because without an address no code can be mailed, whatever the step
  // says.
  if (!hasEmail) return { label: 'Email a deletion request', enabled: true, kind: 'email' };
  if (step === 'explain') return { label: 'Email me a code', enabled: true, kind: 'send' };
  if (step === 'code-sent') return { label: 'Verify code', enabled: codeReady(code), kind: 'verify' };
  // Only 'verified' gets here. The button is shown at once but stays disabled until the word is
  // right.
  return { label: 'Delete my account', enabled: canConfirm(confirmText), kind: 'delete' };
}

/**
 * The id is encoded, so its characters can't break the query. Without an id the body ends after
 * the label, ready to be filled in by hand.
 */
export const mailtoDeletion = (accountId: string | null | undefined): string =>
  `mailto:${SUPPORT_EMAIL}?subject=Delete%20my%20account&body=Account%20ID:%20${encodeURIComponent(accountId ?? '')}`;
