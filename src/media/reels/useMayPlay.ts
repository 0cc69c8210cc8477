import { useSyncExternalStore } from 'react';
import { useActive } from '@/ui/activity';
import { callAudioActive, onAudioReturn, registerAudioStop } from '@/ui/sound/audioFocus';
import { useAppActive } from '@/ui/screenHooks';
import { useQuietBelow } from '../video/useQuietBelow';

/** A call silences all app audio as it begins, and gives it back as it ends. */
function followCalls(listener: () => void): () => void {
  const stops = [registerAudioStop(listener), onAudioReturn(listener)];
  return () => stops.forEach((stop) => stop());
}

/** Whether the viewer's videos may play. What is opened from it has videos of its own. */
export function useMayPlay(): boolean {
  const inFront = useActive();
  useQuietBelow(inFront);
  const appActive = useAppActive();
  const inCall = useSyncExternalStore(followCalls, callAudioActive, callAudioActive);
  return inFront && appActive && !inCall;
}
