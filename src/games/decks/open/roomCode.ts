export const DECK_CODE_RE = /^[A-Z2-9]{6}$/;

/** A room's code, however it was typed. */
export const cleanRoomCode = (text: string): string => text.toUpperCase().replace(/[^A-Z2-9]/g, '').slice(0, 6);
