/*
 * Centres the favourites heart in a box of 44 by 44 and hands the id on as its `gameKey`. The
 * caller's style comes last, so it can move the box or override its size.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { FavouriteHeart } from '../../catalogue/favourites/FavouriteHeart';

type Heart = ComponentProps<typeof FavouriteHeart>;

/** The heart with room for a thumb. */
export const FavouriteButton = ({ id, href, name, tone = 'dark', style }: Pick<Heart, 'href' | 'name' | 'tone' | 'style'> & { id?: string }) => (
  <View style={[styles.target, style]}>
    <FavouriteHeart gameKey={id} href={href} name={name} tone={tone} />
  </View>
);

const styles = StyleSheet.create({ target: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' } });
