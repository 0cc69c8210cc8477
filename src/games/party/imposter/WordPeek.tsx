import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { ks, P } from '@/games/rooms/stage/stageLook';
import { jEase, jSpring } from '@/motion/juice';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { fitOne } from '@/ui/fitText';
import { sfx } from '@/ui/sound/sfx';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';

/** A screen reader presses without a finger: once to hear the word, once more to hide it. */
const ACTIVATE = [{ name: 'activate' }];

/** The own secret word, in sight only while a finger lies on it. */
export function WordPeek({ word }: { word: string | null }) {
  const calm = useCalm();
  const [held, setHeld] = useState(false);
  const shown = useSharedValue(0);
  const scale = useSharedValue(1);

  const hold = () => {
    setHeld(true);
    haptic.tap();
    sfx.play('flip', 0.6);
    shown.set(withTiming(1, { duration: 160, easing: jEase.out, ...knowsCalm }));
    if (!calm) scale.set(withSequence(withTiming(1.08, { duration: 140 }), withSpring(1, jSpring.juicy)));
  };
  const hide = () => {
    setHeld(false);
    shown.set(withTiming(0, { duration: 140, ...knowsCalm }));
  };
  const rising = useAnimatedStyle(() => {
    const k = shown.get();
    const way = calm ? 1 : k;
    return { opacity: k, transform: [{ translateY: 10 * (1 - way) }, { scale: (0.8 + 0.2 * way) * scale.get() }] };
  });
  return (
    <Pressable
      role="button"
      aria-label={held && word ? `Your word is ${word}` : 'Hold to see your secret word'}
      accessibilityActions={ACTIVATE}
      onAccessibilityAction={held ? hide : hold}
      onPressIn={hold}
      onPressOut={hide}
      style={[ks.card, styles.card, held && styles.held]}
    >
      <Text style={ks.kicker}>YOUR SECRET WORD</Text>
      <View style={styles.line}>
        {/* It stays where the finger is: a browser never tells of a touch that ends on what has gone. */}
        <Text style={[styles.hint, held && styles.covered]}>👆 Hold to peek. Hide it from your neighbours.</Text>
        <Animated.View style={[styles.word, rising]}>
          {/* Not even the page holds it while it is hidden. */}
          <Text {...fitOne(0.5)} selectable={false} style={styles.text}>
            {held ? (word ?? '…') : ''}
          </Text>
        </Animated.View>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 2, paddingVertical: 10, userSelect: 'none' },
  held: { borderColor: P.accent, backgroundColor: '#1F3A17' },
  line: { alignSelf: 'stretch', height: 42, justifyContent: 'center' },
  hint: { fontFamily: F.semi, fontSize: 13.5, textAlign: 'center', color: P.dim },
  covered: { opacity: 0 },
  word: { position: 'absolute', left: 0, right: 0 },
  text: { fontFamily: F.display, fontSize: 32, lineHeight: 40, textAlign: 'center', color: '#FFFFFF' },
});
