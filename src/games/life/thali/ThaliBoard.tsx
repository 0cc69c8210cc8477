/*
 * Runs one game of matching dishes to thalis. The deal is made once from seed and day, and results
 * is the one measure of progress: its length picks the dish in hand, fills the plates and ends the
 * game. Taps and drops both go through place, which checks the region and writes the new state
 * with change, to the ref, to React and to save. When the dishes run out, a timer calls finish,
 * which scores the results and reports them with onDone.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { isRecord } from '@/core/records/readers';
import { useHitShake } from '@/motion/feedback/useHitShake';
import { juice } from '@/motion/juice';
import { JuicyButton } from '@/motion/JuicyButton';
import { ScorePop } from '@/motion/ScorePop';
import { dense, fitLines, fitOne } from '@/ui/fitText';
import { sfx } from '@/ui/sound/sfx';
import { C, F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { DOUBLE_TAP_MS, useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { DragItem } from '../drag/DragItem';
import { useDropZones } from '../drag/useDropZones';
import { GlassChip } from '../frame/GlassChip';
import type { LifeBoardProps } from '../frame/lifeBoard';
import { LifeProgress } from '../frame/LifeProgress';
import { lifeCardIn } from '../lifeMotion';
import { Plate } from './Plate';
import { type DishResult, dishPoints, isFirstTry, makeThaliDay, scoreThali, THALI_DISHES, thaliShare, thaliTitle } from './thali';
import { DishArt } from './ThaliArt';

interface ThaliState {
  /** One for each dish that lies on its thali. */
  results: DishResult[];
  /** Wrong ones, with the dish in hand. */
  tries: number;
  /**
   * Set by the hint button for the dish in hand; place copies it into the result and clears it.
   */
  hinted: boolean;
}

const FRESH: ThaliState = { results: [], tries: 0, hinted: false };
/**
 * Wrong tries after which the right thali glows without a hint.
 */
const GLOW_AFTER = 2;

/**
 * Fits both a stored result and the state itself, since both carry tries and hinted.
 */
const isResult = (value: unknown) => isRecord(value) && Number.isInteger(value.tries) && typeof value.hinted === 'boolean';
/**
 * Saved data that fails this check is dropped for FRESH; more than 12 results would run past the
 * deal.
 */
const isThaliState = (value: unknown): value is ThaliState =>
  isResult(value) && isRecord(value) && Array.isArray(value.results) && value.results.length <= THALI_DISHES && value.results.every(isResult);

