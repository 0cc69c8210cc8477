/*
 * Fits the view of a board game's room to the shared lobby. It passes on the seats, limits and
 * host, turns the lobby's buttons into frames for the room, and puts the game's own preview and
 * settings between them. It keeps no state: what changes here comes back as a new view.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { G, GR } from '@/games/rooms/lobby/gameLook';
import { LobbyTop } from '@/games/rooms/lobby/LobbyTop';
import { removePlayer } from '@/games/rooms/lobby/removePlayer';
import type { TabletopView } from '@/games/rooms/tabletopView';
import { F } from '@/ui/tokens';
import { photoOf } from './photoOf';

interface TabletopLobbyProps {
  view: TabletopView;
  me: string;
  game: string;
  title: string;
  emoji: string;
  tagline: string;
  /** False when the frame didn't go out. */
  send: (frame: Record<string, unknown>) => boolean;
  /**
   * Gets a card around it; without settings there is no empty card.
   */
  settings?: ReactNode;
  /** Between the seats and the settings. */
  preview?: ReactNode;
  /**
   * Its color and label are spread last over the player, so they win over fields of the same name.
   * Null, or no function at all, leaves the player as is.
   */
  seatOf?: (userId: string) => { color: string; label: string } | null;
  /**
   * Without it the lobby gets no handler for adding bots.
   */
  bots?: boolean;
  shareText?: string;
  /** Opens with the sheet that invites friends. */
  inviting?: boolean;
}

/** Where a board game's players gather. */
export function TabletopLobby(props: TabletopLobbyProps) {
  const { view, me, game, title, emoji, tagline, send, settings, preview, seatOf, bots, shareText, inviting } = props;
  // raw is read for roomSize alone, and its type is checked first: anything but a number becomes
  // null.
  const { code, players, hostId, minPlayers, maxPlayers, solo, games, rematch, raw } = view;
  // The start frame carries force: true each time. After a first game the lobby is told it is a
  // repeat, and the wish for a rematch is counted in words: '1 wants a rematch', '3 want a
  // rematch'.
  return (
    <LobbyTop
      me={me}
      hostId={hostId}
      minPlayers={minPlayers}
      maxPlayers={maxPlayers}
      roomSize={typeof raw.roomSize === 'number' ? raw.roomSize : null}
      sizeable={!solo}
      players={players.map((player) => ({ ...player, photo: photoOf(player), ...seatOf?.(player.id) }))}
      send={send}
      onStart={() => send({ type: 'start', force: true })}
      startLabel="START GAME"
      onBots={bots ? () => send({ type: 'bots' }) : undefined}
      onKick={(player) => void removePlayer(player, send)}
      invite={{ game, code, title, emoji, pitch: shareText }}
      inviting={inviting}
      again={games > 0}
    >
      {games > 0 && rematch.length > 0 && <Text style={styles.quiet}>{rematch.length === 1 ? '1 wants' : `${rematch.length} want`} a rematch</Text>}
      {preview}
      {settings && <View style={styles.card}>{settings}</View>}
      <Text style={styles.quiet}>{tagline}</Text>
    </LobbyTop>
  );
}

const styles = StyleSheet.create({
  quiet: { fontFamily: F.semi, fontSize: 13, lineHeight: 18, textAlign: 'center', color: G.muted },
  card: { gap: 14, padding: 14, borderRadius: GR.card, borderWidth: 1, borderColor: G.stroke, backgroundColor: G.surface },
});
