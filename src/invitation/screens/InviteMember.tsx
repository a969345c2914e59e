/*
 * Shows a poster with the salesman's name, mobile number and QR code. The record from
 * getMemberCode reaches both the footer and the body through RecordPage. The pictures and the save
 * button share one poster object from usePoster, so the button can wait for what is drawn inside
 * PosterView.
 */
import { Text, View } from 'react-native';
import { BmBtnGroup } from '@/components/button/BmBtnGroup';
import { RecordPage } from '@/components/page/RecordPage';
import { thumbUrl } from '@/components/picture/imageUrl';
import { PosterFailure, PosterPicture, PosterView, usePoster } from '@/components/picture/poster';
import { createStyle } from '@/components/theme';
import { NavigationService } from '@/kernel/navigation';
import { isNative } from '@/kernel/platform';
import { useRecord } from '@/kernel/useRecord';
import { getMemberCode } from '../api';
import { savePosterButton } from '../lib/savePosterButton';
import { inviteMemberBg } from '../pictures';

/**
 * One size for the poster, its background and the requested thumbnail, which must agree for the
 * picture to fill the view. The place of styles.person depends on it too: 65 on the left, 180 wide
 * and 65 left over make 310, so the block is centred.
 */
const SIZE = { width: 310, height: 521 };

/** A salesman invites shops to become members, with a QR code from the platform. */
export default function InviteMember() {
  const code = useRecord(getMemberCode, []);
  // Without a qrCodeUrl the code's picture is left out and savePosterButton gets false for
  // hasCode, so the button stays disabled even when the background has loaded.
  const poster = usePoster();
  return (
    <RecordPage
      title="邀请会员"
      record={code}
      contentStyle={styles.page}
      footer={({ qrCodeUrl }) => (
        <BmBtnGroup
          btns={[
            { label: '邀请记录', onPress: () => NavigationService.navigate('MemberInviteLog') },
            // A browser has no album.
            ...(isNative ? [savePosterButton(poster, Boolean(qrCodeUrl))] : []),
          ]}
        />
      )}
    >
      {({ nickName, mobile, qrCodeUrl }) => (
        <PosterView poster={poster} style={styles.poster}>
          <PosterPicture
            poster={poster}
            source={thumbUrl({ src: inviteMemberBg, ...SIZE })}
            style={styles.ground}
          />
          <View style={styles.person}>
            <Text numberOfLines={1} style={styles.name}>
              {nickName}
            </Text>
            <Text numberOfLines={1} style={styles.mobile}>
              {mobile}
            </Text>
            {qrCodeUrl ? (
              <PosterPicture
                poster={poster}
                source={qrCodeUrl}
                style={styles.code}
                alt="会员邀请二维码"
              />
            ) : null}
            <PosterFailure poster={poster} />
          </View>
        </PosterView>
      )}
    </RecordPage>
  );
}

/**
 * The ground is absolute and drawn first, so the person block lies above it.
 */
const styles = createStyle({
  page: { alignItems: 'center', paddingVertical: 40 },
  poster: { ...SIZE, borderRadius: 12, overflow: 'hidden' },
  ground: { position: 'absolute', top: 0, left: 0, ...SIZE },
  person: { position: 'absolute', top: 150, left: 65, width: 180, alignItems: 'center' },
  name: { fontSize: 16, lineHeight: 20, color: '$ink' },
  mobile: { marginVertical: 5, fontSize: 14, lineHeight: 18, color: '$inkSoft' },
  code: { width: 160, height: 160, borderRadius: 8, backgroundColor: '$white' },
});
