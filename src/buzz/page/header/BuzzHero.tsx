/*
 * Draws the top of a Buzz page in two layers: a backdrop that fills the whole hero, and the
 * content over it, whose height sets the height of both. Screen width and the proportions of the
 * cover give a band, which decides how far down the content starts. Uploads under way are read as
 * drafts by the page's slug; a cover's preview stands in for the stored cover, and a failed
 * picture can be retried from here.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo, type ReactNode } from 'react';
import { Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { BuzzIcon } from '@/art/BuzzIcon';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { VerifiedBadge } from '@/art/VerifiedBadge';
import { typeLabel } from '@/core/posts/buzzBadge';
import { toBuzzType } from '@/core/records/buzzTypes';
import { Image } from '@/platform/image';
import { dense } from '@/ui/fitText';
import { useTheme } from '@/ui/theme';
import { C, F, radius } from '@/ui/tokens';
import { useKeyedState } from '@/ui/useKeyedState';
import { ESPRESSO } from '../../board/boardColors';
import type { BuzzEntityPage } from '../../buzzEntityPage';
import { buzzImageSpec } from '../../buzzImages';
import { BuzzIllustration, tintFor } from '../../BuzzIllustration';
import { discardBuzzImageDraft, useBuzzImageDraft } from '../../pictures/pictureDrafts';
import { UploadBadge } from '../../pictures/UploadBadge';
import type { BuzzImageEditor } from '../../pictures/useBuzzImageEditor';
import { PagePicture } from './PagePicture';

/**
 * Pairs with the four locations of the last gradient in Backdrop, so both need the same number of
 * entries. It is lightest near the top and darkest at the bottom, behind the white words.
 */
const SCRIM = ['rgba(0,0,0,0.35)', 'rgba(0,0,0,0.05)', 'rgba(0,0,0,0.60)', 'rgba(0,0,0,0.93)'] as const;
/** Kinds that share a word here. */
const PILLS: Readonly<Partial<Record<string, string>>> = { song: 'MUSIC', album: 'MUSIC', college: 'BUZZ', school_alumni: 'BUZZ' };
const POSTER_H = 132;
const PICTURE_H = 96;

interface BuzzHeroProps {
  /**
   * Only the entity is read, but memo compares d itself, so a new page object draws the hero
   * again.
   */
  d: BuzzEntityPage;
  top: number;
  /**
   * The picture can be edited from here only when its mode is 'direct'; otherwise PagePicture gets
   * no handler.
   */
  modes: BuzzImageEditor['modes'];
  onEdit: BuzzImageEditor['open'];
  /**
   * Called with 'cover' or 'dp', to say which of the two uploads to repeat.
   */
  onRetry: BuzzImageEditor['retry'];
  /** A line under the name. */
  meta?: string | null;
  /**
   * Elements made anew by the parent count as a changed prop, and memo then saves nothing.
   */
  children?: ReactNode;
}

/** The top of a Buzz page: its cover, its picture and its name. Touches beside the children reach the list below. */
export const BuzzHero = memo(function BuzzHero({ d: { entity }, top, modes, onEdit, onRetry, meta, children }: BuzzHeroProps) {
  const { width } = useWindowDimensions();
  const { cover, dp } = buzzImageSpec(entity.type);
  // The cover's height at full width, at least top + 120 and at most 62 percent of the width,
  // where the upper limit wins. At width 400 and top 50, a 16:9 cover gives 225, which lies
  // between 170 and 248. With top 140 the minimum of 260 is cut to 248.
  const band = Math.round(Math.min(0.62 * width, Math.max(top + 120, (width * cover.h) / cover.w)));
  // The content below starts 55 percent of this height above the end of the band, so the picture
  // overlaps the cover. For 96 and a band of 225 that is 225 - 53 = 172. It never starts higher
  // than top + 64, which keeps room under the bar.
  const height = dp.shape === 'poster' ? POSTER_H : PICTURE_H;
  // Both hooks run on each render in the same order, as React needs. Do not put one behind a
  // condition.
  const [coverDraft, dpDraft] = [useBuzzImageDraft(entity.slug, 'cover'), useBuzzImageDraft(entity.slug, 'dp')];
  // The region is compared in upper case, so 'in' is hidden just like 'IN'. An empty region shows
  // nothing either.
  const region = entity.region && entity.region.toUpperCase() !== 'IN' ? entity.region.toUpperCase() : null;
  return (
    <View style={styles.hero}>
      <Backdrop entity={entity} cover={coverDraft.preview ?? entity.cover_url} band={band} />
      <UploadBadge
        draft={coverDraft}
        onRetry={() => onRetry('cover')}
        onDiscard={() => discardBuzzImageDraft(entity.slug, 'cover')}
        style={[styles.upload, { top: top + 56 }]}
      />
      <View style={[styles.content, { paddingTop: Math.max(top + 64, band - Math.round(0.55 * height)) }]}>
        <View style={styles.row}>
          <PagePicture entity={entity} height={height} draft={dpDraft} onEdit={modes.dp === 'direct' ? () => onEdit('dp') : undefined} />
          <View style={styles.words}>
            <View style={styles.kind}>
              <Text {...dense} style={styles.pill}>
                {PILLS[toBuzzType(entity.type)] ?? typeLabel(entity.type).toUpperCase()}
              </Text>
              {entity.verified && <VerifiedBadge size={18} ring />}
              {region && (
                <Text {...dense} numberOfLines={1} style={[styles.pill, styles.region]}>
                  {region}
                </Text>
              )}
            </View>
            <Text role="heading" numberOfLines={3} maxFontSizeMultiplier={1.3} style={styles.name}>
              {entity.name}
            </Text>
          </View>
        </View>
        {dpDraft.status === 'error' && (
          <Pressable role="button" aria-label="Upload failed. Tap to retry" hitSlop={6} onPress={() => onRetry('dp')} style={styles.failure}>
            <BuzzIcon name="alert" size={16} color={C.white} />
            <Text numberOfLines={2} maxFontSizeMultiplier={1.3} style={styles.why}>
              {dpDraft.error ?? 'Upload failed.'} Tap to retry.
            </Text>
          </Pressable>
        )}
        {meta && (
          <Text maxFontSizeMultiplier={1.3} style={styles.meta}>
            {meta}
          </Text>
        )}
        {entity.description && (
          <Text numberOfLines={2} maxFontSizeMultiplier={1.3} style={styles.description}>
            {entity.description}
          </Text>
        )}
        {children}
      </View>
    </View>
  );
});

