import { Pressable, StyleSheet, View } from 'react-native';
import { BrandLogo } from '@/art/BrandLogo';
import { IconChevronLeft } from '@/art/glyphs';
import { useAuthTheme } from './authTheme';
import { Ledge } from './Ledge';

interface AuthNavProps {
  onBack: () => void;
  backLabel?: string;
  gap?: number;
}

/** The top row of a form screen. */
export function AuthNav({ onBack, backLabel = 'Back', gap }: AuthNavProps) {
  const { dark, surface, text } = useAuthTheme();
  return (
    <View style={[styles.row, { marginBottom: gap }]}>
      <Pressable onPress={onBack} role="button" aria-label={backLabel} hitSlop={4}>
        {({ pressed }) => (
          <Ledge fill={surface} radius={22} offset={3} down={pressed}>
            <View style={styles.back}>
              <IconChevronLeft size={22} color={text} />
            </View>
          </Ledge>
        )}
      </Pressable>
      <BrandLogo size={28} on={dark ? 'dark' : 'light'} />
      <View style={styles.balance} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  back: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  balance: { width: 44 },
});
