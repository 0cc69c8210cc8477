/*
 * Shows the theme choices as a row of radio buttons and stores the one that is pressed. The stored
 * preference is the single source of truth: the component reads its mode, marks the matching
 * button and writes a new mode back, which renders the row again.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon, type IconName } from '@/art/Icon';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles, THEME_LABEL, type ThemeMode, useTheme, useThemePref } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';

/**
 * The order here is the order on screen.
 */
const THEMES: readonly { mode: ThemeMode; icon: IconName }[] = [
  { mode: 'system', icon: 'device' },
  { mode: 'light', icon: 'sun' },
  { mode: 'dark', icon: 'moon' },
  { mode: 'night', icon: 'sparkle' },
];

export function ThemeToggle() {
  const styles = useStyles();
  const { colors } = useTheme();
  // This is the chosen mode, not the scheme in effect, so 'system' stays checked whichever colours
  // it leads to.
  const current = useThemePref((pref) => pref.mode);
  return (
    <View role="radiogroup" aria-label="Theme" style={styles.themes}>
      {THEMES.map(({ mode, icon }) => {
        const selected = mode === current;
        // Only the visible text is shortened to Auto; the spoken label still uses THEME_LABEL.
        const label = mode === 'system' ? 'Auto' : THEME_LABEL[mode];
        return (
          <Pressable
            key={mode}
            role="radio"
            aria-checked={selected}
            aria-label={`${THEME_LABEL[mode]} theme`}
            style={[styles.theme, selected && styles.themeOn]}
            onPress={() => {
              // Pressing the current choice does nothing: no tick and no write to the preference.
              if (selected) return;
              haptic.tick();
              // getState reaches the setter at the time of the press, without subscribing the
              // component to more than mode.
              useThemePref.getState().setMode(mode);
            }}
          >
            <Icon name={icon} size={18} color={selected ? colors.text : colors.textMuted} />
            <Text numberOfLines={1} style={[styles.themeLabel, selected && { color: colors.text }]}>
              {label}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  themes: {
    flexDirection: 'row',
    marginHorizontal: 16,
    marginVertical: 8,
    padding: 3,
    borderRadius: radius.sm,
    backgroundColor: c.surface2,
  },
  theme: { flex: 1, minHeight: 48, borderRadius: 10, alignItems: 'center', justifyContent: 'center', gap: 2 },
  themeOn: { backgroundColor: c.elevated },
  themeLabel: { fontFamily: F.bold, fontSize: 11, color: c.textMuted },
}));
