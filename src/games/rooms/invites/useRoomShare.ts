import { useCallback } from 'react';
import { shareText } from '@/platform/share';
import { haptic } from '@/ui/touch/haptic';
import { toast } from '@/ui/layers/toastStore';
import { inviteUrl, roomShareMessage } from '../roomLinks';

export interface SharedRoom {
  game: string;
  code: string;
  /** The game's. */
  title: string;
  emoji: string;
  mode?: string | null;
  /** The message's first line. */
  pitch?: string;
  /** Its last one. */
  extra?: string;
}

/** Hands the room's link to another app. */
export function useRoomShare({ game, code, title, emoji, mode, pitch, extra }: SharedRoom): () => Promise<void> {
  return useCallback(async () => {
    haptic.tap();
    const link = inviteUrl(game, code, false, mode);
    const outcome = await shareText(roomShareMessage({ title, emoji, code, link, pitch, extra })).catch(() => null);
    if (outcome === 'copied') toast.ok('Invite copied', '📋');
  }, [game, code, title, emoji, mode, pitch, extra]);
}
