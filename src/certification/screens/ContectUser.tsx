/*
 * Finds a user by mobile number and gives that user a copy of the certification named by `authId`.
 * The two steps meet in `found`: `search` sets it, `submit` goes no further without its id, and
 * typing in the number field clears it. Both steps run through the same `useBusy`, whose flag puts
 * the page into its loading state.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { FormBar } from '@/components/form/FormBar';
import { formContainerStyle, formInputStyle } from '@/components/form/PackInputForm';
import { TextInputField } from '@/components/form/TextInputField';
import { toast } from '@/components/overlay/toast';
import { FormPage } from '@/components/page/FormPage';
import { leave } from '@/components/page/leave';
import { createStyle } from '@/components/theme';
import { typedMobile } from '@/domain/session/typedText';
import { MOBILE_NUMBER_REG } from '@/kernel/constants';
import type { ScreenProps } from '@/kernel/routes';
import { useBusy } from '@/kernel/useBusy';
import { createUserAuthenticationByClone, queryUserByIdentifier } from '../api';

/**
 * Taken from the answer of the query, so it follows any change there; the empty answer for an
 * unknown user is left out.
 */
type Found = NonNullable<Awaited<ReturnType<typeof queryUserByIdentifier>>>;

/** Gives another user a copy of a shop's certification. */
export default function ContectUser({ navigation, route }: ScreenProps<'ContectUser'>) {
  const { authId } = route.params.param;
  const [mobile, setMobile] = useState('');
  const [found, setFound] = useState<Found>();
  const { isBusy, run } = useBusy();

  // A changed number forgets the user who was found before: the licence must not go to him.
  function change(text: string) {
    // What is kept is the text after `typedMobile`, so the field, the check and the query all work
    // with the same value.
    setMobile(typedMobile(text));
    setFound(undefined);
  }

  async function search() {
    if (mobile && !MOBILE_NUMBER_REG.test(mobile)) {
      toast.info('电话号码不正确');
      return;
    }
    // Cleared before the request: if this search finds nobody or fails, the user of an earlier
    // search can't be submitted by mistake.
    setFound(undefined);
    const user = await queryUserByIdentifier(mobile);
    if (user) setFound(user);
    else toast.info('该用户不存在');
  }

  async function submit() {
    if (!found?.id) {
      toast.info('请查询关联用户');
      return;
    }
    // A falsy answer ends here without a success message. The screen stays open and `found` is
    // kept, so the user can submit again.
    if (!(await createUserAuthenticationByClone({ authId, userId: found.id }))) return;
    toast.info('操作成功');
    leave(navigation);
  }

  return (
    <FormPage title="关联用户" loading={isBusy}>
      <View style={formContainerStyle.container}>
        <View style={formInputStyle.container}>
          <TextInputField
            placeholder="请输入手机号"
            keyboardType="phone-pad"
            value={mobile}
            onChange={change}
            style={formInputStyle.input}
          />
          <Pressable
            accessibilityRole="button"
            hitSlop={8}
            onPress={() => run(search)}
            style={({ pressed }) => [styles.search, pressed && styles.pressed]}
          >
            <Text style={styles.searchText}>查询</Text>
          </Pressable>
        </View>
        {found?.mobile ? (
          <View style={formInputStyle.container}>
            <Text style={styles.text}>{found.mobile}</Text>
            <Text style={styles.text}>{found.nickname || found.username}</Text>
          </View>
        ) : null}
      </View>
      <FormBar text="提  交" onPress={() => run(submit)} />
    </FormPage>
  );
}

const styles = createStyle({
  search: {
    paddingHorizontal: 16,
    paddingVertical: 7,
    borderRadius: 4,
    backgroundColor: '$primaryColor',
  },
  pressed: { opacity: 0.8 },
  searchText: { fontSize: 14, color: '$white' },
  text: { fontSize: 16, color: '$textColor' },
});
