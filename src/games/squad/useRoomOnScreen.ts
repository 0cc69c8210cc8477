/*
 * Re-renders its component when onRoomOnScreen reports a new roomOnScreen value.
 */
import { useSyncExternalStore } from 'react';
import { onRoomOnScreen, roomOnScreen } from '../saves/roomOnScreen';

export const useRoomOnScreen = () => useSyncExternalStore(onRoomOnScreen, roomOnScreen, roomOnScreen);
