/*
 * Renders one tab's requests as a list whose rows differ by kind: friends get a row with answers
 * or a cancel button, anonymous leaderboard requests get their own. The page loads nothing itself;
 * items, errors and refreshing all come from its caller. When there are no items, it shows
 * placeholders while loading, then either the error or a text that suits the tab.
 */
import { View } from 'react-native';
import { rasaForError } from '@/art/mascot/Mascot';
import { Empty } from '@/ui/Empty';
import { RecyclingList } from '@/ui/RecyclingList';
import { RefreshControl } from '@/ui/RefreshControl';
import { Skeleton } from '@/ui/Skeleton';
import { makeStyles } from '@/ui/theme';
import { radius } from '@/ui/tokens';
import { DOUBLE_TAP_MS, useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { AnonRow, RequestRow } from './RequestRows';
import { requestKey, type RequestItem, type RequestTab } from './requestRules';

interface RequestPageProps {
  tab: RequestTab;
  /**
   * Their number is also the key for the touch guard, so a change that leaves the count as it was
   * doesn't set it off.
   */
  items: RequestItem[];
  /** Of the friend list, while nothing of it is known. */
  loading: boolean;
  /**
   * Shown as the body of the error state, but only when the list is empty and not loading; with
   * rows present it isn't seen here.
   */
  error: string | null;
  onRetry: () => void;
  refreshing: boolean;
  onRefresh: () => void;
  /**
   * Reaches the anonymous rows only; friend rows are given no callback.
   */
  onCancelled: (handle: string) => void;
  bottom: number;
}

/** One of the two lists. */
export function RequestPage({ tab, items, loading, error, onRetry, refreshing, onRefresh, onCancelled, bottom }: RequestPageProps) {
  // The next request moves up under the finger that has answered one.
  const pointerEvents = useArrivalTouch(String(items.length), DOUBLE_TAP_MS);
  return (
    <RecyclingList
      style={{ pointerEvents }}
      data={items}
      keyExtractor={requestKey}
      getItemType={({ kind }) => kind}
      renderItem={({ item }) =>
        item.kind === 'friend' ? (
          <RequestRow friend={item.friend} sent={tab === 'sent'} />
        ) : (
          <AnonRow request={item.request} onCancelled={onCancelled} />
        )
      }
      ListEmptyComponent={loading ? <Placeholders /> : <NoRequests tab={tab} error={error} onRetry={onRetry} />}
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
      contentContainerStyle={{ paddingTop: 8, paddingBottom: bottom }}
    />
  );
}

/**
 * Three blocks as tall as a row's minimum height of 72, so little moves when the requests arrive.
 */
function Placeholders() {
  const styles = useStyles();
  return (
    <View style={styles.placeholders}>
      {[0, 1, 2].map((i) => (
        <Skeleton key={i} h={72} r={radius.lg} />
      ))}
    </View>
  );
}

/**
 * The error is checked first, because an empty list after a failure doesn't mean that there are no
 * requests. Only then does the tab choose the text.
 */
function NoRequests({ tab, error, onRetry }: Pick<RequestPageProps, 'tab' | 'error' | 'onRetry'>) {
  if (error !== null) {
    return <Empty rasa={rasaForError(error)} title="Couldn't load requests" body={error} action={{ label: 'Try again', onPress: onRetry }} />;
  }
  if (tab === 'sent') return <Empty emoji="🕊️" title="Nothing pending" body="Requests you send show up here until they accept." />;
  return (
    <Empty
      emoji="📭"
      title="No requests yet"
      body="When someone wants to be friends, they land here. Go roast something and get noticed."
    />
  );
}

const useStyles = makeStyles(() => ({ placeholders: { gap: 12, paddingHorizontal: 16, paddingTop: 8 } }));
