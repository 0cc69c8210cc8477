/*
 * Draws the closing screen: a centred block with heading, message and note, and one button at the
 * bottom. It keeps no state and makes no choices. HostPlan passes in the wording and the way out,
 * which differ between a plan and an event of a Buzz page.
 */
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Emoji } from '@/art/Emoji';
import { Icon } from '@/art/Icon';
import { Button3D } from '@/ui/Button3D';
import { F } from '@/ui/tokens';
import { useM } from '../kit/planPalette';

interface HostDoneProps {
  title: string;
  /**
   * The done text from the form hook. It is a live region, so screen readers can announce the
   * outcome.
   */
  message: string;
  /**
   * Stands beside the bell, and is built by submittedText from the form.
   */
  note: string;
  button: string;
  /**
   * The only way out that this screen draws itself.
   */
  onLeave: () => void;
}

/** In place of the form once the plan has left. */
export function HostDone({ title, message, note, button, onLeave }: HostDoneProps) {
  const m = useM();
  // Added to the bottom padding so the button clears the system bar. The top inset is already
  // applied by HostPlan around this screen.
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.screen, { paddingBottom: bottom + 12 }]}>
      <View style={styles.middle}>
        <Animated.View entering={FadeIn}>
          <Emoji e="🕵️" size={84} />
        </Animated.View>
        <Text role="heading" style={[styles.title, { color: m.text }]}>
          {title}
        </Text>
        <Text aria-live="polite" style={[styles.message, { color: m.body }]}>
          {message}
        </Text>
        <View style={[styles.note, { backgroundColor: m.surface, borderColor: m.line }]}>
          <Icon name="bell" size={18} color={m.accentText} />
          <Text style={[styles.noteText, { color: m.body }]}>{note}</Text>
        </View>
      </View>
      <Button3D label={button} size="lg" onPress={onLeave} />
    </View>
  );
}

/**
 * The middle block takes all free height, which pushes the button down to the bottom edge.
 * noteText needs its flex so a long note wraps beside the bell instead of running out of the row.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, paddingHorizontal: 18 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12 },
  title: { textAlign: 'center', fontFamily: F.display, fontSize: 26, lineHeight: 32 },
  message: { textAlign: 'center', fontFamily: F.medium, fontSize: 16, lineHeight: 23 },
  note: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 8, padding: 14, borderRadius: 18, borderWidth: 1 },
  noteText: { flex: 1, fontFamily: F.semi, fontSize: 14.5, lineHeight: 20 },
});
