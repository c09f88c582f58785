import {Container} from '@library/components';
import {usePageNavigation, useRouteParams} from '@library/core/navigation';
import {useRequest} from '@library/shared/data';
import {call, failureText} from '@library/shared/http';
import {LoadState} from '@library/shared/ui';
import {useEffect, useState} from 'react';
import {Toast} from 'vantel';
import {customerEvents} from '../../analytics/customerEvents';
import {CLUE_DETAIL, radarEvents} from '../../analytics/radarEvents';
import {API} from '../../api';
import {ClueInfo} from '../../customers/ClueInfo';
import {useContact} from '../../customers/contact/useContact';
import {useConversion} from '../../customers/convert/useConversion';
import {useCanConvert} from '../../customers/CustomerButtons';
import {type DetailAction, DetailFrame, type DetailTabs, detailTabs} from '../../customers/DetailFrame';
import {FollowUpList} from '../../customers/followUps/FollowUpList';
import type {ToolkitClue} from '../../customers/types';
import {markStale, prepareContact} from '../../store/customers';
import {TrackTimeline} from '../../tracks/TrackTimeline';
import {ClueSummary} from './ClueSummary';

/** A visitor, before he has become an opportunity. */
export function ClueDetail() {
  const [{defaultTab = 0, ...params}] = useState(useRouteParams<'marketing_tools', 'ClueDetail'>());
  // A link brings a text.
  const clueId = Number(params.clueId);
  const {navigateNext, navigateReplace} = usePageNavigation<'marketing_tools'>();
  const {
    data: clue,
    loading,
    error,
    reload,
  } = useRequest<ToolkitClue | undefined>({
    request: signal => call(API.getClueDetail, {clueId}, {signal}),
    defaultData: undefined,
    trigger: [clueId],
    keepData: true,
    onError: failure => Toast.error(failureText(failure)),
  });
  useEffect(() => void prepareContact(), []);
  const canConvert = useCanConvert(clue?.clueBelongingStatus);
  const {contact, contactSheets} = useContact();

  const loadAnew = () => void reload({isSilent: true});
  const edit = (type: 'clue' | 'combine') =>
    navigateNext({
      routeName: 'CustomerInfoEdit',
      params: {
        clueId,
        type,
        refresh() {
          loadAnew();
          markStale('radar', 'opportunities', 'clues');
        },
      },
    });
  const {showBusinessPrompt, conversionDialog} = useConversion({
    source: CLUE_DETAIL,
    onStart: radarEvents.collectClickBusinessInClueDetail,
    correctInfo: () => edit('combine'),
    openOpportunity: opportunityId =>
      navigateReplace({routeName: 'OpportunityDetail', params: {opportunityId}}),
    onConverted: loadAnew,
  });

  if (!clue) {
    return (
      <Container title="线索详情">
        <LoadState
          isLoading={loading}
          hasFailed={!loading}
          failedText={failureText(error)}
          retryText="重新加载"
          onRetry={() => void reload()}
        />
      </Container>
    );
  }

  const {clueName, clueAvatar, clueContactInfos} = clue;
  const tabs: DetailTabs = {
    客户信息: <ClueInfo clueObj={clue} />,
    互动记录: <TrackTimeline of={{clueId}} />,
    跟进记录: <FollowUpList of={{clueId}} />,
  };
  const actions: DetailAction[] = [
    {
      label: '添加跟进',
      icon: 'path',
      onPress: () =>
        navigateNext({routeName: 'AddingRecord', params: {type: 'clue', clueId, clueName, clueAvatar}}),
    },
    {
      label: '联系客户',
      icon: 'speech',
      onPress() {
        radarEvents.collectContactInClueDetail(clueId);
        contact({
          name: clueName,
          phones: clueContactInfos,
          onChosen: kind => radarEvents.collectInClueDetail(kind, clueId),
        });
      },
    },
  ];
  if (canConvert) {
    actions.push({label: '置为商机', icon: 'building', onPress: () => showBusinessPrompt(clue)});
  }
  return (
    <DetailFrame
      title="线索详情"
      onEdit={() => edit('clue')}
      summary={<ClueSummary clue={clue} />}
      firstTab={detailTabs.find((tab, at) => tab === defaultTab || at === Number(defaultTab))}
      tabs={tabs}
      onTabChange={(from, to) => customerEvents.collectTabChange(CLUE_DETAIL, from, to)}
      actions={actions}
    >
      {contactSheets}
      {conversionDialog}
    </DetailFrame>
  );
}
