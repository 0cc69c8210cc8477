import { goBack } from '@/ui/goBack';

/** Back, or to the hub where there is nothing behind. */
export const leaveCorner = (): void => goBack('/couples');
