import { useColors } from '@/ui/theme';

/** "dark" stands on dark backdrops in every scheme, "light" on the app's own pages. */
export type PickerTone = 'dark' | 'light';

const CHOSEN_ON_DARK = { fill: '#41A615', ink: '#081216' };

/** The colours that the controls about a person share. */
export function usePickerColors(tone: PickerTone) {
  const c = useColors();
  if (tone === 'light') {
    return {
      field: c.inputBg,
      chip: c.chipBg,
      border: c.chipBorder,
      text: c.text,
      faint: c.textMuted,
      action: c.link,
      chosen: c.primary,
      onChosen: c.onPrimary,
      pressed: c.pressed,
      panel: c.surface,
    };
  }
  return {
    field: 'rgba(255,255,255,0.1)',
    chip: 'rgba(255,255,255,0.1)',
    border: 'rgba(255,255,255,0.26)',
    text: '#FFFFFF',
    faint: 'rgba(255,255,255,0.72)',
    action: '#B9E4A8',
    chosen: CHOSEN_ON_DARK.fill,
    onChosen: CHOSEN_ON_DARK.ink,
    pressed: 'rgba(255,255,255,0.16)',
    panel: '#16252C',
  };
}
