/** What a screen reader says of a button that follows a page. */
export const followLabel = (name: string, following: boolean): string => (following ? `Following ${name}. Tap to unfollow` : `Follow ${name}`);
