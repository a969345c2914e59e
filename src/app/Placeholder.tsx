import { useNavigation, useRoute } from '@react-navigation/native';
import { Text, View } from 'react-native';
import { Header } from '@/components/Header';
import { SafePage } from '@/components/SafePage';
import { createStyle } from '@/components/theme';

/** Stands in for a screen that is not built yet. */
export function Placeholder() {
  const { name, params } = useRoute();
  const isTab = useNavigation().getState()?.type === 'tab';
  return (
    <SafePage>
      <Header title={name} leftContent={isTab ? null : undefined} />
      <View style={styles.content}>
        <Text style={styles.text}>页面建设中</Text>
        {params ? <Text style={styles.params}>{JSON.stringify(params)}</Text> : null}
      </View>
    </SafePage>
  );
}

const styles = createStyle({
  content: { flex: 1, alignItems: 'center', paddingTop: 160, paddingHorizontal: 24 },
  text: { fontSize: 16, color: '$gray' },
  params: { marginTop: 12, fontSize: 12, color: '$lightGray' },
});
