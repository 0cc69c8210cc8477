/*
 * Draws one large card of the daily lineup and opens its puzzle when pressed. Everything specific
 * to a game, from colours to the verb on the button, comes from the lineup entry. The card itself
 * only decides between the open and the done look, and the caller tells it which one applies.
 */
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn, FadeInDown } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { dense, fitLines, fitOne } from '@/ui/fitText';
import { C, F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { GameArt } from '../../play/tiles/GameArt';
import type { LineupGame } from '../lineup';
import { openPuzzle } from './openPuzzle';

interface GameCardProps {
  g: LineupGame;
  done: boolean;
  /**
   * Place in the list, used only to stagger the entrance.
   */
  index: number;
  calm: boolean;
}

export function GameCard({ g, done, index, calm }: GameCardProps) {
  const { id, route, emoji, name, line, time, color, accent, deep, verb } = g;
  // With calm on, the card just fades in. Otherwise each card starts 60 ms after the one above, so
  // index 4 waits 240 ms. The label joins name, line and state into one sentence for screen
  // readers. Adding 66 to a six-digit hex colour gives the border about 40% opacity. A done card
  // swaps the verb for a link to the result, drops the time chip and gains the tick.
  return (
    <Animated.View entering={calm ? FadeIn.duration(180) : FadeInDown.duration(280).delay(60 * index)}>
      <PressScale
        accessibilityLabel={`${name}. ${line}. ${done ? 'Done today. Open to see your result.' : `${verb}, about ${time}.`}`}
        onPress={() => openPuzzle(route)}
        style={[styles.card, { backgroundColor: color, borderColor: `${accent}66` }]}
      >
        <GameArt id={id} href={route} emoji={emoji} size={84} />
        <View style={styles.words}>
          <Text {...fitOne()} style={[styles.name, { color: deep }]}>
            {name}
          </Text>
          <Text {...fitLines(2)} style={[styles.line, { color: deep }]}>
            {line}
          </Text>
          <View style={styles.chips}>
            <Text {...dense} style={[styles.chip, { backgroundColor: done ? '#BDE7A0' : accent }]}>
              {done ? '✓ Done · See result' : `${verb} ▶`}
            </Text>
            {!done && (
              <Text {...dense} style={[styles.chip, styles.time]}>
                {time}
              </Text>
            )}
          </View>
        </View>
        {done && (
          <View style={styles.badge}>
            <Icon name="check" size={16} color={C.white} weight="bold" />
          </View>
        )}
      </PressScale>
    </Animated.View>
  );
}

/**
 * The words column needs minWidth 0 so that long text shrinks beside the picture instead of
 * pushing past the edge. The badge is absolute and takes no room in the row.
 */
const styles = StyleSheet.create({
  card: { minHeight: 112, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, borderWidth: 2, borderRadius: radius.xl },
  words: { flex: 1, minWidth: 0, gap: 2 },
  name: { fontFamily: F.display, fontSize: 20, lineHeight: 25, letterSpacing: -0.3 },
  line: { fontFamily: F.semi, fontSize: 13, lineHeight: 17 },
  chips: { flexDirection: 'row', gap: 6, marginTop: 5 },
  chip: { overflow: 'hidden', paddingHorizontal: 11, paddingVertical: 4, borderRadius: 999, fontFamily: F.black, fontSize: 13, color: C.ink },
  time: { backgroundColor: 'rgba(255,255,255,0.75)' },
  badge: { position: 'absolute', top: 8, right: 8, width: 26, height: 26, alignItems: 'center', justifyContent: 'center', borderRadius: 13, backgroundColor: C.green },
});
