/*
 * Shows one trend as a row that can be dragged after a short hold or stepped with arrows. During a
 * drag the gesture moves the row directly through shared values and reports a slot whenever the
 * row comes over another one. The board answers with new slots, on which the other rows glide to
 * their places while the held one stays with the finger. On release the row settles at whatever
 * place the board has given it by then.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { Emoji } from '@/art/Emoji';
import { Icon } from '@/art/Icon';
import { juice } from '@/motion/juice';
import { useCalm } from '@/ui/calm';
import { dense, fitLines } from '@/ui/fitText';
import { sfx } from '@/ui/sound/sfx';
import { C, F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { withTouchAction } from '@/ui/touch/touchAction';
import { NEON } from '../frame/trendLook';
import { LIFE_EASE, LIFE_LIFT_MS, LIFE_SETTLE } from '../lifeMotion';
import { TL_SIZE, type TrendItem } from './timeline';

/**
 * The pan starts only after this long a press, so a quicker swipe can still scroll the list.
 */
const HOLD_MS = 160;
/** How far a held row may leave the list. */
const SLACK = 20;
/**
 * Taken off the row's height, not added to the pitch: at a pitch of 96 a row is 88 high.
 */
const GAP = 8;
/**
 * The opacity at which the green of a locked row comes to rest.
 */
const TINT = 0.25;

const lifting = { duration: LIFE_LIFT_MS, easing: LIFE_EASE };
/**
 * This and putDown are ordinary functions on the React Native side, so the gesture worklets reach
 * them through scheduleOnRN.
 */
const pickUp = () => juice.tap();
const putDown = () => {
  haptic.tap();
  sfx.play('softDown', 0.6);
};

interface TrendRowProps {
  item: TrendItem;
  slot: number;
  /** The free spots that its buttons lead to; −1 where there is none. */
  earlier: number;
  /**
   * Unlike a drag, a button skips locked spots, since it gets its goal ready made.
   */
  later: number;
  /** From one row to the next, in points. */
  pitch: number;
  /**
   * Ends dragging, removes the arrows and shows the year.
   */
  locked: boolean;
  /**
   * Shows the year but leaves the row free to move.
   */
  hinted: boolean;
  color: string;
  /**
   * Takes the id, as the slot of a row may change several times during one drag.
   */
  onMove: (id: string, slot: number) => void;
  onDragging: (on: boolean) => void;
}

