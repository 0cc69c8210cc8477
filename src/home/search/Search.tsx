/*
 * Puts the search screen together: the bar, an offer to look through posts, and one list for all
 * kinds of hits. `useSearch` owns the text, the requests and the answer, and this code turns them
 * into views. An answer passes through the reader's feed controls, then `searchRows` flattens it
 * into rows, and `row` picks a component for each. If no rows come out, `NoHits` takes the place
 * of the list's content.
 */
import { useLocalSearchParams } from 'expo-router';
import { Pressable, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconSearch } from '@/art/glyphs';
import { FEED_DRAW_DISTANCE } from '@/core/posts/postCardRules';
import { visiblePosts } from '@/feed/controls/feedControlRules';
import { useFeedControls } from '@/feed/controls/feedControls';
import { PostCard } from '@/feed/PostCard';
import { useNavContent } from '@/nav/useNavContent';
import { FocusScreen } from '@/ui/activity';
import { BarFade } from '@/ui/BarFade';
import { goBack } from '@/ui/goBack';
import { RecyclingList } from '@/ui/RecyclingList';
import { SearchBar } from '@/ui/SearchBar';
import { makeStyles, useColors } from '@/ui/theme';
import { F, minTouch } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PageHit, PersonHit, SectionHead, TagHits } from './Hits';
import { NoHits } from './NoHits';
import { type SearchRow, searchRows, searchRowType } from './searchRows';
import { QUERY_MAX, useSearch } from './useSearch';

/** Finds people, Buzz pages, hashtags and posts. */
export function Search() {
  const { q } = useLocalSearchParams<{ q?: string | string[] }>();
  // A parameter that occurs more than once in the route arrives as an array. It is treated like a
  // missing one, and the screen opens empty.
  const asked = typeof q === 'string' ? q : '';
  // The key makes a new query from the route mount a fresh `SearchFor`, so the text and answer of
  // the previous one are not carried over.
  return <SearchFor key={asked} asked={asked} />;
}

function SearchFor({ asked }: { asked: string }) {
  const styles = useStyles();
  const { link, surface } = useColors();
  const { bottom } = useSafeAreaInsets();
  const search = useSearch(asked);
  const { query, q, result, busy, submit, offersPosts } = search;
  useNavContent('search', true, true);

  const controls = useFeedControls();
  // Works on a copy, so the answer held by `useSearch` stays complete. The filter runs on each
  // render, so a change in the controls takes effect on posts already found, without another
  // request.
  const wanted = result && { ...result, posts: [...visiblePosts(result.posts, controls, 'feed')] };

  // Belongs to the answer on screen, not to the text in the field. While a newer search is under
  // way, taps on the old rows are still counted by how those rows were found.
  const submitted = result?.submit ?? false;
  // `index` comes with the row, because the position in the list would also count headings and
  // other kinds of hits.
  const row = ({ item }: { item: SearchRow }) => {
    switch (item.kind) {
      case 'head':
        return <SectionHead title={item.title} note={item.note} />;
      case 'buzz':
        return <PageHit page={item.page} place={{ position: item.index, submitted }} />;
      case 'person':
        return <PersonHit person={item.person} place={{ position: item.index, submitted }} />;
      case 'tags':
        return <TagHits tags={item.tags} submitted={submitted} />;
      case 'post':
        return <PostCard post={item.post} />;
    }
  };

  // The bar shows its updating state only when an earlier answer is still on screen; a first
  // search has its spinner in `NoHits`. `getItemType` lets the list reuse a view for rows of the
  // same kind only. With `handled`, the first tap on a hit works while the keyboard is up, instead
  // of just closing it.
  return (
    <FocusScreen style={styles.screen}>
      <SearchBar
        query={query}
        label="Search"
        placeholder="People, Buzz, #hashtags, posts"
        max={QUERY_MAX}
        updating={busy && result !== null}
        onType={search.type}
        onSubmit={() => {
          // `submit` says whether it accepted the text, so there is no tick when it did not.
          if (submit()) haptic.tick();
        }}
        onBack={() => goBack('/')}
        style={styles.bar}
      >
        <BarFade side="below" color={surface} />
      </SearchBar>
      {offersPosts && (
        <Pressable role="button" aria-label={`Search posts for ${q}`} onPress={() => submit()} style={({ pressed }) => [styles.posts, pressed && styles.pressed]}>
          <IconSearch size={18} color={link} />
          <Text numberOfLines={1} style={styles.about}>
            See posts about “{q}”
          </Text>
        </Pressable>
      )}
      <View style={styles.list}>
        <RecyclingList
          data={searchRows(wanted)}
          keyExtractor={({ key }) => key}
          getItemType={searchRowType}
          drawDistance={FEED_DRAW_DISTANCE}
          renderItem={row}
          ListEmptyComponent={<NoHits search={search} />}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          contentContainerStyle={{ paddingBottom: bottom + 24 }}
        />
      </View>
    </FocusScreen>
  );
}

/**
 * `zIndex` keeps the bar, and the fade hanging below it, painted over the content that follows.
 * Without it, later siblings would cover the fade.
 */
const useStyles = makeStyles((c) => ({
  screen: { backgroundColor: c.surface },
  bar: { zIndex: 1, backgroundColor: c.surface },
  posts: { minHeight: minTouch, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 20, borderBottomWidth: 1, borderBottomColor: c.divider },
  pressed: { backgroundColor: c.pressed },
  about: { flex: 1, fontFamily: F.heavy, fontSize: 15, color: c.link },
  list: { flex: 1 },
}));
