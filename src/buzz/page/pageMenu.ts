import { copyLink } from '@/feed/openLink';
import { sheet } from '@/ui/layers/sheetQueue';
import type { BuzzEntityPage } from '../buzzEntityPage';
import { sharePage } from './sharePage';

/** What else can be done with a page. */
export function openPageMenu(page: BuzzEntityPage): void {
  sheet.actions({
    title: page.entity.name,
    options: [
      { label: 'Share this page', icon: 'share', onPress: () => void sharePage(page) },
      { label: 'Copy link', icon: 'link', onPress: () => void copyLink(page.entity.share_url) },
    ],
  });
}
