import { avatarFor } from '@/core/rest/Api';

/** Four who can't be taken for each other. */
const GUESTS = ['Kabir', 'Meera', 'Rohan', 'Isha'] as const;

/** The picture of whoever plays on somebody else's phone, by seat. */
export const guestPhoto = (seat: number): string => avatarFor(GUESTS[seat % GUESTS.length]!);
