import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GameIllustration } from './GameIllustration';

const LEAST = 76;
const MOST = 176;

/** A game's drawing under its lamp, as large as the room that a page has to spare; a small phone shows none. */
export function StageArt({ id, lamp }: { id: string; lamp: string }) {
  const [room, setRoom] = useState(0);
  const size = Math.min(MOST, room - 28);
  return (
    <View aria-hidden onLayout={({ nativeEvent: { layout } }) => setRoom(layout.height)} style={styles.room}>
      {size >= LEAST && (
        <View style={styles.middle}>
          <View style={[styles.lamp, { width: size + 20, height: size + 20, borderRadius: size, backgroundColor: lamp }]}>
            <GameIllustration id={id} size={0.86 * size} />
          </View>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  room: { flexGrow: 1, flexShrink: 1, flexBasis: 0, alignSelf: 'stretch' },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  lamp: { alignItems: 'center', justifyContent: 'center' },
});
