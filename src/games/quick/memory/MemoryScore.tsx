/*
 * Works out the score from the board and the seconds left, and reports it from an effect on mount
 * and whenever the number changes. The effect event keeps a new onScore function from causing
 * another report.
 */
import { useEffect, useEffectEvent } from 'react';
import { useMiniSecondsLeft } from '../../minigames/miniClock';
import { ScorePill } from '../../minigames/ScorePill';
import { type MemoryBoard, memoryScore } from './memoryRules';

/** Apart from the cards, which a second of the clock doesn't concern. */
export function MemoryScore({ st, combo, onScore }: { st: MemoryBoard; combo: number; onScore: (score: number) => void }) {
  const score = memoryScore(st, useMiniSecondsLeft());
  const tell = useEffectEvent(onScore);
  useEffect(() => tell(score), [score]);
  return <ScorePill score={score} combo={combo} extra={`Pairs ${st.pairsFound}/${st.cards.length / 2}`} />;
}
