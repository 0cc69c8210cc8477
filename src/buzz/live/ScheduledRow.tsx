/*
 * Shows one planned event as a dashed row with its title, status and start. The same path is used
 * to test for a screen and to push it, so the row is disabled exactly when the test fails.
 */
import type { Href } from 'expo-router';
import { Text } from 'react-native';
import { istWhen } from '@/core/indiaClock';
import { hasScreen } from '@/nav/knownScreens';
import { pushOnce } from '@/nav/pushOnce';
import { fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F, minTouch, radius, typo } from '@/ui/tokens';
import { eventPath } from './livePaths';
import type { ScheduledEvent } from './liveRecords';

/**
 * The words depend on the status first and on the mode second.
 */
const statusOf = ({ status, mode }: ScheduledEvent): string => {
  // A pending online event therefore says 'In review', not 'Shows when live'. Any other status,
  // even an empty one, falls through to the mode.
  if (status === 'pending') return 'In review';
  // Online events get their own words because buzzEventVisibility doesn't list them as upcoming.
  return mode === 'online' ? 'Shows when live' : 'Scheduled';
};

/** An event that the reader has planned for the page. */
export function ScheduledRow({ event }: { event: ScheduledEvent }) {
  const styles = useStyles();
  const path = eventPath(event.id);
  return (
    <PressScale disabled={!hasScreen(path)} onPress={() => pushOnce(path as Href)} style={styles.row}>
      <Text {...fitOne(0.85, 1.3)} style={styles.title}>
        {event.title}
      </Text>
      <Text {...fitOne(0.85)} style={styles.meta}>
        {statusOf(event)} · {istWhen(event.starts_at)}
      </Text>
    </PressScale>
  );
}

const useStyles = makeStyles((c) => ({
  row: { minHeight: minTouch, gap: 2, paddingHorizontal: 14, paddingVertical: 10, borderRadius: radius.md, borderWidth: 1.5, borderStyle: 'dashed', borderColor: c.borderStrong },
  title: { fontFamily: F.heavy, fontSize: 15, color: c.text },
  meta: { ...typo.caption, color: c.textMuted },
}));
