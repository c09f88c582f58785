import {onSessionEnd} from '@library/core/userReset';
import {RNWaterMark} from '@platform/screen/waterMark';

const look = {
  horizontal_apace: '200',
  vertical_space: '220',
  rotation: '-0.04',
  font_size: '16',
  color: '#0b34333B',
};

/** Shows the user's id as a watermark on all screens. */
export function showWaterMark(employeeId: number) {
  RNWaterMark.markWithName(String(employeeId), look);
  RNWaterMark.showWaterMark();
}

onSessionEnd(() => RNWaterMark.hideWaterMark());
