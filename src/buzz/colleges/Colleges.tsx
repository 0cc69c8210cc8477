/*
 * Shows the colleges on Buzz in a list that can be searched by text and narrowed to a city. The
 * useColleges hook owns the query, the city, the loaded items and the paging; the screen turns its
 * state into rows, a wheel, an empty message or an error. Pressing a college opens its Buzz page.
 * A missing one can be requested from the header's pill at any time, or from the card below the
 * list once loading is done, and both take the current search along.
 */
import type { Href } from 'expo-router';
import { ActivityIndicator, Keyboard, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconPlus, IconSearch } from '@/art/glyphs';
import { rasaForError } from '@/art/mascot/Mascot';
import { pushOnce } from '@/nav/pushOnce';
import { FocusScreen } from '@/ui/activity';
import { Empty } from '@/ui/Empty';
import { dense } from '@/ui/fitText';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { goBack } from '@/ui/goBack';
import { InputBox } from '@/ui/InputBox';
import { PressScale } from '@/ui/touch/PressScale';
import { RecyclingList } from '@/ui/RecyclingList';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius, slopFor } from '@/ui/tokens';
import { CollegeCard } from '../adda/CollegeCard';
import { COLLEGE_CITY_CHIPS } from '../adda/colleges';
import { ORANGE } from '../board/boardColors';
import { ChipRow } from '../board/ChipRow';
import { useBoardInk } from '../board/useBoardInk';
import { buzzPath } from '../buzzLinks';
import type { BuzzCollege } from '../ZereZaz';
import { RequestCard } from './RequestCard';
import { useColleges } from './useColleges';

/**
 * Used for both the pill's height and its hitSlop, so the two stay in step.
 */
const PILL_H = 36;
/** The chip of all cities. */
const ANYWHERE = '';
/**
 * A chip needs a string as its id, so "no city" becomes the empty string here. onPick below turns
 * it back into null, and the chip row's value makes the same swap.
 */
const CITIES = COLLEGE_CITY_CHIPS.map(({ city, label }) => ({ id: city ?? ANYWHERE, label }));

const back = () => goBack('/(tabs)/buzz');
const open = ({ slug }: BuzzCollege) => pushOnce(buzzPath(slug));

/** Every college that has a page on Buzz. */
export function Colleges() {
  const styles = useStyles();
  const { textMuted, white } = useColors();
  const { fill } = useBoardInk();
  const paddingTop = useHeaderSpace();
  const { bottom } = useSafeAreaInsets();
  const { items, error, loading, query, setQuery, city, pickCity, reload, more } = useColleges();

  // The param names must match those that CollegeRequest reads. Searching " CBIT " in no city
  // sends the name "CBIT" and an empty city. The cast is there because the route object isn't
  // accepted as an Href as it stands.
  const request = () => pushOnce({ pathname: '/buzz/college-request', params: { city: city ?? '', name: query.trim() } } as unknown as Href);
  // items is null until there is a first result; loading also covers later fetches, when rows may
  // already be on screen.
  const waiting = items === null || loading;

  // Fills the list while it has no rows. Waiting is checked first, so an old error or "not found"
  // doesn't show during a new try; an empty result without an error then means nothing matched.
  const rest = () => {
    if (waiting) return <Wheel />;
    if (!error) return <Empty rasa="adbhuta" title="No college found" body="Try another name, short code (like CBIT) or city." />;
    return <Empty rasa={rasaForError(error)} title="Could not load colleges" body={error} action={{ label: 'Try again', onPress: reload }} />;
  };
  // While waiting, a wheel appears here only if there are rows above it. With none, rest() already
  // shows one, and a second would double it. The request card follows once loading ends, also
  // after an error or an empty result.
  const footer = () => {
    if (waiting) return items?.length ? <Wheel /> : null;
    return <RequestCard onPress={request} />;
  };

  // rest() and footer() are called here and hand the list finished elements. Passing the functions
  // themselves would make them component types that are new on each render, and their content
  // would be mounted afresh.
  return (
    <FocusScreen style={styles.screen}>
      <View style={[styles.top, { paddingTop }]}>
        <View style={styles.search}>
          <InputBox
            lead={<IconSearch size={20} color={textMuted} />}
            value={query}
            onChangeText={setQuery}
            placeholder="Search college, code or city"
            aria-label="Search colleges"
            autoCorrect={false}
            returnKeyType="search"
          />
        </View>
        <ChipRow items={CITIES} value={city ?? ANYWHERE} onPick={(id) => pickCity(id || null)} />
      </View>
      <RecyclingList
        data={items ?? []}
        keyExtractor={({ slug }) => slug}
        renderItem={({ item }) => (
          <View style={styles.row}>
            <CollegeCard c={item} onOpen={open} />
          </View>
        )}
        ListEmptyComponent={rest()}
        ListFooterComponent={footer()}
        onEndReached={more}
        onEndReachedThreshold={0.5}
        onScrollBeginDrag={Keyboard.dismiss}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingHorizontal: 16, paddingTop: 8, paddingBottom: bottom + 24 }}
      />
      <GlassHeader
        title="Colleges"
        fav={false}
        onBack={back}
        right={
          <PressScale role="button" aria-label="Request a college" hitSlop={slopFor(PILL_H)} onPress={request} style={[styles.pill, { backgroundColor: fill }]}>
            <IconPlus size={14} color={white} />
            <Text {...dense} style={styles.pillText}>
              Request
            </Text>
          </PressScale>
        }
      />
    </FocusScreen>
  );
}

/**
 * Defined below the component that uses it, which works because Colleges first reads it when
 * rendering, after the module has run.
 */
const Wheel = () => <ActivityIndicator aria-label="Loading colleges" color={ORANGE} style={{ paddingVertical: 32 }} />;

/**
 * The gap between colleges is padding within each row, as every row is drawn by the list on its
 * own.
 */
const useStyles = makeStyles((c) => ({
  screen: { backgroundColor: c.bg },
  top: { gap: 10, paddingHorizontal: 16, paddingBottom: 4 },
  search: {},
  row: { paddingBottom: 10 },
  pill: { minHeight: PILL_H, flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 12, borderRadius: radius.pill },
  pillText: { fontFamily: F.heavy, fontSize: 14, color: c.white },
}));
