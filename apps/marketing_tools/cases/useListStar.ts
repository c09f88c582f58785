import {useMemo} from 'react';
import {caseStar} from './caseStar';
import {CHOOSER_DELAY, useCaseFiling} from './tagChooser/useCaseFiling';

/** The stars in the lists of the library. A new favourite can be filed right away: draw `chooser` on the page. */
export function useListStar() {
  const {fileCases, chooser} = useCaseFiling();
  const onStar = useMemo(
    () => caseStar({onMarked: ({id}) => fileCases([id], [], CHOOSER_DELAY)}),
    [fileCases],
  );
  return {onStar, chooser};
}
