/** Where leaving a screen goes: back, or the whole stack gives way to the tabs. */
export const leaveTarget = (canGoBack: boolean): 'back' | 'tabs' => (canGoBack ? 'back' : 'tabs');
