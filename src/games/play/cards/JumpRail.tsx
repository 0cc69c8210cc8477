/*
 * Lays out a titled rail of small square tiles, one for each entry, in the order the caller gives.
 * Touching a tile prewarms its href and a completed press opens it. Whether an entry is a
 * favourite changes the words beneath it, the heart and the spoken label, but not its place in the
 * rail, so any sorting has to be done before the entries arrive.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { QZIcon } from '@/art/QZIcon';
import { fitOne } from '@/ui/fitText';
import { HRail } from '@/ui/HRail';
import { makeStyles } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import type { JumpEntry } from '../../catalogue/jumpBackIn';
import { illustrationTileColor } from '../art/tileColor';
import { GameArt } from '../tiles/GameArt';
import { Ghost } from '../tiles/Ghost';
import { openGame } from '../tiles/openGame';
import { prewarmGame } from '../tiles/prewarmGame';
import { SIDE } from './side';

/** Pinned games, then those that were played of late. */
export const JumpRail = memo(function JumpRail({ tiles }: { tiles: readonly JumpEntry[] }) {
  const styles = useStyles();
  // An entry may come without an id. Its square then takes the entry's own colour as it is, since
  // `illustrationTileColor` needs an id to work from; `GameArt` is still drawn and is given the
  // href and emoji as well.
  return (
    <View style={styles.block}>
      <Text {...fitOne()} role="heading" style={styles.title}>
        Jump back in
      </Text>
      <HRail style={styles.rail}>
        {tiles.map(({ key, id, title, emoji, color, href, fav }) => (
          <PressScale
            key={key}
            scaleTo={0.96}
            accessibilityLabel={`${fav ? 'Favourite. ' : ''}Play ${title}`}
            onPressIn={() => prewarmGame(href)}
            onPress={() => openGame(href, { title, emoji, color })}
            style={styles.tile}
          >
            <View style={[styles.art, { backgroundColor: id ? illustrationTileColor(id, color) : color }]}>
              <Ghost size={110} />
              <GameArt id={id} href={href} emoji={emoji} size={74} />
            </View>
            <Text {...fitOne(0.85)} style={styles.name}>
              {title}
            </Text>
            <View style={styles.foot}>
              {fav && <QZIcon name="heart" size={11} />}
              <Text {...fitOne(0.8)} style={styles.why}>
                {fav ? 'Favourite' : 'Play again'}
              </Text>
            </View>
          </PressScale>
        ))}
      </HRail>
    </View>
  );
});

/**
 * Width of the tile and both sides of its square, so a title is fitted to the width of the picture
 * above it. The ghost, at 110, is larger than this and is cut off by the square's hidden overflow.
 */
const ART = 78;
/**
 * Built from the theme's colours, which is why the component gets its styles from a hook and not
 * from a fixed sheet.
 */
const useStyles = makeStyles((c) => ({
  block: { marginBottom: 18 },
  title: { ...typo.title3, marginHorizontal: SIDE, marginBottom: 8, color: c.text },
  rail: { gap: 10, paddingHorizontal: SIDE },
  tile: { width: ART },
  art: { width: ART, height: ART, overflow: 'hidden', alignItems: 'center', justifyContent: 'center', borderRadius: radius.lg },
  name: { marginTop: 5, fontFamily: F.heavy, fontSize: 12.5, lineHeight: 16, color: c.text },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  why: { flexShrink: 1, fontFamily: F.semi, fontSize: 11, lineHeight: 14, color: c.textMuted },
}));
