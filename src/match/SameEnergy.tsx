/*
 * Shows a rail of roast topics and, beneath it, cards for the people found for the chosen one. The
 * chosen topic is part of the load key, so tapping a chip asks for another list and tapping the
 * same chip again returns to the list without a topic. The ids that arrive go to the relationship
 * store, which concerns the friend button on each card. With no people to show, the same spot
 * holds placeholders, a retry button or an invitation.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeInRight } from 'react-native-reanimated';
import { useLoad } from '@/core/cache/useLoad';
import { ensureRelationships } from '@/core/people/relationships';
import { ROAST_TOPICS } from '@/core/posts/roastTopics';
import { Api } from '@/core/rest/Api';
import { TopicChip } from '@/feed/topics/TopicChip';
import { FriendButton } from '@/profile/friends/FriendButton';
import { openProfile } from '@/profile/openProfile';
import { Avatar } from '@/ui/Avatar';
import { useCalm } from '@/ui/calm';
import { HRail } from '@/ui/HRail';
import { Shimmer } from '@/ui/Shimmer';
import { PressScale } from '@/ui/touch/PressScale';
import { C, F, radius, typo } from '@/ui/tokens';
import { topicOf } from './matchRules';

/**
 * Taken from the return type of Api.discover, so a changed response shows up here as a type error.
 */
type EnergyPerson = Awaited<ReturnType<typeof Api.discover>>['people'][number];

/**
 * Offered as chips when the user has no topics; tapping one filters the people but adds nothing to
 * the user's own list.
 */
const SUGGESTED = ROAST_TOPICS.slice(0, 6).map(({ slug }) => slug);
/**
 * Drawn round the avatar from two shared topics upwards; with one or none the ring is null.
 */
const RING = ['#58CC02', '#46A302'] as const;

/** People who roast the same topics, by name. */
export function SameEnergy({ mine }: { mine: readonly string[] }) {
  const [topic, setTopic] = useState<string | null>(null);
  // Key and request must both follow the topic, or one topic's people would appear under another.
  // No topic gives the key 'discover:'.
  const { data, error, loading, reload } = useLoad(`discover:${topic ?? ''}`, () => Api.discover(topic));
  const people = data?.people;
  // Whatever this expression returns becomes the effect's cleanup, so the call has to return
  // nothing or a function. Before data arrives it yields undefined.
  useEffect(() => people && ensureRelationships(people.map(({ id }) => id)), [people]);
  // People are tested first, so a list in hand stays visible during a reload or after a failed
  // one. An empty list shows the shimmer only while loading.
  return (
    <View style={styles.section}>
      <Text accessibilityRole="header" style={styles.title}>
        Same roast energy
      </Text>
      <Text style={styles.line}>{mine.length ? 'People who roast what you roast.' : 'Pick your roast topics to get matched here.'}</Text>
      <HRail style={styles.rail}>
        {(mine.length ? mine : SUGGESTED).map((slug) => (
          <TopicChip key={slug} slug={slug} size="sm" tone="dark" on={slug === topic} onPress={() => setTopic(slug === topic ? null : slug)} />
        ))}
      </HRail>
      {people?.length ? (
        <HRail style={styles.rail}>
          {people.map((person, i) => (
            <PersonCard key={person.id} p={person} index={i} />
          ))}
        </HRail>
      ) : loading ? (
        <View style={styles.rail}>
          {[0, 1, 2].map((i) => (
            <Shimmer key={i} w={140} h={200} r={22} tone="dark" />
          ))}
        </View>
      ) : error ? (
        <PressScale accessibilityRole="button" onPress={() => void reload()} style={styles.retry}>
          <Text style={styles.line}>Couldn&apos;t load people. Tap to retry.</Text>
        </PressScale>
      ) : (
        <Text style={styles.line}>No one with that roast energy yet. Invite your crew.</Text>
      )}
    </View>
  );
}

function PersonCard({ p, index }: { p: EnergyPerson; index: number }) {
  const calm = useCalm();
  // A count of 1 gives "1 shared topic", 3 gives "3 shared topics". At 0 the college is used, then
  // the city, then 'Roaster'.
  const about = p.shared > 0 ? `${p.shared} shared topic${p.shared > 1 ? 's' : ''}` : (p.college ?? p.city ?? 'Roaster');
  // Cards enter 50 ms apart, capped at the seventh: index 2 waits 100 ms, index 6 and later 300
  // ms, so a long rail doesn't trickle in.
  return (
    <Animated.View entering={calm ? undefined : FadeInRight.delay(Math.min(index, 6) * 50)} style={styles.card}>
      <PressScale accessibilityRole="link" accessibilityLabel={`Open @${p.username}'s profile`} onPress={() => openProfile(p.username)} style={styles.person}>
        <Avatar seed={p.username} url={p.avatar_url} size={64} ring={p.shared >= 2 ? RING : null} />
        <Text numberOfLines={1} style={styles.name}>
          @{p.username}
        </Text>
        <Text numberOfLines={1} style={styles.line}>
          {about}
        </Text>
        <Text style={styles.line}>{p.roast_tags.slice(0, 3).map((slug) => topicOf(slug)?.emoji ?? '#').join(' ')}</Text>
      </PressScale>
      <FriendButton userId={p.id} username={p.username} noneLabel="Say hi" tone="dark" fallback={p.incoming ? 'incoming' : 'none'} hint={p.incoming} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 8 },
  title: { fontFamily: F.display, fontSize: 21, lineHeight: 27, color: C.white },
  line: { ...typo.caption, color: 'rgba(255,255,255,0.72)' },
  rail: { flexDirection: 'row', gap: 10 },
  retry: { minHeight: 48, justifyContent: 'center' },
  card: { width: 148, gap: 10, padding: 12, borderRadius: radius.xl, backgroundColor: C.ink2 },
  person: { alignItems: 'center', gap: 4 },
  name: { ...typo.captionStrong, fontSize: 14, color: C.white },
});
