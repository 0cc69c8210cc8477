export const onOneLine = (text: string): string => text.replace(/\s+/g, ' ').trim();

/** The same, without control characters. */
// oxlint-disable-next-line no-control-regex
export const plainLine = (text: string): string => onOneLine(text.replace(/[\u0000-\u001f\u007f]/g, ' '));
