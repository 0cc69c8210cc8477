/*
 * Searches the games by words and filters and lists what is found. The query and the chosen
 * filters are the source; results, the idle state and the squad hint are worked out from them on
 * each render. With nothing entered, the list's head offers recent searches and popular ones.
 * Submitting the bar, opening a result or tapping a suggestion stores the search, both on the
 * phone and in state. A search that looks for company falls back to multiplayer games when it
 * finds nothing.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { FocusScreen } from '@/ui/activity';
import { Button3D } from '@/ui/Button3D';
import { dense, fitOne } from '@/ui/fitText';
import { HRail } from '@/ui/HRail';
import { RecyclingList } from '@/ui/RecyclingList';
import { SearchBar } from '@/ui/SearchBar';
import { makeStyles, useColors } from '@/ui/theme';
import { C, F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { looksForSquad } from '../catalogue/search/looksForSquad';
import { matchedPart } from '../catalogue/search/matchedPart';
import { loadRecentSearches, saveRecentSearches, withSearch } from '../catalogue/search/recentSearches';
import { POPULAR } from '../catalogue/search/searchAliases';
import { searchGames } from '../catalogue/search/searchIndex';
import { FACETS, type SearchEntry } from '../catalogue/search/searchScore';
import { SquadHeroCard } from '../squad/hero/SquadHeroCard';
import { illustrationTileColor } from './art/tileColor';
import { goBackToPlay } from './grid/goBackToPlay';
import { GameArt } from './tiles/GameArt';
import { gamePress } from './tiles/gamePress';

/** Suggestions that lead somewhere in this version. */
const popular = () => POPULAR.filter((query) => searchGames(query, [], 1).length > 0);

/**
 * One hit is enough to offer a filter, hence the limit of 1. A filter that would lead to an empty
 * list on its own is left out.
 */
const openFacets = () => FACETS.filter(({ id }) => searchGames('', [id], 1).length > 0);

/** Finds a game by whatever one calls it. */
export function PlaySearch() {
  const styles = useStyles();
  const { textMuted } = useColors();
  const { bottom } = useSafeAreaInsets();
  const [query, setQuery] = useState('');
  const [facets, setFacets] = useState<readonly string[]>([]);
  // Passed as a function, so storage is read once per mount and not on each render.
  const [recent, setRecent] = useState(loadRecentSearches);
  // Popular words and filters are tested against the index once and then kept, which spares a
  // search for each of them on every keystroke.
  const [suggested] = useState(popular);
  const [offered] = useState(openFacets);

  // No limit, so the count in the head is the true total and the squad check sees it too.
  const answers = searchGames(query, facets, Infinity);
  // Spaces alone still count as idle, yet a single filter ends it, even with an empty query.
  const idle = query.trim() === '' && facets.length === 0;
  // Uses the number of direct answers, before the fallback below replaces an empty result.
  const squad = looksForSquad(query, answers.length);
  // Whoever has people wants something to play with them.
  const found = squad && answers.length === 0 ? searchGames('multiplayer', facets) : answers;
  // Storage and state change together, so the list on screen matches what the next visit loads.
  // Clear passes an empty list through here.
  const keep = (list: string[]) => {
    saveRecentSearches(list);
    setRecent(list);
  };
  // Takes the query of the current render: right for submitting and opening, where the words are
  // already in state.
  const remember = () => keep(withSearch(recent, query));
  // Stores the tapped words directly. The new query is not visible until the next render, so
  // calling remember here would save the old one.
  const ask = (words: string) => {
    setQuery(words);
    keep(withSearch(recent, words));
  };
  // Works from the latest list, so two quick taps on different filters both count.
  const toggle = (id: string) => setFacets((old) => (old.includes(id) ? old.filter((each) => each !== id) : [...old, id]));
  // Clearing the query alone would leave the filters in force and the list possibly still empty.
  const showAll = () => {
    setQuery('');
    setFacets([]);
  };

  // Handed to the list as its header, so it scrolls away with the results while the bar and
  // filters stay put. The count reads 12 games to play when idle, 12 games after a search and 1
  // game for a single hit; with no hits it is left out.
  const head = (
    <View style={styles.head}>
      {idle && recent.length > 0 && (
        <>
          <View style={styles.line}>
            <Text {...dense} role="heading" style={styles.heading}>
              Recent searches
            </Text>
            <Pressable role="button" hitSlop={10} onPress={() => keep([])}>
              <Text {...dense} style={styles.link}>
                Clear
              </Text>
            </Pressable>
          </View>
          {recent.map((words) => (
            <Pressable key={words} role="button" onPress={() => ask(words)} style={({ pressed }) => [styles.recent, pressed && styles.pressed]}>
              <Icon name="clock" size={18} color={textMuted} />
              <Text {...dense} numberOfLines={1} style={styles.recentText}>
                {words}
              </Text>
            </Pressable>
          ))}
        </>
      )}
      {idle && suggested.length > 0 && (
        <>
          <Text {...dense} role="heading" style={styles.heading}>
            People look for
          </Text>
          <View style={styles.popular}>
            {suggested.map((words) => (
              <PressScale key={words} feedback="tick" onPress={() => ask(words)} style={styles.chip}>
                <Text {...dense} style={styles.chipText}>
                  {words}
                </Text>
              </PressScale>
            ))}
          </View>
        </>
      )}
      {squad && <SquadHeroCard compact />}
      {found.length > 0 && (
        <Text {...dense} aria-live="polite" style={styles.count}>
          {`${found.length} ${found.length === 1 ? 'game' : 'games'}${idle ? ' to play' : ''}`}
        </Text>
      )}
    </View>
  );

  // When squad is set, the empty note is suppressed, since the squad card in the head already
  // offers something to do. Taps are let through while the keyboard is open, so a result opens on
  // the first tap; dragging the list closes the keyboard.
  return (
    <FocusScreen style={styles.screen}>
      <SearchBar
        query={query}
        label="Search games"
        placeholder="Housie, raja rani, maths …"
        max={60}
        onType={setQuery}
        onSubmit={remember}
        onBack={goBackToPlay}
      />
      <View>
        <HRail accessibilityLabel="Filters" style={styles.facets}>
          {offered.map(({ id, label }) => {
            // One flag drives the look and what a screen reader is told, so the two agree.
            const on = facets.includes(id);
            return (
              <PressScale key={id} feedback="tick" aria-selected={on} accessibilityLabel={label} onPress={() => toggle(id)} style={[styles.chip, on && styles.on]}>
                <Text {...dense} style={[styles.chipText, on && styles.onText]}>
                  {label}
                </Text>
              </PressScale>
            );
          })}
        </HRail>
      </View>
      <View style={styles.list}>
        <RecyclingList
          data={found}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => <Found game={item} query={query} onOpen={remember} />}
          ListHeaderComponent={head}
          ListEmptyComponent={
            squad ? null : (
              <View style={styles.empty}>
                <Text role="heading" style={styles.emptyTitle}>
                  Nobody here plays that. Yet.
                </Text>
                <Text style={styles.emptyText}>Try the name your cousins use, or fewer filters.</Text>
                <Button3D tone="purple" label="Show all games" onPress={showAll} />
              </View>
            )
          }
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          contentContainerStyle={{ paddingBottom: bottom + 24 }}
        />
      </View>
    </FocusScreen>
  );
}

