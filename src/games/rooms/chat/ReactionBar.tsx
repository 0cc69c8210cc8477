import { useRef } from 'react';
import { type LayoutChangeEvent, ScrollView, type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { ReactionTray } from './ReactionTray';

export const REACTIONS = ['😂', '🔥', '👏', '😱', '💀', '❤️', '🎉', '🤯', '🙏', '😭'] as const;

const TAP_GAP_MS = 350;

interface ReactionBarProps {
  onReact: (e: string, extra?: { count?: number; durationMs?: number; target?: string }) => unknown;
  /** Of a room that keeps its reactions; without it the screen shows them itself. */
  path?: string;
  style?: StyleProp<ViewStyle>;
  onLayout?: (event: LayoutChangeEvent) => void;
}

export function ReactionBar({ onReact, path, ...box }: ReactionBarProps) {
  if (!path) return <LegacyReactionBar onReact={onReact} {...box} />;
  return (
    <ReactionTray
      path={path}
      send={({ e, count, durationMs, target }) => onReact(e, { ...(count && { count, durationMs }), ...(target && { target }) })}
      {...box}
    />
  );
}

/** A row of emoji, for rooms that handle them on their own. */
export function LegacyReactionBar({ onReact, style, onLayout }: Omit<ReactionBarProps, 'path'>) {
  const last = useRef(0);
  const react = (emoji: string) => {
    const now = Date.now();
    if (now - last.current < TAP_GAP_MS) return;
    last.current = now;
    haptic.tick();
    sfx.play('pop', 0.5);
    onReact(emoji);
  };
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      onLayout={onLayout}
      style={[styles.strip, style]}
      contentContainerStyle={styles.row}
    >
      {REACTIONS.map((emoji) => (
        <PressScale key={emoji} aria-label={`React ${emoji}`} scaleTo={0.86} feedback="none" onPress={() => react(emoji)} style={styles.button}>
          <Text allowFontScaling={false} style={styles.emoji}>
            {emoji}
          </Text>
        </PressScale>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0 },
  row: { gap: 6, paddingHorizontal: 12 },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22, backgroundColor: 'rgba(255,255,255,0.09)' },
  emoji: { fontSize: 22 },
});
