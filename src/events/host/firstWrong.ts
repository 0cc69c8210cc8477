import { createContext, use, useEffect, useRef } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import type { PlanErrors } from './planForm';

interface FirstWrong {
  /** Another object each time that somebody tries to go on. */
  errors: PlanErrors;
  scrollTo: (y: number) => void;
}

export const FirstWrongContext = createContext<FirstWrong | null>(null);

/** The topmost field with something missing comes into view: the button would look dead otherwise. */
export function useFirstWrong(error: string | undefined) {
  const form = use(FirstWrongContext);
  const y = useRef(0);
  const errors = form?.errors;
  const scrollTo = form?.scrollTo;
  const wrong = error !== undefined;
  useEffect(() => {
    if (wrong && errors) scrollTo?.(y.current);
  }, [wrong, errors, scrollTo]);
  return ({ nativeEvent }: LayoutChangeEvent): void => {
    y.current = nativeEvent.layout.y;
  };
}
