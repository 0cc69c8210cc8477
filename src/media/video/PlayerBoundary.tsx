import type { ReactNode } from 'react';
import { SafePart } from '@/ui/SafePart';

/** A player that breaks leaves its poster standing and nothing else harmed. */
export const PlayerBoundary = ({ children }: { children?: ReactNode }) => <SafePart source="video-player">{children}</SafePart>;
