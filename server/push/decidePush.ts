import { categoryMeta, type PushCategory } from '@/settings/push/pushCategories';
import type { PushAdmin, PushPrefs } from '@/settings/push/pushPrefs';

export const HOME_TZ = 'Asia/Kolkata';
export const HOME_OFFSET_MIN = 330;

const MINUTE = 60_000;
const DAY_MIN = 1440;

export interface PushDecisionInput {
  category: PushCategory;
  admin: PushAdmin;
  prefs: PushPrefs;
  nowMs: number;
  /** The user's time zone. */
  tz: string;
  /** Written by the operator, not caused by another user or an event. */
  campaign?: boolean;
  /** What this user already got today: campaigns, and notices of capped categories. */
  campaignsToday?: number;
  cappedToday?: number;
  /** Skips quiet hours and both caps. */
  ignoreCaps?: boolean;
  /** Asks when to try again instead of dropping the notice in quiet hours. */
  deferQuiet?: boolean;
}

export type PushRefusal = 'killed' | 'category_off' | 'opted_out' | 'quiet' | 'campaign_cap' | 'cap';
type PushDecision = { send: true } | { send: false; reason: PushRefusal; retryAt?: number };

/** How many minutes a zone's clocks are ahead of UTC at that instant. */
export function tzOffsetMin(ms: number, timeZone: string): number {
  if (timeZone === HOME_TZ) return HOME_OFFSET_MIN;
  try {
    const parts = new Intl.DateTimeFormat('en-US', {
      timeZone,
      hourCycle: 'h23',
      year: 'numeric',
      month: 'numeric',
      day: 'numeric',
      hour: 'numeric',
      minute: 'numeric',
    }).formatToParts(ms);
    const part = (type: Intl.DateTimeFormatPartTypes) => Number(parts.find((found) => found.type === type)?.value);
    const local = Date.UTC(part('year'), part('month') - 1, part('day'), part('hour'), part('minute'));
    const offset = Math.round((local - Math.floor(ms / MINUTE) * MINUTE) / MINUTE);
    return Number.isFinite(offset) ? offset : HOME_OFFSET_MIN;
  } catch {
    return HOME_OFFSET_MIN;
  }
}

const intoDay = (minutes: number) => ((minutes % DAY_MIN) + DAY_MIN) % DAY_MIN;

/** Equal ends make no window at all. */
function isWithin({ quietStart: start, quietEnd: end }: Pick<PushPrefs, 'quietStart' | 'quietEnd'>, minute: number): boolean {
  return start <= end ? start <= minute && minute < end : minute >= start || minute < end;
}

/** Whether a notice goes out now. The first rule that applies decides. */
export function decidePush(input: PushDecisionInput): PushDecision {
  const { category, admin, prefs, nowMs, campaign = false, campaignsToday = 0, cappedToday = 0 } = input;
  const refuse = (reason: PushRefusal): PushDecision => ({ send: false, reason });

  if (!admin.enabled) return refuse('killed');
  if (!admin.cats[category]) return refuse('category_off');
  if (!prefs.cats[category]) return refuse('opted_out');
  if (input.ignoreCaps) return { send: true };

  const { quietExempt, capped } = categoryMeta(category);
  if (!quietExempt) {
    const now = Math.floor(nowMs / MINUTE);
    const minute = intoDay(now + tzOffsetMin(nowMs, input.tz));
    const quiet = prefs.quietOn && isWithin(prefs, minute) ? prefs : campaign && isWithin(admin, minute) ? admin : null;
    if (quiet) {
      if (!input.deferQuiet) return refuse('quiet');
      const wait = intoDay(quiet.quietEnd - minute) || DAY_MIN;
      return { send: false, reason: 'quiet', retryAt: (now + wait) * MINUTE };
    }
  }

  if (campaign && campaignsToday >= admin.campaignDailyCap) return refuse('campaign_cap');
  if (capped && cappedToday >= admin.dailyCap) return refuse('cap');
  return { send: true };
}
