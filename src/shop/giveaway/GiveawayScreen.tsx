/*
 * Loads the giveaway named in the route and shows it on a dark scrolling page under a fixed bar
 * with a back button. content() chooses between the details, a failure with a retry and a
 * skeleton, according to what useLoad holds. Details stacks the gallery, the words, the skill
 * question, the hero block, the proof and the products. The screen keeps the scroll view's ref and
 * passes down a scrollTo callback, so a press on the result can move the page to the proof.
 */
import { useLocalSearchParams } from 'expo-router';
import { type ComponentRef, useRef } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { rasaForError } from '@/art/mascot/Mascot';
import { Icon } from '@/art/Icon';
import { useLoad } from '@/core/cache/useLoad';
import { useNavContent } from '@/nav/useNavContent';
import { FocusScreen } from '@/ui/activity';
import { Empty } from '@/ui/Empty';
import { goBack } from '@/ui/goBack';
import { RefreshControl } from '@/ui/RefreshControl';
import { Skeleton, SkeletonTone } from '@/ui/Skeleton';
import { makeStyles } from '@/ui/theme';
import { PressScale } from '@/ui/touch/PressScale';
import { useReturn } from '@/ui/useReturn';
import { C, F, radius, typo } from '@/ui/tokens';
import { SHOP_TAB } from '../shopPlaces';
import { claimPrize } from './claimPrize';
import { type Giveaway, inrValue, isRunning, winLine } from './giveaway';
import { GiveawayApi, giveawayKey } from './GiveawayApi';
import { GiveawayHeroBlock } from './GiveawayHeroBlock';
import { GiveawayProducts } from './GiveawayProducts';
import { PrizeGallery } from './prize/PrizeGallery';
import { ProofCheck } from './ProofCheck';
import { SkillCard } from './SkillCard';

/** Everything about one giveaway. It is dark in every scheme. */
export function GiveawayScreen() {
  const styles = useStyles();
  const { top, bottom } = useSafeAreaInsets();
  // A route without an id gives an empty string, so the key and the request below are always built
  // from a string.
  const { id = '' } = useLocalSearchParams<{ id?: string }>();
  // The three ways to load again have separate uses: refresh for the pull gesture, reload for the
  // retry button, and silent for useReturn.
  const { data: g, error, refreshing, refresh, reload, silent } = useLoad(giveawayKey(id), () => GiveawayApi.one(id));
  useReturn(() => void silent());
  const page = useRef<ComponentRef<typeof ScrollView>>(null);
  useNavContent('giveaway', g !== undefined);

  // Data is tested before the error, so a giveaway already held stays on the page even if an error
  // is set beside it. The skeleton is left for when there is neither.
  const content = () => {
    if (g) return <Details g={g} scrollTo={(y) => page.current?.scrollTo({ y })} />;
    if (error !== null) {
      return (
        <View style={styles.failed}>
          <Empty tone="dark" rasa={rasaForError(error)} title="Couldn't load this giveaway" body={error} action={{ label: 'Try again', onPress: () => void reload() }} />
        </View>
      );
    }
    return (
      <View aria-busy aria-label="Loading" style={styles.waiting}>
        <SkeletonTone tone="dark">
          <Skeleton h={260} r={radius.xl} />
          <Skeleton h={34} w="70%" />
          <Skeleton h={180} r={radius.lg} />
        </SkeletonTone>
      </View>
    );
  };
  // The top inset pads the page, which keeps the bar below the status area. The bottom inset pads
  // the scrolled content instead, so the last card can be scrolled clear of the edge.
  return (
    <FocusScreen statusBar="light" style={[styles.page, { paddingTop: top + 6 }]}>
      <View style={styles.bar}>
        <PressScale aria-label="Back" onPress={() => goBack(SHOP_TAB)} style={styles.back}>
          <Icon name="back" size={20} color={C.white} />
        </PressScale>
        <Text role="heading" style={styles.heading}>
          Giveaway
        </Text>
      </View>
      <ScrollView
        ref={page}
        refreshControl={<RefreshControl refreshing={refreshing} onRefresh={() => void refresh()} />}
        contentContainerStyle={[styles.column, { paddingBottom: bottom + 28 }]}
      >
        {content()}
      </ScrollView>
    </FocusScreen>
  );
}

/**
 * This returns a fragment, so its parts are direct children of the scroll content. The jump to the
 * proof relies on that: onLayout gives y relative to the parent, and a wrapping View would make it
 * a wrong scroll offset.
 */
function Details({ g, scrollTo }: { g: Giveaway; scrollTo: (y: number) => void }) {
  const styles = useStyles();
  // A ref is enough because the position is read on a press and never drawn. It is 0 until the
  // proof has been laid out.
  const proofAt = useRef(0);
  const { prize, skill, mine, result } = g;
  const worth = inrValue(prize.retailValue);
  // The question is shown to someone who has entries, and goes once the status is drawn. The hero
  // block leaves out its prize row, since the gallery and words above cover it. A press on its
  // result starts the claim for the winner and scrolls to the proof for anyone else.
  return (
    <>
      <PrizeGallery images={prize.images} title={prize.title} />
      <View style={styles.words}>
        <Text style={styles.title}>{isRunning(g) ? winLine(prize.title) : prize.title}</Text>
        {worth !== '' && <Text style={styles.line}>Worth {worth}</Text>}
        {prize.description !== '' && <Text style={styles.line}>{prize.description}</Text>}
      </View>
      {skill && mine.total > 0 && g.status !== 'drawn' && <SkillCard giveawayId={g.id} skill={skill} dark />}
      <View style={styles.card}>
        <GiveawayHeroBlock g={g} merchHint="item" showPrize={false} onResult={() => (result?.iWon ? void claimPrize(prize.title) : scrollTo(proofAt.current))} />
      </View>
      {result && (
        <View onLayout={({ nativeEvent }) => (proofAt.current = nativeEvent.layout.y)}>
          <ProofCheck giveawayId={g.id} />
        </View>
      )}
      <GiveawayProducts g={g} />
    </>
  );
}

/**
 * A light scheme takes its ink as the background and other schemes keep their own, while the text
 * is white throughout. flexGrow on the column lets the failure message, with flex 1, centre itself
 * in the full height.
 */
const useStyles = makeStyles((c, scheme) => ({
  page: { backgroundColor: scheme === 'light' ? c.ink : c.bg },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingBottom: 10 },
  back: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22, backgroundColor: 'rgba(255,255,255,0.1)' },
  heading: { ...typo.title3, color: C.white },
  column: { flexGrow: 1, gap: 16, paddingHorizontal: 16 },
  words: { gap: 4 },
  title: { fontFamily: F.display, fontSize: 28, lineHeight: 34, letterSpacing: -0.5, color: C.white },
  line: { fontFamily: F.medium, fontSize: 15, lineHeight: 21, color: 'rgba(255,255,255,0.78)' },
  card: { padding: 16, borderRadius: radius.xl, backgroundColor: 'rgba(255,255,255,0.06)' },
  waiting: { gap: 16 },
  failed: { flex: 1, justifyContent: 'center' },
}));
