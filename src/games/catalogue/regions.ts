/** Whose films and songs a game is about. */
export const REGIONS = [
  { id: 'all', label: 'All', emoji: '✨' },
  { id: 'bollywood', label: 'Hindi', emoji: '🎬' },
  { id: 'tollywood', label: 'Telugu', emoji: '🎬' },
  { id: 'kollywood', label: 'Tamil', emoji: '🎬' },
  { id: 'hollywood', label: 'English', emoji: '🍿' },
  { id: 'party', label: 'Party', emoji: '🥳' },
] as const;
