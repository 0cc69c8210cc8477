import { memo } from 'react';
import { Text, View } from 'react-native';
import { QZIcon } from '@/art/QZIcon';
import { Avatar } from '@/ui/Avatar';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { ThinkingDots } from '@/ui/ThinkingDots';
import type { RematchMatch } from '../roomRecords';
import { ago, vsLine } from '../roomTexts';
import { GamePicture } from './GamePicture';
import { useMatchRematch } from './useMatchRematch';

/** The other player, with the game at their shoulder. */
export function MatchFace({ m: { others, game, mode, emoji }, size, badge }: { m: RematchMatch; size: number; badge: number }) {
  const styles = useStyles();
  const [other] = others;
  return (
    <View>
      <Avatar seed={other?.username ?? 'friend'} url={other?.avatarUrl} size={size} />
      <View style={[styles.badge, { borderRadius: badge }]}>
        <GamePicture game={game} mode={mode} emoji={emoji} size={badge} />
      </View>
    </View>
  );
}

export const MatchTile = memo(function MatchTile({ m }: { m: RematchMatch }) {
  const styles = useStyles();
  const { textMuted } = useColors();
  const { busy, rematch } = useMatchRematch(m.id);
  const joins = m.rematchCode !== null;
  return (
    <PressScale
      aria-label={`${vsLine(m)}, ${m.title}, ${ago(m.lastPlayedAt)}. ${joins ? 'Join.' : 'Play again.'}`}
      aria-busy={busy}
      scaleTo={0.96}
      feedback="none"
      disabled={busy}
      onPress={rematch}
      style={styles.tile}
    >
      <MatchFace m={m} size={32} badge={14} />
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.title}>
          {m.title}
        </Text>
        {busy ? (
          <ThinkingDots color={textMuted} style={styles.busy} />
        ) : (
          <View style={styles.row}>
            <QZIcon name="repost" size={13} />
            <Text style={styles.action}>{joins ? 'Join' : 'Rematch'}</Text>
          </View>
        )}
      </View>
    </PressScale>
  );
});

const useStyles = makeStyles((c) => ({
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    width: 168,
    height: 52,
    paddingHorizontal: 10,
    borderRadius: radius.md,
    backgroundColor: c.surface2,
  },
  badge: { position: 'absolute', right: -4, bottom: -3, overflow: 'hidden' },
  words: { flex: 1, minWidth: 0 },
  title: { fontFamily: F.heavy, fontSize: 13.5, lineHeight: 18, color: c.text },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  action: { fontFamily: F.bold, fontSize: 12, color: c.textMuted },
  busy: { alignSelf: 'flex-start' },
}));
