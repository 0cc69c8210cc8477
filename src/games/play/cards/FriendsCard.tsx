import { StyleSheet, View } from 'react-native';
import { NoteRow } from './NoteRow';
import { SIDE } from './side';

/** What friends are playing. */
export const FriendsCard = () => (
  <View style={styles.row}>
    <NoteRow icon="crowd" size={22} text="No friend rooms right now. Pick a live game below and share the code." />
  </View>
);

const styles = StyleSheet.create({ row: { marginHorizontal: SIDE, marginBottom: 14 } });
