/*
 * Lists the operators of one publication step per tab, narrows them by a search word and releases
 * the goods to those that are ticked. The parent owns the tab and the operator lists; only the
 * word and the ticks are kept here. What is shown, what can be ticked and what is chosen is
 * derived from these on each render. A release sends the chosen ids, has the parent refresh its
 * data and, on success, closes the dialog before it looks for missing stock. `OperatorCard` draws
 * one operator and reports ticks back.
 */
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { PrimaryButton } from '@/components/button/PrimaryButton';
import { KitCheckbox } from '@/components/form/KitCheckbox';
import { SearchField } from '@/components/form/SearchField';
import { CommonModal } from '@/components/overlay/CommonModal';
import { toast } from '@/components/overlay/toast';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { createStyle, themes } from '@/components/theme';
import { NoProviders } from '@/domain/supplier/NoProviders';
import { insist } from '@/kernel/request';
import { doOnce } from '@/kernel/sending';
import { useBusy } from '@/kernel/useBusy';
import { useInFront } from '@/kernel/useInFront';
import {
  batchPublishItems,
  type OperatorPublishList,
  type PublishOperator,
  serverOperatorPublishList,
} from '../goodsApi';
import { askForStock, lacksStock } from '../lib/missingStock';
import { isListed, PublicationStatus, publicationSteps } from '../lib/publication';

type Props = {
  visible: boolean;
  onClose: () => void;
  currentTab: PublicationStatus;
  setCurrentTab: (tab: PublicationStatus) => void;
  itemId: number;
  operatorPublishList?: OperatorPublishList;
  /** The operators who have any version of the goods. */
  sellers: ReadonlySet<number>;
  /** Whether the supplier may release the goods. */
  selfOperatedProducts: boolean;
  /** The sale is stopped: operators who have the goods need no new release. */
  isStopped: boolean;
  /**
   * Called after each attempt to release, whether it worked or failed, and not waited for.
   */
  refreshPage: () => Promise<unknown>;
  /** The SKU, if its stock can be set on the phone. */
  skuId?: number;
};

