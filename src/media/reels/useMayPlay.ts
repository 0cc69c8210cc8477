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

/** Whether the viewer's videos may play. Nothing plays under it while it is open. */
export function useMayPlay(): boolean {
  useEffect(() => {
    embedBus.stopAll();
    videoBus.suspend();
    return videoBus.resume;
  }, []);
  const inFront = useActive();
  const appActive = useAppActive();
  const inCall = useSyncExternalStore(followCalls, callAudioActive, callAudioActive);
  return inFront && appActive && !inCall;
}
