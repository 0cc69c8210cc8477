/*
 * Draws the plate of one seat: the avatar with its turn ring, the name, the turn state and the
 * counts. It works from props alone, and the table decides whose turn is shown and which side the
 * avatar takes. A seat outlives its player, so each thing read from player has a fallback.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { GameAvatar } from '@/games/rooms/lobby/GameAvatar';
import { G, LUDO_SEAT, LUDO_SEAT_NAME, SEAT_PATTERN } from '@/games/rooms/lobby/gameLook';
import type { TabletopPlayer } from '@/games/rooms/tabletopView';
import { fitOne } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { photoOf } from '../../tabletop/photoOf';
import type { Mood } from '../../tabletop/useTableMoments';
import { TurnPanel } from '../../tabletop/TurnPanel';
import { TurnRingAvatar } from '../../tabletop/TurnRingAvatar';

interface LudoSeatPanelProps {
  seat: number;
  /**
   * The avatar's id; where it is null, one made from the seat stands in, such as "c2".
   */
  owner: string | null;
  /** Missing when they left. */
  player: TabletopPlayer | undefined;
  isMe: boolean;
  /**
   * Whether this seat is shown on turn, which can lag behind the match while a move is still being
   * played out.
   */
  active: boolean;
  /**
   * Whether the viewer is on turn, whichever seat this panel shows.
   */
  myTurn: boolean;
  /** The avatar stands at the right. */
  mirrored: boolean;
  /**
   * Tokens that have arrived, 0 to 4.
   */
  home: number;
  captures: number;
  /** Null where none are counted. */
  points: number | null;
  /** A bot plays for them. */
  played: boolean;
  mood: Mood | undefined;
}

/**
 * Both shapes are drawn for the 16 by 16 view box in Count, and a path on another grid would come
 * out cropped or too small.
 */
const HOUSE = 'M2 7 8 2l6 5v7H2Z';
const BANG = 'm8 0 1.8 4.6L14.6 3l-1.8 4.4L16 11l-4.7.3L10 16l-2.7-3.7L3 14l.6-4.7L0 7l4.4-1.6L4 1l3 2.5Z';

/**
 * Memoised by shallow comparison. Apart from player and mood the props are plain values, so a
 * panel is skipped when those two keep their identity and nothing else changed.
 */
export const LudoSeatPanel = memo(function LudoSeatPanel(props: LudoSeatPanelProps) {
  const { seat, owner, player, isMe, active, myTurn, mirrored, home, captures, points, played, mood } = props;
  // The ring takes the accent colour for oneself and the seat's colour for others, while the
  // avatar keeps the seat's colour until fire turns it gold.
  const color = LUDO_SEAT[seat]!;
  const pattern = SEAT_PATTERN[seat]!;
  // From the third token home, one short of winning with all four, the name gets a flame and the
  // avatar turns gold.
  const fire = home >= 3;
  // Being oneself goes first, so "Left" appears just for others whose player is missing.
  const name = isMe ? 'You' : (player?.name ?? 'Left');
  // Read out as one label for the whole plate. With 2 home, 14 points and the turn it ends in "2
  // of 4 home, 14 points, playing now"; where points is null that part is left out, but 0 points
  // are spoken.
  const spoken = `${name}, ${LUDO_SEAT_NAME[seat]} ${pattern}, ${home} of 4 home${points === null ? '' : `, ${points} points`}${active ? ', playing now' : ''}`;
  // Reversing the row moves the avatar to the right but leaves the words aligned left, so they
  // need this as well.
  const side = mirrored ? styles.end : undefined;
  return (
    <TurnPanel active={active} myTurn={myTurn} color={color} isMe={isMe} label={spoken} style={[styles.panel, mirrored && styles.mirrored]}>
      <TurnRingAvatar active={active} size={38} color={isMe ? G.accent : color}>
        <GameAvatar
          id={owner ?? `c${seat}`}
          mascot={player?.mascot ?? '03-grinning'}
          photo={player && photoOf(player)}
          size={38}
          color={fire ? G.gold : color}
          pattern={pattern}
          active={active}
          bot={player?.bot === true || played}
          offline={player?.online !== true}
          mood={mood?.m}
          moodKey={mood?.k}
        />
      </TurnRingAvatar>
      <View style={[styles.words, side]}>
        <Text numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.name}>
          {fire ? `🔥 ${name}` : name}
        </Text>
        <Text numberOfLines={1} maxFontSizeMultiplier={1.1} style={[styles.state, active && { color: isMe ? '#7BE32B' : G.text }]}>
          {active ? (isMe ? 'YOUR TURN' : 'PLAYING') : 'WAITING'}
        </Text>
        <View style={styles.counts}>
          <Count d={HOUSE} color="#9FD8FF" value={`${home}/4`} />
          <Count d={BANG} color="#FF9A6B" value={String(captures)} />
          {points !== null && (
            <Text {...fitOne(0.7)} style={[styles.count, styles.points]}>
              {points} pts
            </Text>
          )}
        </View>
      </View>
    </TurnPanel>
  );
});

/**
 * A small icon with its number; the caller formats the value, as in "3/4".
 */
const Count = ({ d, color, value }: { d: string; color: string; value: string }) => (
  <View style={styles.pair}>
    <Svg width={11} height={11} viewBox="0 0 16 16">
      <Path d={d} fill={color} />
    </Svg>
    <Text maxFontSizeMultiplier={1.1} style={styles.count}>
      {value}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  panel: { flex: 1, minWidth: 0, minHeight: 54, flexDirection: 'row', alignItems: 'center', gap: 9, paddingHorizontal: 7, paddingTop: 2 },
  mirrored: { flexDirection: 'row-reverse' },
  words: { flex: 1, minWidth: 0 },
  end: { alignItems: 'flex-end' },
  name: { fontFamily: F.heavy, fontSize: 14, lineHeight: 17, color: G.text },
  state: { fontFamily: F.black, fontSize: 10.5, lineHeight: 13, letterSpacing: 0.6, color: G.muted },
  counts: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  pair: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  count: { fontFamily: F.heavy, fontSize: 11, lineHeight: 14, color: G.text, fontVariant: ['tabular-nums'] },
  points: { color: G.gold },
});
