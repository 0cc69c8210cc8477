/*
 * Stacks an optional label, the children and an optional centred note on a translucent card, with
 * a gap of 10 between them.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { F } from '@/ui/tokens';
import { G, GR, GT } from '../rooms/lobby/gameLook';

interface EntryCardProps {
  /**
   * The `!!` turns an empty string into false, so no bare text lands in the View, where React
   * Native allows none.
   */
  label?: string;
  /** In small letters below. */
  note?: string;
  children: ReactNode;
}

/** One of the ways into a game. */
export const EntryCard = ({ label, note, children }: EntryCardProps) => (
  <View style={styles.card}>
    {!!label && <Text style={GT.label}>{label}</Text>}
    {children}
    {!!note && <Text style={styles.note}>{note}</Text>}
  </View>
);

const styles = StyleSheet.create({
  card: { gap: 10, padding: 14, borderRadius: GR.card, borderWidth: 1, borderColor: G.stroke, backgroundColor: 'rgba(22,37,44,0.86)' },
  note: { fontFamily: F.semi, fontSize: 12.5, lineHeight: 17, textAlign: 'center', color: G.muted },
});
