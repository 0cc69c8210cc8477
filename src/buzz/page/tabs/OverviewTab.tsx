/*
 * Puts the sections of a page, its takes and its latest posts into one list. The review warm-up
 * and the related block wait until the transition into the page is over. Sections reach the other
 * tabs and the review sheet through callbacks, and changes to the page itself go up through
 * `onChanged`.
 */
import { useEffect, useState } from 'react';
import { useLoad } from '@/core/cache/useLoad';
import type { Post } from '@/core/records/post';
import { useTransitionDone } from '@/nav/useTransitionDone';
import { takeRows } from '../../adda/takeVotes';
import { ZereZaz } from '../../ZereZaz';
import { onTakeChange, takesKey } from '../addaWishes';
import { EntityList } from '../EntityList';
import { overviewSections } from '../overviewSections';
import { PageRow } from '../PageRow';
import { feedRows } from '../pageRows';
import { changePost } from '../pageWishes';
import { BuzzRelatedPlay } from '../related/BuzzRelatedPlay';
import { OwnReviewSheet } from '../reviews/OwnReviewSheet';
import { reloadReviews, warmReviews } from '../reviews/reviewLists';
import type { TabProps } from './tabProps';

/** All about a page, then what people post about it. */
export function OverviewTab({ page, frame, onTab, onChanged }: TabProps) {
  const { slug, name } = page.entity;
  const transitionDone = useTransitionDone();
  const takes = useLoad(takesKey(slug), () => ZereZaz.forYouPosts(slug));
  // A row may come from the takes or from the page's latest posts, and the callback doesn't say
  // which, so both are told of the change.
  const onPostChange = (post: Post) => {
    changePost(slug, post);
    onTakeChange(post);
  };
  // The sheet is mounted only while this is true, so its own state starts afresh at each opening.
  const [rating, setRating] = useState(false);
  useEffect(() => {
    // Holds the loading back so that it does not compete with the transition, and runs again for
    // another slug.
    if (transitionDone) warmReviews(slug);
  }, [transitionDone, slug]);
  const sections = overviewSections({
    page,
    transitionDone,
    onOpenPeople: () => onTab('fans'),
    onOpenReviews: () => setRating(true),
    onChanged,
  });
  return (
    <>
      <EntityList
        {...frame}
        items={[...sections, ...feedRows(takeRows(takes.data?.items ?? []), page.latest.posts)]}
        renderItem={(row) => <PageRow row={row} onPostChange={onPostChange} onSeeAllRoasts={() => onTab('roasts')} />}
        onReload={() => {
          // Covers the takes and the reviews only; the page record is not loaded here.
          void takes.refresh();
          reloadReviews(slug);
        }}
        footer={transitionDone ? <BuzzRelatedPlay e={page.entity} /> : null}
      />
      {rating && <OwnReviewSheet slug={slug} name={name} style={page.style} onClose={() => setRating(false)} onChanged={onChanged} />}
    </>
  );
}
