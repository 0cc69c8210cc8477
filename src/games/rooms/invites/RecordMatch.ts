import { useEffect } from 'react';
import { RematchApi } from '../RematchApi';

interface RecordMatchProps {
  game: string;
  code: string;
  /** Matches played in the room. */
  games?: number;
}

/** Tells the server that a match has ended, so that it can be played again later. */
export function RecordMatch({ game, code, games = 0 }: RecordMatchProps) {
  useEffect(() => void RematchApi.record(game, code).catch(() => {}), [game, code, games]);
  return null;
}
