import { type ReactNode, useState } from 'react';
import { haptic } from '@/ui/touch/haptic';
import { InviteSheet } from './InviteSheet';
import { type SharedRoom, useRoomShare } from './useRoomShare';

interface InviteSheetOptions {
  /** It is there from the start. */
  opens?: boolean;
  /** Hears when it has gone. */
  onClosed?: () => void;
}

/** The sheet that calls friends into a room, and what opens it. */
export function useInviteSheet(
  room: SharedRoom,
  { opens = false, onClosed }: InviteSheetOptions = {},
): { open: () => void; share: () => Promise<void>; sheet: ReactNode } {
  const [isOpen, setOpen] = useState(opens);
  const share = useRoomShare(room);
  const { game, code, title, emoji } = room;
  const close = () => {
    setOpen(false);
    onClosed?.();
  };
  return {
    open() {
      haptic.tap();
      setOpen(true);
    },
    share,
    sheet: isOpen && <InviteSheet {...{ game, code, title, emoji }} onShare={share} onClose={close} />,
  };
}
