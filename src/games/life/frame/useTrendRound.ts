import { useState } from 'react';
import { isRecord } from '@/core/records/readers';
import { gameTitle } from '../../catalogue/gameTitle';
import { lifeGameById } from '../../catalogue/lifeGames';
import { useAutoSave, useRestored } from '../../saves/saveHooks';
import { sameSession } from '@/core/session/epoch';
import { endOfIstDay } from '../../puzzles/dayKeys';
import { trendDay } from '../lifeDay';
import { lifeSaveKey, loadDaily, markFinished, saveDaily } from '../lifeSaves';

interface RoundEnd {
  bucket: number;
  buckets: number;
  score: number;
}

/** The life of a round: taken up where it was left today, kept while it is played, recorded once. Practice leaves no trace. */
export function useTrendRound<State extends object>(game: string, practice: number | null, read: (stored: Record<string, unknown>) => State | null) {
  const [day] = useState(trendDay);
  const [isMine] = useState(sameSession);
  const snapshot = useRestored(lifeSaveKey(game));
  const [start] = useState<State | null>(() => {
    if (practice !== null) return null;
    const finished = loadDaily(game, day);
    if (isRecord(finished)) return read(finished);
    const kept = snapshot?.state;
    return isRecord(kept) && kept.day === day ? read(kept) : null;
  });
  const finish = (state: State, { bucket, buckets, score }: RoundEnd) => {
    if (practice !== null || !isMine()) return;
    saveDaily(game, day, { day, ...state });
    markFinished(game, day, bucket, buckets, score);
  };
  return { day, seed: practice ?? day, start, finish };
}

/** Keeps today's unfinished round; null while there is nothing to come back to. */
export function useTrendSave(game: string, practice: boolean, state: { day: number } | null): void {
  const meta = { route: `/life/${game}`, title: gameTitle(game), emoji: lifeGameById(game)?.emoji, until: state ? endOfIstDay(state.day) : undefined };
  useAutoSave(lifeSaveKey(game), meta, practice ? undefined : state);
}
