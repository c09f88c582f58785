import type {Rule} from '@library/shared/forms';
import {call, failureText} from '@library/shared/http';
import {reportApi} from '../api/report';
import type {ReportForm} from './values';

/** Lets the back end check the certificate's number, together with the form's registry and type. */
export const certificateFits =
  (form: ReportForm): Rule<string | undefined> =>
  async certificate_id => {
    const {certificate_registry, certificate_type} = form.values();
    const certificate = {certificate_id, certificate_registry, certificate_type: certificate_type ?? 0};
    const fields = {validate_type: 'certificate_validate', validate_params: {certificate}} as const;
    return call(reportApi.paramValidate, fields, {quiet: true}).then(
      () => undefined,
      (error: unknown) => failureText(error, '校验失败，请重试'),
    );
  };
