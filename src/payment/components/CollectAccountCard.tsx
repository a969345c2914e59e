/*
 * Loads the account by itself and shows it as three rows of text, each with a copy button once it
 * has a value, followed by the codes as small pictures. A tap on a code opens the viewer at that
 * picture. The labels are drawn from the start, so the card keeps its shape while the answer is on
 * its way.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { SafeImage } from '@/components/picture/SafeImage';
import { copyAndTell } from '@/components/text/copyAndTell';
import { createStyle, whiteCard } from '@/components/theme';
import { ImageViewerModal } from '@/components/upload/ImageViewerModal';
import { useRecord } from '@/kernel/useRecord';
import { getOfflinePay } from '../api';

/** The bank account to which the buyer transfers the money, with buttons to copy it. */
export function CollectAccountCard() {
  // Account and loading together decide what is shown. While loading, the values are blank;
  // without an account after that, the retry line appears. An empty answer therefore ends the same
  // way as a failed request.
  const { value: account, loading, reload } = useRecord(getOfflinePay, []);
  // The index of the enlarged code, or undefined while the viewer is closed. It is compared with
  // undefined below because 0, the first code, is falsy.
  const [opened, setOpened] = useState<number>();
  const codes = account?.paymentImages ?? [];
  // The label is at once the key of its row, part of the copy button's spoken name and the test
  // for bold type, so a new wording for the account number has to be changed in both places. Codes
  // are keyed by their address, which therefore has to differ from one to the next.
  return (
    <View style={styles.card}>
      {[
        ['收款账户户名', account?.username],
        ['开户行', account?.bankName],
        ['账号', account?.bankCardNo],
      ].map(([label, text]) => (
        <View key={label} style={styles.row}>
          <View style={styles.texts}>
            <Text style={styles.label}>{label}</Text>
            <Text selectable style={[styles.text, label === '账号' && styles.number]}>
              {text}
            </Text>
          </View>
          {text ? (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={`复制${label}`}
              hitSlop={8}
              style={styles.copy}
              onPress={() => copyAndTell(text)}
            >
              <Text style={styles.copyText}>复制</Text>
            </Pressable>
          ) : null}
        </View>
      ))}
      {account || loading ? null : (
        <Pressable accessibilityRole="button" style={styles.reload} onPress={reload}>
          <Text style={styles.copyText}>收款账户加载失败，点击重试</Text>
        </Pressable>
      )}
      {codes.length || loading ? (
        <>
          <Text style={[styles.label, styles.codesLabel]}>收款码（点击放大图片）</Text>
          <View style={styles.codes}>
            {codes.map((url, place) => (
              <Pressable
                key={url}
                accessibilityRole="button"
                accessibilityLabel={`查看收款码 ${place + 1}`}
                onPress={() => setOpened(place)}
              >
                <SafeImage source={url} style={styles.code} />
              </Pressable>
            ))}
          </View>
        </>
      ) : null}
      {opened === undefined ? null : (
        <ImageViewerModal
          imageUrls={codes.map((url) => ({ url }))}
          index={opened}
          onCancel={() => setOpened(undefined)}
        />
      )}
    </View>
  );
}

/**
 * The minimum heights hold the room while loading. A blank value is as high as one line of text,
 * 22, and the codes area is as high as one row of pictures with its padding: 8 + 70 + 8 = 86.
 */
const styles = createStyle({
  card: { ...whiteCard, paddingHorizontal: 16, paddingVertical: 8 },
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 10 },
  texts: { flex: 1 },
  label: { fontSize: 13, lineHeight: 18, color: '$gray' },
  text: { minHeight: 22, marginTop: 4, fontSize: 15, lineHeight: 22, color: '$colorText' },
  number: { fontWeight: 'bold' },
  copy: {
    marginLeft: 12,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: '$primaryColor',
  },
  copyText: { fontSize: 13, lineHeight: 26, color: '$primaryColor' },
  reload: { alignItems: 'center', paddingVertical: 8 },
  codesLabel: { marginTop: 8 },
  codes: {
    minHeight: 86,
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: 12,
    paddingVertical: 8,
  },
  code: { width: 70, height: 70, borderRadius: 4 },
});
