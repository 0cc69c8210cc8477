/** A stored avatar never changes under its address, and the server keeps a small copy one segment further. */
const STORED_AVATAR = /\/media\/avatar\/[0-9a-f-]{36}\/[0-9a-f]{24}$/i;
const SMALL = 128;

/** The address to load for an avatar shown `size` points wide. */
export const avatarRenderUrl = (url: string, size: number, pixelRatio: number): string =>
  size * pixelRatio <= SMALL && STORED_AVATAR.test(url) ? `${url}/${SMALL}` : url;
