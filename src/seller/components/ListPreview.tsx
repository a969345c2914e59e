/*
 * Fills a `PreviewPage` with a fixed head, made of the search row, the tabs and the tools, above a
 * centred picture and text. The search link and the tool bar get the same handler from
 * `useNotice`, so this page holds no search text and no sort order.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { SearchLink } from '@/components/form/SearchLink';
import type { HeaderProps } from '@/components/page/Header';
import { Picture, type PictureName } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { useNotice } from '../lib/useNotice';
import { PreviewPage } from './PreviewPage';
import { type Tool, ToolBar } from './ToolBar';

interface Props extends HeaderProps {
  /** The placeholder of the search field, and the label in front of it. */
  search: string;
  searchLabel?: string;
  /**
   * Brings its own handlers, as `notice` isn't passed to it.
   */
  tabs?: ReactNode;
  /**
   * Without it there is no bar; an empty array still draws one, without buttons.
   */
  tools?: readonly Tool[];
  picture: PictureName;
  /** The text of the empty list. */
  none: string;
  /** Drawn below that text. */
  children?: ReactNode;
}

/** The page of a list that is empty, as the shop isn't open yet. */
export function ListPreview(props: Props) {
  // The rest goes through `PreviewPage` to its `Header`, so a new prop of this page has to be
  // taken out here as well.
  const { search, searchLabel, tabs, tools, picture, none, children, ...header } = props;
  const notice = useNotice();
  return (
    <PreviewPage
      {...header}
      contentStyle={styles.empty}
      bar={
        <View style={styles.head}>
          <View style={styles.search}>
            {searchLabel ? <Text style={styles.label}>{searchLabel}</Text> : null}
            <SearchLink text={search} onPress={notice} style={styles.field} />
          </View>
          {tabs}
          {tools ? <ToolBar tools={tools} onPress={notice} /> : null}
        </View>
      }
    >
      <Picture name={picture} style={styles.picture} />
      <Text style={styles.none}>{none}</Text>
      {children}
    </PreviewPage>
  );
}

/**
 * `empty` can centre because the page's content grows to the full height. Its bottom padding of
 * 80, against 10 at the top, lifts the middle by 35.
 */
const styles = createStyle({
  head: { backgroundColor: '$white' },
  search: {
    paddingVertical: 8,
    paddingHorizontal: 14,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
  },
  label: { fontSize: 14, color: '$ink' },
  field: { flex: 1, backgroundColor: '$fill' },
  empty: { alignItems: 'center', justifyContent: 'center', paddingBottom: 80 },
  picture: { width: 140, height: 140 },
  none: { fontSize: 14, color: '$inkFaint' },
});
