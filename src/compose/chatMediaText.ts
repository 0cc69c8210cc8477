/** Short texts that stand for chat media. */

/** Minutes and seconds, to the nearest second; minutes go on past 59. */
export function fmtDuration(ms: number): string {
  const seconds = Math.max(0, Math.round(ms / 1000));
  return `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;
}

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
