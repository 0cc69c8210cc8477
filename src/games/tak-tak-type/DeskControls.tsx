/*
 * Draws a row of chips that scrolls sideways, one for each setting of the desk. The chips are
 * built from the current preferences on each render, and each one already carries the patch that
 * its tap will apply. A tap hands that patch to `desk.change`, and the next render brings the new
 * labels and patches.
 */
import { Pressable, ScrollView, StyleSheet, Text } from 'react-native';
import { fitOne } from '@/ui/fitText';
import { F, radius } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { TAK_3D_ENABLED } from './deck/deckScene';
import { type DeskPrefs, useDeskPrefs } from './deskPrefs';
import { TAK_PAL } from './takLook';

/**
 * Taps walk from soft to full to off and back to soft.
 */
const NEXT_SOUND = { soft: 'full', full: 'off', off: 'soft' } as const;
const SOUNDS = { soft: 'Soft keys', full: 'Full keys', off: 'Muted' } as const;

/**
 * `hint` names the setting and stays the same, so it serves as key and accessibility label;
 * `label` tells the present state and is given as the value.
 */
type Control = [label: string, hint: string, on: boolean, patch: Partial<DeskPrefs>];
/**
 * Each patch holds the state after the present one: with `night` true the chip reads "Lamplight"
 * and carries { night: false }. Sound has three states, and its chip counts as on for both soft
 * and full.
 */
const controls = (desk: DeskPrefs): Control[] => [
  [desk.night ? 'Lamplight' : 'Daylight', 'Writing light', desk.night, { night: !desk.night }],
  [SOUNDS[desk.sound], 'Typewriter sound: cycles soft, full, muted', desk.sound !== 'off', { sound: NEXT_SOUND[desk.sound] }],
  [desk.curved ? 'Curved' : 'Flat', 'Curved paper', desk.curved, { curved: !desk.curved }],
  [desk.worn ? 'Worn ink' : 'Fresh ink', 'Worn ink texture', desk.worn, { worn: !desk.worn }],
  [desk.garden ? 'Garden' : 'No garden', 'Paper garden', desk.garden, { garden: !desk.garden }],
  [desk.touch ? 'Touch on' : 'Touch off', 'Typing haptics', desk.touch, { touch: !desk.touch }],
  ...(TAK_3D_ENABLED ? [[desk.keys3d ? '3D keys' : 'Flat keys', '3D key caps', desk.keys3d, { keys3d: !desk.keys3d }] satisfies Control] : []),
];

/** How the desk is dressed, one tap each. */
export function DeskControls() {
  const desk = useDeskPrefs();
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} keyboardShouldPersistTaps="always" style={styles.row} contentContainerStyle={styles.inside}>
      {controls(desk).map(([label, hint, on, patch]) => (
        <Pressable
          key={hint}
          accessibilityRole="button"
          accessibilityLabel={hint}
          accessibilityValue={{ text: label }}
          aria-selected={on}
          aria-pressed={on}
          hitSlop={{ top: 6, bottom: 6 }}
          onPress={() => {
            haptic.tick();
            desk.change(patch);
          }}
          style={({ pressed }) => [styles.chip, on && styles.on, pressed && styles.pressed]}
        >
          <Text {...fitOne(0.85)} style={[styles.label, on && styles.lit]}>
            {label}
          </Text>
        </Pressable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0, flexShrink: 0 },
  inside: { gap: 6, paddingHorizontal: 10, paddingVertical: 6 },
  chip: { height: 32, justifyContent: 'center', paddingHorizontal: 12, borderRadius: radius.pill, borderWidth: 1.5, borderColor: 'rgba(255,255,255,0.16)' },
  on: { borderColor: TAK_PAL.brass, backgroundColor: 'rgba(201,183,142,0.16)' },
  pressed: { opacity: 0.55 },
  label: { fontFamily: F.bold, fontSize: 12.5, color: TAK_PAL.muted },
  lit: { color: TAK_PAL.cream },
});
