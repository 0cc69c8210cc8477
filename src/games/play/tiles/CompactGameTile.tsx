/*
 * Draws a small tile for a rail: pale disc, art, title, an optional tag and the favourites heart.
 * The id comes from the caller or is looked up by href, and much hangs on it: without one there is
 * no heart, no long press from gamePress, and the background stays the plain colour that was
 * passed in.
 */
import { memo } from 'react';
import { StyleSheet, Text } from 'react-native';
import { fitLines } from '@/ui/fitText';
import { C, F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { catalogGameForHref } from '../../catalogue/catalogueIndex';
import { illustrationTileColor } from '../art/tileColor';
import { FavDot } from './FavDot';
import { GameArt } from './GameArt';
import { gamePress } from './gamePress';
import { Ghost } from './Ghost';

interface CompactTile {
  id?: string;
  href: string;
  title: string;
  emoji: string;
  color: string;
  /** In capitals. */
  tag?: string;
}

/** A game on a rail among other things. */
export const CompactGameTile = memo(function CompactGameTile({ t, width = 118 }: { t: CompactTile; width?: number }) {
  const { href, title, emoji, color, tag } = t;
  // The id may still be undefined after the lookup, so the uses of it below have to allow for
  // that.
  const id = t.id ?? catalogGameForHref(href)?.id;
  return (
    <PressScale
      accessibilityLabel={`${tag ? `${tag}. ` : ''}Play ${title}`}
      {...gamePress({ id, href, title, emoji, color })}
      style={[styles.tile, { width, backgroundColor: id ? illustrationTileColor(id, color) : color }]}
    >
      <Ghost size={150} />
      <GameArt id={id} href={href} emoji={emoji} size={68} />
      <Text {...fitLines(2, 0.85)} style={styles.title}>
        {title}
      </Text>
      {tag && (
        <Text {...fitLines(1, 0.8)} style={styles.tag}>
          {tag}
        </Text>
      )}
      {id && <FavDot id={id} />}
    </PressScale>
  );
});

/**
 * Ghost at size 150 reaches 24 beyond the top and right edges, and `overflow: 'hidden'` cuts it to
 * the rounded corner.
 */
const styles = StyleSheet.create({
  tile: { minHeight: 140, overflow: 'hidden', paddingHorizontal: 10, paddingTop: 6, paddingBottom: 9, borderRadius: radius.lg },
  title: { marginTop: 'auto', fontFamily: F.heavy, fontSize: 14, lineHeight: 17, color: C.ink },
  tag: { marginTop: 2, fontFamily: F.heavy, fontSize: 10.5, lineHeight: 13, letterSpacing: 0.2, color: C.ink },
});
