/**
 * What a browser may still do with a finger on a gesture: without it, nothing, so that a list can't
 * be scrolled from there. It goes into the gesture's settings because the detector's prop gets lost.
 */
export const withTouchAction = <Config extends object>(
  touchAction: 'manipulation' | 'pan-x' | 'pan-y' | 'auto',
  config: Config,
): Config => ({ ...config, touchAction });
