/**
 * Turns a chat's disappearing mode into an expiry time, finds the messages that have passed
 * theirs, and words the notices and labels around it. The expiry leaves as ISO text from
 * `disappearExpiry`; `dropExpired` and `nextExpiryIn` read such text back from `expires_at`.
 * Callers pass in the current time, so nothing here reads a clock or keeps state.
 */
export const DISAPPEAR_MODES = ['off', '24h', '7d', '90d', 'view'] as const;
export const CHANNEL_DISAPPEAR_MODES = ['off', '24h', '7d', '90d'] as const;

export type DisappearMode = (typeof DISAPPEAR_MODES)[number];
type ChannelDisappearMode = (typeof CHANNEL_DISAPPEAR_MODES)[number];

/** Messages that go after viewing and that nobody opens still go after 30 days. */
const DISAPPEAR_SECONDS: Record<Exclude<DisappearMode, 'off'>, number> = {
  '24h': 86_400,
  '7d': 604_800,
  '90d': 7_776_000,
  view: 2_592_000,
};

export const VIEW_READ_GRACE_S = 300;
export const VIEW_CLOSE_GRACE_S = 5;
export const SCREENSHOT_NOTICE_EVERY_S = 15;

export const DISAPPEAR_LABEL: Record<DisappearMode, string> = {
  off: 'Off',
  '24h': '24 hours',
  '7d': '7 days',
  '90d': '90 days',
  view: 'After viewing',
};

export const DISAPPEAR_SHORT: Record<DisappearMode, string> = {
  off: 'off',
  '24h': '24h',
  '7d': '7d',
  '90d': '90d',
  view: 'after viewing',
};

const SOONEST_MS = 250;
/**
 * Timers hold their delay in a signed 32-bit number, about 24.8 days, and fire at once beyond it.
 * A 90-day wait is therefore cut short, and the caller has to ask again when its timer fires.
 */
const LONGEST_TIMER_MS = 2_147_000_000;

export interface Expiring {
  expires_at?: string;
}

export const isDisappearMode = (value: unknown): value is DisappearMode =>
  (DISAPPEAR_MODES as readonly unknown[]).includes(value);

export const isChannelDisappearMode = (value: unknown): value is ChannelDisappearMode =>
  (CHANNEL_DISAPPEAR_MODES as readonly unknown[]).includes(value);

export const toDisappearMode = (value: unknown): DisappearMode => (isDisappearMode(value) ? value : 'off');

/** When a message sent now in this mode goes. */
export const disappearExpiry = (mode: DisappearMode, now: number): string | null =>
  mode === 'off' ? null : new Date(now + DISAPPEAR_SECONDS[mode] * 1000).toISOString();

const actor = (username?: string | null) => `@${username || 'someone'}`;

export const disappearSystemText = (username: string | null | undefined, mode: DisappearMode): string =>
  mode === 'off'
    ? `${actor(username)} turned off disappearing messages`
    : `${actor(username)} turned on disappearing messages (${DISAPPEAR_SHORT[mode]})`;

export const protectSystemText = (username: string | null | undefined, on: boolean): string =>
  `${actor(username)} turned ${on ? 'on' : 'off'} screenshot protection`;

export const screenshotSystemText = (username?: string | null): string => `${actor(username)} took a screenshot`;

/**
 * NaN compares false with everything, so a message with no expiry, or an unreadable one, neither
 * expires nor sets a timer.
 */
const expiryOf = (message: Expiring) => (message.expires_at ? Date.parse(message.expires_at) : NaN);

export const isExpired = (message: Expiring, now: number): boolean => expiryOf(message) <= now;

/** The same list when nothing goes. */
export function dropExpired<M extends Expiring>(messages: readonly M[], now: number, keep?: (message: M) => boolean): readonly M[] {
  const left = messages.filter((message) => !isExpired(message, now) || keep?.(message));
  // The old array tells a caller that compares by identity that nothing changed.
  return left.length === messages.length ? messages : left;
}

/** How long a timer has to wait for the next message to go; null when none will. */
export function nextExpiryIn<M extends Expiring>(messages: readonly M[], now: number, skip?: (message: M) => boolean): number | null {
  let next = Infinity;
  for (const message of messages) {
    const expiry = expiryOf(message);
    // `skip` is asked only about a message that would otherwise be the soonest.
    if (expiry < next && !skip?.(message)) next = expiry;
  }
  // An expiry already past gives a negative wait, which is raised to 250 ms so that a timer can't
  // spin.
  return next === Infinity ? null : Math.min(Math.max(next - now, SOONEST_MS), LONGEST_TIMER_MS);
}

export function timeLeftLabel(expiresAt: string, now: number): string {
  const seconds = Math.floor((Date.parse(expiresAt) - now) / 1000);
  // Written as a negation so that NaN from an unreadable date also gives the empty label.
  if (!(seconds > 0)) return '';
  if (seconds < 60) return `${seconds}s`;
  if (seconds < 3600) return `${Math.floor(seconds / 60)}m`;
  if (seconds < 86_400) return `${Math.floor(seconds / 3600)}h`;
  // Units round down: 90,000 seconds, or 25 hours, shows as "1d".
  return `${Math.floor(seconds / 86_400)}d`;
}
