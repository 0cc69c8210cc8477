import { create } from 'zustand';

/** How high the dock over the tab bar is, and how far up the screen a card over them reaches; 0 while there is none. */
export const useDockSpace = create(() => ({ height: 0, card: 0 }));
