/*
 * Shows a small heart in a tile's top right corner while its game is a favourite, and nothing
 * otherwise.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { C } from '@/ui/tokens';
import { useIsFavourite } from '../../catalogue/favourites/favouritesStore';

/** The mark of a pinned game. */
export function FavDot({ id }: { id: string }) {
  if (!useIsFavourite(id)) return null;
  return (
    <View aria-hidden style={styles.dot}>
      <Icon name="heart" size={14} color={C.pink} active />
    </View>
  );
}

/**
 * `pointerEvents: 'none'` lets a touch on the dot through to the tile, which does the opening and
 * the long press.
 */
const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    top: 7,
    right: 7,
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: C.white,
    pointerEvents: 'none',
  },
});
