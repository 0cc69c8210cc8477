/** How large the tiles of a call are, so that all of them fill the room together. */
export function tileLayout(count: number, room: { width: number; height: number }, gap: number): { width: number; height: number } {
  const wide = room.width > room.height;
  const few = wide ? count : 1;
  const columns = count <= 2 ? few : wide ? Math.ceil(count / 2) : 2;
  const rows = Math.ceil(count / columns);
  const share = (whole: number, parts: number) => Math.max(0, Math.floor((whole - gap * (parts - 1)) / parts));
  return { width: share(room.width, columns), height: share(room.height, rows) };
}
