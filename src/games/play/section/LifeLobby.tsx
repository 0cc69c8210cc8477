/*
 * Lists the playable daily life games and marks which of them have been played today. The set of
 * finished ids is read from storage by lifeDone, kept in state, and read again by one callback
 * that both the focus effect and useNewDay receive. From that set the head works out its tally and
 * each card its verb. Pressing a card leads to openGame; the finished state comes back through
 * storage, not through a callback from the game.
 */
import { useFocusEffect } from 'expo-router';
import { LinearGradient } from 'expo-linear-gradient';
import { useCallback, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconChevronLeft } from '@/art/glyphs';
import { serverNow } from '@/core/serverClock';
import { FocusScreen } from '@/ui/activity';
import { dense, fitLines, fitOne } from '@/ui/fitText';
import { RecyclingList } from '@/ui/RecyclingList';
import { sfx } from '@/ui/sound/sfx';
import { C, F, minTouch, radius, typo } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { LIFE_GAMES, type LifeGame } from '../../catalogue/lifeGames';
import { isPlayable } from '../../catalogue/playable';
import { useNewDay } from '../../puzzles/useNewDay';
import { LifeIllustration } from '../art/LifeIllustration';
import { illustrationTileColor } from '../art/tileColor';
import { goBackToPlay } from '../grid/goBackToPlay';
import { GRID_SIDE } from '../grid/gridRows';
import { Ghost } from '../tiles/Ghost';
import { openGame } from '../tiles/openGame';
import { PlayModeBadge } from '../tiles/PlayModeBadge';
import { lifeDone } from './lifeDone';

/** The daily games about food and the internet, with what is done for today. */
export function LifeLobby() {
  const { top, bottom } = useSafeAreaInsets();
  // Fixed for as long as the screen is mounted, so the numbers on the cards do not shift while it
  // is open.
  const [games] = useState(() => LIFE_GAMES.filter(({ id }) => isPlayable(id)));
  // The first read happens in the initialiser, so the first frame already shows the right marks.
  const [done, setDone] = useState<ReadonlySet<string>>(() => lifeDone(serverNow()));
  // Must stay the same function between renders. lifeDone builds a new Set each time, so each call
  // renders the screen again; with a fresh callback per render the focus effect would run again
  // after each one, without end. The clock is read inside, so a later call looks under the keys of
  // the day it is then.
  const look = useCallback(() => setDone(lifeDone(serverNow())), []);
  // Runs when the player comes back from a game, which may have just written its state of the day.
  useFocusEffect(look);
  useNewDay(look);
  // The games array keeps its identity, so the changed set goes in as extraData to tell the list
  // that its rows are out of date. The head counts done among the listed games and not by the size
  // of the set, which can hold ids that are not playable now: with 8 listed, 3 of them done and
  // one hidden game done, it says 3/8.
  return (
    <FocusScreen statusBar="light" style={styles.page}>
      <RecyclingList
        data={games}
        extraData={done}
        keyExtractor={({ id }) => id}
        renderItem={({ item, index }) => <LifeCard game={item} at={index + 1} done={done.has(item.id)} />}
        ListHeaderComponent={<LifeHead count={games.length} done={games.filter(({ id }) => done.has(id)).length} />}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingTop: top + 12, paddingBottom: bottom + 28, paddingHorizontal: GRID_SIDE }}
      />
    </FocusScreen>
  );
}

/**
 * Fractions of the box: the gradient runs from the top left corner to the bottom right. Standing
 * outside the component, these objects stay the same across renders.
 */
const START = { x: 0, y: 0 };
const END = { x: 1, y: 1 };
const HERO = [C.orange, C.yellow] as const;

function LifeHead({ count, done }: { count: number; done: number }) {
  // The empty view at the end of the bar is as wide as the back button, which keeps the flexible
  // text between them centred on the page.
  return (
    <View style={styles.head}>
      <View style={styles.bar}>
        <PressScale accessibilityLabel="Back" sound="tap" onPress={goBackToPlay} style={styles.back}>
          <IconChevronLeft size={24} color={C.white} />
        </PressScale>
        <Text {...fitOne()} style={styles.eyebrow}>
          DESI LIFE / DAILY MINIS
        </Text>
        <View style={{ width: minTouch }} />
      </View>
      <LinearGradient colors={HERO} start={START} end={END} style={styles.hero}>
        <View style={styles.heroWords}>
          <Text {...dense} style={styles.kicker}>
            LITTLE GAMES. FULL DESI.
          </Text>
          <Text {...fitLines(2)} role="heading" style={styles.title}>
            Desi Life<Text style={{ color: C.white }}>.</Text>
          </Text>
          <Text {...dense} style={styles.line}>
            Food debates. Chai breaks. Internet chaos. Play your everyday.
          </Text>
        </View>
        <View style={styles.heroArt}>
          <LifeIllustration id="chai-rush" size={96} />
          <Text allowFontScaling={false} style={styles.sticker}>
            Chai time?
          </Text>
        </View>
      </LinearGradient>
      <View style={styles.facts}>
        <PlayModeBadge mode="solo" />
        <Text {...dense} style={styles.fact}>
          {count} quick {count === 1 ? 'game' : 'games'} • 45 sec – 2 min
        </Text>
      </View>
      <View style={styles.pick}>
        <Text {...fitLines(2)} role="heading" style={styles.pickTitle}>
          Pick your little escape
        </Text>
        <Text {...dense} style={styles.fact}>
          {done}/{count} done
        </Text>
      </View>
    </View>
  );
}

