import { useEffect } from 'react';
import { TabRedirect } from '@/nav/TabRedirect';
import { toast } from '@/ui/layers/toastStore';
import { PLAY_TAB_ROUTE } from '../../catalogue/gameRoute';

export const REMOVED_GAME_TOAST = 'This game is no longer available';

/** Where old links to a game lead that is gone. */
export function RemovedGame() {
  useEffect(() => toast.info(REMOVED_GAME_TOAST, '🎮'), []);
  return <TabRedirect href={PLAY_TAB_ROUTE} />;
}
