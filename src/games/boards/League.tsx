/*
 * Shows the player's weekly group: a band for the tier, a podium for the first three members, a
 * list with zone headings for the rest and a bar for the player's own place. One load feeds it
 * all, and the members are used in the order they arrive, so neighbours in the array are taken as
 * neighbours in the ranking. Saved data stays visible when a reload fails; the skeleton and the
 * failure box are for when there is no league at all.
 */
import { Text, View } from 'react-native';
import { LeagueBadge } from '@/art/LeagueBadge';
import { useLoad } from '@/core/cache/useLoad';
import { Engage, type WeeklyLeague } from '@/core/play/engage';
import { TIER_META } from '@/core/play/leagueTiers';
import { useNavContent } from '@/nav/useNavContent';
import { openProfile } from '@/profile/openProfile';
import { FocusScreen } from '@/ui/activity';
import { Avatar } from '@/ui/Avatar';
import { useCalm } from '@/ui/calm';
import { dense, fitOne } from '@/ui/fitText';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { goBack } from '@/ui/goBack';
import { RecyclingList } from '@/ui/RecyclingList';
import { RefreshControl } from '@/ui/RefreshControl';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { useReturn } from '@/ui/useReturn';
import { PLAY_TAB_ROUTE } from '../catalogue/gameRoute';
import { fmtScore } from '../results/fmtScore';
import { gapText } from './boardRules';
import { nextRankProgress } from './gameBoard';
import { BoardFailure } from './pieces/BoardFailure';
import { BoardFooter } from './pieces/BoardFooter';
import { BoardPodium, type PodiumSlot } from './pieces/BoardPodium';
import { BoardRow } from './pieces/BoardRow';
import { BoardSkeleton } from './pieces/BoardSkeleton';
import { PinBar } from './pieces/PinBar';
import { StaleBoard } from './pieces/StaleBoard';
import { useBoardStyles } from './pieces/useBoardStyles';

type Member = WeeklyLeague['members'][number];

/**
 * Keyed by the zone of a member, and used for both the list headings and the player's own bar.
 */
const ZONE_LABEL = { promote: 'Promotion zone', stay: 'Safe zone', demote: 'Demotion zone' } as const;
/**
 * Splits the members between podium and list, and is also the offset from a list index back to a
 * member index. The podium itself reads members 0 to 2, so the two must agree.
 */
const ON_PODIUM = 3;
/** 12% */
const TINT = '1F';

const nameOf = ({ me, username }: Member) => (me ? 'You' : `@${username}`);
const xpOf = ({ weekXp }: Member) => `${fmtScore(weekXp)} XP`;
const faceOf = ({ username, avatarUrl }: Member, size: number) => <Avatar seed={username} url={avatarUrl} size={size} />;
/**
 * The player's own entry gets no press handler; the others open the profile by username.
 */
const profileOf = ({ me, username }: Member) => (me ? undefined : () => openProfile(username));

/**
 * A group of fewer than three leaves slots undefined, which become null for the podium.
 */
const slotOf = (member: Member | undefined): PodiumSlot | null =>
  member ? { name: nameOf(member), value: xpOf(member), me: member.me, avatar: (size) => faceOf(member, size), onPress: profileOf(member) } : null;

/** The group that one plays against until Monday. */
export function League() {
  const styles = useStyles();
  const board = useBoardStyles();
  const { bg, success, danger } = useColors();
  const calm = useCalm();
  const top = useHeaderSpace();
  const { data: league, error, loading, refreshing, refresh, reload, silent } = useLoad('league', Engage.league);
  useReturn(() => void silent());
  useNavContent('league', !!league);

  const members = league?.members ?? [];
  const rows = members.slice(ON_PODIUM);
  // -1 when the player isn't in the group, or no league is loaded; the bar at the bottom is then
  // left out.
  const own = members.findIndex(({ me }) => me);
  // Members who stay get no coloured band, so only the two zones where something changes stand
  // out.
  const bands = { promote: success, stay: undefined, demote: danger };
  // A heading appears where a member's zone differs from that of the member before. List index 4
  // is member 7, compared with member 4 + 3 - 1 = 6; if that one is in the promotion zone and this
  // one stays, "Safe zone" goes above the row. The first row is compared with the last on the
  // podium, so it has no heading when both share a zone.
  return (
    <FocusScreen style={{ backgroundColor: bg }}>
      <GlassHeader title="League" subtitle="Weekly XP" onBack={() => goBack(PLAY_TAB_ROUTE)} />
      <RecyclingList
        data={rows}
        keyExtractor={({ userId }) => userId}
        refreshControl={<RefreshControl refreshing={refreshing} onRefresh={() => void refresh()} progressViewOffset={top} />}
        contentContainerStyle={{ paddingTop: top + 8, paddingHorizontal: 16, paddingBottom: 16 }}
        ListHeaderComponent={
          <View style={styles.head}>
            <TierBand league={league} />
            {league && !league.joined && <Text style={board.note}>Play any game to earn XP and get placed in a group of about 30.</Text>}
            {league && error !== null && <StaleBoard text="Showing the saved league. You look offline." onRetry={() => void reload()} />}
            {!league && loading && <BoardSkeleton />}
            {!league && !loading && error !== null && <BoardFailure text="Could not load your league." onRetry={() => void reload()} />}
            {league && !members.length && (
              <View style={board.emptyBox}>
                <Text style={board.empty}>No group yet this week. Play a game to join one.</Text>
              </View>
            )}
            {members.length > 0 && <BoardPodium first={slotOf(members[0])} second={slotOf(members[1])} third={slotOf(members[2])} />}
          </View>
        }
        renderItem={({ item, index }) => (
          <View>
            {item.zone !== members[index + ON_PODIUM - 1]?.zone && <Text style={styles.zone}>{ZONE_LABEL[item.zone]}</Text>}
            <BoardRow
              rank={item.rank}
              name={nameOf(item)}
              me={item.me}
              avatar={faceOf(item, 36)}
              value={xpOf(item)}
              band={bands[item.zone]}
              fade={!calm}
              onPress={profileOf(item)}
            />
          </View>
        )}
        ListFooterComponent={rows.length > 0 ? <BoardFooter text="That's your whole group" /> : null}
      />
      {own >= 0 && <OwnStanding mine={members[own]!} above={members[own - 1]} />}
    </FocusScreen>
  );
}

