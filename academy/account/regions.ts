/*
 * Turns a compact table of provinces, cities and space-separated districts into the nested tree of
 * ids, names and children that the address route returns. The tree is built once, when the module
 * loads, and later calls hand out that same tree.
 */
import type { Area } from '../shared/academy';

const provinces: [code: number, name: string, cities: Record<string, string>][] = [
  [11, '北京市', { 北京市: '东城区 西城区 朝阳区 海淀区 丰台区 通州区' }],
  [31, '上海市', { 上海市: '黄浦区 徐汇区 长宁区 静安区 浦东新区 闵行区' }],
  [
    44,
    '广东省',
    { 广州市: '越秀区 天河区 海珠区 番禺区', 深圳市: '福田区 南山区 罗湖区 宝安区', 佛山市: '禅城区 南海区 顺德区' },
  ],
  [
    32,
    '江苏省',
    { 南京市: '玄武区 秦淮区 鼓楼区 江宁区', 苏州市: '姑苏区 吴中区 虎丘区 昆山市', 无锡市: '梁溪区 滨湖区 江阴市' },
  ],
  [
    33,
    '浙江省',
    { 杭州市: '上城区 拱墅区 西湖区 滨江区 余杭区', 宁波市: '海曙区 鄞州区 江北区', 绍兴市: '越城区 柯桥区 诸暨市' },
  ],
  [34, '安徽省', { 合肥市: '庐阳区 蜀山区 包河区', 亳州市: '谯城区 涡阳县 蒙城县', 黄山市: '屯溪区 徽州区 歙县' }],
  [51, '四川省', { 成都市: '锦江区 青羊区 武侯区 双流区', 绵阳市: '涪城区 游仙区 江油市', 乐山市: '市中区 峨眉山市' }],
  [42, '湖北省', { 武汉市: '江岸区 武昌区 洪山区 汉阳区', 黄冈市: '黄州区 蕲春县 麻城市' }],
  [37, '山东省', { 济南市: '历下区 市中区 历城区', 青岛市: '市南区 市北区 崂山区', 烟台市: '芝罘区 莱山区 蓬莱区' }],
  [61, '陕西省', { 西安市: '碑林区 雁塔区 未央区 长安区', 宝鸡市: '渭滨区 金台区 眉县' }],
  [
    53,
    '云南省',
    { 昆明市: '五华区 盘龙区 官渡区', 大理白族自治州: '大理市 剑川县', 文山壮族苗族自治州: '文山市 砚山县' },
  ],
  [64, '宁夏回族自治区', { 银川市: '兴庆区 金凤区 西夏区', 中卫市: '沙坡头区 中宁县' }],
];

const list = provinces.map(([code, name, cities]) => {
  const province = code * 10000;
  return {
    id: String(province),
    name,
    child: Object.entries(cities).map(([cityName, areas], index) => {
      // Ids follow from positions in the table: 广东省 is 440000, its second city 深圳市 is 440200, and
      // 南山区, the second district there, is 440200 + 1 + 2 = 440203. Reordering or inserting
      // entries therefore changes the ids after them.
      const city = province + (index + 1) * 100;
      return {
        id: String(city),
        name: cityName,
        child: areas.split(' ').map((areaName, area) => ({ id: String(city + area + 2), name: areaName })),
      };
    }),
  };
});

/** Provinces, cities and districts. */
export const regions: Area = academy => {
  academy.get('api/Address/getAreaList', () => ({ list }));
};
