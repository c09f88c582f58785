import picture from './assets/casePicture.svg';
import video from './assets/caseVideo.svg';

/** What stands for a picture of an ad that isn't there, and for that of a video. */
export const missingMedia = {picture, video};
