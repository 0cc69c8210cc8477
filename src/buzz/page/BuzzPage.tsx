import { useLocalSearchParams } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLoad } from '@/core/cache/useLoad';
import { useNavContent } from '@/nav/useNavContent';
import { goBack } from '@/ui/goBack';
import { useReturn } from '@/ui/useReturn';
import { savePendingShareRef } from '@/shop/referrals/shareRef';
import { FocusScreen } from '@/ui/activity';
import { Empty, type EmptyProps } from '@/ui/Empty';
import { BUZZ_MISSING_MARK, BUZZ_PENDING_MARK, buzzEntityKey, cleanSlug } from '../buzzEntity';
import { EntityScreen } from './EntityScreen';
import { TopBar } from './header/BackCircle';
import { HeroSkeleton } from './header/PageSkeletons';
import { loadPage } from './pageWishes';

/**
 * The marks are compared as whole strings. An error with other text falls through to the last
 * case, which prints that text as the body and is the one that offers a retry.
 */
function stateOf(error: string, reload: () => void): EmptyProps {
  if (error === BUZZ_PENDING_MARK) {
    return { rasa: 'adbhuta', title: 'Almost on Buzz', body: 'This page is waiting for a quick review. Come back in a bit.' };
  }
  if (error === BUZZ_MISSING_MARK) {
    return { rasa: 'karuna', title: 'No such page', body: 'It may have moved, or nobody has opened it yet.' };
  }
  return { rasa: 'bhayanaka', title: "Couldn't load this page", body: error, action: { label: 'Try again', onPress: reload } };
}

/** The page of a film, a song, a college or anything else that people buzz about. */
export function BuzzPage() {
  const params = useLocalSearchParams<{ slug: string }>();
  const slug = cleanSlug(params.slug);
  const { top, bottom } = useSafeAreaInsets();
  const load = useLoad(buzzEntityKey(slug), () => loadPage(slug));
  const { data: page, error, reload, silent } = load;
  useNavContent('buzz', page !== undefined);
  // As an effect event this reads the current `params` without being a dependency, so the
  // reference is saved on mount and when the slug changes, not whenever the router hands over a
  // new params object.
  const opened = useEffectEvent(() => void savePendingShareRef(params, slug));
  useEffect(() => opened(), [slug]);
  // What the user has written meanwhile shows.
  useReturn(() => void silent());

  // The key remounts the screen for another slug, so the chosen tab, the measured header and an
  // open share card don't carry over.
  if (page) return <EntityScreen key={page.entity.slug} page={page} load={load} />;
  return (
    <FocusScreen>
      {error && !load.loading ? (
        <ScrollView contentContainerStyle={{ flexGrow: 1, justifyContent: 'center', paddingTop: top + 56, paddingBottom: bottom + 24 }}>
          <Empty {...stateOf(error, () => void reload())} />
        </ScrollView>
      ) : (
        <View aria-busy aria-label="Loading">
          <HeroSkeleton top={top} />
        </View>
      )}
      <TopBar top={top} onBack={() => goBack('/')} />
    </FocusScreen>
  );
}
