import { goBack } from '@/ui/goBack';
import { PLAY_TAB_ROUTE } from '../../catalogue/gameRoute';

/** Back, or to the Play tab for whoever came by a link. */
export const goBackToPlay = (): void => goBack(PLAY_TAB_ROUTE);
