import type { ViewProps } from 'react-native';

/** For what helps with writing: in a browser a click there would take the caret from the field. */
export const keepsFocus = { onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault() } as ViewProps;
