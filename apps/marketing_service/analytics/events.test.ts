import {AnalyticsCollector, VeskToastHelper} from '@library/common/analytics';
import {userInstance} from '@library/common/session';
import {expect, it, vi} from 'vitest';
import {learningEvents} from './events';

it('tells of a share and of a view with what is known of the material, as the user who is signed in', () => {
  // As far as the host knows, no page is in front.
  VeskToastHelper.setCurrentRouteName('');
  const config = vi.spyOn(AnalyticsCollector.prototype, 'config');
  const collect = vi.spyOn(AnalyticsCollector.prototype, 'collectEvent').mockImplementation(() => {});
  userInstance.setInfo({employeeId: 1000011, employeeName: '王芳'}, false);
  const material = {materialId: 310000, materialTitle: '晨光美妆投放复盘', type: 2};

  learningEvents.collectShareTirrel({...material, topicId: 7});
  learningEvents.collectMaterialDetail({...material, menuCode: 'menu.discover1.yxbd'});
  learningEvents.collectVideoFullscreenClick({materialId: 310000, isFullScreen: false});
  learningEvents.collectSearchKeywordClick({
    currentName: 'SearchViewMore',
    isSearchMorePage: true,
    keyword: '复盘',
  });

  const {type: _type, ...told} = material;
  const events = collect.mock.calls.map(([name, event]) => [name, event?.params]);
  expect(events).toMatchObject([
    [
      'func_operation',
      {
        source_page: 'MaterialDetail',
        func_type: 'Tirrel',
        func_type_id: 'FO0049007',
        current_page_id: 'PF0069',
        ext_info: {...told, topicId: 7},
      },
    ],
    [
      'page_flow',
      {
        current_page: 'MaterialDetail',
        func_type: '进入素材详情页',
        current_page_id: 'PF0069',
        ext_info: {...told, materialType: 2, menuCode: 'menu.discover1.yxbd'},
      },
    ],
    ['func_operation', {func_type_id: 'PF0069001', ext_info: {materialId: 310000, screenType: '竖屏'}}],
    [
      'func_operation',
      {source_page: 'SearchViewMore', func_type_id: 'FO0080001', ext_info: {keyword: '复盘'}},
    ],
  ]);
  expect(config).toHaveBeenLastCalledWith({userId: 1000011, userName: '王芳'});
});
