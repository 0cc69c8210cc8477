import { StyleSheet, Text, View } from 'react-native';
import { F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { copyRoomCode } from './copyRoomCode';

const TILT = ['-2deg', '1deg', '0deg', '2deg', '-1deg', '1deg'];

/** The room's code in letters that one could hold; a tap copies it. */
export function CodeTiles({ code, size = 38 }: { code: string; size?: number }) {
  return (
    <PressScale
      aria-label={`Room code ${Array.from(code).join(' ')}. Tap to copy`}
      feedback="none"
      hitSlop={6}
      onPress={() => void copyRoomCode(code)}
      style={styles.row}
    >
      {Array.from(code, (letter, i) => (
        <View key={i} aria-hidden style={[styles.tile, { width: size, height: size * 1.2, transform: [{ rotate: TILT[i % TILT.length]! }] }]}>
          <Text allowFontScaling={false} style={[styles.letter, { fontSize: size * 0.7, lineHeight: size * 1.06 }]}>
            {letter}
          </Text>
        </View>
      ))}
    </PressScale>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 5, paddingBottom: 4 },
  tile: { alignItems: 'center', borderRadius: 11, borderBottomWidth: 4, borderBottomColor: '#C99A5E', backgroundColor: '#FFF6E6' },
  letter: { fontFamily: F.display, color: '#081216' },
});
