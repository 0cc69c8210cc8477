/*
 * Draws the row above a step: the back button, a progress track and, where allowed, Skip. The
 * fill's width is the product of two shared values: the share reached, which an effect animates
 * when `step` changes, and the track's width, which layout reports. Changes to either reach the
 * fill through `useAnimatedStyle`, without a React render.
 */
import { useEffect } from 'react';
import { Pressable, Text, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useCalm } from '@/ui/calm';
import { EASE, knowsCalm } from '@/ui/ease';
import { dense } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { BackButton } from '../kit/BackButton';
import { STEP_COUNT } from './onboardingDraft';
import { STEP_WIDTH } from './StepPage';

interface StepBarProps {
  step: number;
  backLabel: string;
  onBack: () => void;
  onSkip?: () => void;
}

/** The way back, how far it is, and the way past a step that can wait. */
export function StepBar({ step, backLabel, onBack, onSkip }: StepBarProps) {
  const styles = useStyles();
  const calm = useCalm();
  // `step` counts from zero and the current one is included. With a `STEP_COUNT` of 7, step 0
  // fills a seventh and step 6 the whole track.
  const reached = (step + 1) / STEP_COUNT;
  // Starts at the present share, so a resumed draft shows its progress in place instead of growing
  // from nothing.
  const progress = useSharedValue(reached);
  // Zero until `onLayout` has measured the track, so the fill has no width before that.
  const width = useSharedValue(0);
  useEffect(() => {
    // In calm mode the value jumps straight to its goal, with no animation.
    progress.set(calm ? reached : withTiming(reached, { duration: 300, easing: EASE, ...knowsCalm }));
  }, [progress, reached, calm]);
  const filled = useAnimatedStyle(() => ({ width: progress.get() * width.get() }));

  return (
    <View style={styles.bar}>
      <BackButton label={backLabel} onPress={onBack} />
      <View
        role="progressbar"
        aria-label={`Step ${step + 1} of ${STEP_COUNT}`}
        aria-valuemin={0}
        aria-valuemax={STEP_COUNT}
        aria-valuenow={step + 1}
        onLayout={({ nativeEvent }) => width.set(nativeEvent.layout.width)}
        style={styles.track}
      >
        <Animated.View style={[styles.fill, filled]} />
      </View>
      {onSkip && (
        <Pressable onPress={onSkip} role="button" aria-label="Skip this step" hitSlop={10} style={styles.skip}>
          <Text {...dense} style={styles.skipText}>
            Skip
          </Text>
        </Pressable>
      )}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  bar: {
    width: '100%',
    maxWidth: STEP_WIDTH,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingHorizontal: 20,
    paddingTop: 8,
    paddingBottom: 10,
  },
  track: { flex: 1, height: 10, borderRadius: 5, overflow: 'hidden', backgroundColor: c.divider },
  fill: { height: 10, borderRadius: 5, backgroundColor: c.primary },
  skip: { minHeight: 44, justifyContent: 'center' },
  skipText: { fontFamily: F.heavy, fontSize: 15, color: c.textMuted },
}));
