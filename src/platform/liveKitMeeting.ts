/*
 * Presents a LiveKit room as a Meeting. The address comes out of the token, joinRoom connects and
 * then turns on the wanted devices, and members are built from the room's state at each read.
 * Meeting events are translated into one or more room events. The library is imported for its
 * types only, so loading this code doesn't load it.
 */
import type { ConnectionState, LocalParticipant, Participant, Room, RoomEvent, RoomOptions, TrackPublication } from 'livekit-client';
import type { Meeting, MeetingEvent, MeetingMember, MeetingOptions } from './meeting.types';

/** What every room server understands, the smallest one included. */
export const ROOM_OPTIONS: RoomOptions = {
  singlePeerConnection: false,
  // Enough for a tile among others.
  videoCaptureDefaults: { resolution: { width: 640, height: 360, frameRate: 24 } },
  publishDefaults: { simulcast: false, videoCodec: 'vp8', red: false, dtx: false },
};

/** Where a token's room is; null for the hosted service's, which knows it by itself. */
export function roomAddress(authToken: string): string | null {
  try {
    // The claims are the token's second part, in the URL-safe base64 alphabet that atob doesn't
    // know, hence the two replacements. A token without that part, or with one that isn't JSON,
    // ends in the catch and gives null.
    const claims: unknown = JSON.parse(atob((authToken.split('.')[1] ?? '').replaceAll('-', '+').replaceAll('_', '/')));
    const url = typeof claims === 'object' && claims !== null && 'url' in claims ? claims.url : null;
    return typeof url === 'string' ? url : null;
  } catch {
    return null;
  }
}

/**
 * Muting and publishing are reported for cameras as well, so audioUpdate can also come when no
 * sound has changed.
 */
const SOUND = ['trackMuted', 'trackUnmuted', 'localTrackPublished', 'localTrackUnpublished', 'trackPublished', 'trackUnpublished'];
const EVENTS: Readonly<Record<MeetingEvent, readonly string[]>> = {
  participantJoined: ['participantConnected'],
  participantLeft: ['participantDisconnected', 'disconnected'],
  audioUpdate: SOUND,
  videoUpdate: ['trackSubscribed', 'trackUnsubscribed'],
  activeSpeaker: ['activeSpeakersChanged'],
};

/**
 * A publication has no track until it is subscribed to, and a muted one would show no live
 * picture; both are passed over.
 */
const pictureOf = (participant: Participant): TrackPublication | undefined =>
  [...participant.videoTrackPublications.values()].find(({ track, isMuted }) => track && !isMuted);

const toMember = (participant: Participant): MeetingMember => ({
  id: participant.identity,
  name: participant.name ?? '',
  videoEnabled: participant.isCameraEnabled,
  audioEnabled: participant.isMicrophoneEnabled,
  isSpeaking: participant.isSpeaking,
  videoTrack: pictureOf(participant)?.track?.mediaStreamTrack,
});

const toSelf = (me: LocalParticipant): Meeting['self'] => ({
  ...toMember(me),
  enableVideo: () => me.setCameraEnabled(true),
  disableVideo: () => me.setCameraEnabled(false),
  enableAudio: () => me.setMicrophoneEnabled(true),
  disableAudio: () => me.setMicrophoneEnabled(false),
});

/** A LiveKit room, told as a meeting. */
export function liveKitMeeting(room: Room, url: string, { authToken, defaults }: MeetingOptions): Meeting {
  return {
    async joinRoom() {
      // Devices wait for the connection. If connecting fails, joinRoom rejects and neither is
      // turned on.
      await room.connect(url, authToken);
      // Without a camera or a microphone one is there all the same; both say so of themselves.
      await Promise.allSettled([
        defaults.audio && room.localParticipant.setMicrophoneEnabled(true),
        defaults.video && room.localParticipant.setCameraEnabled(true),
      ]);
    },
    leaveRoom: () => room.disconnect(),
    get self() {
      return toSelf(room.localParticipant);
    },
    // Also true before joinRoom, as a new room starts out disconnected. The cast stands in for the
    // enum, whose value would need the library at run time.
    get broken() {
      return room.state === ('disconnected' as ConnectionState);
    },
    participants: {
      joined: {
        toArray: () => [...room.remoteParticipants.values()].map(toMember),
        // One listener may be registered under several names: participantLeft hears both a member
        // leaving and the room's own disconnection. To remove it, off needs the same event and the
        // same function.
        on: (event, listener) => EVENTS[event].forEach((name) => room.on(name as RoomEvent.Connected, listener)),
        off: (event, listener) => EVENTS[event].forEach((name) => room.off(name as RoomEvent.Connected, listener)),
      },
    },
  };
}
