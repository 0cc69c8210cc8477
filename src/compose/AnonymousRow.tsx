/*
 * Shows a switch that reads and writes `anonymous` in the post's shared `WritingStore`, so that
 * whatever else follows the store changes along with it.
 */
import { Text, View } from 'react-native';
import { useStore } from 'zustand';
import { Switch } from '@/ui/Switch';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles } from '@/ui/theme';
import { typo } from '@/ui/tokens';
import type { WritingStore } from './writing';

export function AnonymousRow({ writing }: { writing: WritingStore }) {
  const styles = useStyles();
  // Only this field is selected, so typing in the post doesn't render the row again.
  const anonymous = useStore(writing, (state) => state.anonymous);
  const set = (on: boolean) => {
    haptic.tick();
    // Zustand merges a partial change, so the text and the rest of the writing stay.
    writing.setState({ anonymous: on });
  };
  return (
    <View style={styles.row}>
      <View style={styles.words}>
        <Text style={styles.title}>Post anonymously</Text>
        <Text style={styles.note}>
          Shown as Anonymous. No names of teachers or classmates. Checked by moderators before it goes live.
        </Text>
      </View>
      <Switch value={anonymous} onValueChange={set} aria-label="Post anonymously" />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, gap: 2 },
  title: { ...typo.captionStrong, color: c.text },
  note: { ...typo.caption, color: c.textMuted },
}));
