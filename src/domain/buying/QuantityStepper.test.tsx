/*
 * Types texts into a quantity field and checks which quantity and which message remain after
 * leaving it. A small stateful wrapper feeds each reported quantity back in, as a real parent
 * would, and the overlay host lets messages appear on screen.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { OverlayHost } from '@/components/overlay/OverlayHost';
import { QuantityStepper, type QuantityStepperProps } from './QuantityStepper';

const SIXES = { min: 6, step: 6, max: 48 };
const TOO_FEW = '该商品最少需购买6箱';
const TOO_MANY = '商品数量已达最大值';

function Stepper(options: Partial<QuantityStepperProps>) {
  // 18 is a valid multiple of 6, so a restored former quantity differs from the smallest order, 6.
  const [quantity, setQuantity] = useState(18);
  return (
    <OverlayHost>
      <QuantityStepper
        quantity={quantity}
        rules={SIXES}
        unit="箱"
        onChange={setQuantity}
        {...options}
      />
    </OverlayHost>
  );
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  act(() => jest.runAllTimers());
  jest.useRealTimers();
});

// Each row gives the typed text, the options, the final quantity and the expected message. 20
// drops to 18, the multiple of 6 below it; 12.5 and -24 are ignored while typing.
test.each<[string, string, Partial<QuantityStepperProps>, number, string]>([
  ['too few become the smallest order', '3', {}, 6, TOO_FEW],
  ['too few leave what there was', '3', { keepsFormer: true }, 18, TOO_FEW],
  ['too few become the smallest order without a word', '3', { onRefuse: null }, 6, ''],
  ['too many become the most there is', '99', { keepsFormer: true }, 48, TOO_MANY],
  ['nothing is the smallest order', '', {}, 6, ''],
  ['whole steps only', '20', {}, 18, ''],
  ['no whole number leaves what there was', '12.5', {}, 18, ''],
  ['no number at all leaves what there was', '-24', {}, 18, ''],
])('%s', (_, text, options, expected, told) => {
  render(<Stepper {...options} />);
  const field = screen.getByLabelText('数量');
  // Focus records the 18 that `keepsFormer` goes back to.
  fireEvent(field, 'focus');
  fireEvent.changeText(field, text);
  fireEvent(field, 'blur');
  expect(field).toHaveProp('value', `${expected}`);
  const notes = [TOO_FEW, TOO_MANY].filter((words) => screen.queryByText(words));
  expect(notes.join()).toBe(told);
});
