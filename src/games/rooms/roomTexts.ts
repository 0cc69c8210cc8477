import { serverNow } from '@/core/serverClock';
import type { RematchMatch } from './roomRecords';

/** "You vs @a & @b", or with many "You vs @a, @b +3". */
export function vsLine({ others }: Pick<RematchMatch, 'others'>): string {
  const names = others.map(({ username }) => `@${username}`);
  return `You vs ${names.length > 2 ? `${names.slice(0, 2).join(', ')} +${names.length - 2}` : names.join(' & ')}`;
}

export function ago(isoTime: string, now = serverNow()): string {
  const seconds = Math.max(1, Math.floor((now - Date.parse(isoTime)) / 1000));
  if (Number.isNaN(seconds)) return '';
  if (seconds < 60) return 'just now';
  if (seconds < 3600) return `${Math.floor(seconds / 60)}m ago`;
  if (seconds < 86_400) return `${Math.floor(seconds / 3600)}h ago`;
  const days = Math.floor(seconds / 86_400);
  return days === 1 ? 'yesterday' : `${days}d ago`;
}
