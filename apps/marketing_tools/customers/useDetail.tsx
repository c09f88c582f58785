import {Container} from '@library/components';
import type {Id} from '@library/core/id';
import {type Requested, useRequest} from '@library/shared/data';
import {failureText, tellFailure} from '@library/shared/http';
import {LoadState} from '@library/shared/ui';
import {useEffect} from 'react';
import {useChangesOf} from '../store/changes';
import {prepareContact} from '../store/customers';

/** The data of a page about a clue or an opportunity. */
export function useDetail<Detail>(id: Id, load: (signal: AbortSignal) => Promise<Detail | undefined>) {
  useEffect(() => void prepareContact(), []);
  return useRequest<Detail>({
    request: load,
    trigger: [id],
    // Changes may be saved, or the clue merged, only after the page was opened.
    refresh: useChangesOf('clues'),
    onError: tellFailure,
  });
}

/** Stands in place of the page until the customer is loaded. */
export const DetailMissing = ({title, detail}: {title: string; detail: Requested<unknown>}) => (
  <Container title={title}>
    <LoadState {...detail.state} hasFailed failedText={failureText(detail.error)} retryText="重新加载" />
  </Container>
);
