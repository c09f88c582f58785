import {AnalysisPage} from '../../components/webPage/AnalysisPage';
import {settings} from '../../settings';

/** A guide to brand management: a document of the office messenger, which gets no session. */
export const BrandTips = () => (
  <AnalysisPage title="品牌数据操作指引" uri={settings.brandGuide} isForeign header="always" />
);
