/*
 * Draws one square of the ticket, either a blank or a number that can be pressed. The square keeps
 * no marks itself: a press goes up through onPress, and the mark shows once daubed comes back
 * true. Only then do the squash, the ink and the splash follow.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Animated from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { DaubSplash } from '@/motion/DaubSplash';
import { useShake } from '@/motion/useShake';
import { useSquash } from '@/motion/useSquash';
import { useTrigger } from '@/motion/useTrigger';
import { F } from '@/ui/tokens';

interface CellProps {
  /** 0 for a blank. */
  n: number;
  /**
   * May be true for a number that wasn't called, as with the bonus mark.
   */
  daubed: boolean;
  called: boolean;
  /**
   * Should be the same function on each render, or the memo below no longer spares the ticket's
   * cells a redraw.
   */
  onPress: (n: number) => void;
  /** One of the Centre Three. */
  centre: boolean;
  /** Its mirror is on the ticket, too. */
  paired: boolean;
  /** Holds the bonus mark. */
  free: boolean;
}

const GREEN = '#58CC02';
const YELLOW = '#FFC21A';

/** One number of a ticket. */
export const Cell = memo(function Cell(props: CellProps) {
  // The choice is made out here so that blanks don't set up the animation hooks, which NumberCell
  // has to run unconditionally.
  return props.n === 0 ? <View style={[styles.cell, styles.blank]} /> : <NumberCell {...props} />;
});

function NumberCell({ n, daubed, called, onPress, centre, paired, free }: CellProps) {
  const { style: shaking, shake } = useShake();
  const { style: squashing, bump } = useSquash();
  // The trigger also reacts when daubed turns false, as with a new game on the same cell, and then
  // nothing should squash.
  useTrigger(daubed, () => daubed && bump(0.2));
  // Marked is asked first, so a bonus mark on an uncalled number isn't read out as not called yet.
  const state = daubed ? 'marked' : called ? 'called, tap to mark' : 'not called yet';
  const press = () => {
    // The shake doesn't hold the press back, because an uncalled number may be just what the
    // player picks for the bonus mark.
    if (!called && !daubed) shake(4);
    onPress(n);
  };
  // Shake and squash each have a view of their own, so neither animated style can override the
  // other.
  return (
    <Animated.View style={[styles.fill, shaking]}>
      <Animated.View style={[styles.fill, squashing]}>
        <Pressable
          role="button"
          aria-label={`${n}, ${state}${free ? ', bonus mark' : ''}`}
          aria-selected={daubed}
          aria-pressed={daubed}
          onPress={press}
          style={({ pressed }) => [
            styles.cell,
            styles.number,
            called && !daubed && styles.called,
            centre && styles.centre,
            free && styles.free,
            pressed && { transform: [{ scale: 0.96 }] },
          ]}
        >
          {daubed && (
            <Svg aria-hidden width="100%" height="100%" viewBox="0 0 40 40" preserveAspectRatio="none" style={styles.ink}>
              <Path d="M20 3C28 1 37 8 37 19S30 37 20 37 3 30 3 20 12 5 20 3Z" fill={free ? YELLOW : GREEN} opacity={0.92} />
            </Svg>
          )}
          <Text allowFontScaling={false} style={styles.text}>
            {n}
          </Text>
          <Text aria-hidden allowFontScaling={false} style={styles.mark}>
            {free && '⭐'}
            {paired && '💞'}
          </Text>
        </Pressable>
        <DaubSplash trigger={daubed ? 1 : 0} dots={6} size={30} color={free ? YELLOW : GREEN} />
      </Animated.View>
    </Animated.View>
  );
}

/**
 * Later styles win where they overlap: a called number of the Centre Three keeps the yellow ground
 * but takes the purple border.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  cell: { flex: 1, borderRadius: 8 },
  blank: { backgroundColor: '#F3DFB8' },
  number: { alignItems: 'center', justifyContent: 'center', borderWidth: 1.5, borderColor: '#E5CDA8', backgroundColor: '#FFFFFF' },
  called: { borderWidth: 3, borderColor: '#FF7A1A', backgroundColor: YELLOW },
  centre: { borderWidth: 2.5, borderColor: '#8C54E6' },
  free: { backgroundColor: '#FFF3C9' },
  ink: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  text: { fontFamily: F.display, fontSize: 18, lineHeight: 22, color: '#081216' },
  mark: { position: 'absolute', top: -1, right: 0, fontSize: 9.5, lineHeight: 13 },
});