/**
 * Matches all up to the first colon, or the whole text if there is none: "promoted:x" gives
 * "promoted". It also matches an empty text, so exec never returns null and the assertion in
 * TierBand holds.
 */
const OUTCOME = /^[^:]*/;

function TierBand({ league }: { league: WeeklyLeague | undefined }) {
  const styles = useStyles();
  // Bronze stands in until the league is loaded, so the band keeps its shape while the text says
  // "Loading".
  const tier = league?.tier ?? 'bronze';
  // The colour must be six hex digits with a hash, because TINT is appended to it as the two alpha
  // digits.
  const { label, color } = TIER_META[tier];
  // No result and "stay" show no line about last week. Of the rest, only "promoted" counts as a
  // rise; every other word reads as demoted.
  const outcome = OUTCOME.exec(league?.lastResult ?? '')![0];
  return (
    <View style={[styles.band, { borderColor: color }]}>
      <View style={[styles.tint, { backgroundColor: color + TINT }]} />
      <View style={styles.tier}>
        <LeagueBadge tier={tier} size={64} />
        <View style={styles.words}>
          <Text {...fitOne(0.7)} accessibilityRole="header" style={styles.title}>
            {label} League
          </Text>
          <Text {...dense} style={styles.line}>
            {league ? `Resets Mon 12:00 AM · ${league.daysLeft} ${league.daysLeft === 1 ? 'day' : 'days'} left` : 'Loading'}
          </Text>
          {outcome !== '' && outcome !== 'stay' && (
            <Text {...dense} style={[styles.line, outcome === 'promoted' ? styles.up : styles.down]}>
              Last week: {outcome === 'promoted' ? 'promoted' : 'demoted'}
            </Text>
          )}
        </View>
      </View>
      <Text {...dense} style={[styles.line, styles.rule]}>
        Top 7 move up · bottom 5 move down
      </Text>
    </View>
  );
}

/**
 * For the first member, above is read at index -1, which is undefined in an array. The bar then
 * says "You're #1 this week" and has no progress.
 */
function OwnStanding({ mine, above }: { mine: Member; above: Member | undefined }) {
  const target = above && { value: above.weekXp, name: `@${above.username}` };
  // Words the gap between the player's weekly XP and that of the member directly above, by the
  // same two numbers that the progress uses.
  const next = target ? gapText('high', 'XP', mine.weekXp, target) : "You're #1 this week";
  return (
    <PinBar
      rank={mine.rank}
      line={`${ZONE_LABEL[mine.zone]} · ${next}`}
      avatar={faceOf(mine, 32)}
      progress={above ? nextRankProgress('high', mine.weekXp, above.weekXp) : null}
    />
  );
}

/**
 * The band hides its overflow so that the tint, stretched over it by absolute position, keeps to
 * the rounded corners.
 */
const useStyles = makeStyles((c) => ({
  head: { gap: 12 },
  band: { overflow: 'hidden', borderWidth: 2, borderRadius: radius.lg, backgroundColor: c.surface },
  tier: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingHorizontal: 14, paddingVertical: 12 },
  tint: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  words: { flex: 1, gap: 2 },
  title: { fontFamily: F.display, fontSize: 24, lineHeight: 30, letterSpacing: -0.5, color: c.text },
  line: { ...typo.caption, color: c.textMuted },
  rule: { paddingHorizontal: 14, paddingVertical: 8, borderTopWidth: 1, borderColor: c.divider, textAlign: 'center' },
  up: { fontFamily: F.heavy, color: c.success },
  down: { fontFamily: F.heavy, color: c.danger },
  zone: { ...typo.overline, paddingTop: 8, paddingBottom: 10, textAlign: 'center', textTransform: 'uppercase', letterSpacing: 1.4, color: c.textMuted },
}));
