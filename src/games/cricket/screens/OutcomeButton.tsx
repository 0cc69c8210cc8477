/*
 * Draws one outcome as a coloured button with its label and the points it would pay, and reports a
 * press with its id. The parent owns the choice: picked and disabled come in as props. The only
 * state here is a shared value that springs between 0 and 1 as picked changes and drives the lift.
 */
import { memo, useEffect } from 'react';
import { StyleSheet, Text } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { unitFor } from '@/core/play/pointsText';
import { fitOne } from '@/ui/fitText';
import { F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { type Outcome, OUTCOME_LABEL, POINTS } from '../cricketView';
import { INK_ON, OUTCOME_COLOUR } from './outcomeColour';

interface OutcomeButtonProps {
  id: Outcome;
  picked: boolean;
  disabled: boolean;
  width: number;
  mult: number;
  onPress: (id: Outcome) => void;
}

/**
 * memo spares a render only while onPress keeps its identity, so a parent that passes a new
 * function each time loses the benefit.
 */
export const OutcomeButton = memo(function OutcomeButton({ id, picked, disabled, width, mult, onPress }: OutcomeButtonProps) {
  // Starts at the end value for its props, so a button that mounts as picked is raised at once.
  const up = useSharedValue(picked ? 1 : 0);
  useEffect(() => up.set(withSpring(picked ? 1 : 0, { damping: 14, stiffness: 300, mass: 1 })), [picked, up]);
  // At 1 the button sits 4 higher and is 6% larger. The spring is lightly damped, so it briefly
  // passes these values before it settles.
  const lifting = useAnimatedStyle(() => ({ transform: [{ translateY: -4 * up.get() }, { scale: 1 + 0.06 * up.get() }] }));
  // Rounded because mult need not be whole: 6 points at 1.25 are 7.5 and show as 8.
  const points = Math.round(POINTS[id] * mult);
  const color = INK_ON.includes(id) ? '#081216' : '#FFFFFF';
  return (
    <Animated.View style={[{ width }, disabled && !picked && styles.dim, lifting]}>
      <PressScale
        role="button"
        aria-label={`${OUTCOME_LABEL[id]}, ${points} ${unitFor(points, 'points')}`}
        aria-selected={picked}
        aria-disabled={disabled}
        disabled={disabled}
        onPress={() => onPress(id)}
        style={[styles.button, { backgroundColor: OUTCOME_COLOUR[id] }, picked && styles.picked]}
      >
        <Text {...fitOne(0.6)} allowFontScaling={false} style={[styles.label, OUTCOME_LABEL[id].length > 5 && styles.long, { color }]}>
          {OUTCOME_LABEL[id]}
        </Text>
        <Text allowFontScaling={false} style={[styles.points, { color }]}>
          +{points}
        </Text>
      </PressScale>
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  dim: { opacity: 0.45 },
  button: { height: 76, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 3, borderRadius: radius.md, borderWidth: 3, borderColor: 'transparent', borderBottomWidth: 6, borderBottomColor: 'rgba(0,0,0,0.35)' },
  picked: { borderColor: '#FFFFFF', borderBottomColor: '#FFFFFF' },
  label: { fontFamily: F.display, fontSize: 21, lineHeight: 26 },
  long: { fontSize: 14.5 },
  points: { fontFamily: F.black, fontSize: 13, lineHeight: 17 },
});
