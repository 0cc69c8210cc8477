/*
 * Shows the coloured banner of a signed-out form, with an eyebrow and a title on the left and a
 * mascot on the right. The block name picks both the tile colour and the ink that goes with it,
 * and the art name picks a picture with its spoken label. Sizes come in as props, so the caller
 * decides how much room the banner takes.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Image } from '@/platform/image';
import { F } from '@/ui/tokens';
import { type BlockName, useAuthTheme } from './authTheme';
import { AUTH_MAX_FONT_SCALE } from './layoutTiers';
import { Ledge } from './Ledge';

/**
 * The paths are written out because the bundler has to find each require as a literal string.
 */
const AUTH_ART = {
  game: {
    source: require('../../../assets/brand/auth/signin-game.webp'),
    label: 'Winking orange flame mascot with a game controller',
  },
  wave: { source: require('../../../assets/brand/auth/signup-wave.webp'), label: 'Orange flame mascot waving hello' },
  wonder: { source: require('../../../assets/brand/rasa/adbhuta.webp'), label: 'Curious orange flame mascot' },
  oops: { source: require('../../../assets/brand/rasa/karuna.webp'), label: 'Sheepish orange flame mascot' },
  proud: { source: require('../../../assets/brand/rasa/veera.webp'), label: 'Proud orange flame mascot' },
};

/**
 * Follows the table, so a new entry there becomes a valid art name without a change here.
 */
export type AuthArt = keyof typeof AUTH_ART;

interface AuthHeroProps {
  block: BlockName;
  eyebrow: string;
  /**
   * May hold a line break, as in LinkExpired.
   */
  title: string;
  art: AuthArt;
  minHeight: number;
  titleSize: number;
  mascotW: number;
  mascotH: number;
}

export function AuthHero({ block, eyebrow, title, art, minHeight, titleSize, mascotW, mascotH }: AuthHeroProps) {
  const { tile, onTile } = useAuthTheme();
  const color = onTile[block];
  const { source, label } = AUTH_ART[art];
  // The line height grows with the type: a title of 32 gets lines of 35.
  const large = { fontSize: titleSize, lineHeight: titleSize + 3 };
  return (
    <Ledge fill={tile[block]} radius={28} offset={5} bare>
      <View style={[styles.row, { minHeight }]}>
        <View style={styles.words}>
          <Text style={[styles.eyebrow, { color }]} maxFontSizeMultiplier={AUTH_MAX_FONT_SCALE}>
            {eyebrow}
          </Text>
          <Text style={[styles.title, large, { color }]} maxFontSizeMultiplier={AUTH_MAX_FONT_SCALE}>
            {title}
          </Text>
        </View>
        <Image source={source} contentFit="contain" style={{ width: mascotW, height: mascotH }} role="img" aria-label={label} />
      </View>
    </Ledge>
  );
}

/**
 * The words take the width that the fixed-size mascot leaves.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 12, paddingLeft: 20, paddingRight: 14 },
  words: { flex: 1, gap: 8 },
  eyebrow: { fontFamily: F.black, fontSize: 11, lineHeight: 14, letterSpacing: 1.2 },
  title: { fontFamily: F.display, letterSpacing: -1 },
});
