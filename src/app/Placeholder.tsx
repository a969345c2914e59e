import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { Text, View } from 'react-native';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';

/** Nothing of it is there where the screen serves as a part of another. */
type Props = {
  navigation?: NavigationProp<ParamListBase>;
  route?: { name: string; params?: object };
};

/** Stands in for a screen that is not built yet. */
export function Placeholder({ navigation, route }: Props) {
  const notice = (
    <View style={styles.content}>
      <Text style={styles.text}>页面建设中</Text>
      {route?.params ? <Text style={styles.params}>{JSON.stringify(route.params)}</Text> : null}
    </View>
  );
  if (!route) return notice;
  const isTab = navigation?.getState()?.type === 'tab';
  return (
    <SafePage>
      <Header title={route.name} leftContent={isTab ? null : undefined} />
      {notice}
    </SafePage>
  );
}

const styles = createStyle({
  content: { alignItems: 'center', paddingVertical: 160, paddingHorizontal: 24 },
  text: { fontSize: 16, color: '$gray' },
  params: { marginTop: 12, fontSize: 12, color: '$lightGray' },
});
