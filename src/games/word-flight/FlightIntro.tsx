/*
 * Shows how to play: three sample tiles that spell FLY, four numbered steps and a key to the tile
 * colours. It is all fixed text, without state or presses. The sample tiles take their colours
 * from TILE_LOOKS and their face from TileFace, as the tiles in the air do, so a new look shows
 * here too.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';
import { dense, fitOne } from '@/ui/fitText';
import { C, F, radius } from '@/ui/tokens';
import type { RackTile } from './flightRules';
import { TileFace } from './TileFace';
import { TILE_LOOKS } from './tileLook';

/**
 * The numbers are written out and not read from flightRules, so a change of a rule there has to be
 * made in these sentences too. The text also serves as React key, so no two steps may be alike.
 */
const STEPS = [
  'Tap tiles to spell a word. Tap the sky (or FLY) to launch it.',
  'Find 4 words (or fill the fuel bar) to climb a tier. Every rack hides a 7-letter word!',
  'Stuck? Tap 💡 for a letter (hold for more hints). Hinted words score half.',
  'Out of fuel? Find 3 words before you hit the ground!',
];

export function FlightIntro() {
  return (
    <View style={styles.card}>
      <View style={styles.tiles}>
        <MiniTile ch="F" mult={1} tilt={-9} />
        <MiniTile ch="L" mult={2} tilt={0} />
        <MiniTile ch="Y" mult={3} tilt={9} />
      </View>
      <Text {...fitOne()} role="heading" style={styles.title}>
        WORDS ARE YOUR FUEL
      </Text>
      {STEPS.map((step, i) => (
        <Text key={step} {...dense} style={styles.step}>
          <Text style={styles.number}>{i + 1} </Text>
          {step}
        </Text>
      ))}
      <Text {...dense} style={styles.key}>
        Orange ×1 · Purple ×2 · Rainbow ×3 · chain 3 words for a free hint · desi words get a bonus
      </Text>
    </View>
  );
}

function MiniTile({ ch, mult, tilt }: RackTile & { tilt: number }) {
  const { colors, edge, ink } = TILE_LOOKS[mult];
  // A still copy of a flying tile: without a mood it gets the resting face, and a width of 28
  // makes that face 11.2 high.
  return (
    <LinearGradient colors={colors} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={[styles.tile, { borderColor: edge, transform: [{ rotate: `${tilt}deg` }] }]}>
      <Text allowFontScaling={false} style={[styles.letter, { color: ink }]}>
        {ch}
      </Text>
      <TileFace mood={null} ink={ink} width={28} />
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  card: { alignSelf: 'stretch', gap: 6, marginTop: 4, padding: 12, borderRadius: radius.lg, backgroundColor: 'rgba(255,255,255,0.08)' },
  tiles: { flexDirection: 'row', justifyContent: 'center', gap: 8 },
  tile: { width: 50, height: 56, alignItems: 'center', justifyContent: 'center', borderRadius: 12, borderWidth: 2, borderBottomWidth: 5 },
  letter: { fontFamily: F.display, fontSize: 22, lineHeight: 26 },
  title: { fontFamily: F.display, fontSize: 19, lineHeight: 24, textAlign: 'center', color: C.white },
  step: { fontFamily: F.bold, fontSize: 13.5, lineHeight: 18, color: C.white },
  number: { fontFamily: F.black, color: '#FFD54A' },
  key: { fontFamily: F.bold, fontSize: 12, lineHeight: 16, color: 'rgba(255,255,255,0.74)' },
});
