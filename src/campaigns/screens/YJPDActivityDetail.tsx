/*
 * Draws the details of one fixed activity from literals, without parameters or loading. `regions`
 * feeds both the number of areas and the blocks with the progress bars; the other facts are
 * written straight into the markup. The photo buttons lead to `GoodsShelfPhoto`, while ending and
 * copying end in `tellDemonstration`. `TabSupplierMarketing` opens this page from its sample card,
 * so name, dates and status have to agree with the `sample` there.
 */
import { ScrollView, Text, View } from 'react-native';
import { ActionButton } from '@/components/button/ActionButton';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { createStyle, themes } from '@/components/theme';
import { NavigationService } from '@/kernel/navigation';
import { ActivityBar } from '../components/ActivityBar';
import { Block, Counted, Fact } from '../components/Row';
import { StatusStrip } from '../components/StatusStrip';
import { tellDemonstration } from '../lib/useActivityActions';

/**
 * These figures hang together with the task and the award further down. Of the 300 shops asked
 * for, 72% are 216 and 28% are 84, which makes 300 in all; the award of 1000.00 is split the same
 * way into 720.00 and 280.00. The sample in `TabSupplierMarketing` has the same award as 100000
 * cents. Whoever changes one number has to reckon the others anew.
 */
const regions = [
  { name: '京禾商贸朝阳商城', done: 72, shops: 216, bonus: '720.00' },
  { name: '沪禾商贸浦东商城', done: 28, shops: 84, bonus: '280.00' },
];

/** The details of the sample stocking activity, with made-up figures. */
export default function YJPDActivityDetail() {
  // `done` is used twice, as the width of the bar and as its label, so 72 fills 72% of the track
  // and has to stay between 0 and 100. `bonus` is printed as it stands, already with two decimals.
  // The name of a region is its key and must not occur twice. `ActivityBar` stands outside the
  // `ScrollView` and so keeps its place while the facts scroll.
  return (
    <SafePage bottomColor={themes.$white}>
      <Header title="一键铺店活动详情" headerLeftIconColor="#333" />
      <ScrollView tabIndex={0} style={styles.page}>
        <StatusStrip status={2} />
        <Block>
          <Fact label="活动名称" value="一键铺店得奖励" />
          <Fact wraps label="活动描述" value="不同任务达成率得到不同的奖励" />
          <Fact label="开始时间" value="2024-02-15 00:00" />
          <Fact label="结束时间" value="2025-05-15 23:59" />
        </Block>
        <Block>
          <Fact label="参与活动区域">
            <Counted parts={['共', regions.length, '个区域']} />
          </Fact>
          {regions.map(({ name, done, shops, bonus }) => (
            <View key={name} style={styles.region}>
              <View style={styles.line}>
                <Text numberOfLines={1} style={styles.name}>
                  {name}
                </Text>
                <ActionButton
                  actionText="货架陈列照片"
                  onPress={() => NavigationService.navigate('GoodsShelfPhoto')}
                  styles={styles.photos}
                  textStyle={styles.photosText}
                />
              </View>
              <View style={styles.line}>
                <View style={styles.track}>
                  <View style={[styles.done, { width: `${done}%` }]} />
                </View>
                <Text style={styles.text}>{`${done}%`}</Text>
              </View>
              <View style={styles.line}>
                <Text style={styles.text}>{`已完成门店数：${shops}`}</Text>
                <Text style={styles.text}>{`预估奖金：¥${bonus}`}</Text>
              </View>
            </View>
          ))}
        </Block>
        <Text style={styles.caption}>铺店商品</Text>
        <Block>
          <Text numberOfLines={2} style={[styles.name, styles.product]}>
            绿源 沙棘汁饮料 300ml
          </Text>
          <Fact label="15瓶/箱">
            <Text style={styles.price}>¥82.50</Text>
          </Fact>
          <Fact label="建议区域销售价">
            <Text style={styles.price}>¥88.00</Text>
          </Fact>
          <Fact label="建议门店零售价">
            <Text style={styles.price}>¥7.90</Text>
          </Fact>
        </Block>
        <Text style={styles.caption}>任务设置</Text>
        <Block>
          <Fact label="下单门店数" value="不少于300" />
          <Fact label="且 单门店商品采购数" value="不少于2" />
          <Fact label="是否需拍货架陈列照" value="需要" />
        </Block>
        <Text style={styles.caption}>奖励设置</Text>
        <Block>
          <Fact label="任务达成比例" value="100%" />
          <Fact label="奖励金额">
            <Text style={styles.price}>¥1000.00</Text>
          </Fact>
        </Block>
        <Block>
          <Fact label="创建时间" value="2024-02-10 09:30" />
        </Block>
        <Text style={styles.note}>活动相关订单详情请在PC端查看</Text>
      </ScrollView>
      <ActivityBar onEnd={tellDemonstration} onCopy={tellDemonstration} />
    </SafePage>
  );
}

/**
 * `track` and `done` need the same height and radius for the bar to fill its track exactly, and
 * `flex: 1` gives the track the width that the percentage leaves over. `flexShrink` lets a long
 * name give way to the photo button in its line; the product borrows `name` and adds its margins
 * with `product`.
 */
const styles = createStyle({
  page: { flex: 1 },
  region: { marginHorizontal: 12, paddingVertical: 12, rowGap: 8 },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 8,
  },
  name: { flexShrink: 1, fontSize: 15, lineHeight: 21, color: '$darkGray' },
  photos: { height: 26, margin: 0, borderColor: '#DB3524' },
  photosText: { fontSize: 12, color: '#DB3524' },
  track: { flex: 1, height: 8, borderRadius: 4, backgroundColor: '#FFE9E9' },
  done: { height: 8, borderRadius: 4, backgroundColor: '#DB3524' },
  text: { fontSize: 13, lineHeight: 18, color: '$gray' },
  caption: {
    marginBottom: 8,
    marginHorizontal: 12,
    fontSize: 14,
    lineHeight: 20,
    color: '$lightGray',
  },
  product: { marginTop: 12, marginHorizontal: 12 },
  price: { fontSize: 15, lineHeight: 21, color: '#DB3524' },
  note: {
    marginBottom: 24,
    fontSize: 13,
    lineHeight: 18,
    textAlign: 'center',
    color: '$lightGray',
  },
});
