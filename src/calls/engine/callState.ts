import { createStore, type StoreApi } from 'zustand/vanilla';
import type { CallPhaseState } from '../rules/callPhase';

/** What a call's screen shows. */
export interface CallState {
  phase: CallPhaseState;
  /** The phone's sound is set up for the call. */
  audible: boolean;
  /** The server knows of the call. */
  signaled: boolean;
  muted: boolean;
  cameraOn: boolean;
  /** The camera is being turned on, off or around. */
  cameraBusy: boolean;
  /** The link is too weak for pictures. */
  weak: boolean;
  /** One's own picture, null without one. */
  preview: MediaStream | null;
  remote: MediaStream | null;
  peerCameraOn: boolean;
  peerMuted: boolean;
}

export type CallStore = StoreApi<CallState>;

export const newCallStore = (phase: 'outgoing' | 'incoming', video: boolean): CallStore =>
  createStore<CallState>(() => ({
    phase: { phase },
    audible: false,
    signaled: false,
    muted: false,
    cameraOn: video,
    cameraBusy: false,
    weak: false,
    preview: null,
    remote: null,
    peerCameraOn: video,
    peerMuted: false,
  }));