export function ThaliBoard({ seed, day, calm, paused, saved, save, onDone }: LifeBoardProps) {
  // Dealt once per mount. The cards aren't saved, so saved results make sense only with the same
  // seed and day.
  const [{ regions, cards }] = useState(() => makeThaliDay(seed, day));
  const [state, setState] = useState<ThaliState>(() => (isThaliState(saved) ? saved : FRESH));
  const [line, setLine] = useState('Which thali does this dish belong to?');
  // Counts misses over the whole mount to set off the shake; tries starts again with the next
  // dish.
  const [misses, setMisses] = useState(0);
  const zones = useDropZones(10);
  const shaken = useHitShake(misses, 10);
  /** A tap and a drop in one moment place one dish. */
  const latest = useRef(state);

  const { results, tries, hinted } = state;
  const card = cards[results.length];
  const firstTry = results.filter(isFirstTry).length;
  const glowing = hinted || tries >= GLOW_AFTER;
  const points = results.at(-1);
  // A double tap must not place the next dish, too.
  const pointerEvents = useArrivalTouch(String(results.length), DOUBLE_TAP_MS);

  // The ref goes first because it changes at once, while state waits for the next render; place
  // and hint compare the two.
  const change = (next: ThaliState) => {
    latest.current = next;
    setState(next);
    save(next);
  };
  // Returns true if the dish stays on the thali. A second call before the next render finds latest
  // ahead of state and does nothing.
  const place = (regionId: string): boolean => {
    const region = regions.find(({ id }) => id === regionId);
    if (!card || !region || paused || latest.current !== state) return false;
    // Counts this attempt too: after one miss, used is 2, so another miss starts the glow and a
    // hit earns 50 points if no hint was taken.
    const used = tries + 1;
    if (card.region !== regionId) {
      change({ ...state, tries: used });
      setMisses(misses + 1);
      setLine(used >= GLOW_AFTER ? `Not ${region.name}. The right thali is glowing now` : `Not ${region.name}! ${region.roast}`);
      juice.fail();
      return false;
    }
    const result = { tries: used, hinted };
    change({ results: [...results, result], tries: 0, hinted: false });
    setLine(isFirstTry(result) ? 'Spot on!' : 'Got there!');
    juice.success();
    return true;
  };
  // A drop outside the thalis gives soft feedback and costs no try.
  const drop = (x: number, y: number): boolean => {
    const region = zones.hit(x, y);
    if (region !== null) return place(region);
    haptic.tick();
    sfx.play('softDown', 0.6);
    return false;
  };
  // Does nothing while the glow is on, so two misses don't also mark the dish as hinted. A hint
  // cuts the dish to 30 points.
  const hint = () => {
    if (!card || paused || glowing || latest.current !== state) return;
    change({ ...state, hinted: true });
    setLine('Hint: follow the glow');
    juice.reveal();
  };

  // An effect event sees the latest results and onDone without being a dependency, so a new onDone
  // doesn't restart the timer.
  const finish = useEffectEvent(() => {
    const { total, score, stars, firstTry: first } = scoreThali(results);
    onDone({
      score,
      stars,
      emoji: '🍽️',
      perfect: first === THALI_DISHES,
      headline: thaliTitle(stars),
      sub: `${first}/${THALI_DISHES} right on the first try`,
      share: thaliShare(day, regions, results, stars),
      stats: [
        { label: 'First try', value: `${first}/${THALI_DISHES}`, icon: 'check' },
        { label: 'Score', value: total },
        { label: 'Thalis', value: regions.map(({ emoji }) => emoji).join(''), icon: 'food' },
      ],
    });
  });
  const over = !card;
  // Also fires for a saved game that was already full. A pause clears the timer, and resuming
  // starts the full wait again.
  useEffect(() => {
    if (!over || paused) return;
    const timer = setTimeout(() => finish(), calm ? 300 : 800);
    return () => clearTimeout(timer);
  }, [over, paused, calm]);

  const following = cards[results.length + 1];
  // Dishes are placed strictly in deal order, so the first results.length cards are those on the
  // plates. The card's key is its name, so a new dish mounts afresh and plays its entrance. The
  // dish counter stops at 12 after the last one.
  return (
    <View style={styles.board}>
      <LifeProgress label="Dishes placed" value={results.length} total={THALI_DISHES} calm={calm} />
      <View style={[styles.plates, { pointerEvents }]}>
        {regions.map((region) => (
          <Plate
            key={region.id}
            region={region}
            dishes={cards.slice(0, results.length).filter((each) => each.region === region.id).map(({ name }) => name)}
            glow={glowing && card?.region === region.id}
            calm={calm}
            zoneRef={zones.zone(region.id)}
            onPress={() => place(region.id)}
          />
        ))}
      </View>
      <View style={styles.chips}>
        <GlassChip>
          Dish {Math.min(results.length + 1, THALI_DISHES)}/{THALI_DISHES}
        </GlassChip>
        <GlassChip accent="#8BE35A">First try: {firstTry}</GlassChip>
      </View>
      <Text {...fitLines(2, 0.75)} accessibilityLiveRegion="polite" style={styles.line}>
        {line}
      </Text>
      <View style={styles.hand}>
        {card && (
          <Animated.View key={card.name} entering={lifeCardIn(calm)} style={styles.entering}>
            <Animated.View style={shaken}>
              <DragItem accessibilityLabel={`${card.name}. Drag onto a thali, or tap a thali`} disabled={paused} onStart={zones.measure} onDrop={drop}>
                <View style={styles.card}>
                  <DishArt name={card.name} size={92} />
                  <Text {...fitLines(2, 0.8)} style={styles.name}>
                    {card.name}
                  </Text>
                  <Text {...dense} style={styles.way}>
                    Drag me to my thali ↑
                  </Text>
                </View>
              </DragItem>
            </Animated.View>
          </Animated.View>
        )}
        <ScorePop trigger={results.length} text={`+${points ? dishPoints(points) : 0}`} color="#A8F07A" size={28} style={styles.pop} />
      </View>
      <View style={styles.dock}>
        {following && (
          <Text {...fitOne(0.75)} style={styles.next}>
            Next up: {following.name}
          </Text>
        )}
        {card && (
          <JuicyButton
            label={glowing ? 'Follow the glow' : 'Show a hint'}
            tone="white"
            size="sm"
            moment="none"
            disabled={glowing || paused}
            onPress={hint}
            style={styles.hint}
          />
        )}
      </View>
    </View>
  );
}

/**
 * The zIndex on hand keeps the card above the dock, which comes later in the tree. The message
 * line reserves 44 for two lines of 22, so a longer message doesn't move the layout.
 */
const styles = StyleSheet.create({
  board: { flex: 1, gap: 10, paddingHorizontal: 12, paddingTop: 4, paddingBottom: 10 },
  plates: { flexDirection: 'row', gap: 4 },
  chips: { flexDirection: 'row', justifyContent: 'center', gap: 8 },
  line: { minHeight: 44, fontFamily: F.heavy, fontSize: 16.5, lineHeight: 22, textAlign: 'center', textAlignVertical: 'center', color: C.white },
  hand: { flex: 1, minHeight: 150, alignItems: 'center', justifyContent: 'center', zIndex: 1 },
  entering: { zIndex: 1 },
  card: { width: 184, alignItems: 'center', padding: 8, borderRadius: 22, backgroundColor: '#FFF6E6' },
  name: { fontFamily: F.display, fontSize: 19, lineHeight: 24, letterSpacing: -0.3, textAlign: 'center', color: C.ink },
  way: { fontFamily: F.bold, fontSize: 12.5, lineHeight: 17, color: '#8A4B12' },
  pop: { top: 0 },
  dock: { minHeight: 68, alignItems: 'center', justifyContent: 'flex-end', gap: 6 },
  next: { fontFamily: F.semi, fontSize: 13.5, lineHeight: 18, color: 'rgba(255,255,255,0.78)' },
  hint: { alignSelf: 'stretch' },
});
