/**
 * Answers with the page's active element when it is an input or textarea, otherwise null.
 */
export const focusedInput = (): object | null => (document.activeElement?.matches('input, textarea') ? document.activeElement : null);
