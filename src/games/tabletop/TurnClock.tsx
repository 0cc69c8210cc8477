import { useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { G } from '@/games/rooms/lobby/gameLook';
import { useLatest } from '@/motion/useLatest';
import { F } from '@/ui/tokens';
import { playCue, timerCue, timerTier } from './boardCues';

interface TurnClockProps {
  /** By the phone's clock. */
  endsAt: number;
  mine: boolean;
  /** While others play. */
  color: string;
}

/** Just past the change of a second. */
const LATE_MS = 15;
const OWN = { calm: '#5CE07F', amber: G.warning, red: '#FF7A7A' } as const;

const secondsTo = (endsAt: number) => Math.max(0, Math.ceil((endsAt - Date.now()) / 1000));

/** The seconds left. It wakes once a second and ticks towards the end of one's own turn. */
export function TurnClock({ endsAt, mine, color }: TurnClockProps) {
  const [left, setLeft] = useState(() => secondsTo(endsAt));
  const isMine = useLatest(mine);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    let shown: number | null = null;
    const tick = () => {
      const now = secondsTo(endsAt);
      if (shown !== null && shown !== now) playCue(timerCue(now, isMine.current));
      shown = now;
      setLeft(now);
      if (now > 0) timer = setTimeout(tick, ((endsAt - Date.now()) % 1000) + LATE_MS);
    };
    tick();
    return () => clearTimeout(timer);
  }, [endsAt, isMine]);
  return (
    <Text accessibilityLabel={`${left} seconds left`} maxFontSizeMultiplier={1.2} style={[styles.text, { color: mine ? OWN[timerTier(left)] : left <= 3 ? G.warning : color }]}>
      {left < 100 ? `${left}s` : `${Math.floor(left / 60)}:${String(left % 60).padStart(2, '0')}`}
    </Text>
  );
}

const styles = StyleSheet.create({ text: { fontFamily: F.black, fontSize: 15, lineHeight: 19, fontVariant: ['tabular-nums'] } });
