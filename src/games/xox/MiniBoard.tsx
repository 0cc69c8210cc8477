import { StyleSheet, Text, View } from 'react-native';
import { C, F } from '@/ui/tokens';
import { XOX_COLORS } from './Mark';
import type { XoxVariant } from './xoxVariants';

const SAMPLES: Record<Exclude<XoxVariant, 'ultimate'>, string> = {
  classic: 'X.O.X.O.X',
  four: 'X..O.XO...X.O..X',
  vanish: 'XO..X.O.X',
};

interface MiniBoardProps {
  v: XoxVariant;
  size?: number;
  /** On the dark ground of a chosen card. */
  on?: boolean;
}

/** A small picture of a variant. */
export function MiniBoard({ v, size = 40, on = false }: MiniBoardProps) {
  const ground = { backgroundColor: on ? 'rgba(255,255,255,0.16)' : C.polar, borderColor: on ? 'rgba(255,255,255,0.3)' : C.border };
  const n = v === 'four' ? 4 : 3;
  const side = (size - 2 * (n - 1)) / n;
  return (
    <View aria-hidden style={[styles.board, { width: size, height: size }]}>
      {Array.from({ length: n * n }, (_, i) => (
        <View key={i} style={[styles.square, ground, { width: side, height: side }, v === 'ultimate' && miniOf(i, on)]}>
          {v === 'ultimate' ? <Dots board={i} /> : <Sample mark={SAMPLES[v][i]!} side={side} leaving={v === 'vanish' && i === 0} />}
        </View>
      ))}
    </View>
  );
}

function Sample({ mark, side, leaving }: { mark: string; side: number; leaving: boolean }) {
  const m = 0.52 * side;
  if (mark === 'X') {
    return (
      <Text allowFontScaling={false} style={[styles.cross, { fontSize: 1.25 * m, lineHeight: 1.35 * m, opacity: leaving ? 0.3 : 1 }]}>
        ×
      </Text>
    );
  }
  return mark === 'O' && <View style={[styles.ring, { width: m, height: m, borderRadius: m / 2, borderWidth: Math.max(1.5, 0.22 * m) }]} />;
}

const won = (board: number) => board === 0 || board === 8;

function miniOf(board: number, on: boolean) {
  if (won(board)) return { backgroundColor: XOX_COLORS[board === 0 ? 0 : 1] + (on ? 'AA' : '55') };
  return board === 4 && { borderWidth: 1.5, borderColor: C.yellow };
}

function Dots({ board }: { board: number }) {
  if (won(board) || board === 4) return null;
  return (
    <View style={styles.dots}>
      {Array.from({ length: 9 }, (_, k) => (
        <View key={k} style={styles.place}>
          {(board + k) % 4 === 0 && <View style={[styles.dot, { backgroundColor: XOX_COLORS[(board + k) % 8 === 0 ? 0 : 1] }]} />}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  board: { flexDirection: 'row', flexWrap: 'wrap', gap: 2 },
  square: { alignItems: 'center', justifyContent: 'center', borderRadius: 3, borderWidth: StyleSheet.hairlineWidth },
  cross: { fontFamily: F.black, color: XOX_COLORS[0] },
  ring: { borderColor: XOX_COLORS[1] },
  dots: { width: '100%', height: '100%', flexDirection: 'row', flexWrap: 'wrap' },
  place: { width: '33.3%', height: '33.3%', alignItems: 'center', justifyContent: 'center' },
  dot: { width: 2.5, height: 2.5, borderRadius: 1.25 },
});
