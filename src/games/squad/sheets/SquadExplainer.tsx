/*
 * Explains squads as a list of steps taken from `SQUAD_STEPS`, and notes in the store that the
 * intro was seen. The start button appears when the caller passes `onStart`, and that callback
 * runs after the sheet has gone, so whatever it opens does not meet a closing sheet.
 */
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Button3D } from '@/ui/Button3D';
import { useCalm } from '@/ui/calm';
import { C, F } from '@/ui/tokens';
import { enter } from '../../rooms/entry/entrances';
import { G, GR, GT } from '../../rooms/lobby/gameLook';
import { markSquadIntroSeen } from '../squadStore';
import { SQUAD_STEPS } from './squadSteps';
import { SquadSheetFrame } from './SquadSheetFrame';

/** How squads work. */
export function SquadExplainer({ onClose, onStart }: { onClose: () => void; onStart?: () => void }) {
  // With calm on, the steps appear without an entrance. Otherwise `enter` gets 80, 150, 220 and so
  // on, 70 more for each step, so they come in one after another.
  const calm = useCalm();
  // Runs once, on mount, so opening the sheet is enough to count as seen, however it is closed.
  // React takes an effect's return value as its cleanup, so the function passed here must not
  // return anything else.
  useEffect(markSquadIntroSeen, []);
  return (
    <SquadSheetFrame title="How squads work" sub="Your hangout for multiplayer games" onClose={onClose}>
      {(close) => (
        <>
          {SQUAD_STEPS.map(({ n, emoji, title, body }, i) => (
            <Animated.View key={n} entering={calm ? undefined : enter(80 + 70 * i)} style={styles.step}>
              <Text aria-hidden allowFontScaling={false} style={styles.emoji}>
                {emoji}
              </Text>
              <View style={styles.words}>
                <Text style={styles.kicker}>STEP {n}</Text>
                <Text style={styles.title}>{title}</Text>
                <Text style={styles.body}>{body}</Text>
              </View>
            </Animated.View>
          ))}
          <Text style={[GT.label, styles.note]}>Games stay free. No money, no dating, just your friends.</Text>
          {onStart && <Button3D label="Start a squad" size="lg" onPress={() => close(onStart)} />}
        </>
      )}
    </SquadSheetFrame>
  );
}

/**
 * The emoji column has a fixed width of 40 and its text ignores the system font scale, which keeps
 * the words of all steps on one left edge.
 */
const styles = StyleSheet.create({
  step: { flexDirection: 'row', alignItems: 'center', gap: 14, padding: 12, borderRadius: GR.card, backgroundColor: G.raised },
  emoji: { width: 40, fontSize: 28, textAlign: 'center' },
  words: { flex: 1, gap: 2 },
  kicker: { fontFamily: F.black, fontSize: 11, lineHeight: 14, letterSpacing: 1, color: C.pink },
  title: { fontFamily: F.heavy, fontSize: 16, lineHeight: 20, color: G.text },
  body: { fontFamily: F.semi, fontSize: 13.5, lineHeight: 18, color: G.muted },
  note: { textAlign: 'center', letterSpacing: 0 },
});
