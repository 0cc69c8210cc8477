import * as Engine from 'expo-haptics';
import type { Haptics, Touch } from './haptics.types';

const { ImpactFeedbackStyle: Impact, NotificationFeedbackType: Notice } = Engine;

const touches: Record<Touch, () => Promise<void>> = {
  selection: () => Engine.selectionAsync(),
  soft: () => Engine.impactAsync(Impact.Soft),
  light: () => Engine.impactAsync(Impact.Light),
  medium: () => Engine.impactAsync(Impact.Medium),
  rigid: () => Engine.impactAsync(Impact.Rigid),
  heavy: () => Engine.impactAsync(Impact.Heavy),
  success: () => Engine.notificationAsync(Notice.Success),
  warning: () => Engine.notificationAsync(Notice.Warning),
  error: () => Engine.notificationAsync(Notice.Error),
};

export const haptics: Haptics = {
  available: true,
  play: (touch) => void touches[touch]().catch(() => {}),
};
