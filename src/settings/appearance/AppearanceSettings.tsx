/*
 * Lays out the appearance page: the theme cards, a switch for how dark the system mode gets, and a
 * switch for the comfortable layout. Values and setters come from useThemePref, so the page holds
 * no state of its own and a pick shows once the preference has changed. The middle switch hangs on
 * the cards: it can be used while the mode is system and is locked otherwise.
 */
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn, FadeInUp } from 'react-native-reanimated';
import type { IconName } from '@/art/Icon';
import { SettingsPage } from '@/nav/SettingsPage';
import { useCalm } from '@/ui/calm';
import { Group } from '@/ui/Group';
import { useSettingsStyles } from '@/ui/settingsStyles';
import { haptic } from '@/ui/touch/haptic';
import { type ThemeMode, useThemePref } from '@/ui/theme';
import { ToggleRow } from '../ToggleRow';
import { ThemeCard } from './ThemeCard';

/**
 * The order here is the order of the cards. Entries are spread into ThemeCard, so their field
 * names have to match its props, and mode doubles as the React key.
 */
const THEMES: readonly { mode: ThemeMode; icon: IconName; hint: string }[] = [
  { mode: 'system', icon: 'device', hint: 'Follows your phone' },
  { mode: 'light', icon: 'sun', hint: 'Bright and loud' },
  { mode: 'dark', icon: 'moon', hint: 'Soft charcoal' },
  { mode: 'night', icon: 'moon', hint: 'True black, warm' },
];

/**
 * The note under the Night switch while another theme is chosen and the switch is locked.
 */
const PICK_SYSTEM = 'Pick "Match system" above to follow your phone\'s dark mode.';
const SYSTEM_DECIDES =
  'Your phone decides when it gets dark. Night is pure black: easiest on OLED screens and on your eyes after midnight.';

export function AppearanceSettings() {
  const styles = useSettingsStyles();
  const { mode, setMode, nightForSystem, setNightForSystem, comfort, setComfort } = useThemePref();
  // Under calm the cards fade in without the movement that FadeInUp adds.
  const arrival = useCalm() ? FadeIn : FadeInUp;
  // Drives both the lock and the note. With mode 'dark' the Night switch is disabled and the note
  // tells how to unlock it, though the switch goes on showing the stored nightForSystem.
  const followsPhone = mode === 'system';
  return (
    <SettingsPage title="Appearance" subtitle="Theme and layout">
      <Animated.View entering={arrival.duration(240)} style={layout.themes}>
        <Text role="heading" aria-level={2} style={styles.groupTitle}>
          THEME
        </Text>
        <View role="radiogroup" aria-label="Theme" style={layout.cards}>
          {THEMES.map((theme) => (
            <ThemeCard
              key={theme.mode}
              {...theme}
              selected={theme.mode === mode}
              nightForSystem={nightForSystem}
              onPress={() => setMode(theme.mode)}
            />
          ))}
        </View>
      </Animated.View>
      <Group title="MATCH SYSTEM" delay={60} note={followsPhone ? SYSTEM_DECIDES : PICK_SYSTEM}>
        <ToggleRow
          icon="moon"
          title="Use Night when my phone is dark"
          sub="Lights-out black instead of charcoal"
          value={nightForSystem}
          onChange={setNightForSystem}
          disabled={!followsPhone}
        />
      </Group>
      <Group title="LAYOUT" delay={90} note="Also follows your phone's text size. You can switch it off any time.">
        <ToggleRow
          icon="accessibility"
          title="Comfortable layout"
          sub="Slightly larger text and buttons, calmer motion"
          value={comfort}
          onChange={(on) => {
            haptic.tick();
            setComfort(on);
          }}
        />
      </Group>
    </SettingsPage>
  );
}

const layout = StyleSheet.create({
  themes: { gap: 8 },
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
});
