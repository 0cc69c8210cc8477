import { BalooThambi2_800ExtraBold } from '@expo-google-fonts/baloo-thambi-2/800ExtraBold';
import { Baloo2_800ExtraBold } from '@expo-google-fonts/baloo-2/800ExtraBold';
import { BebasNeue_400Regular } from '@expo-google-fonts/bebas-neue/400Regular';
import { BricolageGrotesque_700Bold } from '@expo-google-fonts/bricolage-grotesque/700Bold';
import { BricolageGrotesque_800ExtraBold } from '@expo-google-fonts/bricolage-grotesque/800ExtraBold';
import { Figtree_400Regular } from '@expo-google-fonts/figtree/400Regular';
import { Figtree_500Medium } from '@expo-google-fonts/figtree/500Medium';
import { Figtree_600SemiBold } from '@expo-google-fonts/figtree/600SemiBold';
import { Figtree_700Bold } from '@expo-google-fonts/figtree/700Bold';
import { Figtree_800ExtraBold } from '@expo-google-fonts/figtree/800ExtraBold';
import { Figtree_900Black } from '@expo-google-fonts/figtree/900Black';
import { F } from '../tokens';

/** Loaded at start-up: every family that ordinary text uses. */
export const RUNTIME_FONTS: Record<string, number> = {
  [F.regular]: Figtree_400Regular,
  [F.medium]: Figtree_500Medium,
  [F.semi]: Figtree_600SemiBold,
  [F.bold]: Figtree_700Bold,
  [F.heavy]: Figtree_800ExtraBold,
  [F.black]: Figtree_900Black,
  [F.displayBold]: BricolageGrotesque_700Bold,
  [F.display]: BricolageGrotesque_800ExtraBold,
};

/** The cinema wordmarks: loaded by the screens that draw them. */
export const WORDMARK_FONTS: Record<string, number> = {
  [F.wmHi]: Baloo2_800ExtraBold,
  [F.wmTe]: require('@expo-google-fonts/baloo-tammudu-2/BalooTammudu2_800ExtraBold.ttf'),
  [F.wmTa]: BalooThambi2_800ExtraBold,
  [F.wmEn]: BebasNeue_400Regular,
};
