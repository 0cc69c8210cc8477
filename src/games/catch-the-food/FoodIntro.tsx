/*
 * Builds the page before a run: pick a skater, turn the 3D street on or off, and read the moves,
 * the worth of the food, the powers and the warning. Both choices live in local state for the
 * screen and are written to the store at each press. The round reads the skater from that store
 * when it mounts, so nothing is handed over directly. While the 3D switch is on, the page also
 * warms that street ahead of play.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { Icon } from '@/art/Icon';
import type { IconName } from '@/art/iconNames';
import { dense, fitLines, fitOne } from '@/ui/fitText';
import { sfx } from '@/ui/sound/sfx';
import { Switch } from '@/ui/Switch';
import { C, F, radius } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { store } from '../minigames/progress';
import { POWER_NAMES } from './foodKinds';
import { FoodIcon, PowerIcon, RunnerPortrait, UncleFace } from './foodPictures';
import { BIRYANI, CHAI, COFFEE, COLA, FRIES, ICE, OSMANIA, RINGS, TICKET } from './foodWorld';
import { RUNNERS, RUNNER_KEY, type Skater, pickRunner } from './skater';
import { CATCH_3D_ENABLED, VIEW3D_KEY, warmStreet3D } from './street3d/streetScene';
import { wants3d } from './useStreet3D';

/**
 * The words serve as React keys as well, so no two moves may read the same.
 */
const MOVES: readonly (readonly [IconName, string])[] = [
  ['touch', 'Swipe to dodge'],
  ['arrow-up', 'Up to jump'],
  ['chevron-down', 'Down to slide'],
];

/**
 * The worths are plain text and are not worked out from the scoring, so a change of points must be
 * made here too. Each entry is 20% wide: these nine fall into a row of five and a row of four.
 */
const POINTS: readonly (readonly [kind: number, worth: string])[] = [
  [CHAI, '+1'],
  [OSMANIA, '+1'],
  [FRIES, '+2'],
  [COLA, '+2'],
  [COFFEE, '+2'],
  [RINGS, '+2'],
  [ICE, '+3'],
  [TICKET, '+4'],
  [BIRYANI, '+5 +5s'],
];

const SKATER_NAMES = { boy: 'Boy', girl: 'Girl' };

/** Who skates, how, and what for. */
export function FoodIntro() {
  // The function form reads the store once, at mount; afterwards the state leads and the store
  // follows.
  const [runner, setRunner] = useState(() => pickRunner(store.get));
  // The tile itself is set to give no feedback, so the tick and the sound come from here, once for
  // each press.
  const choose = (next: Skater) => {
    haptic.tick();
    sfx.play('tap');
    setRunner(next);
    // Without this write the choice would be lost with the page, as FoodRound looks for its skater
    // in the store.
    store.set(RUNNER_KEY, next);
  };
  // Powers are numbered by their place in POWER_NAMES, and that number picks the icon, so the
  // order of the names matters.
  return (
    <View style={styles.intro}>
      <View role="radiogroup" aria-label="Pick your skater" style={styles.row}>
        {RUNNERS.map((id) => (
          <SkaterTile key={id} id={id} chosen={id === runner} onPress={() => choose(id)} />
        ))}
      </View>
      {CATCH_3D_ENABLED && <DepthSwitch />}
      <View style={styles.row}>
        {MOVES.map(([icon, words]) => (
          <View key={words} style={styles.chip}>
            <View style={styles.disc}>
              <Icon name={icon} size={18} color={C.ink} weight="bold" />
            </View>
            <Text {...fitLines(2)} style={styles.chipText}>
              {words}
            </Text>
          </View>
        ))}
      </View>
      <View style={styles.points}>
        {POINTS.map(([kind, worth]) => (
          <View key={kind} style={styles.point}>
            <FoodIcon kind={kind} size={30} />
            <Text {...fitOne()} style={[styles.worth, kind === BIRYANI && styles.best]}>
              {worth}
            </Text>
          </View>
        ))}
      </View>
      <View
        accessible
        accessibilityLabel="Rare power-ups: magnet pulls in nearby food, shield blocks one hit, skate boost makes you untouchable for a few seconds."
        style={styles.row}
      >
        {POWER_NAMES.map((name, kind) => (
          <View key={name} style={styles.chip}>
            <PowerIcon kind={kind} size={28} />
            <Text {...fitLines(2)} style={styles.chipText}>
              {name}
            </Text>
          </View>
        ))}
      </View>
      <View style={styles.warning}>
        <UncleFace size={40} />
        <Text {...dense} style={styles.warningText}>
          Trip and canteen uncle chases you. Trip again while he is close and he catches you.
        </Text>
      </View>
    </View>
  );
}

/**
 * Long enough that a quick flip of the switch, or a page soon left, starts no warming.
 */
const WARM_AFTER_MS = 900;

/**
 * The whole row is the switch. The drawn one inside takes no touches and only shows the state, so
 * a press on it reaches the row and flips once.
 */
