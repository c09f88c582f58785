export {curVideoRef} from './playing';
export {VideoPlayer, type VideoPlayerProps} from './VideoPlayer';
