/*
 * Lists the feeds as drawer rows and lets the user switch between them. The rows come in three
 * runs: the fixed feeds, the topics matching the given tags, and as many other topics as the
 * folded or expanded state allows. The selected key comes from the shared feed state, and a press
 * writes back to that state after the drawer has been told to close. Two text buttons below unfold
 * the list and lead to the screen where topics are edited.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { feedSelectionKey, selectFeed, useFeedState } from '@/home/tabs/feedState';
import { type FeedRow, FIXED_FEEDS, TOPIC_FEEDS } from '@/home/tabs/feedTabs';
import { topicFor } from '@/core/posts/roastTopics';
import { closeDrawerThen } from '@/nav/drawer';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { DrawerRow, SectionTitle } from './DrawerRow';
import { DRAWER_TOPICS_HREF, TOPICS_PREVIEW } from './drawerModel';
import { useGoTo } from './useGoTo';

/** The home screen's feeds: those of the user's own topics first. */
export function FeedsSection({ tags }: { tags: readonly string[] }) {
  const styles = useStyles();
  const router = useRouter();
  const goTo = useGoTo();
  const selectedKey = useFeedState(feedSelectionKey);
  const [expanded, setExpanded] = useState(false);

  // Order follows the tags, not TOPIC_FEEDS. A tag that topicFor doesn't know, or that has no
  // feed, becomes an empty array, which flatMap drops. Tags should be distinct, since each match
  // becomes a row keyed by its feed.
  const pinned = tags.flatMap((tag) => (topicFor(tag) && TOPIC_FEEDS.find(({ topic }) => topic === tag)) || []);
  // includes compares by identity, which works because pinned holds the very objects of
  // TOPIC_FEEDS.
  const rest = TOPIC_FEEDS.filter((feed) => !pinned.includes(feed));
  const preview = pinned.length ? 0 : TOPICS_PREVIEW;
  // The selected feed stays visible even when folded. With no pinned topics, 12 feeds in rest and
  // the ninth selected, the first four and the ninth show, and hidden is 7. With pinned topics the
  // preview is 0, so at most the selected one shows.
  const shown = expanded ? rest : rest.filter(({ key }, index) => index < preview || key === selectedKey);
  // Drops to 0 once expanded, which is why the button below also tests expanded: otherwise it
  // would vanish and the list couldn't be folded again.
  const hidden = rest.length - shown.length;

  const open = ({ filter, topic }: FeedRow) => {
    haptic.tap();
    closeDrawerThen(() => {
      router.navigate('/');
      selectFeed(filter, topic, true);
    });
  };
  return (
    <>
      <SectionTitle>FEEDS</SectionTitle>
      {[...FIXED_FEEDS, ...pinned, ...shown].map((feed) => (
        <DrawerRow
          key={feed.key}
          icon={feed.icon}
          iconSize={22}
          label={feed.label}
          a11y={`${feed.label} feed`}
          selected={feed.key === selectedKey}
          onPress={() => open(feed)}
        />
      ))}
      <View style={styles.links}>
        {(hidden > 0 || expanded) && (
          <TextButton
            label={expanded ? 'Show fewer' : `Show all topics (${hidden})`}
            a11y={expanded ? 'Show fewer topics' : `Show all topics, ${hidden} more`}
            onPress={() => {
              haptic.tick();
              setExpanded(!expanded);
            }}
          />
        )}
        <TextButton label="Edit topics" a11y="Edit your topics" onPress={() => goTo(DRAWER_TOPICS_HREF)} />
      </View>
    </>
  );
}

/**
 * Takes two texts because the short label reads badly aloud: "Show all topics (7)" is spoken as
 * "Show all topics, 7 more".
 */
function TextButton({ label, a11y, onPress }: { label: string; a11y: string; onPress: () => void }) {
  const styles = useStyles();
  return (
    <Pressable role="button" aria-label={a11y} onPress={onPress} style={styles.textButton}>
      <Text style={styles.link}>{label}</Text>
    </Pressable>
  );
}

const useStyles = makeStyles((c) => ({
  links: { flexDirection: 'row', flexWrap: 'wrap', gap: 16, marginHorizontal: 18 },
  textButton: { minHeight: 44, justifyContent: 'center' },
  link: { fontFamily: F.bold, fontSize: 14, color: c.link },
}));
