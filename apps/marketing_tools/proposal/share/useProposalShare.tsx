import {errorReport} from '@library/common/monitoring';
import type {Id} from '@library/core/id';
import {usePageInFront} from '@library/core/navigation';
import {useOneAtATime} from '@library/shared/data';
import {call} from '@library/shared/http';
import {useCapture, useWaiting} from '@library/shared/share';
import {useState} from 'react';
import {Toast} from 'vantel';
import {proposalEvents} from '../../analytics/proposalEvents';
import {API} from '../../api';
import {ProposalBanner} from '../ProposalBanner';
import {ProposalShareSheet, type SharedProposal} from './ProposalShareSheet';

type Content = Pick<SharedProposal, 'companyName' | 'adviser' | 'pictures'>;

/** A failure with a text of its own, for the user. */
class BannerFailure extends Error {}
const bannerFailure = (text: string) => (cause: unknown) => {
  throw new BannerFailure(text, {cause});
};

/** Lets the user share the proposal of a page. Draw `shareView` above the page's content. */
export function useProposalShare(askForId: () => Promise<Id>, content: Content) {
  const {take, stage} = useCapture();
  const {check} = usePageInFront();
  const {wait, sign} = useWaiting('加载中...');
  const [proposal, setProposal] = useState<SharedProposal>();
  const [isOpen, setOpen] = useState(false);

  /** Makes the banner, which is the first picture of the shared proposal. */
  const prepare = async (): Promise<SharedProposal | undefined> => {
    const gastrelProposalId = await askForId();
    proposalEvents.collectShareProposalToWechatForToolkit(gastrelProposalId);
    if (proposal) return proposal;
    const {companyName, adviser} = content;
    const banner = await take(
      <ProposalBanner companyName={companyName} employeeName={adviser.employeeName} />,
      {format: 'png', quality: 1},
    ).catch(bannerFailure('封面展示不完整，请重试'));
    if (!banner) return undefined;
    const file = {uri: banner, type: 'image/png', name: `poster${Date.now()}`};
    const stored = await call(API.uploadProposalBanner, {file, proposalId: gastrelProposalId}).catch(
      bannerFailure('上传封面失败, 请重试'),
    );
    return {...content, gastrelProposalId, proposalBannerImg: stored?.imgUrl};
  };

  const fail = (error: unknown) => {
    const [text, cause] =
      error instanceof BannerFailure ? [error.message, error.cause] : ['分享信息加载失败，请重试', error];
    errorReport(cause, {position: 'Marketing_tools_ProposalShare', report_only: '1'});
    setOpen(false);
    setProposal(undefined);
    if (check()) Toast.error(text);
  };
  const [share] = useOneAtATime(async () => {
    try {
      const ready = await wait(prepare());
      if (!ready) return;
      setProposal(ready);
      setOpen(true);
    } catch (error) {
      fail(error);
    }
  });

  const shareView = (
    <>
      {stage}
      {proposal && (
        <ProposalShareSheet
          proposal={proposal}
          visible={isOpen}
          onClose={() => setOpen(false)}
          onFail={fail}
        />
      )}
      {sign}
    </>
  );
  return {share, shareView};
}
