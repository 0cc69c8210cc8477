/*
 * Draws one person as a pressable row: an optional place, the avatar, the name and a note at the
 * end. Rank and roasts are independent: rank decides whether the first column exists, and roasts
 * decides between a count and the "Friend" pill.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { BuzzIcon } from '@/art/BuzzIcon';
import { Avatar } from '@/ui/Avatar';
import { dense, fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { ORANGE } from '../../board/boardColors';
import { kCount } from '../../board/kCount';

interface PersonRowProps {
  /**
   * Seeds the avatar, is shown after an @, and is what onOpen receives.
   */
  username: string;
  avatar_url: string | null;
  /** Missing for people who aren't ranked. */
  rank?: number;
  /**
   * Missing counts as 0, which shows "Friend" and leaves the count out of the spoken label.
   */
  roasts?: number;
  onOpen: (username: string) => void;
}

/** Somebody who writes about a page, or follows it. */
export const PersonRow = memo(function PersonRow({ username, avatar_url, rank, roasts = 0, onOpen }: PersonRowProps) {
  const styles = useStyles();
  // Shared by the spoken label, which gives the exact number, and the visible note, which shortens
  // it with kCount.
  const word = roasts === 1 ? 'roast' : 'roasts';
  return (
    <PressScale aria-label={roasts > 0 ? `@${username}, ${roasts} ${word}` : `@${username}`} feedback="none" onPress={() => onOpen(username)} style={styles.row}>
      {rank !== undefined && (
        <View style={styles.rank}>
          {rank === 1 ? (
            <BuzzIcon name="crown" size={20} color={ORANGE} accessibilityLabel="Top roaster" />
          ) : (
            <Text {...dense} style={styles.place}>
              {rank}
            </Text>
          )}
        </View>
      )}
      <Avatar seed={username} url={avatar_url} size={40} />
      <Text {...fitOne(0.85, 1.3)} style={styles.name}>
        @{username}
      </Text>
      <Text {...dense} style={roasts > 0 ? styles.roasts : styles.friend}>
        {roasts > 0 ? `${kCount(roasts)} ${word}` : 'Friend'}
      </Text>
    </PressScale>
  );
});

/**
 * The fixed width of the rank column keeps names in line whether it holds the crown of 20 or a
 * number. Without a rank the column is gone and the avatar moves to the edge.
 */
const useStyles = makeStyles((c) => ({
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 8 },
  rank: { width: 24, alignItems: 'center' },
  place: { fontFamily: F.black, fontSize: 15, color: c.textMuted },
  name: { flex: 1, minWidth: 0, fontFamily: F.heavy, fontSize: 15.5, color: c.text },
  roasts: { fontFamily: F.semi, fontSize: 13.5, color: c.textMuted },
  friend: { paddingHorizontal: 10, paddingVertical: 4, borderRadius: radius.pill, overflow: 'hidden', fontFamily: F.heavy, fontSize: 12, color: c.onGreenSoft, backgroundColor: c.greenSoft },
}));
