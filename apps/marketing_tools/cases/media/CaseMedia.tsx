import {IMAGE_MODE_LARGE} from '../model';
import {CaseVideo, type CaseVideoProps} from './CaseVideo';
import {LargePicture} from './pictures';
import {coverOf} from './sources';

/** The large picture or the video of a case. */
export const CaseMedia = (props: CaseVideoProps) =>
  props.one.imageMode === IMAGE_MODE_LARGE ? (
    <LargePicture uri={coverOf(props.one)} />
  ) : (
    <CaseVideo {...props} />
  );
