import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { GameAvatar } from '@/games/rooms/lobby/GameAvatar';
import { G, SEAT_PATTERN, SNAKES_SEAT } from '@/games/rooms/lobby/gameLook';
import type { TabletopPlayer } from '@/games/rooms/tabletopView';
import { F } from '@/ui/tokens';
import { photoOf } from '../../tabletop/photoOf';
import { TurnPanel } from '../../tabletop/TurnPanel';
import { TurnRingAvatar } from '../../tabletop/TurnRingAvatar';
import type { Mood } from '../../tabletop/useTableMoments';

interface SnakesSeatPanelProps {
  seat: number;
  id: string;
  /** Missing when they left. */
  player: TabletopPlayer | undefined;
  isMe: boolean;
  active: boolean;
  myTurn: boolean;
  /**
   * The table holds this at the square before the move until the token has landed, so the number
   * does not give the end away.
   */
  cell: number;
  /** A bot plays for them. */
  played: boolean;
  mood: Mood | undefined;
}

const AVATAR = 40;

export const SnakesSeatPanel = memo(function SnakesSeatPanel({ seat, id, player, isMe, active, myTurn, cell, played, mood }: SnakesSeatPanelProps) {
  // Colour and pattern come from the seat alone, so they stay the same when the player leaves.
  const color = SNAKES_SEAT[seat % 4]!;
  const pattern = SEAT_PATTERN[seat % 4]!;
  // Undefined once the player has left; the label then says "Someone" and the plate "Left".
  const name = isMe ? 'You' : player?.name;
  // The table sets two plates in a row, so odd seats are on the right. There the avatar moves to
  // the outer edge and the words align towards it.
  const mirrored = seat % 2 === 1;
  // A player who left counts as offline, because only an `online` of true avoids it. The bot mark
  // shows for a real bot and for a person whose seat a bot plays.
  return (
    <TurnPanel
      active={active}
      myTurn={myTurn}
      color={color}
      isMe={isMe}
      label={`${name ?? 'Someone'}, ${pattern} token, on square ${cell}${active ? ', playing now' : ''}`}
      style={[styles.panel, mirrored && styles.mirrored]}
    >
      <TurnRingAvatar active={active} size={AVATAR} color={isMe ? G.accent : color}>
        <GameAvatar
          id={id}
          mascot={player?.mascot ?? '03-grinning'}
          photo={player && photoOf(player)}
          size={AVATAR}
          color={color}
          pattern={pattern}
          active={active}
          bot={player?.bot === true || played}
          offline={player?.online !== true}
          mood={mood?.m}
          moodKey={mood?.k}
        />
      </TurnRingAvatar>
      <View style={[styles.words, mirrored && styles.end]}>
        <View style={[styles.top, mirrored && styles.mirrored]}>
          <Text numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.name}>
            {name ?? 'Left'}
          </Text>
          <Text maxFontSizeMultiplier={1.1} style={[styles.cell, { backgroundColor: color }]}>
            {cell}
          </Text>
        </View>
        <Text numberOfLines={1} maxFontSizeMultiplier={1.1} style={[styles.state, active && { color: isMe ? '#7BE32B' : G.text }]}>
          {active ? (isMe ? 'YOUR TURN' : 'PLAYING') : 'TO 100'}
        </Text>
      </View>
    </TurnPanel>
  );
});

/**
 * `minWidth: 0` on the panel and the words lets a long name shrink instead of widening its half of
 * the row; the square's number does not shrink.
 */
const styles = StyleSheet.create({
  panel: { flex: 1, minWidth: 0, minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 7, paddingTop: 2 },
  mirrored: { flexDirection: 'row-reverse' },
  words: { flex: 1, minWidth: 0 },
  end: { alignItems: 'flex-end' },
  top: { flexDirection: 'row', alignItems: 'center', gap: 6, maxWidth: '100%' },
  name: { flexShrink: 1, fontFamily: F.heavy, fontSize: 14, lineHeight: 18, color: G.text },
  state: { fontFamily: F.black, fontSize: 10.5, lineHeight: 13, letterSpacing: 0.6, color: G.muted },
  cell: {
    minWidth: 30,
    flexShrink: 0,
    overflow: 'hidden',
    paddingHorizontal: 5,
    borderRadius: 8,
    textAlign: 'center',
    fontFamily: F.display,
    fontSize: 16,
    lineHeight: 22,
    color: G.bgBottom,
    fontVariant: ['tabular-nums'],
  },
});
