import { useState } from 'react';
import { create } from 'zustand';
import { onSignOutReset } from '@/core/session/signOutResets';
import { goBack } from '@/ui/goBack';
import { sheet } from '@/ui/layers/sheetQueue';
import type { RoomEnd } from '../roomClient';

/** The room that was entered last, and whether it let go of its visitor: nobody asks then whether they want to leave. */
export const useRoomEnded = create<{ room: string | null; ended: boolean }>()(() => ({ room: null, ended: false }));

export const roomBegins = (room: string | null): void => useRoomEnded.setState({ room, ended: false });
/** One that lies under another room ends without a word about that one. */
export const roomEnds = (room: string): void => useRoomEnded.setState((last) => (last.room === room ? { ended: true } : last));
/** One that lies below is the newest again. */
export const roomIsLeft = (room: string): void => useRoomEnded.setState((last) => (last.room === room ? { room: null } : last));

/** Whoever has sat down at another table has left the first one, though its page still lies below. */
export function useLeftForAnother(shown: boolean): boolean {
  const newest = useRoomEnded(({ room }) => room);
  const [own, setOwn] = useState(newest);
  if (shown && own !== newest) setOwn(newest);
  return !shown && own !== newest;
}

onSignOutReset(() => roomBegins(null));

/** Says why, and leaves the screen. Once that is out of sight, the returned function keeps another one from being left. */
export function leaveEndedRoom(why: RoomEnd): () => void {
  useRoomEnded.setState({ ended: true });
  let isHere = true;
  const tell = async () => {
    if (why === 'kicked') await sheet.alert('Removed from the room', 'The host removed you from this room.');
    else await sheet.alert('This room has closed', 'The game ended or the room expired. Start a new one from Play.', 'OK');
    // Signing out answers the question too, and has left already.
    if (isHere && useRoomEnded.getState().ended) goBack('/(tabs)/play');
  };
  void tell();
  return () => {
    isHere = false;
  };
}
