import {VideoPlayer, type VideoPlayerProps} from './VideoPlayer';

export type {PlayerStyles} from './playerStyles';
export {curVideoRef, type Player} from './playing';
export type {PlayRate} from './rates';
export {RetryingPlayer, type RetryingPlayerProps} from './RetryingPlayer';
export {VideoPlayer, type VideoPlayerProps};

/** The player for a page of its own: its film can fill the screen. No page has one now. */
export const VideoWrapper = (props: VideoPlayerProps) => (
  <VideoPlayer canFullScreen {...props} customStyles={{...clear, ...props.customStyles}} />
);

const clear = {controls: {backgroundColor: 'transparent'}};
