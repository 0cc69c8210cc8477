/*
 * Looks up which drawing stands for a game, then takes one of three paths: the emoji when nothing
 * matches, the picture named by the id, or one of the shared couples' figures.
 */
import { memo } from 'react';
import { Emoji } from '@/art/Emoji';
import { COUPLES_ART_KINDS } from './couplesArt';
import { CouplesGameArt } from './CouplesGameArt';
import { GamePicture } from './GamePicture';
import { resolveGameIllustration } from './resolveGameIllustration';

interface GameIllustrationProps {
  id?: string | null;
  href?: string | null;
  emoji?: string;
  size?: number;
}

/** A game's drawing, or its emoji where nothing is drawn. */
export const GameIllustration = memo(function GameIllustration({ id, href, emoji = '🎮', size = 48 }: GameIllustrationProps) {
  const drawn = resolveGameIllustration(id, href);
  if (!drawn) return <Emoji e={emoji} size={size} />;
  if (drawn.section !== 'couples') return <GamePicture name={drawn.id} size={size} />;
  // 'couples-dares' loses its prefix, 'dares' maps to the kind 'truth', and the figure drawn is
  // 'couples-truth'.
  return <CouplesGameArt kind={COUPLES_ART_KINDS.get(drawn.id.slice('couples-'.length)) ?? 'cards'} size={size} />;
});
