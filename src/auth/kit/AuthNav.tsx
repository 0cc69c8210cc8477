/*
 * Lays out a back button, the logo and an empty box in a row. That box is as wide as the button's
 * content, 44, and holds the logo near the middle; without it, space-between would push the logo
 * to the right edge.
 */
import { StyleSheet, View } from 'react-native';
import { BrandLogo } from '@/art/BrandLogo';
import { useAuthTheme } from './authTheme';
import { BackButton } from './BackButton';

interface AuthNavProps {
  onBack: () => void;
  backLabel?: string;
  gap?: number;
}

/** The top row of a form screen. */
export function AuthNav({ onBack, backLabel = 'Back', gap }: AuthNavProps) {
  const { dark } = useAuthTheme();
  return (
    <View style={[styles.row, { marginBottom: gap }]}>
      <BackButton label={backLabel} onPress={onBack} />
      <BrandLogo size={28} on={dark ? 'dark' : 'light'} />
      <View style={styles.balance} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  balance: { width: 44 },
});
