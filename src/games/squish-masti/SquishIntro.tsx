/*
 * Builds what a player sees before a run: the row of snacks from smallest to largest, the numbered
 * rules and the switch for the 3D lights. Names come from TIERS and rules from the catalogue of
 * mini games, so neither is written out here. The switch writes the choice that SquishRound reads
 * when it decides on the 3D scene.
 */
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Switch } from '@/ui/Switch';
import { dense } from '@/ui/fitText';
import { C, F, radius } from '@/ui/tokens';
import { MINI_GAMES } from '../minigames/miniGames';
import { useSquishLights } from './arena/arenaScene';
import { BlobFace } from './BlobFace';
import { TIERS } from './snacks';

/**
 * Looked up once, on import. The entry must exist, or reading its steps throws before anything is
 * shown.
 */
const HOW_TO = MINI_GAMES.find(({ id }) => id === 'squish-masti')!.steps;

/**
 * The colour applies to the text and not to the numbers, which keep their yellow badge. Each step
 * is also its own key, so no two may read the same.
 */
export const HowToSteps = ({ color = C.white }: { color?: string }) => (
  <View style={styles.steps}>
    {HOW_TO.map((step, i) => (
      <View key={step} accessible accessibilityLabel={`Step ${i + 1}. ${step}`} style={styles.step}>
        <View style={styles.badge}>
          <Text allowFontScaling={false} style={styles.digit}>
            {i + 1}
          </Text>
        </View>
        <Text {...dense} style={[styles.text, { color }]}>
          {step}
        </Text>
      </View>
    ))}
  </View>
);

/** All of them side by side, with what lies between and around them. */
const LADDER = 440;

/** Who becomes whom, and how to play. */
export function SquishIntro() {
  const { width, height } = useWindowDimensions();
  // Shrinks the faces on narrow screens and never enlarges them: a width of 330 gives 0.75, so
  // tier 10 goes from 42 to 31.5. Gaps and padding keep their size, and the row may wrap if that
  // is still too wide.
  const k = Math.min(1, width / LADDER);
  // On a small phone the rules come first.
  const roomy = height >= 700;
  // The setting is shared through the hook, so a change here needs no prop to reach the round.
  const { on, setOn } = useSquishLights();
  return (
    <View style={styles.root}>
      <View style={styles.ladder}>
        {TIERS.map(({ name }, tier) => (
          <View key={name} accessible accessibilityRole="image" accessibilityLabel={name}>
            <BlobFace tier={tier} size={k * (22 + 2 * tier)} />
          </View>
        ))}
      </View>
      {roomy && (
        <>
          <Text {...dense} style={styles.names}>
            {TIERS.map(({ name }) => name).join(', ')}
          </Text>
          <Text role="heading" style={styles.title}>
            How to play
          </Text>
        </>
      )}
      <HowToSteps />
      <View style={styles.choice}>
        <Text {...dense} style={[styles.text, styles.white]}>
          3D lights behind the jar
        </Text>
        <Switch accessibilityLabel="3D lights behind the jar" value={on} onValueChange={setOn} />
      </View>
    </View>
  );
}

/**
 * The text takes the width left in its row, which makes long steps wrap beside the badge and
 * pushes the switch to the far edge. It has no colour of its own, so each use must add one.
 */
const styles = StyleSheet.create({
  root: { alignSelf: 'stretch', alignItems: 'center', gap: 6 },
  ladder: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', justifyContent: 'center', gap: 2, paddingHorizontal: 10, paddingVertical: 8, borderRadius: radius.lg, backgroundColor: '#E9F7FF' },
  names: { fontFamily: F.bold, fontSize: 12, lineHeight: 16, textAlign: 'center', color: 'rgba(255,255,255,0.7)' },
  title: { fontFamily: F.black, fontSize: 20, color: C.white },
  steps: { alignSelf: 'stretch', gap: 8 },
  step: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  choice: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  white: { color: C.white },
  badge: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center', borderRadius: 12, backgroundColor: C.yellow },
  digit: { fontFamily: F.display, fontSize: 14, lineHeight: 18, color: C.ink },
  text: { flex: 1, fontFamily: F.bold, fontSize: 14, lineHeight: 20 },
});
