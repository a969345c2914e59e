/*
 * Renders a card of figures for each entry of a constant table, so a new card needs only a new
 * entry. Help on any card opens the same seller alert.
 */
import { type Figure, FigureCard } from '../components/FigureCard';
import { PreviewPage } from '../components/PreviewPage';
import { useNotice } from '../lib/useNotice';

/**
 * Entries are spread into FigureCard, so their fields must be named like its props. The title is
 * also the React key and must be unique.
 */
const cards: { title: string; figures: readonly Figure[] }[] = [
  {
    title: '经营概况',
    figures: [
      ['支付金额(元)', '0.00'],
      ['客单价(元)', '0.00'],
      ['供货金额(元)', '0.00'],
      ['支付人数', '0'],
      ['支付订单数', '0'],
      ['访客-支付转化率', '0%'],
    ],
  },
  {
    title: '销售目标',
    figures: [
      ['本月已完成(元)', '0.00'],
      ['本月目标(元)', '--'],
      ['完成进度', '--'],
    ],
  },
  {
    title: '店铺数据',
    figures: [
      ['访客数', '0'],
      ['浏览量', '0'],
    ],
  },
  {
    title: '客户数据',
    figures: [
      ['累积粉丝数', '0'],
      ['新增会员数', '0'],
    ],
  },
];

export default function SellerAllData() {
  const notice = useNotice();
  return (
    <PreviewPage title="全部数据">
      {cards.map((card) => (
        <FigureCard key={card.title} {...card} onHelp={notice} />
      ))}
    </PreviewPage>
  );
}
