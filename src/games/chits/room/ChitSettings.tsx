/*
 * Shows the room's settings as segmented choices: the rounds, and in fourchits the theme too. A
 * choice only sends a frame with the one field that changed. The selected value is read from the
 * room, so the control moves when the room's settings do, not on the tap itself.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Segmented } from '@/games/rooms/lobby/Choice';
import { P } from '@/games/rooms/stage/stageLook';
import { F } from '@/ui/tokens';
import { CHIT_GAMES, THEMES } from '../chitGames';
import type { ChitRoom } from './useChitRoom';

interface ChitSettingsProps {
  room: ChitRoom;
  /**
   * When false the choices can still be read but not changed.
   */
  mayChange: boolean;
  send: (frame: Record<string, unknown>) => boolean;
}

export function ChitSettings({ room: { mode, settings }, mayChange, send }: ChitSettingsProps) {
  // Each mode brings its own list of allowed rounds.
  const rounds = CHIT_GAMES[mode].rounds.map((value) => ({ value, label: String(value) }));
  // Jodi counts pairs, but only the label differs: the frame still carries the number as rounds.
  const label = mode === 'jodi' ? 'PAIRS' : 'ROUNDS';
  return (
    <View style={styles.box}>
      <Text style={styles.label}>{label}</Text>
      <Segmented label={label} value={settings.rounds} options={rounds} disabled={!mayChange} onChange={(value) => send({ type: 'settings', rounds: value })} />
      {mode === 'fourchits' && (
        <>
          <Text style={styles.label}>CHITS</Text>
          <Segmented
            label="Chits"
            value={settings.theme}
            options={THEMES.map(({ id, title, emoji }) => ({ value: id as string, label: `${emoji} ${title}` }))}
            disabled={!mayChange}
            onChange={(theme) => send({ type: 'settings', theme })}
          />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 6, marginTop: 4 },
  label: { fontFamily: F.black, fontSize: 11, letterSpacing: 0.9, color: P.dim },
});
