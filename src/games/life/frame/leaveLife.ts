/*
 * Gives the life screens one common exit, with '/play' as its route.
 */
import { goBack } from '@/ui/goBack';

export const leaveLife = (): void => goBack('/play');
