import { useState } from 'react';
import { Pressable } from 'react-native';
import { OperationContent } from '@/components/overlay/OperationContent';
import { PublicModal } from '@/components/overlay/PublicModal';
import { SafeImage } from '@/components/picture/SafeImage';
import { createStyle } from '@/components/theme';
import { visitMiniProgram } from '@/domain/links/miniProgram';
import { quietly } from '@/kernel/request';
import { settings } from '@/kernel/settings';
import { store } from '@/kernel/store';
import { type BrandMiniProgram, getBrandMiniConfig } from '../api';
import { brandClubBanner } from '../pictures';

const { name } = settings.brandClub;

/** Tells the user which of his data the brand will collect. */
const DISCLAIMER = `您即将前往“${name}”微信小程序。该品牌将收集您的个人信息用于注册账号，包括用户编号、门店名称、门店编码和门店地址。

若您点击“同意”按钮，表示您已理解并同意以上内容`;

/** The mini program of the brand's club, if the user's shop belongs to the brand. */
export async function findBrandClub(): Promise<BrandMiniProgram | null | undefined> {
  const shopId = (await store.know('authUser'))?.shopId;
  return shopId ? quietly(() => getBrandMiniConfig(shopId)).catch(() => undefined) : undefined;
}

/** A banner that opens the club of an outside brand, once the user has agreed. */
export function BrandClubBanner({ club }: { club: BrandMiniProgram | undefined }) {
  const [isAsking, setAsking] = useState(false);
  const { path, wxOriginalAppId: accountId } = club ?? {};
  if (!path || !accountId) return null;
  const close = () => setAsking(false);
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={name}
        onPress={() => setAsking(true)}
        style={({ pressed }) => [styles.place, pressed && styles.pressed]}
      >
        <SafeImage source={brandClubBanner} style={styles.banner} />
      </Pressable>
      <PublicModal
        visible={isAsking}
        onClose={close}
        modalStyle={styles.dialog}
        content={
          <OperationContent
            title="免责声明"
            body={DISCLAIMER}
            btns={[
              { label: '不同意', action: close },
              {
                label: '同意并继续',
                type: 'danger',
                action: () => {
                  close();
                  visitMiniProgram({ accountId, path });
                },
              },
            ]}
          />
        }
      />
    </>
  );
}

const styles = createStyle({
  // The margins need a box of their own: phones subtract them from a height set by `aspectRatio`.
  place: { marginTop: 12, marginHorizontal: 16 },
  banner: { aspectRatio: 343 / 100, borderRadius: 8 },
  pressed: { opacity: 0.8 },
  dialog: { width: 320, maxWidth: '92%', height: 335 },
});
