/*
 * Shows what the reader shares with the profile's owner: mutual friends as a row of overlapping
 * faces with a label, and common interests as tags. Each half appears only when it has something
 * to show, and the card vanishes when both are empty. The shared tags arrive already worked out;
 * the label comes from mutualsLabel.
 */
import { Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import type { Profile } from '@/core/records/profile';
import { TopicTags } from '@/feed/topics/TopicTags';
import { Avatar } from '@/ui/Avatar';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { rmFor, useRM } from '../profilePalette';
import { mutualsLabel } from '../profileRules';
import { useCard } from './card';

interface YouBothProps {
  m: Profile['mutuals'];
  shared: readonly string[];
  /**
   * Header leaves it out when the reader may not see the friends list; the row then loses its
   * chevron and stops being a button.
   */
  onFriends?: () => void;
  /** Of the topics. */
  tone?: 'light' | 'dark';
}

/** What the reader has in common with somebody. */
export function YouBoth({ m, shared, onFriends, tone }: YouBothProps) {
  const styles = useStyles();
  const { card } = useCard();
  // An empty label stands for no mutual friends. The m! further down leans on this: mutualsLabel
  // has to give an empty label whenever m is missing, or reading preview would throw.
  const label = mutualsLabel(m);
  if (!label && shared.length === 0) return null;
  return (
    <View style={[card, styles.card]}>
      <Text role="heading" maxFontSizeMultiplier={1.4} style={styles.title}>
        You both
      </Text>
      {label !== '' && <MutualFriends label={label} people={m!.preview} onPress={onFriends} />}
      {shared.length > 0 && (
        <>
          <Text maxFontSizeMultiplier={1.4} style={styles.count}>
            {shared.length} shared interest{shared.length === 1 ? '' : 's'}
          </Text>
          <TopicTags tags={shared} tone={tone} />
        </>
      )}
    </View>
  );
}

interface MutualFriendsProps {
  label: string;
  people: NonNullable<Profile['mutuals']>['preview'];
  onPress?: () => void;
}

function MutualFriends({ label, people, onPress }: MutualFriendsProps) {
  const styles = useStyles();
  const { sub } = useRM();
  // The zIndex falls from left to right, 3, 2, 1 for three people, so each face lies over the one
  // after it. Without it, later faces would be painted on top.
  const content = (
    <>
      <View style={styles.faces}>
        {people.map(({ username, avatar_url }, i) => (
          <View key={username} style={[styles.face, i > 0 && styles.behind, { zIndex: people.length - i }]}>
            <Avatar seed={username} url={avatar_url} size={26} />
          </View>
        ))}
      </View>
      <Text numberOfLines={2} maxFontSizeMultiplier={1.4} style={styles.label}>
        {label}
      </Text>
      {onPress && <Icon name="chevron-right" size={16} color={sub} />}
    </>
  );
  // The label alone is spoken here; the button below adds that it opens the friends.
  if (!onPress) {
    return (
      <View accessible accessibilityLabel={label} style={styles.row}>
        {content}
      </View>
    );
  }
  return (
    <PressScale accessibilityLabel={`${label}. Open friends`} onPress={onPress} style={styles.row}>
      {content}
    </PressScale>
  );
}

const useStyles = makeStyles((_, scheme) => {
  // A 26-point avatar plus its border makes 30, hence the radius of 15. The margin of -2 takes the
  // border out of the layout again, and -10 on the left of later faces makes them start 18 apart,
  // so neighbouring avatars overlap by 8. The border has the card's surface colour and reads as a
  // gap between them.
  const rm = rmFor(scheme);
  return {
    card: { gap: 8, padding: 14 },
    title: { fontFamily: F.heavy, fontSize: 15, color: rm.text },
    row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10 },
    faces: { flexDirection: 'row' },
    face: { borderWidth: 2, borderColor: rm.surface, borderRadius: 15, margin: -2 },
    behind: { marginLeft: -10 },
    label: { flex: 1, fontFamily: F.semi, fontSize: 13.5, lineHeight: 18, color: rm.text },
    count: { fontFamily: F.semi, fontSize: 13, color: rm.sub },
  };
});
