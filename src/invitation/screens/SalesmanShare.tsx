/*
 * Shows the user's referral code in two views of one screen: with his details, or as a large code
 * alone for a screenshot. The state hasDetails chooses the view, and a press on the code switches
 * it, so that header, card and size change together. The record holds a picture, which is drawn,
 * and perhaps a link, which is shared; the share button needs the link, the details view and
 * canShare.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { GradientButton } from '@/components/button/GradientButton';
import { leave } from '@/components/page/leave';
import { RecordPage } from '@/components/page/RecordPage';
import { useHardwareBack } from '@/components/page/useHardwareBack';
import { AvatarImage } from '@/components/picture/AvatarImage';
import { buildImageUrl } from '@/components/picture/imageUrl';
import { PosterFailure, PosterPicture, usePoster } from '@/components/picture/poster';
import { createStyle } from '@/components/theme';
import { canShare, useShareModal } from '@/domain/promotion/useShareModal';
import { maskMobile } from '@/kernel/mobileNumber';
import { readParam } from '@/kernel/param';
import type { ScreenProps } from '@/kernel/routes';
import { useCommonData } from '@/kernel/store';
import { useRecord } from '@/kernel/useRecord';
import { getQrcodeUrl, type ReferralCode } from '../api';

/** The user's QR code with which others register, to be shared or photographed. */
export default function SalesmanShare({ navigation }: ScreenProps<'SalesmanShare'>) {
  const user = useCommonData((data) => data.user);
  const [hasDetails, setDetails] = useState(true);
  // The large view has no details to leave from, so the back key first restores them; a second
  // press leaves the page.
  useHardwareBack(() => (hasDetails ? leave(navigation) : setDetails(true)));
  const code = useRecord(
    async () => {
      // The request may answer with nothing; the empty object keeps the destructuring from
      // throwing.
      const { result } = (await getQrcodeUrl()) ?? {};
      // The field names can mislead: data is the picture that is drawn, while qrcode is the link
      // that is shared.
      const { data: picture, qrcode: link } = readParam<ReferralCode>(result);
      // A code without a picture counts as no code, even if a link came with it, and the page then
      // has no record to draw.
      return picture ? { picture, link } : undefined;
    },
    [user?.id],
    { reloadOnShow: true },
  );
  // Serves only the picture and its failure message here; there is no PosterView, and nothing is
  // saved.
  const poster = usePoster();
  // The value is undefined until the code has loaded. The share hook below must still run in every
  // render, so it gets an empty url until then, and the button that opens it isn't drawn without a
  // link.
  const { link } = code.value ?? {};
  // The title uses || and not ??, so that an empty nickname also gives way to the masked number.
  const { openShareModal } = useShareModal({
    title: `${user?.nickname || maskMobile(user?.mobile)} - 邀请您一起体验小禾集的爆款！`,
    url: link ?? '',
    image: buildImageUrl({ src: code.value?.picture, width: 80, height: 80 }),
    content: '大品牌、高品质，优惠多，尽在小禾集！',
  });

  // The code's picture keeps its place among the children in both views, and only the style around
  // it changes, so switching doesn't by itself mount the picture anew. The label of its button
  // changes with the view, as the same press hides the details or brings them back.
  return (
    <RecordPage
      title="推荐码"
      header={hasDetails ? undefined : null}
      record={code}
      absent="暂无推荐码"
      contentStyle={styles.page}
    >
      {({ picture }) => (
        <>
          {hasDetails ? (
            <>
              <View style={styles.card}>
                <View style={styles.rows}>
                  <Row name="手机号码" value={user?.mobile} />
                  <Row name="姓名" value={user?.nickname} />
                </View>
                <AvatarImage src={user?.avatar} width={56} height={56} />
              </View>
              <Text style={styles.caption}>推荐码</Text>
              <Text style={styles.note}>*为保护个人信息，请点击二维码，再截屏保存二维码图片</Text>
            </>
          ) : null}
          <View style={hasDetails ? styles.code : styles.largeCode}>
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={hasDetails ? '二维码，点击隐藏个人信息' : '二维码，点击返回'}
              onPress={() => setDetails(!hasDetails)}
              style={styles.picture}
            >
              <PosterPicture
                poster={poster}
                source={picture}
                resizeMode="contain"
                style={styles.picture}
              />
            </Pressable>
            <PosterFailure poster={poster} />
          </View>
          {hasDetails && link && canShare ? (
            <GradientButton text="分享" onPress={openShareModal} />
          ) : null}
        </>
      )}
    </RecordPage>
  );
}

/**
 * A missing value leaves the row in place with only its name, so the card keeps its layout.
 */
const Row = ({ name, value }: { name: string; value?: string }) => (
  <View style={styles.row}>
    <Text style={styles.label}>{name}</Text>
    <Text numberOfLines={1} style={styles.value}>
      {value}
    </Text>
  </View>
);

/**
 * The picture fills its box, so code and largeCode alone set its size, 200 or 300. A new size
 * belongs there and not in picture, which the button and the image share.
 */
const styles = createStyle({
  page: { flexGrow: 1, paddingBottom: 24 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    margin: 16,
    padding: 16,
    borderRadius: 12,
    backgroundColor: '$primaryColor',
  },
  rows: { flex: 1, rowGap: 8 },
  row: { flexDirection: 'row', columnGap: 12 },
  label: { width: 64, fontSize: 14, lineHeight: 20, color: '$white' },
  value: { flex: 1, fontSize: 16, lineHeight: 20, fontWeight: '600', color: '$white' },
  caption: {
    marginTop: 12,
    fontSize: 18,
    lineHeight: 26,
    fontWeight: '600',
    textAlign: 'center',
    color: '$ink',
  },
  note: {
    marginTop: 8,
    marginHorizontal: 24,
    fontSize: 12,
    lineHeight: 18,
    textAlign: 'center',
    color: '$inkFaint',
  },
  code: { width: 200, height: 200, marginVertical: 20, alignSelf: 'center' },
  largeCode: { width: 300, height: 300, marginVertical: 140, alignSelf: 'center' },
  picture: { width: '100%', height: '100%' },
});
