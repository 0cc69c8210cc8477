/*
 * A padded, rounded box in the theme's surface colour for other content.
 */
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { makeStyles } from './theme';
import { radius } from './tokens';

/**
 * The caller's style comes last and can override any of the card's own.
 */
export function Card({ children, style }: { children?: ReactNode; style?: StyleProp<ViewStyle> }) {
  const styles = useStyles();
  return <View style={[styles.card, style]}>{children}</View>;
}

/**
 * The bottom border is 5 against 2 elsewhere, which makes the card look raised.
 */
const useStyles = makeStyles((c) => ({
  card: {
    padding: 16,
    borderRadius: radius.lg,
    borderWidth: 2,
    borderBottomWidth: 5,
    borderColor: c.border,
    backgroundColor: c.surface,
  },
}));
