/** How squads work. */
export const SQUAD_STEPS = [
  { n: '1', emoji: '🛋️', title: 'Make a squad', body: 'One tap. You get a squad with a fun name and a code.' },
  { n: '2', emoji: '📲', title: 'Invite friends', body: 'Send it in Quipzy or on WhatsApp. Up to 8 of you.' },
  { n: '3', emoji: '🎮', title: 'Hop between games together', short: 'Play together', body: 'Anyone picks a game, everyone gets a Join button. Game over? Pick the next one.' },
] as const;
