import { useEffect, useSyncExternalStore } from 'react';
import { useActive } from '@/ui/activity';
import { callAudioActive, onAudioReturn, registerAudioStop } from '@/ui/sound/audioFocus';
import { useAppActive } from '@/ui/screenHooks';
import { embedBus } from '../embeds/embedBus';
import { videoBus } from '../video/videoBus';

/** A call silences all app audio as it begins, and gives it back as it ends. */
function followCalls(listener: () => void): () => void {
  const stops = [registerAudioStop(listener), onAudioReturn(listener)];
  return () => stops.forEach((stop) => stop());
}

/** Whether the viewer's videos may play. Nothing plays under it; what is opened from it has videos of its own. */
export function useMayPlay(): boolean {
  const inFront = useActive();
  useEffect(() => {
    if (!inFront) return;
    embedBus.stopAll();
    videoBus.suspend();
    return videoBus.resume;
  }, [inFront]);
  const appActive = useAppActive();
  const inCall = useSyncExternalStore(followCalls, callAudioActive, callAudioActive);
  return inFront && appActive && !inCall;
}
