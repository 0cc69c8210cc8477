import { objectOf, text } from '@/core/records/readers';
import type { RoomStatusInfo } from './roomRecords';

const GONE = ['has ended', 'room has closed', 'room not found', 'no longer active', 'invite expired'];

/** Whether a request failed because there is no such room any more. */
export function isRoomGoneError(error: unknown): boolean {
  const { status, message } = objectOf(error);
  const words = text(message).toLowerCase();
  return status === 410 || GONE.some((gone) => words.includes(gone));
}

/** Whoever played in a room may still see how it ended. */
export const roomGateClosed = (info: Pick<RoomStatusInfo, 'status' | 'member'> | null | undefined): boolean =>
  info?.status === 'expired' || (info?.status === 'ended' && !info.member);
