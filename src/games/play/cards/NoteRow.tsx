/*
 * Sets an icon beside a column of text in a rounded box, with an optional title above and optional
 * children below. The box has no outer margin of its own, so whoever uses it decides where it
 * stands, as `SafeNote` and `GridEmpty` do with a wrapping view.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { QZIcon, type QZIconName } from '@/art/QZIcon';
import { dense } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';

interface NoteRowProps {
  icon: QZIconName;
  size: number;
  title?: string;
  text: string;
  /**
   * Drawn under the text in the same column, so it lines up with the words and not with the icon.
   */
  children?: ReactNode;
}

/** A quiet word between games. */
export function NoteRow({ icon, size, title, text, children }: NoteRowProps) {
  const styles = useStyles();
  return (
    <View style={styles.box}>
      <QZIcon name={icon} size={size} />
      <View style={styles.words}>
        {title && (
          <Text {...dense} style={styles.title}>
            {title}
          </Text>
        )}
        <Text {...dense} style={styles.text}>
          {text}
        </Text>
        {children}
      </View>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  box: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 14, borderRadius: radius.lg, backgroundColor: c.surface },
  words: { flex: 1, gap: 2 },
  title: { fontFamily: F.heavy, fontSize: 14.5, lineHeight: 19, color: c.text },
  text: { fontFamily: F.semi, fontSize: 13, lineHeight: 18, color: c.textMuted },
}));
