/*
 * Draws a round button that takes the reader back to the latest message, with a badge counting
 * what came in meanwhile. It has no visible state of its own: the parent mounts it and takes it
 * away, and that is what plays the entering and exiting animations. Press handling and the count
 * belong to the parent too.
 */
import { Text, View } from 'react-native';
import Animated, { FadeIn, FadeOut, ZoomIn, ZoomOut } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { useCalm } from '@/ui/calm';
import { dense } from '@/ui/fitText';
import { badgeText } from '@/ui/format';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useColors } from '@/ui/theme';
import { F, slopFor } from '@/ui/tokens';

/**
 * Feeds the width, the height, the radius and the touch slop, so a new size keeps the button round
 * and its touch area in step.
 */
const SIZE = 44;
const IN_MS = 160;
const OUT_MS = 120;

/**
 * Zooming is the usual pair, fading the one for `useCalm`. Both use the same times, so the choice
 * changes the kind of motion but not its length.
 */
const zooming = { entering: ZoomIn.duration(IN_MS), exiting: ZoomOut.duration(OUT_MS) };
const fading = { entering: FadeIn.duration(IN_MS), exiting: FadeOut.duration(OUT_MS) };

interface JumpButtonProps {
  /** Messages that came meanwhile. */
  missed: number;
  onPress: () => void;
}

/** Back to the newest message. */
export function JumpButton({ missed, onPress }: JumpButtonProps) {
  const styles = useStyles();
  const { text } = useColors();
  // Finishes the spoken label: 0 gives "Jump to latest message", 1 gives "Jump to latest, 1 new
  // message", 3 gives "Jump to latest, 3 new messages".
  const news = missed > 0 ? `, ${missed} new message${missed === 1 ? '' : 's'}` : ' message';
  return (
    <Animated.View {...(useCalm() ? fading : zooming)}>
      <PressScale aria-label={`Jump to latest${news}`} hitSlop={slopFor(SIZE)} onPress={onPress} style={styles.button}>
        <Icon name="chevron-down" size={22} color={text} />
        {missed > 0 && (
          <View style={styles.badge}>
            <Text {...dense} style={styles.count}>
              {badgeText(missed)}
            </Text>
          </View>
        )}
      </PressScale>
    </Animated.View>
  );
}

/**
 * The badge is 21 high and at least 21 wide, so a single digit sits in a circle, while longer text
 * widens it into a pill. It is absolute and hangs over the corner without moving the icon.
 */
const useStyles = makeStyles((c) => ({
  button: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    backgroundColor: c.elevated,
    boxShadow: '0px 4px 14px rgba(0,0,0,0.18)',
  },
  badge: {
    position: 'absolute',
    top: -7,
    right: -5,
    minWidth: 21,
    height: 21,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 5,
    borderRadius: 11,
    backgroundColor: c.primary,
  },
  count: { fontFamily: F.black, fontSize: 12, lineHeight: 16, color: c.onPrimary },
}));