/**
 * One result row. onOpen goes into gamePress with the game's data, which is how opening a result
 * comes to store the search.
 */
function Found({ game, query, onOpen }: { game: SearchEntry; query: string; onOpen: () => void }) {
  const styles = useStyles();
  const { id, name, desc, emoji, color, href, players, time, level, badge, sectionName } = game;
  // The three parts are drawn one after another as a single name, with the middle one coloured.
  const [before, match, after] = matchedPart(name, query);
  // Solo stands alone, while 2-4 becomes 2-4 players. Missing facts are dropped before joining, so
  // no stray separators or the word undefined show up.
  const facts = [players === 'Solo' ? players : `${players} players`, time, level, badge].filter((fact) => fact !== undefined);
  // The label puts name, description, facts and section into one sentence for a screen reader, in
  // the order they are seen.
  return (
    <PressScale
      scaleTo={0.98}
      accessibilityLabel={`${name}. ${desc} ${facts.join(', ')}. ${sectionName}`}
      {...gamePress({ id, href, title: name, emoji, color, onOpen })}
      style={styles.row}
    >
      <View style={[styles.art, { backgroundColor: illustrationTileColor(id, color) }]}>
        <GameArt id={id} href={href} emoji={emoji} size={52} />
      </View>
      <View style={styles.words}>
        <Text {...fitOne(0.8)} style={styles.name}>
          {before}
          <Text style={styles.match}>{match}</Text>
          {after}
        </Text>
        <Text {...dense} numberOfLines={2} style={styles.desc}>
          {desc}
        </Text>
        <Text {...dense} numberOfLines={1} style={styles.facts}>
          {[...facts, sectionName].join(' · ')}
        </Text>
      </View>
    </PressScale>
  );
}

/**
 * The chip style is shared by popular words and filters, so a change shows in both places. A
 * chosen filter is yellow in either scheme and therefore needs the fixed ink colour for its text.
 * The matched letters switch from dark orange to yellow outside the light scheme.
 */
const useStyles = makeStyles((c, scheme) => ({
  screen: { backgroundColor: c.bg },
  facets: { gap: 8, paddingHorizontal: 16, paddingBottom: 8 },
  chip: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 14, borderRadius: radius.pill, borderWidth: 1.5, borderColor: c.border, backgroundColor: c.surface },
  chipText: { fontFamily: F.heavy, fontSize: 14, color: c.text },
  on: { borderColor: C.yellow, backgroundColor: C.yellow },
  onText: { color: C.ink },
  list: { flex: 1 },
  head: { gap: 8, paddingHorizontal: 16, paddingBottom: 6 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  heading: { fontFamily: F.display, fontSize: 18, lineHeight: 23, letterSpacing: -0.3, color: c.text },
  link: { fontFamily: F.heavy, fontSize: 14, color: c.link },
  recent: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10 },
  pressed: { opacity: 0.6 },
  recentText: { flex: 1, fontFamily: F.semi, fontSize: 16, color: c.text },
  popular: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  count: { marginTop: 4, fontFamily: F.heavy, fontSize: 13, lineHeight: 18, color: c.textMuted },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 8 },
  art: { width: 56, height: 56, alignItems: 'center', justifyContent: 'center', overflow: 'hidden', borderRadius: radius.md },
  words: { flex: 1, minWidth: 0, gap: 1 },
  name: { fontFamily: F.heavy, fontSize: 16, lineHeight: 21, color: c.text },
  match: { color: scheme === 'light' ? C.orangeDark : C.yellow },
  desc: { fontFamily: F.medium, fontSize: 13.5, lineHeight: 18, color: c.textBody },
  facts: { fontFamily: F.bold, fontSize: 12, lineHeight: 16, color: c.textMuted },
  empty: { gap: 8, padding: 24, alignItems: 'center' },
  emptyTitle: { fontFamily: F.display, fontSize: 20, lineHeight: 25, textAlign: 'center', color: c.text },
  emptyText: { marginBottom: 8, fontFamily: F.medium, fontSize: 15, lineHeight: 21, textAlign: 'center', color: c.textBody },
}));
