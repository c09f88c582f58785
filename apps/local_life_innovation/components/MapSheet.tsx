import {openLink} from '@library/common/links';
import {isIOS} from '@library/common/platformUtils';
import {useOpenSheet} from '@library/core/navigation';
import {ActionSheet, Toast} from 'vantel';

export type Destination = {name: string; lat: number | string; lon: number | string};

/** Escapes only the characters that would end the name within the address, so that plain names stay as they are. */
const safe = (name: string) => name.replace(/[%&#+|]/g, encodeURIComponent);

const mapApps = [
  {
    text: '百度地图',
    linkTo: ({name, lat, lon}: Destination) =>
      `baidumap://map/direction?destination=name:${safe(name)}|latlng:${lat},${lon}&mode=transit&coord_type=gcj02&src=thirdapp.navi.pellumo.ostrel_app#Intent;scheme=bdapp;package=com.baidu.BaiduMap;end`,
  },
  {
    text: '高德地图',
    linkTo: ({name, lat, lon}: Destination) =>
      `${isIOS ? 'iosamap://path' : 'androidamap://route'}?sourceApplication=appname&dev=0&m=0&t=1&dlon=${lon}&dlat=${lat}&dname=${safe(name)}`,
  },
];

async function open({text, linkTo}: (typeof mapApps)[number], place: Destination) {
  if (!(await openLink(linkTo(place)))) Toast.info({content: `请先安装${text}app！`, duration: 1000});
}

export type MapSheetProps = {visible: boolean; destination: Destination; onClose: () => void};

/**
 * Opens the way to a place in one of the phone's map apps. The sheet stays open, because the chosen app may not be
 * installed.
 */
export function MapSheet({visible, destination, onClose}: MapSheetProps) {
  useOpenSheet(visible, onClose);
  return (
    <ActionSheet
      visible={visible}
      options={mapApps}
      cancelText="取消"
      onCancel={onClose}
      onMaskPress={onClose}
      onChange={(_text, _at, app) => void open(app, destination)}
    />
  );
}
