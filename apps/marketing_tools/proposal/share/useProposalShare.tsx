import {errorReport} from '@library/common/monitoring';
import {usePageInFront} from '@library/core/navigation';
import {useOneAtATime} from '@library/shared/data';
import {call} from '@library/shared/http';
import {showing, useCapture} from '@library/shared/share';
import {ModalLoading} from '@library/shared/ui';
import {useState} from 'react';
import {Toast} from 'vantel';
import {proposalEvents} from '../../analytics/proposalEvents';
import {API} from '../../api';
import type {Id} from '../../cases/model';
import {ProposalBanner} from '../ProposalBanner';
import {ProposalShareSheet, type SharedProposal} from './ProposalShareSheet';

type Content = Pick<SharedProposal, 'companyName' | 'adviser' | 'pictures'>;

/** Lets the user share the proposal that a page shows. Draw `shareView` there. */
export function useProposalShare(askForId: () => Promise<Id>, content: Content) {
  const {take, stage} = useCapture();
  const {isInFront, check} = usePageInFront();
  const [isPreparing, setPreparing] = useState(false);
  const [proposal, setProposal] = useState<SharedProposal>();
  const [isOpen, setOpen] = useState(false);

  /** Whoever opens the proposal by a link sees this picture first. */
  const prepare = async (): Promise<SharedProposal | undefined> => {
    const gastrelProposalId = await askForId();
    proposalEvents.collectShareProposalToWechatForToolkit(gastrelProposalId);
    if (proposal) return proposal;
    const {companyName, adviser} = content;
    const banner = await take(
      <ProposalBanner companyName={companyName} employeeName={adviser.employeeName} />,
      {format: 'png', quality: 1},
    );
    if (!banner) return undefined;
    const file = {uri: banner, type: 'image/png', name: `banner${Date.now()}`};
    const stored = await call(API.uploadProposalBanner, {file, proposalId: gastrelProposalId});
    return {...content, gastrelProposalId, proposalBannerImg: stored?.imgUrl};
  };

  const fail = (error: unknown) => {
    errorReport(error, {position: 'Marketing_tools_ProposalShare', report_only: '1'});
    setOpen(false);
    setProposal(undefined);
    if (check()) Toast.error('分享信息加载失败，请重试');
  };
  const [share] = useOneAtATime(async () => {
    try {
      const ready = await showing(setPreparing, prepare());
      setProposal(ready);
      setOpen(!!ready && check());
    } catch (error) {
      fail(error);
    }
  });

  const shareView = (
    <>
      {stage}
      <ModalLoading visible={isPreparing && isInFront} text="加载中..." />
      {proposal && (
        <ProposalShareSheet
          proposal={proposal}
          visible={isOpen}
          onClose={() => setOpen(false)}
          onFail={fail}
        />
      )}
    </>
  );
  return {share, shareView};
}
