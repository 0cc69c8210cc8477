import { minutesAndSeconds } from '@/core/time';

/** Short texts that stand for chat media. */

/** Minutes and seconds, to the nearest second; minutes go on past 59. */
export const fmtDuration = (ms: number): string => minutesAndSeconds(Math.max(0, Math.round(ms / 1000)));

const LABELS = new Map<unknown, string>([
  ['image', '📷 Photo'],
  ['audio', '🎤 Voice note'],
  ['gif', 'GIF'],
  ['sticker', 'Sticker'],
]);

const mediaLabel = (type: string | null | undefined): string => LABELS.get(type) ?? '';

/** What a quoted message shows. */
export const quoteText = (message: { content?: string | null; media_type?: string | null }): string =>
  message.content?.trim() || mediaLabel(message.media_type);
