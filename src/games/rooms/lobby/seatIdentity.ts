import type { MascotId } from '@/art/mascot/mascotIds';

/** Who sits where can be told by colour, by shape and by face. */

export const SEAT_COLORS = [
  '#FF9600', '#1CB0F6', '#CE82FF', '#58CC02', '#FF4B4B', '#FFC800', '#00CDBC', '#FF86D0', '#2B70C9', '#A5ED6E', '#B66E28', '#E5E5E5',
] as const;
export const SEAT_COLOR_NAMES = [
  'Orange', 'Blue', 'Purple', 'Green', 'Red', 'Yellow', 'Teal', 'Pink', 'Navy', 'Lime', 'Brown', 'Silver',
] as const;
export const SEAT_GLYPHS = ['▲', '●', '■', '◆', '★', '♥', '✚', '▼', '◀', '▶', '♣', '♠'] as const;
export const SEAT_SHAPES = [
  'triangle', 'circle', 'square', 'diamond', 'star', 'heart', 'cross', 'down triangle', 'left arrow', 'right arrow', 'club', 'spade',
] as const;
export const SEAT_MASCOTS: readonly MascotId[] = [
  '03-grinning', '14-confident', '05-winking', '02-starstruck', '07-laughing', '19-bold-happy', '13-sarcastic', '12-surprised', '09-angry', '08-sad',
];

export interface SeatIdentity {
  seat: number;
  color: string;
  glyph: string;
  mascot: MascotId;
  name: string;
}

const turned = (seat: number, count: number) => ((Math.floor(seat) % count) + count) % count;

/** Colours and shapes return after twelve seats, faces after ten. */
export function seatIdentity(seat: number): SeatIdentity {
  const i = turned(seat, SEAT_COLORS.length);
  return {
    seat,
    color: SEAT_COLORS[i]!,
    glyph: SEAT_GLYPHS[i]!,
    mascot: SEAT_MASCOTS[turned(seat, SEAT_MASCOTS.length)]!,
    name: `${SEAT_COLOR_NAMES[i]} ${SEAT_SHAPES[i]}`,
  };
}

/** Whoever is named twice keeps the first seat. */
export function seatIdentities(ids: readonly string[]): Map<string, SeatIdentity> {
  const seats = new Map<string, SeatIdentity>();
  ids.forEach((id, seat) => {
    if (!seats.has(id)) seats.set(id, seatIdentity(seat));
  });
  return seats;
}

export const emojisClash = (list: readonly string[]): boolean => new Set(list).size < list.length;
