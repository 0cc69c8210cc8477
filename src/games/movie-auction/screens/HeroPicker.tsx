/*
 * Lets a player choose the industry, the hero and the starting purse of a match. It holds no
 * choice of its own: the current values come in as props and each tap goes out through a callback,
 * so the parent has to pass the new value back before the mark moves. The heroes are loaded for
 * the industry in force, while the opening bid and the raises are worked out from the purse.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useLoad } from '@/core/cache/useLoad';
import { Choice } from '@/games/rooms/lobby/Choice';
import { dense, fitLines } from '@/ui/fitText';
import { Skeleton, SkeletonTone } from '@/ui/Skeleton';
import { F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { MA_BUDGET_PRESETS, type MaIndustry, maFmt, maFmtInc, maIncrements, maMinBid } from '../maMoney';
import { MovieAuctionApi } from '../MovieAuctionApi';
import type { MaActor } from '../movieAuctionView';
import { HeroPhoto } from './HeroPhoto';
import { MA } from './maLook';

interface HeroPickerProps {
  /**
   * Decides which heroes are loaded as well as which option is marked.
   */
  industry: MaIndustry;
  /**
   * Null, or an id that is not in the loaded list, leaves all the tiles unmarked.
   */
  actorId: string | null;
  /** The purse that everybody starts with. */
  budget: number;
  /**
   * Blocks all three choices; the heroes can still be scrolled and a failed load retried.
   */
  disabled?: boolean;
  /**
   * Called only when the industry really changes. A second tap on the current one is dropped,
   * which matters to a parent that clears the hero in this callback.
   */
  onIndustry: (id: MaIndustry) => void;
  /**
   * Hands over the whole hero, so the parent can show the name without loading it again.
   */
  onActor: (hero: MaActor) => void;
  onBudget: (purse: number) => void;
}

const INDUSTRIES: readonly { value: MaIndustry; label: string }[] = [
  { value: 'tollywood', label: '🌶️ Tollywood' },
  { value: 'bollywood', label: '🎬 Bollywood' },
  { value: 'kollywood', label: '🔥 Kollywood' },
];
/**
 * Caps the number printed on a tile, nothing else: a hero with 14 movies shows 10 films, while the
 * spoken label still says 14.
 */
const MOST_FILMS = 10;
/**
 * A hero with 2 movies is dimmed and cannot be picked; one with 3 can.
 */
const LEAST_FILMS = 3;

export function HeroPicker({ industry, actorId, budget, disabled = false, onIndustry, onActor, onBudget }: HeroPickerProps) {
  // The industry is part of the key, so each one has its own entry. Below, data is looked at
  // before the error, so heroes that are already there stay on screen even if an error is set too.
  // An empty list is a valid answer and gets its own line, not the retry button.
  const heroes = useLoad(`movie-auction:heroes:${industry}`, () => MovieAuctionApi.actors(industry));
  // Computed from the purse on each render, so the line at the bottom follows a tap on another
  // purse at once.
  const [small, large] = maIncrements(budget);
  return (
    <View>
      <Text {...dense} style={styles.label}>
        INDUSTRY
      </Text>
      <Choice label="Industry" value={industry} options={INDUSTRIES} disabled={disabled} onChange={(next) => next !== industry && onIndustry(next)} />
      <Text {...dense} style={styles.label}>
        HERO
      </Text>
      {heroes.data ? (
        heroes.data.length ? (
          <ScrollView horizontal showsHorizontalScrollIndicator={false} role="radiogroup" aria-label="Hero" contentContainerStyle={styles.heroes}>
            {heroes.data.map((hero) => (
              <HeroTile key={hero.id} hero={hero} on={hero.id === actorId} disabled={disabled} onPress={() => onActor(hero)} />
            ))}
          </ScrollView>
        ) : (
          <Text style={styles.line}>No heroes here yet. Try another industry.</Text>
        )
      ) : heroes.error !== null ? (
        <PressScale role="button" onPress={() => void heroes.refresh()} style={styles.retry}>
          <Text style={styles.line}>😵 {heroes.error || 'Could not load heroes'}. Tap to retry.</Text>
        </PressScale>
      ) : (
        <SkeletonTone tone="dark">
          <View style={styles.heroes}>
            {[0, 1, 2, 3].map((i) => (
              <Skeleton key={i} w={84} h={124} r={16} />
            ))}
          </View>
        </SkeletonTone>
      )}
      <Text {...dense} style={styles.label}>
        STARTING PURSE (EACH PLAYER)
      </Text>
      <View role="radiogroup" aria-label="Starting purse" style={styles.purses}>
        {MA_BUDGET_PRESETS.map((purse) => {
          // Compared by value: a budget that is not among the presets marks no button, yet the
          // line below still shows the bids that go with it.
          const on = purse === budget;
          return (
            <PressScale
              key={purse}
              role="radio"
              aria-checked={on}
              aria-disabled={disabled}
              disabled={disabled}
              feedback="tick"
              onPress={() => onBudget(purse)}
              style={[styles.purse, on && styles.chosen]}
            >
              <Text numberOfLines={1} {...dense} style={[styles.purseText, on && styles.onGold]}>
                {maFmt(purse)}
              </Text>
            </PressScale>
          );
        })}
      </View>
      <Text style={styles.line}>
        Opening bid {maFmt(maMinBid(budget))} · raises {maFmtInc(small)} / {maFmtInc(large)}
      </Text>
    </View>
  );
}

