import {VideoPlayer, VideoWrapper} from '.';

/** Only one of them plays. */
export const films = () => (
  <>
    <VideoPlayer
      source="/prod/images/film.webm"
      thumbnail="/prod/images/origin/case-1.svg"
      borderRadius={6}
    />
    <VideoWrapper source="/prod/images/film.webm" loop />
  </>
);
