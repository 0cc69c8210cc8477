import { create } from 'zustand';

/** How high the dock over the tab bar is; 0 while there is none. */
export const useDockSpace = create(() => ({ height: 0 }));
