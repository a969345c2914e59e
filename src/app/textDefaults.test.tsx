/*
 * Sets the text defaults, renders two texts and an input, and checks their scaling, their fonts
 * and a static member.
 */
import { render, screen } from '@testing-library/react-native';
import { Text, TextInput } from 'react-native';
import { setTextDefaults } from './textDefaults';

test('texts keep their size, and their font where they name one', () => {
  // Has to come before the render: elements created earlier would still be of the original
  // components.
  setTextDefaults();
  render(
    <>
      <Text>普通</Text>
      <Text style={{ fontFamily: 'Number' }}>数字</Text>
      <TextInput placeholder="输入" />
    </>,
  );
  expect(screen.getByText('普通')).toHaveProp('allowFontScaling', false);
  // The empty name is added on Android alone, so this line counts on a test run in which isAndroid
  // holds.
  expect(screen.getByText('普通')).toHaveStyle({ fontFamily: '' });
  expect(screen.getByText('数字')).toHaveStyle({ fontFamily: 'Number' });
  expect(screen.getByPlaceholderText('输入')).toHaveProp('allowFontScaling', false);
  // State is a static member of the original input, which replace copies onto the new component.
  expect(TextInput.State.currentlyFocusedInput).toBeInstanceOf(Function);
});
