import { View } from 'react-native';
import { useSettingsStyles } from './settingsStyles';

/** Between two rows, from where their words begin. */
export const Divider = () => <View style={useSettingsStyles().divider} />;
