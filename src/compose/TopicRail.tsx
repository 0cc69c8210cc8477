import { Text, View } from 'react-native';
import { useStore } from 'zustand';
import { TopicChip } from '@/feed/topics/TopicChip';
import { ROAST_TOPICS } from '@/core/posts/roastTopics';
import { useSession } from '@/core/session/SessionProvider';
import { haptic } from '@/ui/touch/haptic';
import { HRail } from '@/ui/HRail';
import { makeStyles } from '@/ui/theme';
import { toast } from '@/ui/layers/toast';
import { typo } from '@/ui/tokens';
import type { WritingStore } from './writing';

const MOST = 3;

/** What the post is about, for those who follow that; the author's own topics come first. */
export function TopicRail({ writing }: { writing: WritingStore }) {
  const styles = useStyles();
  const topics = useStore(writing, (state) => state.topics);
  const { me } = useSession();
  const mine = me?.roast_tags ?? [];
  const toggle = (slug: string) => {
    if (topics.includes(slug)) writing.setState({ topics: topics.filter((other) => other !== slug) });
    else if (topics.length < MOST) writing.setState({ topics: [...topics, slug] });
    else {
      haptic.warn();
      toast.info(`Pick up to ${MOST}. Unselect one first.`);
    }
  };
  return (
    <View style={styles.section}>
      <Text style={styles.heading}>What’s it about?</Text>
      <HRail style={styles.rail} outerStyle={styles.edge} accessibilityLabel="Topics">
        {ROAST_TOPICS.toSorted((a, b) => Number(mine.includes(b.slug)) - Number(mine.includes(a.slug))).map(({ slug }) => (
          <TopicChip key={slug} slug={slug} size="sm" on={topics.includes(slug)} onPress={() => toggle(slug)} />
        ))}
      </HRail>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  section: { gap: 8 },
  heading: { ...typo.captionStrong, color: c.text },
  edge: { marginHorizontal: -16 },
  rail: { gap: 8, paddingHorizontal: 16, paddingVertical: 6 },
}));
