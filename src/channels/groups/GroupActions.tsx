/*
 * Renders the round buttons for groups: a bell that leads to the notices and a plus that leads to
 * creating a group. The bell depends on the app knowing its screen, while the plus is drawn
 * regardless. The number on the bell comes from the shared unread store, so it changes without the
 * parent passing anything down.
 */
import { Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { hasScreen } from '@/nav/knownScreens';
import { pushOnce } from '@/nav/pushOnce';
import { dense } from '@/ui/fitText';
import { badgeText } from '@/ui/format';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useColors } from '@/ui/theme';
import { F, slopFor } from '@/ui/tokens';
import { useChannelUnread } from '../channelUnread';

/**
 * Width, height, corner radius and the extra touch area all derive from this, so a new size keeps
 * the buttons round.
 */
const SIZE = 38;
/**
 * The same path is checked and pushed, so the bell can't show for one screen and open another.
 */
const NOTICES = '/channel-notices';

/** News about groups, and the way to a new one. */
export function GroupActions() {
  const styles = useStyles();
  const { text, onPrimary } = useColors();
  // At 0 both the badge and the number in the spoken label disappear.
  const notices = useChannelUnread((state) => state.notices);
  return (
    <>
      {hasScreen(NOTICES) && (
        <PressScale
          role="button"
          aria-label={notices > 0 ? `Group updates, ${badgeText(notices)} new` : 'Group updates'}
          hitSlop={slopFor(SIZE)}
          onPress={() => pushOnce(NOTICES)}
          style={styles.round}
        >
          <Icon name="bell" size={19} color={text} />
          {notices > 0 && (
            <View style={styles.badge}>
              <Text {...dense} style={styles.count}>
                {badgeText(notices)}
              </Text>
            </View>
          )}
        </PressScale>
      )}
      <PressScale
        role="button"
        aria-label="Create a group"
        hitSlop={slopFor(SIZE)}
        onPress={() => pushOnce('/channel-create')}
        style={[styles.round, styles.create]}
      >
        <Icon name="plus" size={20} color={onPrimary} />
      </PressScale>
    </>
  );
}

const useStyles = makeStyles((c) => ({
  round: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center', borderRadius: SIZE / 2, backgroundColor: c.surface2 },
  create: { backgroundColor: c.primary },
  badge: {
    position: 'absolute',
    top: -4,
    right: -4,
    minWidth: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 9,
    backgroundColor: c.red,
  },
  count: { fontFamily: F.black, fontSize: 11, lineHeight: 14, color: c.white },
}));