/**
 * One radio button of the hero row. The tile is barred either by the parent or by the hero's own
 * lack of films, and both reach the screen reader through aria-disabled.
 */
function HeroTile({ hero, on, disabled, onPress }: { hero: MaActor; on: boolean; disabled: boolean; onPress: () => void }) {
  const few = hero.movieCount < LEAST_FILMS;
  return (
    <PressScale
      role="radio"
      aria-label={`${hero.name}, ${hero.movieCount} movies`}
      aria-checked={on}
      aria-disabled={disabled || few}
      disabled={disabled || few}
      feedback="tick"
      onPress={onPress}
      style={[styles.hero, on && styles.heroOn, few && styles.few]}
    >
      <HeroPhoto uri={hero.imageUrl} name={hero.name} size={64} ring={on ? MA.gold : undefined} />
      <Text {...fitLines(2, 0.75)} style={styles.name}>
        {hero.name}
      </Text>
      <Text numberOfLines={1} {...dense} style={[styles.films, on && styles.gold]}>
        🎬 {Math.min(MOST_FILMS, hero.movieCount)} films
      </Text>
    </PressScale>
  );
}

/**
 * An unpicked hero has a transparent border of the same width as the gold one, so picking a tile
 * changes its colour without shifting its content.
 */
const styles = StyleSheet.create({
  label: { marginTop: 14, marginBottom: 8, fontFamily: F.black, fontSize: 11, lineHeight: 15, letterSpacing: 0.9, color: MA.gold },
  heroes: { flexDirection: 'row', gap: 8 },
  hero: { width: 92, alignItems: 'center', gap: 3, paddingVertical: 9, paddingHorizontal: 4, borderRadius: radius.md, borderWidth: 2, borderColor: 'transparent', backgroundColor: MA.card2 },
  heroOn: { borderColor: MA.gold },
  few: { opacity: 0.45 },
  name: { fontFamily: F.heavy, fontSize: 13, lineHeight: 17, textAlign: 'center', color: '#FFFFFF' },
  films: { fontFamily: F.bold, fontSize: 11.5, lineHeight: 15, color: MA.dim },
  gold: { color: MA.gold },
  purses: { flexDirection: 'row', gap: 6 },
  purse: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center', borderRadius: radius.sm, backgroundColor: MA.card2 },
  chosen: { backgroundColor: MA.gold },
  purseText: { fontFamily: F.black, fontSize: 13, color: '#FFFFFF' },
  onGold: { color: '#0E1A1F' },
  line: { marginTop: 8, fontFamily: F.semi, fontSize: 13, lineHeight: 18, color: MA.dim },
  retry: { minHeight: 44, justifyContent: 'center' },
});
