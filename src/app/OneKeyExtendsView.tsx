import { Pressable, Text } from 'react-native';
import { JVerification } from '@/domain/session/oneKeyLogin';

/** The carrier's login page shows this below its button: it leads to the other ways in. */
export function OneKeyExtendsView() {
  return (
    <Pressable accessibilityRole="button" onPress={() => JVerification.dismissLoginPage()}>
      <Text style={{ fontSize: 14, color: '#666666', textAlign: 'center' }}>其他方式登录</Text>
    </Pressable>
  );
}
