import { useEffect, useState } from 'react';
import { ActivityIndicator, FlatList, Pressable, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { VerifiedBadge } from '@/art/VerifiedBadge';
import { BuzzApi } from '@/buzz/BuzzApi';
import { BuzzArt } from '@/buzz/BuzzArt';
import { POPULAR_APP_PICKS } from '@/buzz/buzzCategories';
import { BuzzGlyph } from '@/buzz/BuzzGlyph';
import { compactCount } from '@/buzz/buzzLabels';
import { slugifyBuzz } from '@/buzz/buzzRules';
import type { BuzzSuggestion } from '@/buzz/buzzSuggestions';
import { typeLabel } from '@/core/posts/buzzBadge';
import { hasScreen } from '@/nav/knownScreens';
import { useCalm } from '@/ui/calm';
import { dense } from '@/ui/fitText';
import { haptic } from '@/ui/touch/haptic';
import { HRail } from '@/ui/HRail';
import { makeStyles, useColors } from '@/ui/theme';
import { F, minTouch, radius, typo } from '@/ui/tokens';
import { useFocusAfter } from '@/ui/useFocusAfter';
import { PickerSheet } from '../PickerSheet';
import { SheetSearch } from '../SheetSearch';

interface BuzzPickSheetProps {
  visible: boolean;
  onClose: () => void;
  onPick: (hit: BuzzSuggestion) => void;
  taggedIds: readonly string[];
}

const PAUSE_MS = 220;
const FOCUS_AFTER_MS = 260;

/** As high for two hits as for twenty, so that nothing jumps while one types. */
const STEADY = { height: 560 };

/** Finds the Buzz page that a post is about. */
export const BuzzPickSheet = ({ visible, onClose, ...picking }: BuzzPickSheetProps) => (
  <PickerSheet visible={visible} onClose={onClose} closeLabel="Close search" head={<Title />} style={STEADY}>
    <Search {...picking} onClose={onClose} />
  </PickerSheet>
);

function Title() {
  const styles = useStyles();
  return (
    <Text role="heading" style={styles.title}>
      What are you roasting?
    </Text>
  );
}

/** The newest answer; earlier hits stay until it comes. */
function useHits(query: string) {
  const [answer, setAnswer] = useState<{ hits: readonly BuzzSuggestion[] | null; failed: boolean }>({ hits: null, failed: false });
  useEffect(() => {
    let newest = true;
    const search = async () => {
      try {
        const { buzz } = await BuzzApi.autocomplete(query);
        if (newest) setAnswer({ hits: buzz, failed: false });
      } catch {
        if (newest) setAnswer(({ hits }) => ({ hits, failed: true }));
      }
    };
    const timer = setTimeout(() => void search(), query ? PAUSE_MS : 0);
    return () => {
      newest = false;
      clearTimeout(timer);
    };
  }, [query]);
  return answer;
}

function Search({ onClose, onPick, taggedIds }: Omit<BuzzPickSheetProps, 'visible'>) {
  const styles = useStyles();
  const { textMuted } = useColors();
  const calm = useCalm();
  const [query, setQuery] = useState('');
  const asked = query.trim();
  const { hits, failed } = useHits(asked);

  const field = useFocusAfter(calm ? 0 : FOCUS_AFTER_MS);

  const pick = (hit: BuzzSuggestion) => {
    haptic.success();
    onPick(hit);
    onClose();
  };
  return (
    <>
      <SheetSearch ref={field} value={query} onChangeText={setQuery} placeholder="Movie, brand, food, city…" aria-label="Search Buzz" />
      {query === '' && <PopularChips onPick={setQuery} />}
      {!hits && !failed && <ActivityIndicator color={textMuted} style={styles.spinner} />}
      {failed && <Text style={styles.note}>Couldn&apos;t search right now. Check your connection.</Text>}
      {hits?.length === 0 && !failed && (
        <Text style={styles.note}>
          Nothing on Buzz called &quot;{asked}&quot; yet.{hasScreen('/buzz-create') && ' Type it with @ in your post to create it.'}
        </Text>
      )}
      <FlatList
        data={hits ?? []}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <Hit hit={item} tagged={taggedIds.includes(item.id)} onPress={pick} />}
        initialNumToRender={8}
        windowSize={5}
        keyboardShouldPersistTaps="handled"
        style={styles.hits}
      />
    </>
  );
}

function PopularChips({ onPick }: { onPick: (name: string) => void }) {
  const styles = useStyles();
  const choose = (name: string) => {
    haptic.tap();
    onPick(name);
  };
  return (
    <View>
      <Text role="heading" style={styles.popular}>
        Popular apps
      </Text>
      <HRail style={styles.chips}>
        {POPULAR_APP_PICKS.map((name) => (
          <Pressable key={name} role="button" aria-label={`Search ${name}`} onPress={() => choose(name)} style={styles.chip}>
            <BuzzGlyph e={{ type: 'brand', slug: slugifyBuzz(name) }} size={24} />
            <Text {...dense} style={styles.chipText}>
              {name}
            </Text>
          </Pressable>
        ))}
      </HRail>
    </View>
  );
}

const TYPE_WORDS: Readonly<Record<string, string>> = { song: 'Music', album: 'Music', person: 'Buzz', college: 'Buzz', school_alumni: 'Buzz' };

function Hit({ hit, tagged, onPress }: { hit: BuzzSuggestion; tagged: boolean; onPress: (hit: BuzzSuggestion) => void }) {
  const styles = useStyles();
  const { link } = useColors();
  const { name, type, verified, followers } = hit;
  return (
    <Pressable
      role="button"
      aria-label={`${tagged ? 'Already tagged' : 'Tag'} ${name}`}
      disabled={tagged}
      onPress={() => onPress(hit)}
      style={({ pressed }) => [styles.hit, pressed && styles.pressed]}
    >
      <View style={styles.art}>
        <BuzzArt e={hit} size={44} r={12} />
      </View>
      <View style={styles.words}>
        <View style={styles.line}>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          {verified && <VerifiedBadge size={15} />}
        </View>
        <Text numberOfLines={1} style={styles.sub}>
          {TYPE_WORDS[type] ?? typeLabel(type)}
          {followers > 0 && ` · ${compactCount(followers)} following`}
        </Text>
      </View>
      {tagged ? <Text style={styles.tagged}>Tagged</Text> : <Icon name="plus" size={20} color={link} weight="bold" />}
    </Pressable>
  );
}

const useStyles = makeStyles((c) => ({
  title: { ...typo.title3, paddingHorizontal: 16, color: c.text },
  spinner: { paddingVertical: 28 },
  note: { ...typo.caption, paddingHorizontal: 16, paddingVertical: 14, color: c.textMuted },
  popular: { ...typo.captionStrong, paddingHorizontal: 16, color: c.textMuted },
  chips: { gap: 8, paddingHorizontal: 16, paddingTop: 8, paddingBottom: 10 },
  chip: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12, borderRadius: radius.pill, backgroundColor: c.surface2 },
  chipText: { fontFamily: F.heavy, fontSize: 14, color: c.text },
  hits: { flex: 1 },
  hit: { minHeight: minTouch + 12, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 8 },
  pressed: { backgroundColor: c.pressed },
  art: { width: 44, alignItems: 'center' },
  words: { flex: 1, minWidth: 0 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { flexShrink: 1, fontFamily: F.heavy, fontSize: 16, lineHeight: 21, color: c.text },
  sub: { ...typo.caption, color: c.textMuted },
  tagged: { ...typo.captionStrong, color: c.textMuted },
}));
