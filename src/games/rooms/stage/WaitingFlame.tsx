import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PoseImage } from '@/games/results/PoseImage';
import type { PoseName } from '@/games/results/resultRecord';

const LEAST = 96;
const MOST = 200;

/** The flame, in the room that a board leaves while one can only wait. */
export function WaitingFlame({ pose }: { pose: PoseName }) {
  const [room, setRoom] = useState(0);
  return (
    <View onLayout={({ nativeEvent: { layout } }) => setRoom(layout.height)} style={styles.rest}>
      <View style={styles.middle}>{room >= LEAST && <PoseImage pose={pose} size={Math.min(room, MOST)} />}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  rest: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
