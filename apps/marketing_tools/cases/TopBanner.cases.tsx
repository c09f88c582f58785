import type {CaseProps} from '../../../tools/gallery/case';
import {TopBanner} from './TopBanner';

const text = '找到8条原生案例，点击查看 >>';

export const link = ({log}: CaseProps) => <TopBanner text={text} onPress={() => log('onPress')} />;
export const withCross = ({log}: CaseProps) => (
  <TopBanner text={text} onPress={() => log('onPress')} onCancel={() => log('onCancel')} />
);
