/*
 * The top bar of a composer, with a close button and a title fitted to one line; it keeps no state
 * and hands the press to onClose.
 */
import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { minTouch, typo } from '@/ui/tokens';

export function ComposeHeader({ title, onClose }: { title: string; onClose: () => void }) {
  const styles = useStyles();
  const { top } = useSafeAreaInsets();
  // Here the inset is added to, so the bar stays 4 clear of it: 47 gives 51, and 0 still gives 4.
  return (
    <View style={[styles.bar, { paddingTop: top + 4 }]}>
      <PressScale aria-label="Close" onPress={onClose} style={styles.close}>
        <Icon name="close" size={24} weight="bold" />
      </PressScale>
      <Text {...fitOne()} accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
    </View>
  );
}

/**
 * The close button has a fixed size and the title takes the rest of the row, so a long title is
 * fitted into that width instead of pushing the button out.
 */
const useStyles = makeStyles((c) => ({
  bar: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 8, paddingBottom: 4 },
  close: { width: minTouch, height: minTouch, alignItems: 'center', justifyContent: 'center' },
  title: { ...typo.title3, flex: 1, color: c.text },
}));
