import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { useLatest } from '@/motion/useLatest';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { fitLines, fitOne } from '@/ui/fitText';
import { F, radius } from '@/ui/tokens';
import type { GuessQuestion } from '../guessState';

interface FocalCardProps {
  q: GuessQuestion;
  round: number;
  total: number;
  /** The answer, once it is out. */
  reveal: string | null;
  /** Of the room's pack. */
  colors: readonly [string, string];
  /** Reads the clue aloud. */
  speaker?: ReactNode;
}

const calmly = { duration: 160, ...knowsCalm };
const START = { x: 0, y: 0 };
const END = { x: 1, y: 1 };

/** The question that everybody looks at. It turns round for the answer. */
export function FocalCard({ q, round, total, reveal, colors, speaker }: FocalCardProps) {
  const calm = useCalm();
  const latest = useLatest(calm);
  const turned = useSharedValue(reveal === null ? 0 : 1);
  const arrived = useSharedValue(0);
  const shown = reveal !== null;

  useEffect(() => {
    // The next question comes on a card of its own, with its face up.
    turned.set(0);
    arrived.set(0);
    arrived.set(latest.current ? withTiming(1, calmly) : withSpring(1, { damping: 15, stiffness: 180, mass: 1 }));
  }, [round, latest, arrived, turned]);
  // After the card has come: whoever returns to a reveal sees the answer.
  useEffect(() => {
    const to = shown ? 1 : 0;
    turned.set(latest.current ? withTiming(to, calmly) : withSpring(to, { damping: 14, stiffness: 120, mass: 1 }));
  }, [shown, latest, turned]);

  const arriving = useAnimatedStyle(() => {
    const t = arrived.get();
    return {
      opacity: Math.min(1, t),
      transform: [{ translateY: 40 * (1 - t) }, { rotate: `${-4 * (1 - t)}deg` }, { scale: 0.92 + 0.08 * t }],
    };
  });
  const front = useAnimatedStyle(() => ({
    opacity: turned.get() < 0.5 ? 1 : 0,
    transform: [{ perspective: 900 }, { rotateY: `${180 * turned.get()}deg` }],
  }));
  const back = useAnimatedStyle(() => ({
    opacity: turned.get() < 0.5 ? 0 : 1,
    transform: [{ perspective: 900 }, { rotateY: `${180 * turned.get() - 180}deg` }],
  }));

  const emoji = q.kind === 'emoji';
  // A host's own question with a typed answer asks in words.
  const pictures = emoji && !/\p{L}/u.test(q.clue);
  const length = reveal?.length ?? 0;
  return (
    <Animated.View style={[styles.card, arriving]}>
      <Animated.View
        aria-hidden={shown}
        accessibilityElementsHidden={shown}
        importantForAccessibility={shown ? 'no-hide-descendants' : 'auto'}
        style={[styles.face, styles.front, front]}
      >
        <View style={styles.head}>
          <Text maxFontSizeMultiplier={1.2} style={styles.round}>
            {round}/{total}
          </Text>
          <Text {...fitLines(2, 0.8)} style={[styles.hint, { backgroundColor: colors[0] }]}>
            {q.hint ? q.hint.toUpperCase() : pictures ? 'EMOJI CLUE' : 'GUESS'}
          </Text>
          <View style={styles.side}>{!emoji && !shown && speaker}</View>
        </View>
        <View style={styles.middle}>
          {pictures ? (
            <Text {...fitOne(0.4)} accessibilityLabel={`Emoji clue: ${q.clue}`} style={styles.emoji}>
              {q.clue}
            </Text>
          ) : (
            <Text {...fitLines(4, 0.7)} style={[styles.clue, q.clue.length > 70 && styles.longClue]}>
              {q.clue}
            </Text>
          )}
          {emoji && <Letters pattern={q.letters} />}
        </View>
      </Animated.View>
      <Animated.View style={[styles.face, styles.back, back]}>
        <LinearGradient colors={colors} start={START} end={END} style={styles.fill}>
          <Text style={styles.kicker}>THE ANSWER</Text>
          <Text {...fitLines(3, 0.6)} aria-live="polite" style={[styles.answer, length > 24 && styles.longAnswer, length <= 6 && styles.shortAnswer]}>
            {reveal}
          </Text>
          {emoji && (
            <Text {...fitLines(2, 0.5)} style={pictures ? styles.again : styles.asked}>
              {q.clue}
            </Text>
          )}
        </LinearGradient>
      </Animated.View>
    </Animated.View>
  );
}

/** A slot for every letter, word by word. */
function Letters({ pattern }: { pattern: string }) {
  const words = pattern.split(/\s+/).filter(Boolean);
  const longest = Math.max(1, ...words.map((word) => word.length));
  const width = Math.max(7, Math.min(20, Math.floor(270 / longest) - 4));
  return (
    <View accessible accessibilityLabel={`${words.join('').length} letters`} style={styles.words}>
      {words.map((word, at) => (
        <View key={at} aria-hidden style={styles.word}>
          {Array.from(word, (letter, i) =>
            letter === '_' ? (
              <View key={i} style={[styles.slot, { width }]} />
            ) : (
              <Text key={i} style={styles.given}>
                {letter}
              </Text>
            ),
          )}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexGrow: 1, flexShrink: 1, flexBasis: 190, minHeight: 120, maxHeight: 460 },
  face: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, borderRadius: radius.xl, overflow: 'hidden', backfaceVisibility: 'hidden' },
  front: { padding: 14, borderBottomWidth: 5, borderBottomColor: '#D9C7A8', backgroundColor: '#FFF6E6' },
  back: { pointerEvents: 'none' },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8, minHeight: 30 },
  round: { width: 52, fontFamily: F.display, fontSize: 17, color: '#081216' },
  hint: {
    flexShrink: 1,
    paddingHorizontal: 12,
    paddingVertical: 5,
    borderRadius: 12,
    overflow: 'hidden',
    fontFamily: F.black,
    fontSize: 11,
    lineHeight: 14,
    letterSpacing: 0.6,
    textAlign: 'center',
    color: '#081216',
  },
  side: { width: 52, alignItems: 'flex-end' },
  middle: { flex: 1, minHeight: 0, alignItems: 'center', justifyContent: 'center', gap: 10 },
  clue: { fontFamily: F.display, fontSize: 26, lineHeight: 31, letterSpacing: -0.5, textAlign: 'center', color: '#081216' },
  longClue: { fontSize: 21, lineHeight: 26 },
  emoji: { fontSize: 52, lineHeight: 66, textAlign: 'center' },
  words: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 18, rowGap: 8 },
  word: { flexDirection: 'row', alignItems: 'flex-end', gap: 4 },
  slot: { height: 5, borderRadius: 2, backgroundColor: '#081216' },
  given: { fontFamily: F.black, fontSize: 18, lineHeight: 20, color: '#081216' },
  fill: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 4, padding: 16 },
  kicker: { fontFamily: F.black, fontSize: 12, letterSpacing: 1.4, color: '#081216' },
  answer: { fontFamily: F.display, fontSize: 38, lineHeight: 43, letterSpacing: -0.8, textAlign: 'center', color: '#081216' },
  longAnswer: { fontSize: 27, lineHeight: 32 },
  shortAnswer: { fontSize: 64, lineHeight: 70 },
  again: { fontSize: 26, lineHeight: 34 },
  asked: { fontFamily: F.bold, fontSize: 16, lineHeight: 21, textAlign: 'center', color: '#081216' },
});
