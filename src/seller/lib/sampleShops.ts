export type SampleShop = { title: string; address: string; detail: string };

export const sampleArea = ['浙江省', '杭州市', '西湖区'];

const street = (name: string, ...shops: [title: string, number: number, detail: string][]) =>
  shops.map(([title, number, detail]) => ({ title, address: `${name}${number}号`, detail }));

/** An example of a directory of shops. None of them exists. */
export const sampleShops: SampleShop[] = [
  ...street(
    '文三路',
    ['邻里鲜便利店', 128, '休闲零食 饮料冲调 日用百货'],
    ['老周烟酒副食', 206, '酒水 休闲零食 粮油调味'],
    ['好滋味食品店', 317, '糕点饼干 方便速食'],
    ['小巷口超市', 52, '日用百货 纸品清洁 饮料冲调'],
  ),
  ...street(
    '古墩路',
    ['万家惠生活超市', 88, '粮油调味 生鲜冷冻 日用百货'],
    ['阳光早餐铺', 165, '乳品烘焙 方便速食'],
    ['金穗粮油店', 290, '粮油调味 南北干货'],
    ['乐购乐便利店', 401, '饮料冲调 休闲零食'],
  ),
  ...street(
    '天目山路',
    ['青禾果蔬超市', 33, '水果蔬菜 生鲜冷冻'],
    ['四季平价超市', 176, '日用百货 个人护理 纸品清洁'],
    ['茶语小铺', 219, '茶叶 冲调饮品'],
    ['宝贝母婴坊', 258, '婴童食品 个人护理'],
  ),
  ...street(
    '莫干山路',
    ['大杨副食批发部', 71, '酒水 饮料冲调 粮油调味'],
    ['喜洋洋便利店', 140, '休闲零食 乳品烘焙'],
    ['顺意日用品店', 233, '日用百货 纸品清洁'],
    ['江南土特产行', 350, '南北干货 茶叶'],
  ),
  ...street(
    '教工路',
    ['学府文具百货', 19, '文具玩具 日用百货'],
    ['速达便利店', 84, '方便速食 饮料冲调'],
    ['康乐食品超市', 112, '休闲零食 糕点饼干 乳品烘焙'],
    ['百姓粮油副食', 187, '粮油调味 酒水'],
  ),
];
