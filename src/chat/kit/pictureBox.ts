const WIDTH = 240;
const TALL = WIDTH * 1.25;
const LOWEST = 90;
const NARROWEST = 120;

/** The room for a photo or GIF in a chat, by its own size as far as that is known. */
export function pictureBox(width = 0, height = 0): { width: number; height: number } {
  if (!width || !height) return { width: WIDTH, height: WIDTH };
  const ratio = width / height;
  return ratio >= 1
    ? { width: WIDTH, height: Math.max(LOWEST, WIDTH / ratio) }
    : { width: Math.max(NARROWEST, TALL * ratio), height: TALL };
}
