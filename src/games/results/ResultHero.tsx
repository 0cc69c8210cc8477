/*
 * Lays out the card that tells how a game ended: a title, a figure or word that lands, a few lines
 * of text, and either a podium with places or the mascot. Flags drawn from the window, the ranks
 * and the card's own measured height choose the layout and the lines that have to go. When the
 * figure lands, a counter sets off the ring and the shake. Effects on the side mark the tease as
 * heard, keep the standings and announce the result once.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo, type ReactNode, use, useEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { Emoji } from '@/art/Emoji';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { serverNow } from '@/core/serverClock';
import { CountUpBurst } from '@/motion/CountUpBurst';
import { Ring } from '@/motion/feedback/Ring';
import { useScreenShake } from '@/motion/feedback/useScreenShake';
import { juice } from '@/motion/juice';
import { raysPath } from '@/motion/rays';
import { useResultBanner } from '@/nav/resultBanner';
import { announce } from '@/platform/announce';
import { useActive } from '@/ui/activity';
import { dense, fitLines, fitOne } from '@/ui/fitText';
import { visibleRanks } from '@/ui/resultLayout';
import { C, F, radius } from '@/ui/tokens';
import { keepStandings } from '../boards/lastStandings';
import { allTied } from './allTied';
import { ArtSticker } from './ArtSticker';
import { cardContent } from './cardContent';
import { fmtScore, unitOf } from './fmtScore';
import { heroPose, type Outcome } from './heroPose';
import { HeroPlaces } from './HeroPlaces';
import { HeroPodium } from './HeroPodium';
import { type HeroRank, onPodium, withFaces } from './heroRanks';
import { type HeroStat, HeroStats } from './HeroStats';
import { isLast } from './isLast';
import { NewBest } from './NewBest';
import { PoseHero } from './PoseHero';
import type { PoseName, ResultShare, ResultTone } from './resultRecord';
import { ResultWindow } from './resultWindow';
import { ShareSendRow } from './ShareSendRow';
import { Sparkles } from './Sparkles';
import { StampedWord } from './StampedWord';
import { teaseLine } from './teaseLine';

export interface ResultHeroProps {
  /** The result as it is shared; null for one that isn't. */
  share?: ResultShare | null;
  /** #RRGGBB */
  accent: string;
  /** Over the figure, in capitals. */
  kicker: string;
  headline: string;
  sub?: string;
  tagline?: string;
  /** A figure that counts up, or else `big`, a word in its place. */
  value?: number;
  /**
   * Ignored when a value is given. With neither there is no figure, and so nothing lands.
   */
  big?: string;
  /** What the figure counts; one that begins with % leaves that sign to the figure. */
  valueLabel?: string;
  outcome?: Outcome;
  /**
   * Goes before the pose worked out from the outcome or the card's content.
   */
  pose?: PoseName;
  /**
   * Shown on the sticker beside the mascot only when there is no art.
   */
  emoji?: string;
  /** The game's own mark, some 96 points wide. */
  art?: ReactNode;
  /** Four at most. */
  stats?: readonly HeroStat[];
  /**
   * Two or more bring the podium and the places; with fewer the mascot is shown.
   */
  ranks?: readonly HeroRank[];
  chips?: ReactNode;
  /** From 0 to 1. */
  progress?: number | null;
  /** Something has to go, or the main button would be out of sight. */
  crowded?: boolean;
  children?: ReactNode;
}

/** The light of the evening: a win is warm, a loss is a blue night. */
const MOODS = {
  won: { wash: ['#6A3BA0', '#3A2468', 'rgba(18,15,36,0)'], rays: '#FFE9A3', line: '#FFE9A3', pill: C.yellow, pillText: C.ink },
  lost: { wash: ['#34478A', '#232C58', 'rgba(16,20,36,0)'], rays: '#9FC4FF', line: '#CFE0FF', pill: '#DCE6FF', pillText: C.ink },
} as const;

/**
 * undefined is in the type so that a result without content can be looked up as well; it isn't
 * found and counts as no loss.
 */
