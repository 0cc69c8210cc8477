const SLICE_MS = 10;

/** Does long work a slice at a time, so that the screen stays alive, then tells what came of it. The answer gives it up. */
export function inSlices<Result>(work: Iterator<unknown, Result>, done: (result: Result) => void): () => void {
  const slice = () => {
    const until = performance.now() + SLICE_MS;
    do {
      const step = work.next();
      if (step.done) return done(step.value);
    } while (performance.now() < until);
    timer = setTimeout(slice);
  };
  let timer = setTimeout(slice);
  return () => clearTimeout(timer);
}

/** The same work where nobody watches. */
export function atOnce<Result>(work: Iterator<unknown, Result>): Result {
  for (;;) {
    const step = work.next();
    if (step.done) return step.value;
  }
}
