import { useSyncExternalStore } from 'react';
import { callAudioActive, onAudioReturn, registerAudioStop } from '@/ui/audioFocus';

/** A call silences all app audio as it begins, and gives it back as it ends. */
function follow(listener: () => void): () => void {
  const stops = [registerAudioStop(listener), onAudioReturn(listener)];
  return () => stops.forEach((stop) => stop());
}

export const useCallActive = (): boolean => useSyncExternalStore(follow, callAudioActive, callAudioActive);
