/*
 * Shows the current output of a call as a control button. The passed state decides what a press
 * does: in 'toggle' mode it switches at once, in 'picker' mode it mounts the route sheet, which
 * works on the same state and goes away through onClose.
 */
import { useState } from 'react';
import { CtrlButton } from '../chrome/CtrlButton';
import { ROUTE_ICON, ROUTE_LABEL } from './audioRoutes';
import { RouteSheet } from './RouteSheet';
import type { AudioRouteState } from './useAudioRoute';

/** Turns to the speaker and back or, with more to choose from, opens the choice. */
export function AudioRouteButton({ state }: { state: AudioRouteState }) {
  const { route, btName, mode, toggle } = state;
  const [choosing, setChoosing] = useState(false);
  // A Bluetooth route without a known device name falls back to its label, 'Bluetooth'.
  const caption = (route === 'bluetooth' && btName) || ROUTE_LABEL[route];
  const next = mode === 'picker' ? 'Tap to choose.' : `Tap to switch to ${route === 'speaker' ? 'phone' : 'speaker'}.`;
  return (
    <>
      <CtrlButton
        icon={ROUTE_ICON[route]}
        label={`Audio output: ${caption}. ${next}`}
        caption={caption}
        on={route === 'speaker'}
        onPress={mode === 'picker' ? () => setChoosing(true) : toggle}
      />
      {choosing && <RouteSheet state={state} onClose={() => setChoosing(false)} />}
    </>
  );
}
