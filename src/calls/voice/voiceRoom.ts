import { createStore } from 'zustand/vanilla';

/** One tile of a voice room. */
export interface StagePerson {
  id: string;
  name: string;
  speaking: boolean;
  muted: boolean;
  me?: boolean;
  /** They would like to speak. */
  hand?: boolean;
}

interface VoiceState {
  status: string;
  people: readonly StagePerson[];
  muted: boolean;
  /** The microphone can be turned on. */
  ready: boolean;
  hand: boolean;
}

export const newVoiceStore = (status: string, mic: boolean) =>
  createStore<VoiceState>(() => ({ status, people: [], muted: !mic, ready: false, hand: false }));

export type VoiceStore = ReturnType<typeof newVoiceStore>;

/** One's own end of a voice room, whichever service carries it. */
export interface VoiceRoom {
  store: VoiceStore;
  /** `gone` hears when the other side ends it. */
  begin: (gone: () => void) => void;
  toggleMute: () => void;
  /** Only where hands can be raised. */
  toggleHand?: () => void;
  close: () => void;
}

export const inTheRoom = (count: number): string => `${count} in the room`;
