/*
 * Sets a title and its count on one row and pushes any `children` to the far end.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { rmFor } from '../profilePalette';

interface BuzzRowHeadProps {
  title: string;
  count: string;
  children?: ReactNode;
}

/**
 * The count is nested inside the heading's text, so both share a baseline and are announced
 * together as one heading.
 */
export function BuzzRowHead({ title, count, children }: BuzzRowHeadProps) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <Text role="heading" maxFontSizeMultiplier={1.4} style={styles.title}>
        {title} <Text style={styles.count}>{count}</Text>
      </Text>
      {children}
    </View>
  );
}

const useStyles = makeStyles((_, scheme) => {
  const rm = rmFor(scheme);
  return {
    row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    title: { fontFamily: F.black, fontSize: 15, color: rm.text },
    count: { fontFamily: F.bold, fontSize: 12, color: rm.sub },
  };
});
