/*
 * Checks the addresses of resized pictures, what the picture components show when a source is
 * missing, broken or replaced, and how a carousel reports its pages. Nothing is really loaded or
 * laid out here: the tests fire the load, error, layout and scroll events themselves, then read
 * the props of the rendered views or the calls of a mock.
 */
import { act, fireEvent, render } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { Image as NativeImage, PixelRatio, ScrollView, StyleSheet, Text } from 'react-native';
import { ControlCarousel } from '@/components/list/ControlCarousel';
import { pictures } from '@/images';
import { AutoHeightImage } from './AutoSizeImage';
import { AvatarImage } from './AvatarImage';
import { buildImageUrl, getCdnUrl, pxtoNum, thumbUrl } from './imageUrl';
import { PosterImage } from './PosterImage';
import { ProductImage } from './ProductImage';

beforeEach(() => {
  // Sizes in the expected addresses are points times three: 96 becomes 288. Setting it before each
  // test also undoes the 2.75 that one of them uses.
  jest.spyOn(PixelRatio, 'get').mockReturnValue(3);
});

// The fields keep the order of the request, so height before width gives "h_30,w_60". The
// parameter is joined with "?", with "&" after an existing query, and with nothing where the
// address already ends in "?".
test.each([
  [{ src: '' }, ''],
  [{ src: 'data:image/png;base64,AA', width: 10 }, 'data:image/png;base64,AA'],
  [{ src: 'a.png' }, 'a.png'],
  [
    { src: 'a.png', width: 96, height: 96, type: 'webp' },
    'a.png?x-oss-process=image/resize,w_288,h_288/format,webp',
  ],
  [{ src: 'a.png', height: 10, width: 20 }, 'a.png?x-oss-process=image/resize,h_30,w_60'],
  [{ src: 'a.png?v=2', width: 100 }, 'a.png?v=2&x-oss-process=image/resize,w_300'],
  [{ src: 'a.png?', width: 96 }, 'a.png?x-oss-process=image/resize,w_288'],
  [{ src: 'a.png', type: 'webp' }, 'a.png?x-oss-process=image/format,webp'],
  [
    { src: 'a.png', mode: 'fill', width: 1, convertCdnPath: (src: string) => `cdn/${src}` },
    'cdn/a.png?x-oss-process=image/resize,m_fill,w_3',
  ],
] as const)('%j asks the picture store for %s', (request, url) => {
  expect(buildImageUrl(request)).toBe(url);
});

test('sizes become whole pixels', () => {
  // 37 points times 2.75 are 101.75 pixels, which round to 102.
  jest.spyOn(PixelRatio, 'get').mockReturnValue(2.75);
  expect(buildImageUrl({ src: 'a.png', width: 37 })).toContain('w_102');
});

test('a GIF keeps its movement, everything else becomes webp', () => {
  expect(getCdnUrl('a.GIF', 10, 10)).toBe('a.GIF?x-oss-process=image/resize,w_30,h_30');
  expect(getCdnUrl('a.gif?x=1', 10, 10)).toContain('/format,webp');
  expect(thumbUrl({ src: 'a.png' })).toContain('w_288,h_288/format,webp');
});

test('a pixel text gives its number', () => {
  // `toEqual` takes NaN as equal to NaN, which `===` would not.
  expect([pxtoNum('12px'), pxtoNum('0px'), pxtoNum('12')]).toEqual([12, 0, Number.NaN]);
});

const imageOf = (view: ReturnType<typeof render>) => view.UNSAFE_getByType(Image);
const sourceOf = (view: ReturnType<typeof render>) => imageOf(view).props.source as unknown;
const styleOf = (view: ReturnType<typeof render>) => StyleSheet.flatten(imageOf(view).props.style);

test('a broken picture gives way to its default, and the next one gets its chance', () => {
  const view = render(<ProductImage src="broken.png" />);
  expect(sourceOf(view)).toContain('broken.png');
  fireEvent(imageOf(view), 'error', { error: 'not found' });
  expect(sourceOf(view)).toBe(pictures['not-found']);
  // The same component gets a new source, so a failure must count for the address that failed and
  // not for the component.
  view.rerender(<ProductImage src="whole.png" />);
  expect(sourceOf(view)).toContain('whole.png');
});

