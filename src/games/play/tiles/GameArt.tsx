/*
 * Picks between two pictures of a game: its illustration if id or href leads to one, else its
 * emoji on a rounded plate. Both are given the same `size` to fill.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { UIGlyph } from '@/art/UIGlyph';
import { useTheme } from '@/ui/theme';
import { C } from '@/ui/tokens';
import { GameIllustration } from '../art/GameIllustration';
import { hasGameIllustration } from '../art/resolveGameIllustration';

interface GameArtProps {
  id?: string | null;
  href?: string | null;
  emoji: string;
  size?: number;
}

/** A game's drawing, which stands on its tile's colour; without one, its emoji on a plate. */
export const GameArt = memo(function GameArt({ id, href, emoji, size = 76 }: GameArtProps) {
  const { scheme, colors } = useTheme();
  if (hasGameIllustration(id, href)) return <GameIllustration id={id} href={href} size={size} />;
  // The margin makes up for the smaller plate, so tiles need not know which picture they got: size
  // 76 gives a plate of 64 with a margin of 6 around it, 76 again, and a glyph of 36.
  const edge = Math.round(0.84 * size);
  return (
    <View
      style={{
        width: edge,
        height: edge,
        margin: (size - edge) / 2,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: 0.28 * edge,
        backgroundColor: scheme === 'night' ? colors.logoPlate : 'rgba(255,255,255,0.9)',
      }}
    >
      <UIGlyph e={emoji} size={Math.round(0.56 * edge)} color={C.ink} />
    </View>
  );
});
