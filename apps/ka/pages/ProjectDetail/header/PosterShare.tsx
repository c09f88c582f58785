import {writeDate} from '@library/shared/dates';
import {ChannelSheet, type ShareChannel} from '@library/shared/share';
import {useState} from 'react';
import {projectDetailEvents} from '../../../projects/events';
import type {ProjectDetailInfo} from '../../../projects/record';
import {HeaderAction} from './HeaderAction';

const channels: readonly ShareChannel[] = ['weixin', 'timeline', 'system', 'tirrel', 'jintra'];

/** Sends an activity's poster to customers. */
function PosterShare({detailInfo, image}: {detailInfo: ProjectDetailInfo; image: string}) {
  const [isOpen, setOpen] = useState(false);
  const report = (shareChannel: ShareChannel) =>
    projectDetailEvents.collectIncentiveActivitySharePost({
      projectId: detailInfo.id,
      activityId: detailInfo.activityProjectInfoVo?.activityId,
      shareChannel,
      shareTime: writeDate(new Date(), 'YYYY-MM-DD HH:mm:ss'),
    });
  return (
    <>
      <HeaderAction label="分享海报" icon="share" onPress={() => setOpen(true)} />
      <ChannelSheet
        visible={isOpen}
        shareTypeArr={channels}
        shareConfig={{mode: 'image', image}}
        onClick={report}
        onClose={() => setOpen(false)}
      />
    </>
  );
}

/** Nothing for an activity without a poster. */
export function useActivityPosterShare(detailInfo: ProjectDetailInfo) {
  const image = detailInfo.activityProjectInfoVo?.posterUri;
  return image ? <PosterShare detailInfo={detailInfo} image={image} /> : undefined;
}
