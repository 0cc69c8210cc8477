export type PostKind = 'roast' | 'text' | 'poll';

/** What a post can be, in the order in which the composer offers it. */
export const POST_KINDS: readonly { id: PostKind; label: string; hint: string }[] = [
  { id: 'roast', label: '🔥 Roast', hint: 'Roast a situation, not a person.' },
  { id: 'text', label: '💭 Thought', hint: 'Hot take? Relatable moment?' },
  { id: 'poll', label: '📊 Poll', hint: 'Ask the campus… (e.g. Best chai spot near college?)' },
];

/** For those who stare at the empty page. */
export const STARTERS: readonly string[] = [
  'Me at 2am: ',
  'Indian parents when ',
  'Nobody:\nAbsolutely nobody:\n',
  'POV: you ',
  'Hyderabad traffic be like ',
];

export const TEXT_MAX = 500;
export const POLL_OPTIONS_MAX = 4;
export const POLL_OPTION_LENGTH = 60;
