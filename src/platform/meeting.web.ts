import type { Room } from 'livekit-client';
import { type HostedMeeting, hostedMeeting } from './hostedMeeting';
import { liveKitMeeting, ROOM_OPTIONS, roomAddress } from './liveKitMeeting';
import type { Meeting, MeetingOptions } from './meeting.types';

export async function newRoom(): Promise<Room> {
  const { Room: LiveKitRoom, RoomEvent, Track } = await import('livekit-client');
  const room = new LiveKitRoom(ROOM_OPTIONS);
  // Phones play what they hear by themselves; a browser wants an element for each voice.
  room.on(RoomEvent.TrackSubscribed, (track) => track.kind === Track.Kind.Audio && track.attach());
  room.on(RoomEvent.TrackUnsubscribed, (track) => track.kind === Track.Kind.Audio && track.detach());
  // Before the first touch a browser may keep a page silent.
  room.on(RoomEvent.AudioPlaybackStatusChanged, (plays) => {
    if (!plays) document.addEventListener('click', () => void room.startAudio().catch(() => {}), { once: true });
  });
  return room;
}

/** The hosted service leaves the sound of its members to the page. */
function withSound(meeting: HostedMeeting): Meeting {
  const { joined } = meeting.participants;
  const playing = new Map<string, { track: MediaStreamTrack; element: HTMLAudioElement }>();
  const play = () => {
    const voices = meeting.voices();
    for (const [id, { track, element }] of playing) {
      if (voices.get(id) === track) continue;
      element.srcObject = null;
      playing.delete(id);
    }
    for (const [id, track] of voices) {
      if (!track || playing.has(id)) continue;
      const element = new Audio();
      element.srcObject = new MediaStream([track]);
      element.autoplay = true;
      playing.set(id, { track, element });
    }
  };
  joined.on('audioUpdate', play);
  joined.on('participantLeft', play);
  return meeting;
}

export async function initMeeting(options: MeetingOptions): Promise<Meeting> {
  const url = roomAddress(options.authToken);
  return url ? liveKitMeeting(await newRoom(), url, options) : withSound(await hostedMeeting(options));
}
