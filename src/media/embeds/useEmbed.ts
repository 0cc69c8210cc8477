/*
 * Keeps one player in step with the shared bus. A "play" message claims the bus, which makes the
 * other subscribed players pause; a pause, a failure or unmounting gives it back. Losing the bus,
 * the screen's focus or the active app pauses the player, as does a call from the audio registry.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { registerAudioStop } from '@/ui/sound/audioFocus';
import { useAppActive, useScreenFocused } from '@/ui/screenHooks';
import { embedBus } from './embedBus';
import type { EmbedHandle, PlayerMessage } from './playerMessages';

/** A web player's turn: it pauses whenever something else wants to be heard or seen. */
export function useEmbed(id: string) {
  const frame = useRef<EmbedHandle>(null);
  const [playing, setPlaying] = useState(false);
  const [failed, setFailed] = useState(false);
  const focused = useScreenFocused();
  const appActive = useAppActive();

  const pause = () => {
    // A player that isn't known to be playing gets no command.
    if (playing) frame.current?.pause();
  };
  // Sees the latest playing state, so the effects below needn't subscribe anew whenever it
  // changes.
  const pauseNow = useEffectEvent(pause);
  useEffect(() => {
    const stopBus = embedBus.subscribe(() => {
      if (embedBus.current !== id) pauseNow();
    });
    const stopAudio = registerAudioStop(() => pauseNow());
    return () => {
      stopBus();
      stopAudio();
      // Does nothing when another player has taken the bus meanwhile.
      embedBus.stop(id);
    };
  }, [id]);
  useEffect(() => {
    if (!focused || !appActive) pauseNow();
  }, [focused, appActive]);

  return {
    frame,
    playing,
    failed,
    pause,
    follow: ({ e }: PlayerMessage) => {
      if (e === 'play') {
        setPlaying(true);
        embedBus.start(id);
      } else if (e === 'pause') {
        setPlaying(false);
        embedBus.stop(id);
      }
    },
    fail: () => {
      setPlaying(false);
      setFailed(true);
      embedBus.stop(id);
    },
  };
}
