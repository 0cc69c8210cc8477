/*
 * Draws the card of the session that runs on a page: its kind, title, host, number of listeners
 * and the buttons that apply. Joining is handled here by opening the room, while ending goes to
 * the parent through `onEnd`, which asks for confirmation first. The card holds no state of its
 * own, so it changes when the parent passes another session.
 */
import type { Href } from 'expo-router';
import { Text, View } from 'react-native';
import { BuzzIcon } from '@/art/BuzzIcon';
import { hasScreen } from '@/nav/knownScreens';
import { pushOnce } from '@/nav/pushOnce';
import { Avatar } from '@/ui/Avatar';
import { dense, fitLines, fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useTheme } from '@/ui/theme';
import { C, F, minTouch, radius, typo } from '@/ui/tokens';
import { LIVE_RED, LiveDot } from '../adda/LiveDot';
import { kCount } from '../board/kCount';
import { liveRoomPath } from './livePaths';
import type { BuzzLiveSession } from './liveRecords';
import { RoleBadge } from './RoleBadge';

/**
 * `canEnd` is the reader's right as the server gave it; it does not depend on the kind of live or
 * on known screens.
 */
interface LiveHeroProps {
  session: BuzzLiveSession;
  canEnd: boolean;
  onEnd: () => void;
}

/** The live that runs on a page. */
export function LiveHero({ session: { id, title, kind, host, listeners }, canEnd, onEnd }: LiveHeroProps) {
  const styles = useStyles();
  const { white } = useTheme().colors;
  const room = liveRoomPath(id);
  // Only a voice live can be joined, and only where the app has a room screen. An event live
  // therefore shows no join button, whatever the screens.
  const joins = kind === 'voice' && hasScreen(room);
  // The button row is left out when neither button applies, as an empty one would still take up
  // the card's gap. A host without a username appears as 'Host', with a fixed avatar seed. The
  // listener count is drawn through `kCount`, but its spoken label gives the full number and the
  // right form: '1 person here', '3 people here'.
  return (
    <View aria-label={`Live now: ${title}`} style={styles.card}>
      <View style={styles.row}>
        <LiveDot label="LIVE now" color={white} />
        <Text {...dense} style={styles.kind}>
          {kind === 'voice' ? 'Voice room' : 'Event live'}
        </Text>
      </View>
      <Text {...fitLines(2, 0.8, 1.3)} role="heading" style={styles.title}>
        {title}
      </Text>
      <View style={styles.row}>
        <Avatar seed={host.username ?? 'host'} url={host.avatar_url} size={24} />
        <View style={styles.host}>
          <Text {...fitOne(0.85)} style={styles.name}>
            {host.username ? `@${host.username}` : 'Host'}
          </Text>
          <RoleBadge role={host.role} />
        </View>
        <BuzzIcon name="friends" size={16} color={white} />
        <Text {...dense} aria-label={listeners === 1 ? '1 person here' : `${listeners} people here`} style={styles.name}>
          {kCount(listeners)}
        </Text>
      </View>
      {(joins || canEnd) && (
        <View style={styles.row}>
          {joins && (
            <PressScale aria-label="Join the voice room" onPress={() => pushOnce(room as Href)} style={[styles.button, styles.join]}>
              <BuzzIcon name="live" size={18} color={LIVE_RED} />
              <Text {...dense} style={[styles.label, styles.joinLabel]}>
                Join
              </Text>
            </PressScale>
          )}
          {canEnd && (
            <PressScale aria-label="End live" onPress={onEnd} style={[styles.button, styles.end]}>
              <Text {...dense} style={styles.label}>
                End live
              </Text>
            </PressScale>
          )}
        </View>
      )}
    </View>
  );
}

/**
 * Texts and icons on the card are white in both schemes, so its fill must contrast with white in
 * the light scheme too: ink there, and otherwise the elevated surface with a border to set it off.
 * The join button turns this round, with ink on white. `host` takes the free width, which pushes
 * the listener count to the end of the row, and it wraps so that a long name can send the role
 * badge to a second line.
 */
const useStyles = makeStyles((c, scheme) => ({
  card: {
    gap: 12,
    padding: 16,
    borderRadius: radius.xl,
    ...(scheme === 'light' ? { backgroundColor: C.ink } : { backgroundColor: c.elevated, borderWidth: 1.5, borderColor: c.borderStrong }),
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  kind: { ...typo.caption, color: 'rgba(255,255,255,0.78)' },
  title: { fontFamily: F.display, fontSize: 24, lineHeight: 30, letterSpacing: -0.5, color: c.white },
  host: { flex: 1, minWidth: 0, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6, rowGap: 2 },
  name: { maxWidth: '100%', fontFamily: F.heavy, fontSize: 14, color: c.white },
  button: { flex: 1, minHeight: minTouch, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, paddingHorizontal: 12, borderRadius: radius.md },
  join: { backgroundColor: c.white },
  joinLabel: { color: C.ink },
  end: { borderWidth: 2, borderColor: 'rgba(255,255,255,0.5)' },
  label: { fontFamily: F.black, fontSize: 15, color: c.white },
}));
