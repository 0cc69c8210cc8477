import * as Engine from 'expo-haptics';

/** One touch of the phone's haptic engine, from a selection tick to a notification's pattern. */
export type Touch = 'selection' | 'soft' | 'light' | 'medium' | 'rigid' | 'heavy' | 'success' | 'warning' | 'error';

export type Haptics = {
  available: boolean;
  /** Never throws; a phone without an engine does nothing. */
  play(touch: Touch): void;
};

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