const LOSSES: readonly (ResultTone | undefined)[] = ['loss', 'last'];
/** Far from one's best: nobody is praised for that. */
const SAD: readonly PoseName[] = ['karuna', 'raudra'];
/**
 * The height in points from which the card uses its larger type and stacks figure and mascot.
 */
const ROOMY = 700;
/**
 * The height left free for a banner. With places and a banner, a window of 760 counts as 660 and
 * is no longer roomy.
 */
const BANNER = 100;
/** How wide a capital is, of its size. */
const CAPITAL = 0.72;
/**
 * The side of the square that holds the rays. The styles put its centre 150 points below the
 * card's top edge, whatever this number is.
 */
const RAYS = 960;
/** The figure and its podium say that already; what people send to each other keeps it. */
const LAST_EMOJI = /\s*(?:\p{Extended_Pictographic}|\p{Emoji_Modifier}|\u200D|\uFE0F)+$/u;

/** How a game ended: the biggest moment of its screen. */
export const ResultHero = memo(function ResultHero(props: ResultHeroProps) {
  const { share, accent, kicker, headline, sub, tagline, value, big, valueLabel, outcome, stats, ranks, chips, progress, children } = props;
  const { width, height } = useWindowDimensions();
  const bannered = useResultBanner(({ shown }) => shown);
  const places = ranks && ranks.length > 1 ? withFaces(ranks, share?.podium) : null;
  // What lies over it takes room from it.
  const roomy = height - (bannered && places ? BANNER : 0) >= ROOMY;
  // Where the card would end with all that it has to say.
  const [end, setEnd] = useState(0);
  const inSight = use(ResultWindow);
  // end is the card's lower edge and inSight the limit it has to keep; Infinity means there is
  // none. The extra point forgives rounding in the layout.
  const crowded = props.crowded || end > inSight + 1;
  // Friends in a room all see who came last, and those who share a phone have no other to look at.
  // Elsewhere a longer list would push the buttons out of sight.
  const shared = !ranks?.some(({ me }) => me);
  // In a window of 640 without a limit, a list with one's own row in it gets 4 places.
  const most = roomy || inSight < Infinity || shared ? 6 : 4;
  // Stops measuring once the card is crowded. The card shrinks when it drops its lines, and a new,
  // smaller end would bring them back, make it too tall again and so on without end.
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => !crowded && setEnd(layout.y + layout.height);
  const content = share ? cardContent(share) : null;
  // A given outcome decides alone: with any other than "lose" the card keeps its warm light, even
  // if the content's tone is "loss".
  const lost = outcome ? outcome === 'lose' : LOSSES.includes(content?.tone);
  const mood = MOODS[lost ? 'lost' : 'won'];

  // Picked on the first render and then kept, so the line doesn't change under the reader's eyes
  // when ranks or share do.
  const [tease] = useState(() => {
    if (!content || content.tone === 'private') return null;
    // A tie comes before the question of who is last, since where all stand level nobody should be
    // teased for the last place.
    if (ranks && allTied(ranks)) return teaseLine('draw', serverNow());
    const mine = ranks?.find(({ me }) => me);
    // mine was found in ranks, so ranks can't be undefined here.
    if (mine && isLast(mine.rank, ranks!)) return teaseLine('last', serverNow());
    const sad = lost || SAD.includes(content.pose);
    // A solo game with a sad pose or a loss gets the line for the last place; in other cases the
    // tone picks it.
    return teaseLine(sad && content.tone === 'solo' ? 'last' : content.tone, serverNow());
  });
  const roast = share?.roast?.trim();
  // A roast of nothing but spaces is trimmed to an empty text. That is why this is || and not ??:
  // the tease then takes over.
  const joke = roast || tease?.line;
  useEffect(() => {
    // A roast replaces the tease and a crowded card drops the line, so in neither case is it
    // marked as heard.
    if (!roast && !crowded) tease?.heard();
  }, [crowded, roast, tease]);

  // A private result has no id here, and the effect below then keeps nothing.
  const standsFor = share?.privacy === 'private' ? undefined : share?.gameId;
  useEffect(() => {
    // Runs again for each new ranks array, even one with equal contents, so a caller does well to
    // pass the same array while nothing has changed.
    if (standsFor && ranks?.length) keepStandings(standsFor, ranks);
  }, [standsFor, ranks]);

  // A count and not a flag, so each landing gives the ring and the shake a new value to react to.
  const [landed, setLanded] = useState(0);
  const shaking = useScreenShake(landed, 4);
  const active = useActive();
  const land = () => {
    // Only the juice depends on the screen being active; the count goes up in either case.
    if (active) juice.daub();
    setLanded((times) => times + 1);
  };

  // For a label such as "% right" the sign goes behind the figure and the rest stands below it.
  const { unit, counted } = unitOf(valueLabel);
  // The board has gone without a word: whoever doesn't see it hears how it ended.
  const [spoken] = useState(() => {
    // The trim takes off the space that is left when nothing is counted. Missing parts drop out:
    // the word "DRAW" and the headline "Nobody wins" without a sub give "DRAW. Nobody wins".
    const reached = value === undefined ? big : `${fmtScore(value)}${unit} ${counted ?? ''}`;
    return [reached?.trim(), headline, sub].filter(Boolean).join('. ');
  });
  // Keeps a return to the screen from announcing the result again. Nothing on the card depends on
  // it, so a ref spares a render.
  const told = useRef(false);
  useEffect(() => {
    if (!active || told.current) return;
    told.current = true;
    announce(spoken);
  }, [active, spoken]);
  // Counts characters as shown, separators and unit included. A figure that reads "12,500" has 6
  // and is set at 72 on a roomy screen and at 48 on a short one.
  const digits = fmtScore(value ?? 0).length + unit.length;
  const figure = roomy ? (digits > 7 ? 52 : 72) : digits > 6 ? 34 : digits > 4 ? 48 : 60;

  // Beside the mascot a word has half the card.
  const [largest, space] = roomy ? [58, width - 32] : places ? [46, width - 32] : [38, width / 2 - 24];
  // On a short window 360 wide without places the space is 156. A word of 8 letters gets 156 /
  // (0.72 * 8), rounded down to 27, while one of 4 would get 54 and stops at 38. The 1 stands in
  // for a missing word, which has no length to divide by.
  const word = Math.min(largest, Math.floor(space / (CAPITAL * (big?.length || 1))));

  // A short screen has no room for both one above the other.
  const beside = !roomy && (value !== undefined || !!big);

  const title = (
    <View style={[styles.pill, { backgroundColor: mood.pill }]}>
      <Text {...fitOne(0.7)} style={[styles.kicker, { color: mood.pillText }]}>
        {kicker}
      </Text>
    </View>
  );
  // With places the gap for the banner sits in here, between title and figure; the layout with
  // figure and mascot side by side sets its own instead. Progress is held between 0 and 1, so 1.2
  // just fills the track. At 0 the track is empty, and with null there is none.
  const score = (
    <>
      {bannered && places && <View style={styles.banner} />}
      {(value !== undefined || !!big) && (
        <Animated.View style={[styles.figure, shaking]}>
          <Ring trigger={landed} color={accent} size={120} />
          {value === undefined ? (
            <StampedWord size={word} onLand={land}>
              {big!}
            </StampedWord>
          ) : (
            <CountUpBurst value={value} size={figure} format={fmtScore} suffix={unit} sparkles={10} onLand={land} style={styles.number} />
          )}
        </Animated.View>
      )}
      {!!counted && (
        <Text {...dense} style={styles.valueLabel}>
          {counted}
        </Text>
      )}
      {typeof progress === 'number' && (
        <View style={styles.track}>
          <View style={[styles.done, { width: `${Math.min(1, Math.max(0, progress)) * 100}%`, backgroundColor: accent }]} />
        </View>
      )}
    </>
  );
  // A headline made of emoji alone would end up empty, so it is then shown as it came. The lines
  // give way in turn: the joke goes on a crowded card, or under a banner on a short screen; the
  // sub only when the card is both crowded and under a banner. On a short screen the tagline
  // yields to any joke.
  const words = (
    <View style={styles.text}>
      <Text {...fitLines(2, 0.7)} role="heading" style={[styles.headline, roomy && styles.larger]}>
        {headline.replace(LAST_EMOJI, '') || headline}
      </Text>
      {!!sub && !(crowded && bannered) && (
        <Text {...fitLines(2, 0.85)} style={styles.sub}>
          {sub}
        </Text>
      )}
      {!!joke && !crowded && (roomy || !bannered) && (
        <Text {...fitLines(2, 0.8)} style={[styles.joke, { color: mood.line }]}>
          {joke}
        </Text>
      )}
      {!!tagline && (roomy || !joke) && (
        <Text {...fitLines(2, 0.85)} style={styles.tagline}>
          {tagline}
        </Text>
      )}
    </View>
  );

  // Passed as a function, because the pose can't be sized before Stage knows its box. content,
  // room and width follow the spread, so no prop can replace them.
  const mascot = <Stage>{(room, width) => <Posed {...props} content={content} room={room} width={width} />}</Stage>;
  // onLayout counts from the parent's top edge, so inSight has to be measured from there too.
  return (
    <View onLayout={measure} style={styles.card}>
      <LinearGradient colors={mood.wash} style={styles.wash} />
      <Rays color={mood.rays} strong={!lost} />
      {places ? (
        <>
          {roomy && !bannered && <View style={styles.air} />}
          {title}
          {score}
          {words}
          <Stage>{(room, width) => <HeroPodium best={onPodium(places)} room={room} width={width} />}</Stage>
          <HeroPlaces rows={visibleRanks(places, most)} />
        </>
      ) : (
        <>
          {beside ? (
            <>
              {title}
              {bannered && <View style={styles.banner} />}
              <View style={[styles.duo, crowded && styles.lower]}>
                <View style={styles.half}>{score}</View>
                <View style={styles.half}>{mascot}</View>
              </View>
            </>
          ) : (
            <>
              {mascot}
              {title}
              {score}
            </>
          )}
          {words}
        </>
      )}
      <View style={styles.rest}>
        {!!stats?.length && <HeroStats stats={stats} accent={accent} />}
        {chips && <View style={styles.chips}>{chips}</View>}
        {children}
        {share && <ShareSendRow result={share} accent={accent} />}
      </View>
    </View>
  );
});