test('the call that logs somebody in is no picture', () => {
  const call = 'https://m.xiaohe.example/api/user/web/buyer/sign-up/token?token=x';
  expect(sourceOf(render(<AvatarImage src={call} />))).toBe(pictures.userLogo);
  // `PosterImage` draws with React Native's own `Image`, so `imageOf`, which looks for the one of
  // expo-image, would not find it.
  const poster = render(<PosterImage source={call} />).UNSAFE_getByType(NativeImage);
  expect(poster.props.source.uri).toBeUndefined();
});

test('goods cards of different sizes can share one copy of a picture', () => {
  const view = render(<ProductImage src="a.png" useResize resizeWidth={120} resizeHeight={120} />);
  // 120 points times three. The resize fields count only where `isAndroid` is true, so this
  // expectation depends on the platform the tests run as.
  expect(sourceOf(view)).toContain('w_360,h_360');
  // The view keeps its default 96 points: only the requested copy has the other size.
  expect(view.toJSON()).toHaveStyle({ width: 96, height: 96 });
});

test('without a picture of their own people get the common one', () => {
  expect(sourceOf(render(<AvatarImage src="" />))).toBe(pictures.userLogo);
});

test('a banner is as high as its proportions make it, also after its picture changed', () => {
  const view = render(<AutoHeightImage uri="a.png" width={300} />);
  // The height follows from the loaded size: 300 × 200 / 600 is 100 for the first picture, and 300
  // × 600 / 600 is 300 for the second. Proportions kept from the first would give 100 again.
  const load = (width: number, height: number) =>
    fireEvent(imageOf(view), 'load', { source: { width, height } });
  load(600, 200);
  expect(styleOf(view)).toMatchObject({ width: 300, height: 100 });
  view.rerender(<AutoHeightImage uri="b.png" width={300} />);
  load(600, 600);
  expect(styleOf(view)).toMatchObject({ height: 300 });
});

describe('the carousel', () => {
  const WIDTH = 300;
  const pages = ['一', '二', '三'].map((text) => <Text key={text}>{text}</Text>);
  const show = (props: object = {}) => {
    const afterChange = jest.fn();
    const view = render(
      <ControlCarousel {...props} afterChange={afterChange}>
        {pages}
      </ControlCarousel>,
    );
    const layout = { nativeEvent: { layout: { width: WIDTH, height: 100 } } };
    // No layout takes place in a test, so the carousel is told its width by hand; `turnTo` counts
    // its offsets in the same width.
    fireEvent(view.UNSAFE_getByType(ScrollView).parent?.parent ?? view.root, 'layout', layout);
    const turnTo = (slide: number) => {
      const scroll = { nativeEvent: { contentOffset: { x: slide * WIDTH, y: 0 } } };
      fireEvent(view.UNSAFE_getByType(ScrollView), 'scroll', scroll);
      // The page is reported after a pause in scrolling, so the clock has to move on before a test
      // looks at `afterChange`.
      act(() => jest.advanceTimersByTime(200));
    };
    return { view, afterChange, turnTo };
  };

  // `turnTo` moves the clock by hand, which works only with fake timers; the real ones come back
  // after each test for the sake of the others.
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  test('runs in a circle: copies of the outer pages stand around the others', () => {
    const { view, afterChange, turnTo } = show({ infinite: true });
    const texts = view.UNSAFE_getAllByType(Text).map(({ props }) => props.children);
    // Five slides for three pages: slide 0 is a copy of the last page and slide 4 one of the
    // first. Turning to them therefore reports pages 2 and 0.
    expect(texts).toEqual(['三', '一', '二', '三', '一']);
    turnTo(0);
    expect(afterChange).toHaveBeenLastCalledWith(2, {});
    turnTo(4);
    expect(afterChange).toHaveBeenLastCalledWith(0, {});
  });

  test('tells of a page only once it has come to rest', () => {
    const { afterChange, turnTo } = show();
    // 120 of 300 points, still nearer to the first page, so there is no change to tell of.
    turnTo(0.4);
    expect(afterChange).not.toHaveBeenCalled();
    turnTo(1);
    expect(afterChange).toHaveBeenCalledTimes(1);
  });
});
