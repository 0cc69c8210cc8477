import { StyleSheet } from 'react-native';
import { MarkPulse } from '@/art/MarkPulse';
import { FocusScreen } from '@/ui/activity';

/** A moment, at most: then the phone plays what it has. */
export const PinLoading = ({ tint }: { tint: string }) => (
  <FocusScreen statusBar="dark" style={[styles.screen, { backgroundColor: tint }]}>
    <MarkPulse size={44} label="Loading today's game" />
  </FocusScreen>
);

const styles = StyleSheet.create({ screen: { alignItems: 'center', justifyContent: 'center' } });
