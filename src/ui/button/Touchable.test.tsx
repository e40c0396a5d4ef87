import { render, screen } from '@testing-library/react-native';
import { Platform, View, type ViewProps } from 'react-native';
import { InSheet, Touchable } from './Touchable';

function MockTwoViews({ containerStyle, ...inner }: ViewProps & { containerStyle: ViewProps['style'] }) {
  return (
    <View testID="outer" style={containerStyle}>
      <View accessible {...inner} />
    </View>
  );
}
jest.mock('react-native-gesture-handler', () => ({ TouchableOpacity: MockTwoViews }));

test('in a sheet of an Android phone, too, it keeps its place and tells its state', () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  render(
    <InSheet value>
      <Touchable accessibilityRole="radio" aria-label="Can" aria-checked style={{ flex: 1, flexDirection: 'row' }} />
    </InSheet>,
  );
  expect(screen.getByTestId('outer').props.style).toEqual({ flex: 1 });
  expect(screen.getByRole('radio', { name: 'Can', checked: true })).toHaveStyle({ flexDirection: 'row' });
});
