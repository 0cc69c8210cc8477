/*
 * Plays the bought films one after another, those with the fewest points first, then calls onDone.
 * Each film passes through two steps: closed, with its title and price, and open, with its verdict
 * and points. The step is the only state; an effect starts one timer for it, and the timer sets
 * the next step. The studios' totals are added up from the films opened so far, so they grow along
 * with the show.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { floor } from '@/games/auction-kit/auctionLook';
import { SectionTitle } from '@/games/auction-kit/FloorCards';
import { RoomBackdrop } from '@/games/rooms/lobby/RoomBackdrop';
import { juice } from '@/motion/juice';
import { PopIn } from '@/motion/PopIn';
import { usePlayedNow } from '@/nav/gameOnScreen';
import { useNavFocused } from '@/ui/activity';
import { Button3D } from '@/ui/Button3D';
import { dense, fitLines } from '@/ui/fitText';
import { F, radius } from '@/ui/tokens';
import { maFmt } from '../maMoney';
import type { MaResults } from '../maScore';
import { MA } from './maLook';
import { MoviePoster } from './MoviePoster';
import { VerdictChip } from './VerdictChip';

interface PremiereProps {
  results: MaResults;
  myId: string;
  onDone: () => void;
}

/**
 * How long an opened film stays. With the 750 ms before its verdict, one film takes 2050 ms.
 */
const HOLD_MS = 1300;
const VERDICT_MS = 750;
/**
 * These verdicts are greeted with the coin effect, all others with daub.
 */
const LOVED = ['SUPER_HIT', 'BLOCKBUSTER', 'ALL_TIME_BLOCKBUSTER'];

/** The bought films come to the cinemas, one after another: each shows what it took and what it was worth. */
export function Premiere({ results, myId, onDone }: PremiereProps) {
  const { bottom, top } = useSafeAreaInsets();
  // The sort works on the new array made by flatMap, so the results keep their order. Films with
  // equal points stay in the order of the players. The step is an index into this list, which is
  // why new results with the same films must sort the same way.
  const films = results.players
    .flatMap(({ id, name, movies }) => movies.map((movie) => ({ ...movie, owner: id === myId ? 'You' : name, ownerId: id })))
    .sort((a, b) => a.points.total - b.points.total);
  // Both parts sit in one state, so moving on to the next film and closing it happen in a single
  // change and the effect runs once for it.
  const [step, setStep] = useState({ at: 0, open: false });
  const film = films[step.at];

  // As an effect event this sees the latest films and onDone without being a dependency. News from
  // the room renders again but neither restarts the timer nor repeats the sound.
  const go = useEffectEvent(() => {
    // Past the last film there is nothing left to time, so the end is reported. With no films at
    // all this happens on the first run.
    if (!film) return onDone();
    if (step.open) (LOVED.includes(film.verdict) ? juice.coin : juice.daub)();
    // The steps run from film 0 closed, after 750 ms to film 0 open, after another 1300 ms to film
    // 1 closed.
    const timer = setTimeout(() => setStep(({ at, open }) => (open ? { at: at + 1, open: false } : { at, open: true })), step.open ? HOLD_MS : VERDICT_MS);
    return () => clearTimeout(timer);
  });
  // It waits for whoever looks at another screen.
  const inFront = useNavFocused();
  // For those who sit here the match ends with the last film.
  usePlayedNow();
  // Losing focus runs the cleanup and stops the timer; on return the present step gets its full
  // time again.
  useEffect(() => (inFront ? go() : undefined), [step, inFront]);

  // Stands below the hooks, and leaves the screen empty while the effect reports the end.
  if (!film) return null;
  // The film on stage counts once it is open: at index 2 the totals cover two films while it is
  // closed and three afterwards.
  const shown = films.slice(0, step.at + Number(step.open));
  // The order of the places would tell the end.
  const studios = results.players.toSorted((a, b) => a.name.localeCompare(b.name));
  // These are points from films alone, without the bonuses that go into the final result. "You" is
  // put in after sorting, so one's place in the list follows one's real name.
  const totals = studios.map(({ id, name }) => ({
    id,
    name: id === myId ? 'You' : name,
    points: shown.reduce((sum, { ownerId, points }) => sum + (ownerId === id ? points.total : 0), 0),
  }));
  // The step's index is the key of the poster and of the verdict, so both are mounted anew for the
  // next film and their entrances play again.
  return (
    <View style={[styles.screen, { paddingTop: top + 12, paddingBottom: bottom + 12 }]}>
      <RoomBackdrop lamp="#5A3212" />
      <Text {...dense} style={[floor.kicker, styles.centred]}>
        THE PREMIERE · {step.at + 1}/{films.length}
      </Text>
      <View style={styles.stage}>
        <MoviePoster key={step.at} uri={film.posterUrl} title={film.title} width={128} round={16} label reveal />
        <Text {...fitLines(2, 0.7)} style={[floor.title, styles.centred]}>
          {film.title}
        </Text>
        <Text numberOfLines={1} style={floor.line}>
          {film.owner} paid {maFmt(film.price)}
        </Text>
        <View accessible aria-live="polite" style={styles.verdict}>
          {step.open ? (
            <PopIn key={step.at} style={styles.verdict}>
              <View style={styles.chip}>
                <VerdictChip v={film.verdict} />
              </View>
              <Text numberOfLines={1} {...dense} style={styles.points}>
                ₹{film.grossCr} Cr · +{film.points.total}
              </Text>
            </PopIn>
          ) : (
            <Text style={floor.dim}>The crowd goes quiet…</Text>
          )}
        </View>
      </View>
      <SectionTitle>Studios</SectionTitle>
      {totals.map(({ id, name, points }) => (
        <Animated.View key={id} entering={FadeIn} style={[styles.studio, id === film.ownerId && styles.lit]}>
          <Text numberOfLines={1} style={[floor.strong, styles.name]}>
            {name}
          </Text>
          <Text style={floor.price}>{points}</Text>
        </Animated.View>
      ))}
      <Button3D label="Skip to the result" tone="ghost" size="sm" onPress={onDone} style={styles.skip} />
    </View>
  );
}

/**
 * The fixed least height of the verdict keeps the stage from jumping when the quiet line gives way
 * to it. The studios' transparent border does the same for the gold one, which then only changes
 * colour.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, gap: 6, paddingHorizontal: 16, backgroundColor: MA.bg },
  centred: { textAlign: 'center' },
  stage: { flex: 1, minHeight: 0, alignItems: 'center', justifyContent: 'center', gap: 5 },
  verdict: { minHeight: 54, alignItems: 'center', justifyContent: 'center', gap: 4 },
  chip: { flexDirection: 'row' },
  points: { fontFamily: F.display, fontSize: 18, lineHeight: 23, color: MA.gold },
  studio: { flexDirection: 'row', alignItems: 'center', minHeight: 36, paddingHorizontal: 12, borderRadius: radius.sm, borderWidth: 2, borderColor: 'transparent', backgroundColor: MA.card },
  lit: { borderColor: MA.gold },
  name: { flex: 1, minWidth: 0 },
  skip: { marginTop: 4 },
});
