import {Container} from '@library/components';
import {Placeholder} from 'vantel';

/** For a link that names none. */
export const NoConversation = () => (
  <Container useBackHeader>
    <Placeholder title="会话不存在" />
  </Container>
);
