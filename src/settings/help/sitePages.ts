/** Pages of the site that the app sends people to. */
export const SITE_PAGES = { privacy: '/privacy', terms: '/terms', deletion: '/delete-account' } as const;
