/*
 * Shows a card near the top of the screen, four seconds after it mounts, that says how the squad's
 * last game went and leads back to the squad. Until the delay has passed it renders nothing,
 * though its hooks already run. Both ways out, the button and the cross, dismiss the end mark of
 * this activity; the button then opens the squad as well.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { useBannerOnResult } from '@/nav/resultBanner';
import { Button3D } from '@/ui/Button3D';
import { fitLines, fitOne } from '@/ui/fitText';
import { bannerFadeIn, bannerTopOut } from '@/ui/layers/bannerMotion';
import { F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { openSquad } from '../squadActions';
import { dismiss } from '../squadStore';
import { endMark, lastGameLine, type SquadActivity } from '../squadView';

/** First one reads how the game ended. */
const AFTER_MS = 4000;
/** From here on a small phone would cut it. */
const LONG_TITLE = 36;

/** The game is over, and the others pick the next one. */
export function BackToSquad({ activity, onResult }: { activity: SquadActivity; onResult: boolean }) {
  const { top } = useSafeAreaInsets();
  // Turns true once and stays so for this mount. Another activity gets a delay of its own only if
  // the card is mounted anew.
  const [due, setDue] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setDue(true), AFTER_MS);
    // Without this, leaving early would let the timer set state on a card that has gone.
    return () => clearTimeout(timer);
  }, []);
  // Called with false during the wait too: hooks have to run in the same order on each render, so
  // they stand above the early return.
  useBannerOnResult(due);
  const pointerEvents = useArrivalTouch(due);
  if (!due) return null;

  // The parts are joined first because the length of the whole line picks the font: up to 36
  // characters keep size 14, from 37 on it drops to 12.
  const title = `${activity.title} done · ${lastGameLine(activity)}`;
  // The mark is made from the activity's id, so the end of a later game has a different id to go
  // by.
  const close = () => dismiss(endMark(activity.id));
  // Dismisses first, so the card is already marked as done when the squad opens. On a result the
  // squad replaces that screen; elsewhere it is opened without replacing.
  const back = () => {
    close();
    openSquad({ replace: onResult });
  };
  return (
    <Animated.View pointerEvents="box-none" entering={bannerFadeIn} exiting={bannerTopOut} style={[styles.place, { top: top + 68 }]}>
      <View style={[styles.card, { pointerEvents }]}>
        <View style={styles.words}>
          <Text {...fitOne(0.8)} style={[styles.title, title.length > LONG_TITLE && styles.long]}>
            {title}
          </Text>
          <View style={styles.next}>
            <Text {...fitLines(2)} style={styles.text}>
              Your squad is picking the next game
            </Text>
            <Button3D label="Back to squad" size="sm" accessibilityLabel="Back to squad. Pick the next game" onPress={back} />
          </View>
        </View>
        <PressScale aria-label="Dismiss" feedback="tick" hitSlop={6} onPress={close} style={styles.close}>
          <Icon name="close" size={18} color="#FFFFFF" />
        </PressScale>
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 12, right: 12, alignItems: 'center' },
  card: {
    width: '100%',
    maxWidth: 440,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingLeft: 14,
    paddingRight: 4,
    paddingVertical: 6,
    borderRadius: radius.lg,
    backgroundColor: 'rgba(24,14,40,0.97)',
    boxShadow: '0 8px 18px rgba(0,0,0,0.22)',
  },
  words: { flex: 1, minWidth: 0 },
  title: { fontFamily: F.heavy, fontSize: 14, lineHeight: 18, color: '#FFFFFF' },
  long: { fontSize: 12 },
  next: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flex: 1, minWidth: 0, fontFamily: F.semi, fontSize: 12, lineHeight: 16, color: 'rgba(255,255,255,0.7)' },
  close: { width: 36, height: 44, alignItems: 'center', justifyContent: 'center' },
});
