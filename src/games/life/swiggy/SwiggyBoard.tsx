/*
 * Plays a month of choices between cooking and ordering, one card a day, by swipe or by button.
 * The number of picks made is the day, the index of the card and the key of what is animated, so a
 * new pick moves everything on together. Each change is stored at once, so the month can be
 * resumed. A swipe reserves its day when the card is let go and decides it later, while a button
 * does both at once; the two share a ref so that a day is decided once. After the last card the
 * result follows with a short delay.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { isRecord } from '@/core/records/readers';
import { juice } from '@/motion/juice';
import { JuicyButton } from '@/motion/JuicyButton';
import { ScorePop } from '@/motion/ScorePop';
import { dense, fitLines } from '@/ui/fitText';
import { liveWords } from '@/ui/liveWords';
import { sfx } from '@/ui/sound/sfx';
import { C, F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { DOUBLE_TAP_MS, useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { LifeIllustration } from '../../play/art/LifeIllustration';
import type { LifeBoardProps } from '../frame/lifeBoard';
import { LifeProgress } from '../frame/LifeProgress';
import { lifeTextIn } from '../lifeMotion';
import { Meter } from './Meter';
import {
  applyChoice, makeMonth, MONTH_DAYS, monthShare, netOf, rupees, scoreMonth, type Side, signed, START_WALLET, startMonth, type SwiggyMonth, type SwiggyOption,
} from './swiggy'; // prettier-ignore
import { SwipeCard } from './SwipeCard';

interface SwiggyState {
  month: SwiggyMonth;
  /** How often Mom may still be asked. */
  hintsLeft: number;
  /** Her advice for the card on show. */
  revealed: boolean;
}

const MOM_HINTS = 3;

/**
 * Number.isFinite also refuses strings and NaN, so a damaged save can't get into the sums. More
 * picks than days would point past the end of the month. Whatever fails here is replaced by a new
 * month.
 */
const isSwiggyState = (value: unknown): value is SwiggyState =>
  isRecord(value) &&
  isRecord(value.month) &&
  [value.hintsLeft, value.month.wallet, value.month.mood, value.month.borrowed].every(Number.isFinite) &&
  Array.isArray(value.month.picks) &&
  value.month.picks.length <= MONTH_DAYS;