interface BackdropProps {
  entity: BuzzEntityPage['entity'];
  /**
   * Null means that there is no cover, and the illustration is drawn.
   */
  cover: string | null;
  /**
   * Sizes and places the illustration only; the backdrop itself stretches over the whole hero.
   */
  band: number;
}

function Backdrop({ entity: { type, slug }, cover, band }: BackdropProps) {
  const { mediaDim } = useTheme().ui;
  // A cover that fails to load sets this flag, and the illustration takes its place instead of an
  // empty area. The cover serves as the key of the state.
  const [failed, setFailed] = useKeyedState(cover, false);
  const [from, to] = tintFor(type);
  return (
    <View style={styles.backdrop} {...HIDDEN_ART}>
      {cover && !failed ? (
        <>
          <Image
            source={cover}
            contentFit="cover"
            contentPosition="top"
            cachePolicy="memory-disk"
            transition={180}
            onError={() => setFailed(true)}
            style={styles.fill}
          />
          {mediaDim > 0 && <View style={[styles.fill, { backgroundColor: C.ink, opacity: mediaDim }]} />}
        </>
      ) : (
        <LinearGradient colors={[ESPRESSO, from, to]} locations={[0, 0.6, 1]} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.fill}>
          <View style={[styles.drawing, { top: -0.1 * band }]}>
            <BuzzIllustration type={type} slug={slug} size={Math.round(0.9 * band)} tile={false} />
          </View>
        </LinearGradient>
      )}
      <LinearGradient colors={SCRIM} locations={[0, 0.22, 0.55, 1]} style={styles.fill} />
    </View>
  );
}

/**
 * 'box-none' on the hero, content and row lets touches through where they are empty, while buttons
 * inside still work. 'none' takes the backdrop and the plain texts out of touch handling
 * altogether. Without these values the hero would catch touches meant for the list below. The
 * backdrop is pinned to all four edges, so it grows with the content and adds no height of its
 * own.
 */
const styles = StyleSheet.create({
  hero: { pointerEvents: 'box-none' },
  backdrop: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    overflow: 'hidden',
    borderBottomLeftRadius: 30,
    borderBottomRightRadius: 30,
    backgroundColor: ESPRESSO,
    pointerEvents: 'none',
  },
  fill: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  drawing: { position: 'absolute', right: -12, opacity: 0.22, transform: [{ rotate: '-8deg' }] },
  content: { gap: 10, paddingHorizontal: 16, paddingBottom: 18, pointerEvents: 'box-none' },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 14, pointerEvents: 'box-none' },
  upload: { position: 'absolute', right: 12, zIndex: 1 },
  failure: { minHeight: 36, flexDirection: 'row', alignItems: 'center', gap: 6 },
  why: { flex: 1, fontFamily: F.bold, fontSize: 13.5, lineHeight: 18, color: C.white },
  words: { flex: 1, minWidth: 0, gap: 6, pointerEvents: 'none' },
  kind: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  pill: {
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: radius.pill,
    overflow: 'hidden',
    fontFamily: F.black,
    fontSize: 11,
    lineHeight: 14,
    letterSpacing: 0.6,
    color: C.white,
    backgroundColor: 'rgba(0,0,0,0.72)',
  },
  region: { flexShrink: 1, fontFamily: F.heavy },
  name: {
    fontFamily: F.display,
    fontSize: 27,
    lineHeight: 31,
    letterSpacing: -0.5,
    color: C.white,
    textShadowColor: 'rgba(0,0,0,0.6)',
    textShadowRadius: 8,
    textShadowOffset: { width: 0, height: 1 },
  },
  meta: { fontFamily: F.heavy, fontSize: 13.5, lineHeight: 18, color: C.white, pointerEvents: 'none' },
  description: { fontFamily: F.medium, fontSize: 14.5, lineHeight: 20, color: 'rgba(255,255,255,0.86)', pointerEvents: 'none' },
});
