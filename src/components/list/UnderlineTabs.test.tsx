/*
 * Checks how the active tab follows from `page`, `activeTab` and `initialPage`, and which handler
 * a press reaches. The selected tab is found by its accessibility state, so styles play no part.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { UnderlineTabs } from './UnderlineTabs';

const tabs = ['全部', '待付款', '待收货'].map((title, place) => ({ title, key: `${place}` }));

// The keys run from '0' to '2', so '9' finds nothing: the index of -1 is raised to 0, the first
// tab.
test.each([
  ['the index', { page: 1 }, '待付款'],
  ['the key', { page: '2' }, '待收货'],
  ['an unknown key', { page: '9' }, '全部'],
  ['activeTab', { activeTab: 1 }, '待付款'],
  ['initialPage', { initialPage: 2 }, '待收货'],
])('the active tab follows %s', (_, props, title) => {
  render(
    <UnderlineTabs tabs={tabs} {...props}>
      {(tab, index) => <Text>{`页面 ${tab.title} ${index}`}</Text>}
    </UnderlineTabs>,
  );
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent(title);
  expect(screen.getByText(new RegExp(`页面 ${title}`))).toBeTruthy();
  expect(screen.getAllByText(/页面/)).toHaveLength(1);
});

test('goToPage gets (index, tab) and silences onChange, which gets (tab, index)', () => {
  const goToPage = jest.fn();
  const onChange = jest.fn();
  const { rerender } = render(
    <UnderlineTabs tabs={tabs} goToPage={goToPage} onChange={onChange} />,
  );
  fireEvent.press(screen.getByText('待付款'));
  expect(goToPage).toHaveBeenCalledWith(1, tabs[1]);
  expect(onChange).not.toHaveBeenCalled();

  rerender(<UnderlineTabs tabs={tabs} onChange={onChange} />);
  fireEvent.press(screen.getByText('待收货'));
  expect(onChange).toHaveBeenCalledWith(tabs[2], 2);
  // With neither `page` nor `activeTab` given, the press itself moves the selection.
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('待收货');
});
