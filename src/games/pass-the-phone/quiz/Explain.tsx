/*
 * Shows the verdict on a card that was answered on the phone, with the right answer where it is
 * still news and the card's explanation if it has one. All of it follows from the card and its
 * outcome; the panel keeps no state.
 */
import { StyleSheet, Text } from 'react-native';
import Animated, { FadeInDown } from 'react-native-reanimated';
import { dense } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import type { GameCard } from '../../catalogue/spec/GameSpec';
import { type CardOutcome, isTyped } from './CardOutcome';

/**
 * `close` matters only for a right answer and `timeout` only for a wrong one, so an answer that is
 * both right and late reads as right.
 */
const headOf = ({ ok, close, timeout }: CardOutcome) => (ok ? (close ? '✅ Close enough!' : '✅ Sahi jawab!') : timeout ? '⏰ Time up!' : '❌ Not quite');

/** The verdict, and why. */
export function Explain({ card, outcome }: { card: GameCard; outcome: CardOutcome }) {
  // A right tap already showed the answer, so it isn't repeated. A typed one is, since the
  // spelling may differ. Cards of the 'order' format are left out because their board itself shows
  // the right order at the end.
  const tells = card.format !== 'order' && (!outcome.ok || outcome.close || isTyped(card));
  return (
    <Animated.View entering={FadeInDown.duration(220)} aria-live="polite" style={[styles.panel, outcome.ok && styles.ok]}>
      <Text {...dense} style={styles.head}>
        {headOf(outcome)}
      </Text>
      {tells && (
        <Text {...dense} style={styles.answer}>
          Answer: {card.answer}
        </Text>
      )}
      {card.explanation && (
        <Text {...dense} style={styles.why}>
          💡 {card.explanation}
        </Text>
      )}
    </Animated.View>
  );
}

/**
 * `ok` holds just the background, and stands after `panel` in the style list so that it wins over
 * the orange one.
 */
const styles = StyleSheet.create({
  panel: { gap: 3, paddingHorizontal: 13, paddingVertical: 10, borderRadius: 14, backgroundColor: '#FFE3C2' },
  ok: { backgroundColor: '#DDF3CB' },
  head: { fontFamily: F.black, fontSize: 15, lineHeight: 20, color: C.ink },
  answer: { fontFamily: F.heavy, fontSize: 14.5, lineHeight: 19, color: C.ink },
  why: { fontFamily: F.semi, fontSize: 14, lineHeight: 19, color: C.ink },
});
