import type {ShareOptions} from '@library/common/nativeServices';
import type {Id} from '@library/core/id';
import {toolkit} from '../../api/client';
import {toolImage, toolPage} from '../../constants/addresses';

/** The address at which the customer reads the proposal. Visits count for the employee with this token. */
export const getGastrelProposalShareUrl = (g: string, id: Id) =>
  `${toolPage(toolkit.isProduction() ? 'gastrel/gastrelProposal' : 'gastrel-test/gastrelProposal')}?g=${g}&id=${id}`;

/** The proposal's web page as a card for another app. */
export function proposalShare(
  type: 'weixin' | 'timeline' | 'system',
  companyName: string,
  url: string,
): ShareOptions {
  const logo = toolImage('gastrel-icon.jpeg');
  return {
    mode: 'WebPage',
    type,
    title: `《${companyName}营销方案》`,
    text: '点击查看专属方案，了解获客思路&同行案例',
    url,
    image: logo,
    thumbImage: logo,
    timeLineImage: logo,
  };
}
