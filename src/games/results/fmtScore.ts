/** 12,34,567.89: grouped as India counts; what a game wrote itself stays as it is. */
export function fmtScore(value: number | string): string {
  if (typeof value === 'string') return value;
  if (!Number.isFinite(value)) return '0';
  const size = Math.abs(value).toFixed(2).replace(/\.?0+$/, '');
  const [whole = '0', decimals] = size.split('.');
  const grouped = whole.length > 3 ? `${whole.slice(0, -3).replaceAll(/\B(?=(\d\d)+$)/g, ',')},${whole.slice(-3)}` : whole;
  return `${value < 0 && size !== '0' ? '-' : ''}${grouped}${decimals ? `.${decimals}` : ''}`;
}

/** "% in sync" leaves its sign to the figure. */
export function unitOf(label = ''): { unit: string; counted: string } {
  return label.startsWith('%') ? { unit: '%', counted: label.replace(/^%[\s·]*/, '') } : { unit: '', counted: label };
}
