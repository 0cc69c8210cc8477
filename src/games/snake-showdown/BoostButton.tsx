/*
 * Draws the boost button and reports how it is held: true through onBoost as the press begins,
 * false as it ends. The press handlers are worklets and hop to the React Native thread for that
 * call. Whether the button looks lit is up to the owner, who passes on back in.
 */
import { StyleSheet, Text, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { Icon } from '@/art/Icon';
import { F } from '@/ui/tokens';
import { usePressFeedback } from '@/ui/touch/usePressFeedback';
import { useSnakePrefs } from './snakePrefs';

interface BoostButtonProps {
  /**
   * May also be true through another way of boosting, such as a touch on the arena. It is not
   * shown while off is set.
   */
  on: boolean;
  /** Too short to boost. */
  off: boolean;
  /**
   * This alone reaches the gesture. Off dims the button and marks it as disabled, but a press
   * still calls onBoost.
   */
  enabled: boolean;
  onBoost: (on: boolean) => void;
}

/** Sprints for as long as it is held, while another finger steers. */
export function BoostButton({ on, off, enabled, onBoost }: BoostButtonProps) {
  const { bottom } = useSafeAreaInsets();
  const lefty = useSnakePrefs((prefs) => prefs.lefty);
  const down = () => {
    'worklet';
    scheduleOnRN(onBoost, true);
  };
  const up = () => {
    'worklet';
    scheduleOnRN(onBoost, false);
  };
  // The list names the one outer value that both worklets close over.
  const gesture = usePressFeedback(down, up, enabled, [onBoost]);
  return (
    <GestureDetector gesture={gesture}>
      <View
        accessible
        accessibilityRole="button"
        accessibilityLabel="Boost"
        accessibilityHint="Hold to sprint. It burns a little length."
        aria-disabled={off || !enabled}
        style={[styles.place, { bottom: bottom + 30 }, lefty ? styles.left : styles.right]}
      >
        <View style={[styles.button, on && !off && styles.on, off && styles.off]}>
          <Icon name="zap" size={36} color="#3B2A00" weight="fill" />
          <Text allowFontScaling={false} style={styles.label}>
            BOOST
          </Text>
        </View>
      </View>
    </GestureDetector>
  );
}

/**
 * The lit button gives up four units of its bottom border and moves down by three, which makes it
 * look pushed in.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', width: 96, height: 96 },
  left: { left: 20 },
  right: { right: 20 },
  button: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 48,
    borderWidth: 3,
    borderBottomWidth: 7,
    borderColor: 'rgba(255,255,255,0.75)',
    borderBottomColor: '#C98A00',
    backgroundColor: 'rgba(255,200,0,0.92)',
  },
  on: {
    borderBottomWidth: 3,
    backgroundColor: '#FFE14D',
    transform: [{ translateY: 3 }, { scale: 0.96 }],
    shadowColor: '#FFD84D',
    shadowOpacity: 0.9,
    shadowRadius: 16,
    elevation: 12,
  },
  off: { opacity: 0.45 },
  label: { marginTop: -2, fontFamily: F.black, fontSize: 13, letterSpacing: 1, color: '#3B2A00' },
});
