/*
 * Draws a wrapping row of reaction chips and reports each tap to the parent. The row owns a single
 * burst that its chips share: a chip measures its icon in the window and calls `fire` with the
 * centre, and the portal shows the burst's node while it is active. Which chip is on follows from
 * `mine` alone, so a tap changes no selection here; the parent has to pass the new value back.
 */
import { type ComponentRef, memo, useRef } from 'react';
import { Text, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { BuzzIcon, REACTION_ICON } from '@/art/BuzzIcon';
import { useWindowBurst } from '@/feed/reactions/WindowBurst';
import { useCalm } from '@/ui/calm';
import { dense } from '@/ui/fitText';
import { InlinePortal } from '@/ui/layers/overlay';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F, radius, slopFor } from '@/ui/tokens';
import { ORANGE } from '../../board/boardColors';
import { kCount } from '../../board/kCount';
import { type BuzzOpinion, isPositiveReaction } from '../../buzzReactions';
import { buzzWarm } from '../../buzzWarm';

/**
 * Serves both as the minimum height of a chip and as the input for its hit slop, so the two stay
 * in step.
 */
const CHIP_H = 44;

interface SayingChipsProps {
  opinions: readonly BuzzOpinion[];
  /**
   * With null no chip is drawn as chosen.
   */
  mine: string | null;
  /** Every tap; that on the own pick takes it back. */
  onReact: (reaction: string) => void;
}

/** What one can say about a page with a tap. */
export const SayingChips = memo(function SayingChips({ opinions, mine, onReact }: SayingChipsProps) {
  const styles = useStyles();
  const { fire, node, active } = useWindowBurst();
  return (
    <View style={styles.row}>
      {opinions.map((o) => (
        <SayingChip key={o.reaction} o={o} on={o.reaction === mine} onReact={onReact} fire={fire} />
      ))}
      <InlinePortal visible={active}>{node}</InlinePortal>
    </View>
  );
});

interface SayingChipProps {
  o: BuzzOpinion;
  on: boolean;
  onReact: (reaction: string) => void;
  fire: ReturnType<typeof useWindowBurst>['fire'];
}

const SayingChip = memo(function SayingChip({ o: { reaction, emoji, label, count }, on, onReact, fire }: SayingChipProps) {
  const styles = useStyles();
  const calm = useCalm();
  // Sits on the plain outer view, while the scale works on the view inside it, so the pop does not
  // alter the measured frame.
  const icon = useRef<ComponentRef<typeof View>>(null);
  const scale = useSharedValue(1);
  const popping = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  const hot = isPositiveReaction(reaction);

  // A tap on the chosen chip makes a small dip to 0.82 and back. A tap on another one squeezes it
  // to 0.6, lets it spring past full size and fires the burst. Under `calm` both are skipped, but
  // the reaction is still reported.
  const press = () => {
    if (!calm && on) scale.set(withSequence(withTiming(0.82, { duration: 70 }), withTiming(1, { duration: 150 })));
    if (!calm && !on) {
      scale.set(withSequence(withTiming(0.6, { duration: 70 }), withSpring(1, { damping: 5, stiffness: 340, mass: 0.6 })));
      icon.current?.measureInWindow((x, y, width, height) => {
        // Without a width there is no laid-out icon to aim at, so no burst is fired. An icon 22
        // wide at x = 100 gives a centre of 111.
        if (width > 0) fire(x + width / 2, y + height / 2, { emoji });
      });
    }
    onReact(reaction);
  };
  // A count of 0 and the hint on a chip that is not on become false and drop out. A chosen chip
  // "Fire" with 3 reads "Fire, 3, your pick. Tap to remove".
  const spoken = [label, count > 0 && count, on && 'your pick. Tap to remove'].filter(Boolean).join(', ');
  return (
    <PressScale
      aria-selected={on}
      aria-label={spoken}
      feedback="none"
      hitSlop={slopFor(CHIP_H)}
      onPress={press}
      style={[styles.chip, on && (hot ? styles.hotOn : styles.softOn)]}
    >
      <View ref={icon} collapsable={false}>
        <Animated.View style={popping}>
          <BuzzIcon name={REACTION_ICON[reaction] ?? 'r-love'} size={22} />
        </Animated.View>
      </View>
      <Text {...dense} style={[styles.label, !hot && styles.soft, on && (hot ? styles.hotText : styles.softOnText)]}>
        {label}
      </Text>
      {count > 0 && (
        <Text {...dense} style={[styles.count, on && hot && styles.hotText]}>
          {kCount(count)}
        </Text>
      )}
    </PressScale>
  );
});

const useStyles = makeStyles((c, scheme) => {
  const warm = buzzWarm(scheme, c);
  return {
    row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
    chip: {
      minHeight: CHIP_H,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 7,
      paddingHorizontal: 12,
      borderRadius: radius.pill,
      borderWidth: 1.5,
      borderColor: warm.softChipLine,
      backgroundColor: warm.softChipBg,
    },
    hotOn: { borderColor: ORANGE, backgroundColor: warm.hotBg },
    softOn: { borderColor: warm.softOnLine, backgroundColor: warm.softOnBg },
    label: { fontFamily: F.heavy, fontSize: 14.5, color: c.text },
    soft: { color: c.textMuted },
    hotText: { color: warm.hotInk },
    softOnText: { color: c.textBody },
    count: { fontFamily: F.semi, fontSize: 13, color: c.textMuted },
  };
});