/** Whatever height the words leave belongs to the picture. */
function Stage({ children }: { children: (room: number, width: number) => ReactNode }) {
  // null until the first layout, and nothing is drawn till then, so no picture appears in a wrong
  // size first.
  const [box, setBox] = useState<{ width: number; height: number } | null>(null);
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => setBox({ width: layout.width, height: layout.height });
  // The inner view is positioned absolutely, so the picture can't stretch the box that it is
  // measured by.
  return (
    <View onLayout={measure} style={styles.stage}>
      <View style={styles.standing}>{box && children(box.height, box.width)}</View>
    </View>
  );
}

interface PosedProps extends ResultHeroProps {
  content: ReturnType<typeof cardContent> | null;
  room: number;
  width: number;
}

function Posed({ share, accent, outcome, pose, emoji, art, progress, content, room, width }: PosedProps) {
  // In a box 200 high and 330 wide the square is 200 and the pose about 179. The division by 1.12
  // leaves some height above what the pose itself takes.
  const square = Math.min(room, width * 0.95, 280);
  const size = square / 1.12;
  // An outcome asks heroPose even when there is content, and so does a result without content;
  // otherwise the content's own pose is used.
  const own = outcome || !content ? heroPose(outcome, content?.tone === 'champ', progress) : content.pose;
  const mark = art ?? (emoji && <Emoji e={emoji} size={40} />);
  return (
    <>
      <Sparkles accent={accent} />
      <View style={[styles.posed, { width: size, height: square }]}>
        <PoseHero pose={pose ?? own} size={size} color={accent} />
        {mark && (
          <ArtSticker size={Math.max(44, size * 0.34)} accent={accent}>
            {mark}
          </ArtSticker>
        )}
        {share?.newBest && <NewBest />}
      </View>
    </>
  );
}

