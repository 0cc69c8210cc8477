/*
 * Fills the results area when there are no rows to list. What it shows depends on how far the
 * search has come: ideas before anything is typed, then an error, a spinner or nothing while there
 * is no answer, and finally a message that nothing was found. All of it is read from the `search`
 * object of `useSearch`, whose `submit` and `retry` also serve the buttons.
 */
import { ActivityIndicator, View } from 'react-native';
import { pushOnce } from '@/nav/pushOnce';
import { Empty } from '@/ui/Empty';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles, useColors } from '@/ui/theme';
import { useReturn } from '@/ui/useReturn';
import { SectionHead, WordChip } from './Hits';
import type { useSearch } from './useSearch';

const IDEAS = ['biryani', 'cricket', 'chai', 'exams', 'bollywood', 'hostel'];

/** In the place of results. */
export function NoHits({ search }: { search: ReturnType<typeof useSearch> }) {
  const styles = useStyles();
  const { textMuted } = useColors();
  const { q, result, busy, error, submit, retry, offersPosts, lookAgain } = search;
  // Stands before the early returns because hooks must run in the same order on every render.
  // Coming back to the app can thus repeat a search that had found nothing.
  useReturn(lookAgain);

  // Checked first, so with an empty query an old error or answer has no say.
  if (!q) {
    return (
      <>
        <SectionHead title="Try one of these" />
        <View style={styles.ideas}>
          {IDEAS.map((idea) => (
            <WordChip
              key={idea}
              role="button"
              word={idea}
              label={`Search ${idea}`}
              onPress={() => {
                haptic.tick();
                submit(idea);
              }}
            />
          ))}
        </View>
      </>
    );
  }
  // The error wins over the spinner. With neither an error nor a search under way, the space stays
  // blank.
  if (!result) {
    if (error !== null) return <Empty rasa="bhayanaka" title="Search hit a wall" body={error} action={{ label: 'Try again', onPress: retry }} />;
    return busy ? <ActivityIndicator color={textMuted} style={styles.spinner} /> : null;
  }
  // An answer that already included posts leaves only writing one. Otherwise the button offers to
  // search posts, if that is on offer. When it is not, `next` is false, and spreading false adds
  // no props, so just the title remains.
  const next = result.submit
    ? { body: 'Roast it first and it starts here.', action: { label: 'Write a roast', onPress: () => pushOnce('/compose') } }
    : offersPosts && { body: 'Hit search to look through posts too.', action: { label: 'Search posts', onPress: () => submit() } };
  return <Empty rasa="adbhuta" title={`Nothing for “${q}” yet`} {...next} />;
}

const useStyles = makeStyles(() => ({
  ideas: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingHorizontal: 16, paddingTop: 4 },
  spinner: { paddingVertical: 40 },
}));
