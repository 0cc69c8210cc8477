/*
 * Turns a message into the one short line that stands for it. dmPreview gets the words from
 * previewOf and clips them last, so the "You: " prefix counts toward the length limit. previewOf
 * settles deleted messages and system lines itself and leaves the rest to describe, which chooses
 * its words by the kind that dmKind finds.
 */
import { clipLine } from '@/core/clipLine';
import { onOneLine } from '@/core/onOneLine';
import type { Message } from '@/core/records/message';
import { parseCallLine } from './callLines';
import { DM_DELETED_TEXT } from './dmRules';

/** A message on one line: in the inbox, on a banner. */

type DmKind =
  | 'invite' | 'court' | 'product' | 'post' | 'result' | 'image' | 'audio' | 'gif' | 'sticker' | 'text';

type Previewed = Pick<Message, 'content' | 'media_type' | 'media_meta' | 'deleted_at' | 'disappear_mode'>;

const MAX_LENGTH = 120;
const ONCE = '⏱ Message to view once';

const LABELS: Record<Exclude<DmKind, 'text'>, string> = {
  image: '📷 Photo',
  audio: '🎤 Voice note',
  gif: '🎞️ GIF',
  sticker: '✨ Sticker',
  invite: '🎮 Game invite',
  result: '🏆 Result card',
  court: '⚖️ Court verdict',
  product: '🛍️ Shared a product',
  post: '📝 Shared a post',
};

export function dmKind({ media_meta: meta, media_type: type }: Pick<Message, 'media_type' | 'media_meta'>): DmKind {
  // The order of the names decides when several cards are present: invite with post gives
  // 'invite'. A card also goes before media_type, so an image that carries a product is 'product'.
  const card = (['invite', 'court', 'product', 'post'] as const).find((name) => meta?.[name]);
  return card ?? (meta?.card === 'result' ? 'result' : (type ?? 'text'));
}

/** The text without what it replies to, on one line. */
export const dmBodyText = (text: string): string => onOneLine(text.replace(/^↪ @[^\n]*\n?/, ''));

function describe(message: Previewed): string {
  // Comes before the body is read, so view-once content stays out of the preview; a call line
  // keeps its own words.
  if (message.disappear_mode === 'view' && !parseCallLine(message.content)) return ONCE;
  const [kind, body] = [dmKind(message), dmBodyText(message.content)];
  if (kind === 'text') return body || 'Message';
  const label = LABELS[kind];
  if (kind === 'image' && body) return `📷 ${body}`;
  // A body that already opens with the label is kept whole, so "📝 Shared a post: hi" stays as it
  // is, while "hi" alone gives just the label.
  return (kind === 'product' || kind === 'post') && body.startsWith(label) ? body : label;
}

function previewOf(message: Previewed, mine: boolean): string {
  // Deletion is checked first, so it wins over system lines and the view-once text.
  if (message.deleted_at) return mine ? 'You deleted this message' : DM_DELETED_TEXT;
  if (message.media_meta?.system) return dmBodyText(message.content) || 'Chat settings changed';
  return `${mine ? 'You: ' : ''}${describe(message)}`;
}

export const dmPreview = (message: Previewed, mine: boolean): string => clipLine(previewOf(message, mine), MAX_LENGTH);
