/** The room then opens with its friend picker. */
export const withInvite = (href: string): string => `${href}${href.includes('?') ? '&' : '?'}invite=1`;
