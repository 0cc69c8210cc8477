/*
 * Maps each role to its background, text and edge colours.
 */
import { C } from '@/ui/tokens';
import type { Role } from './biryani';

/**
 * Dark text for the lighter backs of rice, crunch and aroma; the other three roles take white.
 */
const INK = '#3B1A0C';

/** What tells the roles apart on the ticket and the counter. */
export const ROLE_COLORS: Readonly<Record<Role, { back: string; text: string; edge: string }>> = {
  masala: { back: '#C92A2A', text: C.white, edge: C.redDark },
  rice: { back: '#F4E2C4', text: INK, edge: '#C4A574' },
  crunch: { back: C.orange, text: INK, edge: C.orangeDark },
  greens: { back: '#2F7D12', text: C.white, edge: C.greenDark },
  aroma: { back: C.yellow, text: INK, edge: '#E0B000' },
  seal: { back: '#7A4FD0', text: C.white, edge: C.purpleDark },
};
