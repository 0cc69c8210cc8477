/** A meeting of many people, as its screens know it, whichever service carries it. */

export interface MeetingMember {
  id: string;
  name: string;
  videoEnabled: boolean;
  audioEnabled: boolean;
  isSpeaking: boolean;
  /** Absent until pictures arrive. */
  videoTrack?: MediaStreamTrack;
}

export interface MeetingSelf extends MeetingMember {
  enableVideo: () => Promise<unknown>;
  disableVideo: () => unknown;
  enableAudio: () => Promise<unknown>;
  disableAudio: () => unknown;
}

export const MEETING_EVENTS = ['participantJoined', 'participantLeft', 'audioUpdate', 'videoUpdate', 'activeSpeaker'] as const;
export type MeetingEvent = (typeof MEETING_EVENTS)[number];

export interface Meeting {
  joinRoom: () => Promise<unknown>;
  leaveRoom: () => Promise<unknown>;
  readonly self: MeetingSelf;
  /** Whoever has joined is out, and won't come back by itself. */
  readonly broken: boolean;
  readonly participants: {
    /** The others. */
    joined: {
      toArray: () => MeetingMember[];
      on: (event: MeetingEvent, listener: () => void) => void;
      off: (event: MeetingEvent, listener: () => void) => void;
    };
  };
}

export interface MeetingOptions {
  /** Lets one person into one meeting. */
  authToken: string;
  /** What is on from the start. */
  defaults: { audio: boolean; video: boolean };
}
