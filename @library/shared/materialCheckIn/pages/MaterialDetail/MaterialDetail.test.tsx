import {startHost} from '@library/core/navigation/host.sample';
import {localServices} from '@library/shared/localLife';
import {act, screen} from '@testing-library/react';
import {it, vi} from 'vitest';
import {materialApi} from '../../api';
import {MaterialDetail} from './MaterialDetail';

it('shows the material that was still being signed in when the shop was opened', async () => {
  const signs: object[] = [];
  vi.spyOn(localServices, 'send').mockImplementation(async ({path}, fields): Promise<any> => {
    if (path === '/materials/sale/sign') signs.push({...fields, materials: [{materialTypeName: '桌贴'}]});
    return {data: {poiName: '海棠火锅', signRecordList: [...signs]}};
  });
  const {next} = startHost({Home: () => null, MaterialDetail});
  await next('MaterialDetail', {id: 1});
  await screen.findByText('暂无数据');
  const sign = {imgIdList: [], materialIds: [1], address: '', lat: 1, lon: 1};
  await act(async () => void (await materialApi.postSignInMaterials(sign)));
  await screen.findByText(/桌贴/);
});