/** To which regional operators goods were released, and to whom they still can be. */
export function ReleaseAreaModal({
  visible,
  onClose,
  currentTab,
  setCurrentTab,
  itemId,
  operatorPublishList,
  sellers,
  selfOperatedProducts,
  isStopped,
  refreshPage,
  skuId,
}: Props) {
  const { isBusy, run } = useBusy();
  const isInFront = useInFront();
  const [word, setWord] = useState('');
  const [ticked, setTicked] = useState<readonly number[]>([]);
  // Until the lists have arrived each tab counts 0. The hint that there are no providers checks
  // the prop itself, so it doesn't appear during loading.
  const lists = operatorPublishList ?? {};
  const step = publicationSteps.find(({ key }) => key === currentTab);
  // Looks at all steps, not just the current tab: an empty tab shows "暂无数据" as long as another one
  // has operators.
  const hasProviders = publicationSteps.some(({ operatorsIn }) => operatorsIn(lists)?.length);
  const shown = (step?.operatorsIn(lists) ?? []).filter(({ operatorName }) =>
    operatorName.includes(word.trim()),
  );
  const isReleased = currentTab === PublicationStatus.PUBLISHED;
  // Pending operators have been asked already, so their tab offers no release. The released tab
  // does, for operators who have taken the goods off the shelf, but not while the sale is stopped.
  const canRelease =
    selfOperatedProducts && currentTab !== PublicationStatus.PENDING && !(isStopped && isReleased);
  // Operators with the goods on the shelf can't be ticked. With 3, 5 and 8 shown and 5 listed,
  // `open` is 3 and 8.
  const open = shown.filter((operator) => !isListed(operator)).map((each) => each.operatorId);
  // Only ticks that are still open count, since a refresh of the lists can leave old ids in
  // `ticked`. With 3 and 8 open and 5 and 8 ticked, just 8 is sent. The box for all is checked
  // when this is as long as `open` and `open` isn't empty.
  const chosen = open.filter((id) => ticked.includes(id));

  // Operators who have some version of the goods are dealt with first: they get a note on the
  // unpublished tab and none on the others. The reminder to set stock is for the rest, while they
  // are pending and the supplier delivers the goods himself (`logisticsMode` 2).
  const noteOn = ({ operatorId, logisticsMode }: PublishOperator) => {
    if (sellers.has(operatorId))
      return currentTab === PublicationStatus.UNPUBLISHED ? '在售修改前的商品' : undefined;
    const isToStock =
      selfOperatedProducts && currentTab === PublicationStatus.PENDING && logisticsMode === 2;
    return isToStock ? '通过后请设置库存，否则门店会看到“已售罄”' : undefined;
  };

  // Ticks and word are cleared by hand because this component may stay mounted while `visible` is
  // false; otherwise they could turn up again at the next opening.
  function close() {
    setTicked([]);
    setWord('');
    onClose();
  }
  const publish = () =>
    run(async () => {
      if (!chosen.length) {
        toast.info('请选择区域');
        return;
      }
      // The second argument finds out from a newly fetched list whether the release took effect.
      // If the release fails, `finally` still starts the refresh but passes the error on, so the
      // dialog stays open with its ticks and no success is announced.
      await doOnce(insist(batchPublishItems(itemId, chosen), '发布失败，请重试'), async () => {
        const { auditingOperators, pushedOperators } = await serverOperatorPublishList(itemId);
        // An operator who had the goods must have them on his shelves again.
        const listed = pushedOperators?.filter((each) => !isReleased || isListed(each));
        const asked = [auditingOperators, listed].flatMap((each) => each ?? []);
        // Every chosen operator must turn up, either as pending or as released. For 3 and 8
        // chosen, 3 pending and 8 released is enough; if 8 is in neither list, the answer is
        // false.
        return chosen.every((id) => asked.some(({ operatorId }) => operatorId === id));
      }).finally(() => void refreshPage());
      close();
      toast.success('发布成功');
      // `chosen` belongs to the render in which the button was pressed, so it still holds the ids
      // although `close` has emptied the ticks. The call isn't awaited, so the stock query doesn't
      // prolong the busy state.
      askIfSoldOut(chosen);
    });
  // Ends without a question if there is no SKU whose stock can be set here, or if none of the new
  // operators lacks stock.
  async function askIfSoldOut(operatorIds: readonly number[]) {
    if (skuId === undefined || !(await lacksStock(skuId, operatorIds))) return;
    // Checked after the wait, not before: the supplier may have left the page while the stock was
    // being looked up.
    if (isInFront()) askForStock(itemId, skuId);
  }

  return (
    <CommonModal
      visible={visible}
      onClose={close}
      tabData={publicationSteps.map(({ key, title, operatorsIn }) => ({
        key,
        title: `${title}(${operatorsIn(lists)?.length ?? 0})`,
      }))}
      currentTab={currentTab}
      setCurrentTab={(tab) => {
        // Ticks hold for one tab only, while the search word stays and filters the next tab too.
        setTicked([]);
        setCurrentTab(tab);
      }}
    >
      <View style={styles.list}>
        <SearchField
          placeholder="请输入区域名称"
          value={word}
          onChange={(text) => {
            setTicked([]);
            setWord(text);
          }}
          style={styles.search}
        />
        <ScrollView
          keyboardShouldPersistTaps="handled"
          style={styles.list}
          contentContainerStyle={styles.content}
        >
          {operatorPublishList && !hasProviders ? <NoProviders onLeave={close} /> : null}
          {hasProviders && !shown.length ? <Text style={styles.none}>暂无数据</Text> : null}
          {shown.map((operator) => (
            <OperatorCard
              key={operator.operatorId}
              operator={operator}
              isReleased={isReleased}
              note={noteOn(operator)}
              isTicked={canRelease ? ticked.includes(operator.operatorId) : undefined}
              onTick={(isTicked) => {
                // The id is taken out first in either case, so ticking twice can't enter it twice.
                const others = ticked.filter((id) => id !== operator.operatorId);
                setTicked(isTicked ? [...others, operator.operatorId] : others);
              }}
            />
          ))}
        </ScrollView>
        {canRelease ? (
          <View style={styles.bar}>
            <KitCheckbox
              checked={open.length > 0 && chosen.length === open.length}
              disabled={!open.length}
              checkedIconColor={themes.$brand_color}
              onChange={({ target }) => setTicked(target.checked ? open : [])}
            >
              全选
            </KitCheckbox>
            {/* A new search clears the ticks. */}
            <Text style={styles.count}>{`已选${chosen.length}个区域`}</Text>
            <PrimaryButton
              title="发布"
              enabled={!isBusy}
              onPress={publish}
              style={styles.publish}
            />
          </View>
        ) : null}
        {/* Covers the list: what is ticked now would miss the release. */}
        <LoadingOverlay loading={isBusy} />
      </View>
    </CommonModal>
  );
}

