/*
 * Wraps a LiveKit room as a `VoiceRoom`. `begin` starts the call audio and runs `enter`, which
 * makes the room, listens to it and connects. From then on the listed events call `sync`, which
 * copies the room's state into the store that the screen reads. `close` sets `alive` to false for
 * good, so a closed room can't be begun again.
 */
import type { Participant, Room, RoomEvent } from 'livekit-client';
import { reportError } from '@/core/telemetry/crash';
import { startCallAudio, stopCallAudio } from '@/platform/callAudio';
import { newRoom } from '@/platform/meeting';
import { toast } from '@/ui/layers/toast';
import { haptic } from '@/ui/touch/haptic';
import { inTheRoom, newVoiceStore, type StagePerson, type VoiceRoom } from './voiceRoom';

const EVENTS = [
  'connectionStateChanged', 'participantConnected', 'participantDisconnected', 'participantNameChanged', 'participantAttributesChanged',
  'participantPermissionsChanged', 'activeSpeakersChanged', 'trackMuted', 'trackUnmuted', 'trackPublished', 'trackUnpublished',
  'localTrackPublished', 'localTrackUnpublished',
] as unknown as RoomEvent.Connected[];

const HAND = 'hand';
/** LiveKit's own word for a line that is being mended. */
const MENDING = 'signalReconnecting';
/** Why one is out, by LiveKit's numbers. */
const GOODBYES: Readonly<Record<number, string>> = {
  2: 'You went in on another device.',
  4: "You're no longer in this group.",
  5: 'The voice room has closed.',
};
const LOST = 'You lost the voice room. Hop back in.';
const SHUT = 'Could not join the voice room. Try again.';
const SHORT = 6;

/**
 * A missing or empty name falls back to the first 6 characters of the identity. Any attribute text
 * but the empty one counts as a raised hand.
 */
const toPerson = (participant: Participant): StagePerson => ({
  id: participant.identity,
  name: participant.name || participant.identity.slice(0, SHORT),
  speaking: participant.isSpeaking,
  muted: !participant.isMicrophoneEnabled,
  me: participant.isLocal,
  hand: !!participant.attributes[HAND],
});

interface LiveKitRoomOptions {
  url: string;
  token: string;
  /** Whether one is heard from the start. */
  mic: boolean;
}

/** A voice room on a LiveKit server. */
export function createLiveKitRoom({ url, token, mic }: LiveKitRoomOptions): VoiceRoom {
  const store = newVoiceStore('connecting', mic);
  let room: Room | null = null;
  let alive = true;
  /** One's hand was up, and may have been answered. */
  let asked = false;

  function sync(): void {
    if (!alive || !room) return;
    const { localParticipant: me, remoteParticipants, state } = room;
    const people = [me, ...remoteParticipants.values()].map(toPerson);
    const connected = (state as string) === 'connected';
    const trouble = (state as string) === MENDING ? 'reconnecting' : state;
    // Read before `setState` overwrites it, since the toast below depends on the step from not
    // ready to ready.
    const heard = store.getState().ready;
    // Only an explicit `false` keeps one from speaking; permissions that aren't there count as
    // allowed.
    const ready = connected && me.permissions?.canPublish !== false;
    store.setState({
      status: connected ? inTheRoom(people.length) : trouble,
      people,
      muted: !me.isMicrophoneEnabled,
      ready,
      hand: !!me.attributes[HAND],
    });
    // Shown once to somebody who raised a hand while they couldn't speak; the next line clears
    // `asked`, so a later reconnection doesn't repeat it.
    if (ready && !heard && asked) toast.ok('You can speak now.', '🎙️');
    if (ready) asked = false;
  }

  async function enter(gone: () => void): Promise<void> {
    const made = await newRoom();
    // `close` came before there was a room to disconnect, so the new one is dropped here without
    // connecting.
    if (!alive) return;
    room = made;
    for (const event of EVENTS) made.on(event, sync);
    let inside = false;
    // The room may close before one is in.
    made.on('disconnected' as RoomEvent.Disconnected, (reason) => {
      if (!alive) return;
      toast.info(GOODBYES[reason ?? 0] ?? (inside ? LOST : SHUT), '🎙️');
      gone();
    });
    await made.connect(url, token);
    inside = true;
    // A microphone that won't start doesn't end the entry: the error is caught, and one stays in
    // the room as a listener.
    if (mic) await made.localParticipant.setMicrophoneEnabled(true).catch(noMicrophone);
    sync();
  }

  const noMicrophone = () => alive && toast.err("Couldn't start the microphone.");

  return {
    store,

    begin(gone): void {
      void startCallAudio(true).catch(() => {});
      enter(gone).catch((error: unknown) => {
        // Who leaves while the line is still opening breaks it off on purpose.
        if (!alive) return;
        reportError(error, { source: 'voice.join' });
        store.setState({ status: 'disconnected' });
      });
    },

    toggleMute(): void {
      haptic.thud();
      const me = room?.localParticipant;
      // The store isn't touched here. `sync` reads what the room made of it, so after a failed
      // switch `muted` stays as it was.
      me?.setMicrophoneEnabled(!me.isMicrophoneEnabled).then(sync, noMicrophone);
    },

    toggleHand(): void {
      haptic.tap();
      const { hand, ready } = store.getState();
      // `hand` is the state before this press. Raising it while not ready gives true; lowering it,
      // or raising it when one can speak already, gives false, so no toast follows.
      asked = !hand && !ready;
      room?.localParticipant.setAttributes({ [HAND]: hand ? '' : '1' }).catch(() => toast.err("Couldn't reach the room. Try again."));
    },

    close(): void {
      // Has to come before `disconnect`, which can reject a pending connection; the error and
      // goodbye handlers stay silent once `alive` is false.
      alive = false;
      void room?.disconnect().catch(() => {});
      void stopCallAudio().catch(() => {});
    },
  };
}
