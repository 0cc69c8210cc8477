/*
 * Lays the game's picture, effects and tokens over one another in a framed square card. The inner
 * square is a hundred cells drawn as one image, and all children share its width, so their
 * coordinates agree. The same move, clock offset and speed go to every layer, which keeps the
 * ride's glow, the snake heads, the token and the effects in step. Later children are drawn above
 * earlier ones.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MascotId } from '@/art/mascot/mascotIds';
import { Image } from '@/platform/image';
import { CLAY, SNAKES_BOARD } from '../../tabletop/boardLook';
import { BOARD_THEMES, type BoardThemeId } from '../../tabletop/boardThemes';
import type { TokenSkin } from '../../tabletop/useGamePrefs';
import { SNAKES_BOARDS, type SnakesBoardId } from '../snakesRules';
import { BOARD_ART } from './boardArt';
import { JumpFx } from './JumpFx';
import { JumpGlow } from './JumpGlow';
import { SnakeHeads } from './SnakeHeads';
import type { SnakesMove } from './snakePlace';
import { Token } from './Token';

interface SnakesBoardViewProps {
  /** The outer side of the square. */
  size: number;
  board: SnakesBoardId;
  theme: BoardThemeId;
  skin: TokenSkin;
  seats: readonly { id: string; mascot: MascotId }[];
  /** The cell of each seat. */
  pos: readonly number[];
  /** The seat to play; −1 for none. */
  turn: number;
  move: SnakesMove | null;
  /** The server's clock less the phone's. */
  offset: number;
  fast: boolean;
  calm: boolean;
  /** −1 for whoever watches. */
  mySeat: number;
}

/** Between the card's edge and the cells. */
const RIM = 10;

/** The board with its tokens. It plays each move again at the server's time. */
export const SnakesBoardView = memo(function SnakesBoardView(props: SnakesBoardViewProps) {
  const { size, board, theme, skin, seats, pos, turn, move, offset, fast, calm, mySeat } = props;
  // The tokens get a tenth of this as their cell width: a size of 340 leaves 320, and so cells of
  // 32.
  const g = size - 2 * RIM;
  // The table passes 0 until its layout has been measured, which would give −20 here.
  if (g <= 0) return null;
  const { glow, board: night, star } = BOARD_THEMES[theme];
  const frame = glow ? { backgroundColor: night, borderColor: star } : { backgroundColor: SNAKES_BOARD.frame, borderColor: SNAKES_BOARD.edge };
  // Only a move with a jump mounts the glow and the effects. Their keys hold the move's key, so
  // the next ride starts them afresh. Calm drops the glow but is handed on to the effects.
  const ride = move?.jump ? move : null;
  // Players are counted from 1 aloud, though seats start at 0. A seat without a position is read,
  // and drawn, as cell 0, on the rim.
  const label = `Board. ${seats.map((_, i) => `Player ${i + 1} on ${pos[i] ?? 0}`).join(', ')}`;
  return (
    <View accessible accessibilityRole="image" accessibilityLabel={label} style={[styles.card, frame, { width: size, height: size, borderRadius: Math.min(26, 0.08 * size) }]}>
      <View style={{ width: g, height: g }}>
        <Image source={BOARD_ART[board][theme]} contentFit="fill" cachePolicy="memory" transition={0} style={StyleSheet.absoluteFill} />
        {ride && !calm && <JumpGlow key={`glow ${ride.key}`} size={g} move={ride} offset={offset} fast={fast} />}
        {size > 200 && <SnakeHeads size={g} board={SNAKES_BOARDS[board]} move={move} offset={offset} fast={fast} />}
        {seats.map(({ id, mascot }, i) => (
          <Token
            key={id}
            seat={i}
            seats={seats.length}
            cell={pos[i] ?? 0}
            cs={g / 10}
            move={move}
            offset={offset}
            fast={fast}
            calm={calm}
            skin={skin}
            mascot={mascot}
            active={turn === i}
            isMe={mySeat === i}
          />
        ))}
        {ride && <JumpFx key={`fx ${ride.key}`} size={g} move={ride} offset={offset} fast={fast} calm={calm} />}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 4,
    shadowColor: CLAY.shadow,
    shadowOffset: { width: 0, height: 8 },
    shadowOpacity: 0.4,
    shadowRadius: 16,
    elevation: 10,
  },
});
