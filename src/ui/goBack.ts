import { type Href, router } from 'expo-router';

/** Back to where the user came from. Whoever came by a link has no such place: `otherwise` takes this one's. */
export const goBack = (otherwise: Href): void => (router.canGoBack() ? router.back() : router.replace(otherwise));
