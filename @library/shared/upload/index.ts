export {ImageGrid, type ImageGridProps} from './ImageGrid';
export {chooseSource, type ImageSource, pickImages} from './pickImages';
export {type ImageCheck, imageCheck, uploadFailedText} from './rules';
export {useGallery} from './useGallery';
export {useUploadState} from './useUploadState';
export type {ImageFile, StoredImage, UploadOptions} from './useUploads';
