/*
 * Plugs the game into the shared CanvasGame frame, giving it a skin with texts and intro, a loader
 * and something to show while that loader works. The play itself comes in through the loader.
 */
import { StyleSheet, Text, View } from 'react-native';
import { C, F } from '@/ui/tokens';
import { ThinkingDots } from '@/ui/ThinkingDots';
import { CanvasGame } from '../frames/CanvasGame';
import type { MiniSkin } from '../minigames/miniRound';
import { BlobFace } from './BlobFace';
import { GROUND } from './ground';
import { SquishIntro } from './SquishIntro';

const SKIN: MiniSkin = {
  plain: true,
  fuelDriven: true,
  icon: <BlobFace tier={5} size={84} />,
  intro: <SquishIntro />,
  playBg: GROUND,
  note: 'Endless jar: merge to make room. Stay over the line for too long and the run ends.',
  modeLabel: 'Merge jar',
  // Tested from the highest down: 8000 gets the first line, 7999 the second and 1999 the last.
  headline: (score) => (score >= 8000 ? 'Tarbooz Raja energy.' : score >= 2000 ? 'Laddoo-level squish.' : 'One more jar?'),
};

/**
 * The import waits for the call, so loadSquish isn't pulled in with this module.
 */
const load = async () => (await import('./loadSquish')).loadSquish();

export const SquishMasti = () => <CanvasGame id="squish-masti" load={load} skin={SKIN} waiting={<Washing />} />;

const Washing = () => (
  <View style={styles.wait}>
    <ThinkingDots color={C.yellow} />
    <Text style={styles.line}>Washing the jar…</Text>
  </View>
);

const styles = StyleSheet.create({
  wait: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 10 },
  line: { fontFamily: F.bold, fontSize: 15, color: C.white },
});
