/*
 * Draws a weekly karma board: filter chips, a battle between two colleges, the reader's own line
 * and the fans. It fetches and keeps nothing; a chip reports through onFilter and a row through
 * onUser. The items prop has three states, null for skeletons, empty for an invitation and filled
 * for rows, and the reader's line is drawn in all three. The campus flag opens the department and
 * batch filters, the battle and the tribe under a name.
 */
import { Text, View } from 'react-native';
import { BuzzIcon } from '@/art/BuzzIcon';
import { Avatar } from '@/ui/Avatar';
import { dense, fitOne } from '@/ui/fitText';
import { HRail } from '@/ui/HRail';
import { PressScale } from '@/ui/touch/PressScale';
import { Skeleton } from '@/ui/Skeleton';
import { makeStyles } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { ORANGE } from '../board/boardColors';
import { kCount } from '../board/kCount';
import { useBoardInk } from '../board/useBoardInk';
import { buzzWarm } from '../buzzWarm';
import { RoleBadge } from '../live/RoleBadge';
import { FAN_FILTERS, type FanFilter } from './addaLabels';
import type { FansBoard } from './addaRecords';
import { BattleCard } from './BattleCard';
import type { EveningStreak } from './eveningStreak';
import { PickChip } from './PickChip';
import { TopFanBadge } from './StreakBadge';
import type { AddaFan, CollegeBattle } from './topFans';

/**
 * Typed as a Record over FanFilter, so a filter added to the list fails to compile until it has a
 * label here. The order of the chips comes from FAN_FILTERS, not from this object.
 */
const FILTER_LABELS: Readonly<Record<FanFilter, string>> = {
  college: 'All',
  friends: 'Friends',
  department: 'Department',
  batch: 'Batch',
  city: 'City',
};
/**
 * Left out unless campus is set: without it the rail offers All, Friends and City.
 */
const CAMPUS_ONLY: readonly FanFilter[] = ['department', 'batch'];
/**
 * Ranks up to this one get the accent ink. The fan's own rank is compared, not the position in the
 * list, so tied ranks would be coloured alike.
 */
const PODIUM = 3;

interface TopFansProps {
  filter: FanFilter;
  onFilter: (id: FanFilter) => void;
  /** Null while it loads. */
  items: readonly AddaFan[] | null;
  /** The reader's own place. */
  me: FansBoard['me'];
  /**
   * Only top_fan is read here, to put the crown badge on the reader's line; the length of the
   * streak is not shown.
   */
  streak: EveningStreak | null;
  /**
   * Drawn only together with campus. A battle passed without that flag is ignored.
   */
  battle: CollegeBattle | null;
  onUser: (username: string) => void;
  /** Who does what for the page, by user name. */
  roles: ReadonlyMap<string, string>;
  campus?: boolean;
}

