/*
 * Shows a supplier's brand data and papers as white cards that can only be read. The shop is
 * reloaded through the store, turned into groups of titled rows, and drawn row by row as text or
 * as pictures. Tapping a picture puts its address into the page's state, which opens the viewer
 * above the page; closing the viewer clears it. A button at the end calls the service phone.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { RecordPage } from '@/components/page/RecordPage';
import { SafeImage } from '@/components/picture/SafeImage';
import { createStyle, themes } from '@/components/theme';
import { ImageViewerModal } from '@/components/upload/ImageViewerModal';
import { call } from '@/domain/service/call';
import { nameOfModel } from '@/domain/supplier/managementModels';
import { supplier_default_avatarV2, supplier_mine_top_bgV2 } from '@/domain/supplier/pictures';
import type { SupplierShop } from '@/domain/supplier/supplierApi';
import { NO_ANSWER } from '@/kernel/request';
import { settings } from '@/kernel/settings';
import { store } from '@/kernel/store';
import { useRecord } from '@/kernel/useRecord';

/**
 * A row with `pictures`, even an empty list, is drawn as pictures, and its `text` is then ignored.
 */
type Row = { title: string; text?: string; pictures?: string[] };

/**
 * Each inner list becomes one card, and the title of its first row serves as the card's key, so
 * these first titles must differ. Logo and background fall back to default pictures, also for an
 * empty address. The rows written here stay even without a text; only those from `papersOf` drop
 * out when empty.
 */
const profileOf = (shop: Partial<SupplierShop>): Row[][] => [
  [
    { title: '品牌LOGO', pictures: [shop.imageUrl || supplier_default_avatarV2] },
    { title: '品牌背景图', pictures: [shop.backgroundUrl || supplier_mine_top_bgV2] },
  ],
  [
    { title: '品牌商名称', text: shop.name },
    { title: '品牌商全称', text: shop.shopNames },
    { title: '品牌宣传语', text: shop.sloganInfo },
  ],
  [
    { title: '联系人', text: shop.extra?.contactName },
    { title: '手机号', text: shop.extra?.contactMobile },
    { title: '地址', text: shop.address },
  ],
  [{ title: '经营模式', text: nameOfModel(shop.businessMode) }, ...papersOf(shop)],
];

/** The papers that the supplier has handed in; missing ones aren't listed. */
const papersOf = (shop: Partial<SupplierShop>): Row[] => {
  // The identity card is listed only with both sides: with the front alone, the list stays empty
  // and the row drops out.
  const { identificationFrontUrl: front, identificationBackUrl: back } = shop;
  // Attachments come as one text with commas: 'a,,b' gives a and b. Splitting an empty text gives
  // one empty piece, which `filter(Boolean)` removes, so no blank picture is drawn.
  const rows: Row[] = [
    { title: '品牌公司营业执照', pictures: listOf(shop.businessLicenseUrl) },
    { title: '公司名称', text: shop.companyName },
    { title: '社会统一信用代码', text: shop.tin },
    { title: '品牌注册证', pictures: listOf(shop.brandCertificateUrl) },
    { title: '身份证', pictures: front && back ? [front, back] : [] },
    { title: '一般纳税人资格证', pictures: listOf(shop.taxpayerCertificateUrl) },
    { title: '附件', pictures: (shop.attachmentUrl ?? '').split(',').filter(Boolean) },
  ];
  // An empty list has length 0 and so counts as missing, just like an empty text.
  return rows.filter(({ text, pictures }) => text || pictures?.length);
};

/**
 * Gives an empty list for a missing or empty address, which is what lets `papersOf` drop the row.
 */
const listOf = (url: string | undefined) => (url ? [url] : []);

async function loadShop() {
  // The reload must be awaited before the store is read, or the page would get the shop from
  // before it.
  const isTold = await store.reload('supplierShop');
  const shop = store.get('supplierShop');
  // A reload without success is an error only if the store has no shop either; otherwise the page
  // shows the one it already holds.
  if (!isTold && !shop) throw new Error(NO_ANSWER);
  return shop;
}

/** The supplier's brand and papers. Only the platform's staff can change them. */
export default function SupplierBrandInfo() {
  const shop = useRecord(loadShop, []);
  // The address of the picture in the viewer, or undefined while it is closed. There is one
  // address for the whole page, so the two sides of an identity card are viewed one at a time.
  const [shown, setShown] = useState<string>();
  return (
    <>
      <RecordPage title="品牌商信息" record={shop} contentStyle={styles.content}>
        {(found) => (
          <>
            {profileOf(found).map((rows) => (
              <View key={rows[0]?.title} style={styles.white}>
                {rows.map((row) => (
                  <ProfileRow key={row.title} row={row} onShow={setShown} />
                ))}
              </View>
            ))}
            <Text style={styles.note}>如需编辑品牌信息，请联系客服协助</Text>
            <Pressable
              accessibilityRole="button"
              hitSlop={8}
              onPress={() => call(settings.servicePhone)}
              style={({ pressed }) => [styles.service, pressed && styles.pressed]}
            >
              <Icon type="action-service-icon" size={18} color={themes.$brand_color} />
              <Text style={styles.serviceText}>联系客服</Text>
            </Pressable>
          </>
        )}
      </RecordPage>
      {shown ? (
        <ImageViewerModal imageUrls={[{ url: shown }]} onCancel={() => setShown(undefined)} />
      ) : null}
    </>
  );
}

type RowProps = { row: Row; onShow: (url: string) => void };

/**
 * The title of the row is also part of each picture's spoken label, as the pictures have no text
 * of their own. A row without text keeps its title and shows an empty value.
 */
const ProfileRow = ({ row: { title, text, pictures }, onShow }: RowProps) => (
  <View style={styles.row}>
    <Text style={styles.title}>{title}</Text>
    {pictures ? (
      <View style={styles.pictures}>
        {pictures.map((url) => (
          <Pressable
            key={url}
            accessibilityRole="button"
            accessibilityLabel={`查看${title}`}
            onPress={() => onShow(url)}
          >
            <SafeImage source={{ uri: url }} resizeMode="cover" style={styles.picture} />
          </Pressable>
        ))}
      </View>
    ) : (
      <Text style={styles.text}>{text}</Text>
    )}
  </View>
);

/**
 * The widest title and text add up to 115% of the row. The title doesn't shrink, so a long text
 * gives way and wraps beside it.
 */
const styles = createStyle({
  white: { backgroundColor: '$white' },
  content: { rowGap: 12, paddingTop: 12, paddingBottom: 24 },
  row: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 12,
    marginLeft: 16,
    paddingVertical: 10,
    paddingRight: 16,
    borderBottomWidth: 0.5,
    borderColor: '$line',
  },
  title: { flexShrink: 0, maxWidth: '45%', fontSize: 14, lineHeight: 20, color: '$inkFaint' },
  text: { flexShrink: 1, maxWidth: '70%', fontSize: 14, lineHeight: 20, color: '$ink' },
  pictures: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  picture: { width: 53, height: 53, borderRadius: 4 },
  note: { marginTop: 12, fontSize: 12, lineHeight: 18, textAlign: 'center', color: '$inkFaint' },
  service: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', columnGap: 6 },
  serviceText: { fontSize: 14, lineHeight: 20, color: '$brand_color' },
  pressed: { opacity: 0.6 },
});
