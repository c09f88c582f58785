export {GradientBg, UPDATE_CAROUSEL_BG_COLOR} from './Carousel/GradientBg';
export {ObrelCarousel, type ObrelCarouselProps} from './Carousel/ObrelCarousel';
export {AUTO_PLAY_DURATION, OstrelCarousel, type OstrelCarouselProps} from './Carousel/OstrelCarousel';
export {ObrelDialog} from './ObrelDialog/ObrelDialog';
export {ObrelSplash} from './ObrelSplash/ObrelSplash';
export {Dots, Pager} from './Pager';
