import {Container} from '@library/components';
import {usePageInFront, usePageNavigation} from '@library/core/navigation';
import {type ReactNode, useEffect} from 'react';
import {projectListEvents} from '../../projects/events';
import {projectSearch} from './projectSearch';

type ListFrameProps = {
  title: string;
  /** 0 where all have a place. */
  category: number;
  /** What the search looks through. */
  searchCategory: number;
  children: ReactNode;
};

/** The frame of all lists of projects, which has a search. */
export function ListFrame({title, category, searchCategory, children}: ListFrameProps) {
  const {navigateNext} = usePageNavigation<'ka'>();
  const {check: isInFront} = usePageInFront();
  useEffect(() => projectListEvents.collectSpecialProjectList(category, title), [category, title]);
  const search = () =>
    isInFront() && navigateNext({routeName: 'CommonSearch', params: projectSearch(searchCategory)});
  return (
    <Container title={title} headerProps={{rightNode: [{iconType: 'search', handler: search}]}}>
      {children}
    </Container>
  );
}
