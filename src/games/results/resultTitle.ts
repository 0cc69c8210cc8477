import type { ResultCardContent } from './resultRecord';

/** One line for a list of chats: what was played, and how it went. */
export function resultTitle({ gameName, headline, bigStat }: ResultCardContent): string {
  if (!headline.includes(gameName)) return `${gameName} · ${headline}`;
  return bigStat ? `${gameName} · ${bigStat.value} ${bigStat.label.toLowerCase()}` : headline;
}
