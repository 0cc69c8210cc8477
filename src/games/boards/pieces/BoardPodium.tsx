/*
 * Draws up to three players on pedestals of different height. BoardPodium drops the empty places
 * and lets podiumLayout settle order and height, then Place draws each column from that layout and
 * the player's slot. The slot brings its avatar as a function, because the winner's picture is
 * larger than the others and only Place knows the size. A column is a link to the profile where
 * the slot has onPress, and plain otherwise.
 */
import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { spokenAsOne } from '@/motion/spokenAsOne';
import { fitLines, fitOne } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { C, F, radius } from '@/ui/tokens';
import { MEDAL, podiumLayout, type PodiumPlace, type PodiumRank } from '../gameBoard';

export interface PodiumSlot {
  name: string;
  value: string;
  me: boolean;
  /** Drawn at the size that the place has for it. */
  avatar: (size: number) => ReactNode;
  /** Opens the player's profile. */
  onPress?: () => void;
  /** Under the value. */
  extra?: ReactNode;
}

interface BoardPodiumProps {
  first?: PodiumSlot | null;
  second?: PodiumSlot | null;
  third?: PodiumSlot | null;
}

/**
 * Added on each side of the avatar. The border takes 3 of it, which leaves a gap of 1 between
 * border and picture.
 */
const RING = 4;
/** As on the podium of a result. */
const STEP = { 1: '#FFC93C', 2: '#D9E4EC', 3: '#F0A468' } as const;

/** The first three, the winner in the middle. */
export function BoardPodium({ first, second, third }: BoardPodiumProps) {
  const styles = useStyles();
  const slots: Record<PodiumRank, PodiumSlot | null | undefined> = { 1: first, 2: second, 3: third };
  // Only filled places go on to the layout, which is what makes the non-null assertion on the slot
  // below hold. With just a first and a third, two columns are drawn.
  const taken = ([1, 2, 3] as const).filter((place) => slots[place]);
  return (
    <View style={styles.podium}>
      {podiumLayout(taken).map((layout) => (
        <Place key={layout.place} {...layout} {...slots[layout.place]!} />
      ))}
    </View>
  );
}

function Place({ place, height, name, value, me, avatar, onPress, extra }: PodiumPlace & PodiumSlot) {
  const styles = useStyles();
  const medal = MEDAL[place];
  const winner = place === 1;
  const size = winner ? 64 : 52;
  // 64 + 2 × 4 = 72 for the winner and 52 + 2 × 4 = 60 for the others. Half of it as the radius
  // makes the ring a circle.
  const across = size + 2 * RING;
  const ring = [styles.ring, { width: across, height: across, borderRadius: across / 2, borderColor: medal }];
  // The column is read out as one sentence only if it holds neither a link nor extra content;
  // those must stay reachable on their own.
  return (
    <View {...(!onPress && !extra && spokenAsOne(`Rank ${place}, ${name}, ${value}`))} style={styles.place}>
      <Icon name={winner ? 'crown' : 'medal'} weight="fill" size={winner ? 24 : 18} color={medal} />
      {onPress ? (
        <Pressable role="link" aria-label={`Number ${place}, ${name}. Open profile`} onPress={onPress} style={({ pressed }) => [ring, pressed && styles.pressed]}>
          {avatar(size)}
        </Pressable>
      ) : (
        <View style={ring}>{avatar(size)}</View>
      )}
      <Text {...fitLines(2)} style={[styles.name, me && styles.own]}>
        {name}
      </Text>
      <Text {...fitOne(0.7)} style={styles.value}>
        {value}
      </Text>
      {!!extra && <View style={styles.extra}>{extra}</View>}
      <View style={[styles.pedestal, { height, backgroundColor: STEP[place] }]}>
        <View style={styles.shine} />
        <Text allowFontScaling={false} style={[styles.number, winner && styles.winner]}>
          {place}
        </Text>
      </View>
    </View>
  );
}

/**
 * Columns are aligned at their lower end, so pedestals of 64, 48 and 40 stand on one line, and the
 * podium's bottom border serves as the floor, which is why a pedestal has no lower border. Equal
 * flex with a maximum width keeps a lone winner from filling the screen.
 */
const useStyles = makeStyles((c) => ({
  podium: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'center', gap: 8, paddingTop: 8, marginBottom: 16, borderBottomWidth: 2, borderColor: c.border },
  place: { flex: 1, maxWidth: 124, alignItems: 'center', gap: 2 },
  ring: { alignItems: 'center', justifyContent: 'center', borderWidth: 3 },
  pressed: { opacity: 0.6 },
  name: { maxWidth: '100%', marginTop: 4, fontFamily: F.heavy, fontSize: 14.5, lineHeight: 18, textAlign: 'center', color: c.text },
  own: { color: c.onYellowSoft },
  value: { maxWidth: '100%', fontFamily: F.semi, fontSize: 13, lineHeight: 17, color: c.textMuted },
  extra: { marginTop: 4 },
  pedestal: {
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 8,
    overflow: 'hidden',
    borderWidth: 3,
    borderBottomWidth: 0,
    borderColor: C.ink,
    borderTopLeftRadius: radius.sm,
    borderTopRightRadius: radius.sm,
  },
  shine: { position: 'absolute', top: 0, left: 0, right: 0, height: 6, backgroundColor: 'rgba(255,255,255,0.45)' },
  number: { marginTop: 5, fontFamily: F.display, fontSize: 22, lineHeight: 28, color: C.ink },
  winner: { fontSize: 30, lineHeight: 36 },
}));
