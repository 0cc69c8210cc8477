type CouplesArtKind = 'cards' | 'choose' | 'daily' | 'know' | 'likely' | 'truth' | 'night' | 'date' | 'fantasy' | 'cups' | 'match' | 'scratch';

const KEYS: Record<CouplesArtKind, readonly string[]> = {
  cards: ['cards', 'memory'],
  choose: ['choose-one', 'together', 'thisthat', 'start'],
  daily: ['daily', 'lovelang'],
  know: ['kitna', 'finish'],
  likely: ['likely', 'never'],
  truth: ['truth', 'dares'],
  night: ['raat', 'deeptalk'],
  date: ['date-night', 'dates', 'ratedate'],
  fantasy: ['fantasy', 'future', 'future-map', 'futuremap'],
  cups: ['cups', 'cup-roulette', 'cuproulette'],
  match: ['envelope', 'heartbeat'],
  scratch: ['scratch', 'emoji'],
};

/** Which of the couples' twelve figures stands for a game, by the last piece of its link. */
export const COUPLES_ART_KINDS: ReadonlyMap<string, CouplesArtKind> = new Map(
  Object.entries(KEYS).flatMap(([kind, keys]) => keys.map((key): [string, CouplesArtKind] => [key, kind as CouplesArtKind])),
);

/** Each figure is the drawing of the game that it was made for. */
export const COUPLES_FIGURES: Record<CouplesArtKind, string> = {
  cards: 'couples-cards',
  choose: 'couples-choose',
  daily: 'couples-daily',
  know: 'couples-kitna',
  likely: 'couples-likely',
  truth: 'couples-truth',
  night: 'couples-raat',
  date: 'couples-date-night',
  fantasy: 'couples-fantasy',
  cups: 'couples-cups',
  match: 'couples-envelope',
  scratch: 'couples-scratch',
};

const keyOfId = (id: string | null | undefined) => {
  const key = id?.startsWith('couples-') ? id.slice('couples-'.length) : '';
  return COUPLES_ART_KINDS.has(key) ? key : null;
};

/** The couples' game that an id or a link names; the link speaks first. */
export function couplesArtKey(id?: string | null, link?: string | null): string | null {
  const path = (link ?? '').split(/[?#]/, 1)[0]!;
  const piece = /^\/couples\/([^/]+)\/?$/.exec(path)?.[1];
  if (!piece) return keyOfId(id);
  const game = piece === 'start' ? /[?&]game=([a-z-]+)(?=[&#]|$)/.exec(link ?? '')?.[1] : undefined;
  if (game && COUPLES_ART_KINDS.has(game)) return game;
  return COUPLES_ART_KINDS.has(piece) ? piece : null;
}
