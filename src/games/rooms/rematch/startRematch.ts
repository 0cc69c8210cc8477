import { RematchApi } from '../RematchApi';
import { createRoom } from './createRoom';

export interface Rematch {
  game: string;
  /** Null when no room could be made. */
  code: string | null;
  /** Whether somebody else had opened the room before. */
  existing?: boolean;
  invited?: number;
}

/** Everybody who asks for it ends up in one room: whoever is first opens it. */
export async function startRematch(matchId: string): Promise<Rematch> {
  const asked = await RematchApi.start(matchId);
  if (asked.code) return { game: asked.game, code: asked.code, existing: true, invited: 0 };
  const made = await createRoom(asked.game, asked.mode, asked.settings);
  if (!made) return { game: asked.game, code: null };
  const { game, code, existing, invited } = await RematchApi.start(matchId, made);
  return { game, code: code ?? made, existing, invited };
}

/** Null when nothing was played in that room. */
export async function rematchFromRoom(game: string, code: string): Promise<Rematch | null> {
  const matchId = await RematchApi.record(game, code);
  return matchId ? startRematch(matchId) : null;
}
