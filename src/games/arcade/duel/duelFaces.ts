/*
 * Builds the record of id, mascot, photo and bot flag that stands for a player in a duel: a seat
 * on a shared phone, a person in a live room, the bot, or the phone's own user. The face of the
 * seat is the base that the last two of these fall back to or overwrite.
 */
import type { MascotId } from '@/art/mascot/mascotIds';
import { useSession } from '@/core/session/SessionProvider';
import { seatIdentity } from '../../rooms/lobby/seatIdentity';
import { guestPhoto } from '../../roster/guestPhoto';
import { photoOf } from '../../tabletop/photoOf';

export interface DuelFace {
  id: string;
  mascot: MascotId;
  photo?: string | null;
  bot?: boolean;
}

/** Whoever shares one's phone has the face of their seat. */
export const guestFace = (seat: number): DuelFace => ({ id: `seat-${seat + 1}`, mascot: seatIdentity(seat).mascot, photo: guestPhoto(seat) });

/** Somebody in a live room. */
export const faceOf = (person: Omit<DuelFace, 'mascot'> & Partial<DuelFace> | undefined, seat: number): DuelFace => {
  const guest = guestFace(seat);
  return person ? { id: person.id, photo: person.photo, bot: person.bot, mascot: person.mascot ?? guest.mascot } : guest;
};

export const BOT_FACE: DuelFace = { id: 'bot', mascot: '13-sarcastic', bot: true };

export function useOwnFace(): DuelFace {
  const { me } = useSession();
  // The spread comes first so that the session's id and photo win; without a session the photo is
  // empty too, not the guest's.
  return { ...guestFace(0), id: me?.id ?? 'me', photo: me && photoOf({ avatar: me.avatar_url, bot: false, name: me.username }) };
}
