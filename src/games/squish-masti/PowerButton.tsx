/*
 * Draws one boost button: an icon tile, a count badge and a caption. It keeps no state, so the
 * props decide whether it sleeps, can be used or is armed, and a press goes straight to onPress.
 * Icon colour, spoken text and the disabled flag all follow from one lit value, which keeps look
 * and behaviour in step.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { fitOne } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';

/** On a grid of 24. */
export const BOOST_ICONS = {
  pop: 'M14.5 2.5 21.5 9.5 18.6 10.4 15.8 13.2 15.6 17.6 11.6 13.9 4 20 10.1 12.4 6.4 8.4 10.8 8.2 13.6 5.4Z',
  shake: 'M7.5 3H16.5V6H15.7Q18 7.5 18 10V18A3 3 0 0 1 15 21H9A3 3 0 0 1 6 18V10Q6 7.5 8.3 6H7.5ZM1.5 9.5H3.6V17.5H1.5ZM20.4 9.5H22.5V17.5H20.4Z',
  tilt: 'M10.6 2.5 18.6 5.6 17.5 8.4 16.7 8.1Q18.3 10.3 17.4 12.6L14.7 19.6A3 3 0 0 1 10.8 21.3L6.6 19.7A3 3 0 0 1 4.9 15.8L7.6 8.8Q8.5 6.5 11.1 6L9.5 5.3ZM19 15 23 16.5 19.5 21.5Z',
  bomb: 'M10 7.2A7.2 7.2 0 1 0 15.8 10.4L17.4 8.8 16.2 7.6Q17.3 6.3 18.7 6.5L19 4.4Q16.4 4 14.6 6L13.3 4.7 11.3 6.7ZM20 1.5 21 4 23.5 5 21 6 20 8.5 19 6 17.5 5 19 4Z',
  wild: 'M12 1.8 15 8.4 22.2 9.2 16.8 14 18.3 21.1 12 17.5 5.7 21.1 7.2 14 1.8 9.2 9 8.4Z',
} as const;

interface PowerButtonProps {
  label: string;
  /** What earns it. */
  hint: string;
  icon: keyof typeof BOOST_ICONS;
  /**
   * Zero stands for a boost without a stock. The badge appears from 2 on, while the spoken text
   * already tells of 1.
   */
  count: number;
  /** Ready to be used. */
  on: boolean;
  /** Armed for the next touch or throw. */
  active: boolean;
  onPress: () => void;
}

export function PowerButton({ label, hint, icon, count, on, active, onPress }: PowerButtonProps) {
  // Being armed is enough to keep the button awake, so it can still be pressed when on is false.
  const lit = on || active;
  // An armed Bomb with a count of 2 reads "Bomb boost, 2 left, armed"; a sleeping Pop reads "Pop:
  // make a Gulab Jamun to earn it".
  const spoken = lit ? `${label} boost${count > 0 ? `, ${count} left` : ''}${active ? ', armed' : ''}` : `${label}: ${hint} to earn it`;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={spoken}
      aria-selected={active}
      aria-pressed={active}
      disabled={!lit}
      hitSlop={4}
      onPress={onPress}
      style={styles.root}
    >
      <View style={[styles.tile, on && styles.on, active && styles.active]}>
        <Svg width={24} height={24} viewBox="0 0 24 24" {...HIDDEN_ART}>
          <Path d={BOOST_ICONS[icon]} fill={lit ? '#2B1B2E' : '#A68DB5'} />
        </Svg>
        {count > 1 && (
          <View style={styles.badge}>
            <Text allowFontScaling={false} style={styles.count}>
              {count}
            </Text>
          </View>
        )}
      </View>
      <Text {...fitOne()} style={[styles.label, lit && styles.lit]}>
        {active ? 'Armed' : label}
      </Text>
    </Pressable>
  );
}

/**
 * The tile lists active after on, so when both hold, the white fill and full yellow border replace
 * the yellow fill and its lower edge.
 */
const styles = StyleSheet.create({
  root: { flex: 1, alignItems: 'center', gap: 5 },
  tile: { width: 56, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 14, borderWidth: 1.5, borderColor: 'rgba(255,255,255,0.16)', backgroundColor: 'rgba(20,8,32,0.55)' },
  on: { borderWidth: 0, borderBottomWidth: 3, borderColor: '#B06A00', backgroundColor: '#FFC21A' },
  active: { borderWidth: 3, borderBottomWidth: 3, borderColor: '#FFC21A', backgroundColor: C.white },
  badge: { position: 'absolute', right: -6, top: -6, minWidth: 20, height: 20, alignItems: 'center', justifyContent: 'center', borderRadius: 10, backgroundColor: '#E5322D' },
  count: { fontFamily: F.black, fontSize: 12, color: C.white },
  label: { fontFamily: F.black, fontSize: 11.5, lineHeight: 14, color: '#C3AECF' },
  lit: { color: C.white },
});
