import { View } from 'react-native';
import { useSettingsStyles } from '@/ui/settingsStyles';

/** Between two rows, from where their words begin; those without a tile begin at the left. */
export function Divider({ full = false }: { full?: boolean }) {
  const { divider, dividerFull } = useSettingsStyles();
  return <View style={[divider, full && dividerFull]} />;
}
