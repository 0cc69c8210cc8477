import { StyleSheet, Text, View } from 'react-native';
import { Segmented } from '@/games/rooms/lobby/Choice';
import { useRoomSettings } from '@/games/rooms/lobby/useRoomSettings';
import { F } from '@/ui/tokens';
import { INTERVALS, type TambolaRoom } from '../tambolaView';

interface TambolaSettingsProps {
  settings: TambolaRoom['settings'];
  /** The host; everybody else only looks. */
  mayChange: boolean;
  send: (frame: Record<string, unknown>) => boolean;
}

const PACES = [...INTERVALS.map((ms) => ({ value: ms as number, label: `${ms / 1000} s` })), { value: 0, label: 'By hand' }];

/** How fast numbers come in the next game. */
export function TambolaSettings({ settings: room, mayChange, send }: TambolaSettingsProps) {
  const { settings, change } = useRoomSettings(room, send);
  return (
    <View style={styles.box}>
      <Text style={styles.label}>A NUMBER EVERY</Text>
      <Segmented
        label="Time between two numbers"
        value={settings.auto ? settings.intervalMs : 0}
        options={PACES}
        onChange={(ms) => change(() => (ms ? { auto: true, intervalMs: ms } : { auto: false }))}
        disabled={!mayChange}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 6, marginTop: 4 },
  label: { fontFamily: F.black, fontSize: 11, letterSpacing: 0.9, color: 'rgba(255,255,255,0.72)' },
});