function DepthSwitch() {
  // wants3d is passed and not called: React runs it once, for the first value.
  const [on, setOn] = useState(wants3d);
  // Turning the switch off or leaving the page within the 900 ms cancels the timer. Warming that
  // has already begun is not called back. Turning it on again starts a fresh wait.
  useEffect(() => {
    if (!on) return;
    const warming = setTimeout(warmStreet3D, WARM_AFTER_MS);
    return () => clearTimeout(warming);
  }, [on]);
  const flip = () => {
    haptic.tick();
    setOn(!on);
    // Here `on` is still the value from before the press, so it is stored the other way round: on
    // becomes '0', off becomes '1'. The running page is told by setOn, a later run by the store.
    store.set(VIEW3D_KEY, on ? '0' : '1');
  };
  return (
    <Pressable role="switch" aria-checked={on} accessibilityLabel="3D street" onPress={flip} style={styles.depth}>
      <View style={styles.depthWords}>
        <Text {...fitOne()} style={styles.depthTitle}>
          3D street
        </Text>
        <Text {...dense} style={styles.depthNote}>
          Real 3D look. Turn off if the game feels slow (applies next run)
        </Text>
      </View>
      <View {...HIDDEN_ART} style={styles.untouched}>
        <Switch value={on} />
      </View>
    </Pressable>
  );
}

/**
 * Keeps no state of its own: the parent compares ids and says which tile is chosen, so one at most
 * can be lit. The check mark lies over the tile and takes no room in its layout.
 */
function SkaterTile({ id, chosen, onPress }: { id: Skater; chosen: boolean; onPress: () => void }) {
  const name = SKATER_NAMES[id];
  return (
    <PressScale role="radio" aria-checked={chosen} accessibilityLabel={`${name} skater`} feedback="none" onPress={onPress} style={[styles.skater, chosen && styles.chosen]}>
      <RunnerPortrait runner={id} height={96} />
      <Text {...fitOne()} style={[styles.name, chosen && styles.nameChosen]}>
        {name}
      </Text>
      {chosen && (
        <View style={styles.check}>
          <Icon name="check" size={14} color={C.white} weight="bold" />
        </View>
      )}
    </PressScale>
  );
}

/**
 * A skater tile has its borders, 2 wide and 5 at the foot, even when unchosen, only transparent.
 * Choosing it changes colours and not sizes, so the row doesn't jump.
 */
const styles = StyleSheet.create({
  intro: { alignSelf: 'stretch', gap: 10, marginTop: 6 },
  row: { flexDirection: 'row', gap: 10 },
  skater: { flex: 1, alignItems: 'center', gap: 2, paddingTop: 8, paddingBottom: 6, borderRadius: radius.lg, borderWidth: 2, borderBottomWidth: 5, borderColor: 'transparent', backgroundColor: 'rgba(255,255,255,0.1)' },
  chosen: { backgroundColor: C.yellow, borderColor: C.white, borderBottomColor: '#C2560B' },
  name: { fontFamily: F.display, fontSize: 16, lineHeight: 20, color: C.white },
  nameChosen: { color: C.ink },
  check: { position: 'absolute', top: 6, right: 6, width: 24, height: 24, alignItems: 'center', justifyContent: 'center', borderRadius: 12, backgroundColor: C.greenDark },
  depth: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 8, paddingHorizontal: 12, borderRadius: radius.lg, backgroundColor: 'rgba(255,255,255,0.08)' },
  depthWords: { flex: 1 },
  depthTitle: { fontFamily: F.display, fontSize: 16, lineHeight: 20, color: C.white },
  depthNote: { fontFamily: F.bold, fontSize: 12.5, lineHeight: 16, color: 'rgba(255,255,255,0.8)' },
  untouched: { pointerEvents: 'none' },
  chip: { flex: 1, minWidth: 0, alignItems: 'center', gap: 4, paddingVertical: 8, paddingHorizontal: 4, borderRadius: radius.md, backgroundColor: 'rgba(255,255,255,0.08)' },
  disc: { width: 30, height: 30, alignItems: 'center', justifyContent: 'center', borderRadius: 15, backgroundColor: C.white },
  chipText: { fontFamily: F.bold, fontSize: 12.5, lineHeight: 16, textAlign: 'center', color: C.white },
  points: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 8, padding: 10, borderRadius: radius.lg, backgroundColor: 'rgba(8,18,22,0.55)' },
  point: { width: '20%', alignItems: 'center', gap: 2 },
  worth: { fontFamily: F.black, fontSize: 12.5, lineHeight: 16, color: C.white },
  best: { color: C.yellow },
  warning: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 10, borderRadius: radius.lg, borderWidth: 1.5, borderColor: 'rgba(255,75,75,0.45)', backgroundColor: 'rgba(255,75,75,0.16)' },
  warningText: { flex: 1, fontFamily: F.bold, fontSize: 13.5, lineHeight: 18, color: C.white },
}); // prettier-ignore
