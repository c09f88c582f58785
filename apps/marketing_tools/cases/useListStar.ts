import {useMemo} from 'react';
import {caseStar} from './caseStar';
import {CHOOSER_DELAY, useCaseFiling} from './tagChooser/useCaseFiling';

/** The stars in the library's lists. A new favourite can be filed at once: draw `chooser` on the page. */
export function useListStar() {
  const {fileCases, chooser} = useCaseFiling();
  const onStar = useMemo(
    () => caseStar({onMarked: ({id}) => fileCases([id], [], CHOOSER_DELAY)}),
    [fileCases],
  );
  return {onStar, chooser};
}
