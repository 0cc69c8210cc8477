/*
 * Draws one event of a page as a card: cover or star, state, mode, title, time, place, attendance
 * and host. Two small helpers turn the record into words, and Card works out the remaining values
 * before it renders. The path of the event is the hinge: if the app has a screen for it, the card
 * acts as a button, otherwise it is plain text. A press first prepares the event and then pushes
 * its screen. The card keeps no state of its own.
 */
import type { Href } from 'expo-router';
import { memo } from 'react';
import { Text, View } from 'react-native';
import { BuzzIcon } from '@/art/BuzzIcon';
import { deepEqualJson } from '@/core/cache/equality';
import { istWhen } from '@/core/indiaClock';
import { hasScreen } from '@/nav/knownScreens';
import { prefetchEvent } from '@/nav/prepare';
import { pushOnce } from '@/nav/pushOnce';
import { Image } from '@/platform/image';
import { dense, fitLines, fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { LiveDot } from '../adda/LiveDot';
import { ORANGE } from '../board/boardColors';
import { kCount } from '../board/kCount';
import { buzzWarm } from '../buzzWarm';
import { eventPath } from './livePaths';
import type { BuzzPageEvent } from './liveRecords';
import { BUZZ_EVENT_MODE_LABELS } from './pageEvents';
import { RoleBadge } from './RoleBadge';

/**
 * Empty parts drop out together with their comma: no venue and the city 'Indore' give 'Indore',
 * and two empty parts give ''. A hybrid event shows its venue like an offline one.
 */
const placeOf = ({ mode, venue_name, city }: BuzzPageEvent): string =>
  mode === 'online' ? 'Online on Quipzy' : [venue_name, city].filter(Boolean).join(', ');

/**
 * The ticket is tested first, so an online event with a ticket says 'Your ticket' and not 'Open'.
 * 'RSVP' is left for offline and hybrid events without one.
 */
const callOf = ({ my_ticket, mode }: BuzzPageEvent): string => (my_ticket ? 'Your ticket' : mode === 'online' ? 'Open' : 'RSVP');

/** An event of a page, on now or to come. Each answer of the server brings new objects for the same events. */
export const PageEventCard = memo(Card, deepEqualJson);

/**
 * This has to stay a function declaration: it is hoisted, so the memo call above can use it. A
 * const arrow in its place would throw while the module loads.
 */
function Card({ event }: { event: BuzzPageEvent }) {
  const styles = useStyles();
  const { id, title, visibility, mode, cover_url, starts_at, booked, capacity, my_ticket, host } = event;
  // Any other value, even an empty string, is shown as upcoming.
  const live = visibility === 'live';
  const place = placeOf(event);
  const path = eventPath(id);
  // One answer settles the role, the press and the call to action, so a card that can't be pressed
  // isn't announced as a button. A ticket holder sees 'Your ticket' either way.
  const opens = hasScreen(path);
  // More may be booked than there is room for: 52 of 50 gives 0 left, not -2.
  const left = Math.max(0, capacity - booked);
  // Without a limit this is false, which the filter further down removes along with its dot. With
  // 50 places and 49 booked, the singular 'spot' is chosen.
  const spots = capacity > 0 && `${kCount(left)} ${left === 1 ? 'spot' : 'spots'} left`;
  return (
    <PressScale
      accessible
      aria-label={`${title}. ${live ? 'Happening now' : 'Upcoming'}. ${place}`}
      accessibilityRole={opens ? 'button' : 'text'}
      disabled={!opens}
      onPress={() => {
        // Goes before the push, so that the preparation doesn't wait for the new screen to mount.
        prefetchEvent(id);
        pushOnce(path as Href);
      }}
      style={styles.card}
    >
      {cover_url ? (
        <Image source={cover_url} recyclingKey={cover_url} contentFit="cover" accessibilityIgnoresInvertColors style={styles.cover} />
      ) : (
        <View style={[styles.cover, styles.noCover]}>
          <BuzzIcon name="star" size={28} color={ORANGE} />
        </View>
      )}
      <View style={styles.words}>
        <View style={styles.row}>
          {live ? (
            <LiveDot label="Happening now" />
          ) : (
            <Text {...dense} style={styles.tag}>
              UPCOMING
            </Text>
          )}
          <Text {...dense} style={styles.meta}>
            {BUZZ_EVENT_MODE_LABELS[mode]}
          </Text>
        </View>
        <Text {...fitLines(2, 0.85, 1.3)} style={styles.title}>
          {title}
        </Text>
        <Text {...fitOne(0.85)} style={styles.meta}>
          {[istWhen(starts_at), place].filter(Boolean).join(' · ')}
        </Text>
        <View style={styles.row}>
          <Text {...dense} style={[styles.meta, styles.going]}>
            {[`${kCount(booked)} going`, spots].filter(Boolean).join(' · ')}
          </Text>
          {(opens || my_ticket) && (
            <Text {...dense} style={[styles.call, my_ticket && styles.ticket]}>
              {callOf(event)}
            </Text>
          )}
        </View>
        {host.username && (
          <View style={styles.row}>
            <Text {...fitOne(0.85)} style={styles.meta}>
              by @{host.username}
            </Text>
            <RoleBadge role={host.role} />
          </View>
        )}
      </View>
    </PressScale>
  );
}

/**
 * In the style lists of the card the later entry wins, so `ticket` replaces the colour of `call`,
 * and `noCover` adds centring to `cover`. `minWidth: 0` lets the column of words shrink beside the
 * fixed cover instead of being held open by a long title.
 */
const useStyles = makeStyles((c, scheme) => {
  const warm = buzzWarm(scheme, c);
  return {
    card: { flexDirection: 'row', gap: 12, padding: 12, borderRadius: radius.lg, backgroundColor: scheme === 'light' ? warm.softChipBg : c.surface },
    cover: { width: 84, height: 104, borderRadius: radius.sm, backgroundColor: warm.badgeBg },
    noCover: { alignItems: 'center', justifyContent: 'center' },
    words: { flex: 1, minWidth: 0, gap: 4 },
    row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, rowGap: 2 },
    tag: { ...typo.overline, color: warm.hotInk },
    title: { fontFamily: F.heavy, fontSize: 16, lineHeight: 21, color: c.text },
    meta: { ...typo.caption, flexShrink: 1, color: c.textMuted },
    going: { flexGrow: 1 },
    call: { ...typo.captionStrong, color: warm.hotInk },
    ticket: { color: c.success },
  };
});
