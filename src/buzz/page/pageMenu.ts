/*
 * Opens an action sheet for a page with sharing, copying its link and reporting it, plus changing
 * the cover where the editor allows that directly.
 */
import { copyLink } from '@/feed/openLink';
import { sheet } from '@/ui/layers/sheetQueue';
import type { BuzzEntityPage } from '../buzzEntityPage';
import { buzzImageSpec } from '../buzzImages';
import type { BuzzImageEditor } from '../pictures/useBuzzImageEditor';
import { reportPage } from './credits/ReportLink';

/** What else can be done with a page. */
export function openPageMenu(page: BuzzEntityPage, share: () => void, { modes, open }: BuzzImageEditor): void {
  const { slug, type, name, share_url } = page.entity;
  // Any cover mode other than 'direct' spreads an empty array, so the entry disappears without
  // leaving a gap in the list.
  sheet.actions({
    title: name,
    options: [
      { label: 'Share this page', icon: 'share', onPress: share },
      ...(modes.cover === 'direct'
        ? [{ label: `Change ${buzzImageSpec(type).coverLabel.toLowerCase()}`, icon: 'image' as const, onPress: () => open('cover') }]
        : []),
      { label: 'Copy link', icon: 'link', onPress: () => void copyLink(share_url) },
      { label: 'Report this page', icon: 'flag', onPress: () => reportPage({ slug, type, name }) },
    ],
  });
}
