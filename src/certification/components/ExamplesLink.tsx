/*
 * Opens a dialog from a small link and shows in it, for each kind of picture, an example with the
 * rules it should meet. The texts sit in a constant list which the dialog maps over, so another
 * example needs only another entry. Whether the dialog is open is the only state.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { KitModal } from '@/components/overlay/KitModal';
import { SafeImage } from '@/components/picture/SafeImage';
import { createStyle } from '@/components/theme';
import { licenceExample, shopFrontExample } from '../pictures';

/**
 * Titles serve as React keys, as do the rules within an entry, so each has to be unique in its
 * list.
 */
const EXAMPLES = [
  {
    title: '营业执照示例',
    uri: licenceExample,
    heading: '营业执照照片要求',
    rules: ['1、照片要求清晰，所有文字可轻松阅读；', '2、照片包含全本，无遮挡、无裁切。'],
  },
  {
    title: '门头照示例',
    uri: shopFrontExample,
    heading: '门头照要求',
    rules: ['1、照片清晰，可看清门店招牌文字；', '2、全照，包含整块招牌及店面落地大门。'],
  },
] as const;

/** Shows how the pictures of a certification should look. */
export function ExamplesLink() {
  const [isOpen, setOpen] = useState(false);
  // Used by the footer's button and by the dialog's own closing, including a tap on the mask.
  const close = () => setOpen(false);
  return (
    <>
      <Pressable accessibilityRole="button" hitSlop={8} onPress={() => setOpen(true)}>
        <Text style={styles.link}>查看示例</Text>
      </Pressable>
      <KitModal
        transparent
        maskClosable
        visible={isOpen}
        accessibilityLabel="照片示例"
        onClose={close}
        bodyStyle={styles.body}
        footer={[{ text: '我知道了', onPress: close }]}
      >
        {EXAMPLES.map(({ title, uri, heading, rules }) => (
          <View key={title} style={styles.example}>
            <Text style={styles.title}>{title}</Text>
            <SafeImage source={{ uri }} style={styles.picture} />
            <Text style={styles.title}>{heading}</Text>
            {rules.map((rule) => (
              <Text key={rule} style={styles.rule}>
                {rule}
              </Text>
            ))}
          </View>
        ))}
      </KitModal>
    </>
  );
}

/**
 * The picture needs a width and a height here, since React Native gives an image loaded from a uri
 * no size of its own.
 */
const styles = createStyle({
  link: { fontSize: 14, color: '$primaryColor' },
  body: { padding: 16 },
  example: { rowGap: 8, marginBottom: 16 },
  title: { fontSize: 15, lineHeight: 21, fontWeight: '600', color: '$ink' },
  picture: { width: 240, height: 168, alignSelf: 'center' },
  rule: { fontSize: 13, lineHeight: 18, color: '$inkSoft' },
});
