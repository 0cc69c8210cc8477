import { useWindowDimensions } from 'react-native';

/** Whether a phone is too narrow for all faces beside the squad's name. */
export const useCramped = (): boolean => useWindowDimensions().width < 420;
