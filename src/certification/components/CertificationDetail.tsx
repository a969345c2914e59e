import { useState } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { SafeImage } from '@/components/picture/SafeImage';
import { createStyle } from '@/components/theme';
import { ImageViewerModal } from '@/components/upload/ImageViewerModal';
import type { Opened } from '../lib/submission';

/** A certification, to be read. */
export function CertificationDetail({ opened }: { opened: Opened }) {
  const { province, city, region, street } = opened.locations ?? {};
  const area = city ? [province, city, region, street].filter(Boolean).join('') : '';
  const [viewed, setViewed] = useState<{ urls: string[]; at: number }>();
  const photos = [
    { title: '营业执照', urls: opened.imagess ?? [] },
    { title: '门店照片', urls: opened.doorHeadPicture ? [opened.doorHeadPicture] : [] },
  ].map(({ title, urls }) => ({ title, urls: urls.filter(Boolean).map(withScheme) }));
  return (
    <SafePage>
      <Header title="认证详情" headerStyle={styles.header} />
      <ScrollView contentContainerStyle={styles.page}>
        <Row label="注册号码" value={opened.registerMobile} />
        <Text style={styles.band}>经营信息</Text>
        <Row label="营业执照号" value={opened.license} />
        {opened.licenseNameShow && <Row label="营业执照名称" value={opened.licenseNameShow} />}
        <Row label="法人代表" value={opened.contact} />
        <Text style={styles.band}>店铺信息</Text>
        <Row label="店铺名称" value={opened.shopName} />
        <Row label="店铺地址" value={area + (opened.address ?? '')} />
        <Row label="联系电话" value={opened.tel} />
        {photos.map(
          ({ title, urls }) =>
            urls.length > 0 && (
              <View key={title} style={styles.photos}>
                <Text style={styles.label}>{title}</Text>
                {urls.map((uri, at) => (
                  <Pressable
                    key={uri}
                    accessibilityRole="button"
                    accessibilityLabel={title}
                    onPress={() => setViewed({ urls, at })}
                  >
                    <SafeImage source={{ uri }} style={styles.photo} />
                  </Pressable>
                ))}
              </View>
            ),
        )}
      </ScrollView>
      {viewed && (
        <ImageViewerModal
          imageUrls={viewed.urls.map((url) => ({ url }))}
          index={viewed.at}
          onCancel={() => setViewed(undefined)}
        />
      )}
    </SafePage>
  );
}

const withScheme = (url: string) => (url.startsWith('http') ? url : `https:${url}`);

const Row = ({ label, value }: { label: string; value: string | undefined }) => (
  <View style={styles.row}>
    <Text style={styles.label}>{label}</Text>
    <Text style={styles.value} numberOfLines={4}>
      {value}
    </Text>
  </View>
);

const styles = createStyle({
  header: { backgroundColor: '$white' },
  page: { paddingBottom: 24 },
  band: { paddingHorizontal: 16, paddingVertical: 10, fontSize: 14, color: '$inkFaint' },
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    columnGap: 16,
    padding: 16,
    borderBottomWidth: 0.5,
    borderBottomColor: '#F0F0F0',
    backgroundColor: '$white',
  },
  label: { fontSize: 14, lineHeight: 20, color: '$inkSoft' },
  value: { flex: 1, fontSize: 14, lineHeight: 20, textAlign: 'right', color: '$ink' },
  photos: { marginTop: 12, padding: 16, rowGap: 12, backgroundColor: '$white' },
  photo: { width: 300, height: 200, alignSelf: 'center' },
});
