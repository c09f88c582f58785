export {
  ImageGalleryViewer,
  ImageGalleryViewer as default,
  type ImageGalleryViewerProps,
} from './ImageGalleryViewer';
