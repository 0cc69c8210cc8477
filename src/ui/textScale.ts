import { type ComponentProps, createElement } from 'react';
import type { Text as TextType } from 'react-native';
import { BODY_MAX_SCALE } from './fitText';

export { BODY_MAX_SCALE, DENSE_MAX_SCALE } from './fitText';

/**
 * Puts a cap on how far every text grows with the phone's font size, the libraries' texts included.
 * A text's own cap wins. Answers whether the toolkit allowed it: a browser zooms the page instead.
 */
export function installTextScale(): boolean {
  try {
    // The module itself, since an import would be a copy of it.
    const toolkit = require('react-native') as { Text: typeof TextType };
    const Original = toolkit.Text;
    const Text = (props: ComponentProps<typeof TextType>) =>
      createElement(Original, { maxFontSizeMultiplier: BODY_MAX_SCALE, ...props });
    Text.displayName = 'Text';
    Object.defineProperty(toolkit, 'Text', { configurable: true, enumerable: true, get: () => Text });
    return toolkit.Text === (Text as unknown);
  } catch {
    return false;
  }
}

installTextScale();
