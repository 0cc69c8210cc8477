import { create } from 'zustand';
import { onSignOutReset } from '@/core/session/signOutResets';
import { goBack } from '@/ui/goBack';
import { sheet } from '@/ui/layers/sheetQueue';
import type { RoomEnd } from '../roomClient';

/** Whether the room on screen let go of its visitor: nobody asks then whether they want to leave. */
export const useRoomEnded = create<{ ended: boolean }>()(() => ({ ended: false }));

export const roomBegins = (): void => useRoomEnded.setState({ ended: false });

onSignOutReset(roomBegins);

/** Says why, and leaves the screen. */
export async function leaveEndedRoom(why: RoomEnd): Promise<void> {
  useRoomEnded.setState({ ended: true });
  if (why === 'kicked') await sheet.alert('Removed from the room', 'The host removed you from this room.');
  else await sheet.alert('This room has closed', 'The game ended or the room expired. Start a new one from Play.', 'OK');
  // Signing out answers the question too, and has left already.
  if (useRoomEnded.getState().ended) goBack('/(tabs)/play');
}
