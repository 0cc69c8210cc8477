/*
 * Lies over the message field during a voice recording and follows the recorder's state. While the
 * finger holds the recording it shows a blinking dot, the time, a level meter and a hint to slide;
 * once locked, the dot and hint give way to delete and send buttons. Both buttons end the
 * recording through rec.finish, with false to drop it and true to send it. The strip holds no
 * recording state of its own, so whatever changes rec.state decides what is seen.
 */
import { Pressable, Text, View } from 'react-native';
import Animated, { FadeIn, FadeOut, useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { fmtDuration } from '@/compose/chatMediaText';
import { dense } from '@/ui/fitText';
import { makeStyles, useColors } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { useLoop } from '@/ui/useLoop';
import { Meter } from './Meter';
import type { VoiceRecorder } from './useVoiceRecorder';

/**
 * Built once for the module, so renders caused by the running time reuse the same animation
 * objects.
 */
const stripIn = FadeIn.duration(140);
const stripOut = FadeOut.duration(120);

/** Covers the message field while a voice note is recorded. */
export function RecordingStrip({ rec }: { rec: VoiceRecorder }) {
  const styles = useStyles();
  const { danger, textMuted, white } = useColors();
  // The hooks above must run before this return, because React needs the same hooks in the same
  // order whether or not the strip is shown.
  if (rec.state === 'idle') return null;
  const locked = rec.state === 'locked';
  // While sending, the elapsed time is replaced by a word and the meter is made inactive. The dot
  // stays, since only the locked state swaps it for the delete button.
  const sending = rec.state === 'sending';
  return (
    <Animated.View entering={stripIn} exiting={stripOut} style={[styles.strip, locked && styles.whole]}>
      {locked ? (
        <Pressable role="button" aria-label="Delete recording" onPress={() => void rec.finish(false)} style={styles.delete}>
          <Icon name="trash" size={22} color={danger} />
        </Pressable>
      ) : (
        <RedDot />
      )}
      <Text {...dense} numberOfLines={1} style={styles.time}>
        {sending ? 'Sending…' : fmtDuration(rec.elapsed)}
      </Text>
      <Meter level={rec.level} active={!sending} />
      {locked && (
        <Pressable role="button" aria-label="Send voice note" onPress={() => void rec.finish(true)} style={styles.send}>
          <Icon name="arrow-up" size={22} color={white} />
        </Pressable>
      )}
      {rec.state === 'recording' && (
        <View style={styles.hint}>
          <Icon name="chevron-left" size={14} color={textMuted} />
          <Text {...dense} style={styles.hintText}>
            Slide to cancel
          </Text>
        </View>
      )}
    </Animated.View>
  );
}

function RedDot() {
  const styles = useStyles();
  // Holds how much is taken away from full opacity, so the resting value 0 leaves the dot fully
  // visible.
  const dimmed = useSharedValue(0);
  // Repeats without end and reverses each time: 0 to 0.8 in 500 ms and back again, so opacity
  // swings between 1 and 0.2 once a second.
  useLoop(() => dimmed.set(withRepeat(withTiming(0.8, { duration: 500 }), -1, true)), [dimmed], [], { forever: true });
  const blinking = useAnimatedStyle(() => ({ opacity: 1 - dimmed.get() }));
  return <Animated.View style={[styles.dot, blinking]} />;
}

/**
 * The plain strip stops 54 short of the right edge and leaves that part of the row uncovered. When
 * locked, whole sets right to 0 and raises the strip, so its own send button takes up that space.
 * It must come after strip in the style array to override it.
 */
const useStyles = makeStyles((c) => ({
  strip: {
    position: 'absolute',
    top: 0,
    right: 54,
    bottom: 0,
    left: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingLeft: 12,
    paddingRight: 6,
    backgroundColor: c.surface,
  },
  whole: { right: 0, zIndex: 2, paddingLeft: 0, paddingRight: 0 },
  delete: { width: 46, height: 46, alignItems: 'center', justifyContent: 'center' },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: c.red },
  time: { flexShrink: 0, minWidth: 38, fontFamily: F.heavy, fontSize: 16, fontVariant: ['tabular-nums'], color: c.text },
  hint: { flexDirection: 'row', alignItems: 'center', gap: 2, marginLeft: 'auto' },
  hintText: { fontFamily: F.semi, fontSize: 14, color: c.textMuted },
  send: {
    width: 46,
    height: 46,
    marginLeft: 'auto',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 23,
    borderBottomWidth: 3,
    borderColor: c.primaryDark,
    backgroundColor: c.primary,
  },
}));
