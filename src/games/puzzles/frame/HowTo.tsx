/*
 * Shows the rules of a puzzle in a bottom sheet. The title sits in the sheet's head, the rules
 * scroll below it, and the button stands outside the scrolling part. `onClose` goes to the sheet's
 * hook, and the button closes through that same sheet.
 */
import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { Emoji } from '@/art/Emoji';
import { Button3D } from '@/ui/Button3D';
import { BottomSheet } from '@/ui/layers/BottomSheet';
import { useDraggedSheet } from '@/ui/layers/useDraggedSheet';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';

export interface HowToRow {
  icon: string;
  /**
   * Doubles as the React key of its row, so no two rows of one sheet may have the same text.
   */
  text: string;
}

interface HowToProps {
  title: string;
  rows: readonly HowToRow[];
  /**
   * Must be a six-digit hex colour: the tiles append "26" to it as alpha, 38 of 255, or about 15%.
   * A colour name or an rgba() value would give no valid colour.
   */
  accent: string;
  /**
   * Stands between the rules and the foot, and scrolls with them.
   */
  example?: ReactNode;
  /** Under the rules. */
  foot: string;
  onClose: () => void;
}

export function HowTo({ title, rows, accent, example, foot, onClose }: HowToProps) {
  const styles = useStyles();
  const sheet = useDraggedSheet(onClose);
  return (
    <BottomSheet
      sheet={sheet}
      closeLabel="Close how to play"
      head={
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      }
    >
      <ScrollView style={styles.scroll} contentContainerStyle={styles.body} showsVerticalScrollIndicator={false}>
        {rows.map(({ icon, text }) => (
          <View key={text} style={styles.row}>
            <View style={[styles.tile, { backgroundColor: `${accent}26` }]}>
              <Emoji e={icon} size={26} />
            </View>
            <Text style={styles.text}>{text}</Text>
          </View>
        ))}
        {example}
        <Text style={styles.foot}>{foot}</Text>
      </ScrollView>
      {/* Large text may need more room than there is; the way in stays in sight. */}
      <Button3D label="Let’s go" size="lg" onPress={sheet.close} style={styles.start} />
    </BottomSheet>
  );
}

/**
 * `scroll` doesn't grow, so a short list leaves no empty space, but it may shrink, so a long one
 * scrolls rather than pushing the button out.
 */
const useStyles = makeStyles((c) => ({
  title: { paddingHorizontal: 20, paddingBottom: 12, fontFamily: F.display, fontSize: 24, color: c.text },
  scroll: { flexGrow: 0, flexShrink: 1 },
  body: { gap: 12, paddingHorizontal: 20, paddingBottom: 12 },
  start: { marginHorizontal: 20, marginBottom: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  tile: { width: 46, height: 46, alignItems: 'center', justifyContent: 'center', borderRadius: 14 },
  text: { flex: 1, fontFamily: F.semi, fontSize: 15, lineHeight: 21, color: c.textBody },
  foot: { marginVertical: 4, fontFamily: F.semi, fontSize: 13, lineHeight: 18, textAlign: 'center', color: c.textMuted },
}));
