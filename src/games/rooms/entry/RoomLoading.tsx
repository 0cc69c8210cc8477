import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Skeleton, SkeletonTone } from '@/ui/Skeleton';
import { useColors } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { G, GR, GT } from '../lobby/gameLook';

interface RoomLoadingProps {
  paddingTop?: number;
  code?: string;
  tone?: 'dark' | 'light';
  /** Rows of players. */
  slots?: number;
  style?: StyleProp<ViewStyle>;
}

/** A lobby's shape until the room shows itself. The dark one stands on a room's backdrop. */
export function RoomLoading({ paddingTop = 0, code, tone = 'dark', slots = 4, style }: RoomLoadingProps) {
  const colours = useColors();
  const dark = tone === 'dark';
  const card = dark
    ? { backgroundColor: 'rgba(255,255,255,0.04)', borderColor: G.stroke }
    : { backgroundColor: colours.surface, borderColor: colours.border };
  const shape = (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={code ? `Joining room ${code}` : 'Joining room'}
      style={[styles.page, { paddingTop: paddingTop + 16 }, style]}
    >
      <View style={[styles.card, styles.head, card]}>
        <Skeleton w={96} h={12} />
        {code ? (
          <Text maxFontSizeMultiplier={1.2} style={[styles.code, { color: dark ? G.text : colours.text }]}>
            {code}
          </Text>
        ) : (
          <Skeleton w="70%" h={36} />
        )}
        <Skeleton w="45%" h={14} />
      </View>
      <View style={[styles.card, card]}>
        <Skeleton w={120} h={14} />
        {Array.from({ length: slots }, (_, i) => (
          <View key={i} style={styles.row}>
            <Skeleton w={40} h={40} r={20} />
            <Skeleton w={`${Math.max(8, 55 - 8 * i)}%`} h={14} />
          </View>
        ))}
      </View>
      <Skeleton h={56} r={GR.button} />
    </View>
  );
  return dark ? <SkeletonTone tone="dark">{shape}</SkeletonTone> : shape;
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: 16, paddingHorizontal: 16 },
  card: { gap: 14, padding: 16, borderRadius: GR.card, borderWidth: 1 },
  head: { alignItems: 'center' },
  code: { ...GT.code, fontFamily: F.display, fontSize: 36, letterSpacing: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
});
