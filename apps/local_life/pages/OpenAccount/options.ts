import {settings} from '../../settings';

type Options = readonly {readonly label: string; readonly value: string}[];

export const PERSON = '2';
export const COMPANY = '1';

export const subjectTypes = [
  {label: '个人', value: PERSON},
  {label: '公司', value: COMPANY},
];

const certificateTypes: Readonly<Record<string, Options>> = {
  [COMPANY]: [
    {value: '1', label: '企业营业执照统一信用代码'},
    {value: '2', label: '企业营业执照注册号'},
    {value: '3', label: '个体工商户营业执照统一信用代码'},
    {value: '4', label: '个体工商户营业执照注册号'},
    {value: '5', label: '事业单位法人登记证书编号'},
    {value: '6', label: '统一社会信用代码证书编号'},
    {value: '7', label: '民办非企业单位登记证书编号'},
    {value: '8', label: '组织机构代码证号'},
    {value: '9', label: '香港商业登记证号码'},
    {value: '10', label: '香港公司注册证书编号'},
    {value: '11', label: '律师事务所执业证书号'},
    {value: '12', label: '社会团体法人登记证书编号'},
    {value: '13', label: '民办学校办学许可证号'},
    {value: '14', label: '外国（地区）企业常驻代表机构登记证号'},
    {value: '16', label: '澳门商业登记证明'},
    {value: '17', label: '台湾公司登记证书统一编号'},
    {value: '15', label: '其他编号'},
  ],
  [PERSON]: [
    {value: '116', label: '身份证号'},
    {value: '117', label: '护照号'},
    {value: '118', label: '港澳/台湾居民往来大陆通行证号码'},
    {value: '119', label: '律师执业证书编号'},
  ],
};
export const certificatesOf = (subject: string): Options => certificateTypes[subject] ?? [];
export const firstCertificateOf = (subject: string) => certificatesOf(subject)[0]?.value ?? '';

export const customerTypes: Options = [
  {value: '11', label: 'KA直客'},
  {value: '16', label: '内部客户'},
  {value: '17', label: 'LA直客'},
  {value: '18', label: 'SMB直客'},
  {value: '51', label: 'SMB直客'},
];
export const USUAL_CUSTOMER = '18';

export const marketingAreas: Options = settings.marketingAreas.map(([code, label]) => ({
  label,
  value: String(code),
}));
