/*
 * Loads one article by the id in the route and shows its title and its content as plain text.
 * `useRecord` gets the id as a dependency, and `RecordPage` hands the article to the child
 * function.
 */
import { Text } from 'react-native';
import { RecordPage } from '@/components/page/RecordPage';
import { createStyle } from '@/components/theme';
import { getArticle } from '@/domain/session/api';
import type { ScreenProps } from '@/kernel/routes';
import { useRecord } from '@/kernel/useRecord';

/** An example to copy from: the page of one record. */
export default function ExampleRecord({ route }: ScreenProps<'ExampleRecord'>) {
  const { articleId } = route.params;
  const article = useRecord(() => getArticle(articleId), [articleId]);
  // Closing paragraph tags become line breaks first, since the second replace cuts out whatever
  // tags are left.
  return (
    <RecordPage title="示例：单条记录" record={article} contentStyle={styles.page}>
      {({ title, content }) => (
        <>
          <Text style={styles.title}>{title}</Text>
          <Text style={styles.text}>
            {content.replaceAll('</p>', '\n\n').replace(/<[^>]+>/g, '')}
          </Text>
        </>
      )}
    </RecordPage>
  );
}

const styles = createStyle({
  page: { padding: 16 },
  title: { marginBottom: 16, fontSize: 20, lineHeight: 28, fontWeight: '600', color: '$colorText' },
  text: { fontSize: 15, lineHeight: 26, color: '$colorText' },
});
