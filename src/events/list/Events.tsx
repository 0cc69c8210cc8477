/*
 * The screen around the two lists of plans: a head with the city and the search button, a switch
 * between discovering and one's own plans, and a floating button to host. It owns the city, the
 * segment and the search, and hands them down to Discover, which asks for changes through
 * callbacks. Typed text and the query are separate states: the text follows each key, the query
 * follows after a pause and is what Discover loads by.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { useSession } from '@/core/session/SessionProvider';
import { FocusScreen } from '@/ui/activity';
import { dense, fitOne } from '@/ui/fitText';
import { goBack } from '@/ui/goBack';
import { sheet } from '@/ui/layers/sheetQueue';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { F, radius } from '@/ui/tokens';
import { useM } from '../kit/planPalette';
import { CITIES, knownCity, type PlanCity } from '../planTables';
import { Discover } from './Discover';
import { MyPlans } from './MyPlans';
import { hostLoudly } from './openPlan';
import { Segmented } from './pieces';
import { SearchRow } from './SearchRow';

const SEARCH_MS = 350;
/**
 * Declared as const so that the ids stay the literals 'discover' and 'mine', which is what lets
 * setSegment be passed as the handler.
 */
const SEGMENTS = [
  ['discover', 'Discover'],
  ['mine', 'My plans'],
] as const;
const nameOf = (city: PlanCity) => (city === 'All' ? 'All cities' : city);

/** Meet-ups in town, and one's own. */
export function Events() {
  const m = useM();
  const { top, bottom } = useSafeAreaInsets();
  const home = knownCity(useSession().me?.city);
  // The home city is only the starting value. If the session's city changes while this screen is
  // mounted, the choice stays as it is.
  const [city, setCity] = useState<PlanCity>(home ?? 'All');
  const [segment, setSegment] = useState<'discover' | 'mine'>('discover');
  const [searching, setSearching] = useState(false);
  const [text, setText] = useState('');
  const [q, setQ] = useState('');
  // Each change of the text cancels the timer before it, so the query moves only after 350 ms
  // without typing. Four quick letters make one request and not four. Trimming means that a space
  // at the end does not change the query.
  useEffect(() => {
    const timer = setTimeout(() => setQ(text.trim()), SEARCH_MS);
    return () => clearTimeout(timer);
  }, [text]);

  // Sets the query directly as well, so the full list comes back at once and not after the pause.
  const clearText = () => {
    setText('');
    setQ('');
  };
  // Also given to Discover, so clearing the filters there closes the search row too.
  const closeSearch = () => {
    clearText();
    setSearching(false);
  };
  // The button has its own feedback set to none, so the tap is felt from here. Closing drops the
  // words as well, so no hidden query goes on narrowing the list.
  const toggleSearch = () => {
    haptic.tap();
    if (searching) closeSearch();
    else setSearching(true);
  };
  // Built anew at each press, so the tick and the "(your city)" note match the present state. The
  // home city gets the note even while another one is chosen.
  const chooseCity = () =>
    sheet.actions({
      title: 'Choose a city',
      message: 'Online plans show everywhere.',
      options: CITIES.map((each) => ({
        label: `${each === home ? `${each} (your city)` : nameOf(each)}${each === city ? '  ✓' : ''}`,
        icon: 'location' as const,
        onPress: () => {
          sfx.play('pop');
          setCity(each);
        },
      })),
    });

  const round = [styles.round, { backgroundColor: m.surface, borderColor: m.line }];
  // Leaving this segment unmounts Discover and loses its chip filters. The city and the search
  // live here, so they are still there on the way back, with the search row open if it was.
  const discovering = segment === 'discover';
  return (
    <FocusScreen style={[styles.screen, { paddingTop: top + 8, backgroundColor: m.bg }]}>
      <View style={styles.head}>
        <PressScale role="button" aria-label="Back" onPress={() => goBack('/')} style={round}>
          <Icon name="back" size={20} color={m.text} />
        </PressScale>
        <View style={styles.city}>
          <PressScale role="button" aria-label={`City: ${nameOf(city)}. Change`} hitSlop={4} onPress={chooseCity}>
            <Text {...dense} style={[styles.kicker, { color: m.sub }]}>
              PLANS IN
            </Text>
            <Text {...fitOne()} style={[styles.name, { color: m.text }]}>
              {nameOf(city)} <Text style={{ color: m.accentText }}>▾</Text>
            </Text>
          </PressScale>
        </View>
        {discovering && (
          <PressScale
            role="button"
            aria-label={searching ? 'Close search' : 'Search plans'}
            feedback="none"
            onPress={toggleSearch}
            style={[round, (searching || q !== '') && { borderColor: m.accent }]}
          >
            <Icon name={searching ? 'close' : 'search'} size={20} color={m.text} />
          </PressScale>
        )}
      </View>
      {discovering && searching && <SearchRow text={text} onText={setText} onClear={clearText} />}
      <View style={styles.segments}>
        <Segmented value={segment} items={SEGMENTS} onChange={setSegment} />
      </View>
      {discovering ? <Discover city={city} onCity={setCity} q={q} onClearSearch={closeSearch} /> : <MyPlans onDiscover={() => setSegment('discover')} />}
      <Animated.View entering={FadeIn.delay(250)} style={[styles.host, { bottom: bottom + 18 }]}>
        <PressScale role="button" aria-label="Host a plan" feedback="none" onPress={hostLoudly} style={[styles.button, { backgroundColor: m.accent }]}>
          <Icon name="plus" size={20} color={m.accentInk} />
          <Text {...dense} style={[styles.label, { color: m.accentInk }]}>
            Host a plan
          </Text>
        </PressScale>
      </Animated.View>
    </FocusScreen>
  );
}

/**
 * The host button is placed absolutely, so it floats over whichever list is shown and takes no
 * room from it.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 18, paddingBottom: 12 },
  round: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center', borderWidth: 1 },
  city: { flex: 1, minWidth: 0 },
  kicker: { fontFamily: F.black, fontSize: 10.5, lineHeight: 14, letterSpacing: 1 },
  name: { fontFamily: F.display, fontSize: 22, lineHeight: 27 },
  segments: { paddingHorizontal: 18, paddingBottom: 12 },
  host: { position: 'absolute', right: 18 },
  button: { height: 52, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 20, borderRadius: radius.pill, boxShadow: '0 6px 16px rgba(0,0,0,0.28)' },
  label: { fontFamily: F.black, fontSize: 16 },
});
