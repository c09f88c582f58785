import appEventBus from '@library/core/eventBus';
import {MaterialRow as Cards} from '@library/shared/learning';
import {useRef} from 'react';
import {collectSearchResultPress} from '../tracking';
import type {MaterialItem} from './materialApi';

/** The column, keyword and index of a row, for reports. */
export type RowPlace = {menuCode: string; name: string; keyword: string; index: number};

/** A row of two learning materials; a press opens one. */
export function MaterialRow({data, place}: {data: readonly MaterialItem[]; place: RowPlace}) {
  const {menuCode, name, keyword, index} = place;
  const presses = useRef(new Map<string, number>());
  const press = ({id, title}: MaterialItem) => {
    const count = (presses.current.get(id) ?? 0) + 1;
    presses.current.set(id, count);
    void collectSearchResultPress({searchText: keyword, name: id, channel: name, index, count, title, id});
    appEventBus.appNavigate({
      appKey: 'marketing_service',
      routeName: 'MaterialDetail',
      params: {currentName: 'OstrelSearch', id, menuCode},
    });
  };
  return <Cards data={data} onPress={press} />;
}
