import { Dimensions } from 'react-native';
import type { CustomView, PageLayout } from '@/device/oneKeyLogin';
import { SafeTopInset } from '@/kernel/constants';
import { envConfigsMap, environments } from '@/kernel/environment';
import { isIOS } from '@/kernel/platform';

const { width, height } = Dimensions.get('window');
const isBeforeXs = isIOS && SafeTopInset <= 20;

const GREY = -6710887;
const BLACK = -16777216;
const WHITE = -1;
const NAV = 16769762;

const privacyColor = [GREY, -10066330];

/** The links to the agreements. They are always those of the production site. */
function agreementLinks() {
  const { id } = environments.find((environment) => environment.default) ?? { id: 'production' };
  const { url, registrationId, privacyId } = envConfigsMap[id];
  return {
    registration: `${url}/article/${registrationId}?buttons=false&navBarHidden=1`,
    privacy: `${url}/article/${privacyId}?buttons=false&title=隐私政策`,
  };
}

/** The layout of the SDK's login page. Its pictures are in the native app package. */
export function androidLoginLayout(): PageLayout {
  const { registration, privacy } = agreementLinks();
  return {
    backgroundImage: 'longin_all_bg',
    statusBarHidden: false,
    statusBarMode: 'dark',
    navHidden: false,
    navColor: NAV,
    navTitle: '',
    navTitleSize: 16,
    navTitleColor: WHITE,
    navReturnHidden: false,
    navReturnImage: 'ic_jverification_close',
    navReturnX: 2,
    navReturnY: 4,
    navReturnW: 8,
    navReturnH: 8,
    logoHidden: false,
    logoImage: 'ic_jverification_logo',
    logoY: 30,
    numberSize: 32,
    numberColor: BLACK,
    numberY: 60,
    sloganHidden: false,
    sloganTextSize: 13,
    sloganTextColor: GREY,
    sloganY: 75,
    loginBtnText: '本机号码一键登录',
    loginBtnTextSize: 20,
    loginBtnHeight: 15,
    loginBtnTextColor: WHITE,
    loginBtnOffsetY: 90,
    loginBtnImageSelector: 'jverificaiton_login_btn_selector',
    privacyColor,
    privacyNameAndUrlBeanList: [
      { name: '注册协议', url: registration, beforeName: '、' },
      { name: '隐私政策', url: privacy, beforeName: '和' },
    ],
    privacyText: ['登录即同意', '并使用本机号码登录'],
    privacyTextSize: 13,
    privacyTextGravityMode: 'center',
    privacyBookSymbolEnable: true,
    privacyOffsetX: 10,
    privacyOffsetY: 10,
    privacyCheckboxHidden: false,
    privacyCheckEnable: false,
    privacyCheckedImage: 'checkbox_selected',
    privacyUncheckedImage: 'checkbox_unselected',
    privacyCheckboxSize: 15,
    privacyWebNavColor: BLACK,
    privacyWebNavTitle: '服务条款',
    privacyWebNavTitleSize: 16,
    privacyWebNavTitleColor: WHITE,
    privacyWebNavReturnImage: 'close',
  };
}

/** The layout for binding the number to a social account, on every platform. */
export const bindLayout = (): PageLayout => ({
  ...androidLoginLayout(),
  loginBtnText: '本机号码一键绑定',
  privacyNameAndUrlBeanList: [
    { name: '《注册协议》', url: agreementLinks().registration, beforeName: '和' },
  ],
});

/** Positions are offsets from the middle, with width and height. */
export function iosLoginLayout(): PageLayout {
  const { registration, privacy } = agreementLinks();
  const y = (withButton: number, withNotch: number) => (isBeforeXs ? withButton : withNotch);
  return {
    backgroundImage: 'longin_all_bg',
    statusBarHidden: false,
    statusBarMode: 'dark',
    navHidden: false,
    navColor: NAV,
    navTitle: '统一登录认证',
    navTitleSize: 16,
    navTitleColor: NAV,
    navReturnImage: 'ic_jverification_close',
    logoImage: 'ic_jverification_logo',
    logoConstraints: [0, y(-230, -300), 90, 90],
    numberConstraints: [0, y(-130, -200), 200, 34],
    numberSize: 32,
    sloganConstraints: [0, y(-100, -170), 200, 14],
    sloganTextSize: 13,
    sloganTextColor: GREY,
    privacyConstraints: [12, y(-30, -100), 320, 60],
    checkViewConstraints: [-165, y(-53, -123), 21, 21],
    logBtnConstraints: [0, y(10, -40), width - 68, 48],
    loginBtnText: '本机号码一键登录',
    loginBtnTextSize: 17,
    loginBtnNormalImage: 'loginBtn_Hig',
    loginBtnDisabledImage: 'loginBtn_Dis',
    loginBtnSelectedImage: 'loginBtn_Hig',
    privacyCheckEnable: false,
    privacyOne: ['注册协议', registration],
    privacyTwo: ['隐私政策', privacy],
    privacyColor,
    privacyText: ['登录即同意', '、', '和', '并使用本机号码登录'],
    privacyTextSize: 13,
    privacyTextGravityMode: 'center',
    privacyBookSymbolEnable: true,
    privacyCheckedImage: 'checkbox_selected',
    privacyUncheckedImage: 'checkbox_unselected',
  };
}

/** The button that leaves the SDK's page. It is a view of the app that the page embeds. */
export const customViews: CustomView[] = [
  {
    customViewName: 'OneKeyExtendsView',
    customViewPoint: [width / 2 - 50, height / 2 + (isBeforeXs ? 50 : -50), 100, 25],
  },
];
