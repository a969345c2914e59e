import { useState } from 'react';
import { View } from 'react-native';
import { FormBar } from '@/components/form/FormBar';
import { InputItem } from '@/components/form/InputItem';
import { toast } from '@/components/overlay/toast';
import { FormPage } from '@/components/page/FormPage';
import { leave, leaveToHome } from '@/components/page/leave';
import { createStyle } from '@/components/theme';
import { choosePreOrder } from '@/domain/checkout/handOver';
import { MOBILE_NUMBER_REG } from '@/kernel/constants';
import { useOnShow } from '@/kernel/page';
import type { ScreenProps } from '@/kernel/routes';
import { store } from '@/kernel/store';

/** Changes the mobile number that gets a message when the rest of a presale is due. */
export default function ChangeMobile({ navigation }: ScreenProps<'ChangeMobile'>) {
  const [text, setText] = useState(() => store.get('preOrderCommonData')?.presaleMobile ?? '');

  // A link may open this page while no order is being confirmed.
  useOnShow(() => {
    if (!store.get('preOrderCommonData')) leaveToHome(navigation);
  });

  function confirm() {
    const presaleMobile = text.replace(/\s/g, '');
    if (!presaleMobile) toast.info('请输入手机号', 1);
    else if (!MOBILE_NUMBER_REG.test(presaleMobile)) toast.info('手机号格式不正确', 1);
    else {
      choosePreOrder({ presaleMobile });
      leave(navigation);
    }
  }

  return (
    <FormPage title="修改手机号">
      <View style={styles.field}>
        <InputItem
          last
          keyboardType="number-pad"
          autoComplete="tel"
          placeholder="请输入手机号"
          value={text}
          // Blanks between the digits are left out, and not counted.
          onChange={(typed) => setText(typed.replace(/\s/g, '').slice(0, 11))}
          onSubmitEditing={confirm}
        />
      </View>
      <FormBar text="确定" onPress={confirm} />
    </FormPage>
  );
}

const styles = createStyle({
  field: { marginHorizontal: 12, borderRadius: 8, overflow: 'hidden' },
});
