import picture from './assets/casePicture.svg';
import video from './assets/caseVideo.svg';

/** Placeholders for an ad's missing picture and for a video's missing cover. */
export const missingMedia = {picture, video};
