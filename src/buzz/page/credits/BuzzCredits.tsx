/*
 * Loads the credits of one page, lets `creditsModel` sort them into titles, lists and single
 * values, and draws the parts that have something in them. The rails leave themselves out when
 * their list is empty, so the guards in the markup are for single values, where null means absent.
 * Before any credits are drawn there are three early ways out: a placeholder, the report link
 * alone, or nothing at all.
 */
import { Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useLoad } from '@/core/cache/useLoad';
import { dense } from '@/ui/fitText';
import { Skeleton } from '@/ui/Skeleton';
import { makeStyles } from '@/ui/theme';
import { PressScale } from '@/ui/touch/PressScale';
import { F, minTouch, radius } from '@/ui/tokens';
import { ORANGE } from '../../board/boardColors';
import { buzzWarm } from '../../buzzWarm';
import { openSlug } from '../openFromPage';
import { EntitySectionHead } from '../sections/EntitySectionHead';
import type { BuzzCredit } from './credits';
import { CreditPicture } from './CreditPicture';
import { CardRail, Rail } from './CreditRails';
import { CreditsApi } from './CreditsApi';
import { creditsModel } from './creditsModel';
import { EntityCard } from './EntityCard';
import { ListenBtn } from './ListenBtn';
import { Overview } from './Overview';
import { ReportLink, reportPage } from './ReportLink';
import { TMDB_BADGE } from './tmdb';

/**
 * Made once outside the component, so each render passes the same animation, a fade of 200 ms.
 */
const arriving = FadeIn.duration(200);

interface BuzzCreditsProps {
  /**
   * The slug alone decides what is loaded. The type also steers the model and the choices below,
   * and the name is needed just for the report.
   */
  slug: string;
  /** Of the page, like its name. */
  type: string;
  name: string;
}

/** Who made what a page is about, and what they are known for. */
export function BuzzCredits({ slug, type, name }: BuzzCreditsProps) {
  const styles = useStyles();
  // The slug is part of the key, so each page's credits are cached apart.
  const { data, error, loading } = useLoad(`buzz:credits:${slug}`, () => CreditsApi.of(slug));
  // Built ahead because it has two places: below the credits, and on its own when they couldn't be
  // loaded.
  const report = <ReportLink onPress={() => reportPage({ slug, type, name })} />;
  // After a failure the reader can still report the page. While another try is running the old
  // error is passed over and the placeholder shows instead.
  if (!data) return error && !loading ? report : <Placeholder />;

  const { meta, genres, chips, overview, originalTitle, sections, castTitle, knownForTitle, listen, attribution, empty } = creditsModel(type, data);
  // A person's page can be reported even when the model finds it empty; a page of another type
  // needs some content first.
  const reportable = type === 'person' || !empty;
  // An empty page that isn't a person's may still have a genre, a listening link or an
  // attribution. With the genre "Drama" and nothing else, the check fails on that one entry and
  // the section is drawn, without a report link; with nulls throughout, the whole section is left
  // out.
  if (!reportable && [...genres, listen.spotify, listen.apple, attribution].every((shown) => shown === null)) return null;
  // `highlight` is used for its length alone. Two entries light the first two people of `cast`, so
  // the model has to put the highlighted ones at the front of that list.
  const { cast, highlight, artists, fromMovie, brand, founders, products, knownFor } = sections;
  // Chips come before genres. Each text is also its React key, so a text should not occur in both
  // lists.
  const facts = [...chips, ...genres];
  // Just films and series pass their original title on; for other types it is dropped even if the
  // data has one.
  const isFilm = type === 'movie' || type === 'series';
  return (
    <Animated.View entering={arriving} style={styles.section}>
      {(meta !== null || facts.length > 0) && (
        <View style={styles.row}>
          {meta !== null && (
            <Text {...dense} style={styles.meta}>
              {meta}
            </Text>
          )}
          {facts.map((fact) => (
            <Text key={fact} {...dense} style={styles.fact}>
              {fact}
            </Text>
          ))}
        </View>
      )}
      {overview !== null && <Overview text={overview} originalTitle={isFilm ? originalTitle : null} />}
      <Rail title={castTitle} people={cast} highlight={highlight.length} />
      <Rail title="Artists" people={artists} />
      {fromMovie && (
        <View>
          <EntitySectionHead title="From the movie" />
          <EntityCard credit={fromMovie} wide />
        </View>
      )}
      {brand && <BrandChip brand={brand} />}
      <Rail title={founders.length === 1 ? 'Founder' : 'Founders'} people={founders} />
      <CardRail title="Products" items={products} />
      <CardRail title={knownForTitle} items={knownFor} />
      {(listen.spotify ?? listen.apple) !== null && (
        <View style={styles.row}>
          {listen.spotify !== null && <ListenBtn label="Spotify" url={listen.spotify} />}
          {listen.apple !== null && <ListenBtn label="Apple Music" url={listen.apple} />}
        </View>
      )}
      {attribution !== null && (
        <View style={styles.source}>
          <Text {...dense} style={styles.badge}>
            TMDB
          </Text>
          <Text {...dense} style={styles.attribution}>
            {attribution}
          </Text>
        </View>
      )}
      {reportable && report}
    </Animated.View>
  );
}

