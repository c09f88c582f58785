import type {CaseProps} from '../../../../tools/gallery/case';
import {VisitStatisticsHeader} from './VisitStatisticsHeader';

const ids = [1000011, 1000012, 1000013, 1000014, 1000015];

export const teams = ({log}: CaseProps) => (
  <>
    {[0, 4, 5].map(count => (
      <VisitStatisticsHeader
        key={count}
        data={{signInIds: ids.slice(0, count), signInNum: count, totalNum: count === 0 ? 0 : 5}}
        gotoNotCheckDetail={() => log('gotoNotCheckDetail')}
      />
    ))}
  </>
);
