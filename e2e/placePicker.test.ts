import {it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();

/** What a micro-app does to have a place chosen; the name of the chosen one is shown. */
const openPicker = (params: object) =>
  phone.page.evaluate(async given => {
    const [{default: appEventBus}, {Toast}] = await Promise.all([
      hostModule('@library/core/eventBus'),
      hostModule('vantel'),
    ]);
    const confirm = ({name}: {name: string}) => void Toast.show({content: `选了${name}`, duration: 0});
    appEventBus.appNavigate({appKey: 'ostrel_app', routeName: 'OstrelMapPOI', params: {...given, confirm}});
  }, params);

const row = (name: string) => phone.page.getByRole('button', {name});

it('offers the places around the user, and takes only those within the radius', async () => {
  const context = phone.page.context();
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({latitude: 39.916527, longitude: 116.397128});
  await phone.start(1000001);
  await phone.seeTab('首页');
  await openPicker({radius: 500});
  await phone.see('选择地址');
  await phone.see('全部（22）');
  await phone.see('20米');

  await row('金桥面馆').click();
  await phone.see('您选择的详细地址不存在，请重新选择！');
  await phone.page.getByText('确定').click();

  const search = phone.page.getByPlaceholder('请输入查询地标关键字');
  await search.fill('长青书店');
  await search.press('Enter');
  await phone.see('全部（1）');
  await phone.see('620米');
  await row('长青书店').click();
  await phone.see('请选择500米之内的地点');

  await search.fill('');
  await search.press('Enter');
  await row('晨光面馆').click();
  await phone.see('选了晨光面馆');
  await phone.seeTab('首页');
});
