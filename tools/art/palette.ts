/** Colours of what the flame holds and wears; never orange, which is its own. */
export const MAW = '#5E1022';
export const TONGUE = '#FF5F7E';
export const PAPER = '#FFF6E3';
export const STEEL = '#33434C';
export const BLUE = '#1CB0F6';
export const PINK = '#FF4B8B';
export const GREEN = '#58CC02';
export const PURPLE = '#9B5CFF';
export const YELLOW = '#FFC93F';
export const RED = '#E8303A';
export const GOLD = '#FFD84A';
