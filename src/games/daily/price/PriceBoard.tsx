/*
 * Plays the price game round by round: slide to a guess, lock it, see the real price, move on. The
 * state is an index, the guesses so far and whether the current answer is showing; colours, scores
 * and progress marks are worked out from it on each render. lock and next take turns, each
 * ignoring a press outside its own phase. Both go through keep, which updates the screen and hands
 * the same state to the shell, so a saved game can resume in either phase.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn, FadeInDown } from 'react-native-reanimated';
import { juice } from '@/motion/juice';
import { ParticleBurst, type ParticleBurstHandle } from '@/motion/particles/ParticleBurst';
import { useLater } from '@/motion/useLater';
import { fitLines, fitOne } from '@/ui/fitText';
import { sfx } from '@/ui/sound/sfx';
import { C, F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { DOUBLE_TAP_MS, useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { BoardButton } from '../../puzzles/frame/BoardButton';
import { boardStyles } from '../../puzzles/frame/boardStyles';
import type { DailyShellApi } from '../frame/DailyShell';
import { ProgressDots } from '../../puzzles/frame/ProgressDots';
import {
  formatRupees, PRICE_GRADE_EMOJI, PRICE_GRADE_LINE, priceAt, priceFresh, type PriceGrade, priceResult, priceSavedFits, priceScore,
  PRICE_WEIGHT, type PriceSet, type PriceState,
} from './priceRules'; // prettier-ignore
import { PriceSlider } from './PriceSlider';
import { PriceTag } from './PriceTag';

/**
 * Colours both the progress marks and the price shown after locking.
 */
const GRADE_COLOR: Record<PriceGrade, string> = { bullseye: '#0E8A4A', close: '#3B8A0B', warm: '#B36B00', far: '#D32F2F' };
/**
 * Holds the response to the grade back, so that it follows the till sound instead of covering it.
 */
const AFTER_KACHING_MS = 280;

/**
 * A warm guess matches no branch and gets neither sound nor touch here.
 */
function feel(grade: PriceGrade): void {
  if (grade === 'bullseye') juice.combo(4);
  else if (grade === 'close') juice.success();
  else if (grade === 'far') {
    haptic.warn();
    sfx.play('wrong', 0.5);
  }
}

