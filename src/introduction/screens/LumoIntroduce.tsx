import { useEffect, useState } from 'react';
import { ScrollView, useWindowDimensions } from 'react-native';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { createStyle, themes } from '@/components/theme';
import { LongPicture } from '@/design/LongPicture';
import { type Introduction, introductions } from '@/domain/introductions/introductions';
import { SIBLING_PRODUCTS } from '@/domain/introductions/siblingProducts';
import type { ScreenProps } from '@/kernel/routes';
import { BrandCard } from '../components/BrandCard';
import { IntroductionActions } from '../components/IntroductionActions';

/** How long the picture is shown alone, before the section below it. */
const PAUSE = 1000;

const known = [...Object.values(introductions), ...SIBLING_PRODUCTS];

/** A long picture about what the title names, with buttons below it. */
export default function LumoIntroduce({ route }: ScreenProps<'LumoIntroduce'>) {
  const { title = '', imgUrl: given } = route.params;
  const introduction = given ? { title, imgUrl: given } : introductionOf(title);
  return <IntroductionPage {...introduction} />;
}

/** An unknown title shows the introduction of the platform. */
const introductionOf = (title: string): Introduction =>
  known.find((each) => each.title === title) ?? introductions.product;

function IntroductionPage({ title, imgUrl }: Introduction) {
  const [isShown, setShown] = useState(false);
  return (
    <SafePage bottomColor={themes.$white} style={styles.page}>
      <Header title={title} />
      <ScrollView tabIndex={0} contentContainerStyle={styles.content}>
        <LongPicture imgUrl={imgUrl} onShown={() => setShown(true)} />
        {isShown && title === introductions.product.title ? <BrandSection /> : null}
      </ScrollView>
      <IntroductionActions title={title} />
    </SafePage>
  );
}

function BrandSection() {
  const { width } = useWindowDimensions();
  const [isDue, setDue] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setDue(true), PAUSE);
    return () => clearTimeout(timer);
  }, []);
  return isDue ? <BrandCard tileWidth={(width - 24) / 2} /> : null;
}

const styles = createStyle({
  page: { backgroundColor: '$white' },
  content: { flexGrow: 1 },
});
