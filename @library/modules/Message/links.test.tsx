import {render, screen} from '@testing-library/react';
import {expect, it} from 'vitest';
import {MessageChatLinkPage} from './private/MessageChatLinkPage';
import {SystemMessagePage} from './service/SystemMessagePage';

it.each([
  ['customer', MessageChatLinkPage],
  ['service account', SystemMessagePage],
])('says that there is no conversation when a link names no %s', (_whose, Page) => {
  render(<Page />);
  expect(screen.getByText('会话不存在')).toBeDefined();
});
