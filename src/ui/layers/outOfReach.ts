import type { ViewProps } from 'react-native';

/** For what is covered or on a hidden page: screen readers pass it by, and in a browser the keyboard too. */
export const outOfReach = (away: boolean): ViewProps => ({ 'aria-hidden': away, inert: away }) as ViewProps;
