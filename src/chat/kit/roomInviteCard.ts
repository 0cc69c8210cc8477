import type { ComponentType } from 'react';
import type { MessageMeta } from '@/core/records/message';

export interface RoomInviteCardProps {
  invite: NonNullable<MessageMeta['invite']>;
  mine: boolean;
}

let card: ComponentType<RoomInviteCardProps> | null = null;

/** The games bring the card of an invitation to a room. */
export const plugRoomInviteCard = (plugged: ComponentType<RoomInviteCardProps>): void => void (card = plugged);
export const roomInviteCard = (): typeof card => card;
