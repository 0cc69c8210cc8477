/*
 * Shows a page's reviews: the star breakdown, the user's own review or an invitation to write one,
 * and the others' reviews with votes. The summary and own review come from the first "top" list,
 * whichever order is chosen, while the rows come from the list of the chosen order. Picking a star
 * filters the reviews already loaded and asks for more only when too few match. After a deletion
 * the lists are reloaded and the parent is told.
 */
import { useState } from 'react';
import { ActivityIndicator, Text, View } from 'react-native';
import { dense, fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { Skeleton } from '@/ui/Skeleton';
import { makeStyles } from '@/ui/theme';
import { F, minTouch, radius } from '@/ui/tokens';
import { ORANGE } from '../../board/boardColors';
import { buzzWarm } from '../../buzzWarm';
import type { BuzzStyle } from '../../styles/entityStyles';
import { EntitySectionHead } from '../sections/EntitySectionHead';
import { RatingMini } from '../sections/RatingMini';
import { SortChips } from '../sections/SortChips';
import { OwnReview } from './OwnReview';
import { ReviewBody } from './ReviewBody';
import { REVIEW_CONFIG } from './reviewConfig';
import { reloadReviews, useFirstReviews, useReviews } from './reviewLists';
import type { BuzzReview } from './ReviewsApi';
import type { ReviewSort } from './reviewRules';
import { useReviewBand } from './useReviewBand';
import { useReviewVotes } from './useReviewVotes';
import { VoteBtn } from './VoteBtn';

/**
 * The ids go straight to setSort, so they must be values of ReviewSort; "as const" keeps them as
 * literals.
 */
const SORTS = [
  { id: 'top', label: 'Top' },
  { id: 'new', label: 'Newest' },
] as const;
const SHOWN_AT_FIRST = 3;
const STEP = 10;

interface BuzzReviewsPanelProps {
  slug: string;
  style: BuzzStyle;
  /** The user wants to write a review, or to change the own one. */
  onWrite: () => void;
  /** The page's stars are other ones now. */
  onChanged: () => void;
}

/** What people say of a page in stars and words. */
export function BuzzReviewsPanel({ slug, style, onWrite, onChanged }: BuzzReviewsPanelProps) {
  const styles = useStyles();
  const p = useReviewBand(slug, style);
  const [sort, setSort] = useState<ReviewSort>('top');
  // Null means that no star is picked and every review counts.
  const [star, setStar] = useState<number | null>(null);
  // How many rows may be drawn, not how many are loaded.
  const [most, setMost] = useState(SHOWN_AT_FIRST);
  const { first, items, next, loadingMore, more } = useReviews(slug, sort);
  const { voteOn, vote } = useReviewVotes();
  // Stars and the own review are the same in either order.
  const { data: known } = useFirstReviews(slug, 'top');

  // Used in two places: as the whole body when nothing is known yet, and in place of the rows when
  // only the newly chosen order has no data.
  const missing = first.loading ? (
    <Skeleton h={120} r={radius.lg} />
  ) : (
    <>
      <Text style={styles.quiet}>Couldn't load reviews.</Text>
      <TextButton label="Try again" onPress={() => void first.reload()} />
    </>
  );
  if (!known) {
    return (
      <View style={styles.panel}>
        <EntitySectionHead title="Reviews" icon="star" />
        {missing}
      </View>
    );
  }

  const { summary, mine, pending } = known;
  // Makes a filter for a given star, so that the same test serves the loaded reviews and the call
  // to more.
  const isWanted = (wanted: number | null) => (review: BuzzReview) => wanted === null || review.rating === wanted;
  const found = items.filter(isWanted(star));
  const pick = (picked: number) => {
    // Picking the active star again clears the filter: with 4 active, another 4 gives null. The
    // state still holds the old star during this call, so the lines below use wanted.
    const wanted = picked === star ? null : picked;
    setStar(wanted);
    setMost(SHOWN_AT_FIRST);
    // If a loaded review already matches, it is shown without a request.
    if (!items.some(isWanted(wanted))) void more(isWanted(wanted));
  };
  const showMore = () => {
    setMost(most + STEP);
    // From 3 shown, the limit becomes 13. With 8 matches loaded more are asked for; with 20 there
    // are enough already.
    if (found.length < most + STEP) void more(isWanted(star));
  };
  const { cta } = REVIEW_CONFIG[style];
  // The quiet line waits until next is null, because unloaded pages may still hold a match; until
  // then "More reviews" is offered. The sort chips depend on the "top" list, so they don't vanish
  // while another order loads.
  return (
    <View style={styles.panel}>
      <EntitySectionHead title="Reviews" icon="star" />
      {summary.count > 0 && (
        <View style={[styles.stars, { backgroundColor: p.bg, borderColor: p.line ?? p.bg }]}>
          <RatingMini r={summary} p={p} style={style} activeStar={star} onPickStar={pick} />
        </View>
      )}
      {mine ? (
        <OwnReview
          slug={slug}
          mine={mine}
          style={style}
          p={p}
          onEdit={onWrite}
          onDeleted={() => {
            // Both are needed: this refreshes the review lists, and onChanged lets the parent
            // refresh the stars it shows elsewhere.
            reloadReviews(slug);
            onChanged();
          }}
        />
      ) : (
        <PressScale aria-label={cta} onPress={onWrite} style={styles.invite}>
          <Text {...fitOne(0.8, 1.3)} style={styles.inviteText}>
            {cta}
          </Text>
        </PressScale>
      )}
      {known.items.length > 1 && (
        <View style={styles.sorts}>
          <SortChips items={SORTS} value={sort} onPick={setSort} />
        </View>
      )}
      {!first.data && missing}
      {found.slice(0, most).map((review) => (
        <View key={review.id} style={styles.review}>
          <ReviewBody r={review} style={style} p={p} />
          <View style={styles.votes}>
            <VoteBtn icon="💡" label="Helpful" {...voteOn(review, 'helpful')} onPress={() => vote(review, 'helpful')} />
            <VoteBtn icon="😂" label="Funny" {...voteOn(review, 'funny')} onPress={() => vote(review, 'funny')} />
          </View>
        </View>
      ))}
      {first.data && found.length === 0 && next === null && <Text style={styles.quiet}>{quietLine(star, pending, mine)}</Text>}
      {loadingMore ? (
        <ActivityIndicator color={ORANGE} style={styles.more} />
      ) : (
        (found.length > most || next !== null) && <TextButton label="More reviews" onPress={showMore} />
      )}
    </View>
  );
}

/**
 * A picked star is answered first, whatever else is true. If the user gave 5 stars and picks 5,
 * the line reads "Nobody else gave it 5 stars."
 */
function quietLine(star: number | null, pending: boolean, mine: BuzzReview | null): string {
  if (star !== null) return `Nobody ${mine?.rating === star ? 'else ' : ''}gave it ${star} ${star === 1 ? 'star' : 'stars'}.`;
  if (pending) return 'Reviews are on their way. Come back in a bit.';
  return mine ? 'You are the first. Now the others have something to disagree with.' : 'No reviews yet. Somebody has to go first.';
}

function TextButton({ label, onPress }: { label: string; onPress: () => void }) {
  const styles = useStyles();
  return (
    <PressScale aria-label={label} onPress={onPress} style={styles.more}>
      <Text {...dense} style={styles.moreText}>
        {label}
      </Text>
    </PressScale>
  );
}

/**
 * The sort chips' vertical margin of -8 eats into the panel's gap of 12, leaving 4 above and below
 * them.
 */
const useStyles = makeStyles((c, scheme) => {
  const warm = buzzWarm(scheme, c);
  return {
    panel: { gap: 12 },
    stars: { padding: 14, borderWidth: 1, borderRadius: radius.lg },
    invite: { minHeight: 50, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16, borderRadius: radius.md, backgroundColor: warm.hotBg },
    inviteText: { fontFamily: F.black, fontSize: 16, color: warm.hotInk },
    sorts: { marginHorizontal: -16, marginVertical: -8 },
    review: { gap: 10, paddingBottom: 14, borderBottomWidth: 1, borderBottomColor: warm.hairline },
    votes: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
    quiet: { paddingVertical: 12, textAlign: 'center', fontFamily: F.semi, fontSize: 14.5, lineHeight: 21, color: c.textMuted },
    more: { minHeight: minTouch, alignItems: 'center', justifyContent: 'center' },
    moreText: { fontFamily: F.heavy, fontSize: 15, color: c.link },
  };
});
