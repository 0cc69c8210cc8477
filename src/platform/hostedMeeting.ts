/*
 * Turns a RealtimeKit client into a Meeting. The client is created here but enters the room only
 * with joinRoom. Members are built afresh from its state at every read, so a value taken earlier
 * doesn't follow later changes.
 */
import type { Meeting, MeetingMember, MeetingOptions } from './meeting.types';

interface HostedMember extends Omit<MeetingMember, 'isSpeaking'> {
  audioTrack?: MediaStreamTrack;
}

export interface HostedMeeting extends Meeting {
  /** Each member's sound, for those who have to play it themselves. */
  voices: () => ReadonlyMap<string, MediaStreamTrack | undefined>;
}

/** The hosted service's own client, under the names that meetings have here. */
export async function hostedMeeting(options: MeetingOptions): Promise<HostedMeeting> {
  const { default: RealtimeKit } = await import('@cloudflare/realtimekit');
  const meeting = await RealtimeKit.init(options);
  const { self, participants } = meeting;
  // The client names only the last active speaker, so a member who has muted since then must not
  // count as speaking.
  const toMember = ({ id, name, videoEnabled, audioEnabled, videoTrack }: HostedMember): MeetingMember => ({
    id,
    name,
    videoEnabled,
    audioEnabled,
    videoTrack,
    isSpeaking: audioEnabled && participants.lastActiveSpeaker === id,
  });
  return {
    joinRoom: () => meeting.join(),
    leaveRoom: () => meeting.leave(),
    // A getter, so that the camera and microphone flags are those of the moment it is read.
    get self() {
      return {
        ...toMember(self),
        enableVideo: () => self.enableVideo(),
        disableVideo: () => self.disableVideo(),
        enableAudio: () => self.enableAudio(),
        disableAudio: () => self.disableAudio(),
      };
    },
    get broken() {
      return self.roomState === 'failed';
    },
    participants: {
      joined: {
        toArray: () => participants.joined.toArray().map(toMember),
        // The active speaker is announced by participants, the other events by its joined list;
        // off has to make the same choice, or the listener would stay.
        on: (event, listener) => (event === 'activeSpeaker' ? participants.on(event, listener) : participants.joined.on(event, listener)),
        off: (event, listener) => (event === 'activeSpeaker' ? participants.off(event, listener) : participants.joined.off(event, listener)),
      },
    },
    voices: () => new Map(participants.joined.toArray().map(({ id, audioTrack }) => [id, audioTrack])),
  };
}
