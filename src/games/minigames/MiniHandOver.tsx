/*
 * Stands between two players' rounds on one phone: it names who plays next, tells the score to
 * beat and waits for Ready. What it shows is worked out from the props on each render, and
 * pressing the button calls `onReady`.
 */
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { Image } from '@/platform/image';
import { Button3D } from '@/ui/Button3D';
import { fitLines, fitOne } from '@/ui/fitText';
import { C, F, radius } from '@/ui/tokens';
import { useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { fmtScore } from '../results/fmtScore';

/**
 * React Native's bundler turns a required image into a number that stands for the asset, hence the
 * cast.
 */
const HANDS = require('../../../assets/games/handover.webp') as number;

interface MiniHandOverProps {
  /** Of the one who plays next. */
  name: string;
  /** Of those who have played. */
  scores: readonly number[];
  /**
   * Fills the pill behind the name. The text on it keeps one fixed colour, so the accent has to
   * contrast with that.
   */
  accent: string;
  onReady: () => void;
}

/** The phone goes round. */
export function MiniHandOver({ name, scores, accent, onReady }: MiniHandOverProps) {
  // Added to the page's own 12 points, so the button clears the system bar at the bottom.
  const { bottom } = useSafeAreaInsets();
  // The page is padded by 16 points on each side, but the centred picture takes the whole window's
  // width and so reaches both edges.
  const { width } = useWindowDimensions();
  // Scores of 4 and 9 give 9 to beat. An empty list gives -Infinity, which ends up at 'Nothing to
  // beat yet' just as 0 does.
  const top = Math.max(...scores);
  // A round that ends under a busy finger doesn't begin the next player's.
  const pointerEvents = useArrivalTouch();
  // Spaces in the name become no-break spaces, which keeps a name of two words together when the
  // title wraps.
  return (
    <View style={[styles.page, { paddingBottom: bottom + 12 }]}>
      <View style={styles.middle}>
        <Image source={HANDS} contentFit="cover" transition={0} style={{ width, height: 210 }} {...HIDDEN_ART} />
        <View style={[styles.pill, { backgroundColor: accent }]}>
          <Text {...fitOne()} style={styles.turn}>
            {`${name.toUpperCase()}’S TURN`}
          </Text>
        </View>
        <Text {...fitLines(2)} role="heading" style={styles.title}>
          Give the phone to {name.replaceAll(' ', '\u00A0')}
        </Text>
        <Text style={styles.line}>{top > 0 ? `${fmtScore(top)} to beat. No pressure.` : 'Nothing to beat yet. Lucky you.'}</Text>
        <Text style={styles.line}>Every player gets a fresh round, never the same one twice.</Text>
      </View>
      <Button3D label="Ready" size="lg" onPress={onReady} style={{ pointerEvents }} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: 16 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 10 },
  pill: { paddingHorizontal: 18, paddingVertical: 8, borderRadius: radius.pill },
  turn: { fontFamily: F.display, fontSize: 18, color: C.ink },
  title: { fontFamily: F.display, fontSize: 28, lineHeight: 33, letterSpacing: -0.6, textAlign: 'center', color: C.white },
  line: { fontFamily: F.semi, fontSize: 15, textAlign: 'center', color: 'rgba(255,255,255,0.75)' },
});
