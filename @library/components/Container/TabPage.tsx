import {pageInstance} from '@library/common/session';
import {type ReactNode, useState} from 'react';
import {Container} from './Container';

export type TabPageProps = {
  /** As the footer names it: app and route, "ostrel_app&MessagePage". */
  name: string;
  title: string;
  children: ReactNode;
};

/** As the footer's tab, a page has its title in the header bar. For who has no such tab, it has a header of its own. */
export function TabPage({name, title, children}: TabPageProps) {
  const [isTab] = useState(() => pageInstance.getFooterNames().includes(name));
  return (
    <Container title={isTab ? '' : title} useSafeHeader={!isTab} useSafeFooter={!isTab}>
      {children}
    </Container>
  );
}
