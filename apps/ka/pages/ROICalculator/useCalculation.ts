import {tellFailure} from '@library/shared/http';
import {usePageInFront} from '@library/core/navigation';
import {useOneAtATime} from '@library/shared/data';
import {useWorkToast} from '@library/shared/ui';
import {useState} from 'react';
import {sameContent} from 'vantel/inner';
import {generalApi, type RoiResult} from '../../app/api';
import {saleCoreCollector} from '../../events';
import {type Figures, profitRateOf, requestOf} from './inputs';

const {collectROICalculatorSubmit} = saleCoreCollector.reporters({
  collectROICalculatorSubmit: {source: 'ROI 计算器', func_type: 'ROI_Calculator_Submit', ext_info: {}},
});

const nothing: RoiResult = {};

/** The back end calculates. Its answer holds only for the figures that it was sent. */
export function useCalculation(figures: Figures) {
  const [answer, setAnswer] = useState({request: requestOf(figures), result: nothing});
  const request = requestOf(figures);
  const {check: isInFront} = usePageInFront();
  const during = useWorkToast();

  const [calculate, isCalculating] = useOneAtATime(async () => {
    try {
      const {data} = await during('计算中', generalApi.getROICalculation(request));
      collectROICalculatorSubmit();
      setAnswer({request, result: {product_profit_rate: profitRateOf(figures), ...data}});
    } catch (error) {
      console.log('ROICalculator', error);
      setAnswer({request, result: nothing});
      if (isInFront()) tellFailure(error);
    }
  });
  const result = sameContent(answer.request, request) ? answer.result : nothing;
  return {result, calculate, isCalculating};
}
