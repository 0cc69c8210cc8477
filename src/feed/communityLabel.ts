const DEFAULT_COMMUNITY = 'quipzy india';

/** Everybody is in the default community, so it says nothing about a post. */
export const communityLabel = (name: string | null | undefined): string | null =>
  name && name.trim().toLowerCase() !== DEFAULT_COMMUNITY ? name : null;
