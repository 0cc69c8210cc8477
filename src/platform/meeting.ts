import type { Room } from 'livekit-client';
import { hostedMeeting } from './hostedMeeting';
import { liveKitMeeting, ROOM_OPTIONS, roomAddress } from './liveKitMeeting';
import type { Meeting, MeetingOptions } from './meeting.types';

/** Many people who see and hear each other. What carries them loads with the first meeting. */

/** A room to connect to, its sound included. */
export async function newRoom(): Promise<Room> {
  const { registerGlobals } = await import('@livekit/react-native');
  registerGlobals();
  const { Room: LiveKitRoom } = await import('livekit-client');
  return new LiveKitRoom(ROOM_OPTIONS);
}

export async function initMeeting(options: MeetingOptions): Promise<Meeting> {
  const url = roomAddress(options.authToken);
  if (url) return liveKitMeeting(await newRoom(), url, options);
  const { registerGlobals } = await import('@livekit/react-native');
  registerGlobals();
  return hostedMeeting(options);
}
