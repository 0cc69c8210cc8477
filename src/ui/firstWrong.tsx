import { type ComponentRef, createContext, type ReactNode, type RefObject, use, useEffect, useEffectEvent, useMemo, useRef } from 'react';
import { type LayoutChangeEvent, type TextInput, View, type ViewProps } from 'react-native';

type Input = ComponentRef<typeof TextInput>;

/** What stays in view over a field that is brought there. */
const ABOVE = 12;

const FormContext = createContext<{ show: (y: number, input: Input | null) => void } | null>(null);
const InputContext = createContext<RefObject<Input | null> | null>(null);

/** For the text input of a field, so that the field can give it the cursor. */
export const useFieldInput = () => use(InputContext) ?? undefined;

interface FirstWrongProps {
  /** Another value each time that somebody tries to go on. */
  tries: unknown;
  scroller: RefObject<{ scrollTo: (to: { y: number; animated: boolean }) => void } | null>;
  /** The height of what lies over the form's top. */
  covered?: number;
  children: ReactNode;
}

/** Around a form's fields: the topmost one with something missing comes into view, or the form's button would look dead. */
export function FirstWrong({ tries, scroller, covered = 0, children }: FirstWrongProps) {
  const form = useMemo(() => {
    let top = Infinity;
    const show = (y: number, input: Input | null) => {
      if (y >= top) return;
      top = y;
      input?.focus();
      scroller.current?.scrollTo({ y: Math.max(0, y - covered - ABOVE), animated: true });
    };
    return { tries, show };
  }, [tries, scroller, covered]);
  return <FormContext value={form}>{children}</FormContext>;
}

interface FormPartProps extends ViewProps {
  wrong: boolean;
}

/** One field of the form, with all that belongs to it. */
export function FormPart({ wrong, ...view }: FormPartProps) {
  const form = use(FormContext);
  const y = useRef(0);
  const input = useRef<Input>(null);
  const check = useEffectEvent(() => {
    if (wrong) form?.show(y.current, input.current);
  });
  useEffect(() => check(), [form]);
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    y.current = nativeEvent.layout.y;
  };
  return (
    <InputContext value={input}>
      <View {...view} onLayout={onLayout} />
    </InputContext>
  );
}
