/*
 * Draws nothing; its effects pass the current path and the app's state on to sound, navigation
 * marks and crash context.
 */
import { usePathname } from 'expo-router';
import { useEffect, useRef } from 'react';
import { setCrashContext } from '@/core/telemetry/crash';
import { nav } from '@/nav/navMarks';
import { appState, onAppState } from '@/platform/appState';
import { isForegroundState, setAudioForeground, stopAppAudio } from '@/ui/sound/audioFocus';
import { sfx } from '@/ui/sound/sfx';
import { warmForPath, warmRoute } from '@/ui/sound/soundRoutes';

/** Follows the path and the app's foreground for sound, timing marks and crash reports. */
export function ScreenTracker() {
  const path = usePathname();
  // Starts as the first path, so the first run neither stops sound nor marks a mount; it only
  // warms the sounds.
  const last = useRef(path);

  useEffect(() => {
    if (last.current !== path) {
      stopAppAudio('routeChange');
      last.current = path;
      nav.mount(path);
    }
    warmRoute(path, warmForPath(path));
  }, [path]);

  useEffect(() => {
    setAudioForeground(isForegroundState(appState()));
    const stop = onAppState((state) => {
      setAudioForeground(isForegroundState(state));
      // Other states merely update the foreground flag; the loaded effects are let go in the
      // background alone.
      if (state === 'background') sfx.dispose();
    });
    return () => {
      stop();
      stopAppAudio();
      sfx.dispose();
    };
  }, []);

  useEffect(() => setCrashContext({ screen: path }), [path]);
  return null;
}
