import {IMAGE_MODE_LARGE} from '../model';
import {CaseVideo, type CaseVideoProps} from './CaseVideo';
import {LargePicture} from './pictures';
import {coverOf, videosOf} from './sources';

/** The large picture or the video of a case. A video without an address shows its cover. */
export const CaseMedia = (props: CaseVideoProps) =>
  props.one.imageMode === IMAGE_MODE_LARGE || videosOf(props.one).length === 0 ? (
    <LargePicture uri={coverOf(props.one)} />
  ) : (
    <CaseVideo {...props} />
  );
