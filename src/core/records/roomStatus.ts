/**
 * Lists the room statuses and reads an untyped value as one, or null.
 */
export const ROOM_STATUSES = ['open', 'in_progress', 'ended', 'expired'] as const;

export type RoomStatus = (typeof ROOM_STATUSES)[number];

export const toRoomStatus = (value: unknown): RoomStatus | null =>
  ROOM_STATUSES.find((status) => status === value) ?? null;
