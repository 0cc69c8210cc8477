/*
 * Runs one round of the biryani game through three stages: layering the pot, stopping the steam,
 * and digging for the prize. The rules for the pot live in `build`; this component applies their
 * results, stores them and adds sound, shakes and the chef's words. Each change to the round goes
 * through `change`, which updates a ref, the React state and the save together. A saved round
 * comes back at the stage it had reached, and `finish` turns the whole into a score for `onDone`.
 */
import { useEffect, useRef, useState } from 'react';
import { type LayoutRectangle, StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { capital } from '@/core/capital';
import { isRecord } from '@/core/records/readers';
import { createStopwatch } from '@/core/stopwatch';
import { useHitShake } from '@/motion/feedback/useHitShake';
import { JuicyButton } from '@/motion/JuicyButton';
import { ScorePop } from '@/motion/ScorePop';
import { useLater } from '@/motion/useLater';
import { useTrigger } from '@/motion/useTrigger';
import { Image } from '@/platform/image';
import { fitLines } from '@/ui/fitText';
import { sfx } from '@/ui/sound/sfx';
import { C, F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { DOUBLE_TAP_MS, useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { DragItem } from '../drag/DragItem';
import { useDropZones } from '../drag/useDropZones';
import type { LifeBoardProps } from '../frame/lifeBoard';
import {
  BIRYANI_MAX, biryaniFlex, biryaniRating, type BiryaniRecord, biryaniShare, finalScore, ing, INGREDIENTS, makeBiryaniDay, makeBiryaniPractice, ROLES, scoreBiryani, STEAM_MAX, steamPoints,
} from './biryani'; // prettier-ignore
import { INGREDIENT_PICTURES } from './biryaniPictures';
import { addToPot, type Build, check, hint, HINTS, isFull, isSealed, startBuild, takeOut } from './build';
import { ChefLine, type ChefMood, type ChefWords } from './ChefLine';
import { perfectLine, ROLE_LINES, wrongLine } from './chefLines';
import { KitchenBackdrop } from './KitchenBackdrop';
import { LegHunt } from './LegHunt';
import { OrderTicket } from './OrderTicket';
import { BiryaniPot, POT_BOX } from './BiryaniPot';
import { LOCK_STEP, PotSlots } from './PotSlots';
import { ROLE_COLORS } from './roleColors';
import { SteamStage } from './SteamStage';

/**
 * All that is saved of a round. The chef's words, the shakes and the popups are not part of it and
 * start anew.
 */
interface BiryaniState {
  build: Build;
  /** Steam points, once the handi is open. */
  dum: number | null;
  /** The mound that was dug. */
  dug: number | null;
  /** How long the pot was built. */
  activeMs: number;
}

/**
 * The name of the one drop zone, matched again when a card is let go.
 */
const POT = 'pot';

/**
 * Guards against a save that does not fit this round. The pot needs as many places as the style
 * has layers, and each place or card must be empty or a known ingredient. A pot saved with seven
 * places does not load into a style with eight, and the round starts over.
 */
const isBiryaniState = (value: unknown, places: number): value is BiryaniState => {
  if (!isRecord(value) || !isRecord(value.build) || typeof value.activeMs !== 'number') return false;
  const { pot, tray, locked } = value.build;
  return Array.isArray(pot) && pot.length === places && Array.isArray(locked) && Array.isArray(tray) && [...pot, ...tray].every((id) => id === null || INGREDIENTS.has(id as string));
};

export function BiryaniBoard({ seed, day, calm, paused, saved, save, onDone }: LifeBoardProps) {
  // Made once per mount; a null day means practice.
  const [round] = useState(() => (day === null ? makeBiryaniPractice(seed) : makeBiryaniDay(day, seed)));
  const { style } = round;
  const [state, setState] = useState<BiryaniState>(() =>
    isBiryaniState(saved, style.layers.length) ? saved : { build: startBuild(round), dum: null, dug: null, activeMs: 0 },
  );
  const { build, dum, dug } = state;
  const sealed = isSealed(build);
  // Picks up at the furthest step saved: a dug mound means the hunt, steam points alone mean the
  // steam. After this only `setStage` moves on, so the steam stage stays visible when `dum` is
  // set, until the player goes on.
  const [stage, setStage] = useState<'build' | 'steam' | 'hunt'>(dug !== null ? 'hunt' : dum !== null ? 'steam' : 'build');
  // Goes on from the saved time, so reopening the board does not reset the clock.
  const [buildTime] = useState(() => createStopwatch(state.activeMs));
  // `k` goes up with each line, so the same words said twice still count as new.
  const [chef, setChef] = useState<ChefWords>({
    mood: 'idle',
    text: sealed ? 'Sealed. Ready for the flame.' : `One ${style.name} biryani! Bottom first: what goes under the rice?`,
    k: 0,
  });
  const [pop, setPop] = useState({ k: 0, text: '' });
  // One counter drives both the shake of the pot and the red flash.
  const [shakes, setShakes] = useState(0);
  // Null until the pot's area has been laid out; no pot is drawn before that.
  const [room, setRoom] = useState<LayoutRectangle | null>(null);
  const zones = useDropZones();
  const shaken = useHitShake(shakes, 7);
  const warning = useSharedValue(0);
  // Jumps to full red and fades within 460 ms. A second wrong check starts it again from the top.
  useTrigger(shakes, () => {
    warning.set(1);
    warning.set(withTiming(0, { duration: 460 }));
  });
  const flashing = useAnimatedStyle(() => ({ opacity: warning.get() }));
  /** Two taps in one moment act one after the other. */
  const latest = useRef(state);
  const later = useLater();

  const prizeName = style.alooJackpot ? 'potato' : 'leg piece';
  // The clock runs only while layers can still be moved, not in a pause or once the pot is sealed.
  const building = stage === 'build' && !sealed && !paused;
  // It comes where the layers were checked.
  const pointerEvents = useArrivalTouch(sealed, DOUBLE_TAP_MS);
  // The cleanup stops the clock when the board unmounts too.
  useEffect(() => {
    buildTime.setRunning(building);
    return () => buildTime.setRunning(false);
  }, [building, buildTime]);

  const say = (mood: ChefMood, text: string) => setChef(({ k }) => ({ mood, text, k: k + 1 }));
  const shout = (text: string) => setPop(({ k }) => ({ k: k + 1, text }));
  // The ref has to be written here as well as the state. The handlers read `latest`, and a change
  // made with `setState` alone would be lost by the next one. Every save also takes the current
  // build time.
  const change = (part: Partial<BiryaniState>) => {
    const next = { ...latest.current, ...part, activeMs: buildTime.ms() };
    latest.current = next;
    setState(next);
    save(next);
  };

  // Serves both tap and drop, and returns whether the ingredient went in.
  const add = (id: string): boolean => {
    if (paused) return false;
    const added = addToPot(latest.current.build, id);
    if (!added) {
      // Only a full pot gets an answer from the chef; any other refusal stays silent.
      if (!isFull(latest.current.build)) return false;
      haptic.warn();
      sfx.play('nudge');
      say('oops', 'Handi is full. Tap a layer to lift it out.');
      return false;
    }
    change({ build: added.build });
    haptic.tap();
    // Rises with the slot: slot 0 gives 0.55, slot 5 gives 0.95.
    sfx.play('pop', 0.55 + 0.08 * added.slot);
    const { role } = ing(id);
    if (isFull(added.build)) {
      sfx.play('reveal', 0.6);
      say('full', role === 'seal' ? 'Dough on the rim. Check the layers.' : 'Handi is full. Check the layers.');
    } else say('add', ROLE_LINES[role]);
    return true;
  };
  const remove = (slot: number) => {
    // A pause, or a slot that gives nothing back, leaves the pot as it is.
    const taken = paused ? null : takeOut(latest.current.build, slot);
    if (!taken) return;
    change({ build: taken.build });
    haptic.tick();
    sfx.play('swipe', 0.5);
    say('oops', `${ing(taken.id).name} is back on the counter.`);
  };
  const askHint = () => {
    const given = paused ? null : hint(latest.current.build, style);
    if (!given) return;
    change({ build: given.build });
    haptic.tick();
    sfx.play('reveal', 0.8);
    const { name, role } = ing(given.id);
    // A hint either places an ingredient or throws out one that this style does not use, and the
    // words differ.
    say('hint', given.binned ? `No ${name.toLowerCase()} in this one. Trust me.` : `${name}. ${ROLE_LINES[role]}`);
  };
  // Checks the pot and plays the outcome in steps. The new build is stored at once, so leaving
  // during the show loses nothing; only the sounds and words come later.
  const judge = () => {
    // Read before `change` replaces the build: the number of checks made earlier picks the chef's
    // line.
    const before = latest.current.build.checks;
    const judged = paused ? null : check(latest.current.build, style, buildTime.ms());
    if (!judged) return;
    change({ build: judged.build });
    // One tick for each locked layer, one `LOCK_STEP` apart. The value given to the sound grows by
    // 0.1 and is held at 1 from the seventh on. Calm mode plays them all together.
    for (let k = 0; k < judged.locked; k += 1) {
      later(() => {
        haptic.tick();
        sfx.play('pop', Math.min(1, 0.45 + 0.1 * k));
      }, calm ? 0 : k * LOCK_STEP);
    }
    // Waits for the last tick: with three layers locked, the ticks come at 0, 1 and 2 steps and
    // the verdict 60 ms after the third step.
    later(() => {
      if (judged.perfect) {
        haptic.success();
        sfx.play('levelUp');
        shout(judged.build.tip ? `+${judged.build.tip} tip` : 'Perfect pot!');
        say('perfect', perfectLine(before, style));
        return;
      }
      haptic.warn();
      sfx.play('wrong');
      setShakes((count) => count + 1);
      if (judged.streak >= 2) shout(`${judged.streak} in a row`);
      // An ingredient that is not in the recipe at all gets other words than one that is only in
      // the wrong place.
      const imposter = judged.wrong.some((id) => !style.layers.includes(id));
      say(imposter ? 'imposter' : 'wrong', wrongLine(before, judged.wrong, style));
    }, 60 + (calm ? 0 : judged.locked * LOCK_STEP));
  };

  const dig = (mound: number) => {
    // Only one dig counts. The ref is already set when a second tap of the same moment arrives, so
    // that tap is refused.
    if (paused || latest.current.dug !== null) return;
    change({ dug: mound });
    if (mound === round.prizeAt) {
      haptic.success();
      sfx.play('coin');
      say('wow', `${capital(prizeName)} from the rice. That's the one.`);
    } else {
      haptic.warn();
      sfx.play('buzz', 0.7);
      say('wrong', `Only rice. The ${prizeName} was in another mound.`);
    }
  };
  // Called once the hunt has shown its outcome. It reads the round from the state of the current
  // render.
  const finish = () => {
    const prize = dug === round.prizeAt;
    const record: BiryaniRecord = { checks: build.checks, hints: build.hints, dum: dum ?? 0, prize, firstCheck: build.first ?? [] };
    // The stars and the perfect mark come from the record alone. The speed tip is added only to
    // the final score, so a slow but faultless round is still perfect.
    const { total, stars } = scoreBiryani(record);
    const tip = build.tip ?? 0;
    onDone({
      score: finalScore(total, tip),
      stars,
      emoji: '🍛',
      perfect: total === BIRYANI_MAX,
      headline: biryaniRating(stars),
      sub: `${biryaniFlex(stars, style)} · ${style.name} biryani`,
      share: biryaniShare(day, style, record, stars),
      stats: [
        { label: 'First try', value: `${record.firstCheck.filter(Boolean).length}/${style.layers.length}`, icon: 'check' },
        { label: 'Steam', value: `${record.dum}/${STEAM_MAX}` },
        { label: 'Speed tip', value: `+${tip}` },
        { label: style.alooJackpot ? 'Potato' : 'Leg piece', value: prize ? 'Secured' : 'Missed' },
      ],
    });
  };

  // The stop position becomes points through `steamPoints` and is saved right away, before the
  // player moves on to the hunt.
  if (stage === 'steam') {
    return (
      <SteamStage
        round={round}
        prizeName={prizeName}
        value={dum}
        calm={calm}
        paused={paused}
        onStop={(position) => change({ dum: steamPoints(position, round.dum) })}
        onNext={() => {
          say('idle', `Look closely. Where does the ${prizeName} hide?`);
          setStage('hunt');
        }}
      />
    );
  }
  // `onDig` saves the choice, and the round is only handed over at `onSeen`, so the player sees
  // what was in the mound first.
  if (stage === 'hunt') {
    return (
      <View style={styles.board}>
        <KitchenBackdrop />
        <LegHunt
          prizeAt={round.prizeAt}
          prize={style.alooJackpot ? 'potato' : 'leg'}
          dug={dug}
          calm={calm}
          paused={paused}
          onReady={() => say('idle', `Dig the rice. Find the ${prizeName}.`)}
          onDig={dig}
          onSeen={finish}
        />
        <ChefLine {...chef} calm={calm} />
      </View>
    );
  }

  // The largest width that keeps the pot's proportions within the room, at most 420. If the room
  // is 390 wide and its height would allow 450, the pot is 390 wide.
  const width = room ? Math.min(420, room.width, (room.height * POT_BOX.w) / POT_BOX.h) : 0;
  const full = isFull(build);
  return (
    <View style={styles.board}>
      <OrderTicket style={style} next={build.pot.indexOf(null)} locked={build.locked} elapsed={buildTime.ms} running={building} tip={build.tip} />
      <View ref={zones.zone(POT)} collapsable={false} onLayout={({ nativeEvent: { layout } }) => setRoom(layout)} style={styles.pot}>
        {width > 0 && (
          <Animated.View style={shaken}>
            <BiryaniPot layers={build.pot} width={width} sealed={sealed}>
              <Animated.View style={[styles.warning, { borderRadius: width / 3 }, flashing]} />
              <PotSlots build={build} style={style} width={width} calm={calm} paused={paused} onRemove={remove} />
            </BiryaniPot>
          </Animated.View>
        )}
        <ScorePop trigger={pop.k} text={pop.text} size={30} style={styles.pop} />
      </View>
      <ChefLine {...chef} calm={calm} />
      {sealed ? (
        <Animated.View pointerEvents={pointerEvents} entering={FadeIn.duration(240)} style={styles.ready}>
          <JuicyButton label="Put it on the flame" tone="orange" size="lg" disabled={paused} onPress={() => setStage('steam')} />
        </Animated.View>
      ) : (
        <>
          <View style={styles.counter}>
            {build.tray.map((id) => {
              // A card can be tapped or dragged to the same effect. The zones are measured as the
              // drag starts, and a drop outside the pot does nothing.
              const { name, role } = ing(id);
              const { back, text, edge } = ROLE_COLORS[role];
              return (
                <DragItem
                  key={id}
                  accessibilityLabel={`${name}, ${ROLES[role]}`}
                  disabled={paused}
                  onTap={() => add(id)}
                  onStart={zones.measure}
                  onDrop={(x, y) => zones.hit(x, y) === POT && add(id)}
                  style={styles.place}
                >
                  <View style={[styles.card, { borderBottomColor: edge }]}>
                    <Image source={INGREDIENT_PICTURES.get(id)?.piece} cachePolicy="memory-disk" style={styles.piece} />
                    <Text {...fitLines(2, 0.7, 1)} style={styles.name}>
                      {name}
                    </Text>
                    <Text allowFontScaling={false} style={[styles.role, { color: text, backgroundColor: back }]}>
                      {ROLES[role]}
                    </Text>
                  </View>
                </DragItem>
              );
            })}
          </View>
          <View style={styles.dock}>
            <JuicyButton
              label={`Hint (${HINTS - build.hints})`}
              tone="dark"
              moment="none"
              disabled={paused || build.hints >= HINTS}
              onPress={askHint}
              style={styles.hint}
              textStyle={styles.button}
            />
            <JuicyButton label="Check the layers" tone="orange" moment="none" disabled={paused || !full} onPress={judge} style={styles.check} textStyle={styles.button} />
          </View>
        </>
      )}
    </View>
  );
}

/**
 * Four cards fill a row of the counter. They may grow a little to take up the slack, but
 * `maxWidth` keeps a card in a short last row from stretching. The red warning lies over the pot
 * and lets touches through, so the layers can still be tapped.
 */
const styles = StyleSheet.create({
  board: { flex: 1, gap: 6, paddingHorizontal: 10, paddingBottom: 8 },
  pot: { flex: 1, minHeight: 0, alignItems: 'center', justifyContent: 'center' },
  warning: { position: 'absolute', top: '12%', bottom: '2%', left: '6%', right: '6%', borderWidth: 5, borderColor: C.red, pointerEvents: 'none' },
  pop: { top: '30%' },
  ready: { height: 200, justifyContent: 'center' },
  counter: { minHeight: 166, flexDirection: 'row', flexWrap: 'wrap', alignContent: 'flex-start', gap: 4, padding: 5, borderRadius: 16, backgroundColor: '#7A4420' },
  place: { width: '24%', flexGrow: 1, maxWidth: '24.4%' },
  card: { height: 76, alignItems: 'center', justifyContent: 'space-between', paddingTop: 1, paddingBottom: 3, paddingHorizontal: 2, borderRadius: 11, borderBottomWidth: 3, backgroundColor: '#FFF6E6' },
  piece: { width: 33, height: 33 },
  name: { fontFamily: F.heavy, fontSize: 10.5, lineHeight: 11.5, textAlign: 'center', color: '#3B1A0C' },
  role: { overflow: 'hidden', paddingHorizontal: 6, borderRadius: 6, fontFamily: F.black, fontSize: 9.5, lineHeight: 12 },
  dock: { flexDirection: 'row', gap: 8 },
  hint: { width: 122 },
  check: { flex: 1 },
  button: { fontSize: 15.5, letterSpacing: 0 },
});
