import {Container} from '@library/components';

export const CustomerAdd = () => <Container title="客户报备" />;
