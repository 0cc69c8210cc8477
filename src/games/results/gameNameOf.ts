import type { ResultShare } from './resultRecord';

export function gameNameOf({ gameId, gameName }: Pick<ResultShare, 'gameId' | 'gameName'>): string {
  const given = gameName?.trim();
  if (given) return given;
  return gameId
    .split('.', 1)[0]!
    .replaceAll(/[-_]/g, ' ')
    .replaceAll(/\b[a-z]/g, (letter) => letter.toUpperCase());
}
