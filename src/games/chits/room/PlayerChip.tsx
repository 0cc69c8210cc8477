/*
 * Draws one player as a row with avatar, name, optional tag and picture, and points. The same
 * content goes into one of three shells. With a delta the row animates in as part of a round's
 * result, with onPress it becomes a button, and otherwise it is a plain view. A delta wins over
 * both the score and onPress, so a result row can't be picked.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import Animated, { FadeIn, FadeInUp } from 'react-native-reanimated';
import { fmtScore } from '@/games/results/fmtScore';
import { G } from '@/games/rooms/lobby/gameLook';
import { P } from '@/games/rooms/stage/stageLook';
import { PopIn } from '@/motion/PopIn';
import { ScorePop } from '@/motion/ScorePop';
import { Avatar } from '@/ui/Avatar';
import { useCalm } from '@/ui/calm';
import { F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';

interface PlayerChipProps {
  name: string;
  photo?: string | null;
  mine: boolean;
  bot?: boolean;
  tag?: string;
  /** What they held. */
  picture?: ReactNode;
  /**
   * Shown only while there is no delta. A score of 0 is shown too, since the test is for
   * undefined.
   */
  score?: number;
  /** Points won or lost in this round. */
  delta?: number;
  /** Its row, where the rows tell one after another what was won. */
  place?: number;
  /**
   * Leave it out for a player who may not be picked; the row then isn't a button at all.
   */
  onPress?: () => void;
}

/** From here a tall phone's spare height goes to the players. */
const ROOMY = 800;

/**
 * The sign is written here and fmtScore gets the bare amount, so -50 becomes a minus before the
 * formatted 50. Zero reads as +0.
 */
const signed = (points: number) => (points < 0 ? `-${fmtScore(-points)}` : `+${fmtScore(points)}`);

/** A player in a row; one may be picked. */
export function PlayerChip({ name, photo, mine, bot, tag, picture, score, delta, place = 0, onPress }: PlayerChipProps) {
  const calm = useCalm();
  // Read from the window on each render, so the row adapts when the height changes. At 800 or more
  // the avatar is 46 wide instead of 36 and the row at least 66 high instead of 50.
  const roomy = useWindowDimensions().height >= ROOMY;
  const inside = (
    <>
      <Avatar seed={name} url={photo} size={roomy ? 46 : 36} />
      <View style={styles.words}>
        <View style={styles.who}>
          <Text numberOfLines={1} style={styles.name}>
            {mine ? 'You' : name}
          </Text>
          {bot && (
            <Text allowFontScaling={false} style={styles.bot}>
              BOT
            </Text>
          )}
        </View>
        {tag && (
          <Text numberOfLines={2} style={styles.tag}>
            {tag}
          </Text>
        )}
      </View>
      {picture}
      {delta !== undefined ? (
        <PopIn delay={260 + 90 * place}>
          <Text style={[styles.score, delta < 0 && { color: P.softBad }]}>{signed(delta)}</Text>
        </PopIn>
      ) : (
        score !== undefined && <Text style={styles.score}>{fmtScore(score)}</Text>
      )}
    </>
  );
  const look = [styles.row, roomy && styles.roomy, mine && styles.on];
  // Tested against undefined because 0 is a result as well. Rows start 40 ms apart and their
  // points 90 ms apart: at place 2 the row enters after 80 ms and its points pop after 440. A calm
  // setting fades the row in without the upward entrance. The extra pop is for the player's own
  // row, when points really changed.
  if (delta !== undefined) {
    return (
      <Animated.View entering={(calm ? FadeIn : FadeInUp).duration(240).delay(40 * place)} style={look}>
        {inside}
        {mine && delta !== 0 && <ScorePop playOnMount text={signed(delta)} color={delta < 0 ? P.softBad : undefined} style={styles.pop} />}
      </Animated.View>
    );
  }
  // A row without an action stays a plain View, so it gives no touch feedback and isn't labelled
  // as something to pick.
  if (!onPress) return <View style={look}>{inside}</View>;
  return (
    <PressScale aria-label={`Pick ${name}`} feedback="tap" onPress={onPress} style={look}>
      {inside}
    </PressScale>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 50,
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 15,
    borderWidth: 2,
    borderColor: P.line,
    backgroundColor: 'rgba(14,20,28,0.72)',
  },
  roomy: { minHeight: 66, borderRadius: 18 },
  on: { borderColor: P.accent },
  words: { flex: 1, minWidth: 0 },
  who: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  bot: { paddingHorizontal: 5, paddingVertical: 1, overflow: 'hidden', borderRadius: 6, fontFamily: F.black, fontSize: 9.5, letterSpacing: 0.5, color: G.bgBottom, backgroundColor: G.cyan },
  name: { flexShrink: 1, fontFamily: F.heavy, fontSize: 15.5, color: '#FFFFFF' },
  tag: { fontFamily: F.semi, fontSize: 12.5, color: P.dim },
  pop: { right: 10 },
  score: { fontFamily: F.black, fontSize: 15, fontVariant: ['tabular-nums'], color: '#FFC93C' },
});
