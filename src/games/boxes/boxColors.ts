import { C } from '@/ui/tokens';

/** By seat. */
export const BOX_COLORS = [C.blue, C.pink] as const;
