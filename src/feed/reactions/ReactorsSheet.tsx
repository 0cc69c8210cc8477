/*
 * Shows the people who reacted to a post in a bottom sheet, with one tab for all and one for each
 * kind that has a count. `useReactors` holds the chosen tab, the counts and the loaded page; the
 * sheet only draws them and calls `select` and `more`. The end of the list and the Retry button
 * both lead to `more`, so a failed page is asked for again in the same way as a new one. Closing
 * goes through the frame from `useDraggedSheet`, also when a row opens a profile.
 */
import { ActivityIndicator, Pressable, Text, useWindowDimensions, View } from 'react-native';
import { POST_REACTIONS, REACTION_META } from '@/core/posts/reactionRules';
import { openProfile } from '@/profile/openProfile';
import { BottomSheet } from '@/ui/layers/BottomSheet';
import { useDraggedSheet } from '@/ui/layers/useDraggedSheet';
import { compact } from '@/ui/format';
import { haptic } from '@/ui/touch/haptic';
import { RecyclingList } from '@/ui/RecyclingList';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { ReactionIcon } from '../ReactionIcon';
import { Row } from './ReactorRow';
import { type ReactorCounts, type ReactorsTab, reactorKey, useReactors } from './useReactors';

interface ReactorsSheetProps {
  postId: string;
  initial?: ReactorsTab;
  /** Shown until the server has counted. */
  fallbackCounts: ReactorCounts;
  onClose: () => void;
}

/**
 * Fixes the order of the tabs: "all" first, then the kinds as `POST_REACTIONS` lists them.
 */
const TABS: readonly ReactorsTab[] = ['all', ...POST_REACTIONS];
const MAX_HEIGHT = 620;

/** Who reacted to a post. */
export function ReactorsSheet({ postId, initial = 'all', fallbackCounts, onClose }: ReactorsSheetProps) {
  const styles = useStyles();
  const { textMuted } = useColors();
  const window = useWindowDimensions();
  const frame = useDraggedSheet(onClose);
  const { tab, counts, page, select, more } = useReactors(postId, initial, fallbackCounts);

  // Both steps wait in the `closeThen` callback: first the owner learns that the sheet is gone,
  // then the profile opens. The other way round, the profile would open while the owner still
  // counts the sheet as open.
  const visit = (username: string) =>
    frame.closeThen(() => {
      onClose();
      openProfile(username);
    });
  const { users, loading, error } = page;
  // Loading comes before an error, so the spinner replaces Retry during a new attempt. Retry needs
  // at least one loaded row; with an empty list the error shows as the list's own text instead.
  const footer = loading ? (
    <ActivityIndicator color={textMuted} style={styles.footer} />
  ) : error && users.length > 0 ? (
    <Pressable role="button" onPress={more} style={styles.footer}>
      <Text style={styles.retry}>Retry</Text>
    </Pressable>
  ) : null;

  // The height is 72% of the window up to 620: a window of 800 gives 576, one of 900 would give
  // 648 and is capped. `key={tab}` mounts a new list for each tab, so a scroll position isn't
  // carried over. Rows show their kind only under "all", where it can differ.
  return (
    <BottomSheet
      sheet={frame}
      closeLabel="Close reactions"
      head={
        <>
          <Text role="heading" style={styles.title}>
            Reactions
          </Text>
          <View role="tablist" style={styles.tabs}>
            {TABS.filter((each) => each === 'all' || (counts[each] ?? 0) > 0).map((each) => {
              // A kind without a count, or with 0, was filtered out above. "all" stays even then
              // and shows 0, so the row of tabs is never empty.
              const count = compact(counts[each] ?? 0);
              const selected = each === tab;
              return (
                <Pressable
                  key={each}
                  role="tab"
                  aria-selected={selected}
                  aria-label={`${each === 'all' ? 'All' : REACTION_META[each].label}, ${count}`}
                  hitSlop={4}
                  onPress={() => {
                    // Pressing the open tab again gives no tick and doesn't select it a second
                    // time.
                    if (selected) return;
                    haptic.tick();
                    select(each);
                  }}
                  style={[styles.tab, selected && styles.selected]}
                >
                  {each === 'all' ? (
                    <Text style={[styles.tabText, selected && styles.selectedText]}>All</Text>
                  ) : (
                    <ReactionIcon r={each} size={20} />
                  )}
                  <Text style={[styles.tabText, selected && styles.selectedText]}>{count}</Text>
                </Pressable>
              );
            })}
          </View>
        </>
      }
      style={{ height: Math.min(MAX_HEIGHT, 0.72 * window.height) }}
    >
      <View style={styles.fill}>
        <RecyclingList
          testID="reactors"
          key={tab}
          data={users}
          keyExtractor={reactorKey}
          renderItem={({ item }) => <Row u={item} onPress={visit} showType={tab === 'all'} />}
          onEndReached={more}
          onEndReachedThreshold={0.5}
          ListEmptyComponent={
            loading ? null : <Text style={styles.empty}>{error ? 'Could not load reactions.' : 'No reactions yet.'}</Text>
          }
          ListFooterComponent={footer}
        />
      </View>
    </BottomSheet>
  );
}

/**
 * `footer` serves the spinner and Retry alike, so the list's end keeps a minimum height of 56 when
 * one replaces the other. Tabs wrap onto a second line when they don't fit.
 */
const useStyles = makeStyles((c) => ({
  fill: { flex: 1 },
  title: { ...typo.title3, marginTop: 4, marginHorizontal: 16, color: c.text },
  tabs: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  tab: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
    borderRadius: radius.pill,
    backgroundColor: c.surface2,
  },
  selected: { backgroundColor: c.greenSoft },
  tabText: { fontFamily: F.heavy, fontSize: 13.5, color: c.textMuted },
  selectedText: { color: c.onGreenSoft },
  footer: { minHeight: 56, alignItems: 'center', justifyContent: 'center' },
  retry: { fontFamily: F.heavy, fontSize: 15, color: c.link },
  empty: { paddingVertical: 40, textAlign: 'center', fontFamily: F.medium, fontSize: 15, color: c.textMuted },
}));