/** Who did the most for a page this week. */
export function TopFans({ filter, onFilter, items, me, streak, battle, onUser, roles, campus = false }: TopFansProps) {
  const styles = useStyles();
  // The reader's line depends on me alone. Somebody at rank 12 sees that place even if the list
  // below ends after four rows, and a null me turns the line into a hint on how to earn karma.
  return (
    <View style={styles.board}>
      <HRail outerStyle={styles.rail} style={styles.filters}>
        {FAN_FILTERS.filter((id) => campus || !CAMPUS_ONLY.includes(id)).map((id) => (
          <PickChip key={id} label={FILTER_LABELS[id]} on={id === filter} onPress={() => onFilter(id)} />
        ))}
      </HRail>
      {campus && battle && <BattleCard b={battle} />}
      <View
        accessible
        aria-label={me ? `Your rank ${me.rank}, ${me.karma} karma this week` : 'You have no karma here this week yet'}
        style={styles.own}
      >
        <BuzzIcon name="crown" size={20} color={ORANGE} />
        <Text maxFontSizeMultiplier={1.3} style={styles.ownText}>
          {me ? `You: #${me.rank} · ${kCount(me.karma)} karma this week` : 'Vote, predict and visit evenings (7-11 pm) to climb'}
        </Text>
        {streak?.top_fan && <TopFanBadge />}
      </View>
      {items === null && [0, 1, 2].map((row) => <Skeleton key={row} h={52} r={radius.md} />)}
      {items?.length === 0 && <Text style={styles.empty}>No karma on the board this week yet. First to vote takes the top spot.</Text>}
      {items && items.length > 0 && (
        <View>
          {items.map((fan) => (
            <Fan key={fan.username} fan={fan} role={roles.get(fan.username)} campus={campus} onUser={onUser} />
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * Both picked props keep the board's types, so the row and the board cannot drift apart.
 */
interface FanProps extends Pick<TopFansProps, 'onUser' | 'campus'> {
  fan: AddaFan;
  /**
   * Undefined for a fan without an entry in roles. RoleBadge is rendered either way and receives
   * that value.
   */
  role?: string;
}

/**
 * The whole row is one button with one spoken sentence, which carries the exact karma where the
 * visible number goes through kCount. The username does several jobs: key of the row, seed of the
 * avatar, lookup in roles and argument of onUser. It has to be unique within the list.
 */
function Fan({ fan: { rank, username, avatar_url, karma, tribe, top_fan }, role, campus, onUser }: FanProps) {
  const styles = useStyles();
  const { ink } = useBoardInk();
  return (
    <PressScale aria-label={`Rank ${rank}, @${username}, ${karma} karma`} feedback="none" onPress={() => onUser(username)} style={styles.fan}>
      <Text {...dense} style={[styles.rank, rank <= PODIUM && { color: ink }]}>
        {rank}
      </Text>
      <Avatar seed={username} url={avatar_url} size={34} />
      <View style={styles.who}>
        <View style={styles.nameRow}>
          <Text {...fitOne(0.85, 1.3)} style={styles.name}>
            @{username}
          </Text>
          <RoleBadge role={role} />
        </View>
        {campus && tribe && (
          <Text {...dense} numberOfLines={1} style={styles.tribe}>
            {tribe}
          </Text>
        )}
      </View>
      {top_fan && <BuzzIcon name="crown" size={18} color={ORANGE} />}
      <Text {...dense} style={styles.karma}>
        {kCount(karma)}
      </Text>
    </PressScale>
  );
}

/**
 * The rail's margin of -16 cancels the board's padding so that chips can scroll to the edge, and
 * the 16 inside the filters lines the first chip up with the rest again. These three numbers must
 * change together. In nameRow a role badge that does not fit beside a long name wraps to a second
 * line, and the name's maxWidth stops it from outgrowing the row.
 */
const useStyles = makeStyles((c, scheme) => {
  // Only the light scheme uses the warm strip colour, behind the reader's own line; otherwise the
  // plain surface is taken.
  const warm = buzzWarm(scheme, c);
  return {
    board: { gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
    rail: { marginHorizontal: -16 },
    filters: { gap: 8, paddingHorizontal: 16 },
    own: {
      minHeight: 52,
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      gap: 10,
      paddingHorizontal: 14,
      paddingVertical: 10,
      borderRadius: radius.md,
      backgroundColor: scheme === 'light' ? warm.stripBg : c.surface,
    },
    ownText: { flex: 1, minWidth: 160, fontFamily: F.heavy, fontSize: 14.5, lineHeight: 20, color: c.text },
    empty: { paddingVertical: 16, textAlign: 'center', fontFamily: F.semi, fontSize: 14, lineHeight: 20, color: c.textMuted },
    fan: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 6 },
    rank: { minWidth: 24, textAlign: 'center', fontFamily: F.display, fontSize: 17, color: c.textMuted },
    who: { flex: 1, minWidth: 0 },
    nameRow: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6, rowGap: 2 },
    name: { maxWidth: '100%', fontFamily: F.heavy, fontSize: 15.5, color: c.text },
    tribe: { ...typo.caption, color: c.textMuted },
    karma: { fontFamily: F.black, fontSize: 15, fontVariant: ['tabular-nums'], color: c.text },
  };
});
