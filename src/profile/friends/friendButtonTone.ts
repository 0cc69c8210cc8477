/*
 * Chooses the colours of a friend button from the relationship and the tone of its background,
 * reading them from the current theme.
 */
import type { RelationshipState } from '@/core/people/relationships';
import { makeThemed } from '@/ui/theme';

export type FriendButtonTone = 'light' | 'dark';

/**
 * Maps a tone to two keys of useLooks. The const assertions keep those keys literal, so a misspelt
 * one fails to compile.
 */
const looksFor = (tone: FriendButtonTone) =>
  tone === 'dark' ? ({ none: 'mainDark', standing: 'quietDark' } as const) : ({ none: 'main', standing: 'quiet' } as const);

const useLooks = makeThemed((c) => {
  // Shared by two cases: an incoming request on either tone, and mainDark, the button for a
  // stranger on a dark background.
  const hot = { fill: c.yellow, ledge: '#CC9F00', label: c.ink, outline: undefined };
  return {
    hot,
    main: { fill: c.primary, ledge: c.greenDark, label: c.onPrimary, outline: undefined },
    mainDark: hot,
    quiet: { fill: c.surface, ledge: c.border, label: c.textBody, outline: c.border },
    quietDark: { fill: 'rgba(255,255,255,0.12)', ledge: 'rgba(0,0,0,0.25)', label: c.white, outline: undefined },
  };
});

/** The loudest button is the one that answers somebody's request. */
export function useFriendButtonLook(state: RelationshipState, tone: FriendButtonTone) {
  const looks = useLooks();
  if (state === 'incoming') return looks.hot;
  // Every state other than 'incoming' and 'none' counts as standing. For example, 'friends' on
  // 'dark' gives quietDark, and on 'light' gives quiet.
  return looks[looksFor(tone)[state === 'none' ? 'none' : 'standing']];
}
