/*
 * Draws a game's picture in the middle of a rounded square tinted with the pick's own colour.
 * Border and fill share that colour at 0.4 and 0.2 opacity, and memo skips renders while pick and
 * size stay the same.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { GamePicture } from '../rooms/invites/GamePicture';
import { alpha } from '../rooms/lobby/gameLook';
import type { SquadPick } from './squadPicks';

interface GameBadgeProps {
  pick: Pick<SquadPick, 'game' | 'mode' | 'emoji' | 'color'>;
  size?: number;
}

/** A game of the squad on a plate of its colour. */
export const GameBadge = memo(function GameBadge({ pick: { game, mode, emoji, color }, size = 48 }: GameBadgeProps) {
  // Sizes follow from size: at 48 the corner radius is 14.4 rounded to 14, and the picture is
  // drawn at 43.2.
  const plate = {
    width: size,
    height: size,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Math.round(0.3 * size),
    borderWidth: 1,
    borderColor: alpha(color, 0x66 / 255),
    backgroundColor: alpha(color, 0x33 / 255),
  } as const;
  return (
    <View style={plate} {...HIDDEN_ART}>
      <GamePicture game={game} mode={mode} emoji={emoji} size={0.9 * size} />
    </View>
  );
});
