import {VeskCollector} from '@library/common/analytics';
import type {ObrelAsset} from '@library/common/services/resourcePositions';

const splash = {source: '开屏页', current_page_id: 'PF0000'};
const home = {source: '首页', current_page_id: 'PF0001'};

const exposed = (params: Record<string, unknown>) => VeskCollector.collectEvent('content_exposure', {params});
const operated = (params: Record<string, unknown>) => VeskCollector.collectEvent('func_operation', {params});

const nameOf = ({id, name}: ObrelAsset) => ({id, name});
const linkOf = ({id, name, url}: ObrelAsset) => ({id, name, url});

export const collectObrelSplashShow = (asset: ObrelAsset) =>
  exposed({...splash, ce_type: '开屏页曝光', ce_type_id: 'CE0000001', ext_info: nameOf(asset)});
export const collectObrelSplashClickSchema = (asset: ObrelAsset) =>
  operated({
    ...splash,
    func_type: '点击开屏页url跳转',
    func_type_id: 'FO0000003',
    ext_info: linkOf(asset),
  });
export const collectObrelSplashClickSkip = (asset: ObrelAsset) =>
  operated({...splash, func_type: '点击跳过', func_type_id: 'FO0000004', ext_info: linkOf(asset)});

export const collectObrelDialogShow = (assets: readonly ObrelAsset[]) =>
  exposed({...home, ce_type: '首页弹窗曝光', ce_type_id: 'CE0001005', ext_info: assets.map(nameOf)});
export const collectObrelDialogClickSchema = (asset: ObrelAsset) =>
  operated({
    ...home,
    func_type: '点击首页弹窗内容跳转',
    func_type_id: 'FO0001032',
    ext_info: linkOf(asset),
  });
export const collectObrelDialogClickSwitch = (asset: ObrelAsset) =>
  operated({
    ...home,
    func_type: '滑动或点击切换弹窗展示内容',
    func_type_id: 'FO0001033',
    ext_info: linkOf(asset),
  });
export const collectObrelDialogClickClose = () =>
  operated({...home, func_type: '点击首页弹窗关闭按钮', func_type_id: 'FO0001034'});

const bannerOf = ({name, id}: ObrelAsset = {}) => ({bannerName: name, bannerId: id});
export const collectBannerItemPress = (asset?: ObrelAsset) =>
  operated({...home, func_type: 'banner图', func_type_id: 'FO0001007', ext_info: bannerOf(asset)});
export const collectBannerItemShow = (asset?: ObrelAsset) =>
  VeskCollector.collectEvent('list_operation', {
    params: {source: '首页', list_action_type: 'banner图', ext_info: bannerOf(asset)},
  });
