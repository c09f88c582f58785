import {AnalysisPage} from '../../components/webPage/AnalysisPage';
import {settings} from '../../settings';

/** How brands are looked after: a document of the office messenger, which isn't told who reads it. */
export const BrandTips = () => (
  <AnalysisPage title="品牌数据操作指引" uri={settings.brandGuide} isForeign header="always" />
);
