/*
 * Lays out the switches for haptics, motion and, where hasNativeGlass is true, glass. The rows
 * hand new values straight to the setters of usePrefs.
 */
import { SettingsPage } from '@/nav/SettingsPage';
import { hasNativeGlass } from '@/ui/Glass';
import { Group } from '@/ui/Group';
import { usePrefs } from '@/ui/prefs';
import { Divider } from '../Divider';
import { ToggleRow } from '../ToggleRow';

export function FeelSettings() {
  // Typing haptics hangs on the main switch. With haptics false and typingHaptics true its row
  // shows off and is locked, yet the row writes nothing, so the stored choice is there to show
  // again when haptics return. The Divider of the glass row sits inside its condition, so no line
  // is left dangling without it.
  const prefs = usePrefs();
  return (
    <SettingsPage title="Feel & motion" subtitle="Haptics and animations">
      <Group title="FEEL">
        <ToggleRow icon="pulse" title="Haptics" sub="Taps, ticks and celebrations" value={prefs.haptics} onChange={prefs.setHaptics} />
        <Divider />
        <ToggleRow
          icon="pulse"
          title="Typing haptics"
          sub="A very light tick as you type"
          value={prefs.haptics && prefs.typingHaptics}
          onChange={prefs.setTypingHaptics}
          disabled={!prefs.haptics}
        />
        <Divider />
        <ToggleRow
          icon="accessibility"
          title="Reduce motion"
          sub="Calmer animations everywhere"
          value={prefs.reduceMotion}
          onChange={prefs.setReduceMotion}
        />
        {hasNativeGlass && (
          <>
            <Divider />
            <ToggleRow
              icon="sparkles"
              title="Liquid Glass"
              sub="Real refraction on bars. Turn off to save battery"
              value={prefs.glass}
              onChange={prefs.setGlass}
            />
          </>
        )}
      </Group>
    </SettingsPage>
  );
}
