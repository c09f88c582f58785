import {type ReactNode, useEffect, useMemo, useRef, useState} from 'react';
import {Lightbox} from 'yet-another-react-lightbox';
import Zoom from 'yet-another-react-lightbox/plugins/zoom';
import 'yet-another-react-lightbox/styles.css';
import {plainPath} from '../files';
import {DOUBLE_TAP, isSecondTap} from '../touch';

export type ImageViewerProps = {
  imageUrls: readonly string[];
  index: number;
  /** Called when the user swipes the picture away or, without a header, taps beside it. */
  onCancel: () => void;
  /** Lies over the picture with that index. */
  renderHeader?: (index: number) => ReactNode;
  /** The user has tapped a picture once: a double tap enlarges it. */
  onTap?: () => void;
};

const nothing = () => null;

/**
 * Zoom settings. With `enlarged`, small pictures can be enlarged, too; a double tap zooms in and, with factors below 1,
 * out again.
 */
const zooms = {
  whole: {maxZoomPixelRatio: 8, zoomInMultiplier: 3, doubleClickMaxStops: Infinity},
  enlarged: {maxZoomPixelRatio: 8, zoomInMultiplier: 0, doubleClickMaxStops: -1},
};

/** The phone's viewer: pictures over the whole screen, which fingers turn, enlarge and swipe away. */
export function ImageViewer({imageUrls, index, onCancel, renderHeader, onTap}: ImageViewerProps) {
  const [shown, setShown] = useState(index);
  const [isEnlarged, setEnlarged] = useState(false);
  const lastTap = useRef(-Infinity);
  const telling = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(telling.current), []);
  const tapped = () => {
    clearTimeout(telling.current);
    if (!isSecondTap(lastTap.current)) telling.current = setTimeout(() => onTap?.(), DOUBLE_TAP);
    lastTap.current = performance.now();
  };
  // Memoized, because the viewer starts anew with other slides. Empty addresses from a back end keep their place in the
  // list.
  const slides = useMemo(() => imageUrls.map(url => ({src: plainPath(url || '')})), [imageUrls]);
  return (
    <Lightbox
      open
      close={onCancel}
      index={index}
      slides={slides}
      plugins={[Zoom]}
      carousel={{finite: true, padding: 0}}
      // The phone handles the back key, so the viewer ignores Escape.
      controller={{closeOnPullDown: true, closeOnEscape: false, closeOnBackdropClick: !renderHeader}}
      zoom={isEnlarged ? zooms.enlarged : zooms.whole}
      on={{
        view: ({index: at}) => setShown(at),
        click: tapped,
        zoom: ({zoom}) => setEnlarged(zoom > 1),
      }}
      labels={{
        Lightbox: '图片',
        'Photo gallery': '图片',
        Carousel: '图片',
        Slide: '图片',
        '{index} of {total}': '第 {index} 张，共 {total} 张',
      }}
      toolbar={{buttons: []}}
      render={{
        buttonPrev: nothing,
        buttonNext: nothing,
        buttonZoom: nothing,
        controls: () => renderHeader?.(shown),
      }}
    />
  );
}
