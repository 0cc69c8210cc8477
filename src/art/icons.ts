/** All drawn controls in one import. */
export { CALL_ICON_NAMES, CallIcon } from './CallIcon';
export * from './glyphs';
export { ZapIcon } from './ZapIcon';
