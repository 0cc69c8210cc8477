/** Everybody else, as the bomb would reach them. */
export function after(order: readonly string[], holder: string): string[] {
  const at = order.indexOf(holder);
  return [...order.slice(at + 1), ...order.slice(0, Math.max(0, at))];
}
