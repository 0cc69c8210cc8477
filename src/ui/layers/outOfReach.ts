import type { ViewProps } from 'react-native';

/**
 * For what is covered or on a hidden page: screen readers pass it by, and in a browser the keyboard too. A phone would
 * drop a view that only lays out until it is covered, and rebuild all that lies in it each time that changes.
 */
export const outOfReach = (away: boolean): ViewProps => ({ 'aria-hidden': away, inert: away, collapsable: false }) as ViewProps;
