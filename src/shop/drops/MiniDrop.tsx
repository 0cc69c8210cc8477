/*
 * Draws a drop as a compact row with picture, title and status. The kind of list decides which
 * date is counted down and whether a trophy shows, and `miniDropStatus` turns drop, kind and
 * countdown into the status text. With a giveaway id the same row becomes a button.
 */
import { Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import type { ShopDrop } from '@/core/rest/apiShop';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { type DropKind, miniDropStatus } from './dropTexts';
import { PressScale } from '@/ui/touch/PressScale';
import { openGiveaway } from '../giveaway/giveawayHref';
import { PrizeArt } from './PrizeArt';
import { useCountdown } from './useCountdown';

interface MiniDropProps {
  d: ShopDrop;
  kind: DropKind;
  /**
   * Makes the row open that giveaway; without it the row can't be pressed.
   */
  giveawayId?: string;
  prize?: string;
}

/** A drop in one of the lists. */
export function MiniDrop({ d, kind, giveawayId, prize }: MiniDropProps) {
  const styles = useStyles();
  const { success, tabIdle } = useColors();
  // Upcoming drops count towards their start, the other kinds towards their end.
  const countdown = useCountdown(kind === 'upcoming' ? d.starts_at : d.ends_at);
  const status = miniDropStatus(d, kind, countdown);
  // An empty `prize` is treated like a missing one, so no lone present trails the title.
  const title = prize ? `${d.title} · 🎁 ${prize}` : d.title;
  const row = (
    <View style={styles.row}>
      <PrizeArt d={d} size={56} />
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <Text style={[styles.status, d.i_won && { color: success }]}>{status}</Text>
      </View>
      {kind === 'past' && <Icon name="trophy" size={20} active color={d.i_won ? success : tabIdle} />}
    </View>
  );
  // The hooks have all run by now, so returning early is allowed here.
  if (!giveawayId) return row;
  return (
    <PressScale role="button" aria-label={`${title}. ${status}. Open giveaway`} onPress={() => openGiveaway(giveawayId)}>
      {row}
    </PressScale>
  );
}

const useStyles = makeStyles((c) => ({
  row: { minHeight: 76, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 10, paddingRight: 16, borderRadius: radius.lg, backgroundColor: c.surface },
  words: { flex: 1, gap: 2 },
  title: { fontFamily: F.heavy, fontSize: 16, lineHeight: 21, color: c.text },
  status: { ...typo.caption, fontVariant: ['tabular-nums'], color: c.textMuted },
}));
