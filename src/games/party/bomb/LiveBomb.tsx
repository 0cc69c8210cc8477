import { memo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { F } from '@/ui/tokens';
import { BombGraphic } from './BombGraphic';
import { useFuse } from './useFuse';

interface LiveBombProps {
  startedAt: number;
  secs: number;
  offset: number;
  live: boolean;
  exploded: boolean;
  passes: number;
  /** Before "No repeats." */
  hint: string;
}

const WIDTH = 240;
const HEIGHT = 246;
const MOST = 1.6;

/** The bomb and its fuse: the only part of the board that is drawn again as it burns. */
export const LiveBomb = memo(function LiveBomb({ hint, exploded, passes, ...fuse }: LiveBombProps) {
  const { heat, burn } = useFuse(fuse);
  const [scale, setScale] = useState(1);
  return (
    <>
      <View onLayout={({ nativeEvent: { layout } }) => setScale(Math.min(MOST, layout.height / HEIGHT, layout.width / WIDTH))} style={styles.box}>
        <View style={[styles.bomb, { transform: [{ scale }] }]}>
          <BombGraphic burn={burn} live={fuse.live} exploded={exploded} passKey={passes} />
        </View>
      </View>
      {!exploded && (
        <Text style={styles.hint}>
          {hint} <Text style={heat === 2 && styles.hot}>{heat === 2 ? 'The fuse is getting hot!' : 'No repeats.'}</Text>
        </Text>
      )}
    </>
  );
});

const styles = StyleSheet.create({
  // A browser reads the 0% of `flex: 1` as the whole bomb, and the players slide under the answer field.
  box: { flexGrow: 1, flexShrink: 1, flexBasis: 0, minHeight: 120, alignItems: 'center', justifyContent: 'center', overflow: 'visible' },
  bomb: { width: WIDTH, height: HEIGHT },
  hint: { fontFamily: F.semi, fontSize: 13.5, lineHeight: 18, textAlign: 'center', color: 'rgba(255,255,255,0.8)' },
  hot: { fontFamily: F.black, color: '#FFAC73' },
});
