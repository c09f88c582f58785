import type {BusinessCard} from '../api';

export const businessCard = (card: Partial<BusinessCard> = {}): BusinessCard => ({
  employeeId: 1000011,
  employeeName: '王芳',
  employeeType: 0,
  position: '销售经理',
  company: 'Veltrane',
  email: 'wang.fang@pellumo.example',
  mobilePhone: '13801000011',
  weixinNo: 'wx1000011',
  weixinQrCode: 'code-1',
  profilePicture: '',
  businessCardType: 'STYLE_TWO',
  workingYears: '3年',
  businessType: 1,
  ...card,
});
