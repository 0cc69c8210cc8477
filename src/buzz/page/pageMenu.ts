import { copyLink } from '@/feed/openLink';
import { sheet } from '@/ui/layers/sheetQueue';
import type { BuzzEntityPage } from '../buzzEntityPage';
import { reportPage } from './credits/ReportLink';

/** What else can be done with a page. */
export function openPageMenu(page: BuzzEntityPage, share: () => void): void {
  const { slug, type, name, share_url } = page.entity;
  sheet.actions({
    title: name,
    options: [
      { label: 'Share this page', icon: 'share', onPress: share },
      { label: 'Copy link', icon: 'link', onPress: () => void copyLink(share_url) },
      { label: 'Report this page', icon: 'flag', onPress: () => reportPage({ slug, type, name }) },
    ],
  });
}
