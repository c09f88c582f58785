import {Container} from '@library/components';
import {createNavigator} from '../untyped';

createNavigator('ka', {
  DailyAnalysisTab: () => <Container title="日常分析" useHeader />,
  SelfDailyAnalysisTab: () => <Container title="自助分析" useHeader />,
});
