/*
 * Fills a Home shelf with a rail of game tiles. The pinned games come from the favourites store;
 * when they yield nothing, suggested games take their place under a short note on how to pin. The
 * same check on the pinned list also decides what the tiles' tags say.
 */
import { Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { ShelfHead } from '@/home/shelves/ShelfHead';
import { spokenAsOne } from '@/motion/spokenAsOne';
import { pushOnce } from '@/nav/pushOnce';
import { dense } from '@/ui/fitText';
import { HRail } from '@/ui/HRail';
import { makeStyles } from '@/ui/theme';
import { C, F, radius } from '@/ui/tokens';
import { useFavouriteKeys } from '../catalogue/favourites/favouritesStore';
import { PLAY_TAB_ROUTE } from '../catalogue/gameRoute';
import { favouriteGames, suggestedGames } from '../catalogue/jumpBackIn';
import { CompactGameTile } from './tiles/CompactGameTile';

/** The pinned games on Home; until there are some, what others like and how to pin. */
export function FavouriteGamesShelf() {
  const styles = useStyles();
  const pinned = favouriteGames(useFavouriteKeys());
  // The test is on the games found, not on the stored keys, so keys that lead to no game count as
  // nothing pinned.
  const games = pinned.length > 0 ? pinned : suggestedGames();
  // With neither pins nor suggestions the heading goes too. The hooks stand above this return,
  // since they must run on every render.
  if (games.length === 0) return null;
  // A pinned game with players 2-4 and time 5 min is tagged 2-4 · 5 MIN; a suggested one says
  // POPULAR.
  return (
    <View style={styles.shelf}>
      <ShelfHead title="Favourite games" more="All games" onMore={() => pushOnce(PLAY_TAB_ROUTE)} />
      {pinned.length === 0 && (
        <View {...spokenAsOne('No favourites yet. Tap the heart on any game to pin it here.')} style={styles.prompt}>
          <View style={styles.heart}>
            <Icon name="heart" size={18} color={C.pink} active />
          </View>
          <View style={styles.words}>
            <Text {...dense} style={styles.how}>
              Tap ♡ on any game to pin it here
            </Text>
            <Text {...dense} style={styles.or}>
              Or long-press a game tile. Popular right now:
            </Text>
          </View>
        </View>
      )}
      <HRail style={styles.rail}>
        {games.map(({ id, name, emoji, color, href, players, time }) => (
          <CompactGameTile key={id} width={128} t={{ id, title: name, emoji, color, href, tag: pinned.length > 0 ? `${players} · ${time}`.toUpperCase() : 'POPULAR' }} />
        ))}
      </HRail>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  shelf: { marginBottom: 24 },
  prompt: { flexDirection: 'row', alignItems: 'center', gap: 10, marginHorizontal: 16, marginBottom: 10 },
  heart: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center', borderRadius: radius.pill, backgroundColor: c.pinkSoft },
  words: { flex: 1, minWidth: 0 },
  how: { fontFamily: F.heavy, fontSize: 14, lineHeight: 19, color: c.text },
  or: { fontFamily: F.semi, fontSize: 13, lineHeight: 18, color: c.textMuted },
  rail: { gap: 10, paddingHorizontal: 16 },
}));
