/** Without the site's name, as the phone hands over a path. */
export const firstLink = async (): Promise<string | null> => window.location.href.slice(window.location.origin.length);

/** A browser opens every link in a page of its own. */
export const onLink = (_listener: (url: string) => void) => () => {};

/** Mails and other sites can't open an app link here, but they can open the same path of this site. */
export const outsideAddress = (link: string): string => link.replace(/^\w+:\/\//, `${window.location.origin}/`);
