import {Container} from '@library/components';
import {Placeholder} from 'vantel';

/** Replaces the page of a conversation if a link has opened it without naming one. */
export const NoConversation = () => (
  <Container useBackHeader>
    <Placeholder title="会话不存在" />
  </Container>
);
