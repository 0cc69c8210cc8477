/*
 * Shows the given groups as a horizontal rail of tiles, each of which opens its group. It neither
 * decides what is live nor offers to join: the caller does the choosing and should pass groups the
 * user is in. The order of the tiles is that of the items.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { HIDDEN_ART } from '@/art/hiddenArt';
import type { Channel } from '@/core/records/channel';
import { dense } from '@/ui/fitText';
import { HRail } from '@/ui/HRail';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { postType, typo } from '@/ui/tokens';
import { ChannelIcon } from '../ChannelIcon';

interface LiveNowProps {
  /**
   * An empty array removes the whole strip, heading included.
   */
  items: readonly Channel[];
  onOpen: (c: Channel) => void;
}

const ICON = 56;

/** Groups in which somebody is talking right now. */
export const LiveNow = memo(function LiveNow({ items, onOpen }: LiveNowProps) {
  // The styles hook stands before the early return, so the hooks run alike when the rail goes from
  // empty to filled.
  const styles = useStyles();
  if (items.length === 0) return null;
  return (
    <View style={styles.strip}>
      <View style={styles.head}>
        <View style={styles.dot} />
        <Text role="heading" style={styles.title}>
          Live now
        </Text>
      </View>
      <HRail style={styles.rail}>
        {items.map((c) => (
          <PressScale key={c.id} role="button" aria-label={`${c.name} is active now`} onPress={() => onOpen(c)} style={styles.tile}>
            <View style={styles.ring}>
              <ChannelIcon c={c} size={ICON} />
            </View>
            <Text {...HIDDEN_ART} {...dense} numberOfLines={1} style={styles.name}>
              #{c.name}
            </Text>
            <Text {...HIDDEN_ART} {...dense} style={styles.members}>
              {c.member_count} in
            </Text>
          </PressScale>
        ))}
      </HRail>
    </View>
  );
});

/**
 * Around an icon of 56 the ring adds 3 of padding and 2.5 of border on each side, which makes 67.
 * A radius of 40 is more than half of that, so it stays round, and it fits the tile of 84.
 */
const useStyles = makeStyles((c) => ({
  strip: { gap: 10, paddingVertical: 8 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 20 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: c.danger },
  title: { ...typo.headline, color: c.text },
  rail: { gap: 12, paddingHorizontal: 16 },
  tile: { width: 84, alignItems: 'center', gap: 2 },
  ring: { marginBottom: 4, padding: 3, borderWidth: 2.5, borderColor: c.primary, borderRadius: 40 },
  name: { ...typo.captionStrong, maxWidth: '100%', color: c.text },
  members: { ...postType.meta, color: c.textMuted },
}));
