import { useState, type ReactNode } from 'react';
import { Button, View, type StyleProp, type ViewStyle } from 'react-native';

type Held<Value> = { value: Value; setValue: (value: Value) => void };

type ValueSpaceProps<Value> = {
  initialState: Value;
  style?: StyleProp<ViewStyle>;
  children: (held: Held<Value>) => ReactNode;
};

/** Holds one value for what its children draw. */
export function ValueSpace<Value>({ initialState, style, children }: ValueSpaceProps<Value>) {
  const [value, setValue] = useState<Value>(initialState);
  return <View style={style}>{children({ value, setValue: (next) => setValue(() => next) })}</View>;
}

/** Holds a flag, with a button that flips it. */
export function ButtonBoolSpace({ children, ...props }: ValueSpaceProps<boolean>) {
  return (
    <ValueSpace {...props}>
      {(held) => (
        <>
          <Button title="Trigger" onPress={() => held.setValue(!held.value)} />
          {children(held)}
        </>
      )}
    </ValueSpace>
  );
}
