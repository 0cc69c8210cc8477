/** How often a name may change. */
export interface ChangeLimit {
  /** Changes left in the current window. */
  remaining: number;
  max: number;
  windowDays: number;
  nextAvailableAt: string | null;
}

export interface NameLimits {
  username: ChangeLimit;
  displayName: ChangeLimit;
}

/** How long an old username stays its owner's, and old links to the profile still lead there. */
export const USERNAME_HOLD_DAYS = 14;

/** What holds as long as the server hasn't said. */
export const USUAL = { max: 2, windowDays: 15 };

/** The server named new accounts itself; giving up such a name costs nothing. */
export const isFreeUsernameChange = (username: string): boolean => !username || username.startsWith('roaster_');
export const isFreeNameChange = (name: string): boolean => name.trim() === '';

export const limitLocked = (limit: ChangeLimit | null | undefined, free: boolean): boolean =>
  Boolean(limit) && !free && limit!.remaining <= 0;

const dayInIndia = new Intl.DateTimeFormat('en-IN', { timeZone: 'Asia/Kolkata', day: 'numeric', month: 'short' });
export const shortDay = (time: string | number): string => dayInIndia.format(new Date(time));

const allowance = ({ max, windowDays }: typeof USUAL) => `${max} times in ${windowDays} days`;

/** The line under a name that can't be changed at will. */
export function limitHelper(limit: ChangeLimit | null | undefined, free: boolean): string | null {
  if (!limit) return null;
  if (limitLocked(limit, free)) {
    const day = limit.nextAvailableAt ? shortDay(limit.nextAvailableAt) : 'soon';
    return `You've used your ${limit.max} changes. Next change on ${day}`;
  }
  return `You can change this ${allowance(limit)}${free ? '' : ` · ${limit.remaining} left`}`;
}

export function usernameConfirmMessage(
  old: string,
  next: string,
  limit: ChangeLimit | null | undefined,
  free: boolean,
): string {
  const left = limit && !free ? ` (${Math.max(0, limit.remaining - 1)} left after this)` : '';
  const paragraphs = [`@${old} → @${next}`, `You can change your username ${allowance(limit ?? USUAL)}${left}.`];
  if (!free) {
    paragraphs.push(
      `@${old} is held for you for ${USERNAME_HOLD_DAYS} days so you can switch back. After that anyone can take it.`,
      `Old links to your profile redirect to @${next} for ${USERNAME_HOLD_DAYS} days.`,
    );
  }
  return paragraphs.join('\n\n');
}
