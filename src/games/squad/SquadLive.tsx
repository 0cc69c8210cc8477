/*
 * Keeps one live connection running for the squad in the store and feeds what it hears back into
 * that store. Each run reads the squad over REST first, then opens the socket, and reads again
 * when failures pile up or the socket shuts. Callbacks check that their run is still the current
 * one, as answers can arrive after the squad has changed. The component draws nothing; its effects
 * start and end the runs as the person or the code changes.
 */
import { useEffect } from 'react';
import { connectRoomSocket } from '@/core/live/roomSocket';
import type { Raw } from '@/core/records/readers';
import { ApiError } from '@/core/rest/ApiError';
import { useSession } from '@/core/session/SessionProvider';
import { toast } from '@/ui/layers/toastStore';
import { followRooms, sendRoomNow, setSquadView, squadLine } from './squadActions';
import { SquadApi } from './SquadApi';
import { squadLivePath } from './squadRoutes';
import { clearSquad, useSquad } from './squadStore';

/** After so many failures in a row the squad may be over, or without us. */
const ASK_AFTER = 3;

/** One phone's run in one squad. Returns its end. */
function runSquad(code: string, me: string): () => void {
  let over = false;
  let release: (() => void) | undefined;
  // Two checks: the run may have been ended, or the store may already hold another code before
  // React has run the cleanup.
  const isCurrent = () => !over && useSquad.getState().code === code;

  // Clears the squad, silently when no words are given, as after a "left" event.
  const bye = (words?: string) => {
    if (!isCurrent()) return;
    clearSquad();
    if (words) toast.info(words, '🛋️');
  };

  /** False when there is nothing to connect to. */
  async function read(): Promise<boolean> {
    try {
      const { member, view } = await SquadApi.read(code);
      if (!isCurrent()) return false;
      if (member) setSquadView(view);
      else bye();
      return member;
    } catch (error) {
      if (!isCurrent()) return false;
      // Without a connection the squad is kept.
      if (!(error instanceof ApiError) || (error.status !== 404 && error.status !== 400)) return true;
      // Only a 404 or 400 gets this far. On a 500 or a lost network read returns true, so begin
      // still tries the socket.
      bye('Your squad ended. Start a new one any time.');
      return false;
    }
  }

  function hear({ type, state, hostId, reason, error }: Raw): void {
    if (!isCurrent()) return;
    if (type === 'state') setSquadView(state);
    else if (type === 'host' && hostId === me) toast.info('You’re the squad host now', '👑');
    else if (type === 'ended') bye(reason === 'expired' ? 'Squad closed after 6 quiet hours' : 'Squad closed');
    else if (type === 'kicked') bye('You were removed from the squad');
    else if (type === 'left') bye();
    else if (type === 'error' && typeof error === 'string') toast.err(error);
  }

  const begin = async () => {
    // The run can end between the check inside read and this line, so over is looked at again
    // before a socket is opened.
    if (!(await read()) || over) return;
    release = connectRoomSocket(squadLivePath(code), squadLine, {
      onEvent: hear,
      onConnected: (connected) => isCurrent() && useSquad.setState({ connected }),
      onOpen: () => void sendRoomNow(),
      // Asks at 3, 6, 9 failures and so on, not at each one.
      onFailure: (failures) => void (failures % ASK_AFTER === 0 && read()),
      onShut: () => void read(),
    });
  };
  void begin();
  return () => {
    // Set before the release, so events during closing are ignored. The release is undefined while
    // begin still waits for its read.
    over = true;
    release?.();
    useSquad.setState({ connected: false });
  };
}

/** Keeps the phone in its squad. */
export function SquadLive() {
  const { session, me } = useSession();
  const code = useSquad((squad) => squad.code);
  const id = session ? me?.id : undefined;
  useEffect(() => (id ? followRooms(id) : undefined), [id]);
  // Depends on the id rather than the me object, so a refreshed profile with the same id doesn't
  // reconnect.
  useEffect(() => (id && code ? runSquad(code, id) : undefined), [id, code]);
  return null;
}
