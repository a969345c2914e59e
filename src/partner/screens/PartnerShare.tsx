/*
 * Loads three records for one page: the application, which RecordPage waits for, the code, which
 * has a place of its own inside the page, and the level, which is asked for only once the
 * application is there. The isAlone flag ties the parts together: header, back key, card and code
 * all follow it. While it is set, only the enlarged picture is drawn, and a tap or the back key
 * returns to the full page.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { PrimaryButton } from '@/components/button/PrimaryButton';
import { leave } from '@/components/page/leave';
import { RecordPage } from '@/components/page/RecordPage';
import { RecordPlace } from '@/components/page/RecordPlace';
import { useHardwareBack } from '@/components/page/useHardwareBack';
import { AvatarImage } from '@/components/picture/AvatarImage';
import { CachedImage } from '@/components/picture/CachedImage';
import { buildImageUrl } from '@/components/picture/imageUrl';
import { createStyle } from '@/components/theme';
import { canShare, useShareModal } from '@/domain/promotion/useShareModal';
import { maskMobile } from '@/kernel/mobileNumber';
import { readParam } from '@/kernel/param';
import type { ScreenProps } from '@/kernel/routes';
import { useCommonData } from '@/kernel/store';
import { useRecord } from '@/kernel/useRecord';
import { getAuthInfo, getQrcodeUrl, type PartnerLevelInfo, type RecommendCode } from '../api';
import { useApplication } from '../lib/useApplication';
import type { PartnerParam } from '../params';

/**
 * Kept outside the component, so that both records get the same object at every render.
 */
const AT_EACH_SHOW = { reloadOnShow: true };

/** A member's QR code, with which others join. A tap hides everything else, so that it can be saved. */
export default function PartnerShare({ navigation, route }: ScreenProps<'PartnerShare'>) {
  const member = useApplication('PartnerShare', route.params.param);
  const code = useRecord(readCode, [], AT_EACH_SHOW);
  const { value: held } = member;
  // Without an application the loader returns at once and sends nothing. The list names plain
  // fields instead of held itself, so a reloaded application with the same level code and date
  // leaves it unchanged. The entry !held marks the arrival of the application: if both fields were
  // missing, the list would otherwise look the same before and after it.
  const level = useRecord(
    () => held && readLevel(held),
    [!held, held?.levelCode, held?.checkAt],
    AT_EACH_SHOW,
  );
  const [isAlone, setAlone] = useState(false);
  // While the code stands alone, back only restores the page. The next press leaves the screen.
  useHardwareBack(() => (isAlone ? setAlone(false) : leave(navigation)));
  // For the header, undefined counts as a prop that was not given, whereas null is passed on as a
  // value of its own. The refresh callback waits for code and level together; the application is
  // not among them, being the record that the page itself holds.
  return (
    <RecordPage
      title="推荐码"
      record={member}
      header={isAlone ? null : undefined}
      onRefresh={() => Promise.all([code.reload(), level.reload()])}
      contentStyle={styles.content}
    >
      {(shown) => (
        <>
          {isAlone ? null : <MemberCard member={shown} level={level.value} />}
          <View style={styles.place}>
            <RecordPlace record={code}>
              {(found) => <Code code={found} isAlone={isAlone} onTurn={() => setAlone(!isAlone)} />}
            </RecordPlace>
          </View>
        </>
      )}
    </RecordPage>
  );
}

async function readCode(): Promise<RecommendCode> {
  const { data, qrcode } = readParam<RecommendCode>((await getQrcodeUrl())?.result);
  // Both parts are needed: data is drawn as the picture and qrcode is the link that gets shared.
  // An answer with only one of them is thrown as an error, so Code never receives half a code.
  if (!data || !qrcode) throw new Error('no code');
  return { data, qrcode };
}

/**
 * Sends checkAt under the name checkDate. A failed request rejects before readParam is reached.
 */
const readLevel = async ({ levelCode, userId, sellerId, checkAt }: PartnerParam) =>
  readParam<PartnerLevelInfo>(
    await getAuthInfo({ levelCode, userId, sellerId, checkDate: checkAt }),
  );

type CardProps = { member: PartnerParam; level?: Partial<PartnerLevelInfo> };

