import type { ReactElement, ReactNode } from 'react';
import { View } from 'react-native';
import { NothingThere } from '@/components/page/Empty';
import { Header } from '@/components/page/Header';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '../theme';
import { PagedList, type PagedListProps } from './PagedList';
import type { Page } from './requestPage';

export interface ListPageProps<Answer extends Page<unknown>>
  extends Omit<PagedListProps<Answer>, 'children'> {
  title?: string;
  /** Takes the place of the standard header; null leaves it out. */
  header?: ReactElement | null;
  /** What stays above the list: tabs, a search field, a sum. */
  children?: ReactNode;
  /** Covers the page under its header while something is sent. */
  busy?: boolean;
}

/** The page of one list, from `usePagedList`: reports, records, customers. */
export function ListPage<Answer extends Page<unknown>>({
  title,
  header,
  children,
  busy = false,
  footerTexts,
  ...list
}: ListPageProps<Answer>) {
  return (
    <SafePage>
      {header === undefined ? <Header title={title} /> : header}
      <View style={styles.fill}>
        {children}
        <PagedList
          // So that a browser's arrow keys scroll a list without buttons, too.
          tabIndex={0}
          empty={<NothingThere label="暂无任何信息~" />}
          footerTexts={{ loading: '正在加载...', end: '没有更多了...', ...footerTexts }}
          {...list}
        />
        <LoadingOverlay loading={busy} />
      </View>
    </SafePage>
  );
}

const styles = createStyle({
  fill: { flex: 1 },
});
