import {PageContext, useAppPages} from '@library/core/navigation';
import {useContext, useState} from 'react';

/**
 * The line of business for which a page was opened, or else the page below it: all that it asks for is that line's.
 * While the app is in front, others open its pages above those that are there, for a line of their own.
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
