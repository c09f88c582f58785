import {tellFailure} from '@library/shared/http';
import {usePageInFront} from '@library/core/navigation';
import {useOneAtATime} from '@library/shared/data';
import {useWorkToast} from '@library/shared/ui';
import {useState} from 'react';
import {generalApi, type RoiResult} from '../../app/api';
import {saleCoreCollector} from '../../events';
import {type Figures, profitRateOf, requestOf} from './inputs';

const {collectROICalculatorSubmit} = saleCoreCollector.reporters({
  collectROICalculatorSubmit: {source: 'ROI 计算器', func_type: 'ROI_Calculator_Submit', ext_info: {}},
});

/** The service calculates. What it answers goes with the page. */
export function useCalculation() {
  const [result, setResult] = useState<RoiResult>({});
  const {check: isInFront} = usePageInFront();
  const during = useWorkToast();

  const [calculate, isCalculating] = useOneAtATime(async (figures: Figures) => {
    try {
      const {data} = await during('计算中', generalApi.getROICalculation(requestOf(figures)));
      collectROICalculatorSubmit();
      setResult({product_profit_rate: profitRateOf(figures), ...data});
    } catch (error) {
      console.log('ROICalculator', error);
      setResult({});
      if (isInFront()) tellFailure(error);
    }
  });
  return {result, calculate, isCalculating};
}
