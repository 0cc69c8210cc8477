import { useEffect } from 'react';
import { gameTitle } from '@/games/catalogue/gameTitle';
import { useTrigger } from '@/motion/useTrigger';
import { useNavFocused } from '@/ui/activity';
import { toast } from '@/ui/layers/toastStore';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import { roomChatStore } from './roomChatStore';
import { gameOfPath } from './useRoomChat';

/** Calls whoever chats or looks at another screen back to the table as their turn begins. */
export function useTurnCall(path: string, mine: boolean, title = gameTitle(gameOfPath(path))): void {
  const shown = useNavFocused();
  const call = () => {
    if (!mine || (shown && !roomChatStore(path).open)) return;
    toast.info(`Your turn in ${title}`, '👉');
    // At the table the game has a sound of its own.
    if (shown) return;
    sfx.play('yourTurn', 0.9);
    haptic.yourTurn();
  };
  useTrigger(mine, call, true);
  // The chat covers the table: it says so for as long as the turn lasts.
  useEffect(() => {
    if (!mine) return;
    const chat = roomChatStore(path);
    chat.setCall(`Your turn in ${title}`);
    return () => chat.setCall(null);
  }, [path, mine, title]);
}
