import { clipLine } from '@/core/clipLine';
import { onOneLine } from '@/core/onOneLine';
import type { PushCategory } from '@/settings/push/pushCategories';
import { PUSH_BODY_MAX, PUSH_TITLE_MAX } from './pushCopy';
import { wholeWithin } from '@/settings/push/wholeWithin';

/** One notice to deliver. */
export interface PushNotice {
  /** What kind of message it is for the phone. */
  type?: string;
  category: PushCategory;
  title: string;
  body: string;
  /** The path in the app that it opens. */
  link?: string;
  image?: string;
  /** A later notice with the same tag takes its place. */
  tag?: string;
  /** Notices of one group show together. */
  group?: string;
  campaignId?: string;
  /** More fields for the phone. */
  data?: Readonly<Record<string, string>>;
  /** For how many seconds it may still be delivered. */
  ttl?: number;
}

const HIGH_PRIORITY_CATEGORIES: readonly PushCategory[] = ['call', 'dm', 'invite'];

const SHOWN_TITLE_MAX = 65;
const SHOWN_BODY_MAX = 240;
const KEY_MAX = 64;
const RING_S = 40;
const DAY_S = 86_400;

const wording = ({ title, body }: PushNotice) => ({ title: clipLine(title, SHOWN_TITLE_MAX), body: clipLine(body, SHOWN_BODY_MAX) });

/** Only what is set. */
const given = (fields: Record<string, string | undefined>) =>
  Object.fromEntries(Object.entries(fields).filter((field): field is [string, string] => Boolean(field[1])));

/** For Android. Everything travels in `data`, so that the app draws the notice itself. */
export function buildFcmMessage(token: string, notice: PushNotice) {
  const { type, category, link, image, campaignId: cid } = notice;
  const [tag, group] = [notice.tag?.slice(0, KEY_MAX), notice.group?.slice(0, KEY_MAX)];
  const lifetime = category === 'call' ? RING_S : DAY_S;
  return {
    token,
    data: { type: type ?? 'notify', cat: category, ...wording(notice), ...given({ link, image, tag, group, cid }), ...notice.data },
    android: {
      priority: HIGH_PRIORITY_CATEGORIES.includes(category) ? 'HIGH' : 'NORMAL',
      ttl: `${wholeWithin(notice.ttl, 0, 28 * DAY_S, lifetime)}s`,
      ...given({ collapse_key: tag }),
    },
  };
}

/** For Apple's phones. */
export function buildApnsPayload(notice: PushNotice) {
  const { category, link, image, group, campaignId: cid } = notice;
  return {
    aps: {
      alert: wording(notice),
      sound: 'default',
      'mutable-content': image ? 1 : 0,
      ...given({ 'thread-id': group }),
      'interruption-level': category === 'call' || category === 'dm' ? 'time-sensitive' : 'active',
    },
    cat: category,
    ...given({ link, image, cid }),
    ...notice.data,
  };
}

interface DmPreview {
  from: string;
  text?: string | null;
  media?: string | null;
  /** The chat keeps its words to itself. */
  protected?: boolean;
}

const NEW_MESSAGE = 'New message';
const MEDIA_LINES = new Map([
  ['image', '📷 Photo'],
  ['video', '🎥 Video'],
  ['audio', '🎤 Voice note'],
]);

const holdsCode = (line: string) => /(?<!\d)\d{4,8}(?!\d)/.test(line) && /otp|code|pin|password/i.test(line);

/** What a message may show on a locked phone. */
export function pushDmPreview({ from, text, media, protected: isProtected }: DmPreview): { title: string; body: string } {
  const title = clipLine(from || 'Someone', PUSH_TITLE_MAX);
  const line = onOneLine(text ?? '');
  if (isProtected || holdsCode(line)) return { title, body: NEW_MESSAGE };
  return { title, body: line ? clipLine(line, PUSH_BODY_MAX) : (MEDIA_LINES.get(media ?? '') ?? NEW_MESSAGE) };
}
