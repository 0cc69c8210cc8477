/*
 * Draws one player's line in the list: picture, name, hearts and score. The caller supplies the
 * state as plain values, so memo can skip rows whose player has not changed. Being on turn adds a
 * green frame and a short nudge, and being out fades the row.
 */
import { memo, useEffect } from 'react';
import { StyleSheet, Text } from 'react-native';
import Animated from 'react-native-reanimated';
import { fmtScore } from '@/games/results/fmtScore';
import { P } from '@/games/rooms/stage/stageLook';
import { useSquash } from '@/motion/useSquash';
import { Avatar } from '@/ui/Avatar';
import { F, radius } from '@/ui/tokens';

interface PlayerRowProps {
  name: string;
  id: string;
  photo?: string | null;
  out: boolean;
  onTurn: boolean;
  /**
   * Ready to print; the row does not count or check it.
   */
  hearts: string;
  points: number;
}

export const PlayerRow = memo(function PlayerRow({ id, photo, name, out, onTurn, hearts, points }: PlayerRowProps) {
  const { style, nudge } = useSquash();
  useEffect(() => {
    // Runs when the turn arrives, and also on mount if the player is already on turn; losing the
    // turn causes no movement.
    if (onTurn) nudge(1.06);
  }, [onTurn, nudge]);
  return (
    <Animated.View style={[styles.row, onTurn && styles.on, out && styles.out, style]}>
      <Avatar seed={id} url={photo} size={28} />
      <Text numberOfLines={1} maxFontSizeMultiplier={1.4} style={styles.name}>
        {name}
      </Text>
      <Text allowFontScaling={false} style={styles.hearts}>
        {hearts}
      </Text>
      <Text maxFontSizeMultiplier={1.4} style={styles.points}>
        {fmtScore(points)}
      </Text>
    </Animated.View>
  );
});

/**
 * The row has a transparent border from the start, so the green one on a turn does not shift the
 * contents.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 38, paddingLeft: 8, paddingRight: 12, borderRadius: radius.sm, borderWidth: 2, borderColor: 'transparent', backgroundColor: P.card },
  on: { borderColor: '#7CD838', backgroundColor: '#1F3A17' },
  out: { opacity: 0.4 },
  name: { flex: 1, minWidth: 0, fontFamily: F.heavy, fontSize: 15, lineHeight: 20, color: '#FFFFFF' },
  hearts: { fontSize: 13 },
  points: { minWidth: 48, fontFamily: F.black, fontSize: 15, textAlign: 'right', color: '#FFC93C' },
});
