/** Where screens take text and touch effects from. */
export { CountUpBurst } from './CountUpBurst';
export { EmojiRain } from './EmojiRain';
export { GlitchText } from './GlitchText';
export { HoldToConfirm } from './HoldToConfirm';
export { MagneticButton } from './MagneticButton';
export { Marquee } from './Marquee';
export { RubberBand } from './RubberBand';
export { ShakeToRoast } from './ShakeToRoast';
export { StickerPeel } from './StickerPeel';
export { WaveText } from './WaveText';
export { fxFade, fxSpring, fxTime } from './fx';
export { splitGraphemes } from './splitGraphemes';
export { useRubberBandScroll } from './useRubberBandScroll';
