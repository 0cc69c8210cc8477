/*
 * Shows a modal deck of cards, one at a time. The index `at` is the only local state: it picks the
 * card, lights its dot, names the button and keys the slide-in. The steering card follows the
 * stored scheme, so its words match the control in use. The last card's button and Skip both leave
 * through finish, which stores the seen flag and then calls onDone.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn, SlideInRight } from 'react-native-reanimated';
import { Image } from '@/platform/image';
import { Button3D } from '@/ui/Button3D';
import { useCalm } from '@/ui/calm';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { DOUBLE_TAP_MS, useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { G, GR, GT } from '../rooms/lobby/gameLook';
import { STEER_HINT } from './ControlsSettings';
import { type SteerScheme, useSnakePrefs } from './snakePrefs';

const STEER = {
  stick: { art: require('../../../assets/games/showdown/stick.webp') as number, other: 'Prefer to point? Switch it in ⚙️.' },
  point: { art: require('../../../assets/games/showdown/point.webp') as number, other: 'Prefer a joystick? Switch it in ⚙️.' },
};
/**
 * Both schemes give the same number of cards, so `at` stays valid if the scheme changes meanwhile.
 * The dots use the titles as React keys, so titles must differ.
 */
const cardsFor = (scheme: SteerScheme) => [
  { art: STEER[scheme].art, title: 'Steer', text: `${STEER_HINT[scheme]} ${STEER[scheme].other}` },
  {
    art: require('../../../assets/games/showdown/boost.webp') as number,
    title: 'Boost',
    text: 'Hold the big BOOST button (or double-tap and hold) to sprint. It burns a little length.',
  },
  {
    art: require('../../../assets/games/showdown/survive.webp') as number,
    title: 'Eat & survive',
    text: 'Eat orbs to grow. Make rivals crash into YOUR body. Stay inside the shrinking zone. Last snake wins.',
  },
];

/** Three cards before somebody's first match. */
export function Tutorial({ onDone }: { onDone: () => void }) {
  const calm = useCalm();
  const setSeen = useSnakePrefs((prefs) => prefs.setTutorialSeen);
  const cards = cardsFor(useSnakePrefs((prefs) => prefs.scheme));
  const [at, setAt] = useState(0);
  const { art, title, text } = cards[at]!;
  const isLast = at === cards.length - 1;
  // A double tap must not pass by a card that nobody has read.
  const pointerEvents = useArrivalTouch(String(at), DOUBLE_TAP_MS);

  // The flag is set before onDone runs, so the order matters to a parent that reads it there.
  const finish = () => {
    setSeen(true);
    onDone();
  };
  // `at` runs 0, 1, 2; on 2 isLast holds and the press finishes instead of stepping past the end
  // of the cards. Two presses within one render both ask for the same next card, because `at` is
  // the value of that render.
  const next = () => {
    haptic.tick();
    if (isLast) finish();
    else setAt(at + 1);
  };
  // The key on the inner view remounts it for each card, which replays the slide; the veil around
  // it stays mounted and fades in just once. Calm turns both entrances off.
  return (
    <Animated.View entering={calm ? undefined : FadeIn.duration(180)} aria-modal accessibilityViewIsModal style={styles.veil}>
      <ScrollView style={styles.card} contentContainerStyle={styles.inside}>
        <Animated.View key={at} entering={calm ? undefined : SlideInRight.duration(220)} style={styles.words}>
          <View aria-hidden importantForAccessibility="no-hide-descendants" style={styles.art}>
            <Image source={art} contentFit="cover" cachePolicy="memory" transition={0} style={StyleSheet.absoluteFill} />
          </View>
          <Text role="heading" style={[GT.title, styles.centred]}>
            {title}
          </Text>
          <Text style={[GT.body, styles.text]}>{text}</Text>
        </Animated.View>
        <View accessible accessibilityLabel={`Card ${at + 1} of ${cards.length}`} style={styles.dots}>
          {cards.map((card, i) => (
            <View key={card.title} style={[styles.dot, i === at && styles.here]} />
          ))}
        </View>
        <Button3D label={isLast ? 'Let’s go' : 'Next'} tone="game" size="lg" onPress={next} style={{ pointerEvents }} />
        {!isLast && (
          <PressScale accessibilityLabel="Skip tutorial" onPress={finish} style={styles.skip}>
            <Text style={styles.skipText}>Skip</Text>
          </PressScale>
        )}
      </ScrollView>
    </Animated.View>
  );
}

/**
 * The text keeps room for three lines of 20, so that the button doesn't jump between shorter and
 * longer cards. A flexGrow of 0 lets the card be as tall as its content instead of filling the
 * veil.
 */
const styles = StyleSheet.create({
  veil: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', padding: 16, backgroundColor: 'rgba(5,9,20,0.78)' },
  card: { flexGrow: 0, width: '100%', maxWidth: 360, borderRadius: GR.card, borderWidth: 1, borderColor: G.stroke, backgroundColor: G.surface },
  inside: { gap: 12, padding: 14, overflow: 'hidden' },
  words: { gap: 6 },
  art: { aspectRatio: 240 / 132, borderRadius: 18, overflow: 'hidden' },
  centred: { marginTop: 6, textAlign: 'center' },
  text: { minHeight: 62, lineHeight: 20, textAlign: 'center', color: G.muted },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 6 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: 'rgba(255,255,255,0.28)' },
  here: { width: 22, backgroundColor: G.accent },
  skip: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  skipText: { ...GT.body, color: G.muted },
});
