/** Groups into which a regional operator sorts his shops, to give them their own prices and offers. */
export const customerGroups = [
  { id: 16101, tagName: '重点客户' },
  { id: 16102, tagName: '社区店' },
  { id: 16103, tagName: '学校周边' },
  { id: 16104, tagName: '写字楼周边' },
  { id: 16105, tagName: '夜间营业' },
  { id: 16106, tagName: '冷链客户' },
  { id: 16107, tagName: '月结客户' },
  { id: 16108, tagName: '新开门店（90 天内，由业务员每周回访一次）' },
];
