/*
 * Shows the wheels and pickers both in sheets and directly on the page. Several controls share one
 * value on purpose: the bank is set by its sheet and by the one-column wheel, and the day by its
 * modal and by two date wheels, so a change in one shows in the others. Sheets hand over their
 * value when confirmed, while the wheels on the page write it through `onChange`. The address and
 * the period have a single control each.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { SettingRow } from '@/components/list/SettingRow';
import { useModal } from '@/components/overlay/ModalProvider';
import { createStyle } from '@/components/theme';
import { DatePickerModal } from '@/components/wheel/DatePickerModal';
import { DateRangePickerSheet } from '@/components/wheel/DateRangePickerSheet';
import { DateWheel } from '@/components/wheel/DateWheel';
import { getCurrentMonthFirst, getCurrentMonthLast } from '@/components/wheel/dates';
import { PickerSheet } from '@/components/wheel/PickerSheet';
import { PickerWheel } from '@/components/wheel/PickerWheel';
import { AddressPicker } from '@/domain/area/AddressPicker';

/**
 * A bank is identified by its place here, so a new order changes what a stored index means: 2 is
 * 中国银行.
 */
const BANKS = ['工商银行', '农业银行', '中国银行', '建设银行', '交通银行', '招商银行', '邮储银行'];
/**
 * The second column of the two-column wheel. It has to contain 150, the amount that `pair` starts
 * with.
 */
const AMOUNTS = [0, 100, 150, 200, 250, 300, 350, 400];

export function WheelSection() {
  // The one-column wheel takes this index as text in an array, `['2']`, and answers with an array
  // too. If that is empty, the bank falls back to index 0.
  const [bank, setBank] = useState(2);
  // One value per column, in column order: 'b' from the letters and 150 from the amounts. The
  // values are stored, not the labels, so the title shows "b" while the wheel shows "B".
  const [pair, setPair] = useState<(number | string)[]>(['b', 150]);
  // Months count from 0, so this is 29 February 2024, a leap day: moving the year to 2023 leaves
  // no such day.
  const [day, setDay] = useState(new Date(2024, 1, 29));
  // One state for both dialogs, so at most one of them is visible, and undefined means that
  // neither is.
  const [open, setOpen] = useState<'bank' | 'day'>();
  // Start and end in that order, at first the bounds of the current month. The sheet confirms them
  // as separate arguments, which are gathered into a pair again.
  const [period, setPeriod] = useState([getCurrentMonthFirst(), getCurrentMonthLast()]);
  const { showBottom } = useModal();
  const close = () => setOpen(undefined);
  // Holds the finished text, not the parts. Levels without a value are filtered out before
  // joining, so an address without a street leaves no stray blank at its end.
  const [area, setArea] = useState('请选择地区');
  return (
    <View style={styles.section}>
      <AddressPicker
        level={4}
        handleOk={({ province, city, region, street }) =>
          setArea([province, city, region, street].filter(Boolean).join(' '))
        }
      >
        <Text style={styles.row}>{area}</Text>
      </AddressPicker>
      <AddressPicker remembered>
        <Text style={styles.row}>送至（记住的地区）</Text>
      </AddressPicker>

      <SettingRow extra={BANKS[bank]} onPress={() => setOpen('bank')}>
        开户银行
      </SettingRow>
      <SettingRow last extra={day.toLocaleDateString('zh-CN')} onPress={() => setOpen('day')}>
        生日
      </SettingRow>
      <PickerSheet
        visible={open === 'bank'}
        title="开户银行"
        data={BANKS.map((label, value) => ({ label, value }))}
        currentValue={bank}
        handleCancel={close}
        handleOk={(value) => {
          // Cancelling runs `close` alone and so keeps the former bank.
          setBank(value);
          close();
        }}
      />
      <DatePickerModal
        visible={open === 'day'}
        currentValue={day}
        handleCancel={close}
        handleOk={(value) => {
          // Both date wheels at the bottom read this value as well, so they move to the confirmed
          // day.
          setDay(value);
          close();
        }}
      />

      <SettingRow
        extra={period.join(' 至 ')}
        onPress={() =>
          showBottom({
            scrollEnable: false,
            content: (
              <DateRangePickerSheet
                startTime={period[0]}
                endTime={period[1]}
                onConfirm={(...days) => setPeriod(days)}
              />
            ),
          })
        }
      >
        活动时间
      </SettingRow>

      <Text style={styles.title}>{BANKS[bank]}</Text>
      <PickerWheel
        cols={1}
        data={BANKS.map((label, value) => ({ label, value }))}
        value={[`${bank}`]}
        onChange={([value = 0]) => setBank(value)}
      />

      <Text style={styles.title}>{JSON.stringify(pair)}</Text>
      <PickerWheel<number | string>
        data={[
          ['a', 'b', 'c'].map((value) => ({ label: value.toUpperCase(), value })),
          AMOUNTS.map((value) => ({ label: value, value })),
        ]}
        value={pair}
        onChange={setPair}
      />

      <Text style={styles.title}>{day.toLocaleDateString('zh-CN')}</Text>
      <DateWheel value={day} minDate="2020-2-10" maxDate={new Date()} onChange={setDay} />
      <DateWheel mode="month" value={day} maxDate={new Date()} onChange={setDay} />
    </View>
  );
}

const styles = createStyle({
  section: { backgroundColor: '$white' },
  row: { padding: 15, fontSize: 16, color: '$colorText' },
  title: { padding: 12, fontSize: 14, color: '$primaryColor', textAlign: 'center' },
});
