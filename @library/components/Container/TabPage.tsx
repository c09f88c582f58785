import {pageInstance} from '@library/common/session';
import {type ReactNode, useState} from 'react';
import {Container} from './Container';

export type TabPageProps = {
  /** The page's name in the footer: "ostrel_app&MessagePage". */
  name: string;
  title: string;
  children: ReactNode;
};

/**
 * A page that may be a tab of the footer. Then the header bar has its title; for users without that tab, the page has a
 * header of its own.
 */
export function TabPage({name, title, children}: TabPageProps) {
  const [isTab] = useState(() => pageInstance.getFooterNames().includes(name));
  return (
    <Container title={isTab ? '' : title} useSafeHeader={!isTab} useSafeFooter={!isTab}>
      {children}
    </Container>
  );
}
