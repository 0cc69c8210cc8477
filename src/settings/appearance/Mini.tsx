/*
 * Paints a small mock screen from plain views: a bar, a post and a dock, with strips in place of
 * text. Colours are read straight from PALETTES by scheme name and not from the active theme, so
 * previews of different schemes can stand side by side. Shapes are shared through the style sheet,
 * while colours are applied inline.
 */
import { StyleSheet, View } from 'react-native';
import { PALETTES, type SchemeName } from '@/ui/theme/palettes';

/** A tiny Home in the colours of one scheme. */
export function Mini({ scheme }: { scheme: SchemeName }) {
  const c = PALETTES[scheme];
  const framed = { backgroundColor: c.surface, borderColor: c.border };
  return (
    <View style={[styles.screen, { backgroundColor: c.bg }]}>
      <View style={[styles.row, styles.bar, framed]}>
        <View style={[styles.dot, { backgroundColor: c.orange }]} />
        <View style={[styles.line, { width: '40%', backgroundColor: c.text }]} />
      </View>
      <View style={[styles.post, { backgroundColor: c.surface }]}>
        <View style={styles.row}>
          <View style={[styles.avatar, { backgroundColor: c.purple }]} />
          <View style={[styles.line, { width: '45%', backgroundColor: c.text }]} />
        </View>
        <View style={[styles.line, { width: '90%', backgroundColor: c.textMuted }]} />
        <View style={[styles.line, { width: '70%', backgroundColor: c.textMuted }]} />
        <View style={[styles.pill, { backgroundColor: c.primary, borderBottomColor: c.primaryDark }]} />
      </View>
      <View style={[styles.band, { backgroundColor: c.separatorBand }]} />
      <View style={[styles.row, styles.dock, { backgroundColor: c.elevated, borderColor: c.border }]}>
        {[c.green, c.tabIdle, c.tabIdle].map((color, i) => (
          <View key={i} style={[styles.dot, { backgroundColor: color }]} />
        ))}
      </View>
    </View>
  );
}

/**
 * The screen flexes into what its parent gives, so two of them in a row split the width in half.
 * The dock is out of the flow, pinned 6 above the bottom, and takes no room from the post. Round
 * shapes need a radius of at least half their size: 6 for the avatar of 12, 4 for the dot of 7.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, gap: 6, paddingTop: 8, overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  bar: { marginHorizontal: 7, paddingHorizontal: 6, paddingVertical: 4, borderWidth: 1, borderRadius: 8 },
  dot: { width: 7, height: 7, borderRadius: 4 },
  line: { height: 4, borderRadius: 2 },
  post: { gap: 5, marginHorizontal: 7, padding: 7, borderRadius: 8 },
  avatar: { width: 12, height: 12, borderRadius: 6 },
  pill: { width: 30, height: 10, borderRadius: 5, borderBottomWidth: 2 },
  band: { height: 3 },
  dock: { position: 'absolute', bottom: 6, alignSelf: 'center', gap: 8, paddingHorizontal: 10, paddingVertical: 5, borderWidth: 1, borderRadius: 10 },
});
