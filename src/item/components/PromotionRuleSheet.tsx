import { Pressable, ScrollView, Text, useWindowDimensions, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { KitModal } from '@/components/overlay/KitModal';
import { NothingThere } from '@/components/page/Empty';
import { RecordPlace } from '@/components/page/RecordPlace';
import { createStyle, themes } from '@/components/theme';
import { AutoHeightHtmlView } from '@/design/AutoHeightHtmlView';
import { getArticleInfo } from '@/domain/goods/api';
import { useAppConfig } from '@/kernel/appConfig';
import { SafeBottomInset } from '@/kernel/constants';
import { useRecord } from '@/kernel/useRecord';
import { SINGLE_PROMOTIONS } from '../constants';

type Props = {
  promotionType: keyof typeof SINGLE_PROMOTIONS;
  visible: boolean;
  onHide: () => void;
};

/** How a presale or a price cut works. */
export const PromotionRuleSheet = ({ promotionType, visible, onHide }: Props) => (
  <KitModal popup maskClosable animationType="slide-up" visible={visible} onClose={onHide}>
    <View style={styles.header}>
      <Text accessibilityRole="header" style={styles.title}>
        {`${SINGLE_PROMOTIONS[promotionType].name}规则`}
      </Text>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="关闭"
        hitSlop={12}
        onPress={onHide}
        style={styles.close}
      >
        <Icon type="close" size="xs" color={themes.$lightGray} />
      </Pressable>
    </View>
    <Rules articleId={useAppConfig()[SINGLE_PROMOTIONS[promotionType].article]} />
  </KitModal>
);

function Rules({ articleId }: { articleId: number | string | undefined }) {
  const { height } = useWindowDimensions();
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

const styles = createStyle({
  header: { height: 48, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 17, color: '#333' },
  close: { position: 'absolute', right: 12 },
  text: { paddingHorizontal: 12, paddingBottom: SafeBottomInset },
});
