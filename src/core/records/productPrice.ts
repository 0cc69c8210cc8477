/** The whole percent that the price lies below the MRP; null when it saves nothing worth naming. */
export function discountPct(price: unknown, mrp: unknown): number | null {
  if (price === null || mrp === null || price === '' || mrp === '') return null;
  const [pays, full] = [Number(price), Number(mrp)];
  if (!Number.isFinite(pays) || !Number.isFinite(full) || pays <= 0 || full <= pays) return null;
  const savedPaise = Math.round((full - pays) * 100);
  return Math.floor((savedPaise * 100) / Math.round(full * 100)) || null;
}
