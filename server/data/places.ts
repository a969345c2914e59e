/**
 * Parses a compact text table into one flat list of places when the module loads. The table is
 * keyed by district code, which every place carries as the string adcode, while operators hold
 * such a code as the number regionId.
 */
export type Place = {
  id: string;
  name: string;
  address: string;
  town: string;
  adcode: string;
  longitude: number;
  latitude: number;
};

/** Districts with their places: town, name, address, longitude and latitude. */
const districts: Record<string, string> = {
  330106: `
    西溪街道|天目山路小商品市场|天目山路 46 号|120.1598|30.2719
    西溪街道|庆丰新村|天目山路庆丰新村 12 幢|120.1571|30.2746
    西溪街道|求智巷便民超市|求智巷 3 号|120.1611|30.2702
    西溪街道|黄龙写字楼 A 座|杭大路 15 号|120.1539|30.2687
    北山街道|曙光新村|曙光路 120 号曙光新村|120.1422|30.2651
    翠苑街道|文三路数码大厦|文三路 398 号|120.1296|30.2773
    翠苑街道|翠苑三区|文一路翠苑三区 8 幢|120.1227|30.2867
    古荡街道|古荡菜市场|益乐路 33 号|120.1162|30.2778
    文新街道|骆家庄小区|文二西路骆家庄西苑|120.1004|30.2875
    留下街道|西溪小学|留和路 28 号|120.0497|30.2421`,
  110105: `
    建外街道|建国门外商务楼|建国门外大街 22 号|116.4436|39.9089
    建外街道|光华里小区|光华路光华里 5 号楼|116.4527|39.9133
    望京街道|望京西园三区|望京西路望京西园三区 305 号楼|116.4712|39.9988
    望京街道|望京写字楼 B 座|阜通东大街 6 号|116.4803|39.9951
    双井街道|双井社区超市|广渠路 31 号|116.4619|39.8934`,
  110108: `
    海淀街道|海淀图书城|海淀西大街 36 号|116.3077|39.9841
    海淀街道|稻香园小区|万泉河路稻香园南里 2 号楼|116.3012|39.9785
    燕园街道|燕园小学|颐和园路 5 号|116.3118|39.9906
    中关村街道|中关村写字楼 C 座|中关村大街 18 号|116.3161|39.9829`,
  510107: `
    玉林街道|玉林综合市场|玉林南路 9 号|104.0591|30.6318
    浆洗街街道|武侯祠便民超市|武侯祠大街 231 号|104.0481|30.6463`,
};

/**
 * Integer-like keys are iterated in ascending order, so 110105 comes first although 330106 is
 * written first. The outer trim keeps the blank first line from becoming a place.
 */
export const places: Place[] = Object.entries(districts).flatMap(([adcode, lines]) =>
  lines
    .trim()
    .split('\n')
    .map((line, at) => {
      const [town = '', name = '', address = '', longitude, latitude] = line.trim().split('|');
      const coordinates = { longitude: Number(longitude), latitude: Number(latitude) };
      // The index restarts in each district: the first line of 330106 gets B3301060. Inserting a
      // line shifts the ids after it.
      return { id: `B${adcode}${at}`, name, address, town, adcode, ...coordinates };
    }),
);
