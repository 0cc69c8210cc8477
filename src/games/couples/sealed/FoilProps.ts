/**
 * What both foils need: size, colour and a callback for opening.
 */
export interface FoilProps {
  width: number;
  height: number;
  /** #RRGGBB */
  color: string;
  onReveal: () => void;
}
