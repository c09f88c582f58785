import {PageContext, useAppPages} from '@library/core/navigation';
import {useContext, useState} from 'react';

/**
 * The line of business for which a page was opened, or else that of the page below. Other apps may open pages above
 * those of another line, so it can't be one value for the whole app.
 */
export function useBusinessLine(): string | null {
  const page = useContext(PageContext);
  const pages = useAppPages();
  const [line] = useState(() => {
    const own = pages.findIndex(({id}) => id === page?.id);
    const lines = [...pages.slice(0, Math.max(0, own)), page].map(one => one?.params['businessType']);
    return lines.findLast(one => typeof one === 'string' && one !== '');
  });
  return typeof line === 'string' ? line : null;
}