type CardProps = {
  operator: PublishOperator;
  isReleased: boolean;
  /** What the supplier should know about the goods at this operator. */
  note?: string;
  /** Missing if the goods can't be released. */
  isTicked?: boolean;
  onTick: (isTicked: boolean) => void;
};

/**
 * The card takes one of three forms: no mark where nothing can be released, a grey disc where the
 * goods are on the shelf already, and a checkbox otherwise.
 */
function OperatorCard({ operator, isReleased, note, isTicked, onTick }: CardProps) {
  // For both modes only 1 has its own text; any other value gets the second one.
  const { operatorName, cooperationMode, logisticsMode } = operator;
  const texts = (
    <View style={styles.texts}>
      <Text style={styles.name}>{operatorName}</Text>
      <View style={styles.modes}>
        <Text style={styles.text}>
          {`合作模式  ${cooperationMode === 1 ? '底价模式' : '服务费模式'}`}
        </Text>
        <View style={styles.rule} />
        <Text style={styles.text}>
          {`物流模式  ${logisticsMode === 1 ? '集货模式' : '非集货模式'}`}
        </Text>
      </View>
      {note ? <Text style={styles.note}>{note}</Text> : null}
      {isReleased ? (
        <Text style={styles.text}>
          商品状态{'    '}
          <Text style={!isListed(operator) && styles.off}>
            {isListed(operator) ? '上架' : '下架'}
          </Text>
        </Text>
      ) : null}
    </View>
  );
  // `isTicked` must be compared with undefined: false means an operator who can be ticked but
  // isn't yet. The disc takes the checkbox's place, so that the texts of listed and open operators
  // line up.
  if (isTicked === undefined || isListed(operator))
    return (
      <View style={styles.card}>
        {isTicked === undefined ? null : <View style={styles.disc} />}
        {texts}
      </View>
    );
  return (
    <KitCheckbox
      checked={isTicked}
      checkedIconColor={themes.$brand_color}
      accessibilityLabel={operatorName}
      onChange={({ target }) => onTick(target.checked)}
      style={styles.card}
    >
      {texts}
    </KitCheckbox>
  );
}

const styles = createStyle({
  search: { margin: 12, backgroundColor: '$white' },
  list: { flex: 1 },
  content: { paddingHorizontal: 12, paddingBottom: 12, rowGap: 12 },
  none: { marginTop: 60, fontSize: 14, textAlign: 'center', color: '$inkFaint' },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 12,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  disc: {
    width: 20,
    height: 20,
    margin: 1,
    marginRight: 9,
    borderRadius: 10,
    backgroundColor: '$line',
  },
  texts: { flexShrink: 1, rowGap: 6 },
  name: { fontSize: 15, lineHeight: 21, fontWeight: 'bold', color: '$ink' },
  modes: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  rule: { width: 1, height: 10, backgroundColor: '$line' },
  text: { fontSize: 12, lineHeight: 18, color: '$inkFaint' },
  off: { color: '#F53F3F' },
  note: { fontSize: 12, lineHeight: 18, color: '#FF7D00' },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 8,
    paddingHorizontal: 12,
    backgroundColor: '$white',
  },
  count: { flex: 1, marginHorizontal: 12, fontSize: 13, lineHeight: 18, color: '$inkSoft' },
  publish: { width: 120, height: 40, backgroundColor: '$brand_color' },
});
