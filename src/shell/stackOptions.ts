/** How stacked screens arrive. */

export const STACK_PUSH_MS = 280;

export const STACK_PUSH = {
  animation: 'ios_from_right',
  animationDuration: STACK_PUSH_MS,
  gestureEnabled: true,
  fullScreenGestureEnabled: true,
} as const;

/** A post grows out of its card: the screen itself brings the movement. */
export const POST_DETAIL_OPTIONS = { animation: 'none' } as const;

export const DARK_FADE = {
  contentStyle: { backgroundColor: '#0B0C11' },
  animation: 'fade_from_bottom',
} as const;

/** Rooms are dark in every scheme, also while their code is on its way. */
export const ROOM_OPTIONS = { contentStyle: { backgroundColor: '#0A1215' } } as const;

/** It lies over the screen that opened it, and brings its own movement. */
export const MEDIA_VIEWER_OPTIONS = {
  presentation: 'transparentModal',
  animation: 'none',
  gestureEnabled: false,
  contentStyle: { backgroundColor: 'transparent' },
} as const;