export function SwiggyBoard({ seed, day, calm, paused, accent, saved, save, onDone }: LifeBoardProps) {
  // Made once, because the picks in the state refer to these cards by position.
  const [cards] = useState(() => makeMonth(seed, day));
  const [state, setState] = useState<SwiggyState>(() => (isSwiggyState(saved) ? saved : { month: startMonth(), hintsLeft: MOM_HINTS, revealed: false }));
  // What the last choice brought about. It isn't saved, so a resumed month starts without a
  // message.
  const [note, setNote] = useState<(SwiggyOption & { borrowed: boolean }) | null>(null);
  const { month, hintsLeft, revealed } = state;
  const decided = month.picks.length;
  // Undefined after the last day, which ends the month.
  const card = cards[decided];
  const net = netOf(month);
  /** The last day that was decided, or is while its card still flies. */
  const taken = useRef(decided - 1);
  // A double tap must not decide a day that nobody has read.
  const pointerEvents = useArrivalTouch(String(decided), DOUBLE_TAP_MS);

  // State and save go together, so every change of the month has to pass through here.
  const change = (next: SwiggyState) => {
    setState(next);
    save(next);
  };
  // Called when a swiped card has landed, or directly by a button. It doesn't look at `taken`, as
  // both ways have set it to this day by then.
  const decide = (side: Side) => {
    if (!card) return;
    const { state: next, borrowedNow } = applyChoice(month, card, side);
    // Mom's advice was for the old card, so it is hidden again; the hints left carry over.
    change({ ...state, month: next, revealed: false });
    setNote({ ...card[side], borrowed: borrowedNow });
    // Having to borrow gets the failure signal in place of the usual sound and tap.
    if (borrowedNow) return juice.fail();
    if (side === 'order') haptic.tick();
    else haptic.tap();
    sfx.play(side === 'order' ? 'kaching' : 'munch', 0.8);
  };
  // The way in for the buttons. It does nothing if the day is already taken, for example by a card
  // in flight.
  const press = (side: Side) => {
    if (paused || taken.current >= decided) return;
    taken.current = decided;
    decide(side);
  };
  const askMom = () => {
    // No hint is spent twice on one card, or on a card that is already on its way out.
    if (revealed || hintsLeft === 0 || taken.current >= decided) return;
    change({ ...state, hintsLeft: hintsLeft - 1, revealed: true });
    juice.reveal();
  };

  // An effect event reads the latest month and day, so the timer below needn't restart when they
  // change.
  const finish = useEffectEvent(() => {
    const { total, stars, title } = scoreMonth(month);
    onDone({
      score: total,
      stars,
      emoji: '🛵',
      perfect: stars === 5,
      headline: title,
      sub: `${rupees(net)} left · mood ${month.mood}%`,
      share: monthShare(day, month),
      stats: [
        { label: 'Wallet left', value: rupees(net), icon: 'coin' },
        { label: 'Mood', value: `${month.mood}%`, icon: 'heart' },
        { label: 'Orders', value: month.picks.filter((side) => side === 'order').length, icon: 'food' },
      ],
    });
  });
  // Also true right after resuming a month with all its days decided, so its result still comes.
  const over = !card;
  // Waits a moment so the last message can be seen. Pausing or leaving clears the timer, and after
  // a pause the full delay starts again.
  useEffect(() => {
    if (!over || paused) return;
    const timer = setTimeout(() => finish(), calm ? 300 : 900);
    return () => clearTimeout(timer);
  }, [over, paused, calm]);

  return (
    <View style={styles.board}>
      <LifeProgress label="Days decided · play money" value={decided} total={MONTH_DAYS} accent="#FF93C8" calm={calm} />
      <View style={styles.row}>
        <Meter label="Wallet" text={rupees(net)} frac={net / START_WALLET} color="#6CD13A" calm={calm} />
        <Meter label="Mood" text={`${month.mood}%`} frac={month.mood / 100} color={accent} calm={calm} />
      </View>
      <Text {...dense} style={styles.day}>
        Day {Math.min(decided + 1, MONTH_DAYS)} of {MONTH_DAYS} · Swipe ← cook, order →
      </Text>
      <View style={styles.stage}>
        {card ? (
          <SwipeCard
            key={decided}
            card={card}
            calm={calm}
            disabled={paused}
            reveal={revealed}
            onCommit={() => {
              // Takes the day the moment the card is let go, before its flight ends and the choice
              // is applied.
              taken.current = decided;
            }}
            onDecide={decide}
          />
        ) : (
          <View style={styles.over}>
            <LifeIllustration id="swiggy-or-cook" size={90} />
          </View>
        )}
        <ScorePop trigger={decided} text={note ? `−${rupees(note.spend)}  ${signed(note.mood)} mood` : ''} size={22} style={styles.pop} textStyle={styles.popText} />
      </View>
      <View {...liveWords} style={styles.note}>
        {note && (
          <Animated.View key={decided} entering={lifeTextIn(calm)}>
            <Text {...fitLines(3, 0.7)} style={styles.line}>
              {note.borrowed && 'Wallet empty! Borrowed ₹500 from your roommate. '}
              {note.line}
            </Text>
          </Animated.View>
        )}
      </View>
      {card && (
        <>
          <View style={[styles.row, { pointerEvents }]}>
            <JuicyButton label={`Cook · ${rupees(card.cook.spend)}`} tone="green" moment="none" disabled={paused} onPress={() => press('cook')} style={styles.half} textStyle={styles.button} />
            <JuicyButton label={`Order · ${rupees(card.order.spend)}`} tone="orange" moment="none" disabled={paused} onPress={() => press('order')} style={styles.half} textStyle={styles.button} />
          </View>
          <JuicyButton
            label={revealed ? 'Mom’s advice shown' : `Ask Mom (${hintsLeft} left)`}
            tone="dark"
            size="sm"
            moment="none"
            disabled={revealed || hintsLeft === 0}
            onPress={askMom}
          />
        </>
      )}
    </View>
  );
}

/**
 * The note has a fixed height, so the stage with the card keeps its size when a message appears.
 */
const styles = StyleSheet.create({
  board: { flex: 1, gap: 8, paddingHorizontal: 12, paddingTop: 4, paddingBottom: 10 },
  row: { flexDirection: 'row', gap: 12 },
  day: { fontFamily: F.heavy, fontSize: 12.5, lineHeight: 16, textAlign: 'center', color: 'rgba(255,255,255,0.78)' },
  stage: { flex: 1, minHeight: 0 },
  over: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  pop: { top: 70 },
  popText: { overflow: 'hidden', paddingHorizontal: 14, paddingVertical: 3, borderRadius: 16, backgroundColor: 'rgba(14,26,31,0.88)' },
  note: { height: 46, justifyContent: 'center' },
  line: { fontFamily: F.heavy, fontSize: 14.5, lineHeight: 18, textAlign: 'center', color: C.white },
  half: { flex: 1 },
  button: { fontSize: 15.5, letterSpacing: 0 },
});
