import {userInstance} from '@library/common/session';
import {Container} from '@library/components';
import {useRequest} from '@library/shared/data';
import {LoadState} from '@library/shared/ui';
import {type BusinessCard, cardApi} from '../../api';
import {useCompanies} from '../../card/companies';
import {CardForm} from './CardForm';

/** The user changes his own business card. */
export function BusinessCardInfoEdit() {
  const {employeeId = ''} = userInstance.getInfo();
  useCompanies();
  const {data, loading, error, reload} = useRequest<BusinessCard | undefined>({
    request: signal => cardApi.getCardDetail({employeeId}, {signal}),
    defaultData: undefined,
    trigger: [employeeId],
  });
  if (data) return <CardForm card={data} />;
  // What isn't known can't be saved.
  const loadAgain = () => void reload();
  return (
    <Container title="编辑名片信息" headerProps={{rightNode: [{text: '保存', handler: loadAgain}]}}>
      <LoadState isLoading={loading} hasFailed={!!error} onRetry={loadAgain} />
    </Container>
  );
}
