/*
 * Draws the button that opens the group's menu, with a badge for waiting join requests. One
 * number, waiting, drives both the badge and the spoken label, so the two agree.
 */
import { Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { dense } from '@/ui/fitText';
import { badgeText } from '@/ui/format';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useColors } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { type ChannelInfo, staff } from '../channelRecords';
import { openChannelMenu } from './openChannelMenu';

/** In the header of a group. Its admins see there how many ask to join. */
export function MenuButton({ ch }: { ch: ChannelInfo | null }) {
  const styles = useStyles();
  const { white } = useColors();
  // Falls to 0 for a group that hasn't loaded and for anyone who isn't staff, which hides the
  // badge and shortens the label to 'Group menu'.
  const waiting = ch && staff(ch.my_role) ? ch.request_count : 0;
  // One request reads 'Group menu, 1 join request', two read '2 join requests'. Until the group is
  // there, a press does nothing. The hitSlop of 2 on each side makes the 44 wide button 48 wide to
  // the touch.
  return (
    <PressScale
      aria-label={waiting > 0 ? `Group menu, ${waiting} join request${waiting === 1 ? '' : 's'}` : 'Group menu'}
      onPress={() => ch && openChannelMenu(ch)}
      hitSlop={2}
      style={styles.button}
    >
      <Icon name="more" size={24} color={white} />
      {waiting > 0 && (
        <View style={styles.badge}>
          <Text {...dense} style={styles.count}>
            {badgeText(waiting)}
          </Text>
        </View>
      )}
    </PressScale>
  );
}

const useStyles = makeStyles((c) => ({
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22 },
  badge: {
    position: 'absolute',
    top: 1,
    right: 0,
    minWidth: 19,
    height: 19,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 10,
    backgroundColor: c.danger,
  },
  count: { fontFamily: F.black, fontSize: 11, lineHeight: 14, color: c.white },
}));
