import { StyleSheet, Text } from 'react-native';
import { clockText } from '@/games/frames/raceClock';
import { G } from '@/games/rooms/lobby/gameLook';
import { useSecondsLeft } from '@/games/rooms/stage/useSecondsLeft';
import { useTrigger } from '@/motion/useTrigger';
import { useNavFocused } from '@/ui/activity';
import { F } from '@/ui/tokens';
import { playCue, timerCue, timerTier } from './boardCues';

interface TurnClockProps {
  /** By the phone's clock. */
  endsAt: number;
  mine: boolean;
  /** While others play. */
  color: string;
}

const OWN = { calm: '#5CE07F', amber: G.warning, red: '#FF7A7A' } as const;

/** The seconds left. It wakes once a second and ticks towards the end of one's own turn. */
export function TurnClock({ endsAt, mine, color }: TurnClockProps) {
  const left = useSecondsLeft(endsAt, 0);
  const shown = useNavFocused();
  useTrigger(left, () => playCue(timerCue(left, mine && shown)));
  return (
    <Text accessibilityLabel={`${left} seconds left`} maxFontSizeMultiplier={1.2} style={[styles.text, { color: mine ? OWN[timerTier(left)] : left <= 3 ? G.warning : color }]}>
      {clockText(left)}
    </Text>
  );
}

const styles = StyleSheet.create({ text: { fontFamily: F.black, fontSize: 15, lineHeight: 19, fontVariant: ['tabular-nums'] } });
