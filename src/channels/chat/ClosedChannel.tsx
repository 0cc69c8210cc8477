import { StyleSheet, View } from 'react-native';
import { Empty } from '@/ui/Empty';
import { leaveToGroups } from '../channelScreens';

/** In place of a group that the user may not see; `why` is what the server says. */
export const ClosedChannel = ({ why }: { why: string }) => (
  <View style={styles.middle}>
    <Empty rasa="karuna" title="This group is closed to you" body={why} action={{ label: 'See other groups', onPress: leaveToGroups }} />
  </View>
);

const styles = StyleSheet.create({ middle: { flex: 1, justifyContent: 'center' } });
