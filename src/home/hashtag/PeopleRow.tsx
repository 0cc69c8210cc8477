/*
 * Lays out the people as a sideways rail of cards between two headings. The second heading, for
 * the posts, belongs to this row too, so it appears only when the feed has people to show and
 * renders the row. A tap on a card opens that person's profile.
 */
import { Pressable, Text, View } from 'react-native';
import { VerifiedBadge } from '@/art/VerifiedBadge';
import type { TagProfile } from '@/core/rest/apiPosts';
import { RichText } from '@/feed/RichText';
import { openProfile } from '@/profile/openProfile';
import { Avatar } from '@/ui/Avatar';
import { haptic } from '@/ui/touch/haptic';
import { HRail } from '@/ui/HRail';
import { makeStyles } from '@/ui/theme';
import { postType, radius, typo } from '@/ui/tokens';

interface PeopleRowProps {
  /**
   * Without the number sign, which the heading adds: "chai" is shown as "#CHAI".
   */
  tag: string;
  people: readonly TagProfile[];
}

/** People who carry the hashtag in their bio, above its posts. */
export function PeopleRow({ tag, people }: PeopleRowProps) {
  const styles = useStyles();
  return (
    <View style={styles.section}>
      <Text role="heading" style={styles.label}>
        PEOPLE WITH #{tag.toUpperCase()} IN THEIR BIO
      </Text>
      <HRail style={styles.rail}>
        {people.map((person) => (
          <PersonCard key={person.id} person={person} />
        ))}
      </HRail>
      <Text role="heading" style={styles.label}>
        POSTS
      </Text>
    </View>
  );
}

/**
 * The whole card is one link, so the bio inside it is rendered as non-interactive text and cut at
 * three lines. A missing bio leaves no gap, as its element is left out entirely.
 */
function PersonCard({ person: { username, avatar_url, verified, bio } }: { person: TagProfile }) {
  const styles = useStyles();
  return (
    <Pressable
      role="link"
      aria-label={`Open @${username}'s profile`}
      onPress={() => {
        haptic.tick();
        openProfile(username);
      }}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <Avatar seed={username} url={avatar_url} size={44} />
      <View style={styles.line}>
        <Text numberOfLines={1} style={styles.name}>
          @{username}
        </Text>
        {verified && <VerifiedBadge size={13} />}
      </View>
      {bio ? <RichText text={bio} interactive={false} numberOfLines={3} style={styles.bio} /> : null}
    </Pressable>
  );
}

/**
 * Thickness of the lower border, which makes the card look raised.
 */
const LEDGE = 4;
/**
 * How far a pressed card goes down. The border thins from 4 to 2, the margin gives those 2 points
 * back to the layout, and the shift moves the face down by 2. The card's lower edge and its
 * neighbours therefore stay where they are. Keep this no larger than LEDGE, or the border width
 * would turn negative.
 */
const SINK = 2;

const useStyles = makeStyles((c) => ({
  section: { gap: 10, paddingTop: 14, paddingBottom: 8, backgroundColor: c.surface },
  label: { ...typo.overline, paddingHorizontal: 16, color: c.textMuted },
  rail: { gap: 10, paddingHorizontal: 16, paddingBottom: 4 },
  card: {
    width: 150,
    gap: 6,
    padding: 12,
    borderRadius: radius.md,
    borderWidth: 2,
    borderBottomWidth: LEDGE,
    borderColor: c.border,
    backgroundColor: c.surface,
  },
  pressed: { borderBottomWidth: LEDGE - SINK, marginBottom: SINK, transform: [{ translateY: SINK }] },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { ...postType.name, flexShrink: 1, color: c.text },
  bio: { ...typo.caption, color: c.textMuted },
}));
