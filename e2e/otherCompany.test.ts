import {expect, it} from 'vitest';
import {otherCompany} from '../sandbox/otherCompany';
import {takePhone} from './phone';

const phone = takePhone({company: otherCompany, homeCards: true});

it('signs in, shows the home page and signs a visit where the back ends have other paths and codes', async () => {
  const context = phone.page.context();
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({latitude: 39.916527, longitude: 116.397128});
  await phone.start();
  await phone.signIn('wang.fang');
  await phone.seeIn('预警指标', '余额预警');
  await phone.open({appKey: 'ka', routeName: 'CheckManage'});
  await phone.text('新建拜访').click();
  await phone.see('北京市东城区文华街1号');
  await phone.text('拜访类型').click();
  await phone.text('客户').click();
  await phone.text('拜访对象').click();
  await phone.text('美妆客户02').click();
  await phone.see('美妆客户02');
  await phone.text('服务内容').click();
  await phone.text('方案讲解').click();
  await phone.text('确认').click();
  await phone.text('确定').click();
  await phone.see('签到成功');
  await phone.see('客户：美妆客户02');
});

it('shows pictures of a visit whose ids stand in the middle of their paths there', async () => {
  await phone.start(1000043);
  await phone.see('首页');
  await phone.open({
    appKey: 'signin',
    routeName: 'SigninDetail',
    params: {businessType: 'BD', activityId: 4_280_111},
  });
  await phone.see('海棠面馆');
  await expect
    .poll(() => phone.asked('/original').map(({path, status}) => `${path} ${status}`))
    .toEqual(['/prod/portal/pictures/front/original 200', '/prod/portal/pictures/inside/original 200']);
});
