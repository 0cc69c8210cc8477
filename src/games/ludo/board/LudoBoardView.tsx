/*
 * Stacks the whole board: turned art, edge, ornaments, tokens, glow, move effects and, while a
 * choice is open, one touch layer on top. Only the art is rotated as a picture; the other layers
 * get `rot` and work out their own places, so faces and words stay upright. The last move, the
 * clock offset and the speed go unchanged to tokens and effects, which time themselves from them.
 * One `pulse` value is shared by the tokens, and a tap is resolved here to the nearest legal token
 * before `onPick` is called.
 */
import { memo, useEffect, useMemo } from 'react';
import { type GestureResponderEvent, Pressable, StyleSheet, View } from 'react-native';
import { cancelAnimation, Easing, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import type { MascotId } from '@/art/mascot/mascotIds';
import { CLAY } from '../../tabletop/boardLook';
import type { BoardThemeId } from '../../tabletop/boardThemes';
import type { TokenSkin } from '../../tabletop/useGamePrefs';
import { LUDO_PAINT } from '../ludoLook';
import { BoardArt } from './BoardArt';
import { BoardDecor } from './BoardDecor';
import type { BoardMove, Laid } from './boardPlace';
import { MoveFx } from './MoveFx';
import { nearestToken } from './nearestToken';
import { SafeGlow } from './SafeGlow';
import { Token } from './Token';
import { ALONE, stackSlots } from './tokenWalk';

export interface LudoBoardViewProps extends Laid {
  theme: BoardThemeId;
  skin: TokenSkin;
  /** The seated ones. */
  colors: readonly number[];
  /** By colour. */
  tokens: readonly (readonly number[])[];
  /**
   * By colour as well. Without an entry the colour gets no pawn in its yard, and its tokens fall
   * back to a default face.
   */
  mascots: readonly (MascotId | null | undefined)[];
  /** Those of `legalColor` that may move. */
  legal: readonly number[];
  /**
   * Null means that nobody is choosing: no touch layer, no pulse, no dimmed tokens.
   */
  legalColor: number | null;
  onPick: (token: number) => void;
  move: BoardMove | null;
  /** The server's clock less the phone's. */
  offset: number;
  fast: boolean;
  calm: boolean;
  /**
   * Decides which tokens count as one's own and whether a capture hit the viewer.
   */
  myColors: readonly number[];
  award?: string | null;
}

const PULSE = { duration: 350, easing: Easing.inOut(Easing.quad) };

/** The Ludo board. It plays the last move again, at the server's time. */
export const LudoBoardView = memo(function LudoBoardView(props: LudoBoardViewProps) {
  const { size, theme, skin, rot, colors, tokens, mascots, legal, legalColor, onPick, move, offset, fast, calm, myColors, award } = props;
  // Works out who shares a cell with whom. It runs again only when `colors` or `tokens` is a new
  // array, so both must be replaced, not changed in place.
  const slots = useMemo(() => stackSlots(colors, tokens), [colors, tokens]);
  const pulse = useSharedValue(0);
  const choosing = legalColor !== null && legal.length > 0;
  // `pulse` has three states: it fades to 0 when there is nothing to choose, rests at 1 for a calm
  // board, and otherwise swings without end. The endless swing needs the cleanup; the short fades
  // end by themselves.
  useEffect(() => {
    if (!choosing || calm) {
      pulse.set(withTiming(choosing ? 1 : 0, { duration: 120 }));
      return;
    }
    pulse.set(withRepeat(withTiming(1, PULSE), -1, true));
    return () => cancelAnimation(pulse);
  }, [choosing, calm, pulse]);
  // Stands after the hooks, since React needs the same hooks in each render, also before the board
  // has been measured.
  if (size <= 0) return null;

  // The touch layer covers the whole board, so the place is in the same pixels that `nearestToken`
  // gets with `size` and `rot`. Only legal tokens are offered to it, and null leaves the tap
  // without effect.
  const tap = ({ nativeEvent }: GestureResponderEvent) => {
    // A browser's click has names of its own for the place.
    const { locationX, locationY, offsetX, offsetY } = nativeEvent as Partial<typeof nativeEvent & { offsetX: number; offsetY: number }>;
    const at = { x: locationX ?? offsetX ?? 0, y: locationY ?? offsetY ?? 0 };
    const token = legalColor === null ? null : nearestToken(at, legal, legalColor, tokens[legalColor] ?? [], { size, rot });
    if (token !== null) onPick(token);
  };
  // A tenth of the board, at most 32: a board of 200 gets 20, one of 400 gets 32.
  const radius = Math.min(32, size * 0.1);
  const { surface, glow, star } = LUDO_PAINT[theme];
  // False when there is no move. One captured token of the viewer's is enough.
  const victimIsMe = move?.captured.some(({ color }) => myColors.includes(color)) ?? false;
  const shared = { size, rot, move, offset, fast, calm };
  // Siblings are painted in order unless `zIndex` says otherwise. `rot` counts quarter turns, so 1
  // turns the art by 90 degrees.
  return (
    <View style={[styles.card, { width: size, height: size, borderRadius: radius, backgroundColor: surface }]}>
      <View style={[styles.art, { borderRadius: radius, transform: [{ rotate: `${rot * 90}deg` }] }]}>
        <BoardArt size={size} theme={theme} seated={colors.join('')} />
      </View>
      <View style={[styles.edge, { borderRadius: radius, borderWidth: size > 200 ? 4 : 2 }]} />
      {glow && <View style={[styles.edge, styles.tube, { borderRadius: radius - 3, borderColor: star }]} />}
      <BoardDecor size={size} rot={rot} theme={theme} watched={colors.filter((color) => mascots[color]).join('')} calm={calm} />
      {colors.flatMap((color) =>
        (tokens[color] ?? []).map((progress, token) => {
          // Slots are keyed by colour times 4 plus token, so token 3 of colour 2 has key 11.
          // `stackSlots` must use the same key; a token it does not list is drawn as standing
          // alone.
          const { n, i } = slots.get(color * 4 + token) ?? ALONE;
          // True for the tokens of the choosing colour only. Those that may not move are dimmed,
          // except from progress 56 on; other colours keep their full strength.
          const mine = legalColor === color && legal.length > 0;
          const may = mine && legal.includes(token);
          return (
            <Token
              key={`${color}-${token}`}
              {...shared}
              color={color}
              token={token}
              progress={progress}
              legal={may}
              dim={mine && !may && progress < 56}
              onPick={onPick}
              skin={skin}
              mascot={mascots[color] ?? '03-grinning'}
              n={n}
              i={i}
              isMe={myColors.includes(color)}
              victimIsMe={victimIsMe}
              pulse={pulse}
            />
          );
        }),
      )}
      <SafeGlow {...shared} />
      <MoveFx {...shared} myColors={myColors} award={award} />
      {choosing && <Pressable aria-hidden focusable={false} tabIndex={-1} onPress={tap} testID="ludo-touch" style={styles.touch} />}
    </View>
  );
});

/**
 * The touch layer's `zIndex` of 8 has to stay above the tokens (up to 3) and the move effects (5),
 * or taps would not reach `tap`.
 */
const styles = StyleSheet.create({
  card: {
    shadowColor: CLAY.shadow,
    shadowOffset: { width: 0, height: 12 },
    shadowOpacity: 0.45,
    shadowRadius: 24,
    elevation: 14,
  },
  art: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  edge: { ...StyleSheet.absoluteFill, borderColor: CLAY.ink, pointerEvents: 'none' },
  tube: { top: 4, right: 4, bottom: 4, left: 4, borderWidth: 1.8 },
  touch: { ...StyleSheet.absoluteFill, zIndex: 8 },
});
