/*
 * Asks relatedPlay for a title and game tiles that suit the page's topic, and lays them out in a
 * rail that fades in. Without tiles it renders nothing, heading included.
 */
import { router } from 'expo-router';
import Animated, { FadeIn } from 'react-native-reanimated';
import { relatedPlay } from '@/games/catalogue/relatedPlay';
import type { GameTopic } from '@/games/catalogue/relatedGames';
import { CompactGameTile } from '@/games/play/tiles/CompactGameTile';
import { HRail } from '@/ui/HRail';
import { makeStyles } from '@/ui/theme';
import { EntitySectionHead } from '../sections/EntitySectionHead';

const arriving = FadeIn.duration(220);
/**
 * Goes back to the play tab if it is already in the history, rather than stacking a second one on
 * top.
 */
const openPlay = () => router.dismissTo('/(tabs)/play');

/** The games that go with what a page is about. */
export function RelatedGames({ e: { type, slug, name, region, description } }: { e: GameTopic }) {
  const styles = useStyles();
  const { title, tiles } = relatedPlay({ type, slug, name, region, description });
  if (tiles.length === 0) return null;
  // Players and time share one tag in capitals: "2-4" and "5 min" would give "2-4 · 5 MIN".
  return (
    <Animated.View entering={arriving} style={styles.section}>
      <EntitySectionHead title={title} icon="gamepad" onSeeAll={openPlay} />
      <HRail outerStyle={styles.bleed} style={styles.rail}>
        {tiles.map(({ id, name: called, emoji, color, href, players, time }) => (
          <CompactGameTile key={id} t={{ id, title: called, emoji, color, href, tag: `${players} · ${time}`.toUpperCase() }} width={128} />
        ))}
      </HRail>
    </Animated.View>
  );
}

/**
 * The bleed of -16 cancels the section's padding so tiles scroll to the screen's edges, while the
 * rail's own 16 lines the first tile up with the heading.
 */
const useStyles = makeStyles(() => ({
  section: { paddingHorizontal: 16, paddingTop: 16 },
  bleed: { marginHorizontal: -16 },
  rail: { gap: 10, paddingHorizontal: 16 },
}));
