/*
 * Shows the list of past calls, with placeholders while it loads and a friendly note when it is
 * empty. The calls come from the server; if that fails and there is no data, they are pieced
 * together from the chat inbox, so an error never gets a screen of its own.
 */
import { View } from 'react-native';
import { useLoad } from '@/core/cache/useLoad';
import { useDmInbox } from '@/core/chat/dmInbox';
import { Api } from '@/core/rest/Api';
import { useNavContent } from '@/nav/useNavContent';
import { FocusScreen } from '@/ui/activity';
import { Empty } from '@/ui/Empty';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { goBack } from '@/ui/goBack';
import { RecyclingList } from '@/ui/RecyclingList';
import { RefreshControl } from '@/ui/RefreshControl';
import { Skeleton } from '@/ui/Skeleton';
import { makeStyles, useColors } from '@/ui/theme';
import { radius } from '@/ui/tokens';
import { callsFromInbox } from './callHistory';
import { CallRow } from './CallRow';

/**
 * Declared outside the screen, so the list gets the same component on every render.
 */
const Gap = () => <View style={{ height: 8 }} />;

/** Everybody who called, or was called. */
export function CallsScreen() {
  const styles = useStyles();
  const top = useHeaderSpace();
  const { green } = useColors();
  const { data, error, refreshing, refresh } = useLoad('dm:calls', Api.dmCalls);
  const conversations = useDmInbox((state) => state.convs);
  // Null means still loading. Data wins, even if there is an error beside it; with an error and no
  // data the inbox stands in, which gives an empty list if it holds no calls.
  const calls = data ?? (error === null ? null : callsFromInbox(conversations));
  // Counts as having content from the moment the placeholders give way, even for an empty list.
  useNavContent('calls', calls !== null);
  return (
    <FocusScreen style={styles.screen}>
      {calls ? (
        <RecyclingList
          data={calls}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => <CallRow e={item} />}
          ItemSeparatorComponent={Gap}
          refreshControl={<RefreshControl refreshing={refreshing} onRefresh={() => void refresh()} color={green} progressViewOffset={top} />}
          ListEmptyComponent={
            <Empty
              emoji="📞"
              title="No calls yet"
              body="Call a friend from any chat. Your calls show up here, missed ones too."
              action={{ label: 'Open messages', onPress: () => goBack('/friends') }}
            />
          }
          contentContainerStyle={{ paddingTop: top, paddingHorizontal: 18, paddingBottom: 60 }}
        />
      ) : (
        <View aria-busy aria-label="Loading" style={[styles.waiting, { paddingTop: top }]}>
          {[1, 2, 3, 4, 5].map((n) => (
            <Skeleton key={n} h={72} r={radius.lg} />
          ))}
        </View>
      )}
      <GlassHeader title="Calls" subtitle="Voice & video with friends" />
    </FocusScreen>
  );
}

/**
 * The list and the placeholders both start below the header, by the `top` padding, because the
 * header is drawn over them.
 */
const useStyles = makeStyles((c) => ({
  screen: { flex: 1, backgroundColor: c.bg },
  waiting: { gap: 10, paddingHorizontal: 18 },
}));
