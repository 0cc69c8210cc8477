import { hasScreen } from '@/nav/knownScreens';
import { productHref, productIdFromLink } from '@/shop/share/productLinks';

/** The product that a link leads to, once the app can show it. */
export const linkedProduct = (url: string | null | undefined): string | null =>
  hasScreen(productHref('any')) ? productIdFromLink(url) : null;
