export const firstLink = async (): Promise<string | null> => window.location.href;

/** A browser opens every link in a page of its own. */
export const onLink = (_listener: (url: string) => void) => () => {};
