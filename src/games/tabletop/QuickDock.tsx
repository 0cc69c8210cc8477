/*
 * Shows a sideways-scrolling strip with the reaction tray first and then one pill for each
 * ready-made line. The two halves send by different ways: a pill goes through the chat store found
 * by path, while the tray is handed the room's own send. The arcade look changes styles and
 * nothing else.
 */
import { memo } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { ReactionTray } from '@/games/rooms/chat/ReactionTray';
import { G } from '@/games/rooms/lobby/gameLook';
import { roomChatStore } from '@/games/rooms/roomChatStore';
import { toast } from '@/ui/layers/toastStore';
import { F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';

/**
 * Each line doubles as the React key of its pill, so a list must not hold the same line twice. As
 * a constant outside the component it also keeps its identity, so the default doesn't defeat memo.
 */
export const QUICK_LINES = ['Good luck! 🍀', 'Nice move! 👏', 'Oh no! 😭', 'GG 🔥', 'Revenge loading 😤'] as const;

interface QuickDockProps {
  /** Of the room's socket. */
  path: string;
  send: (frame: Record<string, unknown>) => boolean;
  /** What one says with one tap. */
  lines?: readonly string[];
  /**
   * Puts the strip in a bordered box of its own, 66 high instead of 52.
   */
  arcade?: boolean;
  /** What reactions are thrown at. */
  target?: string;
}

/** Teasing without typing. */
export const QuickDock = memo(function QuickDock({ path, send, lines = QUICK_LINES, arcade = false, target }: QuickDockProps) {
  // The store refuses with 'slow' when lines come too fast, and that is the one answer told to the
  // player; other results pass silently.
  const say = (line: string) => {
    if (roomChatStore(path).send(line) === 'slow') toast.info('Easy! Slow down a sec ⏳', '⏳');
  };
  // With "handled", a tap on a pill works at once while the keyboard is open, instead of being
  // spent on closing it.
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={[styles.dock, arcade && styles.arcade]}
      contentContainerStyle={styles.row}
    >
      <ReactionTray path={path} send={send} target={target} size={32} />
      {lines.map((line) => (
        <PressScale key={line} aria-label={`Say ${line}`} feedback="tick" onPress={() => say(line)} style={[styles.pill, arcade && styles.arcadePill]}>
          <Text numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.text}>
            {line}
          </Text>
        </PressScale>
      ))}
    </ScrollView>
  );
});

const styles = StyleSheet.create({
  dock: { flexGrow: 0, flexShrink: 0, height: 52 },
  arcade: { height: 66, marginHorizontal: 6, marginBottom: 6, borderRadius: 22, borderWidth: 1, borderColor: '#503B81', backgroundColor: '#21153F' },
  row: { alignItems: 'center', gap: 6, paddingRight: 10 },
  pill: {
    minHeight: 46,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: 24,
    borderWidth: 1.5,
    borderColor: G.stroke,
    backgroundColor: G.raised,
  },
  arcadePill: { borderWidth: 2, borderColor: '#8B65E7', backgroundColor: '#312163' },
  text: { fontFamily: F.heavy, fontSize: 14, color: G.text },
});
