/*
 * Fills an empty Buzz board with a short notice and a grid of roast topics. The topics come from a
 * constant list, so nothing here has to load or can fail. A press on a tile leaves Buzz: it brings
 * up the tabs and then hands the topic's slug to the Home feed.
 */
import { router } from 'expo-router';
import { Text, View } from 'react-native';
import { BuzzIcon } from '@/art/BuzzIcon';
import { Mascot } from '@/art/mascot/Mascot';
import { selectFeed } from '@/home/tabs/feedState';
import { ROAST_TOPICS, type RoastTopic } from '@/core/posts/roastTopics';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { useBoardInk } from '../board/useBoardInk';
import { BuzzIllustration } from '../BuzzIllustration';
import { useBuzzWarm } from '../buzzWarm';
import { BuzzSectionHead } from '../cards/BuzzSectionHead';

/**
 * An upper limit only: a list of 7 topics gives 7 tiles, one of 20 gives the first 12 in their own
 * order.
 */
const SHOWN = 12;

/**
 * Both calls belong to the one press: the first changes the screen, the second what the feed on it
 * shows. Neither is awaited.
 */
function openTopic(slug: string): void {
  router.navigate('/(tabs)');
  selectFeed('for_you', slug, true);
}

/**
 * The spoken label has the full name and blurb, since the tile itself shortens both. The pattern
 * takes "Roast " or "Roast the " off the front only, in upper or lower case: "Roast the Boss"
 * shows as "Boss", and a name that starts otherwise stays whole.
 */
function TopicTile({ topic: { slug, label, blurb } }: { topic: RoastTopic }) {
  const styles = useStyles();
  const warm = useBuzzWarm();
  return (
    <PressScale
      aria-label={`${label}. ${blurb}`}
      accessibilityHint="Opens this topic on Home"
      onPress={() => openTopic(slug)}
      style={[styles.tile, { borderColor: warm.line }]}
    >
      <BuzzIllustration type="topic" slug={slug} size={42} />
      <Text numberOfLines={1} style={styles.label}>
        {label.replace(/^Roast (the )?/i, '')}
      </Text>
      <Text numberOfLines={2} style={styles.blurb}>
        {blurb}
      </Text>
    </PressScale>
  );
}

/** In the place of a board while Buzz has nothing to show yet. */
export function PendingBuzz() {
  const styles = useStyles();
  const { ink } = useBoardInk();
  return (
    <View style={styles.column}>
      <View style={styles.card}>
        <Mascot rasa="shanta" size={64} still />
        <View style={styles.words}>
          <View style={styles.titleRow}>
            <Text role="heading" style={styles.title}>
              Buzz is warming up
            </Text>
            <BuzzIcon name="flame" size={18} color={ink} />
          </View>
          <Text style={styles.text}>Trending stuff lands here soon. Till then, pick a roast topic and join the chaos.</Text>
        </View>
      </View>
      <BuzzSectionHead title="Roast topics" source="curated" />
      <View style={styles.grid}>
        {ROAST_TOPICS.slice(0, SHOWN).map((topic) => (
          <TopicTile key={topic.slug} topic={topic} />
        ))}
      </View>
    </View>
  );
}

/**
 * A basis of 45% lets two tiles share a row with its gap, while a third would need 135%.
 * `flexGrow` then fills the row, so a lone last tile takes its full width.
 */
const useStyles = makeStyles((c) => ({
  column: { gap: 14, paddingTop: 16 },
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16, borderRadius: radius.xl, backgroundColor: c.surface2 },
  words: { flex: 1, gap: 4 },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  title: { ...typo.title3, flexShrink: 1, color: c.text },
  text: { fontFamily: F.medium, fontSize: 15, lineHeight: 21, color: c.textBody },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  tile: { flexGrow: 1, flexBasis: '45%', gap: 6, padding: 12, borderRadius: radius.lg, borderWidth: 1, backgroundColor: c.surface },
  label: { fontFamily: F.heavy, fontSize: 16, lineHeight: 21, color: c.text },
  blurb: { ...typo.caption, color: c.textMuted },
}));
