import { type Href, Redirect, useLocalSearchParams } from 'expo-router';
import type { ReactNode } from 'react';
import { cleanRoomCode, isRoomCode } from '@/games/rooms/roomCodes';
import { keepsLegacyScreen, retiredHref } from '../registry';

interface RetiredRouteProps {
  /** The last piece of the game's path. */
  slug: string;
  /** What else its links may carry. */
  keys?: readonly string[];
  children: ReactNode;
}

/** A link with a room's code leads into that room, any other to the game itself. */
export function RetiredRoute({ slug, keys = [], children }: RetiredRouteProps) {
  const params = useLocalSearchParams<{ room?: string }>();
  const known = isRoomCode(cleanRoomCode(params.room ?? ''));
  return !known || keepsLegacyScreen(params, keys) ? children : <Redirect href={retiredHref(slug, params.room) as Href} />;
}
