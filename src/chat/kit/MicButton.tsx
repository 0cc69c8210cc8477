/*
 * Turns one held gesture into calls on a voice recorder. The gesture callbacks run as worklets,
 * move the button through shared values and hand each decision to the React Native side, where a
 * ref remembers whether the release still has something to send. Cancelling or a successful lock
 * clears that ref, so the release that follows does nothing. A short tap only explains how the
 * button is used.
 */
import { useRef } from 'react';
import { View } from 'react-native';
import { GestureDetector, useExclusiveGestures, usePanGesture, useTapGesture } from 'react-native-gesture-handler';
import Animated, { FadeIn, FadeOut, useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { Icon } from '@/art/Icon';
import { knowsCalm } from '@/ui/ease';
import { makeStyles, useColors } from '@/ui/theme';
import { toast } from '@/ui/layers/toast';
import { DOUBLE_TAP_MS, useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import type { VoiceRecorder } from './useVoiceRecorder';

/**
 * A press shorter than this doesn't activate the hold, which leaves the touch to the tap.
 */
const HOLD_MS = 160;
const CANCEL_X = -110;
const LOCK_Y = -90;
const HELD_SCALE = 1.6;
const SPRING = { damping: 14, stiffness: 260, mass: 1, ...knowsCalm };

const hintIn = FadeIn.duration(150);
const hintOut = FadeOut.duration(120);

const explain = () => toast.ok('Hold to record, release to send', '🎤');

interface MicButtonProps {
  rec: VoiceRecorder;
  disabled?: boolean;
}

/** Held to record; slid to the left to drop the note, upwards to record on without the finger. */
export function MicButton({ rec, disabled = false }: MicButtonProps) {
  const styles = useStyles();
  const { primary, primaryDark, danger, redDark, textSubtle, white } = useColors();
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const scale = useSharedValue(1);
  // Read and written in the gesture callbacks, so that updates after a cancel are ignored until
  // the next hold begins.
  const dropped = useSharedValue(false);
  /** Whether letting go sends. */
  const held = useRef(false);

  const start = () => {
    // Set before the recorder starts, without waiting for it, so a quick release still reaches
    // finish.
    held.current = true;
    void rec.start();
  };
  const cancel = () => {
    // Cleared first, because the finger is still down and its later release would otherwise send
    // the dropped note.
    held.current = false;
    void rec.finish(false);
  };
  const lock = () => {
    // If the recorder refuses the lock, held stays true and letting go sends as usual.
    if (rec.lock()) held.current = false;
  };
  const letGo = () => {
    if (held.current) void rec.finish(true);
    held.current = false;
  };

  const hold = usePanGesture({
    enabled: !disabled,
    testID: 'hold-to-record',
    activateAfterLongPress: HOLD_MS,
    onActivate: () => {
      'worklet';
      // The shared value outlives a gesture; without this reset, a hold after a cancelled one
      // would ignore every movement.
      dropped.set(false);
      scale.set(withSpring(HELD_SCALE, SPRING));
      scheduleOnRN(start);
    },
    onUpdate: ({ translationX, translationY }) => {
      'worklet';
      if (dropped.get()) return;
      // Cancelling wins over locking: a slide to -120, -100 passes both limits and drops the note.
      // At exactly -110 nothing is cancelled yet.
      const cancels = translationX < CANCEL_X;
      const locks = !cancels && translationY < LOCK_Y;
      // The button follows only to the left and upwards, so a slide of 30 to the right leaves x at
      // 0. Once a limit is passed it jumps back to its place.
      x.set(cancels || locks ? 0 : Math.min(0, translationX));
      y.set(cancels || locks ? 0 : Math.min(0, translationY));
      if (!cancels && !locks) return;
      scale.set(withSpring(1, SPRING));
      // Set only for a cancel. After a lock the updates are still followed, so sliding on to the
      // left can drop a locked recording.
      dropped.set(cancels);
      scheduleOnRN(cancels ? cancel : lock);
    },
    onDeactivate: () => {
      'worklet';
      // Scheduled after any cancel or lock of the same gesture, and letGo relies on that order to
      // see what they did to held.
      scheduleOnRN(letGo);
    },
    // Brings the button back to its place and size however the gesture ended.
    onFinalize: () => {
      'worklet';
      x.set(withSpring(0, SPRING));
      y.set(withSpring(0, SPRING));
      scale.set(withSpring(1, SPRING));
    },
  });
  const tap = useTapGesture({
    enabled: !disabled,
    onActivate: () => {
      'worklet';
      scheduleOnRN(explain);
    },
  });
  // The hold comes first: the tap is recognised only once the hold has failed, so a recording
  // doesn't also bring up the explanation.
  const gesture = useExclusiveGestures(hold, tap);
  const following = useAnimatedStyle(() => ({
    transform: [{ translateX: x.get() }, { translateY: y.get() }, { scale: scale.get() }],
  }));

  // It comes where "Send" was tapped.
  const pointerEvents = useArrivalTouch(true, DOUBLE_TAP_MS);

  const recording = rec.state === 'recording';
  // Only greys the button, and the recording colours come before it.
  const off = disabled || rec.state === 'sending';
  return (
    <View style={[styles.place, { pointerEvents }]}>
      {recording && (
        <Animated.View aria-hidden entering={hintIn} exiting={hintOut} style={styles.hint}>
          <Icon name="lock" size={18} />
          <Icon name="chevron-up" size={16} />
        </Animated.View>
      )}
      <GestureDetector gesture={gesture}>
        <Animated.View
          accessible
          role="button"
          aria-label="Hold to record a voice note"
          aria-disabled={disabled}
          style={[
            styles.button,
            { backgroundColor: recording ? danger : off ? textSubtle : primary },
            { borderColor: recording ? redDark : off ? textSubtle : primaryDark },
            following,
          ]}
        >
          <Icon name="mic" weight="fill" size={22} color={white} />
        </Animated.View>
      </GestureDetector>
    </View>
  );
}

/**
 * The hint starts 70 above the bottom of the 46 high place, which leaves a gap of 24. At 1.6 times
 * its size the button grows by 13.8 on each side, so it stays clear of the hint until it is slid
 * upwards.
 */
const useStyles = makeStyles((c) => ({
  place: { width: 46, height: 46, zIndex: 1 },
  button: {
    width: 46,
    height: 46,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 23,
    borderBottomWidth: 3,
  },
  hint: {
    position: 'absolute',
    left: 5,
    bottom: 70,
    width: 36,
    alignItems: 'center',
    gap: 4,
    paddingVertical: 10,
    borderRadius: 18,
    backgroundColor: c.elevated,
    boxShadow: '0 4px 14px rgba(0,0,0,0.18)',
    pointerEvents: 'none',
  },
}));
