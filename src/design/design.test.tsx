import { screen, waitFor } from '@testing-library/react-native';
import { NavigationService } from '@/kernel/navigation';
import { openScreen, renderInApp, startPlatform } from '../../tests/support/platform';
import { pressButton } from '../../tests/support/steps';
import { Busy } from './Busy';
import { HomeProvider } from './home';

test('an article that is not there is told from one that could not be loaded', async () => {
  const platform = await startPlatform();
  const view = await openScreen('Article', { articleId: 999_999 });
  expect(await screen.findByText('这篇文章不存在或已下架')).toBeTruthy();
  expect(screen.queryByText('重新加载')).toBeNull();
  view.unmount();

  platform.switches.failing['/api/misc/articles-center/article/query'] = 500;
  await openScreen('Article', { articleId: 28 });
  expect(await screen.findByText('重新加载')).toBeTruthy();
});

test('a missing page of the home can be listed again, and a refusal is told', async () => {
  const platform = await startPlatform('certified shop');
  await renderInApp(
    <HomeProvider value={{ path: '/index' }}>
      <Busy />
    </HomeProvider>,
  );
  const listed = () => platform.log.filter(({ path }) => path === '/api/design/page/list').length;
  await waitFor(() => expect(listed()).toBe(1));
  platform.switches.failing['/api/design/page/list'] = 500;
  pressButton('刷新页面');
  expect(await screen.findByText('页面刷新失败，请稍后重试')).toBeTruthy();
  expect(listed()).toBe(2);
});

test('elsewhere a missing page names the causes and leads home or to the update', async () => {
  await startPlatform();
  await renderInApp(<Busy />);
  expect(screen.getByText(/页面不在您认证的商城里/)).toBeTruthy();
  const navigate = jest.spyOn(NavigationService, 'navigate').mockReturnValue();
  const replace = jest.spyOn(NavigationService, 'replace').mockReturnValue();
  pressButton('检测更新');
  expect(navigate).toHaveBeenCalledWith('About');
  pressButton('前往首页');
  expect(replace).toHaveBeenCalledWith('MainForBusiness', { screen: 'HomeBusiness' });
});
