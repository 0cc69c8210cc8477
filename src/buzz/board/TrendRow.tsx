/*
 * Draws one line of the ranked board: place, artwork, name, type, a line of detail and the move
 * tag. The caller hands in a rank counted from one, and the row derives from it both the flame and
 * the zero-based position passed to pressesOf. The detail and the move figure are worked out once
 * and used twice, on screen and in the spoken label, so the two cannot drift apart.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { BuzzIcon } from '@/art/BuzzIcon';
import { typeLabel } from '@/core/posts/buzzBadge';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { BuzzArt } from '../BuzzArt';
import { TypePill } from '../cards/BuzzPills';
import { type PlacedBuzz, pressesOf } from '../openBuzz';
import { ORANGE } from './boardColors';
import { MoveTag } from './MoveTag';
import { movePill, roastsMeta } from './trendText';

/**
 * Ranks 1 to 3 carry the flame. It goes by rank and not by place on screen, so a first row that
 * the server ranks 7 has none.
 */
const ON_FIRE = 3;

/**
 * Position is left out because the row computes it, so a caller cannot pass one that disagrees
 * with the rank.
 */
export type RankedBuzz = Omit<PlacedBuzz, 'position'> & { rank: number };

/** A page on the list of those that everybody talks about. */
export const TrendRow = memo(function TrendRow({ rank, ...ranked }: RankedBuzz) {
  const styles = useStyles();
  const { e } = ranked;
  // The blurb steps in only when roastsMeta gives null or undefined; an empty detail hides the
  // caption below.
  const meta = roastsMeta(e.stats) ?? e.blurb;
  const move = e.stats?.move_pct;
  // Filtering drops an empty detail or a missing move, so the label never holds two commas in a
  // row.
  const spoken = [`Number ${rank}`, e.name, typeLabel(e.type), meta, movePill(move)?.a11y].filter(Boolean).join(', ');
  return (
    <PressScale {...pressesOf({ ...ranked, position: rank - 1 })} aria-label={spoken} style={styles.row}>
      <Text maxFontSizeMultiplier={1.3} style={styles.rank}>
        {rank}
      </Text>
      <View style={styles.art}>
        <BuzzArt e={e} size={50} r={14} />
        {rank <= ON_FIRE && (
          <View style={styles.flame}>
            <BuzzIcon name="flame" size={12} />
          </View>
        )}
      </View>
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.name}>
          {e.name}
        </Text>
        <View style={styles.about}>
          <TypePill type={e.type} />
          {meta !== '' && (
            <Text numberOfLines={1} style={styles.meta}>
              {meta}
            </Text>
          )}
        </View>
      </View>
      <MoveTag pct={move} />
    </PressScale>
  );
});

const useStyles = makeStyles((c) => ({
  row: { minHeight: 68, flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 8 },
  rank: { minWidth: 22, textAlign: 'center', fontFamily: F.display, fontSize: 18, color: c.textMuted },
  art: { width: 50, alignItems: 'center' },
  flame: { position: 'absolute', right: -5, bottom: -4, padding: 3, borderRadius: radius.pill, borderWidth: 2, borderColor: c.surface, backgroundColor: ORANGE },
  words: { flex: 1, minWidth: 0, gap: 3 },
  name: { fontFamily: F.heavy, fontSize: 16, lineHeight: 21, color: c.text },
  about: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  meta: { ...typo.caption, flex: 1, color: c.textMuted },
}));