export function TrendRow({ item, slot, earlier, later, pitch, locked, hinted, color, onMove, onDragging }: TrendRowProps) {
  const calm = useCalm();
  // Where the row belongs, against top, which is where it is drawn. The two differ while the row
  // is held or still gliding.
  const home = useSharedValue(slot * pitch);
  const top = useSharedValue(slot * pitch);
  const start = useSharedValue(0);
  // The slot reported last, so that a drag calls onMove once per crossing and not on every frame.
  const target = useSharedValue(slot);
  const held = useSharedValue(false);
  const lift = useSharedValue(0);
  const tint = useSharedValue(locked ? TINT : 0);

  // A worklet, because both the effect below and the gesture's end call it. It reads home when it
  // starts, so home has to be up to date first.
  const settle = () => {
    'worklet';
    top.set(calm ? withTiming(home.get(), { duration: 100 }) : withSpring(home.get(), LIFE_SETTLE));
  };
  // Leaves a held row to the finger. As an effect event it reads the latest calm setting without
  // making a change of that setting start a glide.
  const glide = useEffectEvent(() => {
    if (!held.get()) settle();
  });
  useEffect(() => {
    // Set even while the row is held, so that the release knows the new place.
    home.set(slot * pitch);
    glide();
  }, [slot, pitch, home]);
  useEffect(() => {
    if (!locked) return;
    // Flashes almost solid green, then fades to the resting tint; calm mode goes straight there.
    tint.set(calm ? TINT : withSequence(withTiming(0.85, { duration: 60 }), withTiming(TINT, { duration: 600 })));
  }, [locked, calm, tint]);

  const drag = usePanGesture(
    withTouchAction('pan-y', {
      enabled: !locked,
      activateAfterLongPress: HOLD_MS,
      onActivate: () => {
        'worklet';
        held.set(true);
        // Counts from the resting place, as top may still be in the middle of a glide. The value
        // stays fixed during the drag although home changes, otherwise a change of slot would be
        // added to the finger's travel.
        start.set(home.get());
        target.set(Math.round(home.get() / pitch));
        lift.set(withTiming(1, lifting));
        scheduleOnRN(onDragging, true);
        scheduleOnRN(pickUp);
      },
      onUpdate: ({ translationY }: { translationY: number }) => {
        'worklet';
        if (!held.get()) return;
        // With a pitch of 96 the top stays between −20 and 4 × 96 + 20 = 404.
        const y = Math.min((TL_SIZE - 1) * pitch + SLACK, Math.max(-SLACK, start.get() + translationY));
        top.set(y);
        // The nearest slot, kept within the list: at a pitch of 96, y = 150 gives 1.56 and so slot
        // 2.
        const over = Math.min(TL_SIZE - 1, Math.max(0, Math.round(y / pitch)));
        if (over === target.get()) return;
        // Remembered even if the board refuses the slot because it is locked. Home then stays as
        // it was, and the row returns there on release.
        target.set(over);
        scheduleOnRN(onMove, item.id, over);
      },
      onFinalize: () => {
        'worklet';
        // This also runs for a touch that never became a drag, which must make no sound and
        // release nothing.
        if (!held.get()) return;
        // Cleared before settling. If the last move is drawn only later, glide is no longer held
        // back and leads the row to its final place.
        held.set(false);
        lift.set(withTiming(0, lifting));
        settle();
        scheduleOnRN(putDown);
        scheduleOnRN(onDragging, false);
      },
    }),
  );

  // The row stays above its neighbours until the lift has all but faded, so it does not slip
  // beneath them while settling.
  const moving = useAnimatedStyle(() => ({
    zIndex: lift.get() > 0.01 ? 10 : 0,
    transform: [{ translateY: top.get() }, { scale: calm ? 1 : 1 + 0.04 * lift.get() }],
    shadowOpacity: 0.4 * lift.get(),
  }));
  const tinted = useAnimatedStyle(() => ({ opacity: tint.get() }));

  return (
    <GestureDetector gesture={drag}>
      <Animated.View style={[styles.row, { height: pitch - GAP, borderColor: locked ? NEON.lime : color }, moving]}>
        <Animated.View style={[styles.tint, tinted]} />
        <View accessible accessibilityLabel={locked ? `${item.label}, locked, ${item.year}` : item.label} style={styles.words}>
          {locked ? <Icon name="lock" size={16} color={NEON.lime} weight="fill" /> : <Text style={styles.grip}>⠿</Text>}
          <Emoji e={item.emoji} size={28} />
          <Text {...fitLines(3, 0.75, 1)} style={styles.label}>
            {item.label}
          </Text>
          {(locked || hinted) && (
            <Text {...dense} style={[styles.year, locked ? styles.sure : styles.hinted]}>
              {item.year}
            </Text>
          )}
        </View>
        {!locked && (
          <>
            <Step item={item} way="earlier" disabled={earlier < 0} onPress={() => onMove(item.id, earlier)} />
            <Step item={item} way="later" disabled={later < 0} onPress={() => onMove(item.id, later)} />
          </>
        )}
      </Animated.View>
    </GestureDetector>
  );
}

interface StepProps {
  item: TrendItem;
  way: 'earlier' | 'later';
  disabled: boolean;
  onPress: () => void;
}

/**
 * Makes no feedback of its own, since the board plays a sound for the move it asks for.
 */
const Step = ({ item, way, disabled, onPress }: StepProps) => (
  <PressScale
    accessibilityLabel={`Move ${item.label} ${way}`}
    disabled={disabled}
    feedback="none"
    onPress={onPress}
    style={[styles.step, disabled && styles.off]}
  >
    <Text allowFontScaling={false} style={styles.arrow}>
      {way === 'earlier' ? '↑' : '↓'}
    </Text>
  </PressScale>
);

/**
 * Rows all lie at the top of the list; only translateY sets them apart.
 */
const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingLeft: 10,
    paddingRight: 6,
    borderRadius: 18,
    borderWidth: 2,
    backgroundColor: C.ink2,
    shadowColor: '#000000',
    shadowRadius: 12,
    shadowOffset: { width: 0, height: 8 },
  },
  tint: { ...StyleSheet.absoluteFill, borderRadius: 15, backgroundColor: NEON.lime, pointerEvents: 'none' },
  words: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: 8 },
  grip: { fontSize: 16, color: 'rgba(255,255,255,0.6)' },
  label: { flex: 1, minWidth: 0, fontFamily: F.heavy, fontSize: 14.5, lineHeight: 18, color: C.white },
  year: { paddingHorizontal: 8, paddingVertical: 3, overflow: 'hidden', borderRadius: 9, fontFamily: F.black, fontSize: 14, lineHeight: 18 },
  sure: { color: C.ink, backgroundColor: NEON.lime },
  hinted: { color: NEON.yellow, backgroundColor: 'rgba(255,255,255,0.1)' },
  step: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 14, backgroundColor: 'rgba(255,255,255,0.12)' },
  off: { opacity: 0.3 },
  arrow: { fontFamily: F.black, fontSize: 20, lineHeight: 24, color: C.white },
});
