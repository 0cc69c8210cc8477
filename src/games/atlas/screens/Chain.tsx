/*
 * Shows the words said so far as a strip of cards that scrolls sideways and follows the newest
 * one. The strip splits off what each card needs as plain values, among them the place of the
 * letter that counts next, and each card runs its own entrance and glow. Places are counted from
 * the start of the whole chain, not of the part that is shown, so cards keep their identity when
 * older words drop out. In calm mode cards appear at rest and the glow stands still.
 */
import { type ComponentRef, memo, useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withDelay, withRepeat, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { P } from '@/games/rooms/stage/stageLook';
import { jEase, jSpring } from '@/motion/juice';
import { useLatest } from '@/motion/useLatest';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { F, radius } from '@/ui/tokens';
import type { AtlasRoom } from '../atlasView';
import { markedAt } from './markedAt';

interface ChainProps {
  chain: AtlasRoom['chain'];
  /** Words before the first one that is shown. */
  before: number;
}

/**
 * Gives the new card time to be laid out; scrolling at once could stop at the old end of the
 * strip.
 */
const SETTLED_MS = 60;

export const Chain = memo(function Chain({ chain, before }: ChainProps) {
  const row = useRef<ComponentRef<typeof ScrollView>>(null);
  // The length of the whole chain. If the part shown stays at 20 words while before goes from 3 to
  // 4, this still goes from 23 to 24 and the strip scrolls; chain.length alone would miss it.
  const count = before + chain.length;
  useEffect(() => {
    const timer = setTimeout(() => row.current?.scrollToEnd({ animated: true }), SETTLED_MS);
    // Drops a scroll that is still waiting when the next word arrives or the strip goes away.
    return () => clearTimeout(timer);
  }, [count]);
  // Below the hooks, so their order holds when the first word comes. The strip has no ref until
  // then.
  if (!chain.length) return <Text style={styles.empty}>Chain starts with the first word. Anything goes.</Text>;
  // The key holds the place in the whole chain: a word at before 0 and index 5 is still 5 at
  // before 1 and index 4, so it isn't mounted again and doesn't fly in twice. The word alone
  // wouldn't mark a place.
  return (
    <ScrollView ref={row} horizontal showsHorizontalScrollIndicator={false} keyboardShouldPersistTaps="handled" style={styles.strip} contentContainerStyle={styles.row}>
      {chain.map(({ word, name, rare, steal }, i) => (
        <ChainLink
          key={`${before + i} ${word}`}
          word={word}
          mark={markedAt(word)}
          first={before + i === 0}
          newest={i === chain.length - 1}
          line={`${steal ? '⚡ ' : ''}${name}${rare ? ' · +50 rare' : ''}`}
        />
      ))}
    </ScrollView>
  );
});

interface ChainLinkProps {
  word: string;
  /** Where the letter stands that the next word begins with; -1 for none. */
  mark: number;
  /**
   * True only for the very first word of the chain, which has nothing to be joined to; the first
   * one shown after older words were dropped keeps its joint.
   */
  first: boolean;
  newest: boolean;
  line: string;
}

/**
 * One way of the glow, up or down.
 */
const glowing = { duration: 700, easing: Easing.inOut(Easing.sin) };

/**
 * All props are strings, numbers and booleans, so memo can compare them by value: a new word
 * renders itself and the card that was newest, not the whole strip.
 */
const ChainLink = memo(function ChainLink({ word, mark, first, newest, line }: ChainLinkProps) {
  const calm = useCalm();
  // The entrance reads calm through this ref and so doesn't depend on it; switching calm on or off
  // later won't play it again.
  const latest = useLatest(calm);
  // Calm cards start where the entrance would end: in place, at full size, with the joint drawn.
  const x = useSharedValue(calm ? 0 : 46);
  const scale = useSharedValue(calm ? 1 : 0.6);
  const joint = useSharedValue(calm ? 1 : 0);
  const glow = useSharedValue(0);

  useEffect(() => {
    if (latest.current) return;
    x.set(withSpring(0, jSpring.throw));
    scale.set(withSequence(withTiming(1.08, { duration: 180, easing: jEase.out }), withSpring(1, jSpring.juicy)));
    // The joint grows a little after the card sets off.
    joint.set(withDelay(120, withSpring(1, jSpring.snap)));
  }, [latest, x, scale, joint]);
  useEffect(() => {
    // A new value replaces the running repeat, so a card stops pulsing once it isn't the newest.
    // Six runs of 700 ms, every other one backwards, take 4.2 seconds and end at 0 again; an odd
    // number would leave it at full glow.
    if (!newest) glow.set(withTiming(0, { duration: 200, ...knowsCalm }));
    else if (calm) glow.set(0.6);
    else glow.set(withDelay(260, withRepeat(withTiming(1, glowing), 6, true)));
  }, [newest, calm, glow]);

  const coming = useAnimatedStyle(() => ({ transform: [{ translateX: x.get() }, { scale: scale.get() }] }));
  const growing = useAnimatedStyle(() => ({ transform: [{ scaleX: joint.get() }] }));
  // The newest card never falls below 0.35, so its letter stays marked after the pulse: a calm
  // glow of 0.6 gives 0.35 + 0.39 = 0.74. On older cards the opacity is the glow itself and fades
  // to nothing.
  const shining = useAnimatedStyle(() => ({ opacity: newest ? 0.35 + 0.65 * glow.get() : glow.get(), transform: [{ scale: 1 + 0.18 * glow.get() }] }));
  // The word is cut in three around the mark: with 5 letters and mark 3 these are letters 0 to 2,
  // letter 3 and letter 4. With the mark on the last letter the third part is left out, and with
  // -1 the first holds the whole word.
  return (
    <View style={styles.link}>
      {!first && <Animated.View style={[styles.joint, growing]} />}
      <Animated.View accessible accessibilityLabel={`${word}, ${line}`} style={[styles.card, newest && styles.newest, coming]}>
        <View style={styles.word}>
          <Text numberOfLines={1} maxFontSizeMultiplier={1.3} style={styles.text}>
            {mark < 0 ? word : word.slice(0, mark)}
          </Text>
          {mark >= 0 && (
            <View>
              <Animated.View style={[styles.glow, shining]} />
              <Text maxFontSizeMultiplier={1.3} style={[styles.text, styles.mark]}>
                {word[mark]}
              </Text>
            </View>
          )}
          {mark >= 0 && mark < word.length - 1 && (
            <Text maxFontSizeMultiplier={1.3} style={styles.text}>
              {word.slice(mark + 1)}
            </Text>
          )}
        </View>
        <Text numberOfLines={1} maxFontSizeMultiplier={1.3} style={styles.line}>
          {line}
        </Text>
      </Animated.View>
    </View>
  );
});

/**
 * The joint scales from its left edge, so it grows out of the word before. The glow is placed
 * absolutely and so takes no room between the letters.
 */
const styles = StyleSheet.create({
  empty: { paddingVertical: 14, fontFamily: F.bold, fontSize: 14, lineHeight: 19, textAlign: 'center', color: P.dim },
  strip: { flexGrow: 0, marginHorizontal: -12 },
  row: { alignItems: 'center', paddingHorizontal: 12, paddingVertical: 5 },
  link: { flexDirection: 'row', alignItems: 'center' },
  joint: { width: 14, height: 3, borderRadius: 2, backgroundColor: '#6FAE52', transformOrigin: 'left' },
  card: { maxWidth: 180, paddingHorizontal: 13, paddingVertical: 7, borderRadius: radius.md, borderWidth: 2, borderColor: 'transparent', backgroundColor: P.card2 },
  newest: { borderColor: '#7CD838' },
  word: { flexDirection: 'row' },
  text: { flexShrink: 1, fontFamily: F.display, fontSize: 19, lineHeight: 24, color: '#FFFFFF' },
  mark: { color: '#9BEF5B' },
  glow: { position: 'absolute', top: 2, right: -3, bottom: 2, left: -3, borderRadius: 7, backgroundColor: 'rgba(88,204,2,0.35)' },
  line: { fontFamily: F.bold, fontSize: 11.5, lineHeight: 15, color: P.dim },
});
