/*
 * Loads an item's additional information and shows it as parameter tables followed by
 * descriptions. `RecordPlace` chooses between the waiting text, an empty view and the content, and
 * the content turns the attribute map into tables and each entry into a titled block of HTML. Each
 * block measures itself after layout and folds if it is long and has no pictures, so one block can
 * be open while another is folded.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { RecordPlace } from '@/components/page/RecordPlace';
import { createStyle, themes } from '@/components/theme';
import { AutoHeightHtmlView } from '@/design/AutoHeightHtmlView';
import type { SkuAttribute } from '@/domain/goods/types';
import { useRecord } from '@/kernel/useRecord';
import { getItemMoreInfo, type IntroductionEntry } from '../api';
import { prepareHtml, toTables } from '../lib/introduction';

/** The parameters and the description of the goods. */
export function ItemDetailSection({ itemId }: { itemId: number }) {
  // The request belongs to the id, so another item loads anew. The page mounts this section once
  // the user comes near it, which delays the request until then.
  const details = useRecord(() => getItemMoreInfo(itemId), [itemId]);
  return (
    <RecordPlace
      record={details}
      absent={<View />}
      skeleton={
        <View style={[styles.section, styles.waiting]}>
          <Heading title="商品介绍" />
          <Text style={styles.entryTitle}>正在加载...</Text>
        </View>
      }
    >
      {({ itemDetailInfo, otherAttributeMap }) => {
        // Either part may be missing from the answer. Empty defaults let the checks below use
        // `length` without asking for `undefined`.
        const entries = itemDetailInfo?.wapDetail ?? [];
        const tables = toTables(otherAttributeMap ?? {});
        // With neither tables nor descriptions the whole section goes, so no white strip with
        // padding is left over.
        if (!entries.length && !tables.length) return null;
        return (
          <View style={styles.section}>
            {tables.length ? <Heading title="规格参数" /> : null}
            {tables.map((table) => (
              <ParameterTable key={table.title} {...table} />
            ))}
            {entries.length ? <Heading title="商品介绍" /> : null}
            {entries.map((entry, at) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: they have nothing else, and stay
              <Introduction key={at} {...entry} />
            ))}
          </View>
        );
      }}
    </RecordPlace>
  );
}

const Heading = ({ title }: { title: string }) => (
  <Text accessibilityRole="header" style={styles.heading}>
    {title}
  </Text>
);

/**
 * The outer frame has no bottom border, because the title and each row draw their own and a second
 * line would double the last one. Names take one third of the width and values two thirds.
 * `attrKey` serves as the React key, so names must not repeat within a table.
 */
const ParameterTable = ({ title, rows }: { title: string; rows: SkuAttribute[] }) => (
  <View style={styles.table}>
    <Text style={[styles.cell, styles.tableTitle]}>{title}</Text>
    {rows.map(({ attrKey, attrVal }) => (
      <View key={attrKey} style={styles.row}>
        <Text numberOfLines={1} style={[styles.cell, styles.name]}>
          {attrKey}
        </Text>
        <Text numberOfLines={1} style={[styles.cell, styles.value]}>
          {attrVal}
        </Text>
      </View>
    ))}
  </View>
);

/**
 * Title and content are independent: an entry may have one of them, and one with neither draws
 * nothing.
 */
const Introduction = ({ title, content }: IntroductionEntry) => (
  <>
    {title ? <Text style={styles.entryTitle}>{title}</Text> : null}
    {content ? <FoldableHtmlBlock content={content} /> : null}
  </>
);

/**
 * Serves both as the limit for folding and as the height of a folded block, so a block that can be
 * folded has something to hide.
 */
const FOLDED_HEIGHT = 550;

/** A description. A long one without pictures can be folded. */
function FoldableHtmlBlock({ content }: { content: string }) {
  const { html, hasPictures } = prepareHtml(content);
  // Becomes true after the first layout that is too high and isn't set back, so the button doesn't
  // vanish if the height changes later.
  const [isFoldable, setFoldable] = useState(false);
  // True from the start, but without effect until the block is known to be foldable. Until then
  // the text stands at its full height, which is what has to be measured.
  const [isFolded, setFolded] = useState(true);
  return (
    <>
      <View style={isFoldable && isFolded && styles.folded}>
        <View
          style={styles.story}
          onLayout={({ nativeEvent }) => {
            // Measures the inner view, which keeps its full height while the outer one clips it.
            // The padding of 20 above and below counts too: HTML 520 high gives 560 and can be
            // folded, while 500 gives 540 and stays open. Blocks with pictures are shown in full
            // whatever their height.
            if (!hasPictures && nativeEvent.layout.height > FOLDED_HEIGHT) setFoldable(true);
          }}
        >
          <AutoHeightHtmlView content={html} />
        </View>
      </View>
      {isFoldable ? (
        <Pressable
          accessibilityRole="button"
          aria-expanded={!isFolded}
          onPress={() => setFolded(!isFolded)}
          style={styles.fold}
        >
          <Text style={styles.foldText}>{isFolded ? '点击展开' : '点击收起'}</Text>
          <Icon
            type={isFolded ? 'ic-zorva-arrowDown' : 'ic-zorva-arrowTop'}
            size={14}
            color={themes.$primaryColor}
          />
        </Pressable>
      ) : null}
    </>
  );
}

const LINE = '#DFDFDF';

const styles = createStyle({
  section: { marginTop: 10, paddingHorizontal: 12, paddingBottom: 12, backgroundColor: '$white' },
  // Room for the details, as the header's tab may scroll here before they have loaded.
  waiting: { minHeight: 600 },
  heading: {
    height: 30,
    marginTop: 8,
    marginBottom: 10,
    fontSize: 14,
    lineHeight: 30,
    color: '$lightGray',
  },
  table: { marginBottom: 20, borderWidth: 1, borderBottomWidth: 0, borderColor: LINE },
  tableTitle: {
    borderBottomWidth: 1,
    borderColor: LINE,
    color: '$inkSoft',
    backgroundColor: '$colorBackground',
  },
  row: { flexDirection: 'row', borderBottomWidth: 1, borderColor: LINE },
  cell: {
    paddingHorizontal: 10,
    paddingVertical: 8,
    fontSize: 13,
    lineHeight: 18,
    color: '$ink',
  },
  name: { flex: 1, borderRightWidth: 1, borderColor: LINE, color: '$inkFaint' },
  value: { flex: 2 },
  entryTitle: { paddingVertical: 8, fontSize: 15, color: '$ink' },
  folded: { height: FOLDED_HEIGHT, overflow: 'hidden' },
  story: { paddingVertical: 20 },
  fold: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 4,
  },
  foldText: { fontSize: 14, color: '$primaryColor' },
});
