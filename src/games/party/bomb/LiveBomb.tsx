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

const HEIGHT = 246;

/** The bomb and its fuse: the only part of the board that is drawn again as it burns. */
export const LiveBomb = memo(function LiveBomb({ hint, exploded, passes, ...fuse }: LiveBombProps) {
  const { heat, burn } = useFuse(fuse);
  const [room, setRoom] = useState(HEIGHT);
  const scale = Math.min(1, room / HEIGHT);
  return (
    <>
      <View onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)} style={styles.box}>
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
  box: { flexGrow: 1, flexShrink: 1, flexBasis: 0, minHeight: 120, maxHeight: HEIGHT, alignItems: 'center', justifyContent: 'center', overflow: 'visible' },
  bomb: { width: 240, height: HEIGHT },
  hint: { fontFamily: F.semi, fontSize: 13.5, lineHeight: 18, textAlign: 'center', color: 'rgba(255,255,255,0.8)' },
  hot: { fontFamily: F.black, color: '#FFAC73' },
});
