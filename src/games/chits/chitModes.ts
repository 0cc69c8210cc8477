export const CHIT_MODES = ['kqtp', 'sitarama', 'fourchits', 'jodi', 'mayhem'] as const;
export type ChitMode = (typeof CHIT_MODES)[number];

export const isChitMode = (value: unknown): value is ChitMode => CHIT_MODES.some((mode) => mode === value);

/** What a mode is called among all games. */
export const chitGameId = (mode: ChitMode): string => (mode === 'fourchits' ? 'chits-four' : `chits-${mode}`);
