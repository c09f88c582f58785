/*
 * Offers channels for sharing an activity with one customer, and makes the link when one is
 * chosen. The sheet gets `makeLink` as its `shareConfig`; that asks the server for a token for the
 * project and relation group, then builds title, text, image and URL around it. Without a row or
 * token, after a failure, or once another row is shown, it returns undefined instead of content.
 */
import {writeDate} from '@library/shared/dates';
import {call, tellFailure} from '@library/shared/http';
import {ChannelSheet, type ShareChannel, type ShareContent} from '@library/shared/share';
import {useLayoutEffect, useRef} from 'react';
import {Toast} from 'vantel';
import {OUTSIDE_HOST_PREFIX} from '../../../../api/hosts';
import {projectApi} from '../../../../projects/api';
import {projectDetailEvents} from '../../../../projects/events';
import type {ProjectCustomerRow} from '../../../../projects/model/customerRow';
import {useProjectDetail} from '../../../../projects/model/ProjectDetailContext';
import {settings} from '../../../../settings';

const channels: readonly ShareChannel[] = ['weixin', 'timeline', 'system', 'copyLink', 'tirrel', 'jintra'];

type IncentiveShareSheetProps = {
  /** The relation group for which the activity is shared; the sheet is open as long as there is one. */
  row: ProjectCustomerRow | undefined;
  onClose: () => void;
};

/** Shares an activity's page as one customer sees it. Each press makes a new link. */
export function IncentiveShareSheet({row, onClose}: IncentiveShareSheetProps) {
  const {id: projectId, name, activityProjectInfoVo} = useProjectDetail().detailInfo;
  // `makeLink` keeps the `row` of the render that created it, while this ref follows the row of
  // the latest commit. Comparing the two after the wait shows whether the sheet was closed or
  // switched.
  const shown = useRef(row);
  useLayoutEffect(() => {
    shown.current = row;
  });

  async function makeLink(shareChannel: ShareChannel): Promise<ShareContent | undefined> {
    const relationGroupId = row?.relationGroupId;
    if (relationGroupId === undefined) return undefined;
    try {
      const data = await call(projectApi.getIncentiveShareToken, {projectId, relationGroupId});
      // Rows are compared by identity, so a new object for the same group also counts as a change.
      // The late answer is dropped before any toast or event.
      if (shown.current !== row) return undefined;
      if (!data?.shareToken) {
        Toast.error('分享链接生成失败, 请重试~');
        return undefined;
      }
      // Recorded as soon as there is a token, so it counts links made and not shares completed.
      projectDetailEvents.collectIncentiveActivitySharePage({
        projectId,
        relationGroupId,
        activityId: activityProjectInfoVo?.activityId,
        shareChannel,
        shareTime: writeDate(new Date(), 'YYYY-MM-DD HH:mm:ss'),
      });
      Toast.success('链接生成成功~');
      // `||` also replaces an empty poster address, which `??` would keep.
      const image = activityProjectInfoVo?.posterUri || settings.activityThumbnail;
      return {
        title: activityProjectInfoVo?.activityGroupName || name,
        text: '点击查看活动介绍和参与情况',
        url: `${OUTSIDE_HOST_PREFIX}/apps/specific/h5/incentive/activity?token=${encodeURIComponent(data.shareToken)}`,
        image,
        thumbImage: image,
      };
    } catch (error) {
      tellFailure(error);
      return undefined;
    }
  }

  return <ChannelSheet visible={!!row} shareTypeArr={channels} shareConfig={makeLink} onClose={onClose} />;
}
