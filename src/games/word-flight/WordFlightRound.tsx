/*
 * Lays out a playable flight and turns touches and typed keys into moves on it. The state and the
 * moves come from useFlight, which is handed the controls of the sky so that both run together;
 * this component keeps only measured sizes and which panel is open. Tiles, slots, the FLY button
 * and the keyboard all end in the same few moves: tapTile, dropLetter and launchWord. Measurements
 * arrive through onLayout, so the drawn sky and the tiles wait for a size above zero.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type ComponentRef, type ComponentType, useCallback, useRef, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { unitFor } from '@/core/play/pointsText';
import { useLatest } from '@/motion/useLatest';
import { useTrigger } from '@/motion/useTrigger';
import { Button3D } from '@/ui/Button3D';
import { useCalm } from '@/ui/calm';
import { dense, fitOne } from '@/ui/fitText';
import { C, F, radius } from '@/ui/tokens';
import type { MiniRoundProps } from '../minigames/miniRound';
import { useTypedKeys } from '../puzzles/useTypedKeys';
import { activeHint, fallDuration, SKIP_COST, skyStage } from './flightRules';
import { SKY_STOPS, type SkyLayout } from './flightViz';
import { FlyTile } from './FlyTile';
import { FoundPanel } from './FoundPanel';
import { GoalStrip } from './GoalStrip';
import { HintMenu } from './HintMenu';
import { LiftOff } from './LiftOff';
import { Popup } from './Popup';
import type { SkyCanvasProps } from './SkyCanvas';
import { Slot } from './Slot';
import { useFlight } from './useFlight';
import { useFlightSky } from './useFlightSky';

interface WordFlightRoundProps extends MiniRoundProps {
  /** Left out where there is no canvas: the sky is then a plain one. */
  Sky?: ComponentType<SkyCanvasProps>;
}

const ACCENT = '#FFD54A';
/**
 * One slot for each of the seven tiles, so the longest word fits.
 */
const SLOTS = [0, 1, 2, 3, 4, 5, 6];
const HEADER = 48;

/** Three tiles over four, in the thumb's reach. */
function placeOf(i: number, width: number, height: number, size: number) {
  const row = i < 3 ? 0 : 1;
  // Columns count from the middle: tiles 0 to 2 get -1, 0 and 1, tiles 3 to 6 get -1.5, -0.5, 0.5
  // and 1.5. Both rows are therefore centred, with the same step between neighbours.
  const column = row === 0 ? i - 1 : i - 4.5;
  // The height is measured from the bottom edge, so a taller stage leaves the tiles near the
  // thumb. The rows stand 1.4 tile sizes apart.
  return { x: width / 2 + column * size * 1.2, y: height - size * (row === 0 ? 2.25 : 0.85) };
}

