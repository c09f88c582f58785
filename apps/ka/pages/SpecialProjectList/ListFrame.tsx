import {Container} from '@library/components';
import {usePageNavigation} from '@library/core/navigation';
import {type ReactNode, useEffect} from 'react';
import {projectListEvents} from '../../projects/events';
import {projectSearch} from './projectSearch';

type ListFrameProps = {
  title: string;
  /** The category of the listed projects, 0 for all. */
  category: number;
  /** The category of the projects that the search finds. */
  searchCategory: number;
  children: ReactNode;
};

/** The frame of all lists of projects, with a search in its header. */
export function ListFrame({title, category, searchCategory, children}: ListFrameProps) {
  const {navigateNext} = usePageNavigation<'ka'>();
  useEffect(() => projectListEvents.collectSpecialProjectList(category, title), [category, title]);
  const search = () => navigateNext({routeName: 'CommonSearch', params: projectSearch(searchCategory)});
  return (
    <Container title={title} headerProps={{rightNode: [{iconType: 'search', handler: search}]}}>
      {children}
    </Container>
  );
}