/**
 * Without an image the chip shows the name alone, since `CreditPicture` would otherwise draw a
 * letter beside it. That letter can still appear when an image is given but fails to load. The
 * chip is limited to 85% of the row, and the name shrinks to one line within it.
 */
function BrandChip({ brand }: { brand: BuzzCredit }) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <Text {...dense} style={styles.meta}>
        By
      </Text>
      <PressScale aria-label={`Brand ${brand.name}`} feedback="none" onPress={() => openSlug(brand.slug)} style={styles.brand}>
        {brand.image_url !== null && <CreditPicture credit={brand} width={20} height={20} r={10} />}
        <Text {...dense} numberOfLines={1} style={styles.brandName}>
          {brand.name}
        </Text>
      </PressScale>
    </View>
  );
}

/**
 * Stands for two lines of text and a row of people. The circles are 72 across, the size of the
 * photos in `PersonBubble`, so little moves when the credits arrive.
 */
const Placeholder = () => (
  <View aria-busy aria-label="Loading">
    <Skeleton w="60%" h={14} r={7} />
    <View style={{ height: 8 }} />
    <Skeleton w="90%" h={12} r={6} />
    <View style={{ flexDirection: 'row', gap: 12, marginTop: 16 }}>
      {[0, 1, 2, 3].map((person) => (
        <Skeleton key={person} w={72} h={72} r={36} />
      ))}
    </View>
  </View>
);

/**
 * The border colour depends on the colour scheme as well as on the theme's colours, so it is
 * worked out inside the style factory.
 */
const useStyles = makeStyles((c, scheme) => {
  const { line } = buzzWarm(scheme, c);
  return {
    section: { gap: 14 },
    row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
    meta: { fontFamily: F.heavy, fontSize: 14.5, color: c.text },
    fact: { paddingHorizontal: 10, paddingVertical: 4, borderWidth: 1, borderRadius: radius.pill, borderColor: line, fontFamily: F.semi, fontSize: 13, color: c.textMuted },
    brand: {
      maxWidth: '85%',
      minHeight: minTouch,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      paddingHorizontal: 14,
      borderWidth: 1.5,
      borderRadius: radius.pill,
      borderColor: ORANGE,
    },
    brandName: { flexShrink: 1, fontFamily: F.heavy, fontSize: 14.5, color: c.text },
    source: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    badge: { paddingHorizontal: 6, paddingVertical: 2, borderRadius: 4, overflow: 'hidden', fontFamily: F.black, fontSize: 11, color: TMDB_BADGE.ink, backgroundColor: TMDB_BADGE.bg },
    attribution: { flex: 1, fontFamily: F.medium, fontSize: 12, lineHeight: 16, color: c.textMuted },
  };
});
