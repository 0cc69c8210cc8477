/*
 * Draws one large pressable card from a pick, which carries a game, a kicker and a call to action.
 * Touching the card prewarms the game's href, and the completed press opens that same href with
 * the name, emoji and colour. The words stand on the left, over a picture pinned to the lower
 * right corner.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Halftone } from '@/auth/kit/Halftone';
import { fitLines, fitOne } from '@/ui/fitText';
import { C, F, radius, typo } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { illustrationTileColor } from '../art/tileColor';
import type { HeroPick } from '../playRows';
import { GameArt } from '../tiles/GameArt';
import { openGame } from '../tiles/openGame';
import { prewarmGame } from '../tiles/prewarmGame';
import { playersText, tileMeta } from '../tiles/tileMeta';
import { SIDE } from './side';

/** The game of the day. */
export const HeroCard = memo(function HeroCard({ pick: { game, kicker, cta } }: { pick: HeroPick }) {
  const { id, name, href, emoji, color, players, time } = game;
  // The spoken label is put together apart from the visible words: it keeps the kicker in its own
  // case and leaves out the arrow after the call to action. Press-in fires before press, so
  // prewarming gets a head start while the finger is still down.
  return (
    <PressScale
      scaleTo={0.98}
      accessibilityLabel={`${kicker}. ${name}. ${playersText(players)}, ${time}. ${cta}.`}
      onPressIn={() => prewarmGame(href)}
      onPress={() => openGame(href, { title: name, emoji, color })}
      style={[styles.card, { backgroundColor: illustrationTileColor(id, color) }]}
    >
      <Halftone color="rgba(255,255,255,0.16)" />
      <View style={styles.art}>
        <GameArt id={id} href={href} emoji={emoji} size={122} />
      </View>
      <Text {...fitOne(0.7)} style={styles.kicker}>
        {kicker.toUpperCase()}
      </Text>
      <Text {...fitLines(2, 0.7)} style={styles.name}>
        {name}
      </Text>
      <Text {...fitOne()} style={styles.meta}>
        {tileMeta(game)}
      </Text>
      <View style={styles.bar}>
        <Text {...fitOne()} style={styles.cta}>
          {cta} ↗
        </Text>
      </View>
    </PressScale>
  );
});

/**
 * The art is placed absolutely and takes no room in the layout, so name and meta stop at 58% of
 * the width to keep clear of it. The bar's automatic top margin pushes it to the bottom when the
 * minimum height leaves room to spare.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden', minHeight: 150, marginHorizontal: SIDE, marginBottom: 18, padding: 16, borderRadius: radius.xl },
  art: { position: 'absolute', right: 6, bottom: 4 },
  kicker: { ...typo.overline, letterSpacing: 0.5, color: C.ink },
  name: { width: '58%', marginTop: 4, fontFamily: F.display, fontSize: 26, lineHeight: 29, letterSpacing: -0.8, color: C.ink },
  meta: { width: '58%', marginTop: 3, marginBottom: 10, fontFamily: F.heavy, fontSize: 13, lineHeight: 17, color: C.ink },
  bar: { alignSelf: 'flex-start', maxWidth: '100%', marginTop: 'auto', paddingHorizontal: 14, paddingVertical: 10, borderRadius: radius.md, backgroundColor: C.ink },
  cta: { fontFamily: F.black, fontSize: 14, lineHeight: 18, color: C.white },
});
