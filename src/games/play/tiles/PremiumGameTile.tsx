/*
 * Draws the large tile of a catalogue game, upright or wide, with play mode, facts, description
 * and a play bar. The contents are built once as `inside` and then put into one of two shells: a
 * plain faded view for a game that is still to come, or a pressable one that opens the game.
 * Screen readers get one sentence for the whole tile, put together by `spoken` for a playable game
 * and a short notice for the other.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { spokenAsOne } from '@/motion/spokenAsOne';
import { dense, fitLines } from '@/ui/fitText';
import { C, F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import type { CatalogueGame } from '../../catalogue/CatalogueGame';
import { catalogGame } from '../../catalogue/catalogueIndex';
import { gamePlayMode, playModeLabel } from '../art/playMode';
import { illustrationTileColor } from '../art/tileColor';
import { WordmarkBadge } from '../section/Wordmark';
import { regionFromGameId } from '../section/wordmarks';
import { FavDot } from './FavDot';
import { GameArt } from './GameArt';
import { gamePress } from './gamePress';
import { Ghost } from './Ghost';
import { PlayModeBadge } from './PlayModeBadge';
import { playersText, tileMeta } from './tileMeta';

interface PremiumGameTileProps {
  g: CatalogueGame;
  /** Drawing and words side by side. */
  wide?: boolean;
  /**
   * Gives way to a badge, in the corner as in the spoken label. A game marked soon shows neither.
   */
  live?: boolean;
  /**
   * A wide tile shows its description anyway; this asks for it on an upright one.
   */
  desc?: boolean;
  /**
   * Called just before the game is opened, by a tap as well as by "Play now" in the long-press
   * menu. A game marked soon never calls it.
   */
  onOpen?: (game: CatalogueGame) => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * With badge 'NEW', name 'Ludo', players '2-4', no time and level 'Easy', this reads "NEW. Ludo, "
 * and the mode's label, then the description and "2-4 players, Easy."
 */
function spoken({ id, name, desc, players, time, level, badge }: CatalogueGame, live: boolean): string {
  const prefix = badge ? `${badge}. ` : live ? 'Live. ' : '';
  // 'Solo' is left out here because the play mode is spoken just before; empty facts are dropped
  // so that no stray commas are read.
  const facts = [players === 'Solo' ? '' : playersText(players), time, level].filter(Boolean).join(', ');
  return `${prefix}${name}, ${playModeLabel(gamePlayMode(id, players))}. ${desc} ${facts}.`;
}

/** A game to be opened, with all that helps to choose. */
export const PremiumGameTile = memo(function PremiumGameTile({ g, wide = false, live = false, desc = false, onOpen, style }: PremiumGameTileProps) {
  const { id, name, href, emoji, color, soon, badge } = g;
  // The caller's style stands last and wins over the tile's own, its background included.
  const box = [styles.tile, wide ? styles.wide : styles.grid, { backgroundColor: illustrationTileColor(id, color) }, style];
  // The href has to be checked first: regionFromGameId goes by the id alone and answers
  // 'bollywood' when it knows the start of an id but not its ending.
  const region = href.startsWith('/games/') ? regionFromGameId(id) : undefined;
  const inside = (
    <>
      <Ghost size={wide ? 170 : 210} />
      <View style={styles.art}>
        <GameArt id={id} href={href} emoji={emoji} size={wide ? 96 : 92} />
      </View>
      <View style={styles.words}>
        <View style={styles.marks}>
          {soon ? <Text style={styles.soon}>SOON</Text> : <PlayModeBadge compact mode={gamePlayMode(id, g.players)} />}
        </View>
        <Text {...fitLines(2, 0.85)} style={styles.name}>
          {name}
        </Text>
        <Text {...fitLines(wide ? 1 : 2, 0.85)} style={styles.meta}>
          {tileMeta(g)}
        </Text>
        {(wide || desc) && (
          <Text {...dense} numberOfLines={4} style={styles.desc}>
            {g.desc}
          </Text>
        )}
        {!soon && (
          <View style={styles.bar}>
            <Text {...fitLines(1)} style={styles.play}>
              Play now
            </Text>
            <Text {...dense} style={styles.play}>
              ↗
            </Text>
          </View>
        )}
      </View>
      {!soon && (badge || live) && (
        <View style={styles.corner}>
          {!badge && <View style={styles.liveDot} />}
          <Text {...dense} style={styles.cornerWord}>
            {badge ?? 'LIVE'}
          </Text>
        </View>
      )}
      {region && (
        <View style={styles.region} {...HIDDEN_ART}>
          <WordmarkBadge region={region} size={11} />
        </View>
      )}
      <FavDot id={id} />
    </>
  );
  // Without PressScale there is nothing to tap or hold, so such a game can be neither opened nor
  // pinned from here. The "Play now" bar and the corner mark are left out of `inside` for the same
  // reason.
  if (soon) {
    return (
      <View {...spokenAsOne(`${name}. Coming soon.`)} style={[box, { opacity: 0.6 }]}>
        {inside}
      </View>
    );
  }
  // A game that the catalogue does not know gets null, which makes gamePress leave out the long
  // press and its hint. A tap still opens it.
  const known = catalogGame(id) ? id : null;
  return (
    <PressScale accessibilityLabel={spoken(g, live)} {...gamePress({ id: known, href, title: name, emoji, color, onOpen: () => onOpen?.(g) })} style={box}>
      {inside}
    </PressScale>
  );
});

const styles = StyleSheet.create({
  tile: { overflow: 'hidden', padding: 12, borderRadius: radius.lg },
  grid: { minHeight: 236 },
  wide: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  art: { alignItems: 'center' },
  words: { flex: 1, justifyContent: 'flex-end', gap: 4, marginTop: 6 },
  marks: { flexDirection: 'row' },
  soon: { fontFamily: F.black, fontSize: 11, letterSpacing: 0.6, color: C.ink },
  corner: {
    position: 'absolute',
    top: 8,
    left: 8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 7,
    paddingVertical: 3,
    borderRadius: radius.pill,
    backgroundColor: C.white,
  },
  region: { position: 'absolute', top: 8, left: 8 },
  liveDot: { width: 6, height: 6, borderRadius: 3, backgroundColor: C.red },
  cornerWord: { fontFamily: F.black, fontSize: 10.5, lineHeight: 14, color: C.ink },
  name: { fontFamily: F.display, fontSize: 18, lineHeight: 21, letterSpacing: -0.4, color: C.ink },
  meta: { fontFamily: F.bold, fontSize: 12, lineHeight: 16, color: C.ink },
  desc: { fontFamily: F.semi, fontSize: 12.5, lineHeight: 16, color: C.ink },
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginTop: 4,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: radius.sm,
    backgroundColor: C.ink,
  },
  play: { fontFamily: F.black, fontSize: 13, lineHeight: 17, color: C.white },
});
