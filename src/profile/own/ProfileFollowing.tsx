/*
 * Shows the followed Buzz pages as a rail of round tiles under a heading with their count. The
 * list comes from useLoad; the first eight items become tiles that open their page through
 * openBuzzPage, which also records the position. What is left over leads to the Buzz tab, by "See
 * all" and by a "More" tile, provided that tab exists.
 */
import { router } from 'expo-router';
import { memo, type ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { BuzzApi } from '@/buzz/BuzzApi';
import { BuzzGlyph } from '@/buzz/BuzzGlyph';
import { useLoad } from '@/core/cache/useLoad';
import { hasScreen } from '@/nav/knownScreens';
import { pressHaptic } from '@/ui/touch/haptic';
import { HRail } from '@/ui/HRail';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { rmFor, useRM } from '../profilePalette';
import { BuzzRowHead } from './BuzzRowHead';
import { openBuzzPage } from './openBuzzPage';

const SHOWN = 8;
const BUZZ_TAB = '/(tabs)/buzz';

/**
 * Uses navigate and not a push, since the target is a tab and not a page to stack on top.
 */
const goBuzz = () => pressHaptic(() => router.navigate(BUZZ_TAB));

/** The Buzz pages that the user follows. */
export const ProfileFollowing = memo(function ProfileFollowing() {
  const styles = useStyles();
  const { sub } = useRM();
  const { data } = useLoad('buzz:following', () => BuzzApi.following());
  // Renders nothing while there is no data and for an empty list, so the heading never stands
  // alone.
  if (!data?.items.length) return null;
  const { items, next } = data;
  // What the rail leaves out, plus one when `next` tells of a further page. 11 items and a `next`
  // give 11 - 8 + 1 = 4; 5 items without one give -3, and the tile needs a value above 0.
  const hidden = items.length - SHOWN + (next ? 1 : 0);
  const leadsOn = hasScreen(BUZZ_TAB);
  return (
    <View style={styles.section}>
      <BuzzRowHead title="Following" count={`${items.length}${next ? '+' : ''}`}>
        {leadsOn && (
          <Pressable role="link" accessibilityLabel="See all pages you follow" hitSlop={15} onPress={goBuzz} style={styles.all}>
            <Text maxFontSizeMultiplier={1.4} style={styles.allWords}>
              See all
            </Text>
            <Icon name="chevron-right" size={14} color={sub} />
          </Pressable>
        )}
      </BuzzRowHead>
      <HRail outerStyle={styles.outer} style={styles.rail}>
        {items.slice(0, SHOWN).map((page, i) => (
          <PageTile key={page.id} name={page.name} spoken={`${page.name}. Opens the page`} onPress={() => openBuzzPage(page, 'following', i)}>
            <BuzzGlyph e={page} size={54} r={27} />
          </PageTile>
        ))}
        {hidden > 0 && leadsOn && (
          <PageTile name="More" spoken={`${hidden} more ${hidden === 1 ? 'page' : 'pages'}`} onPress={goBuzz}>
            <Text allowFontScaling={false} style={styles.more}>
              +{hidden}
            </Text>
          </PageTile>
        )}
      </HRail>
    </View>
  );
});

/**
 * `name` is the text under the disc, `spoken` the longer wording for screen readers.
 */
interface PageTileProps {
  name: string;
  spoken: string;
  onPress: () => void;
  children: ReactNode;
}

function PageTile({ name, spoken, onPress, children }: PageTileProps) {
  const styles = useStyles();
  return (
    <PressScale feedback="tick" accessibilityLabel={spoken} onPress={onPress} style={styles.tile}>
      <View style={styles.disc}>{children}</View>
      <Text numberOfLines={2} maxFontSizeMultiplier={1.3} style={styles.name}>
        {name}
      </Text>
    </PressScale>
  );
}

/**
 * The rail's margin of -16 and its padding of 16 cancel out: the first tile lines up with the
 * heading, yet tiles can scroll 16 further out on both sides. A disc of 60 with a border of 1.5
 * leaves 57 inside, enough for the glyph of 54.
 */
const useStyles = makeStyles((_, scheme) => {
  const rm = rmFor(scheme);
  return {
    section: { gap: 8 },
    all: { flexDirection: 'row', alignItems: 'center', gap: 2 },
    allWords: { fontFamily: F.semi, fontSize: 13, color: rm.sub },
    outer: { marginHorizontal: -16 },
    rail: { gap: 12, paddingHorizontal: 16 },
    tile: { width: 66, alignItems: 'center', gap: 5 },
    disc: {
      width: 60,
      height: 60,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1.5,
      borderColor: rm.line,
      borderRadius: 30,
      backgroundColor: rm.surface2,
    },
    more: { fontFamily: F.heavy, fontSize: 15, color: rm.text },
    name: { maxWidth: '100%', fontFamily: F.semi, fontSize: 11.5, textAlign: 'center', color: rm.sub },
  };
});
