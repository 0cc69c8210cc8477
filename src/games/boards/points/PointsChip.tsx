/*
 * Shows the user's points in a pill that opens the leaderboard when pressed. The number comes from
 * the all-time board of friends, with the fallback standing in until that board has an own entry.
 * Each time the screen gains focus, the board is asked again after the transition. Smaller numbers
 * roll in an odometer and larger ones are abbreviated, but the spoken label has the points in
 * full.
 */
import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { QZIcon } from '@/art/QZIcon';
import { useLoad } from '@/core/cache/useLoad';
import { Leaderboard, lbKey } from '@/core/play/leaderboard';
import { fmtPoints, fmtShort } from '@/core/play/pointsText';
import { pushOnce } from '@/nav/pushOnce';
import { Odometer } from '@/ui/Odometer';
import { Pop } from '@/ui/Pop';
import { afterTransition, useScreenFocused } from '@/ui/screenHooks';
import { makeStyles } from '@/ui/theme';
import { F, radius, slopFor } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';

/**
 * The last number that rolls: 9999 still uses the odometer, while 12399 is shortened to 12.3k.
 */
const ROLLS_UNTIL = 9999;
const SIZES = { md: { height: 44, icon: 17, digits: 14 }, sm: { height: 32, icon: 15, digits: 12 } } as const;

interface PointsChipProps {
  /** Until the board knows better. */
  fallback: number;
  size?: 'md' | 'sm';
}

/** The user's own points; they lead to the board. */
export function PointsChip({ fallback, size = 'md' }: PointsChipProps) {
  const styles = useStyles();
  // The key is the one usePointsBoard builds for friends and all time.
  const { data, silent } = useLoad(lbKey('friends', 'all'), () => Leaderboard.board('friends', 'all'));
  const focused = useScreenFocused();
  // What afterTransition returns is handed to React as the cleanup of the effect; without focus
  // nothing is scheduled.
  useEffect(() => (focused ? afterTransition(() => void silent()) : undefined), [focused, silent]);

  // A real 0 must win over the fallback, hence ?? and not ||: 0 on the board with a fallback of
  // 500 shows 0. Negative points are shown as 0.
  const points = Math.max(0, data?.me?.points ?? fallback);
  // The height is also the minimum width, so a single digit can't make the chip narrower than it
  // is tall.
  const { height, icon, digits } = SIZES[size];
  return (
    <PressScale
      scaleTo={0.97}
      accessibilityLabel={`${fmtPoints(points)} points. Open leaderboard`}
      hitSlop={slopFor(height)}
      onPress={() => pushOnce('/leaderboard')}
      style={[styles.chip, { height, minWidth: height, borderWidth: size === 'md' ? 2 : 1.5 }]}
    >
      <QZIcon name="trophy" size={icon} />
      {points <= ROLLS_UNTIL ? (
        <View {...HIDDEN_ART}>
          <Odometer value={points} size={digits} style={styles.points} />
        </View>
      ) : (
        <Pop trigger={points}>
          <Text maxFontSizeMultiplier={1.2} style={[styles.points, { fontSize: digits }]}>
            {fmtShort(points)}
          </Text>
        </Pop>
      )}
    </PressScale>
  );
}

const useStyles = makeStyles((c) => ({
  chip: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4, paddingHorizontal: 10, borderRadius: radius.pill, borderColor: c.border, backgroundColor: c.surface },
  points: { fontFamily: F.black, color: c.text },
}));
