/*
 * Shows the control choices and writes each one to the snake preferences store, from which the
 * shown values are read back, so no draft is kept here. The arena and the boost button subscribe
 * to the same store and follow a change in mid-match. The 3D choice differs, as the arena reads it
 * once when it mounts.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Switch } from '@/ui/Switch';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { G } from '../rooms/lobby/gameLook';
import { ChipRow } from '../tabletop/ChipRow';
import { SNAKE_3D_ENABLED, type SteerScheme, useSnakePrefs } from './snakePrefs';

const SCHEMES: readonly { v: SteerScheme; t: string }[] = [
  { v: 'stick', t: 'Joystick' },
  { v: 'point', t: 'Point to steer' },
];
/**
 * Typed as a Record, so a new scheme without a hint does not compile. SCHEMES has no such check
 * and must be extended by hand.
 */
export const STEER_HINT: Record<SteerScheme, string> = {
  stick: 'Drag anywhere. A stick appears under your thumb.',
  point: 'Touch where you want to go. Your snake turns toward your finger.',
};

/** How the snake is steered; the same block before a match and in its pause. */
export function ControlsSettings() {
  const prefs = useSnakePrefs();
  return (
    <View style={styles.block}>
      <ChipRow label="STEERING" value={prefs.scheme} options={SCHEMES} onPick={prefs.setScheme} />
      <Text style={styles.sub}>{STEER_HINT[prefs.scheme]}</Text>
      <Toggle label="Double-tap to boost" sub="Double-tap and hold anywhere to sprint" value={prefs.doubleTap} onChange={prefs.setDoubleTap} />
      <Toggle label="Left-handed" sub="Boost button on the left" value={prefs.lefty} onChange={prefs.setLefty} />
      {SNAKE_3D_ENABLED && (
        <Toggle label="3D arena" sub="Real 3D look. Turn off if the game feels slow (applies next match)" value={prefs.view3d} onChange={prefs.setView3d} />
      )}
    </View>
  );
}

interface ToggleProps {
  label: string;
  sub: string;
  value: boolean;
  onChange: (on: boolean) => void;
}

function Toggle({ label, sub, value, onChange }: ToggleProps) {
  // Shared by the row and the inner switch, so both tick alike. It takes the value wanted: a row
  // that shows true calls it with false.
  const change = (on: boolean) => {
    haptic.tick();
    onChange(on);
  };
  // The row itself is the switch for screen readers, and the inner one is hidden from them so that
  // it is not met twice. The row's own feedback is none because change already ticks.
  return (
    <PressScale role="switch" aria-label={label} aria-checked={value} feedback="none" onPress={() => change(!value)} style={styles.row}>
      <View style={styles.words}>
        <Text style={styles.label}>{label}</Text>
        <Text style={styles.sub}>{sub}</Text>
      </View>
      <View aria-hidden importantForAccessibility="no-hide-descendants">
        <Switch value={value} onValueChange={change} />
      </View>
    </PressScale>
  );
}

const styles = StyleSheet.create({
  block: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48 },
  words: { flex: 1, minWidth: 0 },
  label: { fontFamily: F.heavy, fontSize: 15, lineHeight: 20, color: G.text },
  sub: { fontFamily: F.semi, fontSize: 12.5, lineHeight: 17, color: G.muted },
});
