/*
 * Shows a play mode as a dark pill with a coloured dot and the mode's label in capitals. The mode
 * picks both the dot's colour and the words, and `compact` lays smaller padding and type over the
 * normal styles.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { dense } from '@/ui/fitText';
import { C, F, radius } from '@/ui/tokens';
import { type PlayMode, playModeLabel } from '../art/playMode';

/**
 * Looked up by mode, so a new PlayMode needs a colour here too.
 */
const DOTS = { solo: C.yellow, both: C.blue, multiplayer: C.green };

/** Whether a game is played alone, with others, or both. */
export const PlayModeBadge = memo(function PlayModeBadge({ mode, compact = false }: { mode: PlayMode; compact?: boolean }) {
  return (
    <View style={[styles.badge, compact && styles.compact]}>
      <View style={[styles.dot, { backgroundColor: DOTS[mode] }]} />
      <Text {...dense} numberOfLines={1} style={[styles.label, compact && styles.small]}>
        {playModeLabel(mode).toUpperCase()}
      </Text>
    </View>
  );
});

/**
 * `compact` and `small` hold just the differences and must come after the base styles. At normal
 * text size the pill goes from 23 high (13 + 2 × 5) to 21 (13 + 2 × 4).
 */
const styles = StyleSheet.create({
  badge: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    paddingHorizontal: 9,
    paddingVertical: 5,
    borderRadius: radius.pill,
    backgroundColor: C.ink,
  },
  compact: { paddingHorizontal: 7, paddingVertical: 4 },
  dot: { width: 5, height: 5, borderRadius: 2.5 },
  label: { flexShrink: 1, fontFamily: F.black, fontSize: 11, lineHeight: 13, letterSpacing: 0.5, color: C.white },
  small: { fontSize: 10.5, letterSpacing: 0.2 },
});
