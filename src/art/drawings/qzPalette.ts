/** Top and bottom of a body's gradient, and the ledge under it. */
export const QZ_PALETTE = {
  fire: ['#FFB020', '#FF4B1F'],
  fireRim: '#C2260E',
  fireCore: ['#FFF6C9', '#FFC23D'],
  ice: ['#CFF3FF', '#4FC3F7'],
  iceRim: '#1C8FC4',
  gold: ['#FFE36E', '#F5A400'],
  goldRim: '#B66F00',
  silver: ['#F4F8FB', '#9FB3C2'],
  silverRim: '#677D8C',
  bronze: ['#F6B57A', '#B8682E'],
  bronzeRim: '#7A3F14',
  red: ['#FF8A8A', '#F0353F'],
  redRim: '#A8121C',
  green: ['#8EE84A', '#45B000'],
  greenRim: '#2D7A00',
  blue: ['#7AD3FF', '#1C8FE6'],
  blueRim: '#0C5FA8',
  purple: ['#E3B5FF', '#A35CF0'],
  purpleRim: '#6A2BB0',
  pink: ['#FFB3D6', '#FF4F9A'],
  pinkRim: '#B81E62',
  navy: ['#4A5D6B', '#22303A'],
  navyRim: '#0E171D',
  teal: ['#7FF0D8', '#14B39A'],
  tealRim: '#0B7563',
} as const;

/**
 * White at just over half strength, so the colour beneath still shows through it.
 */
export const QZ_SHINE = 'rgba(255,255,255,0.55)';

/**
 * Rims drop out by their suffix: `ice` is a role and `iceRim` is not. A colour added to the
 * palette becomes a role by itself.
 */
export type QZRole = Exclude<keyof typeof QZ_PALETTE, `${string}Rim`>;
/**
 * `fireCore` is the one role with no rim of its own, so each role left here has a matching `Rim`
 * key.
 */
export type QZBodyRole = Exclude<QZRole, 'fireCore'>;
