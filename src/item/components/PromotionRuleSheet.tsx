/*
 * Opens a popup with the rule article of a promotion type. The type selects both the title and the
 * configuration entry that holds the article id, and Rules then loads that article and shows it as
 * HTML in a scrolling area.
 */
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { KitModal } from '@/components/overlay/KitModal';
import { SheetHead } from '@/components/overlay/SheetHead';
import { NothingThere } from '@/components/page/Empty';
import { RecordPlace } from '@/components/page/RecordPlace';
import { createStyle } from '@/components/theme';
import { AutoHeightHtmlView } from '@/design/AutoHeightHtmlView';
import { useAppConfig } from '@/kernel/appConfig';
import { SafeBottomInset } from '@/kernel/constants';
import { useRecord } from '@/kernel/useRecord';
import { getArticleInfo } from '../api';
import { SINGLE_PROMOTIONS } from '../constants';

/**
 * The type is limited to the keys of SINGLE_PROMOTIONS because title and article are looked up
 * there without a fallback.
 */
type Props = {
  promotionType: keyof typeof SINGLE_PROMOTIONS;
  visible: boolean;
  onHide: () => void;
};

/** The rules of a presale or a price cut. */
export const PromotionRuleSheet = ({ promotionType, visible, onHide }: Props) => (
  <KitModal popup maskClosable animationType="slide-up" visible={visible} onClose={onHide}>
    <SheetHead title={`${SINGLE_PROMOTIONS[promotionType].name}规则`} onClose={onHide} />
    <Rules articleId={useAppConfig()[SINGLE_PROMOTIONS[promotionType].article]} />
  </KitModal>
);

function Rules({ articleId }: { articleId: number | string | undefined }) {
  // The window height caps the area: a height of 700 gives 400, and from 750 upwards it stays at
  // 450.
  const { height } = useWindowDimensions();
  // Without a configured id nothing is requested and the record has no article. The id is listed
  // as a dependency because the loader reads it.
  const article = useRecord(() => (articleId ? getArticleInfo(articleId) : undefined), [articleId]);
  return (
    <View style={{ height: Math.min(450, height - 300) }}>
      <RecordPlace record={article} absent={<NothingThere label="暂无规则说明" />}>
        {({ content = '' }) => (
          <ScrollView contentContainerStyle={styles.text}>
            <AutoHeightHtmlView content={content} />
          </ScrollView>
        )}
      </RecordPlace>
    </View>
  );
}

/**
 * The bottom padding belongs to the scrolled content, so the last lines can be moved clear of the
 * inset.
 */
const styles = createStyle({
  text: { paddingHorizontal: 12, paddingBottom: SafeBottomInset },
});
