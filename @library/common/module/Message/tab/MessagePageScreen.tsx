import {pageInstance} from '@library/common/session';
import {Container} from '@library/components';
import {useState} from 'react';
import {ConversionListPage} from './ConversionListPage';

/** As the footer's tab, its title stands in the header bar; opened by a link, the page has a header of its own. */
export function MessagePageScreen() {
  const [isTab] = useState(() => pageInstance.getFooterNames().includes('ostrel_app&MessagePage'));
  return (
    <Container title={isTab ? '' : '消息'} useSafeHeader={!isTab} useSafeFooter={!isTab}>
      <ConversionListPage />
    </Container>
  );
}