/**
 * A loss gets fainter rays, at 0.06 opacity instead of 0.1. The three arcs are circles about 211,
 * 317 and 442 points wide around the same centre.
 */
function Rays({ color, strong }: { color: string; strong: boolean }) {
  return (
    <View style={styles.rays} {...HIDDEN_ART}>
      <Svg width={RAYS} height={RAYS}>
        <Path d={raysPath(RAYS, 14)} fill={color} opacity={strong ? 0.1 : 0.06} />
      </Svg>
      {[0.22, 0.33, 0.46].map((part) => (
        <View key={part} style={[styles.arc, { width: part * RAYS, height: part * RAYS, borderRadius: RAYS }]} />
      ))}
    </View>
  );
}

/**
 * The stage and the duo take up the slack and may shrink, but only to their minHeight, so a
 * picture isn't squeezed away by the text. lower comes after duo in its list and brings that limit
 * from 128 down to 96. The card's hidden overflow cuts the wash and the rays to its rounded
 * corners.
 */
const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    flexShrink: 1,
    alignItems: 'center',
    gap: 4,
    padding: 10,
    overflow: 'hidden',
    borderRadius: radius.xl + 4,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.14)',
    backgroundColor: 'rgba(8,17,15,0.62)',
  },
  wash: { position: 'absolute', top: 0, left: 0, right: 0, height: '62%' },
  rays: { position: 'absolute', top: 150 - RAYS / 2, width: RAYS, height: RAYS, alignSelf: 'center', alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  arc: { position: 'absolute', borderWidth: 1, borderColor: 'rgba(255,255,255,0.07)' },
  stage: { flexGrow: 1, flexShrink: 1, flexBasis: 92, minHeight: 92, alignSelf: 'stretch' },
  standing: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'flex-end' },
  air: { flexGrow: 0.5 },
  /** Between the first line and the next. */
  banner: { height: BANNER },
  duo: { flexGrow: 1, flexShrink: 1, flexBasis: 128, minHeight: 128, alignSelf: 'stretch', flexDirection: 'row' },
  lower: { flexBasis: 96, minHeight: 96 },
  half: { flex: 1, minWidth: 0, alignItems: 'center', justifyContent: 'center', gap: 2 },
  posed: { alignItems: 'center', justifyContent: 'center' },
  pill: { maxWidth: '90%', paddingHorizontal: 12, paddingVertical: 3, borderRadius: 999 },
  kicker: { fontFamily: F.black, fontSize: 11, lineHeight: 15, letterSpacing: 1, textTransform: 'uppercase' },
  figure: { maxWidth: '100%', alignItems: 'center', justifyContent: 'center' },
  number: { color: C.white, letterSpacing: -1 },
  valueLabel: { fontFamily: F.heavy, fontSize: 11, lineHeight: 14, letterSpacing: 1.4, textTransform: 'uppercase', color: 'rgba(255,255,255,0.65)' },
  track: { width: '62%', height: 5, marginVertical: 4, borderRadius: 3, overflow: 'hidden', backgroundColor: 'rgba(255,255,255,0.16)' },
  done: { height: 5, borderRadius: 3 },
  text: { alignSelf: 'stretch', alignItems: 'center', gap: 1 },
  headline: { fontFamily: F.display, fontSize: 20, lineHeight: 25, letterSpacing: -0.3, textAlign: 'center', color: C.white },
  larger: { fontSize: 24, lineHeight: 30 },
  sub: { fontFamily: F.bold, fontSize: 13, lineHeight: 17, textAlign: 'center', color: 'rgba(255,255,255,0.8)' },
  joke: { marginTop: 2, fontFamily: F.heavy, fontSize: 15, lineHeight: 19, textAlign: 'center' },
  tagline: { fontFamily: F.bold, fontSize: 13, lineHeight: 17, textAlign: 'center', color: 'rgba(255,255,255,0.62)' },
  rest: { alignSelf: 'stretch', gap: 8, marginTop: 4 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 6 },
});
