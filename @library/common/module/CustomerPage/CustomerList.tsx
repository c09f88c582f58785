import {Container} from '@library/components';

export const CustomerList = () => <Container title="客户" hasBack={false} />;