/**
 * The level arrives later than the member, so it defaults to an empty object: until then the level
 * stays blank and the line for the next date shows its label alone. The default covers undefined
 * but not null.
 */
function MemberCard({ member: { name, headPortrait }, level = {} }: CardProps) {
  // The phone number comes from the user in the store; name and portrait come from the
  // application.
  const mobile = useCommonData(({ user }) => user?.mobile);
  const { levelName, nextDate } = level;
  return (
    <View style={styles.card}>
      <View style={styles.facts}>
        <Fact label="手机号码" value={mobile} />
        <Fact label="姓名" value={name} />
        <Fact label="等级" value={levelName} />
        <Text style={styles.next}>{`下一评级日 ${nextDate ?? ''}`}</Text>
      </View>
      <AvatarImage src={headPortrait} width={80} height={80} borderRadius={8} />
    </View>
  );
}

const Fact = ({ label, value }: { label: string; value?: string }) => (
  <View style={styles.fact}>
    <Text style={[styles.factText, styles.label]}>{label}</Text>
    <Text style={[styles.factText, styles.value]}>{value}</Text>
  </View>
);

type CodeProps = { code: RecommendCode; isAlone: boolean; onTurn: () => void };

/**
 * Draws the code in both sizes. The hooks stand before the early return, because React needs the
 * same hooks in the same order at each render, whether the code is alone or not.
 */
function Code({ code, isAlone, onTurn }: CodeProps) {
  const { nickname, mobile } = useCommonData(({ user }) => user) ?? {};
  // An empty nickname falls through to the masked phone number just as a missing one does. The
  // shared image is asked for at 80 by 80, independent of the size on the screen.
  const { openShareModal } = useShareModal({
    title: `${nickname || maskMobile(mobile)} 邀请您成为小禾集的会员`,
    url: code.qrcode,
    image: buildImageUrl({ src: code.data, width: 80, height: 80 }),
    content: '在小禾集不仅购物划算，成为会员还能赚钱啦！',
  });
  const size = isAlone ? 300 : 200;
  const picture = (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={isAlone ? '缩小推荐码' : '放大推荐码'}
      onPress={onTurn}
      style={isAlone ? styles.alone : styles.code}
    >
      <CachedImage source={code.data} resizeMode="contain" style={{ width: size, height: size }} />
    </Pressable>
  );
  // Heading, note and share button are left out here, so that a screenshot holds the picture
  // without them.
  if (isAlone) return picture;
  return (
    <>
      <Text accessibilityRole="header" style={styles.title}>
        推荐码
      </Text>
      <Text style={styles.note}>*为保护个人信息，请点击二维码，再截屏保存二维码图片</Text>
      {picture}
      {canShare ? (
        <PrimaryButton title="分享" onPress={openShareModal} style={styles.share} />
      ) : null}
    </>
  );
}

/**
 * The place keeps a height of 320 whatever is drawn in it, which is enough for the small picture
 * with its margins: 20 + 200 + 20 = 240. The enlarged one needs 150 + 300 + 150 = 600 and makes it
 * grow.
 */
const styles = createStyle({
  content: { flexGrow: 1, paddingHorizontal: 8, paddingBottom: 24 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginTop: 20,
    padding: 12,
    borderRadius: 8,
    backgroundColor: '$primaryColor',
  },
  facts: { flex: 1, gap: 8 },
  fact: { flexDirection: 'row' },
  factText: { fontSize: 18, lineHeight: 24, color: '$white' },
  label: { width: 100, flexShrink: 1 },
  // Room for a phone number. On narrow phones the labels get less.
  value: { flex: 1, minWidth: 112 },
  next: { fontSize: 12, lineHeight: 16, color: '$white' },
  place: { flexGrow: 1, minHeight: 320, alignItems: 'center' },
  title: { marginTop: 50, fontSize: 18, lineHeight: 24, fontWeight: '600', color: '$textColor' },
  note: {
    width: 200,
    marginTop: 8,
    fontSize: 14,
    lineHeight: 20,
    textAlign: 'center',
    color: '$primaryColor',
  },
  code: { marginVertical: 20 },
  alone: { marginVertical: 150 },
  share: { width: 200 },
});