/**
 * A game that is done can still be opened; the flag changes just the verb, on the card and in its
 * spoken label. The place counts from 1 and is padded to two digits, so 3 becomes "03" and 12
 * stays "12". Any category other than 'food' gets the internet heading.
 */
function LifeCard({ game, at, done }: { game: LifeGame; at: number; done: boolean }) {
  const { id, title, emoji, category, time, blurb, route, theme } = game;
  const verb = done ? 'Replay' : 'Play';
  const open = () => {
    sfx.play('choose');
    // The colour passed on is the game's theme tile, while the card's own background comes from
    // illustrationTileColor; changing one does not change the other.
    openGame(route, { title, emoji, color: theme.tile });
  };
  // Ghost is the first child, so the picture and the words are drawn over it, and the card's
  // hidden overflow clips whatever passes its edge.
  return (
    <PressScale accessibilityLabel={`${verb} ${title}. ${blurb} Solo, ${time}.`} onPress={open} style={[styles.card, { backgroundColor: illustrationTileColor(id, C.orange) }]}>
      <Ghost size={190} />
      <LifeIllustration id={id} size={96} />
      <View style={styles.words}>
        <View style={styles.mode}>
          <PlayModeBadge mode="solo" compact />
        </View>
        <Text {...fitOne(0.7)} style={styles.category}>
          {category === 'food' ? 'KITCHEN STORIES' : 'INTERNET CULTURE'} · {String(at).padStart(2, '0')}
        </Text>
        <Text {...fitLines(2, 0.85)} style={styles.name}>
          {title}
        </Text>
        <Text {...dense} numberOfLines={3} style={styles.blurb}>
          {blurb}
        </Text>
        <View style={styles.foot}>
          <Text {...dense} style={styles.time}>
            Solo · {time}
          </Text>
          <Text {...dense} style={styles.play}>
            {verb} ↗
          </Text>
        </View>
      </View>
    </PressScale>
  );
}

/**
 * Colours are fixed here and do not follow the theme: the page is dark in either scheme, which is
 * why the screen asks for a light status bar. The sticker and the play label hide their overflow
 * because iOS does not otherwise clip a Text background to its rounded corners. The zero minWidth
 * on the text columns lets long words shrink instead of pushing the picture out of the row.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: C.ink },
  head: { gap: 14, marginBottom: 12 },
  bar: { flexDirection: 'row', alignItems: 'center' },
  back: { width: minTouch, height: minTouch, alignItems: 'center', justifyContent: 'center', borderRadius: minTouch / 2, backgroundColor: C.ink3 },
  eyebrow: { ...typo.overline, flex: 1, textAlign: 'center', color: '#C9D3D7' },
  hero: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 16, borderRadius: radius.xl },
  heroWords: { flex: 1, minWidth: 0, gap: 4 },
  kicker: { ...typo.overline, color: C.ink },
  title: { fontFamily: F.display, fontSize: 34, lineHeight: 37, letterSpacing: -1.1, color: C.ink },
  line: { fontFamily: F.bold, fontSize: 13.5, lineHeight: 18, color: C.ink },
  heroArt: { alignItems: 'center', padding: 6, borderRadius: radius.xl, backgroundColor: C.white, transform: [{ rotate: '8deg' }] },
  sticker: {
    position: 'absolute',
    bottom: -9,
    overflow: 'hidden',
    paddingHorizontal: 9,
    paddingVertical: 3,
    borderRadius: radius.xs,
    fontFamily: F.black,
    fontSize: 11,
    lineHeight: 15,
    color: C.ink,
    backgroundColor: C.yellow,
  },
  facts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10 },
  fact: { fontFamily: F.semi, fontSize: 13, lineHeight: 18, color: '#C9D3D7' },
  pick: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: 10 },
  pickTitle: { ...typo.title3, flexShrink: 1, color: C.white },
  card: { overflow: 'hidden', flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 12, padding: 14, borderRadius: radius.xl },
  words: { flex: 1, minWidth: 0, gap: 3 },
  mode: { flexDirection: 'row' },
  category: { ...typo.overline, fontSize: 10.5, letterSpacing: 0.4, color: C.ink },
  name: { fontFamily: F.display, fontSize: 21, lineHeight: 24, letterSpacing: -0.5, color: C.ink },
  blurb: { fontFamily: F.semi, fontSize: 13, lineHeight: 17, color: C.ink },
  foot: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between', gap: 6, marginTop: 5 },
  time: { fontFamily: F.heavy, fontSize: 12.5, lineHeight: 17, color: C.ink },
  play: {
    overflow: 'hidden',
    paddingHorizontal: 13,
    paddingVertical: 7,
    borderRadius: radius.pill,
    fontFamily: F.black,
    fontSize: 13,
    lineHeight: 17,
    color: C.white,
    backgroundColor: C.ink,
  },
});
