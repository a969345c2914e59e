/*
 * Lets the user edit the nickname. The outer component reads the user from the store and passes a
 * starting text to `NameForm`, which checks the input, saves it through `saveUser` and then leaves
 * the page.
 */
import { useForm } from '@/components/form/Field';
import { PackInputForm } from '@/components/form/PackInputForm';
import { FormPage } from '@/components/page/FormPage';
import { leave } from '@/components/page/leave';
import type { ScreenProps } from '@/kernel/routes';
import { useCommonData } from '@/kernel/store';
import { saveUser } from '../lib/saveUser';

/**
 * The anchors make the whole text count: 1 to 11 digits, letters, underscores or Chinese
 * characters, with no spaces. A mobile number of 11 digits, which may be the starting text, just
 * fits.
 */
const NICKNAME_REG = /^[\d_a-zA-Z\u4E00-\u9FA5]{1,11}$/;

export default function UpdateName({ navigation }: ScreenProps<'UpdateName'>) {
  // The id serves as the key below: when it changes from undefined to the loaded one, `NameForm`
  // is mounted anew and its form starts with the right name. An empty nickname falls back to the
  // mobile number.
  const user = useCommonData((data) => data.user);
  // The user may still be loading when the page opens.
  return <NameForm key={user?.id} navigation={navigation} first={user?.nickname || user?.mobile} />;
}

type FormProps = Pick<ScreenProps<'UpdateName'>, 'navigation'> & { first: string | undefined };

function NameForm({ navigation, first }: FormProps) {
  const [form] = useForm<{ nickname: string }>({ nickname: first });

  // Leaving waits for the save, so a failed one keeps the page and the typed name.
  async function save(values: { nickname: string }) {
    await saveUser(values);
    leave(navigation);
  }

  return (
    <FormPage title="编辑昵称" form={form}>
      <PackInputForm
        form={form}
        packInputArray={[
          {
            name: 'nickname',
            text: '昵称',
            last: true,
            rules: [
              { required: true, message: '昵称不能为空' },
              { pattern: NICKNAME_REG, message: '只能由1-11位的中文、英文、数字组成' },
            ],
          },
        ]}
        submitText="保存"
        onSubmit={save}
      />
    </FormPage>
  );
}
