/*
 * Shows the article on points in a dialog whose footer button calls close. Rules takes the
 * article's id from the app configuration, loads the text with useRecord and leaves its states to
 * RecordPlace. The HTML then goes through pageOf before the web view shows it.
 */
import { KitModal } from '@/components/overlay/KitModal';
import { RecordPlace } from '@/components/page/RecordPlace';
import { createStyle, themes } from '@/components/theme';
import { HtmlWebView } from '@/design/HtmlWebView';
import { getPointRule } from '@/domain/checkout/api';
import { useAppConfig } from '@/kernel/appConfig';
import { useRecord } from '@/kernel/useRecord';

type Props = { visible: boolean; close: () => unknown };

/** How points are earned and spent. */
export const PointRuleModal = ({ visible, close }: Props) => (
  <KitModal
    transparent
    visible={visible}
    animationType="fade"
    title="积分说明"
    bodyStyle={styles.body}
    footer={[{ text: '知道了', onPress: close, style: { color: themes.$primaryColor } }]}
  >
    <Rules />
  </KitModal>
);

/** Mounted, and so loaded, only when the dialog opens. */
function Rules() {
  const { pointRuleArticleId } = useAppConfig();
  // Without a configured id nothing is requested. The id is also the dependency, so an id that
  // arrives later starts the loading.
  const article = useRecord(
    () => (pointRuleArticleId ? getPointRule(pointRuleArticleId) : null),
    [pointRuleArticleId],
  );
  return (
    <RecordPlace record={article} absent="暂无说明">
      {({ content }) => (
        <HtmlWebView containerStyle={styles.text} source={{ html: content }} formatHtml={pageOf} />
      )}
    </RecordPlace>
  );
}

/**
 * The article is inserted as the body of a complete page, which supplies the viewport, the text
 * style and images scaled to the full width.
 */
const pageOf = (content: string) => `<!doctype html>
<html><head><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>
  body { margin: 0; padding: 0 16px; font: 14px/1.7 sans-serif; color: #666 }
  img { display: block; width: 100%; height: auto }
</style></head><body>${content}</body></html>`;

const styles = createStyle({ body: { height: 300 }, text: { flex: 1 } });
