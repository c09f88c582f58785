import {TabPage} from '@library/components';
import {ConversionListPage} from './ConversionListPage';

export const MessagePageScreen = () => (
  <TabPage name="ostrel_app&MessagePage" title="消息">
    <ConversionListPage />
  </TabPage>
);
