import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { FocusScreen } from '@/ui/activity';
import { C } from '@/ui/tokens';
import { Aurora } from '@/games/shell/Aurora';

/** The page of a pen game; its head keeps clear of the clock by itself. */
export function DuelPage({ children }: { children: ReactNode }) {
  return (
    <FocusScreen>
      <SafeAreaView edges={['left', 'right', 'bottom']} style={styles.page}>
        <Aurora palette="night" />
        {children}
      </SafeAreaView>
    </FocusScreen>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: C.night } });
