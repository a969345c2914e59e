import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Field } from '@/components/form/Field';
import { createStyle } from '@/components/theme';
import { PictureField } from '@/components/upload/PictureField';

type Props = {
  /** The caption of the shop's picture. */
  photoTitle: string;
  isLicenceNeeded?: boolean;
  /** Gets all pictures of the licence after each change. */
  onLicence: (urls: string[]) => unknown;
  /** How many pictures the licence may have: some shops have sent several. */
  licenceCount?: number;
};

/** The pictures of a shop's papers: the fields `licence` and `shopPhoto` of their form. */
export const PaperPictures = ({
  photoTitle,
  isLicenceNeeded,
  onLicence,
  licenceCount = 1,
}: Props) => (
  <View style={styles.pictures}>
    <Photo title="营业执照" isNeeded={isLicenceNeeded}>
      <Field name="licence">
        {({ value, onChange }) => (
          <PictureField
            value={value}
            max={licenceCount}
            limit={30}
            size={120}
            onChange={(urls: string[]) => {
              onChange(urls);
              onLicence(urls);
            }}
          />
        )}
      </Field>
    </Photo>
    <Photo title={photoTitle}>
      <Field name="shopPhoto">
        <PictureField limit={30} size={120} />
      </Field>
    </Photo>
  </View>
);

type PhotoProps = { title: string; isNeeded?: boolean; children: ReactNode };

const Photo = ({ title, isNeeded, children }: PhotoProps) => (
  <View style={styles.photo}>
    {children}
    <Text style={styles.caption}>
      {isNeeded && <Text style={styles.mark}>* </Text>}
      {title}
    </Text>
  </View>
);

const styles = createStyle({
  pictures: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    paddingVertical: 16,
    backgroundColor: '$white',
  },
  photo: { alignItems: 'center', rowGap: 8 },
  caption: { fontSize: 14, color: '#333333' },
  mark: { color: '$primaryColor' },
});