export function WordFlightRound({ Sky, ...props }: WordFlightRoundProps) {
  const { paused } = props;
  const calm = useCalm();
  // The sky has to come first, because its hands are an argument of useFlight.
  const sky = useFlightSky({ drawn: Sky !== undefined, calm, paused });
  const round = useFlight(props, sky.hands);
  const { flight, picked, launched, status, pop, mood, count, live, launchWord, tapTile, dropLetter, hint } = round;
  // Both sizes stay zero until the first layout. The first is the area of the sky, the second the
  // pressable stage, whose top is measured within the round.
  const [whole, setWhole] = useState({ width: 0, height: 0 });
  const [stage, setStage] = useState({ top: 0, width: 0, height: 0 });
  // A single value for both panels means that they can't be open together.
  const [panel, setPanel] = useState<'found' | 'hints' | null>(null);

  // Four tiles with steps of 1.2 span 4.6 sizes, so dividing by 4.7 makes the lower row fit after
  // 24 points are set aside. A stage of 360 by 340 gives 336 / 4.7, about 71.5, which is under
  // both the cap of 76 and the 106 that the height allows. Before the first layout the result is
  // negative, but no tile is rendered then.
  const size = Math.min(76, (stage.width - 24) / 4.7, stage.height / 3.2);
  const layout: SkyLayout = {
    W: whole.width,
    H: whole.height,
    u: Math.min(whole.width / 360, whole.height / 640),
    cx: whole.width / 2,
    tileY: HEADER + stage.top + stage.height - 1.5 * size,
  };

  // Pressing a filled slot gives its letter back, and pressing an empty one flies the word. With
  // three letters picked, slots 0 to 2 drop and slots 3 to 6 launch.
  const hands = useLatest({ tapTile, press: (slot: number) => (slot < picked.length ? dropLetter(slot) : launchWord()) });
  // The callback keeps its identity between renders while the ref leads it to the newest handlers,
  // so tiles and slots get an unchanged prop and still act on the current flight.
  const tap = useCallback((i: number) => hands.current.tapTile(i), [hands]);
  const press = useCallback((slot: number) => hands.current.press(slot), [hands]);

  const board = useRef<ComponentRef<typeof View>>(null);
  useTypedKeys(board, (key) => {
    // The keyboard isn't covered by an open panel as the tiles are, so its keys have to be stopped
    // here.
    if (paused || panel) return;
    // Takes the first tile with that letter which isn't picked yet, so typing E twice uses two
    // different E tiles. Names such as Enter can't match, as a tile holds a single letter.
    const tile = flight.tiles.findIndex(({ ch }, i) => ch === key.toUpperCase() && !picked.includes(i));
    if (key === 'Enter') launchWord();
    else if (key === 'Backspace') dropLetter(picked.length - 1);
    else if (tile >= 0) tapTile(tile);
  });

  // Runs from 0 at rest to 1 at the top of the hop and drives the whole row of slots.
  const launch = useSharedValue(0);
  useTrigger(launched, () => {
    // Only an accepted word makes the row hop, and calm mode leaves it still.
    if (launched?.verdict !== 'good' || calm) return;
    // Rises in 110 milliseconds and then springs back to 0; the spring may pass below 0 before it
    // settles, which reads as a small bounce.
    launch.set(withSequence(withTiming(1, { duration: 110, easing: Easing.out(Easing.quad) }), withSpring(0, { damping: 10, stiffness: 260, mass: 1 })));
  });
  // At 1 the row stands 10 points higher and is 5 percent larger. It is computed from the shared
  // value, so the hop needs no React render.
  const lifting = useAnimatedStyle(() => ({ transform: [{ translateY: -10 * launch.get() }, { scale: 1 + 0.05 * launch.get() }] }));

  const told = activeHint(flight);
  // A launched word stays in the slots for as long as launched is set, even if the picks have
  // changed meanwhile. Otherwise the slots spell the picks in the order they were made.
  const spelt = launched?.word ?? picked.map((i) => flight.tiles[i]!.ch).join('');
  const falling = flight.phase === 'falling';
  // Rounded up, so the spoken time doesn't reach 0 while some of the fall is left: 400
  // milliseconds still count as 1 second.
  const fallS = Math.ceil(flight.fallMs / 1000);
  // Turns the bar red, during a fall at any length and otherwise below a quarter of the tank.
  const low = falling || flight.fuel < 25;
  // One bar serves two measures: the fuel as a percentage while playing, and the share of the fall
  // that is left while falling. At hard, 6,500 of 10,000 milliseconds fill 65 percent of it.
  // Without a Sky component, or before its size is known, a gradient for the current stage stands
  // in.
  return (
    <View ref={board} style={styles.round}>
      <View style={styles.sky} onLayout={({ nativeEvent: { layout: { width, height } } }) => setWhole({ width, height })}>
        {Sky && whole.width > 0 ? (
          <Sky viz={sky.viz} frame={sky.frame} lowQ={sky.lowQ} layout={layout} />
        ) : (
          <LinearGradient colors={SKY_STOPS[skyStage(flight.altitude)]!} style={styles.fill} />
        )}
      </View>
      <GoalStrip flight={flight} onOpenFound={() => setPanel('found')} />
      <View style={styles.meters}>
        <View
          accessible
          accessibilityLabel={falling ? `${fallS} ${unitFor(fallS, 'seconds')} to the ground` : `Fuel ${Math.round(flight.fuel)} of 100`}
          style={styles.tank}
        >
          <View
            style={[
              styles.fuel,
              { width: `${falling ? (100 * flight.fallMs) / fallDuration(flight.difficulty) : flight.fuel}%`, backgroundColor: low ? '#FF5A5A' : ACCENT },
            ]}
          />
        </View>
        <Text {...dense} style={styles.figure}>
          {(flight.altitude / 1000).toFixed(1)} km · {flight.score.toLocaleString()}
        </Text>
      </View>
      <Pressable
        // The letters inside have to be reached one by one; FLY does the same.
        accessible={false}
        tabIndex={-1}
        testID="sky"
        onPress={launchWord}
        onLayout={({ nativeEvent: { layout: at } }) => setStage({ top: at.y, width: at.width, height: at.height })}
        style={styles.fill}
      >
        {stage.height > 0 &&
          flight.tiles.map((tile, i) => (
            <FlyTile
              key={i}
              {...tile}
              {...placeOf(i, stage.width, stage.height, size)}
              index={i}
              size={size}
              selected={picked.includes(i)}
              mood={mood.is}
              beat={mood.beat}
              falling={falling}
              paused={paused || flight.phase === 'over'}
              calm={calm}
              onPress={tap}
            />
          ))}
        {pop && <Popup key={pop.id} pop={pop} calm={calm} />}
        {count !== null && <LiftOff n={count} />}
      </Pressable>
      <Text {...fitOne(0.7)} accessibilityLiveRegion="polite" style={styles.status}>
        {status}
      </Text>
      <Animated.View style={[styles.slots, lifting]}>
        {SLOTS.map((i) => (
          <Slot
            key={i}
            index={i}
            ch={spelt[i] ?? ''}
            ghost={told && i < told.shown ? told.word[i]!.toUpperCase() : ''}
            verdict={launched?.verdict ?? null}
            accent={ACCENT}
            calm={calm}
            disabled={!live}
            onPress={press}
          />
        ))}
      </Animated.View>
      <View style={styles.dock}>
        <Pressable
          role="button"
          aria-label={`Hint, ${flight.hints} left. Hold for more kinds.`}
          disabled={!live}
          onPress={() => hint('letter')}
          onLongPress={() => setPanel('hints')}
          style={styles.tool}
        >
          <Icon name="bulb" size={20} color={C.yellow} weight="fill" />
          <Text allowFontScaling={false} style={styles.hints}>
            {flight.hints}
          </Text>
        </Pressable>
        <Pressable role="button" aria-label="Shuffle the letters" disabled={!live} onPress={round.shuffle} style={styles.tool}>
          <Icon name="refresh" size={22} color={C.white} weight="bold" />
        </Pressable>
        <Button3D label="FLY" tone="yellow" disabled={picked.length === 0} onPress={launchWord} style={styles.fly} />
        <Pressable role="button" aria-label={`New letters for ${SKIP_COST} fuel`} disabled={!live} onPress={round.skip} style={styles.tool}>
          <Icon name="chevron-right" size={20} color={C.white} weight="bold" />
          <Text allowFontScaling={false} style={styles.price}>
            −{SKIP_COST}
          </Text>
        </Pressable>
      </View>
      {panel === 'found' && (
        <FoundPanel
          flight={flight}
          onClose={() => setPanel(null)}
          onPick={(word) => {
            setPanel(null);
            // Picking a found word submits nothing; only the status line changes, and the combo is
            // left alone.
            round.setStatus(`${word.toUpperCase()} is yours already.`);
          }}
        />
      )}
      {panel === 'hints' && (
        <HintMenu
          flight={flight}
          onClose={() => setPanel(null)}
          onPick={(kind) => {
            setPanel(null);
            hint(kind);
          }}
        />
      )}
    </View>
  );
}

