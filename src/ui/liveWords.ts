import type { ViewProps } from 'react-native';

/** For words that are read out when they change. A phone would drop a view that only lays out, and then nobody hears them. */
export const liveWords: ViewProps = { 'aria-live': 'polite', collapsable: false };
