/** Calls are drawn in white on their dark pictures, whatever the app's scheme is. */
export const CALL = {
  base: '#0A1214',
  ink: '#0E1A1F',
  white: '#FFFFFF',
  dim: 'rgba(255,255,255,0.75)',
  faint: 'rgba(255,255,255,0.6)',
  glass: 'rgba(255,255,255,0.16)',
  panel: 'rgba(10,18,20,0.72)',
  card: '#1B2A2E',
  red: '#F23B3B',
  green: '#22C55E',
} as const;
