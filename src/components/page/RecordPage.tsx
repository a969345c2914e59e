import type { ReactElement, ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { themes } from '@/components/theme';
import type { Loaded } from '@/kernel/useRecord';
import { Header, type HeaderProps } from './Header';
import { KeyboardRoom } from './KeyboardRoom';
import { KeyboardScroll } from './KeyboardScroll';
import { LoadingOverlay } from './LoadingOverlay';
import { PullToRefresh } from './PullToRefresh';
import { RecordPlace, type RecordPlaceProps } from './RecordPlace';
import { SafePage } from './SafePage';

export interface RecordPageProps<Value> extends HeaderProps, RecordPlaceProps<Value> {
  /** Stays below the scrolling record, and above the keyboard. */
  footer?: ReactNode | ((value: Value) => ReactNode);
  /** Takes the place of the standard header; null leaves it out. */
  header?: ReactElement | null;
  /** Called when the page is pulled down, besides the record's own reload. */
  onRefresh?: () => unknown;
  /** False for content that scrolls by itself, such as a list or a form. */
  scrolls?: boolean;
  /** Covers the page under its header while something is sent. */
  busy?: boolean;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
}

/**
 * The page of one record, from `useRecord`: it loads, says when it failed or when there is no such
 * record, and loads again when it is pulled down.
 */
export function RecordPage<Value>({
  record,
  children,
  skeleton,
  absent,
  wayOn,
  footer,
  header,
  onRefresh,
  scrolls = true,
  busy = false,
  style,
  contentStyle,
  ...headerProps
}: RecordPageProps<Value>) {
  const refresh = () => Promise.all([record.reload(), onRefresh?.()]);
  const content = (value: Value) =>
    scrolls ? (
      <KeyboardScroll
        // So that a browser's arrow keys scroll a page without buttons, too.
        tabIndex={0}
        refreshControl={<PullToRefresh onRefresh={refresh} />}
        contentStyle={contentStyle}
      >
        {children(value)}
      </KeyboardScroll>
    ) : (
      children(value)
    );
  const bar = typeof footer === 'function' ? barOf(record, footer) : footer;
  return (
    <SafePage bottomColor={bar ? themes.$white : undefined} style={style}>
      {header === undefined ? <Header {...headerProps} /> : header}
      <KeyboardRoom>
        <RecordPlace record={record} skeleton={skeleton} absent={absent} wayOn={wayOn}>
          {content}
        </RecordPlace>
        {record.value === undefined ? null : bar}
        <LoadingOverlay loading={busy} />
      </KeyboardRoom>
    </SafePage>
  );
}

const barOf = <Value,>({ value }: Loaded<Value>, footer: (value: Value) => ReactNode): ReactNode =>
  value === undefined ? null : footer(value);
