/*
 * Frames a game with a header, the game itself, a chat toast and the settings sheet. The header
 * shows the connection state or the room code, and its gear opens the sheet through local state.
 * Children read rules and connected from GameRoomContext, while chat and settings stand outside
 * that context and get what they need as props. The game's own state stays with the caller.
 */
import { type ReactNode, useMemo, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { FavouriteHeart } from '@/games/catalogue/favourites/FavouriteHeart';
import { RoomChatButton } from '@/games/rooms/chat/RoomChatButton';
import { RoomChatToast } from '@/games/rooms/chat/RoomChatToast';
import { G } from '@/games/rooms/lobby/gameLook';
import { GameRoomContext } from '@/games/rooms/lobby/GameRoomContext';
import { RoomBackdrop } from '@/games/rooms/lobby/RoomBackdrop';
import { FocusScreen } from '@/ui/activity';
import { fitOne } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { ArcadeBackdrop } from './ArcadeBackdrop';
import { copyCode } from './copyCode';
import { GameSettings, type RoomRules } from './GameSettings';

export interface GameShellProps {
  title: string;
  /** Empty at a table that nobody can join. */
  code: string;
  /** Of the room's socket. */
  path: string;
  meId: string;
  /**
   * While false, the notice takes the place of the code, so the code cannot be copied until the
   * connection is back.
   */
  connected: boolean;
  onExit: () => void;
  children: ReactNode;
  /**
   * The dice flag does two things: it adds the arcade backdrop and shows the dice rows in the
   * settings. Without settings, neither dice nor board rows appear.
   */
  settings?: { dice?: boolean; board?: boolean };
  /** Stands before the code. */
  sub?: string;
  /**
   * Goes to both the settings sheet and the context, so the two tell the same rules.
   */
  rules?: RoomRules;
}

/**
 * Used for the header and for its round buttons, so the touch areas fill the full height of the
 * bar.
 */
const HEAD = 48;

/** The frame of a board game's room: the way out, the code, chat and settings. */
export function GameShell({ title, code, path, meId, connected, onExit, children, settings, sub, rules }: GameShellProps) {
  const { top, bottom } = useSafeAreaInsets();
  const [open, setOpen] = useState(false);
  // Keeps the same object until rules or connected changes. Without the memo, opening the settings
  // would hand a new value to all readers of the context and render them again. It helps only if
  // the caller passes a stable rules object.
  const room = useMemo(() => ({ rules, connected }), [rules, connected]);
  // The line under the title is chosen in order: lost connection, then no code, then the code.
  // With sub "Round 2" and code "ABCD" it reads "Round 2 · ABCD", while the label spells "A B C D"
  // so that a screen reader says single letters. The top inset moves the header and the bottom one
  // pads the game, leaving the backdrops unpadded.
  return (
    <FocusScreen statusBar="light" style={styles.screen}>
      <RoomBackdrop />
      {settings?.dice && <ArcadeBackdrop />}
      <View style={[styles.head, { marginTop: top }]}>
        <Pressable role="button" aria-label="Leave game" onPress={() => (haptic.tap(), onExit())} style={styles.round}>
          <Icon name="chevron-left" size={26} color={G.text} />
        </Pressable>
        <View style={styles.words}>
          <Text {...fitOne(0.8, 1.1)} accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
          {!connected ? (
            <Text aria-live="polite" {...fitOne(0.8, 1.1)} style={[styles.codeText, styles.lost]}>
              Reconnecting…
            </Text>
          ) : !code ? (
            <Text {...fitOne(0.8, 1.1)} style={styles.codeText}>
              {sub}
            </Text>
          ) : (
            <Pressable role="button" aria-label={`Room code ${Array.from(code).join(' ')}. Tap to copy`} hitSlop={12} onPress={() => void copyCode(code)} style={styles.code}>
              <Text {...fitOne(0.8, 1.1)} style={styles.codeText}>
                {sub ? `${sub} · ${code}` : code}
              </Text>
              <Icon name="copy" size={13} color={G.muted} />
            </Pressable>
          )}
        </View>
        <FavouriteHeart tone="glassDark" />
        <RoomChatButton path={path} meId={meId} tone="dark" />
        <Pressable role="button" aria-label="Game settings" onPress={() => (haptic.tick(), setOpen(true))} style={styles.round}>
          <Icon name="settings" size={22} color={G.text} />
        </Pressable>
      </View>
      <GameRoomContext value={room}>
        <View style={[styles.content, { paddingBottom: bottom }]}>{children}</View>
      </GameRoomContext>
      <RoomChatToast path={path} meId={meId} />
      <GameSettings open={open} onClose={() => setOpen(false)} dice={settings?.dice} board={settings?.board} rules={rules} />
    </FocusScreen>
  );
}

/**
 * The zIndex keeps the header above game content that reaches over its edge. In words, minWidth 0
 * lets a long title shrink instead of pushing the buttons out.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: G.bgBottom },
  head: { height: HEAD, flexDirection: 'row', alignItems: 'center', paddingRight: 2, zIndex: 5 },
  round: { width: 46, height: HEAD, alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1, minWidth: 0, alignItems: 'flex-start' },
  title: { fontFamily: F.display, fontSize: 20, lineHeight: 24, letterSpacing: -0.4, color: G.text },
  code: { flexDirection: 'row', alignItems: 'center', gap: 5, maxWidth: '100%' },
  codeText: { fontFamily: F.heavy, fontSize: 11.5, lineHeight: 15, letterSpacing: 0.9, color: G.muted },
  lost: { color: G.warning },
  content: { flex: 1 },
});
