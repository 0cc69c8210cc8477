import { GameIllustration } from '@/games/play/art/GameIllustration';

interface GamePictureProps {
  game: string;
  mode?: string | null;
  emoji: string;
  size: number;
}

/** What a live game looks like, in the mode that its room plays. */
export const GamePicture = ({ game, mode, emoji, size }: GamePictureProps) => (
  <GameIllustration id={game} href={`/${game}?mode=${mode ?? ''}`} emoji={emoji} size={size} />
);
