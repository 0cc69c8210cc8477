/*
 * Shows the run's state over the jar: the boost buttons, the score and a line of advice. All three
 * read the hud store, which SquishRound fills from the running world, and none of them writes to
 * it. A press leaves through onPower, and its effect comes back as a changed hud.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useStore } from 'zustand';
import { useSquashPop } from '@/motion/feedback/useSquashPop';
import Animated from 'react-native-reanimated';
import { dense, fitOne } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { fmtScore } from '../results/fmtScore';
import { PowerButton } from './PowerButton';
import { SP_BOMB, SP_WILD } from './snacks';
import type { HudStore, SquishHud } from './squishHud';
import { METER_FULL, SHAKE_COMBO, TILT_MERGES } from './squishRules';

/**
 * SquishRound's use branches on these names to decide what a press does.
 */
export type Power = 'pop' | 'shake' | 'tilt' | 'bomb' | 'wild';

export function SquishDock({ hud, onPower, bottom }: { hud: HudStore; onPower: (power: Power) => void; bottom: number }) {
  // Taking the whole state renders the dock on each hud change. Pop has a flag of its own for
  // being armed, while bomb and wild share special, so at most one of those two can look armed.
  const { popReady, shakeReady, tiltReady, bombs, wilds, special, popArmed } = useStore(hud);
  return (
    <View style={[styles.dock, { bottom }]}>
      <PowerButton label="Pop" hint="make a Gulab Jamun" icon="pop" count={0} on={popReady} active={popArmed} onPress={() => onPower('pop')} />
      <PowerButton label="Shake" hint={`merge ${SHAKE_COMBO} in a row`} icon="shake" count={0} on={shakeReady} active={false} onPress={() => onPower('shake')} />
      <PowerButton label="Tilt" hint={`merge ${TILT_MERGES} times`} icon="tilt" count={0} on={tiltReady} active={false} onPress={() => onPower('tilt')} />
      <PowerButton label="Bomb" hint={`fill ${METER_FULL} merge points`} icon="bomb" count={bombs} on={bombs > 0} active={special === SP_BOMB} onPress={() => onPower('bomb')} />
      <PowerButton label="Wild" hint="fill the merge points twice" icon="wild" count={wilds} on={wilds > 0} active={special === SP_WILD} onPress={() => onPower('wild')} />
    </View>
  );
}

export function SquishScore({ hud, best }: { hud: HudStore; best: number }) {
  // Selecting the score alone spares this part a render when other hud fields change.
  const score = useStore(hud, (state) => state.score);
  const popping = useSquashPop(score, 1.12);
  // A best of 0 means there is none to beat, so a first run shows no line at all. A tie still
  // shows the old best.
  const beaten = best > 0 && score > best;
  return (
    <View accessible accessibilityLabel={`${score} points${best > 0 ? `, best ${best}` : ''}`} pointerEvents="none" style={styles.score}>
      <Animated.View style={popping}>
        <Text {...fitOne()} style={styles.points}>
          {fmtScore(score)}
        </Text>
      </Animated.View>
      {best > 0 && (
        <Text {...fitOne()} style={[styles.best, beaten && styles.beaten]}>
          {beaten ? 'New best!' : `Best ${fmtScore(best)}`}
        </Text>
      )}
    </View>
  );
}

/** What to do now, for whoever has not done it yet. */
function coachLine({ drops, merges, popArmed, special, popReady, over }: SquishHud): string {
  // The first match wins, so the order ranks the advice: a finished run silences everything, and
  // an armed boost comes before the lessons about throwing and merging.
  if (over) return '';
  if (popArmed) return 'Tap a snack to pop it';
  if (special === SP_BOMB) return 'Throw it where it is crowded';
  if (special === SP_WILD) return 'Throw it at the largest you can reach';
  if (drops === 0) return 'Drag to aim, let go to throw';
  if (merges === 0) return 'Two alike become the next snack';
  // A ready pop ends the search here. At 5 merges it is announced; at 45 the empty text hides the
  // line.
  if (popReady) return merges < 40 ? 'Pop is yours: it removes any snack' : '';
  // The buttons below are asleep until then, and only a screen reader hears why.
  if (merges < 4) return 'Merges earn a bomb, then a wild';
  // Reached from 4 to 7 merges without a ready pop; from 8 to 11 the pop is explained instead, and
  // from 12 on nothing is said.
  if (merges < 8) return `${SHAKE_COMBO} merges in a row earn a shake`;
  return merges < 12 ? 'A Gulab Jamun earns a pop' : '';
}

export function SquishCoach({ hud, top }: { hud: HudStore; top: number }) {
  // The selector gives a string, so the coach renders again when the wording changes and not at
  // each merge or throw.
  const line = useStore(hud, coachLine);
  if (!line) return null;
  return (
    <View pointerEvents="none" style={[styles.coach, { top }]}>
      <Text {...dense} style={styles.line}>
        {line}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  dock: { position: 'absolute', left: 8, right: 8, maxWidth: 520, flexDirection: 'row', alignSelf: 'center', gap: 4 },
  score: { position: 'absolute', left: 60, top: 12, maxWidth: 110 },
  points: { fontFamily: F.display, fontSize: 26, lineHeight: 29, letterSpacing: -0.5, color: C.white },
  best: { fontFamily: F.black, fontSize: 12, lineHeight: 15, color: '#E3CDEE' },
  beaten: { color: '#FFC93C' },
  coach: { position: 'absolute', left: 40, right: 40, alignItems: 'center' },
  line: { overflow: 'hidden', paddingHorizontal: 14, paddingVertical: 6, borderRadius: 16, fontFamily: F.bold, fontSize: 14, lineHeight: 18, textAlign: 'center', color: C.white, backgroundColor: 'rgba(20,8,32,0.84)' },
});
