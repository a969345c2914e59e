/*
 * Draws an optional full-page picture and, over it, a see-through header with white title and back
 * icon.
 */
import type { ReactNode } from 'react';
import { Header } from '@/components/page/Header';
import { SafeImage } from '@/components/picture/SafeImage';
import { createStyle } from '@/components/theme';

type Props = {
  title: string;
  /** The picture behind the whole page. */
  ground?: string;
  rightContent?: ReactNode;
};

/** The header of a page with a background picture. */
export const DealHeader = ({ title, ground, rightContent }: Props) => (
  <>
    {ground ? <SafeImage source={ground} resizeMode="stretch" style={styles.ground} /> : null}
    <Header
      title={title}
      titleStyle={styles.title}
      headerStyle={styles.header}
      headerLeftIconColor="#fff"
      rightContent={rightContent}
    />
  </>
);

/**
 * The picture is positioned against the parent of the fragment, so the parent must span the page.
 * It is rendered first, which keeps the header above it.
 */
const styles = createStyle({
  ground: { position: 'absolute', top: 0, bottom: 0, left: 0, right: 0 },
  header: { backgroundColor: 'transparent' },
  title: { color: '$white' },
});
