/*
 * Keeps the one room now on screen and tells subscribers when it changes. Entering and leaving
 * both pass through `show`, which updates `current` before it emits, so a listener that asks
 * `roomOnScreen` gets the new answer.
 */
import { createListeners } from '@/core/createListeners';
import { onSignOutReset, runEach } from '@/core/session/signOutResets';

/** The live room that the user looks at. */
export interface OnScreenRoom {
  game: string;
  code: string;
  title: string;
  emoji: string;
}

export type RoomExit = 'left' | 'ended';

const changes = createListeners<{ room: OnScreenRoom | null; reason?: RoomExit }>();
let current: OnScreenRoom | null = null;

function show(room: OnScreenRoom | null, reason?: RoomExit): void {
  current = room;
  changes.emit({ room, reason });
}

export const roomOnScreen = (): OnScreenRoom | null => current;

export function reportRoomEnter(room: OnScreenRoom): void {
  // Reporting the same room again is silent, unless its title has changed.
  if (current?.code !== room.code || current.title !== room.title) show(room);
}

export function reportRoomExit(code: string, reason: RoomExit): void {
  // A late exit from a former room must not clear the one that has replaced it.
  if (current?.code === code) show(null, reason);
}

/** Returns the release. One listener that fails does not keep the others from hearing. */
export const onRoomOnScreen = (listener: (room: OnScreenRoom | null, reason?: RoomExit) => void): (() => void) =>
  changes.subscribe(({ room, reason }) => runEach([() => listener(room, reason)], 'room-on-screen'));

onSignOutReset(() => {
  current = null;
});
