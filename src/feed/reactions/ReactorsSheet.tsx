import { ActivityIndicator, Pressable, Text, useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { POST_REACTIONS, REACTION_META } from '@/core/posts/reactionRules';
import { openProfile } from '@/profile/openProfile';
import { compact } from '@/ui/format';
import { haptic } from '@/ui/touch/haptic';
import { OverlayModal } from '@/ui/layers/overlay';
import { RecyclingList } from '@/ui/RecyclingList';
import { SheetGrabber } from '@/ui/layers/SheetGrabber';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { ReactionIcon } from '../ReactionIcon';
import { useSlidingSheet } from '../useSlidingSheet';
import { Row } from './ReactorRow';
import { type ReactorCounts, type ReactorsTab, reactorKey, useReactors } from './useReactors';

interface ReactorsSheetProps {
  postId: string;
  initial?: ReactorsTab;
  /** Shown until the server has counted. */
  fallbackCounts: ReactorCounts;
  onClose: () => void;
}

const TABS: readonly ReactorsTab[] = ['all', ...POST_REACTIONS];
const MAX_HEIGHT = 620;
const PROFILE_DELAY_MS = 210;

/** Who reacted to a post. */
export function ReactorsSheet({ postId, initial = 'all', fallbackCounts, onClose }: ReactorsSheetProps) {
  const styles = useStyles();
  const { textMuted } = useColors();
  const window = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const { shown, close, calm } = useSlidingSheet(onClose);
  const { tab, counts, page, select, more } = useReactors(postId, initial, fallbackCounts);

  const height = Math.min(MAX_HEIGHT, 0.72 * window.height);
  const dimming = useAnimatedStyle(() => ({ opacity: shown.get() }));
  const rising = useAnimatedStyle(() => ({ transform: [{ translateY: (1 - shown.get()) * window.height }] }));

  const visit = (username: string) => {
    close();
    if (calm) openProfile(username);
    else setTimeout(() => openProfile(username), PROFILE_DELAY_MS);
  };
  const { users, loading, error } = page;
  const footer = loading ? (
    <ActivityIndicator color={textMuted} style={styles.footer} />
  ) : error && users.length > 0 ? (
    <Pressable role="button" onPress={more} style={styles.footer}>
      <Text style={styles.retry}>Retry</Text>
    </Pressable>
  ) : null;

  return (
    <OverlayModal transparent onRequestClose={() => close()}>
      <View accessibilityViewIsModal aria-modal style={styles.fill}>
        <Animated.View style={[styles.dim, dimming]}>
          <Pressable role="button" aria-label="Close reactions" onPress={() => close()} style={styles.fill} />
        </Animated.View>
        <Animated.View style={[styles.sheet, { height, paddingBottom: bottom }, rising]}>
          <SheetGrabber />
          <Text role="heading" style={styles.title}>
            Reactions
          </Text>
          <View role="tablist" style={styles.tabs}>
            {TABS.filter((each) => each === 'all' || (counts[each] ?? 0) > 0).map((each) => {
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
        </Animated.View>
      </View>
    </OverlayModal>
  );
}

const useStyles = makeStyles((c) => ({
  fill: { flex: 1 },
  dim: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor: c.overlay },
  sheet: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    borderTopLeftRadius: radius.xl,
    borderTopRightRadius: radius.xl,
    backgroundColor: c.elevated,
    overflow: 'hidden',
  },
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
