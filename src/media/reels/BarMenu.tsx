/*
 * Draws the menu rows it is given as a panel that slides in and fades out. It holds no state: the
 * parent mounts it to open it, and `onClose` asks the parent to take it away. A press runs the
 * row's own `onPress`, and whether the row has a value decides if the menu closes first.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Animated, { FadeInDown, FadeOut } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { DENSE_MAX_SCALE } from '@/ui/textScale';
import { F, mediaTokens } from '@/ui/tokens';
import type { MenuRow } from './menuRows';
import { claimChromeTouch } from './chromeClaim';

const FAINT = 'rgba(255,255,255,0.7)';

/** The panel over the "more" button. */
export function BarMenu({ rows, onClose }: { rows: readonly MenuRow[]; onClose: () => void }) {
  // The outer view spans the width but takes no touches itself, so a tap beside the panel reaches
  // what lies behind, such as the bar's closing cover. Labels serve as keys and must differ within
  // one menu.
  return (
    <Animated.View pointerEvents="box-none" entering={FadeInDown.duration(160)} exiting={FadeOut.duration(120)} style={styles.place}>
      <View accessibilityViewIsModal aria-modal role="menu" onTouchStart={() => claimChromeTouch()} style={styles.panel}>
        {rows.map(({ label, icon, value, onPress }) => (
          <Pressable
            key={label}
            role="button"
            aria-label={value ? `${label}, ${value}` : label}
            onPress={() => {
              // A row that shows a value leaves the menu open, so the value stays in view after
              // the press. One without a value closes the menu first and then acts, so whatever it
              // opens doesn't start under the menu.
              if (!value) onClose();
              onPress();
            }}
            style={({ pressed }) => [styles.row, pressed && styles.pressed]}
          >
            <Icon name={icon} size={20} color={mediaTokens.fg} />
            <Text maxFontSizeMultiplier={DENSE_MAX_SCALE} style={styles.label}>
              {label}
            </Text>
            {value && (
              <Text maxFontSizeMultiplier={DENSE_MAX_SCALE} style={styles.value}>
                {value}
              </Text>
            )}
          </Pressable>
        ))}
      </View>
    </Animated.View>
  );
}

/**
 * `label` grows to fill the row, which pushes a value to the right edge.
 */
const styles = StyleSheet.create({
  place: { alignItems: 'flex-end', paddingRight: 12, paddingBottom: 6 },
  panel: { minWidth: 240, paddingVertical: 6, borderRadius: 14, overflow: 'hidden', backgroundColor: mediaTokens.surface },
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  pressed: { backgroundColor: 'rgba(255,255,255,0.08)' },
  label: { flexGrow: 1, fontFamily: F.bold, fontSize: 15.5, lineHeight: 21, color: mediaTokens.fg },
  value: { fontFamily: F.semi, fontSize: 14, lineHeight: 19, color: FAINT },
});