/**
 * The sky takes no pointer events, so it can lie behind everything without catching presses. The
 * tank hides its overflow to cut the square fuel bar to the rounded ends, and figures of equal
 * width keep the altitude from jittering as it counts.
 */
const styles = StyleSheet.create({
  round: { flex: 1, gap: 6, paddingBottom: 10 },
  // Up behind the head.
  sky: { position: 'absolute', top: -HEADER - 60, left: 0, right: 0, bottom: 0, pointerEvents: 'none' },
  fill: { flex: 1 },
  meters: { flexDirection: 'row', alignItems: 'center', gap: 10, marginHorizontal: 12 },
  tank: { flex: 1, height: 14, borderRadius: 7, overflow: 'hidden', borderWidth: 1.5, borderColor: 'rgba(255,255,255,0.7)', backgroundColor: 'rgba(8,16,33,0.62)' },
  fuel: { height: '100%' },
  figure: { fontFamily: F.black, fontSize: 14, lineHeight: 18, color: C.white, textShadowColor: 'rgba(8,16,33,0.8)', textShadowRadius: 5, fontVariant: ['tabular-nums'] },
  status: { paddingHorizontal: 12, fontFamily: F.black, fontSize: 15, lineHeight: 20, textAlign: 'center', color: C.white, textShadowColor: 'rgba(8,16,33,0.9)', textShadowRadius: 6 },
  slots: { flexDirection: 'row', justifyContent: 'center', gap: 5, marginHorizontal: 12 },
  dock: { flexDirection: 'row', alignItems: 'center', gap: 8, marginHorizontal: 12, width: '93%', maxWidth: 480, alignSelf: 'center' },
  tool: { width: 56, height: 50, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', borderRadius: radius.md, borderWidth: 1.5, borderColor: 'rgba(255,255,255,0.3)', backgroundColor: 'rgba(8,16,33,0.72)' },
  hints: { fontFamily: F.black, fontSize: 17, color: C.white },
  price: { fontFamily: F.black, fontSize: 11, lineHeight: 13, color: ACCENT },
  fly: { flex: 1 },
});
