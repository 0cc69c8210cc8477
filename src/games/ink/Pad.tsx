import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';

const GRIP = 9;
const CLIP = 16;

/** An exam pad that takes all the room there is; its paper is a square. */
export function Pad({ children }: { children: (size: number) => ReactNode }) {
  const [size, setSize] = useState(0);
  return (
    <View
      style={styles.room}
      onLayout={({ nativeEvent: { layout } }) => setSize(Math.floor(Math.max(0, Math.min(layout.width - 2 * GRIP - 8, layout.height - 2 * GRIP - CLIP))))}
    >
      {size > 0 && (
        <View style={styles.board}>
          <View style={styles.paper}>{children(size)}</View>
          <Svg width={108} height={36} viewBox="-54 -28 108 36" style={styles.clip}>
            <Path
              d="M-52 6V-6Q-52-13-44-13H-17Q-15-26 0-26T17-13H44Q52-13 52-6V6Z"
              fill="#DCE6EC"
              stroke="#0E1A1F"
              strokeWidth={3}
              strokeLinejoin="round"
            />
            <Circle cx={0} cy={-15} r={5} fill="#8A4E20" stroke="#0E1A1F" strokeWidth={2.4} />
            <Path d="M-42-5H-22" stroke="#FFFFFF" strokeWidth={3} strokeLinecap="round" />
          </Svg>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  room: { flex: 1, minHeight: 0, alignItems: 'center', justifyContent: 'center', paddingTop: CLIP - 4 },
  board: { padding: GRIP - 2, borderRadius: 15, borderWidth: 2, borderBottomWidth: 5, borderColor: '#0E1A1F', backgroundColor: '#B9773A' },
  paper: { borderRadius: 4, overflow: 'hidden' },
  clip: { position: 'absolute', top: -20, alignSelf: 'center', pointerEvents: 'none' },
});
