/** What the sum in a question comes to; null for anything that is no sum. */
export function evalArithmetic(text: string): number | null {
  // "12 × 3 = ?" becomes "12 * 3" here, so the parser below knows just one sign for each
  // operation.
  const sum = text
    .replace(/[\s=?]+$/, '')
    .replace(/[×x]/g, '*')
    .replace(/÷/g, '/')
    .replace(/−/g, '-')
    .trim();
  if (!/\d/.test(sum) || !/^[\d\s+\-*/().]+$/.test(sum)) return null;
  let at = 0;

  const skip = () => {
    while (sum[at] === ' ') at += 1;
  };
  const takes = (signs: string): string | null => {
    skip();
    const sign = sum[at];
    if (!sign || !signs.includes(sign)) return null;
    at += 1;
    return sign;
  };
  const number = (): number => {
    // A minus binds to the number right after it, so "-2*3" is -2 times 3, and "--3" is 3.
    if (takes('-')) return -number();
    if (takes('(')) {
      const inside = add();
      // An unclosed bracket gives NaN, which carries through the rest of the sum and ends as null.
      return takes(')') ? inside : NaN;
    }
    skip();
    const digits = /^\d+(?:\.\d+)?/.exec(sum.slice(at))?.[0];
    if (!digits) return NaN;
    at += digits.length;
    return Number(digits);
  };
  const multiply = (): number => {
    let value = number();
    // Works from left to right: "12/4*3" is 9, not 1.
    for (let sign = takes('*/'); sign; sign = takes('*/')) {
      const next = number();
      if (sign === '/' && next === 0) return NaN;
      value = sign === '*' ? value * next : value / next;
    }
    return value;
  };
  const add = (): number => {
    let value = multiply();
    // Terms come from multiply, so products are done before they are added: "2+3*4" is 14.
    for (let sign = takes('+-'); sign; sign = takes('+-')) value += sign === '+' ? multiply() : -multiply();
    return value;
  };

  const value = add();
  skip();
  // Text left over, as in "2 3", means that it was no sum. Rounding to nine places turns 0.1 + 0.2
  // into 0.3.
  return at === sum.length && Number.isFinite(value) ? Math.round(value * 1e9) / 1e9 : null;
}
