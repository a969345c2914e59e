/*
 * Shows the proof of a bank transfer either as a form or read-only, depending on the voucher's
 * state. In `commit` the pictures and the remark can be edited and the heading shows the rule for
 * uploads; in other states the pictures are locked and the saved remark is plain text. The two
 * inputs are tied to a form by the field names `pictures` and `remark`, so no values pass through
 * this component. Pressing the heading opens an example picture in either mode.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { PrimaryButton } from '@/components/button/PrimaryButton';
import { Field } from '@/components/form/Field';
import { TextInputField } from '@/components/form/TextInputField';
import { KitModal } from '@/components/overlay/KitModal';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle, whiteCard } from '@/components/theme';
import { PictureField } from '@/components/upload/PictureField';
import type { Voucher } from '../lib/voucher';
import { OfflineDemoPng, TeamAchivementWenhaoBlack } from '../pictures';

/** The pictures that prove a bank transfer, and the buyer's note. */
export function VoucherCard({ voucher: { state, buyerRemark } }: { voucher: Voucher }) {
  // The heading sets it; the modal's own closing and the button below the example both clear it.
  const [showsExample, setShowsExample] = useState(false);
  // A refused voucher, whose state is `edit`, is read-only here too. The flag switches the red
  // star, the upload rule, the picture field and the remark together, so they can't disagree. The
  // limit of three stands both in the rule's text and in `max`, and must be changed in both; the
  // minimum of one picture is only told in the text, not passed to the field.
  const isForm = state === 'commit';
  return (
    <View style={styles.card}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="付款凭证和补充说明，查看示例"
        style={styles.heading}
        onPress={() => setShowsExample(true)}
      >
        <Text style={styles.headingText}>
          {isForm ? <Text style={styles.red}>* </Text> : null}
          付款凭证和补充说明
        </Text>
        {isForm ? (
          <>
            <CachedImage source={TeamAchivementWenhaoBlack} style={styles.question} />
            <Text style={styles.rule}>
              (至少上传<Text style={styles.red}>1</Text>张，最多上传3张）
            </Text>
          </>
        ) : null}
      </Pressable>
      <Field name="pictures">
        <PictureField max={3} size={70} limit={30} disabled={!isForm} />
      </Field>
      {isForm ? (
        <Field name="remark">
          <TextInputField multiline placeholder="请输入补充说明(选填)" style={styles.remark} />
        </Field>
      ) : (
        <Text style={styles.remarkText}>{`补充说明：${buyerRemark ?? ''}`}</Text>
      )}
      <KitModal
        maskClosable
        visible={showsExample}
        accessibilityLabel="凭证示例"
        style={styles.example}
        bodyStyle={styles.exampleBody}
        onClose={() => setShowsExample(false)}
      >
        <CachedImage source={OfflineDemoPng} style={styles.examplePicture} />
        <PrimaryButton
          title="我知道了"
          style={styles.known}
          onPress={() => setShowsExample(false)}
        />
      </KitModal>
    </View>
  );
}

/**
 * `whiteCard` is spread first so that the padding given here wins. The example picture is 260 wide
 * and has 20 of padding on each side, 300 in all, which fits the modal's 320.
 */
const styles = createStyle({
  card: { ...whiteCard, padding: 16 },
  heading: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', marginBottom: 16 },
  headingText: { fontSize: 15, lineHeight: 22, fontWeight: '600', color: '$colorText' },
  red: { color: '$primaryColor' },
  question: { width: 16, height: 16, marginHorizontal: 4 },
  rule: { fontSize: 12, lineHeight: 20, color: '$gray' },
  remark: {
    height: 84,
    marginTop: 16,
    paddingVertical: 12,
    paddingHorizontal: 12,
    borderRadius: 4,
    fontSize: 14,
    lineHeight: 20,
    textAlignVertical: 'top',
    backgroundColor: '$colorBackground',
  },
  remarkText: { marginTop: 16, fontSize: 14, lineHeight: 20, color: '$gray' },
  example: { width: 320, maxHeight: '80%' },
  exampleBody: { alignItems: 'center', padding: 20 },
  examplePicture: { width: 260, height: 470 },
  known: { width: '100%', marginTop: 16 },
});
