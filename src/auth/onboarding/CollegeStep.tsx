/*
 * Lets a new user search for a college, pick one or skip the step. The typed query drives a
 * delayed search whose hits fill a radio list, and a tap reports the pick to the parent, which
 * holds it. Continuing follows the picked college's page first and then moves on, whether or not
 * that worked.
 */
import { type ReactElement, useEffect, useState } from 'react';
import { ActivityIndicator, Pressable, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { BuzzApi } from '@/buzz/BuzzApi';
import { type BuzzCollege, ZereZaz } from '@/buzz/ZereZaz';
import { mayRecover } from '@/core/rest/recovery';
import { useRecovery } from '@/core/rest/useRecovery';
import { InputBox } from '@/ui/InputBox';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { authFx } from '../authFx';
import { AuthButton } from '../kit/AuthButton';
import type { CollegePick } from './onboardingDraft';
import { StepPage } from './StepPage';

/**
 * The cut is made here, after the answer has arrived.
 */
const MOST_HITS = 20;
const TYPING_PAUSE_MS = 250;

type CollegeHit = Pick<BuzzCollege, 'slug' | 'name' | 'city' | 'short_code'>;

/** `hits` is null until the first answer; later ones replace it, and a failure leaves it as it is until the next try. */
function useCollegeSearch(query: string) {
  const [hits, setHits] = useState<CollegeHit[] | null>(null);
  const [failed, setFailed] = useState(false);
  // True only after a failure that `mayRecover` accepts; a successful search sets it back.
  const [recovers, setRecovers] = useState(false);
  // Its value is never shown: raising it reruns the effect, which repeats the search for the same
  // query.
  const [tries, setTries] = useState(0);
  useRecovery(recovers, () => setTries((before) => before + 1));
  useEffect(() => {
    // Belongs to one run of the effect. If the answer for `c` arrives after `cb` was typed, the
    // cleanup has already made this false and the late answer is dropped, so it can't replace
    // newer hits.
    let newest = true;
    const search = async () => {
      try {
        const { items } = await ZereZaz.colleges(query.trim(), null, 0);
        if (!newest) return;
        setFailed(false);
        setRecovers(false);
        setHits(items.slice(0, MOST_HITS));
      } catch (error) {
        // A late failure is dropped too, or it would mark a newer search as failed.
        if (!newest) return;
        setFailed(true);
        setRecovers(mayRecover(error));
        // Turns null into an empty list, which ends the spinner and lets the failure text show.
        // Hits that are already there stay, and then no failure text appears.
        setHits((shown) => shown ?? []);
      }
    };
    // An empty query, as on opening, searches without a pause. Otherwise each keystroke cancels
    // the waiting timer, so a request goes out only after 250 ms without typing.
    const timer = setTimeout(() => void search(), query ? TYPING_PAUSE_MS : 0);
    return () => {
      // Clearing the timer stops only a search that hasn't started; the flag deals with one
      // already under way.
      newest = false;
      clearTimeout(timer);
    };
  }, [query, tries]);
  return { hits, failed };
}

interface CollegeStepProps {
  header: ReactElement;
  picked: CollegePick | null;
  /**
   * Null takes the pick back.
   */
  onPick: (pick: CollegePick | null) => void;
  onNext: () => void;
}

export function CollegeStep({ header, picked, onPick, onNext }: CollegeStepProps) {
  const styles = useStyles();
  const colors = useColors();
  const [query, setQuery] = useState('');
  const [loading, setLoading] = useState(false);
  // The pick doesn't depend on these hits: it stays when a new query no longer lists it, and the
  // button still says Continue.
  const { hits, failed } = useCollegeSearch(query);

  // Without a pick it goes on at once. With one, the button shows loading until the follow request
  // settles, and a failed request is swallowed so that it can't block the step.
  const next = async () => {
    if (picked) {
      setLoading(true);
      // The page can be followed any time; joining doesn't wait for it.
      await BuzzApi.follow(picked.slug, true).catch(() => {});
      setLoading(false);
    }
    onNext();
  };

  return (
    <StepPage
      footer={
        <AuthButton
          silent
          label={picked ? 'Continue' : 'Skip for now'}
          kind={picked ? 'primary' : 'secondary'}
          loading={loading}
          onPress={() => void next()}
        />
      }
    >
      {header}
      <InputBox
        lead={<Icon name="search" size={20} color={colors.textMuted} />}
        value={query}
        onChangeText={setQuery}
        placeholder="Search college, code or city"
        autoCorrect={false}
        returnKeyType="search"
        aria-label="Search colleges"
      />
      {hits === null && <ActivityIndicator color={colors.primary} style={styles.waiting} />}
      {hits?.length === 0 && (
        <Text style={styles.empty}>
          {failed
            ? 'Could not load colleges. You can skip and add it later.'
            : 'No college found. Try a short code like CBIT.'}
        </Text>
      )}
      {hits && hits.length > 0 && (
        <View role="radiogroup" aria-label="Colleges" style={styles.list}>
          {hits.map((hit) => (
            <CollegeRow
              key={hit.slug}
              hit={hit}
              on={hit.slug === picked?.slug}
              onPress={(on) => {
                authFx.select();
                // `on` is the state wanted after the tap, so tapping the chosen row again clears
                // the pick. Only the slug and the name are kept.
                onPick(on ? { slug: hit.slug, name: hit.name } : null);
              }}
            />
          ))}
        </View>
      )}
    </StepPage>
  );
}

interface CollegeRowProps {
  hit: CollegeHit;
  on: boolean;
  /**
   * Receives the new state, the opposite of the row's current `on`.
   */
  onPress: (on: boolean) => void;
}

/**
 * City and short code may be missing: the details line joins those present and falls back to a
 * plain word, so it is never empty.
 */
function CollegeRow({ hit: { name, city, short_code }, on, onPress }: CollegeRowProps) {
  const styles = useStyles();
  return (
    <Pressable
      onPress={() => onPress(!on)}
      role="radio"
      aria-checked={on}
      aria-label={city ? `${name}, ${city}` : name}
      style={({ pressed }) => [styles.row, on && styles.rowOn, pressed && styles.pressed]}
    >
      <View style={styles.words}>
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        <Text numberOfLines={1} style={styles.details}>
          {[short_code, city].filter(Boolean).join(' · ') || 'College'}
        </Text>
      </View>
      <View style={[styles.radio, on && styles.radioOn]}>{on && <View style={styles.dot} />}</View>
    </Pressable>
  );
}

const useStyles = makeStyles((c) => ({
  waiting: { marginTop: 24 },
  empty: { fontFamily: F.semi, fontSize: 15, lineHeight: 21, textAlign: 'center', color: c.textMuted },
  list: { gap: 8 },
  row: {
    minHeight: 62,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 14,
    paddingVertical: 9,
    borderWidth: 1.5,
    borderRadius: radius.md,
    borderColor: c.border,
    backgroundColor: c.surface,
  },
  rowOn: { borderColor: c.primary, backgroundColor: c.greenSoft },
  pressed: { opacity: 0.7 },
  words: { flex: 1, minWidth: 0, gap: 1 },
  name: { fontFamily: F.heavy, fontSize: 15, color: c.text },
  details: { fontFamily: F.semi, fontSize: 13, color: c.textMuted },
  radio: {
    width: 24,
    height: 24,
    borderRadius: 12,
    borderWidth: 2,
    borderColor: c.borderStrong,
    alignItems: 'center',
    justifyContent: 'center',
  },
  radioOn: { borderColor: c.primary },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: c.primary },
}));
