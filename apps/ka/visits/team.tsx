import {Container} from '@library/components';
import {BackendFailure} from '@library/shared/http';
import {Placeholder} from 'vantel';

/** Only leaders see the visits of others. */
export const isRefused = (error: unknown) => error instanceof BackendFailure && Number(error.code) === 403;

export const NoRights = ({title}: {title: string}) => (
  <Container title={title}>
    <Placeholder type="noAuth" />
  </Container>
);
