import {Container} from '@library/components';
import {ConversionListPage} from './ConversionListPage';

/** The footer's tab for messages: its title stands in the header bar. */
export const MessagePageScreen = () => (
  <Container useSafeHeader={false} useSafeFooter={false}>
    <ConversionListPage />
  </Container>
);
