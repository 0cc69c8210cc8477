import { cleanDeepLink } from './push/cleanDeepLink';
import { decidePush, HOME_TZ, type PushRefusal } from './push/decidePush';
import { categoryMeta } from '@/settings/push/pushCategories';
import { pushCopyIssues } from './push/pushCopy';
import { buildFcmMessage, type PushNotice } from './push/pushPayloads';
import { DEFAULT_PUSH_ADMIN } from '@/settings/push/pushPrefs';
import { type Database, sql } from './database';
import { friendshipOf, personById } from './families/people/people';
import { indiaDay } from './indiaDays';
import { pushPrefsOf } from './families/settings';
import type { NoticeCopy } from './noticeCopy';

export interface Notice {
  at: string;
  to: string;
  /** Why it was held back; null once it went out. */
  held: PushRefusal | 'copy' | null;
  /** When it is tried again. */
  retryAt: string | null;
  /** What Android phones would have got. */
  message: Omit<ReturnType<typeof buildFcmMessage>, 'token'>;
}

/** `from` is null for what nobody did, like winning a draw. */
export type Notify = (person: string, from: string | null, copy: NoticeCopy) => void;

const KEPT = 1000;

/** Nobody is unheard for a name like "raj.in", which reads like an address. */
const nameless = (text: string) => text.replace(/@[\w.]+/g, '@friend');

/** Direct messages are private words with a preview of their own; everything else minds its language. */
const isPresentable = ({ category, title, body }: PushNotice) =>
  category === 'dm' || pushCopyIssues(nameless(title), nameless(body)).length === 0;

/** What somebody wrote may shout; then the notice doesn't quote it. */
const presentable = (notice: PushNotice) => (isPresentable(notice) ? notice : { ...notice, body: 'Open Quipzy to see it.' });

/** The phone's notification library draws a notice from fields of its own names. */
const drawnFrom = ({ body, group }: Record<string, string>) => ({ message: body, ...(group && { threadIdentifier: group }) });

/** No notice leaves this server: `/mails` shows what would have gone out, and why the others were held back. */
export function createNotices(db: Database) {
  const notices: Notice[] = [];
  /** Notices of capped categories that went out: whose, and on which day. */
  let capped: { person: string; day: number }[] = [];

  const zoneOf = (person: string) =>
    db.get<{ tz: string }>(sql`select details ->> 'tz' as tz from push_tokens where person = ${person} order by at desc limit 1`)?.tz || HOME_TZ;

  function deliver(entry: Notice, person: string, notice: PushNotice): void {
    const { category } = notice;
    capped = capped.filter(({ day }) => day === indiaDay());
    const decision = decidePush({
      category,
      admin: DEFAULT_PUSH_ADMIN,
      prefs: pushPrefsOf(db, person),
      nowMs: Date.now(),
      tz: zoneOf(person),
      cappedToday: capped.filter((sent) => sent.person === person).length,
      deferQuiet: true,
    });
    entry.at = new Date().toISOString();
    entry.held = decision.send ? (isPresentable(notice) ? null : 'copy') : decision.reason;
    entry.retryAt = null;
    if (!entry.held && categoryMeta(category).capped) capped.push({ person, day: indiaDay() });
    if (decision.send || !decision.retryAt) return;
    const wait = decision.retryAt - Date.now();
    // Last night's seat is taken in the morning.
    if (notice.ttl !== undefined && wait > notice.ttl * 1000) return;
    entry.retryAt = new Date(decision.retryAt).toISOString();
    setTimeout(() => deliver(entry, person, notice), wait).unref();
  }

  const notify: Notify = (person, from, copy) => {
    if (from && (person === from || friendshipOf(db, person, from) === 'blocked')) return;
    const said = presentable(copy(personById(db, from ?? person)!));
    const notice = { ...said, link: cleanDeepLink(said.link) ?? undefined };
    const { data, android } = buildFcmMessage('', notice);
    const message = { data: { ...data, ...drawnFrom(data) }, android };
    const entry: Notice = { at: '', to: personById(db, person)!.username, held: null, retryAt: null, message };
    deliver(entry, person, notice);
    notices.unshift(entry);
    notices.length = Math.min(notices.length, KEPT);
  };
  return { notices, notify };
}