export function PriceBoard({ set, api }: { set: PriceSet; api: DailyShellApi }) {
  const { calm, accent, saved, persist, complete } = api;
  const { rounds } = set;
  // Read once, on mount. Saved data that priceSavedFits turns down is replaced by a fresh game.
  const [state, setState] = useState<PriceState>(() => (priceSavedFits(saved) ? saved : priceFresh));
  const { idx, guesses, revealing } = state;
  // The index must stay below rounds.length, which next sees to. The id serves as key for the item
  // and the slider, so both mount anew each round and the entrance plays again.
  const { lo, hi, price, emoji, name, detail, id } = rounds[idx]!;
  // Undefined until the slider is moved in this round.
  const [slid, setSlid] = useState<number>();
  // While revealing, the guess is the locked one, which exists because lock adds it in the same
  // update that sets revealing. Before that it is the slider's price, or the one halfway along the
  // slider if nobody has touched it.
  const guess = revealing ? guesses[idx]! : (slid ?? priceAt(0.5, lo, hi));
  // Worked out before locking too, so lock can use the grade at once. A pctOff of 0 that isn't
  // exact is shown below as under 1%.
  const score = priceScore(guess, price);
  const burst = useRef<ParticleBurstHandle>(null);
  const later = useLater();
  // A double tap must not lock a price, or pass by one, that nobody has read.
  const pointerEvents = useArrivalTouch(`${idx} ${revealing}`, DOUBLE_TAP_MS);

  // The second argument to persist is false until every round has a guess, then the full result.
  // That happens on locking the last price, so the result is handed over before the player asks
  // for the score.
  const keep = (next: PriceState) => {
    setState(next);
    persist(next, next.guesses.length === rounds.length && priceResult(set, next.guesses));
  };
  // The guard stops a second press from adding another guess to the same round.
  const lock = () => {
    if (revealing) return;
    haptic.thud();
    sfx.play('kaching');
    // score belongs to the render in which the button was pressed, so the delayed response keeps
    // the grade of this guess.
    later(() => feel(score.grade), AFTER_KACHING_MS);
    if (!calm && score.grade === 'bullseye') burst.current?.burst({ kind: 'sparkles', count: 18, power: 1, y: 60 });
    if (!calm && score.grade === 'close') burst.current?.burst({ kind: 'stars', count: 12, power: 0.8, y: 60 });
    // Guesses now hold idx + 1 entries: locking the third item, idx 2, makes three.
    keep({ idx, guesses: [...guesses, guess], revealing: true });
  };
  const next = () => {
    if (!revealing) return;
    haptic.tap();
    // After the last item nothing is kept, since lock has already saved the final guesses. With
    // five rounds this is reached at idx 4.
    if (idx + 1 >= rounds.length) return complete(priceResult(set, guesses));
    sfx.play('swipe', 0.5);
    // Without this the next item would start at the last item's price instead of the middle of its
    // own range.
    setSlid(undefined);
    keep({ idx: idx + 1, guesses, revealing: false });
  };
  // Built from the guesses instead of being stored, so a resumed game shows the marks of earlier
  // rounds.
  const marks = guesses.map((each, i) => GRADE_COLOR[priceScore(each, rounds[i]!.price).grade]);
  // With calm on, things fade in without moving.
  const arriving = calm ? FadeIn.duration(180) : FadeInDown.duration(280);

  return (
    <View style={boardStyles.fill}>
      <ScrollView contentContainerStyle={boardStyles.stage} showsVerticalScrollIndicator={false}>
        <ProgressDots n={rounds.length} idx={idx} marks={marks} accent={accent} />
        <Animated.View key={id} entering={arriving} style={styles.item}>
          <PriceTag emoji={emoji} accent={accent} calm={calm} k={idx} />
          <Text {...fitLines(2, 0.7)} style={styles.name}>
            {name}
          </Text>
          <Text {...fitLines(2)} style={styles.detail}>
            {detail}
          </Text>
          <ParticleBurst ref={burst} />
        </Animated.View>
        <View style={boardStyles.card}>
          <Text {...fitOne()} style={boardStyles.note}>
            {revealing ? 'You said' : 'How much does it cost? Slide to guess 👇'}
          </Text>
          <Text {...fitOne(0.6)} accessibilityLiveRegion="polite" style={[styles.value, revealing && { color: GRADE_COLOR[score.grade] }]}>
            {formatRupees(guess)}
          </Text>
          <PriceSlider key={id} {...{ lo, hi, accent }} value={guess} onChange={setSlid} disabled={revealing} answer={revealing ? price : null} />
        </View>
        {!revealing && (
          <Text {...fitLines(2)} style={boardStyles.note}>
            Approximate editorial price. Prices vary by location, seller and offers. Being close is the whole game.
          </Text>
        )}
      </ScrollView>
      <View style={[boardStyles.dock, styles.dock, { pointerEvents }]}>
        {revealing && (
          <Animated.View entering={arriving} style={styles.reveal}>
            <Text {...fitOne(0.7)} style={styles.verdict}>
              {PRICE_GRADE_EMOJI[score.grade]} {PRICE_GRADE_LINE[score.grade]}
            </Text>
            <Text {...fitLines(2)} style={boardStyles.prompt}>
              Estimated price: around {formatRupees(price)}.{' '}
              {score.dir === 'exact' ? 'Exactly right! 🤯' : `You were ${score.pctOff || 'under 1'}% too ${score.dir} ${score.dir === 'low' ? '⬇️' : '⬆️'}`}
              {'\u00A0 ·\u00A0 '}+{PRICE_WEIGHT * score.points} pts
            </Text>
          </Animated.View>
        )}
        <View style={boardStyles.row}>
          {revealing ? (
            <BoardButton
              label={idx + 1 < rounds.length ? 'Next item →' : 'See my score 🧾'}
              accessibilityLabel="Next item"
              accent={C.green}
              onPress={next}
            />
          ) : (
            <BoardButton label={`Lock it at ${formatRupees(guess)} 🔒`} accessibilityLabel={`Lock ${formatRupees(guess)}`} accent={C.green} onPress={lock} />
          )}
        </View>
      </View>
    </View>
  );
}

/**
 * Digits of equal width in value keep the price from jittering while the slider moves.
 */
const styles = StyleSheet.create({
  item: { alignSelf: 'stretch', alignItems: 'center', gap: 4 },
  name: { marginTop: 8, fontFamily: F.display, fontSize: 22, lineHeight: 27, textAlign: 'center', color: C.ink },
  detail: { fontFamily: F.semi, fontSize: 14, lineHeight: 18, textAlign: 'center', color: C.muted },
  value: { fontFamily: F.display, fontSize: 38, lineHeight: 44, textAlign: 'center', color: C.ink, fontVariant: ['tabular-nums'] },
  reveal: { gap: 3 },
  verdict: { fontFamily: F.black, fontSize: 17, lineHeight: 22, textAlign: 'center', color: C.ink },
  dock: { backgroundColor: '#CDEFDB' },
});
