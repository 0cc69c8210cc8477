import { Text, View } from 'react-native';
import { fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { choiceWraps } from './choiceWraps';
import { p } from './matte';

export interface ChoiceProps<Value> {
  value: Value;
  options: readonly { value: Value; label: string }[];
  onChange: (value: Value) => void;
  disabled?: boolean;
  label?: string;
}

/** One of a few: a bar while they fit, chips when they don't. */
export function Choice<Value>({ value, options, onChange, disabled = false, label }: ChoiceProps<Value>) {
  const wraps = choiceWraps(options);
  return (
    <View role="radiogroup" aria-label={label} style={wraps ? p.chipWrap : p.seg}>
      {options.map((option) => {
        const on = option.value === value;
        return (
          <PressScale
            key={String(option.value)}
            role="radio"
            aria-checked={on}
            aria-disabled={disabled}
            disabled={disabled}
            feedback="tick"
            sound={on ? undefined : 'tap'}
            onPress={() => onChange(option.value)}
            style={[wraps ? p.chip : p.segBtn, on && p.chosen, wraps && disabled && !on && { opacity: 0.55 }]}
          >
            <Text {...(wraps ? { numberOfLines: 1 } : fitOne(0.65))} style={[p.segText, on && { color: '#FFFFFF' }]}>
              {option.label}
            </Text>
          </PressScale>
        );
      })}
    </View>
  );
}

/** A choice whose chosen option can't be chosen again; as a whole it dims for those who only look. */
export function Segmented<Value extends string | number>({ onChange, ...choice }: ChoiceProps<Value>) {
  const { value, disabled = false } = choice;
  return (
    <View style={disabled && { opacity: 0.55 }}>
      <Choice {...choice} onChange={(next) => next !== value && onChange(next)} />
    </View>
  );
}

