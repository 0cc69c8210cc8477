/** When the words and buttons over the media show. */

export interface ChromeState {
  visible: boolean;
  /** Open menus and sheets, which hold the chrome up. */
  pins: number;
}

export type ChromeAction = { type: 'mediaTap' | 'chromeTap' | 'page' } | { type: 'sheet'; open: boolean };

export const CHROME_INITIAL: ChromeState = { visible: true, pins: 0 };

export function chromeReducer(state: ChromeState, action: ChromeAction): ChromeState {
  if (action.type === 'mediaTap' && state.pins === 0) return { ...state, visible: !state.visible };
  const pins = action.type === 'sheet' ? Math.max(0, state.pins + (action.open ? 1 : -1)) : state.pins;
  return state.visible && pins === state.pins ? state : { visible: true, pins };
}
