/*
 * Shows the user's profile from the shared store and lets him change the avatar, birthday and
 * gender in place, while the nickname has its own page. Birthday and gender go through
 * `saveDetail`, which adds the value held for the other one; a picked picture goes through
 * `saveAvatar`, which uploads it before saving its address. Both run inside `useBusy`, which
 * drives the loading overlay.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { SettingRow } from '@/components/list/SettingRow';
import { onUploadError } from '@/components/overlay/dialogs';
import { toast } from '@/components/overlay/toast';
import { usePermissionDesc } from '@/components/overlay/usePermissionDesc';
import { Header } from '@/components/page/Header';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { SafePage } from '@/components/page/SafePage';
import { AvatarImage } from '@/components/picture/AvatarImage';
import { createStyle } from '@/components/theme';
import { ImagePickerTrigger } from '@/components/upload/PickerButton';
import type { PickedFile } from '@/components/upload/pickedFile';
import { uploadPictures } from '@/components/upload/uploadImage';
import { uploadFailureText } from '@/components/upload/usePictureUploads';
import { DatePickerModal } from '@/components/wheel/DatePickerModal';
import { PickerSheet } from '@/components/wheel/PickerSheet';
import { FORMAT, formatDate } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';
import { quietly } from '@/kernel/request';
import { store, useCommonData } from '@/kernel/store';
import { useBusy } from '@/kernel/useBusy';
import type { Gender, UserDetail } from '../api';
import { saveUser } from '../lib/saveUser';

const GENDERS = [
  { label: '男', value: '0' },
  { label: '女', value: '1' },
  { label: '保密', value: '2' },
] as const;

/**
 * File types that the avatar picker is told to accept.
 */
const PICTURES = ['jpg', 'jpeg', 'bmp', 'png', 'gif', 'webp', 'heic'];

const toDay = (date: Date | string) => formatDate(date, '', FORMAT.dDate);

/** The user's profile; each field is saved as soon as it is chosen. */
export default function UserInfo() {
  const user = useCommonData((data) => data.user) ?? {};
  const detail: UserDetail = user.userDetail ?? {};
  // Made a text because the values in GENDERS are texts: a stored 1 has to match '1'. An unknown
  // gender becomes '2', shown as 保密.
  const gender = String(detail.gender ?? 2);
  // Today stands in for an unknown birthday, as the row and the date picker need some date. It is
  // for display: `saveDetail` reads the store instead, so choosing a gender doesn't save today as
  // the birthday.
  const birthday = detail.birthday || new Date();
  // One state for both pickers, so that they can't be open together.
  const [open, setOpen] = useState<'birthday' | 'gender'>();
  const close = () => setOpen(undefined);
  const { isBusy, run } = useBusy();
  usePermissionDesc();

  // The picker closes after the save has succeeded. A failure skips `close`, so the choice can be
  // tried again.
  const save = (change: UserDetail) =>
    run(async () => {
      await saveDetail(change);
      close();
    });

  return (
    <SafePage>
      <Header title="个人资料" />
      <View style={styles.fill}>
        <ScrollView>
          <View style={styles.group}>
            <ImagePickerTrigger
              accessibilityLabel="更换头像"
              quality={1}
              limit={10}
              multiple={false}
              mediaType="photo"
              fileTypes={PICTURES}
              onUpload={(files) => run(() => saveAvatar(files))}
              onError={onUploadError}
            >
              <SettingRow
                last
                style={styles.avatarRow}
                extra={<AvatarImage src={user.avatar} width={56} height={56} resizeMode="cover" />}
              >
                头像
              </SettingRow>
            </ImagePickerTrigger>
          </View>
          <View style={styles.group}>
            <SettingRow extra={String(user.id ?? '')}>用户ID</SettingRow>
            <SettingRow
              extra={user.nickname || user.mobile}
              onPress={() => NavigationService.navigate('UpdateName')}
            >
              昵称
            </SettingRow>
            <SettingRow extra={toDay(birthday)} onPress={() => setOpen('birthday')}>
              生日
            </SettingRow>
            <SettingRow
              last
              extra={GENDERS.find(({ value }) => value === gender)?.label}
              onPress={() => setOpen('gender')}
            >
              性别
            </SettingRow>
          </View>
        </ScrollView>
        <LoadingOverlay loading={isBusy} />
      </View>
      <DatePickerModal
        visible={open === 'birthday'}
        currentValue={birthday}
        handleCancel={close}
        handleOk={(date) => save({ birthday: toDay(date) })}
      />
      <PickerSheet<string>
        visible={open === 'gender'}
        data={GENDERS}
        currentValue={gender}
        handleCancel={close}
        handleOk={(value) => save({ gender: value as Gender })}
      />
    </SafePage>
  );
}

/** The server takes birthday and gender together; an unknown birthday is left out. */
async function saveDetail(changes: UserDetail) {
  // Read from the store at the time of saving, not from a render, so that the latest saved values
  // are completed.
  const held: UserDetail = store.get('user')?.userDetail ?? {};
  // The change wins over what is held: a held gender '1' with a change to '0' sends '0' along with
  // the held birthday.
  const { birthday, gender = 2 } = { ...held, ...changes };
  // The default above covers an undefined gender but not null, which needs the `??` here.
  // Spreading an undefined or empty birthday adds no key, so the field is absent rather than sent
  // empty.
  const userDetail = { ...(birthday && { birthday: toDay(birthday) }), gender: gender ?? 2 };
  await saveUser({ userDetail });
  toast.info('更新成功', 2);
}

async function saveAvatar(files: PickedFile[]) {
  // The catch covers the upload alone. It shows the reason and gives an empty list, so `avatar` is
  // undefined and the user is not saved. An error from `saveUser` below is not caught here and
  // goes on to the caller.
  const [avatar] = await quietly(() => uploadPictures(files)).catch((failure) => {
    toast.fail(uploadFailureText(failure));
    return [];
  });
  if (!avatar) return;
  await saveUser({ avatar });
  toast.info('更新成功', 2);
}

const styles = createStyle({
  fill: { flex: 1 },
  group: { marginBottom: 10, backgroundColor: '$white' },
  avatarRow: { height: 80 },
});
