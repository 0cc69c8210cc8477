import type { Href } from 'expo-router';
import { goBack } from '@/ui/goBack';

export const leaveLife = (): void => goBack('/play' as Href);
