import {GeoManager} from '@library/common/location';
import {
  createAppNavigator,
  getCurrentRoute,
  navActions,
  navigationReducers,
  PageContext,
} from '@library/core/navigation';
import {context, storeFactory} from '@library/core/store';
import {act, render, screen} from '@testing-library/react';
import {Provider} from 'react-redux';
import {type DialogOptions, Dialog} from 'vantel';
import {expect, it, vi} from 'vitest';
import {BusinessLineType, materialApi, type MaterialQrContent} from '../../api';
import type {MaterialPages} from '../../routes';
import {ScanPage} from './ScanPage';

const camera = vi.hoisted(() => ({read: (_code: {text: string}) => {}}));
vi.mock('@library/components/ScanComponent', () => ({
  ScanComponent({onScanCodeRead}: {onScanCodeRead: typeof camera.read}) {
    camera.read = onScanCodeRead;
    return null;
  },
}));

const material: MaterialQrContent = {
  materialId: '710001',
  materialTypeName: '桌贴',
  businessLine: BusinessLineType.INNOVATION,
  latitude: '39.9',
  longitude: '116.4',
};

function open(params: Exclude<MaterialPages['ScanPage'], void>, scanned: MaterialQrContent = material) {
  const host = storeFactory(navigationReducers);
  const page = getCurrentRoute((host.getState() as {nav: never}).nav);
  const parse = vi.spyOn(materialApi, 'getParseQrCodeContent').mockResolvedValue(scanned);
  const callback = vi.fn();
  render(
    <Provider store={host} context={context}>
      <PageContext value={{...page, params: {...params, callback}}}>
        <ScanPage />
      </PageContext>
    </Provider>,
  );
  return {parse, callback};
}
const scan = (text = 'MT-710001') => act(async () => camera.read({text}));
/** Where the phone is, one search after the other; a missing latitude is a refusal. */
const standAt = (...latitudes: (number | undefined)[]) =>
  vi.spyOn(GeoManager, 'fetchLocation').mockImplementation(async answer => {
    const latitude = latitudes.length > 1 ? latitudes.shift() : latitudes[0];
    if (latitude) answer({data: {latitude, longitude: 116.4} as never});
    else answer({}, {code: 12});
  });

it('looks again for a phone that it could not find, and measures anew who walks up to the shop', async () => {
  standAt(undefined, undefined, 39.92, 39.905);
  const notices: unknown[] = [];
  vi.spyOn(Dialog, 'alert').mockImplementation(notice => {
    const {content, onOk} = notice as DialogOptions;
    onOk?.();
    return notices.push(content);
  });
  const {callback} = open({mode: 'self_enter_shop'});
  await scan();
  await scan();
  expect(notices).toEqual([
    expect.stringContaining('定位异常'),
    '无法核对门店距离',
    '当前定位距离门店过远，请在门店1000米内扫描',
  ]);
  expect(callback).not.toHaveBeenCalled();
  await scan();
  expect(callback.mock.calls).toEqual([[material]]);
});

it('measures nothing for somebody else, and hands on one material only', async () => {
  standAt(undefined);
  const {parse, callback} = open({mode: 'helper_enter_shop'});
  await scan('  ');
  await scan();
  await scan('MT-710002');
  expect(callback).toHaveBeenCalledOnce();
  expect(parse.mock.calls).toEqual([['MT-710001']]);
});

it('waits with the sign-in for a user who was on another page when the answer came', async () => {
  standAt(undefined);
  let answer: (scanned: MaterialQrContent) => void = () => {};
  vi.spyOn(materialApi, 'getParseQrCodeContent').mockImplementation(
    () => new Promise(resolve => (answer = resolve)),
  );
  const pages = {ScanPage, Other: () => null, MaterialSignIn: () => '物料入店'};
  const Navigator = createAppNavigator(pages as never, 'ScanPage' as never);
  const host = storeFactory(navigationReducers);
  render(
    <Provider store={host} context={context}>
      <Navigator />
    </Provider>,
  );
  await scan();
  act(() => void host.dispatch(navActions.navigate({routeName: 'Other'} as never)));
  await act(async () => answer(material));
  expect(screen.queryByText('物料入店')).toBeNull();
  act(() => void host.dispatch(navActions.navigateBack(-1)));
  await screen.findByText('物料入店');
});
