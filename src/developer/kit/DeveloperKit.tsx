/*
 * Serves as both the table of contents and the pages of the UI kit, on a single route. The
 * `section` parameter is looked up in `sections`: a match shows that section under its title, and
 * without one the list of contents appears. A press in the list pushes the same route again with a
 * section's key.
 */
import type { ComponentType } from 'react';
import { ScrollView, StyleSheet, Text, TouchableOpacity } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { BuyingSection } from './BuyingSection';
import { ChartSection } from './ChartSection';
import { CodeSection } from './CodeSection';
import { ControlsSection } from './ControlsSection';
import { DialogSection } from './DialogSection';
import { FeedbackSection } from './FeedbackSection';
import { FormSection } from './FormSection';
import { GoodsSection, RecommendSection } from './GoodsSection';
import { IconSection } from './IconSection';
import { ImageSection } from './ImageSection';
import { ListSection } from './ListSection';
import { PictureSection } from './PictureSection';
import { PlayerSection } from './PlayerSection';
import { PromotionSection } from './PromotionSection';
import { SkeletonSection } from './SkeletonSection';
import { SupplierSection } from './SupplierSection';
import { TabsSection } from './TabsSection';
import { UploadSection } from './UploadSection';
import { WebSection } from './WebSection';
import { WheelSection } from './WheelSection';

/**
 * One entry of the contents and the page it opens.
 */
type Section = {
  title: string;
  /**
   * It is rendered without props, so a section has to fetch what it needs itself, as
   * `BuyingSection` does with the route.
   */
  Content: ComponentType;
  /** The section scrolls by itself. */
  scrolls?: boolean;
};

/**
 * A key is what the `section` parameter has to hold, so renaming one breaks links to it. The
 * contents follow the order written here, since `Object.entries` keeps it for keys that don't look
 * like integers. A new section needs just an entry here.
 */
const sections: Record<string, Section> = {
  controls: { title: '按钮与标签', Content: ControlsSection },
  feedback: { title: '提示与弹窗', Content: FeedbackSection },
  dialogs: { title: '弹窗样式与小件', Content: DialogSection },
  form: { title: '表单', Content: FormSection },
  wheel: { title: '滚轮选择', Content: WheelSection },
  tabs: { title: '标签页', Content: TabsSection },
  list: { title: '列表', Content: ListSection, scrolls: true },
  skeleton: { title: '骨架屏', Content: SkeletonSection },
  icons: { title: '图标', Content: IconSection },
  pictures: { title: '插画', Content: PictureSection },
  images: { title: '图片与轮播', Content: ImageSection },
  upload: { title: '图片上传与预览', Content: UploadSection },
  goods: { title: '商品卡片', Content: GoodsSection },
  recommend: { title: '推荐商品列表', Content: RecommendSection, scrolls: true },
  promotion: { title: '优惠券与促销', Content: PromotionSection },
  web: { title: '网页与装修页', Content: WebSection, scrolls: true },
  players: { title: '动画与扫码', Content: PlayerSection },
  codes: { title: '二维码与照片水印', Content: CodeSection },
  buying: { title: '加购与选规格', Content: BuyingSection },
  supplier: { title: '供应商筛选', Content: SupplierSection },
  charts: { title: '图表与地图', Content: ChartSection },
};

/** Every piece of the UI kit in its main states; `section` opens one of the pages at once. */
export default function DeveloperKit({ route }: ScreenProps<'DeveloperKit'>) {
  // With no parameter the lookup uses an empty key, which has no entry, so the contents are shown.
  // A misspelt name ends there too.
  const section = sections[route.params.section ?? ''];
  if (!section) return <Contents />;

  const { title, Content, scrolls } = section;
  // A section that scrolls is placed directly in the page, because a vertical list inside a
  // `ScrollView` of the same direction gets no bounded height and loses its windowing. For the
  // others, `handled` lets a button take a tap while the keyboard is open; by default the first
  // tap would just close the keyboard.
  return (
    <SafePage>
      <Header title={title} />
      {scrolls ? (
        <Content />
      ) : (
        <ScrollView keyboardShouldPersistTaps="handled">
          <Content />
        </ScrollView>
      )}
    </SafePage>
  );
}

/**
 * `push` is used because the target has the same route name: it puts a second screen on top, so
 * going back returns to the contents.
 */
const Contents = () => (
  <SafePage>
    <Header title="组件库" />
    <ScrollView>
      {Object.entries(sections).map(([name, { title }]) => (
        <TouchableOpacity
          key={name}
          accessibilityRole="button"
          style={styles.row}
          onPress={() => NavigationService.push('DeveloperKit', { section: name })}
        >
          <Text style={styles.title}>{title}</Text>
          <Icon type="item-right-go-arrow" size="xxs" color="#86909C" />
        </TouchableOpacity>
      ))}
    </ScrollView>
  </SafePage>
);

const styles = createStyle({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 52,
    paddingHorizontal: 16,
    backgroundColor: '$white',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '$line',
  },
  title: { flex: 1, fontSize: 16, color: '$ink' },
});
