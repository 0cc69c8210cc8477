/*
 * Shows the rules of a game in a modal card: picture, title, numbered steps, an optional demo and
 * one button. The caller decides when it is mounted, and both the button and the system's request
 * to close end in the same `onClose`. The steps come in one after another, by a delay that grows
 * with their position.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { PopIn } from '@/motion/PopIn';
import { Button3D } from '@/ui/Button3D';
import { useCalm } from '@/ui/calm';
import { OverlayModal } from '@/ui/layers/overlay';
import { C, F } from '@/ui/tokens';
import { gameTitle } from '../../catalogue/gameTitle';
import { LifeIllustration } from '../../play/art/LifeIllustration';
import { lifeTextIn } from '../lifeMotion';

interface LifeHowToProps {
  game: string;
  /**
   * The texts also serve as React keys, so no two rules of one game may be the same.
   */
  rules: readonly string[];
  /**
   * Drawn below the rules, inside the scrolling part.
   */
  demo?: ReactNode;
  button?: string;
  onClose: () => void;
}

/**
 * The component has no open flag of its own: `onClose` must make the parent stop rendering it,
 * otherwise the modal stays up.
 */
export function LifeHowTo({ game, rules, demo, button = 'Let’s go 🚀', onClose }: LifeHowToProps) {
  // Passed on to `lifeTextIn` along with each delay, so the choice of entrance is made there.
  const calm = useCalm();
  // The first rule gets a delay of 80 + 70 × 0 = 80, the second 150 and the third 220. The button
  // sits outside the scroll view, so long rules scroll while it remains in reach.
  return (
    <OverlayModal transparent onRequestClose={onClose}>
      <View accessibilityViewIsModal style={styles.scrim}>
        <PopIn style={styles.pop}>
          <View style={styles.card}>
            <ScrollView style={styles.scroll} contentContainerStyle={styles.words} showsVerticalScrollIndicator={false}>
              <LifeIllustration id={game} size={72} />
              <Text role="heading" style={styles.title}>
                {gameTitle(game)}
              </Text>
              {rules.map((rule, i) => (
                <Animated.View key={rule} entering={lifeTextIn(calm, 80 + 70 * i)} style={styles.row}>
                  <View style={styles.disc}>
                    <Text allowFontScaling={false} style={styles.number}>
                      {i + 1}
                    </Text>
                  </View>
                  <Text style={styles.rule}>{rule}</Text>
                </Animated.View>
              ))}
              {demo}
            </ScrollView>
            <Button3D label={button} size="lg" onPress={onClose} style={styles.button} />
          </View>
        </PopIn>
      </View>
    </OverlayModal>
  );
}

/**
 * The height limit on `pop` and the shrinking of `card` and `scroll` work together: short rules
 * give a small card, long ones shrink the scroll area instead of running off the screen. Dropping
 * `flexShrink` from either would push the button out of view.
 */
const styles = StyleSheet.create({
  scrim: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 20, backgroundColor: 'rgba(5,8,14,0.78)' },
  pop: { width: '100%', maxWidth: 400, maxHeight: '100%' },
  scroll: { alignSelf: 'stretch', flexGrow: 0, flexShrink: 1 },
  words: { alignItems: 'center', gap: 12 },
  card: { flexShrink: 1, gap: 12, padding: 20, borderRadius: 26, borderWidth: 1, borderColor: 'rgba(255,255,255,0.16)', backgroundColor: C.ink2 },
  title: { fontFamily: F.display, fontSize: 24, lineHeight: 30, color: C.white },
  row: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: 10 },
  disc: { width: 26, height: 26, alignItems: 'center', justifyContent: 'center', borderRadius: 13, backgroundColor: C.yellow },
  number: { fontFamily: F.black, fontSize: 13, color: C.ink },
  rule: { flex: 1, fontFamily: F.semi, fontSize: 15, lineHeight: 21, color: C.white },
  button: { alignSelf: 'stretch', marginTop: 4 },
});
