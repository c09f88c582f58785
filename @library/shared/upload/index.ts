export {ImageGrid, type ImageGridProps} from './ImageGrid';
export {chooseSource, type ImageSource, pickImages} from './pickImages';
export {type ImageCheck, imageCheck, uploadFault} from './rules';
export {useGallery} from './useGallery';
export {type UploadState, useUploadState} from './useUploadState';
export {type ImageFile, noUploads, type StoredImage, type UploadOptions, type Uploads} from './useUploads';
