import {usePageInFront} from '@library/core/navigation';
import {type PlayRate, RetryingPlayer, type VideoPlayerProps} from '@library/components/VideoPlayer';
import {useEffect, useRef, useState} from 'react';
import {learningEvents} from '../../../analytics/events';
import {useUpdateExtInfo} from '../../../analytics/pageTracker';
import {FullScreen} from './FullScreen';
import type {MaterialContentProps} from './ImageMaterialContent';

/** Reports with the stay on the page how far the video was watched, in seconds. */
function usePlayTimes() {
  const update = useUpdateExtInfo();
  const longest = useRef(0);
  useEffect(() => update({currentVideoPlayTime: 0, maxVideoPlayTime: 0}), [update]);
  return (currentVideoPlayTime: number) => {
    longest.current = Math.max(longest.current, currentVideoPlayTime);
    update({currentVideoPlayTime, maxVideoPlayTime: longest.current});
  };
}

type MaterialFilmProps = MaterialContentProps & Pick<VideoPlayerProps, 'customStyles'>;

/** A material's video, upright on its page or sideways over the whole screen. It goes on where it was. */
export function MaterialFilm({materialDetail, id, customStyles}: MaterialFilmProps) {
  const tellPlayTime = usePlayTimes();
  const {check: isInFront} = usePageInFront();
  const position = useRef(0);
  const [{isFullScreen, begin}, setView] = useState({isFullScreen: false, begin: 0});
  const [rate, setRate] = useState<PlayRate>();
  const {title, playInfos, businessExtraJsonObject} = materialDetail;
  const {mainUrl, backupUrl} = playInfos?.at(-1) ?? {};
  const sources = [mainUrl, backupUrl].filter(address => !!address) as string[];

  const turn = () => {
    setView({isFullScreen: !isFullScreen, begin: position.current});
    // Not reported if another page has ended the full screen.
    if (isInFront()) learningEvents.collectVideoFullscreenClick({materialId: id, isFullScreen});
  };
  const player = (
    <RetryingPlayer
      sources={sources}
      failedText="加载失败, 点击重新加载"
      thumbnail={businessExtraJsonObject?.businessCoverUrl ?? ''}
      resizeMode="contain"
      keepControls
      autoplay={isFullScreen || begin > 0}
      defaultPlayTime={begin}
      isFullScreen={isFullScreen}
      onFullscreenToggle={turn}
      rate={rate}
      onRateChange={chosen => {
        setRate(chosen);
        learningEvents.collectVideoRateClick({materialId: id, rate: chosen});
      }}
      onStart={() => learningEvents.collectClickVideoPlay({materialId: id, materialTitle: title ?? ''})}
      onProgress={({currentTime}) => {
        position.current = currentTime;
        tellPlayTime(currentTime);
      }}
      customStyles={isFullScreen ? filling : customStyles}
    />
  );
  if (!isFullScreen) return player;
  return (
    <FullScreen title={title} onLeave={turn}>
      {player}
    </FullScreen>
  );
}

/** Lets the player fill its parent, whatever the proportions of the video. */
export const filling = {wrapper: {flex: 1, aspectRatio: 'auto'}} as const;
