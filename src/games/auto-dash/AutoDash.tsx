/*
 * Puts the auto-dash game on the shared canvas frame, with its own header, background and waiting
 * view.
 */
import { StyleSheet, Text, View } from 'react-native';
import { MarkPulse } from '@/art/MarkPulse';
import { C, F } from '@/ui/tokens';
import { CanvasGame } from '../frames/CanvasGame';
import type { MiniSkin } from '../minigames/miniRound';
import { DashRaceHeader } from './DashRaceHeader';

const SKIN: MiniSkin = { plain: true, header: DashRaceHeader, playBg: '#3B357F' };

/**
 * The import runs only when `load` is called, so showing `AutoDash` does not by itself need the
 * round's code; `Sweeping` is there for the wait.
 */
const load = async () => (await import('./loadDash')).loadDash();

export const AutoDash = () => <CanvasGame id="auto-dash" load={load} skin={SKIN} update="race" waiting={<Sweeping />} />;

const Sweeping = () => (
  <View style={styles.wait}>
    <MarkPulse size={64} />
    <Text style={styles.line}>Sweeping the street…</Text>
  </View>
);

const styles = StyleSheet.create({
  wait: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 10 },
  line: { fontFamily: F.bold, fontSize: 15, color: C.white },
});
