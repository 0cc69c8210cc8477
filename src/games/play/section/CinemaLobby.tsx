/*
 * Lets the player narrow the film and song games by language and by kind. Both choices are local
 * state: the pills and the two kind buttons set them, cinemaGroups turns them into the groups of
 * the grid, and cinemaTiles gives the number on each button. Changing one choice leaves the other
 * as it was.
 */
import { useMemo, useState } from 'react';
import { Text, View } from 'react-native';
import { FocusScreen } from '@/ui/activity';
import { dense, fitOne } from '@/ui/fitText';
import { HRail } from '@/ui/HRail';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { CINEMA_REGIONS, type CinemaRegion } from '../../catalogue/launchGames';
import { GameGridList } from '../grid/GameGridList';
import { GridEmpty } from '../grid/GridEmpty';
import { GridTop } from '../grid/GridTop';
import { GRID_SIDE } from '../grid/gridRows';
import { PLAY_PALETTES } from '../playPalettes';
import { CINEMA_COUNTS } from './cinemaCounts';
import { CINEMA_KINDS, type CinemaKind, cinemaGroups, cinemaTiles } from './cinemaGroups';
import { Wordmark } from './Wordmark';

/**
 * Returning [] from flatMap drops 'all' and 'party', so neither can be chosen from the rail.
 */
const LANGUAGES = CINEMA_REGIONS.flatMap(({ id, label }) => (id === 'all' || id === 'party' ? [] : { id, label }));

/** Films and songs: a language, a kind, and the games for them. */
export function CinemaLobby() {
  const styles = useStyles();
  const { text } = useColors();
  // Should be one of LANGUAGES, or no pill is marked when the screen opens.
  const [region, setRegion] = useState<CinemaRegion>('bollywood');
  // Holds the entry of CINEMA_KINDS itself and not its id, so the label, the line and the round
  // title travel with it.
  const [kind, setKind] = useState<CinemaKind>(CINEMA_KINDS[0]);
  // The groups keep their identity until a choice changes, so other renders do not hand the grid
  // new data.
  const groups = useMemo(() => cinemaGroups(region, kind), [region, kind]);
  // The Wordmark in the header is keyed by region, so a new language mounts a new one. Without the
  // key the mounted one would stay, and useFonts, which loads the fonts it is given at mount,
  // would not fetch the next language's font.
  return (
    <FocusScreen>
      <GameGridList
        groups={groups}
        header={
          <View style={styles.head}>
            <GridTop kicker="MOVIES & SONGS" title="Movies & Songs" desc="Guess, sing and act with friends, office teams and family.">
              <Text {...dense} style={styles.counts}>
                {CINEMA_COUNTS.films} movies · {CINEMA_COUNTS.songs} songs · new favourites and classics
              </Text>
            </GridTop>
            <View style={styles.language}>
              <Text {...dense} style={styles.label}>
                LANGUAGE
              </Text>
              <Wordmark key={region} region={region} size={22} color={text} glow={false} />
            </View>
            <HRail accessibilityLabel="Language" style={styles.rail}>
              {LANGUAGES.map(({ id, label }) => (
                <PressScale
                  key={id}
                  feedback="tick"
                  aria-selected={id === region}
                  accessibilityLabel={`${label} games`}
                  onPress={() => setRegion(id)}
                  style={[styles.pill, id === region && styles.on]}
                >
                  <Text {...dense} style={[styles.word, id === region && styles.onWord]}>
                    {label}
                  </Text>
                </PressScale>
              ))}
            </HRail>
            <View style={styles.kinds}>
              {CINEMA_KINDS.map((each) => {
                // Comes from the same function as the first group of the grid, so number and tiles
                // agree. With 7 movie tiles the button reads "Movies · 7"; the auction tile, in a
                // group of its own, is not counted. Both kinds are counted on each render, also
                // the one not selected.
                const count = cinemaTiles(region, each).length;
                // Comparing by reference works because the state is set with nothing but entries
                // of this same array.
                const on = each === kind;
                return (
                  <PressScale
                    key={each.id}
                    feedback="tick"
                    aria-selected={on}
                    accessibilityLabel={`${each.label}, ${count} games. ${each.line}`}
                    onPress={() => setKind(each)}
                    style={[styles.kind, on && styles.on]}
                  >
                    <Text {...fitOne()} style={[styles.word, on && styles.onWord]}>
                      {each.label} · {count}
                    </Text>
                    <Text {...fitOne(0.88)} style={[styles.line, on && styles.onWord]}>
                      {each.line}
                    </Text>
                  </PressScale>
                );
              })}
            </View>
          </View>
        }
        empty={<GridEmpty text="No games in this language yet. Try another one." />}
      />
    </FocusScreen>
  );
}

const useStyles = makeStyles((c, scheme) => {
  const { chipBg, chipBorder, chipInk, chipOnBg, chipOnBorder, chipOnInk } = PLAY_PALETTES[scheme];
  // Shared by the language pills and the kind buttons. The 'on' style replaces just the two
  // colours and leaves the border width alone, so selecting moves nothing; it has to come after
  // the base style in the style array to win.
  const box = { borderWidth: 2, borderColor: chipBorder, backgroundColor: chipBg } as const;
  return {
    head: { width: '100%', maxWidth: 900, alignSelf: 'center' },
    counts: { marginTop: 6, fontFamily: F.heavy, fontSize: 13, lineHeight: 18, color: c.text },
    language: { minHeight: 34, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12, paddingHorizontal: GRID_SIDE },
    label: { ...typo.overline, color: c.textMuted },
    rail: { gap: 8, paddingHorizontal: GRID_SIDE },
    pill: { ...box, minHeight: 44, justifyContent: 'center', paddingHorizontal: 18, borderRadius: radius.pill },
    on: { borderColor: chipOnBorder, backgroundColor: chipOnBg },
    word: { fontFamily: F.heavy, fontSize: 15, lineHeight: 20, color: chipInk },
    onWord: { color: chipOnInk },
    kinds: { flexDirection: 'row', gap: 10, paddingHorizontal: GRID_SIDE, marginTop: 12, marginBottom: 4 },
    kind: { ...box, flex: 1, minWidth: 0, gap: 1, paddingHorizontal: 10, paddingVertical: 10, borderRadius: radius.md },
    line: { fontFamily: F.semi, fontSize: 12, lineHeight: 16, color: c.textMuted },
  };
});
