/*
 * Draws one target of the share sheet: a coloured tile with an icon, and a label of up to two
 * lines beneath it. While busy, a spinner on a dimmed layer takes the icon's place.
 */
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon, type IconName } from '@/art/Icon';
import { F } from '@/ui/tokens';
import { SHEET } from './cardColors';

interface ShareTargetProps {
  label: string;
  icon: IconName;
  color: string;
  /**
   * Changes the tile and aria-busy and nothing else; onPress still fires while it is true, so
   * ignoring repeats is up to the caller.
   */
  busy: boolean;
  onPress: () => void;
}

/** A way out of the app for a card. */
export function ShareTarget({ label, icon, color, busy, onPress }: ShareTargetProps) {
  return (
    <Pressable role="button" aria-label={label} aria-busy={busy} onPress={onPress} style={({ pressed }) => [styles.target, pressed && styles.pressed]}>
      <View style={[styles.tile, { backgroundColor: color }]}>
        {busy ? (
          <View style={[StyleSheet.absoluteFill, styles.busy]}>
            <ActivityIndicator color={SHEET.white} />
          </View>
        ) : (
          <Icon name={icon} size={24} color={SHEET.white} />
        )}
      </View>
      <Text maxFontSizeMultiplier={1.15} numberOfLines={2} style={styles.label}>
        {label}
      </Text>
    </Pressable>
  );
}

/**
 * With flex 1, targets side by side in a row share its width equally. The tile hides its overflow
 * so that the square busy layer follows the rounded corners.
 */
const styles = StyleSheet.create({
  target: { flex: 1, alignItems: 'center', gap: 6 },
  pressed: { opacity: 0.75 },
  tile: { width: 52, height: 52, borderRadius: 17, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  busy: { alignItems: 'center', justifyContent: 'center', backgroundColor: SHEET.busy },
  label: { textAlign: 'center', fontFamily: F.semi, fontSize: 12, color: SHEET.dim },
});
