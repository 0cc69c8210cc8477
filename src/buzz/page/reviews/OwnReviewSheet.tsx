import { useEffect } from 'react';
import { toast } from '@/ui/layers/toast';
import type { BuzzStyle } from '../../styles/entityStyles';
import { reloadReviews, useFirstReviews } from './reviewLists';
import { ReviewSheet } from './ReviewSheet';
import { useReviewBand } from './useReviewBand';

interface OwnReviewSheetProps {
  slug: string;
  name: string;
  style: BuzzStyle;
  onClose: () => void;
  /** The page's stars are other ones now. */
  onChanged: () => void;
}

/** Rates a page from anywhere on it: begins with what the user has said of it before. */
export function OwnReviewSheet({ slug, name, style, onClose, onChanged }: OwnReviewSheetProps) {
  const { data, error } = useFirstReviews(slug, 'top');
  const p = useReviewBand(slug, style);
  const failed = data ? null : error;
  useEffect(() => {
    if (!failed) return;
    toast.err(failed);
    onClose();
  }, [failed, onClose]);
  if (!data) return null;
  const saved = () => {
    reloadReviews(slug);
    onChanged();
  };
  return <ReviewSheet slug={slug} name={name} style={style} p={p} initial={data.mine} onClose={onClose} onSaved={saved} />;
}
