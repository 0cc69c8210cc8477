/*
 * Wraps a hosted meeting as a `VoiceRoom` without raised hands. `enter` opens the meeting, listens
 * to it and then joins; `sync`, called by events and by a timer, copies the people into the store.
 * `close` stops the timer, removes the listeners, leaves the room and stops the call audio.
 */
import { reportError } from '@/core/telemetry/crash';
import { startCallAudio, stopCallAudio } from '@/platform/callAudio';
import { initMeeting } from '@/platform/meeting';
import { type Meeting, MEETING_EVENTS } from '@/platform/meeting.types';
import { haptic } from '@/ui/touch/haptic';
import { inTheRoom, newVoiceStore, type StagePerson, type VoiceRoom } from './voiceRoom';

const SYNC_MS = 1500;
const EVENTS = MEETING_EVENTS.filter((event) => event !== 'videoUpdate');

/** A voice room at the hosted meeting service. */
export function createMeetingRoom({ authToken, mic }: { authToken: string; mic: boolean }): VoiceRoom {
  const store = newVoiceStore('Connecting…', true);
  let meeting: Meeting | null = null;
  let alive = true;
  let timer: ReturnType<typeof setInterval> | undefined;
  let seen = '';

  function sync(): void {
    if (!alive || !meeting) return;
    const { self } = meeting;
    const toPerson = ({ id, name, isSpeaking, audioEnabled }: Omit<typeof self, 'enableAudio'>): StagePerson => ({ id, name, speaking: isSpeaking, muted: !audioEnabled });
    const people = [{ ...toPerson(self), me: true }, ...meeting.participants.joined.toArray().map((member) => toPerson(member as typeof self))];
    // The timer calls this every 1.5 seconds, often with nothing new. Comparing the people as text
    // keeps the store, and with it the screen, from updating for no reason.
    const now = JSON.stringify(people);
    if (now === seen) return;
    seen = now;
    store.setState({ people, muted: !self.audioEnabled, status: inTheRoom(people.length) });
  }

  async function enter(): Promise<void> {
    const opened = await initMeeting({ authToken, defaults: { audio: mic, video: false } });
    // The microphone may be on already.
    if (!alive) return void opened.leaveRoom().catch(() => {});
    meeting = opened;
    // The microphone can be switched as soon as the meeting is open, before joining is through.
    store.setState({ ready: true });
    for (const event of EVENTS) opened.participants.joined.on(event, sync);
    timer = setInterval(sync, SYNC_MS);
    try {
      await opened.joinRoom();
      // One may have left while `joinRoom` was running, when `close` had no finished join to undo,
      // so the room is left again here. The `sync` that follows then does nothing.
      if (!alive) await opened.leaveRoom();
      sync();
    } catch (error) {
      if (!alive) return;
      reportError(error, { source: 'voice.join' });
      store.setState({ status: 'Could not join' });
    }
  }

  return {
    store,

    begin(): void {
      void startCallAudio(true).catch(() => {});
      enter().catch((error: unknown) => {
        if (!alive) return;
        reportError(error, { source: 'voice.token' });
        store.setState({ status: 'Could not connect' });
      });
    },

    toggleMute(): void {
      if (!meeting) return;
      haptic.thud();
      const { muted } = store.getState();
      const { self } = meeting;
      // Being `async`, it turns even an error thrown at once into a rejection, so both kinds reach
      // the same handler.
      const turned = async () => (muted ? self.enableAudio() : self.disableAudio());
      // Otherwise it stays as it was, and shows so.
      turned().then(() => store.setState({ muted: !muted }), (error: unknown) => alive && reportError(error, { source: 'voice.microphone' }));
    },

    close(): void {
      alive = false;
      clearInterval(timer);
      for (const event of EVENTS) meeting?.participants.joined.off(event, sync);
      meeting?.leaveRoom().catch(() => {});
      void stopCallAudio().catch(() => {});
    },
  };
}
