import { useImperativeHandle, useLayoutEffect, useRef, useState, type Ref } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { useMoveOn } from '../form/TextBoxes';

/**
 * The bare text box. In a sheet its owner's answer comes one commit after the key, and a phone that is handed the old
 * text in between moves the cursor: so for that commit it shows what was typed.
 */
export function TextBox({ ref, value, onChangeText, ...props }: TextInputProps & { ref?: Ref<TextInput> }) {
  const box = useRef<TextInput>(null);
  useImperativeHandle(ref, () => box.current!, []);
  const moveOn = useMoveOn(box, props.editable !== false);
  const movesOn = moveOn && !props.multiline && !props.onSubmitEditing;

  const [typed, setTyped] = useState<string>();
  // eslint-disable-next-line react-hooks/set-state-in-effect -- it joins the commit that brings the answer
  useLayoutEffect(() => setTyped(undefined), [typed]);

  return (
    <TextInput
      {...props}
      {...(movesOn && { onSubmitEditing: moveOn, submitBehavior: 'submit' })}
      ref={box}
      value={value === undefined ? undefined : (typed ?? value)}
      onChangeText={(text) => {
        setTyped(text);
        onChangeText?.(text);
      }}
    />
  );
}
