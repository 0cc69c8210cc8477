import { StyleSheet, View } from 'react-native';
import { NoteRow } from './NoteRow';
import { SIDE } from './side';

/** What the points are, and what they are not. */
export const SafeNote = () => (
  <View style={styles.row}>
    <NoteRow icon="shield" size={24} title="Office-safe by default" text="Points are social XP only: never money, never paid entry." />
  </View>
);

const styles = StyleSheet.create({ row: { marginHorizontal: SIDE, marginTop: 12, marginBottom: 8 } });
