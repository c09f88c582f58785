import {call, tellFailure} from '@library/shared/http';
import {useOneAtATime} from '@library/shared/data';
import {useWorkToast} from '@library/shared/ui';
import {useState} from 'react';
import {generalApi, type RoiResult} from '../../app/api';
import {saleCoreCollector} from '../../events';
import {type Figures, profitRateOf, requestOf} from './inputs';

const {collectROICalculatorSubmit} = saleCoreCollector.reporters({
  collectROICalculatorSubmit: {source: 'ROI 计算器', func_type: 'ROI_Calculator_Submit', ext_info: {}},
});

const nothing: RoiResult = {};

/** The back end calculates. A result stays until the next one, so that the user can compare them. */
export function useCalculation(figures: Figures) {
  const [result, setResult] = useState(nothing);
  const during = useWorkToast();

  const [calculate, isCalculating] = useOneAtATime(async () => {
    try {
      const found = await during('计算中', call(generalApi.getROICalculation, requestOf(figures)));
      collectROICalculatorSubmit();
      setResult({product_profit_rate: profitRateOf(figures), ...found});
    } catch (error) {
      console.log('ROICalculator', error);
      setResult(nothing);
      tellFailure(error);
    }
  });
  return {result, calculate, isCalculating};
}
