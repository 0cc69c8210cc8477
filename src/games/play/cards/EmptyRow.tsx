/*
 * Insets a one-line note with a dice icon by the shared side margin, for places without content.
 */
import { StyleSheet, View } from 'react-native';
import { NoteRow } from './NoteRow';
import { SIDE } from './side';

export const EmptyRow = ({ text }: { text: string }) => (
  <View style={styles.row}>
    <NoteRow icon="dice" size={20} text={text} />
  </View>
);

const styles = StyleSheet.create({ row: { marginHorizontal: SIDE, marginBottom: 12 } });
