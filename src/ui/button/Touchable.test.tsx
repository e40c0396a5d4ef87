import { fireEvent, render, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { GestureDetector, GestureHandlerRootView, type TapGesture } from 'react-native-gesture-handler';
import { InSheet, Touchable } from './Touchable';

/** No test's first tap is the second half of the last one's. */
let now = Date.now();
beforeEach(() => {
  jest.replaceProperty(Platform, 'OS', 'android');
  jest.spyOn(Date, 'now').mockReturnValue((now += 10_000));
});

test('in a sheet of an Android phone, too, a control keeps its place, tells its state and hears a screen reader', () => {
  const onPress = jest.fn();
  render(
    <InSheet value>
      <Touchable role="radio" aria-label="Can" aria-checked style={{ flex: 1 }} onPress={onPress} />
    </InSheet>,
    { wrapper: GestureHandlerRootView },
  );
  const can = screen.getByRole('radio', { name: 'Can', checked: true });
  expect(can).toHaveStyle({ flex: 1 });
  fireEvent(can, 'click');
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a press in a sheet tells where it was, so that a quick one elsewhere counts, and a double tap doesn’t', () => {
  const onPress = jest.fn();
  const onClose = jest.fn();
  render(
    <>
      <InSheet value>
        <Touchable aria-label="Close" onPress={onClose} />
      </InSheet>
      <Touchable aria-label="Buy" onPress={onPress} />
    </>,
    { wrapper: GestureHandlerRootView },
  );
  jest.mocked(Date.now).mockReturnValue((now += 1000)); // the user has seen both
  const { handlers } = screen.UNSAFE_getByType(GestureDetector).props.gesture as TapGesture;
  handlers.onEnd!({ absoluteX: 50, absoluteY: 700 } as never, true);
  expect(onClose).toHaveBeenCalledTimes(1);
  const buy = (pageY: number) =>
    fireEvent.press(screen.getByRole('button', { name: 'Buy' }), { nativeEvent: { pageX: 50, pageY } });
  buy(700);
  expect(onPress).not.toHaveBeenCalled();
  buy(300);
  expect(onPress).toHaveBeenCalledTimes(1);
});
