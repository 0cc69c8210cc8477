/*
 * Lets the host set the mode, the lives and the length of the first turns, and shows the same
 * choices to everybody else, switched off. What is marked comes from useRoomSettings, which gets
 * the room's settings and the means to send. Each control passes it a function that returns just
 * the one field that changes, so the others aren't overwritten from here.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Segmented } from '@/games/rooms/lobby/Choice';
import { useRoomSettings } from '@/games/rooms/lobby/useRoomSettings';
import { P } from '@/games/rooms/stage/stageLook';
import { F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { ATLAS_MODES, LIVES, TURN_TIMERS } from '../atlasView';
import type { AtlasLive } from './useAtlasRoom';

/**
 * The value is widened to number so that the options match the plain number in the settings. A
 * value of 3 gives three hearts; repeat throws on a negative count.
 */
const HEARTS = LIVES.map((value) => ({ value: value as number, label: '❤️'.repeat(value) }));
/**
 * Values are milliseconds and only the label is in seconds: 10000 reads as 10 s, while 10000 is
 * what gets sent.
 */
const TIMERS = TURN_TIMERS.map((value) => ({ value: value as number, label: `${value / 1000} s` }));

/** What is named, how fast, and how often one may fail. */
export function AtlasSettings({ live }: { live: AtlasLive }) {
  // Mount this only once there is a room; the room screen does so by checking room before it
  // renders the settings.
  const { settings, change } = useRoomSettings(live.room!.settings, live.send);
  const off = !live.isHost;
  return (
    <View style={styles.box}>
      <View role="radiogroup" aria-label="Mode" style={styles.modes}>
        {ATLAS_MODES.map(({ id, label, emoji }) => {
          // A guest sees the chosen mode at full strength and the others dimmed, so the choice
          // stays readable although nothing can be pressed.
          const on = id === settings.mode;
          return (
            <PressScale
              key={id}
              role="radio"
              aria-checked={on}
              aria-disabled={off}
              disabled={off}
              feedback="tick"
              onPress={() => change(() => ({ mode: id }))}
              style={[styles.mode, on && styles.on, off && !on && styles.dim]}
            >
              <Text numberOfLines={1} maxFontSizeMultiplier={1.4} style={styles.text}>
                {emoji} {label}
              </Text>
            </PressScale>
          );
        })}
      </View>
      <Text style={styles.label}>LIVES</Text>
      <Segmented label="Lives" value={settings.lives} options={HEARTS} onChange={(lives) => change(() => ({ lives }))} disabled={off} />
      <Text style={styles.label}>FIRST TURNS</Text>
      <Segmented label="Length of the first turns" value={settings.timerMs} options={TIMERS} onChange={(timerMs) => change(() => ({ timerMs }))} disabled={off} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 8, marginTop: 4 },
  modes: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  mode: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 12, borderRadius: radius.sm, borderWidth: 2, borderColor: 'transparent', backgroundColor: P.card2 },
  on: { borderColor: '#7CD838', backgroundColor: '#1F3A17' },
  dim: { opacity: 0.5 },
  text: { fontFamily: F.heavy, fontSize: 13.5, lineHeight: 18, color: '#FFFFFF' },
  label: { marginTop: 4, fontFamily: F.black, fontSize: 11, lineHeight: 15, letterSpacing: 0.9, color: P.dim },
});
