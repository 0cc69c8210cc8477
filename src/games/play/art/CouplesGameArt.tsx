import { COUPLES_FIGURES } from './couplesArt';
import { GamePicture } from './GamePicture';

/** One of the couples' figures. */
export const CouplesGameArt = ({ kind, size = 64 }: { kind: keyof typeof COUPLES_FIGURES; size?: number }) => (
  <GamePicture name={COUPLES_FIGURES[kind]} size={size} />
);
