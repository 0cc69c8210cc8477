import type { CinemaRegion } from '../../catalogue/launchGames';
import { F } from '@/ui/tokens';

interface WordmarkLook {
  text: string;
  latin: string;
  font: string;
  scale: number;
  /** Between letters, at size 28. */
  spacing: number;
}

/** The film industries, each in its own script. */
export const WORDMARKS: Record<CinemaRegion, WordmarkLook> = {
  bollywood: { text: 'बॉलीवुड', latin: 'BOLLYWOOD', font: F.wmHi, scale: 1, spacing: 0.3 },
  tollywood: { text: 'టాలీవుడ్', latin: 'TOLLYWOOD', font: F.wmTe, scale: 0.92, spacing: 0.3 },
  kollywood: { text: 'கோலிவுட்', latin: 'KOLLYWOOD', font: F.wmTa, scale: 0.8, spacing: 0.2 },
  hollywood: { text: 'HOLLYWOOD', latin: 'HOLLYWOOD', font: F.wmEn, scale: 1.05, spacing: 2 },
};
