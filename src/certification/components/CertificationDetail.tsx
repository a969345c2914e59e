/*
 * Shows a certification as fixed text: the account's number, the licence, the shop and then the
 * photos. All of it comes from the parameters with which the screen was opened, so nothing is
 * fetched or kept in state. The local Row draws each line of text, and PaperPhotos takes the
 * picture addresses as lists.
 */
import { ScrollView, Text, View } from 'react-native';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { addressLine } from '@/domain/area/addressLine';
import { PaperPhotos } from '@/domain/papers/PaperPhotos';
import type { Opened } from '../lib/submission';
import { WriteOffLink } from './WriteOffLink';

/** A certification, to be read. */
export function CertificationDetail({ opened }: { opened: Opened }) {
  // The row for the licence's name is left out when there is no name. The address is spread in
  // after the location's fields, so it wins over a field of the same name there. The shop front is
  // a single picture and is wrapped in a list to suit PaperPhotos.
  return (
    <SafePage>
      <Header title="认证详情" rightContent={<WriteOffLink />} />
      <ScrollView contentContainerStyle={styles.page}>
        <Row label="注册号码" value={opened.registerMobile} />
        <Text style={styles.band}>经营信息</Text>
        <Row label="营业执照号" value={opened.license} />
        {opened.licenseNameShow && <Row label="营业执照名称" value={opened.licenseNameShow} />}
        <Row label="法人代表" value={opened.contact} />
        <Text style={styles.band}>店铺信息</Text>
        <Row label="店铺名称" value={opened.shopName} />
        <Row
          label="店铺地址"
          value={addressLine({ ...opened.locations, address: opened.address })}
        />
        <Row label="联系电话" value={opened.tel} />
        <PaperPhotos title="营业执照" urls={opened.imagess} />
        <PaperPhotos title="门店照片" urls={[opened.doorHeadPicture]} />
      </ScrollView>
    </SafePage>
  );
}

/**
 * An undefined value leaves the label standing with nothing beside it. Text of more than four
 * lines is cut off.
 */
const Row = ({ label, value }: { label: string; value: string | undefined }) => (
  <View style={styles.row}>
    <Text style={styles.label}>{label}</Text>
    <Text style={styles.value} numberOfLines={4}>
      {value}
    </Text>
  </View>
);

/**
 * The value takes the width that the label leaves and is aligned to the right, so long addresses
 * wrap within their own half instead of pushing the label away.
 */
const styles = createStyle({
  page: { paddingBottom: 24 },
  band: { paddingHorizontal: 16, paddingVertical: 10, fontSize: 14, color: '$inkFaint' },
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    columnGap: 16,
    padding: 16,
    borderBottomWidth: 0.5,
    borderBottomColor: '$backgroundColorBase',
    backgroundColor: '$white',
  },
  label: { fontSize: 14, lineHeight: 20, color: '$inkSoft' },
  value: { flex: 1, fontSize: 14, lineHeight: 20, textAlign: 'right', color: '$ink' },
});
