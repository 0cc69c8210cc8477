import { gameMenu } from './gameMenu';
import { openGame } from './openGame';
import { prewarmGame } from './prewarmGame';

interface PressedGame {
  /** Of a game in the catalogue; only those can be pinned. */
  id?: string | null;
  href: string;
  title: string;
  emoji: string;
  color: string;
  onOpen?: () => void;
}

/** How every tile answers the finger: it warms up, opens, and offers more when held. */
export function gamePress({ id, href, title, emoji, color, onOpen }: PressedGame) {
  const open = () => {
    onOpen?.();
    openGame(href, { title, emoji, color });
  };
  return {
    onPressIn: () => prewarmGame(href),
    onPress: open,
    ...(id && {
      onLongPress: () => gameMenu(id, title, open),
      delayLongPress: 380,
      accessibilityHint: 'Long press to add to favourites',
    }),
  };
}
