import { lifeGameById } from '../../catalogue/lifeGames';
import { GamePicture } from './GamePicture';

/** A game of Desi Life. */
export const LifeIllustration = ({ id, size = 84 }: { id: string; size?: number }) => (
  <GamePicture name={lifeGameById(id)?.id ?? 'algorithm-says'} size={size} />
);
