export {type CaptureOptions, PosterImage, useCapture, useCaptureHold} from './capture';
export {ChannelSheet, type ChannelSheetProps, type ShareChannel, type ShareContent} from './ChannelSheet';
export {shareIcons} from './icons';
export {ShareSheet, type ShareSheetProps, type ShareTarget} from './ShareSheet';
