/*
 * Checks the strip against the real clock and against new lists of periods: what it shows when a
 * sale ends, which tab stays chosen, and how a missing price reads.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { NavigationService } from '@/kernel/navigation';
import { FlashSaleStrip } from './FlashSaleStrip';

const HOUR = 3_600_000;
const isChosen = () =>
  screen
    .getAllByRole('tab')
    .map((tab) => Boolean(tab.props['aria-selected'] ?? tab.props.accessibilityState?.selected));

test('a sale ends under the eyes of who looks at it, also without an answer; another one stays chosen', async () => {
  const now = Date.now();
  const sale = (id: number, startAt: number, expireAt: number) => ({ id, startAt, expireAt });
  // The first sale ends 1.5 seconds after the start, so its end is seen within the test; the
  // others lie hours ahead.
  const periods = [
    sale(1, now - HOUR, now + 1500),
    sale(2, now + HOUR, now + 2 * HOUR),
    sale(3, now + 2 * HOUR, now + 3 * HOUR),
  ];
  // Does nothing, as when no new periods can be loaded: the strip has to cope with the old list.
  const onChange = jest.fn();
  const strip = (shown: typeof periods) => (
    <FlashSaleStrip periods={shown} operatorId={1001} onChange={onChange} />
  );
  await render(strip(periods));
  expect(screen.getByText('后结束')).toBeTruthy();
  await waitFor(() => expect(onChange).toHaveBeenCalledTimes(1), { timeout: 5_000 });
  await waitFor(() => expect(screen.queryByText('后结束')).toBeNull());

  const [, , third] = screen.getAllByRole('tab');
  if (third) fireEvent.press(third);
  // Without the first period the chosen one moves from index 2 to 1, and must stay chosen.
  await screen.rerender(strip(periods.slice(1)));
  expect(isChosen()).toEqual([false, true]);
  const navigate = jest.spyOn(NavigationService, 'navigate').mockReturnValue();
  fireEvent.press(screen.getByText('查看更多'));
  expect(navigate).toHaveBeenCalledWith('FlashSales', { value: 1, operatorId: 1001 });

  // Now the chosen period itself is gone, so the choice falls back to the first tab.
  await screen.rerender(
    strip(periods.slice(1, 2).concat(sale(4, now + 9 * HOUR, now + 10 * HOUR))),
  );
  expect(isChosen()).toEqual([true, false]);
});

test('goods on sale whose price is not known do not read as free', async () => {
  const goods = { itemId: 1, mainImage: '', maxPrice: 3150 };
  const activityList = [
    { ...goods, id: 1, name: '饮用水', minPrice: 2790 },
    { ...goods, id: 2, name: '汽水' },
  ];
  const now = Date.now();
  const period = { id: 1, startAt: now - HOUR, expireAt: now + HOUR, activityList };
  await render(<FlashSaleStrip periods={[period]} operatorId={1001} onChange={() => {}} />);
  expect(screen.getByLabelText('汽水')).toBeTruthy();
  // Two goods but one price: the one without `minPrice` shows no "¥" at all.
  expect(screen.getAllByText(/¥/)).toHaveLength(1);
});
