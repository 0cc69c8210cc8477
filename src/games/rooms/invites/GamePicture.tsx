import { Emoji } from '@/art/Emoji';

interface GamePictureProps {
  game: string;
  mode?: string | null;
  emoji: string;
  size: number;
}

/** What a live game looks like. */
export function GamePicture({ emoji, size }: GamePictureProps) {
  return <Emoji e={emoji} size={Math.round(0.8 * size)} />;
}
